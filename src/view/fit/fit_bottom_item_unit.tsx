import { BaseComponent } from '../../core/component/base_component'
import { CELL, CELL_NAME, CellName, CreatureCell, factsOf, NAMED_CELL, Piece } from '../../core/kit'
import type { BaseType } from '../../protocol'
import { zqx } from '../../zqx'

export const layout = (
  <node width={NAMED_CELL} height={CELL + CELL_NAME}>
    <CreatureCell name="head" top={4} centerX={0}>
      <Piece name="ndAdd" is="plus" x={30} y={-30} scale={0.55} />
    </CreatureCell>
    <CellName bottom={0} height={48} />
  </node>
)

/** A slot of a recipe: the shadow of the species that it wants, or the creature picked for it. */
export class fit_bottom_item_unit extends BaseComponent {
  initData(
    slot: number,
    { species, picked }: { species: number; picked: BaseType.CardInfo | undefined },
  ): void {
    this.write('txtName', factsOf(species)?.name)
    this.shown('ndAdd', !picked)
    this.part('head', CreatureCell).show(picked ?? species, {
      missing: picked ? undefined : 'shadow',
      tap: () => zqx.NewStore.triggerDesignListener('update-bottomItem', { slot }),
    })
  }
}
