import { Label } from '#engine'
import { ChoiceCell } from '../../core/component/choice'
import { CellShade, Cost, Piece, pressable, SaleTag, Stamp, Txt, worded } from '../../core/kit'
import { itemName } from '../../mgrs/code_base/items'
import { text } from '../../mgrs/code_base/say'
import { allowed, isSoldOut } from '../../mgrs/code_base/stock'
import { textColor } from '../../skin/look'
import { Config } from '../../tables'
import { colorName } from '../item/item_face'
import { itemOf } from './goods'
import { GoodsFace } from './goods_face'
import type { BuyEntry } from './prices'
import { REFRESHING } from './refreshing'
import type { Shelved } from './shelf'

const SOLD_OUT = 1002292
export const FROM_VIP = 1002308
const face = { width: 194, height: 122, y: 56 }
const line = { width: 194, align: 'center', overflow: 'shrink' } as const

export const layout = (
  <node width={222} height={258} use={pressable('didClick', { clickDelay: 0 })}>
    <Piece name="ndNormal" is="card" cover />
    <node name="ndSelect" cover hidden>
      <Piece is="card" cover color={textColor.onDark.stressed} />
      <Piece is="row-on" left={5} right={5} top={5} bottom={9} />
    </node>
    <node name="ndGoods">
      <GoodsFace name="face" {...face} />
      <Txt name="txtName" as="label" {...line} />
    </node>
    <CellShade name="ndLock" {...face} />
    <Piece name="ndLockSign" is="lock" width={48} height={48} x={64} y={84} />
    <Txt name="txtLimit" as="note" y={-48} {...line} />
    <Piece name="ndPrice" is="pill" width={178} height={46} y={-88}>
      <Cost name="price" bare="dark" calm />
    </Piece>
    <Stamp name="ndSoldOut" text={SOLD_OUT} y={-76} scale={0.9} />
    <SaleTag name="tag" left={0} top={8} />
  </node>
)

function stockText(type: number, entry: BuyEntry): string {
  const left = allowed(entry)
  if (left === Infinity) return ''
  const today = (entry.dayNum ?? 0) > 0 && !REFRESHING.includes(type)
  if (today) return worded(['今日剩余${str0}', '${str0} left today', '오늘 ${str0}개 남음'], left)
  return worded(['剩余${str0}', '${str0} left', '${str0}개 남음'], left)
}

/** A goods on the shelf of the main shop. */
export class bigShop_item_unit extends ChoiceCell<Shelved> {
  protected draw({ row, entry, price, tag, vipOpen }: Shelved): void {
    const item = itemOf(row, entry)
    const soldOut = !!entry && isSoldOut(entry)
    const locked = vipOpen !== undefined
    const limit = locked ? text(FROM_VIP, vipOpen) : entry && !soldOut ? stockText(row.type, entry) : ''
    this.part('face', GoodsFace).show(item, row.showimage)
    this.write('txtName', item && itemName(item.id))
    colorName(this.part('txtName', Label), Config('item')?.[item?.id ?? 0]?.quality ?? 1)
    this.part('txtName').y = limit || soldOut ? -22 : -34
    this.write('txtLimit', limit)
    this.part('txtLimit').color = textColor.onPage[locked ? 'short' : 'note']
    this.part('price', Cost).show(price)
    this.part('tag', SaleTag).show(soldOut ? undefined : tag)
    this.part('ndGoods').opacity = soldOut ? 153 : 255
    this.shown('ndPrice', !soldOut)
    this.shown('ndSoldOut', soldOut)
    for (const part of ['ndLock', 'ndLockSign']) this.shown(part, locked)
  }
}
