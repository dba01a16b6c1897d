import { Label, type NodeProps, type NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Txt } from '../../core/kit'
import { itemName } from '../../mgrs/code_base/items'
import { Config } from '../../tables'
import type { MallRow } from '../../tables/rows/mall'
import { colorName } from '../item/item_face'
import { descriptionOf, itemOf } from './goods'
import { GoodsFace } from './goods_face'
import type { BuyEntry } from './prices'

/** A goods with its name and description beside it. */
export class GoodsDetail extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node height={128} {...props}>
        <GoodsFace name="face" left={0} centerY={0} />
        <Txt name="txtName" as="rowTitle" left={118} right={0} top={2} height={36} overflow="shrink" />
        <Txt
          name="txtAbout"
          as="note"
          role="note"
          left={118}
          right={0}
          top={40}
          bottom={0}
          overflow="shrink"
        />
      </node>
    )
  }

  show(row: MallRow | undefined, entry?: BuyEntry): void {
    const item = row && itemOf(row, entry)
    this.part('face', GoodsFace).show(item, row?.showimage)
    this.write('txtName', item && itemName(item.id))
    this.write('txtAbout', row && descriptionOf(row, entry))
    colorName(this.part('txtName', Label), Config('item')?.[item?.id ?? 0]?.quality ?? 1)
  }
}
