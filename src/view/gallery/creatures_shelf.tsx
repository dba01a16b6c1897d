/*
 * Shows creature cells with different marks and three pickers: one on pages, one for several
 * choices and one that is empty. All draw on the same twelve sample creatures, and MARKS decides
 * how many cells there are.
 */
import { BaseComponent } from '../../core/component/base_component'
import { CreatureCell, type CreatureMarks, CreaturePicker } from '../../core/kit'
import { someCreatures } from './creature_samples'
import { Shelf, Specimens } from './shelf'

/**
 * The layout makes a cell for each entry and initWidget fills it by the same position, so a new
 * entry needs no other change.
 */
const MARKS: CreatureMarks[] = [
  { lit: true },
  { ticked: true, tag: 2 },
  { health: 0.4, dot: true },
  { dimmed: 'Resting' },
  { locked: 'Lv.45' },
]
const STAR_SAND = 6034

export const layout = (
  <Shelf>
    <Specimens of="CreatureCell">
      <row gap={20}>
        {MARKS.map((_, at) => (
          <CreatureCell name={`cell${at}`} />
        ))}
      </row>
    </Specimens>
    <Specimens of="CreaturePicker: one on pages, up to three, nobody">
      <CreaturePicker name="one" width={648} height={290} columns={4} page={4} />
      <CreaturePicker name="several" width={648} height={270} heads />
      <CreaturePicker name="nobody" width={648} height={280} />
    </Specimens>
  </Shelf>
)

/** Creatures in cells and to be picked. */
export class creatures_shelf extends BaseComponent {
  override initWidget(): void {
    const creatures = someCreatures(12)
    for (const [at, marks] of MARKS.entries()) this.part(`cell${at}`, CreatureCell).show(creatures[at], marks)
    this.part('one', CreaturePicker).show(creatures, { picked: (_, at) => at === 0 })
    // Eight creatures and a plain item id share the list. Two are picked at the start, which
    // leaves room for one more before the text for a full choice is due.
    this.part('several', CreaturePicker).show([...creatures.slice(0, 8), STAR_SAND], {
      most: 3,
      full: 'Three are enough',
      picked: (_, at) => at < 2,
    })
    this.part('nobody', CreaturePicker).show([])
  }
}
