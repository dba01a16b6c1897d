import { Growth, growthOf } from '../../../mgrs/code_base/creatures'
import type { BaseType } from '../../../protocol'
import { zqx } from '../../../zqx'
import { CreaturePanel, elves_face_unit, elves_gear_unit, openGear, RankSign } from '../../elves'
import { cityValuesOf } from './city_values'

export const layout = (
  <node cover>
    <prefab is="elves_face_unit" name="face" cover />
    <RankSign name="ndRank" hidden />
    <prefab is="elves_gear_unit" name="gear" right={24} bottom={28} hidden />
  </node>
)

/** A creature on its stage, with its power in the underground city and its gear. */
export class undergroundCity_elves_attribute_up extends CreaturePanel {
  override initWidget(): void {
    this.follow(this.redraw)
  }

  protected draw(creature: BaseType.CardInfo): void {
    const { uid } = creature
    const evolutions = growthOf(creature, Growth.EVOLUTION).value
    const power = String(cityValuesOf(uid)?.power ?? 0)
    this.part('face', elves_face_unit).setData(creature, 'lv.', evolutions, { power })
    this.part('ndRank', RankSign).show(creature)
    const open = zqx.DataMgr.getDataInst('Spirit').getMainTeamElvesFunc(uid)
    this.shown('gear', true)
    this.part('gear', elves_gear_unit).setData({ uid, open, click: () => this.didClickJLZB() })
  }

  didClickJLZB(): void {
    if (this.creature) openGear('equipment', { data: this.creature })
  }
}
