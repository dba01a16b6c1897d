import { roleData } from '../../../mgrs/code_base/role'
import { text } from '../../../mgrs/code_base/say'
import { Config } from '../../../tables'
import { Catalogue, CatalogueLayout } from '../catalogue'
import { baseLines, gradeOf, promiseOf, qualityOf } from './pieces'

export const layout = (
  <CatalogueLayout
    title={['装备图鉴', 'Gear codex', '장비 도감']}
    tab="elf_equipment_atlas_title_unit"
    cell="elf_equipment_atlas_item_unit"
  />
)

const FIRST_TAB = 1001769
const TRAIT = 1001813
/** From which grade on a trainer's rank is needed, the highest first. */
const TIERS = [
  { from: 31, rank: 3, why: 1001451 },
  { from: 11, rank: 2, why: 1001450 },
]

/** Every kind of creature equipment. */
export class elf_equipment_atlas_pop extends Catalogue {
  protected readonly tabs = [1, 2, 3, 4, 5].map((quality) => ({ text: FIRST_TAB + quality - 1, quality }))

  override initWidget(): void {
    super.initWidget()
    this.addStateLister((tab) => this.qualities.choose(tab), 'elf_updateTitle')
    this.addStateLister(({ id }) => this.tapped(id), 'elf_updateItem')
  }

  protected idsOf(quality: number): number[] {
    return Object.keys(Config('cardequipment') ?? {})
      .map((id) => ({ id: Number(id) }))
      .filter((kind) => qualityOf(kind) === quality)
      .sort((a, b) => gradeOf(a) - gradeOf(b))
      .map(({ id }) => id)
  }

  protected tell(id: number) {
    return { ...promiseOf({ id }), lines: baseLines({ id }).slice(0, 2), note: text(TRAIT) }
  }

  protected override closedBy(id: number): number | undefined {
    const tier = TIERS.find(({ from }) => gradeOf({ id }) >= from)
    return tier && tier.rank > (roleData().trainerlv ?? 1) ? tier.why : undefined
  }
}
