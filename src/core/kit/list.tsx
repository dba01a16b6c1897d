import { component, type NodeProps, type NodeRecord, nodeRecord } from '#engine'
import type { ListSettings } from '../component/list_record'
import '../component/list_record'
import type { PieceName } from '../../skin/piece'
import { EmptyState } from './empty_state'
import { ScrollMark } from './scroll_mark'
import type { Caption } from './texts'

export interface ListProps extends NodeProps, ListSettings {
  /** The layout of the cells; several when the class chooses with `getSubItemIndex`. */
  cell: string | readonly string[]
  direction?: 'vertical' | 'horizontal'
  /** The line under the creature that stands in a vertical list without entries; false for neither. */
  empty?: Caption | false | undefined
  emptyIcon?: PieceName | undefined
  /** The line under the same creature when a few entries leave much of the list bare. */
  ending?: Caption | undefined
  /** False where it isn't the player who scrolls. */
  mark?: boolean
}

/** A list that the class fills with `showItem`. It has only the cells that are seen. */
export function List({
  cell,
  direction = 'vertical',
  columns,
  gap = 12,
  maxLength,
  cellScale,
  grow,
  empty,
  emptyIcon,
  ending,
  mark = direction === 'vertical',
  enterAnim,
  updateRefreshMode,
  maxRefreshCount,
  updateTime,
  hideChild,
  renderBatch,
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
      cellScale,
      grow,
      enterAnim,
      updateRefreshMode,
      maxRefreshCount,
      updateTime,
      hideChild,
      renderBatch,
    },
    ...(mark ? [component(ScrollMark)] : []),
    ...(direction === 'vertical' && !maxLength && empty !== false
      ? [component(EmptyState, { line: empty, icon: emptyIcon, ending })]
      : []),
  )
}
