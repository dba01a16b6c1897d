/*
 * Fills one cell of the collection book from a species' id: its head, the sign of its group and
 * its coloured name. A species that isn't collected is grey but can still be tapped. The panel
 * counts with the same test, so its total agrees with the cells.
 */
import { Label } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { getSignPath } from '../../core/component/picture_paths'
import { CELL, CellName, CreatureCell, NAMED_CELL } from '../../core/kit'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { openSpecies } from '../common/open_ways'

/** A name of one line. */
const NAME = 32

export const layout = (
  <node width={NAMED_CELL} height={CELL + NAME}>
    <CreatureCell name="head" y={NAME / 2}>
      <sprite name="spGroup" width={36} height={36} left={-4} top={-4} />
    </CreatureCell>
    <CellName y={-CELL / 2} height={NAME} size={20} />
  </node>
)

/**
 * While the store holds no list, every species counts as not collected.
 */
export const isCollected = (species: number) => !!zqx.NewStore.getData('cardBookInfo').list?.includes(species)

/** A species in the collection book; a tap tells about it. */
export class common_book2_unit extends BaseComponent {
  initData(_index: number, { id }: { id: number }): void {
    const card = Config('card')?.[id]
    this.part('head', CreatureCell).show(id, {
      missing: isCollected(id) ? undefined : 'grey',
      tap: () => openSpecies(id),
    })
    // The call is made even without a group, with undefined, since a cell may be filled again for
    // another species.
    this.picture('spGroup', card?.group ? getSignPath(`danzu/${card.group}`) : undefined)
    if (card) zqx.CodeBase.setTxtItemColor(this.part('txtName', Label), card)
  }
}
