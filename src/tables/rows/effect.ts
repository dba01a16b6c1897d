export type EffectKind =
  | 'ATTR_FACTOR'
  | 'POISON'
  | 'REDUCE_SPEED'
  | 'CURE'
  | 'WEAK'
  | 'PO_FANG'
  | 'DIZZY'
  | 'SILENT'
  | 'INVINCIBLE'
  | 'SHIELD'
  | 'HAUNT'

/** A timed buff of somebody who fights on a map. Times are in seconds. */
export interface EffectRow {
  id: number
  defType: EffectKind
  duration?: number
  periodicTime?: number
  /** Given again, it stacks up to this number; with 0 it begins anew, with -1 it is only counted. */
  mergeTime?: number
  /** Of one group only that of the highest priority holds. */
  group?: string
  priority?: number
  /** By the name of an attribute; with `type` the effect is an expression. */
  value?: { key: string; type?: number; effect: string | number }[]
  /** Scene groups where it holds; everywhere without any. */
  map?: number[]
  shieldParam?: { hp: number }
  /** Its animation. */
  qSwf?: number
}
