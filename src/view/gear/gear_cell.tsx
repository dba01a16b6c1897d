import { Label, type NodeProps, type NodeRecord } from '#engine'
import { getItemPath } from '../../core/component/picture_paths'
import {
  CELL,
  CELL_NAME,
  CellFace,
  CellName,
  CellShade,
  levelText,
  NAMED_CELL,
  Piece,
  Stars,
  Txt,
} from '../../core/kit'
import { tappable } from '../../core/kit/tappable'
import { growthOf } from '../../mgrs/code_base/creatures'
import { itemName } from '../../mgrs/code_base/items'
import { text } from '../../mgrs/code_base/say'
import type { BaseType } from '../../protocol'
import { Config } from '../../tables'
import { colorName, ItemFace } from '../item/item_face'

/** A record of a bag, or only a kind of item. */
export type Gear = Pick<BaseType.BagData, 'id'> & Partial<BaseType.BagData>

export interface GearEntry {
  /** Without it the cell is an empty place. */
  gear?: Gear | undefined
  /** In place of the frame of its quality. */
  quality?: number | undefined
  /** It is the one on show. */
  lit?: boolean | undefined
  /** It is one of those that were picked. */
  ticked?: boolean | undefined
  /** The place or the kind is not open yet; a text says until when. */
  closed?: boolean | string | undefined
  /** An empty place invites to fill it. */
  plus?: boolean | undefined
  /** It could be put on now. */
  arrow?: boolean | undefined
  tap?: (() => void) | undefined
}

const STARS = 1
const GRADE = 1001774

export const starsOf = (gear: Gear | undefined) => growthOf(gear, STARS).value
export const starExpOf = (gear: Gear) => growthOf(gear, STARS).exp

/** The grade of a piece of equipment, or the level of a stone. */
function rankOf(id = 0): string {
  const grade = Config('cardequipment')?.[id]?.grade
  return grade === undefined ? levelText(Config('pstone')?.[id]?.lv) : grade + text(GRADE)
}

/** Anything that a creature wears, with stars, grade or level and lock; or a place for it. */
export class GearCell<Entry extends GearEntry = GearEntry> extends ItemFace<Entry> {
  /** `named` puts the name below it; `click` is the cell's own method for a tap, in place of the entry's `tap`. */
  static layout({ named, click, ...props }: NodeProps & { named?: boolean; click?: string }): NodeRecord {
    const y = named ? CELL_NAME / 2 : 0
    // The ring of a chosen cell keeps clear of the name.
    const scale = named ? 0.88 : 1
    return (
      <node width={named ? NAMED_CELL : CELL} height={CELL + 2 * y} {...props} use={tappable(0, click)}>
        <Piece name="light" is="row-on" y={y - 2} scale={0.8 * scale} width={148} height={152} hidden />
        <CellFace y={y} scale={scale}>
          <Stars name="stars" size={22} centerX={0} top={1} plain />
          <Txt name="rank" as="barNumber" dark anchor={[1, 0.5]} x={CELL / 2 - 7} y={-34} />
          <Piece name="plus" is="plus" scale={0.7} hidden />
          <Piece name="locked" is="lock" width={34} height={34} left={0} bottom={4} hidden />
          <Piece name="arrow" is="mark-better" left={2} top={4} hidden />
          <node name="closed" hidden>
            <CellShade />
            <Piece is="lock" y={10} />
            <Txt name="until" as="badge" dark y={-30} width={CELL - 8} align="center" overflow="shrink" />
          </node>
          <Piece name="tick" is="tick" right={0} top={0} hidden />
        </CellFace>
        {named && <CellName y={-CELL / 2} />}
      </node>
    )
  }

  protected show({ gear, quality, lit, ticked, closed, plus, arrow }: GearEntry): void {
    const item = this.showItem(gear?.id, getItemPath)
    if (quality !== undefined) this.kzvBg.index = quality
    this.part('stars', Stars).show(starsOf(gear))
    this.write('rank', rankOf(gear?.id))
    this.shown('locked', !!gear?.lock)
    this.shown('plus', plus && !gear && !closed)
    this.shown('closed', !!closed)
    this.write('until', closed === true ? '' : closed || '')
    this.shown('arrow', arrow)
    this.shown('tick', ticked)
    this.light(lit)
    const name = this.partIf('txtName', Label)
    if (!name) return
    name.string = gear ? itemName(gear.id) : ''
    if (item) colorName(name, item.quality)
  }

  light(on: boolean | undefined): void {
    this.shown('light', on)
  }

  tap(): void {
    this._data?.tap?.()
  }
}
