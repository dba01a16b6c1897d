import { Label } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Btn, CreatureCell, factsOf, Gauge, Piece, painted, Txt } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { openSpecies } from '../common/open_ways'
import { colorName } from '../item/item_face'
import type { Fragments } from './fragments'

export const layout = (
  <node width={648} height={140} use={painted('row')}>
    <CreatureCell name="head" left={16} centerY={3}>
      <Piece is="mark-shard" x={-33} y={-33} />
    </CreatureCell>
    <Txt name="txtName" as="rowTitle" left={136} top={22} />
    <Gauge name="count" width={280} left={136} top={76} />
    <Txt
      name="ndShort"
      text={['碎片不足', 'Not enough yet', '조각 부족']}
      as="note"
      role="short"
      right={20}
      top={12}
    />
    <Btn
      name="btnDetails"
      as="small"
      width={172}
      text={['详情', 'Details', '상세']}
      right={18}
      bottom={22}
      click="didClickDetails"
    />
    <Btn
      name="btnCompose"
      as="small"
      width={172}
      kind="gold"
      pays
      text={['合成', 'Combine', '합성']}
      right={18}
      centerY={2}
      click="didClickCompose"
    />
  </node>
)

const OWNED = 1001076

type FragmentLine = Fragments & { compose(): void }

/** The fragments of one species. */
export class zuvodex_fragment_unit extends BaseComponent {
  readonly wide = true
  private line!: FragmentLine

  initData(_index: number, line: FragmentLine): void {
    const { species, count, needed, isAll } = line
    const facts = factsOf(species)
    this.line = line
    this.part('head', CreatureCell).show(species)
    this.write('txtName', facts?.name)
    colorName(this.part('txtName', Label), facts?.card.quality)
    this.part('count', Gauge).show(count, needed, `${text(OWNED)}${count}/${needed}`)
    this.shown('btnCompose', isAll)
    this.shown('btnDetails', !isAll)
    this.shown('ndShort', !isAll)
  }

  didClickCompose(): void {
    this.line.compose()
  }

  didClickDetails(): void {
    openSpecies(this.line.species)
  }
}
