import type { TextColumn } from '../columns'

/** Places of the nests on their own map, in pixels. */
export interface NestRow extends TextColumn<'name'> {
  id: number
  type?: number
  /** Map pixels; some nests lie on no map. */
  place?: [x: number, y: number]
}
