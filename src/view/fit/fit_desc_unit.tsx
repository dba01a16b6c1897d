/*
 * Explains the demands of a recipe slot whose species isn't held: its name and figure, and a grid
 * of what is needed. `initData` must store the demands before `initWidget` reads them.
 */
import { factsOf, Plinth, Pop, Showcase, StatGrid, spoken, Txt } from '../../core/kit'
import type { FitNeed } from '../../tables/rows/cardfit'
import { view_base } from '../view_base'
import { needsOf } from './needs'

/**
 * The Pop gets no title here, because `initWidget` writes the species' name into `txtTitle`.
 */
export const layout = (
  <Pop gap={16}>
    <Showcase>
      <Plinth name="head" size={152} y={-54} />
    </Showcase>
    <Txt
      text={['尚未拥有。融合要求：', 'You don’t have one yet. It will need:', '아직 없습니다. 융합 조건:']}
      as="label"
      role="note"
    />
    <StatGrid name="needs" width={552} />
  </Pop>
)

/** What a slot asks of a species that the player does not own. */
export class fit_desc_unit extends view_base {
  private need!: FitNeed

  override initData({ needData }: { needData: FitNeed }): void {
    this.need = needData
  }

  override initWidget(): void {
    // The first entry is the species; `needsOf` turns the whole into named values.
    const [species] = this.need
    this.write('txtTitle', factsOf(species)?.name)
    this.part('head', Plinth).show(species)
    this.part('needs', StatGrid).show(
      needsOf(this.need).map(({ name, needed }) => ({ name: spoken(name), value: needed })),
    )
  }
}
