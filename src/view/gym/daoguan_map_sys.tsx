import { Badge, Btn, BtnFace, Piece, pressable, RoundBtn, Strip, Txt } from '../../core/kit'
import { HOME_SCENE } from '../../global'
import { map_daoguan } from '../../map/map_daoguan'
import {
  currentGym,
  gymRows,
  gymRun,
  noteGymRun,
  sweepRefusal,
  trainersBeaten,
} from '../../mgrs/code_base/gyms'
import { tell, text } from '../../mgrs/code_base/say'
import { FIRST_GYM } from '../../newReducers/Budokan'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { openShop } from '../common/open_ways'
import { areaTitle, landingIn } from './areas'
import { GymFrame, GymScreen } from './gym_screen'

declare module '../../layouts/names' {
  interface Called {
    daoguan_map_sys: daoguan_map_sys
  }
}

const LIST_WAY = 154
const SHOP = 4
const NONE_HELD = 10003
const [SWEEP, STOP, SWEEPING, GO_TO, AREA_LOCKED] = [1002813, 1002831, 1002941, 1003592, 1002966]

const LINE = { left: 30, width: 400, overflow: 'shrink', valign: 'center' } as const

export const layout = (
  <GymFrame>
    <column right={14} top={140} gap={10}>
      <RoundBtn name="btnLeave" icon="icon-city" text={['离开', 'Leave', '나가기']} click="didClickBack" />
      <RoundBtn name="btnGyms" icon="icon-rank" text={['占领', 'Seize', '점령']} click="didClickGyms">
        <Badge rpKey={NONE_HELD} right={0} top={0} />
      </RoundBtn>
      <RoundBtn icon="icon-shop" text={['商店', 'Shop', '상점']} click="didClickShop" />
    </column>
    <Strip
      name="ndGoTo"
      is="tooltip"
      left={16}
      bottom={244}
      gap={16}
      padding={{ left: 24, right: 16, top: 12, bottom: 16 }}
      use={{ type: 'block' }}
      hidden
    >
      <Txt name="txtGoTo" as="label" dark />
      <Btn text={['前往', 'Go', '이동']} as="small" click="didClickGo" />
    </Strip>
    <Strip
      name="btnArea"
      is="pill"
      left={16}
      bottom={182}
      height={56}
      gap={8}
      padding={{ left: 10, right: 12 }}
      use={pressable('didClickArrow')}
    >
      <Piece is="icon-map" width={40} height={40} />
      <Txt name="txtArea" as="label" dark />
      <Piece name="ndArrow" is="arrow-up" width={36} height={36} />
    </Strip>
    <Btn name="btnSweep" text={SWEEP} as="small" width={300} right={16} bottom={180} click="didClickMoup" />
    <Piece is="card" width={688} height={160} bottom={14} centerX={0} use={{ type: 'block' }}>
      <Txt name="txtGym" as="rowTitle" {...LINE} top={18} height={40} />
      <Txt name="txtTeam" as="note" role="note" {...LINE} top={60} height={32} />
      <Txt name="txtHard" as="note" role="stressed" {...LINE} top={94} height={32} />
      <Btn
        name="btnWalk"
        kind="gold"
        text={['前往道馆', 'To the gym', '도장으로']}
        width={220}
        right={22}
        centerY={0}
        click="didClickWalk"
      />
      <Txt name="txtSweeping" as="label" role="stressed" width={220} right={22} centerY={0} hidden />
    </Piece>
  </GymFrame>
)

const isAtStart = () => gymRun().budokanId === FIRST_GYM && trainersBeaten() === 0

function street() {
  const map = zqx.SceneMgr.getCurMap()
  return map instanceof map_daoguan ? map : undefined
}

/** Lies over a street of gyms. */
export class daoguan_map_sys extends GymScreen {
  private otherArea = 2
  private points = 0
  private wasAtStart = isAtStart()

  private get sweeps(): boolean {
    return !!street()?.autoMoUp
  }

  override initWidget(): void {
    super.initWidget()
    this.follow(this.showGym)
    this.follow(this.showSweep)
    this.addStateLister(() => this.noteStart(), 'MsgEnterBudokanRsp')
    const here = gymRows().find(({ sceneid }) => sceneid === zqx.SceneMgr.getCurMapId())
    this.otherArea = here?.type === 2 ? 1 : 2
    this.write('txtArea', here && zqx.CodeBase.getConfigRealStr(here, 'city'))
    this.write('txtGoTo', text(GO_TO, areaTitle(this.otherArea)))
  }

  /** The street calls it too: to end a sweep, and to go on with one from the street before. */
  didClickMoup(): void {
    const on = !this.sweeps
    const refusal = on && sweepRefusal(currentGym())
    if (refusal) return tell(refusal)
    this.shown('txtSweeping', on)
    this.shown('btnWalk', !on)
    this.points = 0
    this.write('txtSweeping', text(SWEEPING))
    if (on) this.schedule(this.addPoint, 0.5)
    else this.unschedule(this.addPoint)
    street()?.setMoupAuto(on)
    this.showSweep()
  }

  /** A tap on the street does the same. */
  didClickWalk(): void {
    street()?.didClickMap()
  }

  didClickBack(): void {
    if (this.sweeps) this.didClickMoup()
    zqx.SceneMgr.enterScene(HOME_SCENE)
    zqx.Net.request(Proto_MAP.Budokan.MsgGetPassCountReq)
  }

  didClickShop(): void {
    openShop({ openType: SHOP })
  }

  didClickGyms(): void {
    if (!this.sweeps) street()?.stopMainRole()
    zqx.CodeBase.openDesignatedUI(LIST_WAY)
  }

  didClickArrow(): void {
    const open = !this.part('ndGoTo').active
    this.shown('ndGoTo', open)
    this.part('ndArrow').rotation = open ? 180 : 0
  }

  didClickGo(): void {
    if (this.sweeps) return
    const gym = landingIn(this.otherArea)
    if (!gym) return tell(AREA_LOCKED)
    // A gym that a sweep has just finished would lead straight back.
    noteGymRun({ newId: gym.id, oldBudokanId: null })
    zqx.SceneMgr.enterScene(gym.sceneid)
  }

  /** A new day takes the player back to the start; a new connection only says again that they are there. */
  private noteStart(): void {
    const { wasAtStart } = this
    this.wasAtStart = isAtStart()
    if (this.wasAtStart && !wasAtStart) zqx.SceneMgr.enterScene(HOME_SCENE)
  }

  private readonly addPoint = (): void => {
    this.points = (this.points + 1) % 4
    this.write('txtSweeping', text(SWEEPING) + '.'.repeat(this.points))
  }

  private showSweep(): void {
    const face = this.part('btnSweep', BtnFace)
    if (this.sweeps) face.show('red', STOP)
    else face.show(sweepRefusal(currentGym()) ? 'grey' : 'blue', SWEEP)
  }

  private showGym(): void {
    const gym = currentGym()
    for (const [part, column] of [
      ['txtGym', 'name'],
      ['txtTeam', 'team'],
      ['txtHard', 'hard'],
    ] as const)
      this.write(part, gym && zqx.CodeBase.getConfigRealStr(gym, column))
  }
}
