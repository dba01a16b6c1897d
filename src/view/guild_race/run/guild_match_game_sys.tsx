import { component, instantiate, LONGEST_FRAME, Sprite } from '#engine'
import { ToPageEdges } from '../../../core/component/page_edges'
import { Pending } from '../../../core/component/pending'
import { Scenery } from '../../../core/component/scenery'
import { Cloth, Footer, Piece, PieceBtn, pressable, spoken, Txt } from '../../../core/kit'
import { Proto_MAP } from '../../../protocol'
import { zqx } from '../../../zqx'
import { confirmInGuild } from '../../guild'
import { common_currency_unit } from '../../item/common_currency_unit'
import { view_base } from '../../view_base'
import { type Boxes, POINTS_PER_METRE, racePicture, Way } from '../race'
import { guild_match_game_prop_unit } from './guild_match_game_prop_unit'
import { ArrowBtn, BoxCounters, Meter, SkillBtn } from './panel_pieces'
import { Run, SKILLS, type Skill } from './run'
import { LANE_WIDTH, Runner } from './runner'
import { runSettings } from './settings'
import { type Ground, LANES, type Slot } from './track'

const CELL = 'guild_match_game_prop_unit'
const GROUND_SCALE = 1.25
const FOOT = 232

export const layout = (
  <node cover fields={{ winFull: true, hideMain: true }} use={{ type: 'block' }} needs={[CELL]}>
    <Cloth />
    <node name="ndGround" bottom={0} centerX={0}>
      {LANES.map(() => (
        <sprite anchor={[0.5, 0]} scale={GROUND_SCALE} />
      ))}
    </node>
    <node bottom={FOOT + 130} centerX={0}>
      {LANES.map((lane) => (
        <node name={`ndLane${lane}`} x={(lane - 2) * LANE_WIDTH} />
      ))}
      <Runner name="runner" />
    </node>
    {LANES.map((lane) => (
      <node
        name={`${lane}`}
        centerX={(lane - 2) * LANE_WIDTH}
        width={LANE_WIDTH}
        top={200}
        bottom={FOOT}
        use={[pressable(['clickMoveRole', `${lane}`], { clickDelay: 0 }), component(Scenery)]}
      />
    ))}
    <node left={-24} right={-24} top={-24} height={168}>
      <Piece is="tooltip" cover opacity={235} use={component(ToPageEdges, { only: 'above' })} />
    </node>
    <PieceBtn name="btnClose" is="back" click="clickClose" left={8} top={0} />
    <prefab is="common_currency_unit" name="purses" top={20} centerX={0} />
    <Piece
      name="btnPause"
      is="round"
      width={80}
      height={80}
      right={12}
      top={6}
      use={pressable('clickStopOrStartGame', { clickDelay: 0 })}
    >
      <row name="spPause" y={3} gap={8}>
        <Piece is="bar-orange" width={12} height={30} />
        <Piece is="bar-orange" width={12} height={30} />
      </row>
      <Piece name="spGoOn" is="arrow-right" x={2} y={3} scale={0.7} hidden />
    </Piece>
    <Meter name="health" is="bar-green" icon="stat-health" centerX={-156} top={84} />
    <Meter name="mana" is="bar-blue" icon="stat-magic" centerX={156} top={84} />
    <BoxCounters name="boxes" left={8} top={160} />
    <Txt name="txtDistance" as="result" dark centerX={0} top={156} />
    <Txt name="txtPaused" text={['暂停', 'Paused', '일시 정지']} as="result" dark centerY={140} hidden />
    <Footer height={FOOT}>
      <ArrowBtn name="btnLeft" is="arrow-left" click="clickLeftRun" left={20} top={24} />
      <SkillBtn
        name="shield"
        icon="stat-defence"
        text={['护盾', 'Shield', '보호막']}
        centerX={-84}
        top={26}
        use={pressable('clickJZZ', { clickDelay: 0 })}
      />
      <SkillBtn
        name="dash"
        icon="stat-speed"
        text={['冲刺', 'Dash', '질주']}
        centerX={84}
        top={26}
        use={pressable('clickFMT', { clickDelay: 0 })}
      />
      <ArrowBtn name="btnRight" is="arrow-right" click="clickRightRun" right={20} top={24} />
      <prefab is="common_mapchat_unit" bottom={10} centerX={0} />
    </Footer>
  </node>
)

const COUNTDOWN = 'guild_match_game_downTime_pop'
const POPS = [COUNTDOWN, 'guild_match_game_win_pop', 'guild_match_game_lose_pop', 'guild_t_pop'] as const
const FRIEND_POINTS = 2
const METRES_SHOWN = 10

/** The guild race: shows a `Run`, steers it, and tells the server what came of it. */
export class guild_match_game_sys extends view_base {
  private readonly starting = new Pending(this, (how) => how === 'refused' && this.close())
  private readonly runner = this.part('runner', Runner)
  private readonly cells = new Map<Slot, guild_match_game_prop_unit>()
  private run!: Run
  private maxScore = 0
  private revives = 0

  override initData({ box = [], maxScore = 0 }: { box?: Boxes; maxScore?: number } = {}): void {
    this.run = new Run(runSettings(), box)
    this.maxScore = maxScore
    this.part('purses', common_currency_unit).initData({ type: FRIEND_POINTS })
  }

