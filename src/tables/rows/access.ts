import type { OpenData } from '../../mgrs/code_base/navigation'
import type { TextColumn } from '../columns'

/** Where something can be had. */
export interface AccessRow extends TextColumn<'name'> {
  param?: OpenData
  link?: WayLink[]
  /** A first `key` of 0 marks the target as closed. */
  superrule?: { key: number }[]
}

/** Opens a way: kind 1 where the role stands, kind 2 on the role's own map. */
export interface WayLink {
  key: number | string
  value: number
  /** The tab, from 1. */
  botnum?: number
}
