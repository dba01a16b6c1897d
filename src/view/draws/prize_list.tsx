import { type Content, Label, type NodeProps, type NodeRecord } from '#engine'
import { getRewardPath } from '../../core/component/picture_paths'
import { ScrollView } from '../../core/component/scroll_view'
import { amountsOf, type Caption, type Goods, List, NamedFace, Piece, Pop } from '../../core/kit'
import { itemName } from '../../mgrs/code_base/items'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { colorName, ItemFace } from '../item/item_face'
import { view_base } from '../view_base'

export interface Prize {
  id?: number
  count?: number | string
}

/** Something that can be won, with its name; a tap tells more about it. */
export class PrizeCell<Row extends Prize = Prize> extends ItemFace<Row> {
  static layout(props: NodeProps): NodeRecord {
    return (
      <NamedFace click="didClickItem" {...props}>
        <Piece name="spChip" is="mark-shard" x={-33} y={-33} hidden />
        {props.children}
      </NamedFace>
    )
  }

  protected show({ id = 0, count }: Row): void {
    const item = this.showItem(id, getRewardPath)
    this.shown('spChip', item?.type === 'CHIP')
    this.showCount(item && count)
    this.write('txtName', itemName(id))
    colorName(this.part('txtName', Label), item?.quality)
  }

  didClickItem(): void {
    if (this._data) zqx.CodeBase.openItemView(this._data)
  }
}

interface PrizePopProps {
  title?: Caption
  /** A layout whose class extends `PrizeCell`. */
  cell?: string
  /** Tabs above the prizes. With them the window keeps its height. */
  children?: Content
}

const TITLE: Caption = ['奖品一览', 'Prizes', '경품 목록']
const ALL: Caption = ['全部都在这里', 'That’s all of them', '이게 전부예요']
const [TALLEST, UNDER_TABS] = [600, 400]

/** The layout of a `PrizeList`. */
export function PrizePop({
  title = TITLE,
  cell = 'hitGoldEgg_reward_unit',
  children,
}: PrizePopProps): NodeRecord {
  const list = {
    cell,
    columns: 4,
    gap: 12,
    width: 544,
    height: UNDER_TABS,
    maxLength: children ? 0 : TALLEST,
  }
  return (
    <Pop title={title} gap={20}>
      {children}
      <List name="prizes" {...list} emptyIcon="icon-gift" ending={ALL} />
    </Pop>
  )
}

/** What a draw holds. */
export abstract class PrizeList extends view_base {
  /** What the table `item` doesn't have is left out. */
  protected showPrizes(prizes: Goods): void {
    const known = amountsOf(prizes).filter(({ id }) => Config('item')?.[id])
    this.part<ScrollView<Prize>>('prizes', ScrollView).showItem(known, 0)
  }
}
