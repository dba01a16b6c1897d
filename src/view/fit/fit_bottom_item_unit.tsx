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

interface Slot {
  species: number
  picked: BaseType.CardInfo | undefined
  /** The pick list was opened for this slot; another of the same species stays as it is. */
  awaits: boolean
}

/** A slot of a recipe: the shadow of the species that it wants, or the creature picked for it. */
export class fit_bottom_item_unit extends BaseComponent {
  private awaited: number | undefined

  override initWidget(): void {
    this.addStateLister((creature) => {
      if (creature.id === this.awaited) zqx.NewStore.triggerDesignListener('update-fit-btncurrency', creature)
    }, 'update-fitConsume')
  }

  initData(slot: number, { species, picked, awaits }: Slot): void {
    this.awaited = awaits ? species : undefined
    this.write('txtName', factsOf(species)?.name)
    this.shown('ndAdd', !picked)
    this.part('head', CreatureCell).show(picked ?? species, {
      missing: picked ? undefined : 'shadow',
      tap: () => zqx.NewStore.triggerDesignListener('update-bottomItem', { slot }),
    })
  }
}