  override initWidget(): void {
    const { run } = this
    this.addStateLister(({ list }) => this.layTrack(list), 'MsgStartRunRsp')
    this.addStateLister(({ result, relive }) => {
      if (result) this.revives = relive
    }, 'MsgRunReliveRsp')
    this.addStateLister((slot) => this.meet(slot), 'guild_match_game_prop_start')
    this.addStateLister((after) => this.goOn(after), 'su_match_startOrStop_game')
    this.addStateLister(() => this.revive(), 'su_match_revive_game')
    this.addStateLister(() => this.leave(), 'su_closeView_match')
    this.addStateLister(() => this.close(), 'NetReconnected')
    for (const skill of SKILLS) this.part(skill, SkillBtn).showCost(run.settings.skills[skill].cost)
    this.showStock()
    this.keepUp()
    this.starting.ask(Proto_MAP.AllianceRun.MsgStartRunReq)
    this.autoSetSpriteBat(
      this.part('ndGround').children.map((piece) => [piece.getComponent(Sprite)!, racePicture('bg')]),
      () => {
        run.holds.delete('ground')
        this.rollGround()
      },
    )
  }

  override onDestroy(): void {
    super.onDestroy()
    for (const pop of POPS) zqx.ViewMgr.closeUI(pop)
  }

  private layTrack(items: Ground[]): void {
    if (this.cells.size > 0) return
    const { track } = this.run
    for (const { type, index } of track.lay(items))
      console.warn(`The guild race has no item ${type} in lane ${index}`)
    for (const slot of track.slots) {
      const cell = instantiate(CELL).getComponent(guild_match_game_prop_unit)!
      cell.setSlot(slot)
      this.part(`ndLane${slot.lane}`).addChild(cell.node)
      this.cells.set(slot, cell)
    }
    this.keepUp()
    zqx.ViewMgr.showUI(COUNTDOWN, null, 0, undefined, true)
  }

  override update(seconds: number): void {
    const { run } = this
    if (!run.moving || this.isCovered) return
    const reached = run.step(Math.min(seconds, LONGEST_FRAME))
    this.keepUp()
    for (const slot of reached) this.cells.get(slot)?.reachRunner()
    if (run.end) this.showEnd()
  }

  /** All that moves with the run. */
  private keepUp(): void {
    const { run } = this
    this.rollGround()
    for (const cell of this.cells.values()) cell.keepUp()
    this.runner.keepUp(run)
    for (const skill of SKILLS) this.part(skill, SkillBtn).showLeft(run.left[skill])
    const metres = Math.floor(run.distance / METRES_SHOWN) * METRES_SHOWN
    this.write('txtDistance', metres + spoken(['米', ' m', 'm']))
  }

  /** The pieces are alike, and overlap by a pixel. */
  private rollGround(): void {
    const { distance, settings } = this.run
    const pieces = this.part('ndGround').children
    const height = Math.max(1, pieces[0]!.height * GROUND_SCALE - 1)
    for (const [at, piece] of pieces.entries())
      piece.y = at * height - ((distance * settings.pixelsPerMetre) % height)
  }

  private showStock(): void {
    const { health, mana, boxes, settings } = this.run
    this.part('health', Meter).show(health, settings.most.health, health <= 0)
    this.part('mana', Meter).show(mana, settings.most.mana)
    this.part('boxes', BoxCounters).show(boxes)
  }

  private meet(slot: Slot): void {
    const { item } = slot
    const meeting = this.run.meet(slot)
    if (!item || !meeting) return
    const { health = 0, box, gained, stays } = meeting
    this.runner.feel(meeting)
    this.showStock()
    if (health < 0) this.part('health', Meter).warn()
    if (box !== undefined) this.part('boxes', BoxCounters).flyIn(box, this.runner.node)
    if (gained) this.report({ get: [item] })
    if (!stays) zqx.NewStore.triggerDesignListener('guild_match_game_prop_end', slot)
  }

  private report(news: { get: Ground[] } | { isEnd: true }): void {
    zqx.Net.request(Proto_MAP.AllianceRun.MsgUpdateRunInfoReq, {
      curDist: Math.floor(this.run.distance),
      ...news,
    })
  }

  private showEnd(): void {
    const { maxScore } = this
    const { end, distance } = this.run
    this.report({ isEnd: true })
    if (end === 'finished')
      zqx.CodeBase.openDesignatedUI(Way.won, { fraction: Math.floor(POINTS_PER_METRE * distance), maxScore })
    else
      zqx.CodeBase.openDesignatedUI(Way.lost, {
        again: this.revives,
        fraction: Math.floor(distance),
        maxScore,
      })
  }

  private goOn(after: 'countdown' | undefined): void {
    for (const hold of after ? [after] : (['question', 'pause'] as const)) this.run.holds.delete(hold)
    this.showPause()
  }

  private showPause(): void {
    const paused = this.run.holds.has('pause')
    this.shown('spPause', !paused)
    this.shown('spGoOn', paused)
    this.shown('txtPaused', paused)
  }

  private revive(): void {
    if (!this.run.revive()) return
    this.runner.feel({ health: this.run.settings.most.health })
    this.showStock()
  }

  private leave(): void {
    this.report({ isEnd: true })
    this.close()
  }

  private cast(skill: Skill): void {
    const outcome = this.run.cast(skill)
    if (outcome === 'short') this.part('mana', Meter).warn()
    if (outcome === 'cast') this.showStock()
  }

  clickJZZ(): void {
    this.cast('shield')
  }
  clickFMT(): void {
    this.cast('dash')
  }

  clickLeftRun(): void {
    this.run.steer(this.run.lane - 1)
  }
  clickRightRun(): void {
    this.run.steer(this.run.lane + 1)
  }
  clickMoveRole(_event: unknown, lane: string): void {
    this.run.steer(Number(lane))
  }

  clickStopOrStartGame(): void {
    this.run.togglePause()
    this.showPause()
  }

  clickClose(): void {
    this.run.holds.add('question')
    confirmInGuild({ type: 3, index: 3 })
  }
}
