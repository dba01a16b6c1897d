import type { TextColumn } from '../columns'

/** The kinds of vein. */
export interface VeinRow extends TextColumn<'name'> {
  id: number
  /** 2 for a rare one. */
  resourcetype: number
  /** The item whose picture it has. */
  icon: number
  /** The item that it yields. */
  probability: number
  /** Equipment that it may yield. */
  rare?: number[]
}
