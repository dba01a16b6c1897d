import { ProgressBar } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Bar, Piece, RoundBtn, Stat, spoken, Txt } from '../../core/kit'
import { Growth, growthOf } from '../../mgrs/code_base/creatures'
import { type BaseType, Proto_MAP } from '../../protocol'
import { textColor } from '../../skin/look'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { assistBonus } from './assist_bonus'
import { DetailDoors, DOOR, GearDoors } from './doors'
import { elves_face_unit } from './elves_face_unit'
import { elves_gear_unit } from './elves_gear_unit'
import { elvesFlags, openOver } from './events'
import { type GearKind, hasStones, openGear } from './gear_ways'

/** Under the stage. */
const FOOT = 62

export const layout = (
  <node>
    <node left={0} right={0} top={0} bottom={FOOT}>
      <prefab is="elves_face_unit" name="face" cover />
      <DetailDoors>
        <RoundBtn name="btnLock" size={DOOR} icon="lock" click="didLockFunc" height={DOOR + 10}>
          <Txt name="txtLock" as="mapName" dark bottom={0} centerX={0} />
        </RoundBtn>
      </DetailDoors>
      <GearDoors />
      <Txt name="txtAssist" as="mapName" role="enough" dark bottom={16} centerX={0} />
    </node>
    <row left={2} right={2} bottom={0} height={58} gap={6} share>
      <Stat name="growth" />
      <Stat name="talent" />
      <node height={58}>
        <Piece is="row" cover scale={0.7} />
        <Piece is="cur-exp" left={10} centerY={3} width={38} height={38} />
        <Bar name="barExp" left={50} right={12} centerY={2}>
          <Txt name="txtExp" as="barNumber" dark y={1} />
        </Bar>
      </node>
    </row>
  </node>
)

const ASSIST = 5
const CREATURES = 1
const NO_STONES = 1002570
const NO_GEAR = 1002571

/** Rows of `attribute`. */
const TALENT = 201
const GROWTH = 202

export interface RosterDetail {
  creature: BaseType.CardInfo
  teamNum: number
  /** Takes the roster away, for the view that comes in its place. */
  leave: () => void
}

/** The creature that was chosen in the roster, with the ways to its details and its gear. */
export class elves_roster_detail_unit extends BaseComponent {
  private data: RosterDetail | undefined

  setData(data: RosterDetail): void {
    this.data = data
    const { creature } = data
    const { uid, selfAttr, enter, lock } = creature
    const { value: level, exp } = growthOf(creature, Growth.LEVEL)
    const needed = Config('cardlevel')?.[level]?.exp ?? 0
    this.part('face', elves_face_unit).setData(creature, 'Lv.')
    this.write('txtLock', spoken(lock ? ['已锁定', 'Locked', '잠김'] : ['锁定', 'Lock', '잠금']))
    this.part('txtLock').color = textColor.onDark[lock ? 'stressed' : 'normal']
    this.shown('btnStones', hasStones())
    this.part('growth', Stat).show({ type: GROWTH, value: Config('card')?.[creature.id]?.allup })
    this.part('talent', Stat).show({
      type: TALENT,
      value: selfAttr.reduce((sum, { value = 0 }) => sum + value, 0),
    })
    this.write('txtExp', `${exp}/${needed}`)
    this.part('barExp', ProgressBar).progress = needed ? Math.min(1, exp / needed) : 0
    this.write('txtAssist', assistBonus(creature))
    this.part('gear', elves_gear_unit).setData({ uid, open: !!enter, click: () => this.didClickJLZB() })
  }

  didLockFunc(): void {
    if (!this.data) return
    const { uid, lock } = this.data.creature
    zqx.Net.request(Proto_MAP.Bag.MsgLockReq, { bagType: CREATURES, uid, ...(lock ? {} : { lock: 1 }) })
  }

  didClickXQ(): void {
    if (!this.data) return
    const { creature, teamNum, leave } = this.data
    openOver('elves_system_details_sys', { id: creature.id, type: 2, teamNum }, false, leave)
  }

  didClickXDQ(): void {
    this.openGear('carried')
  }
  didClickPLS(): void {
    this.openGear('stones', NO_STONES)
  }
  didClickJLZB(): void {
    if (!elvesFlags.isCardTeam) this.openGear('equipment', NO_GEAR)
  }

  /** `refusal` is for a creature that stands in no team that fights. */
  private openGear(kind: GearKind, refusal?: number): void {
    if (!this.data) return
    const { creature, leave } = this.data
    const fights = creature.enter && !zqx.CodeBase.getTeamSpriteEnterFunc(ASSIST, creature.uid)[0]
    const data = { data: creature, type: 'su_view', close: 'backpack' }
    if (openGear(kind, data, fights ? undefined : refusal)) leave()
  }
}
