import { Config } from '../../tables'
import { Catalogue, CatalogueLayout } from '../gear'
import { describe } from './carried'

export const layout = (
  <CatalogueLayout
    title={['携带物一览', 'Item codex', '소지품 도감']}
    tab="carryOn_YL_title_item_unit"
    cell="carryOn_YL_item_unit"
  />
)

const FIRST_TAB = 1001792

/** Every carried item, by quality. */
export class carryOn_YL_pop extends Catalogue {
  protected readonly tabs = [2, 3, 4, 5, 6].map((quality, at) => ({ text: FIRST_TAB + at, quality }))

  override initWidget(): void {
    super.initWidget()
    this.addStateLister(({ index }) => this.qualities.choose(index - 1), 'carray_YL_title')
    this.addStateLister((id) => this.tapped(id), 'carray_YL_item')
  }

  protected idsOf(quality: number): number[] {
    return Object.entries(Config('cardcarry') ?? {}).flatMap(([id, row]) =>
      row.quality === quality ? Number(id) : [],
    )
  }

  protected tell(id: number) {
    return { words: describe(id) }
  }
}
