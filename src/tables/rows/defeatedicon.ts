import type { TextColumn } from '../columns'

/** A hint on how to get stronger. */
export interface DefeatHintRow extends Partial<TextColumn<'name'>> {
  /** A picture in the folder "defeatedicon". */
  icon: string
}
