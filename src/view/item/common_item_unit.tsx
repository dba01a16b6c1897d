/*
 * Draws a bag slot from its row: picture, corner marks, count or grade, voucher countdown and
 * animations. show() sets the marks anew for each row, so a slot can pass from one item to another
 * or to none. The glow's node is kept between rows, and timeEnd() turns the slot grey once a
 * voucher is over. Taps read the row kept in _data.
 */
import { type Node, SpriteState } from '#engine'
import { CELL, CellFace, CellShade, Piece, Txt } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { ItemFace } from './item_face'

const CORNER = 36

export const layout = (
  <CellFace click="didClickItem">
    <CellShade name="spZhe" hidden />
    <node name="ndUpAni" />
    <node name="ndLevel" x={7 - CELL / 2} y={37} hidden>
      <Txt name="txtLevel" as="barNumber" dark anchor={[0, 0.5]} />
    </node>
    <Piece name="ndSkillBook" is="icon-quest" x={-CORNER} y={CORNER} scale={0.5} hidden />
    <Piece name="ndUp" is="mark-better" x={-33} y={-33} hidden />
    <Piece name="ndGreen" is="dot-green" x={CORNER} y={CORNER} hidden />
    <Piece name="ndRed" is="dot" x={CORNER} y={CORNER} hidden />
    <Piece name="spPoint" is="dot" x={CORNER} y={CORNER} hidden />
    <node name="ndAni" />
  </CellFace>
)

const HIGHLIGHT = 10004
const UPGRADE = 10009
const GRADE = 1001774
const CREATURE_GEAR_WAY = 50

interface HeldItem {
  id: number
  /** When a voucher ends. */
  expire?: number
}

export interface ItemUnitRow {
  /** Nothing for an empty slot. */
  item?: HeldItem | undefined
  count?: number | string
  level?: number | string
  showLevel?: boolean
  showGreen?: boolean
  showRed?: boolean
  showUp?: boolean
  /** Plays a highlight once. */
  ani?: boolean
  /** Glows while it is set. */
  upAni?: boolean
  /** Can be used. */
  isuse?: boolean
  /** Never shows a level. */
  outside?: boolean
  /** Hears every tap, with no item for an empty slot. */
  click?: (cell: common_item_unit, item?: HeldItem) => void
  /** Without `click`, a tap tells more about the item. */
  isClick?: boolean
}

/** A slot of a bag: an item with the marks that the bag gives it, or nothing. */
export class common_item_unit extends ItemFace<ItemUnitRow> {
  private upgrade: Node | undefined

  protected show(row: ItemUnitRow): void {
    const { id = 0, expire = 0 } = row.item ?? {}
    const item = this.showItem(id)
    const mark = (part: string, shown: unknown) => {
      // An empty slot or an id without a table entry shows no mark, whatever the row asks for.
      this.shown(part, !!item && !!shown)
    }
    mark('ndLevel', row.showLevel && !row.outside)
    mark('ndRed', row.showRed)
    mark('ndUp', row.showUp)
    // A usable item gets spPoint in the same corner, so the green dot gives way to it.
    mark('ndGreen', row.showGreen && !row.isuse)
    mark('spPoint', row.isuse)
    mark('ndSkillBook', item?.type === 'HUSKBOOKPI')
    this.write('txtLevel', row.level)
    // Gear shows its grade where other items show their count.
    this.showCount(item?.type === 'CARDEQUIP' ? gradeOf(id) : item && row.count)

    // Clears the grey look of a voucher that was here before. It has to come before the countdown
    // is set, or it would wipe out an ending reported during that call.
    this.showExpired(false)
    // The 0 for anything but a voucher replaces the end time of the row before.
    this.setDownTimestamp(item?.effecttype === 'VOUCHER' ? expire : 0)

    if (item && row.ani)
      this.part('ndAni').addChild(zqx.ResMgr.createAnimById(HIGHLIGHT, 1, undefined, false, 1.8))
    this.glow(!!row.upAni)
  }

  /** The voucher has ended. */
  override timeEnd(): void {
    this.kzvBg.index = 0
    this.showExpired(true)
  }

  private showExpired(expired: boolean): void {
    this.spItem.setState(expired ? SpriteState.grey : SpriteState.normal)
    this.shown('spZhe', expired)
  }

  private glow(on: boolean): void {
    // Nothing happens if the glow is already as wanted, so a redraw with upAni still set doesn't
    // restart the animation.
    if (on === !!this.upgrade) return
    this.upgrade?.destroy()
    // Clearing the field along with the node matters: it is what tells the next call whether a
    // glow exists.
    this.upgrade = on ? zqx.ResMgr.createAnimById(UPGRADE) : undefined
    if (this.upgrade) this.part('ndUpAni').addChild(this.upgrade)
  }

  didClickItem(): void {
    const { item, click, isClick } = this._data ?? {}
    // Gear is decided first: it opens its own view even if the row has a click callback. For the
    // rest, click goes before isClick.
    if (item && Config('item')?.[item.id]?.type === 'CARDEQUIP')
      zqx.CodeBase.openDesignatedUI(CREATURE_GEAR_WAY, { data: { cfg: item }, type: 'bag' })
    else if (click) click(this, item)
    else if (item && isClick) zqx.CodeBase.openItemView(this._data!)
  }
}

/**
 * Gear without an entry or a grade shows the bare word, not "undefined".
 */
const gradeOf = (id: number) => `${Config('cardequipment')?.[id]?.grade ?? ''}${text(GRADE)}`
