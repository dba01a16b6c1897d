import { type NodeProps, type NodeRecord, nodeRecord } from '#engine'
import '../component/scroll_view'
import type { ListRecord } from '../component/scroll_view'

export interface ListProps
  extends NodeProps,
    Partial<Pick<ListRecord, 'columns' | 'gap' | 'maxLength' | 'enterAnim' | 'updateRefreshMode'>> {
  /** The layout of the cells; several when the class chooses with `getSubItemIndex`. */
  cell: string | readonly string[]
  direction?: 'vertical' | 'horizontal'
}

/** A list that the class fills with `showItem`. It has only the cells that are seen. */
export function List({
  cell,
  direction = 'vertical',
  columns = 1,
  gap = 12,
  maxLength,
  enterAnim,
  updateRefreshMode,
  ...props
}: ListProps): NodeRecord {
  const settings = { columns, gap, maxLength, enterAnim, updateRefreshMode }
  return nodeRecord(
    props,
    { type: 'mask' },
    {
      type: 'list',
      prefabs: [cell].flat(),
      svv: direction === 'vertical',
      svh: direction === 'horizontal',
      ...settings,
    },
  )
}
