import { LONGEST_FRAME } from '#engine'
import { lasting } from '../../core/component/grant'
import { Pending } from '../../core/component/pending'
import { AnimHolder, Btn, BtnFace, Cost, Footer, FullView, Piece, RoundBtn, Strip, Txt } from '../../core/kit'
import { globals } from '../../global'
import { getItemDataAtStr } from '../../mgrs/code_base/rewards'
import { roleData } from '../../mgrs/code_base/role'
import { refuse } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { grantBacking } from './backing'
import { RACE_NAME, RaceEntry, showRaceRules } from './entry'
import { LANE_HEIGHT, Lane } from './lane'
import { LANES, LINE, Race } from './race'
import { RaceMap } from './race_map'
import { raceSettings, riderRow, type Tuning } from './settings'

const GROUND = { width: 2880, height: 1400 }
/** From the foot of the ground's picture to its lowest lane. */
const VERGE = 84
const TRACK = LANES.length * LANE_HEIGHT

export const layout = (
  <FullView
    title={RACE_NAME}
    back="clickClose"
    help="didClickOpenItem"
    beside={
      <node cover>
        <mask left={5} right={5} top={98} bottom={136}>
          <node name="ndGround" left={0} bottom={0}>
            {[0, 1].map((at) => (
              <sprite name={`spGround${at}`} anchor={[0, 0]} {...GROUND} />
            ))}
          </node>
          <sprite name="spLine" width={48} height={TRACK} bottom={VERGE} />
          {LANES.map((lane) => (
            <node left={0} right={0} height={LANE_HEIGHT} bottom={VERGE + TRACK - lane * LANE_HEIGHT}>
              <Lane name={`lane${lane}`} />
              <RoundBtn
                name={`btnBoost${lane}`}
                icon="stat-speed"
                text={['加速', 'Boost', '부스트']}
                x={220}
                pays={false}
                click="clickAddPower"
                hidden
              />
            </node>
          ))}
          <AnimHolder name="animFireworks" x={120} bottom={VERGE + TRACK + 60} hidden />
        </mask>
        <RaceMap name="map" left={16} top={108} />
        <Strip is="pill" height={56} gap={8} padding={{ right: 22 }} right={16} top={116}>
          <Piece is="icon-clock" width={56} height={56} />
          <Txt name="txtClock" as="number" dark width={136} height={40} valign="center" overflow="shrink" />
        </Strip>
        <prefab is="common_mapchat_unit" bottom={150} centerX={0} />
        <Footer height={142}>
          <row centerX={0} bottom={14} height={96} gap={16}>
            <Btn
              name="btnSupport"
              as="wide"
              text={['支持选手', 'Back a rider', '선수 응원']}
              width={320}
              click="clickSupport"
            />
            <Btn
              name="btnStart"
              as="wide"
              text={['开始', 'Start', '출발']}
              width={320}
              click="clickStartGame"
            />
            <Btn
              name="btnAgain"
              as="wide"
              kind="gold"
              text={['再来一场', 'Race again', '다시 경주']}
              click="clickAgain"
            />
            <row name="ndPrice" gap={16}>
              <Txt text={['每次加速', 'Each boost', '부스트 1회']} as="rowTitle" dark />
              <Cost name="price" />
            </row>
          </row>
        </Footer>
      </node>
    }
  />
)

const [REWARD_WAY, BACKING_WAY, LEAVING_WAY] = [238, 239, 232]
const COINS = 2
const [NOBODY_BACKED, TOO_FEW_COINS, LEAVE] = [1003402, 1003466, 1003336]
const REFUSED_BOOSTS = [2, 3]
const FIREWORKS = 10072

/** The bicycle race, from backing a rider to the prize. The client runs it and tells the server who has won. */
export class bicycleRace_game_sys extends view_base {
  private readonly lanes = LANES.map((lane) => this.part(`lane${lane}`, Lane))
  private readonly boosting = new Pending(this)
  private tuning: Tuning | undefined
  private race!: Race
  /** Since the start. */
  private seconds = 0
  private backingLimit = 1
  private boostsCost = true

  override initData(tuning?: Tuning): void {
    this.tuning = tuning
  }

  override initWidget(): void {
    for (const at of [0, 1]) this.picture(`spGround${at}`, `${globals.ResNetPath}other/icon_zxcds_bg`)
    this.picture('spLine', `${globals.ResNetPath}bicycle/line`)
    this.part('animFireworks', AnimHolder).play(FIREWORKS, 0)
    this.nowAndAt(this.lineUp, 'MsgRunDataRsp', 'raceRecalled')
    this.hearServer()
    this.addStateLister(() => this.startRace(), 'bicycleRace_downTime')
    this.addStateLister(() => this.close(), 'bicycleRace_out')
    this.addStateLister(({ type, index }) => {
      if (!type) return
      this.race.backed = index
      this.draw()
    }, 'bicycleRace_btnSupport')
    zqx.Net.request(Proto_MAP.Bicycle.MsgGetBicycleBurrStoneReq)
  }

