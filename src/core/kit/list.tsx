import { component, type NodeProps, type NodeRecord, nodeRecord } from '#engine'
import type { ListSettings } from '../component/list_record'
import '../component/list_record'
import { ScrollMark } from './scroll_mark'

export interface ListProps extends NodeProps, ListSettings {
  /** The layout of the cells; several when the class chooses with `getSubItemIndex`. */
  cell: string | readonly string[]
  direction?: 'vertical' | 'horizontal'
}

/** A list that the class fills with `showItem`. It has only the cells that are seen. */
export function List({
  cell,
  direction = 'vertical',
  columns,
  gap = 12,
  maxLength,
  enterAnim,
  updateRefreshMode,
  ...props
}: ListProps): NodeRecord {
  return nodeRecord(
    props,
    { type: 'mask' },
    {
      type: 'list',
      prefabs: [cell].flat(),
      svv: direction === 'vertical',
      svh: direction === 'horizontal',
      columns,
      gap,
      maxLength,
      enterAnim,
      updateRefreshMode,
    },
    ...(direction === 'vertical' ? [component(ScrollMark)] : []),
  )
}
