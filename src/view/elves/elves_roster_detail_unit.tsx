import { ProgressBar } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Bar, type Caption, PieceBtn, painted, RoundBtn, Txt } from '../../core/kit'
import { Growth, growthOf } from '../../mgrs/code_base/creatures'
import { type BaseType, Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { assistBonus } from './assist_bonus'
import { elves_face_unit } from './elves_face_unit'
import { elves_gear_unit } from './elves_gear_unit'
import { elvesFlags, openOver } from './events'
import { type GearKind, hasStones, openGear } from './gear_ways'

const figure = (name: string, text: Caption) => (
  <row gap={8}>
    <Txt as="note" role="note" text={text} />
    <Txt name={name} as="label" />
  </row>
)

export const layout = (
  <node use={painted('card')}>
    <prefab is="elves_face_unit" name="face" cover />
    <PieceBtn name="btnLock" is="lock" click="didLockFunc" left={8} top={62} />
    <column left={20} bottom={20} gap={4} align="start">
      {figure('txtGrowth', ['资质', 'Growth', '자질'])}
      {figure('txtTalent', ['个体值', 'Talent', '개체값'])}
      <Bar name="barExp" width={190}>
        <Txt name="txtExp" as="barNumber" dark y={1} width={170} align="center" overflow="shrink" />
      </Bar>
    </column>
    <Txt name="txtAssist" as="note" role="enough" top={64} centerX={0} />
    <grid right={14} bottom={12} columns={2} gap={4}>
      <RoundBtn icon="search" text={['详情', 'Details', '상세']} click="didClickXQ" />
      <prefab is="elves_gear_unit" name="gear" scale={0.86} />
      <RoundBtn icon="icon-bag" text={['携带', 'Held', '소지품']} click="didClickXDQ" />
      <RoundBtn
        name="btnStones"
        icon="cur-diamond"
        text={['力量石', 'Stones', '힘의 돌']}
        click="didClickPLS"
      />
    </grid>
  </node>
)

const ASSIST = 5
const CREATURES = 1
const NO_STONES = 1002570
const NO_GEAR = 1002571

const LOCKED = 255
const OPEN = 90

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
    this.part('btnLock').opacity = lock ? LOCKED : OPEN
    this.shown('btnStones', hasStones())
    this.write('txtGrowth', `${Config('card')?.[creature.id]?.allup ?? 0}`)
    this.write('txtTalent', `${selfAttr.reduce((sum, { value = 0 }) => sum + value, 0)}`)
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
