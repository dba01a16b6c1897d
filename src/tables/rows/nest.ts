import type { TextColumn } from '../columns'

/** Places of the nests on their own map, in pixels. */
export interface NestRow extends TextColumn<'name'>, Partial<TextColumn<'recommend'>> {
  id: number
  type?: number
  /** Map pixels; some nests lie on no map. */
  place?: [x: number, y: number]
  /** Rows of `reward`, by the grade. */
  passreward?: number[]
}
