import { ProgressBar } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Bar, Piece, RoundBtn, Stat, spoken, Txt } from '../../core/kit'
import { Growth, growthOf } from '../../mgrs/code_base/creatures'
import type { BaseType } from '../../protocol'
import { total } from '../../rules/growth'
import { textColor } from '../../skin/look'
import { Config } from '../../tables'
import { assistBonus } from './assist_bonus'
import { DetailDoors, DOOR, GearDoors } from './doors'
import { elves_face_unit } from './elves_face_unit'
import { elves_gear_unit } from './elves_gear_unit'
import { hasStones } from './gear_ways'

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

/** Rows of `attribute`. */
const TALENT = 201
const GROWTH = 202

/** The roster itself answers the buttons, since the guide calls them there. */
type RosterDoors = Record<
  'didLockFunc' | 'didClickXQ' | 'didClickXDQ' | 'didClickPLS' | 'didClickJLZB',
  () => void
>

/** The creature that was chosen in the roster, with the ways to its details and its gear. */
export class elves_roster_detail_unit extends BaseComponent {
  private doors: RosterDoors | undefined

  setData(creature: BaseType.CardInfo, doors: RosterDoors): void {
    this.doors = doors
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
      value: total(selfAttr),
    })
    this.write('txtExp', `${exp}/${needed}`)
    this.part('barExp', ProgressBar).progress = needed ? Math.min(1, exp / needed) : 0
    this.write('txtAssist', assistBonus(creature))
    this.part('gear', elves_gear_unit).setData({ uid, open: !!enter, click: () => doors.didClickJLZB() })
  }

  didLockFunc(): void {
    this.doors?.didLockFunc()
  }
  didClickXQ(): void {
    this.doors?.didClickXQ()
  }
  didClickXDQ(): void {
    this.doors?.didClickXDQ()
  }
  didClickPLS(): void {
    this.doors?.didClickPLS()
  }
}
