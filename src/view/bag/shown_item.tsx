import { Label, type NodeProps, type NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Showcase, Txt } from '../../core/kit'
import { itemName } from '../../mgrs/code_base/items'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { common_item_unit } from '../item/common_item_unit'
import { colorName } from '../item/item_face'

export interface ShownItem {
  id: number
  /** Of an item in the bag. */
  uid?: number
  /** A text stands as it is. */
  count?: number | string
  /** Server seconds. */
  expire?: number
}

const stacks = () => zqx.NewStore.getData('bagInfo').mapBag ?? []
const firstInBag = (id: number) => stacks().find((entry) => entry.id === id)
export const stackInBag = (uid = 0) => stacks().find((entry) => entry.uid === uid)

/** What a window acts on: the entry that it was given or, for a bare id, the first one in the bag. */
export const entryFor = (item: ShownItem): ShownItem => (item.uid ? item : (firstInBag(item.id) ?? item))

const hasEnded = ({ expire }: { expire?: number }) => !!expire && !zqx.CodeBase.isTimeStampEffective(expire)
const usable = (id: number) => stacks().filter((entry) => entry.id === id && !hasEnded(entry))

/** How many can still be used: some may have ended. */
export const usableOf = (id: number) => usable(id).reduce((sum, { count }) => sum + count, 0)

/** So many of an item as a request names them: one entry for each stack, first the given one. */
export function usedFrom({ id, uid = 0 }: ShownItem, count: number, args: string[] = []) {
  const isGiven = (entry: { uid?: number }) => Number(entry.uid === uid)
  let rest = count
  const list = usable(id)
    .sort((a, b) => isGiven(b) - isGiven(a))
    .flatMap((entry) => {
      const share = Math.min(rest, entry.count)
      rest -= share
      return share > 0 ? { id: entry.uid ?? 0, count: share, args } : []
    })
  // More than there is goes out too, for the server to refuse.
  return rest > 0 ? [{ id: uid, count, args }] : list
}

/** The head of an item's window: its cell in the light, its name and what it is good for. */
export class ItemHead extends BaseComponent {
  static layout({ width = 552, ...props }: NodeProps): NodeRecord {
    return (
      <column gap={8} {...props}>
        <Showcase width={width}>
          <prefab is="common_item_unit" name="cell" />
        </Showcase>
        <node height={8} />
        <Txt name="name" as="popupTitle" width={width} align="center" overflow="shrink" />
        <Txt name="describe" width={width} align="center" />
      </column>
    )
  }

  show(item: ShownItem): void {
    const row = Config('item')?.[item.id]
    const count = typeof item.count === 'number' ? item.count && `X${item.count}` : item.count
    this.part('cell', common_item_unit).setData({ item, count: count || '' })
    if (!row) return
    this.write('name', itemName(item.id))
    colorName(this.part('name', Label), row.quality)
    this.write('describe', zqx.CodeBase.getConfigRealStr(row, 'describe'))
  }
}