  override update(seconds: number): void {
    const { race } = this
    if (!race.started || race.isOver || this.isCovered) return
    const { finishers } = race
    const step = Math.min(seconds, LONGEST_FRAME)
    this.seconds += step
    if (!race.favourite?.rank) this.drawClock()
    race.run(step)
    if (race.finishers === finishers) return this.drawTrack()
    this.draw()
    if (race.isOver) zqx.Net.request(Proto_MAP.Bicycle.MsgGameOverReq, { numberOnePos: race.leader.lane })
  }

  clickStartGame(): void {
    if (this.race.started) return
    if (this.race.backed.length) zqx.ViewMgr.showUI('bicycleRace_game_downTime_sys')
    else refuse(NOBODY_BACKED)
  }

  clickSupport(): void {
    const { started, backed } = this.race
    if (!started) zqx.CodeBase.openDesignatedUI(BACKING_WAY, { type: backed, num: this.backingLimit })
  }

  clickAddPower(): void {
    if ((roleData().coin ?? 0) < (this.boostPrice?.count ?? 0)) refuse(TOO_FEW_COINS)
    else this.boosting.ask(Proto_MAP.Bicycle.MsgAddOilReq)
  }

  clickAgain(): void {
    lasting(RaceEntry).ask()
  }

  clickClose(): void {
    if (this.race.isOver) this.close()
    else zqx.CodeBase.openDesignatedUI(LEAVING_WAY, { desc: LEAVE })
  }

  didClickOpenItem(): void {
    showRaceRules()
  }

  private get boostPrice() {
    const [price] = getItemDataAtStr(riderRow(1)?.consume, false)
    return this.boostsCost ? { id: COINS, count: price?.rawCount ?? 0 } : undefined
  }

  private hearServer(): void {
    this.addStateLister(({ addOil, doubleSupport }) => {
      this.boostsCost = addOil === 0
      this.backingLimit = doubleSupport ? 2 : 1
      this.draw()
    }, 'MsgGetBicycleBurrStoneRsp')
    // The backing pop-up may have closed before its answer.
    this.addStateLister(({ pos }) => grantBacking(this.race.backed, pos), 'MsgSupportRsp')
    this.addStateLister(({ status }) => REFUSED_BOOSTS.includes(status) || this.race.boost(), 'MsgAddOilRsp')
    this.addStateLister((reply) => {
      const best = this.race.bestBacked
      if (best)
        zqx.CodeBase.openDesignatedUI(REWARD_WAY, { ...reply, selfType: best.lane, selfRankNum: best.rank })
    }, 'MsgGameOverRsp')
  }

  private lineUp(): void {
    this.race = new Race(raceSettings(this.tuning), Math.random)
    for (const [at, rider] of this.race.riders.entries()) this.lanes[at]!.reset(rider)
    this.seconds = 0
    this.drawClock()
    this.draw()
  }

  private startRace(): void {
    this.race.start()
    this.draw()
  }

  private draw(): void {
    const { riders, backed, started, finishers, isOver } = this.race
    for (const { lane, rank } of riders)
      this.shown(`btnBoost${lane}`, started && !rank && backed.includes(lane))
    this.shown('btnSupport', !started)
    this.shown('btnStart', !started)
    this.shown('ndPrice', started && !isOver)
    this.shown('btnAgain', isOver)
    this.shown('animFireworks', finishers > 0)
    this.part('btnSupport', BtnFace).show(backed.length ? 'blue' : 'gold')
    this.part('btnStart', BtnFace).show(backed.length ? 'gold' : 'grey')
    this.part('price', Cost).show(this.boostPrice)
    this.drawTrack()
  }

  private drawTrack(): void {
    const { race } = this
    for (const at of [0, 1])
      this.part(`spGround${at}`).x = at * (GROUND.width - 1) - (race.camera % (GROUND.width - 1))
    this.part('spLine').x = race.settings.length + LINE - race.camera
    for (const [at, rider] of race.riders.entries()) this.lanes[at]!.draw(rider, race)
    this.part('map', RaceMap).show(race)
  }

  private drawClock(): void {
    this.write('txtClock', zqx.CodeBase.getOne3LimiTime(Math.floor(this.seconds)))
  }
}
