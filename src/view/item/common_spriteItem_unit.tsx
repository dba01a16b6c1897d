import { ProgressBar } from '#engine'
import { getCellHeadPath } from '../../core/component/picture_paths'
import { Bar, CELL, CellFace, CellShade, Piece } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { ItemFace } from './item_face'

export const layout = (
  <node width={CELL} height={CELL + 32}>
    <CellFace click="didClickItem" y={16}>
      <node name="spZhe" y={-35} width={CELL - 14} height={28}>
        <CellShade cover />
      </node>
      <node name="ndDie" width={CELL} height={CELL} hidden>
        <CellShade />
        <Piece is="icon-battle" y={12} scale={0.7} />
      </node>
    </CellFace>
    <Bar name="ndHp" is="bar-green" width={CELL} bottom={0} />
  </node>
)

const LEVEL = 1001195
const FULL = 10000

interface Creature {
  id: number
  cultureAttr?: readonly { value?: number }[]
}

export interface CreatureRow {
  item?: Creature | undefined
  /** In parts of ten thousand; full without it. */
  curHp?: number | null
  /** Without health it counts as fallen. */
  isLand?: boolean
}

/** A creature of a team, with its level and its health. */
export class common_spriteItem_unit extends ItemFace<CreatureRow | Creature> {
  protected show(row: CreatureRow | Creature): void {
    const { item, curHp, isLand }: CreatureRow = 'id' in row ? { item: row } : row
    const quality = item && Config('item')?.[item.id]?.quality
    this.showPicture(item && getCellHeadPath(item.id), quality)
    this.showCount(item && `${text(LEVEL)}${item.cultureAttr?.[0]?.value ?? ''}`)
    this.shown('spZhe', !!item)
    this.shown('ndDie', !!item && !!isLand && curHp === 0)
    const bar = this.part('ndHp', ProgressBar)
    bar.node.parent!.active = !!item
    bar.progress = (curHp ?? FULL) / FULL
  }

  didClickItem(): void {
    const row = this._data ?? {}
    const item = 'id' in row ? row : row.item
    if (item) zqx.CodeBase.openItemView(item)
  }
}
