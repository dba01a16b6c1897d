import type { NodeProps } from '../build/elements'
import type { ComponentRecord } from '../build/record'
import { type ColorLike, colorParts, toColor } from '../color'
import { pick } from '../ui/settings'
import { type Font, fontNamed } from './font'
import { HorizontalAlign } from './lettering'

const FONT = ['font', 'family', 'weight', 'size', 'lineHeight'] as const

/** How records name a font: by its style, with some values changed. */
export interface FontRecord extends Partial<Font> {
  font?: string
}

export function fontOf({ font, ...changes }: FontRecord): Font {
  return { ...fontNamed(font), ...pick(changes, ['family', 'weight', 'size', 'lineHeight']) }
}

/** What elements with text take; `color` is the colour of the letters. */
export interface TextProps extends NodeProps, FontRecord {
  text?: string
  align?: keyof typeof HorizontalAlign
  /** Colour of a rim around the letters. */
  outline?: ColorLike
  /** How far it reaches beyond them. */
  outlineWidth?: number
  /** Raises the letters within the rim: they shine from above, and stand on a lip of this colour. */
  lip?: ColorLike | undefined
}

export interface TextRecord extends FontRecord {
  str?: string
  /** Horizontal alignment. */
  h?: number
}

export function textRecord(props: TextProps): TextRecord {
  const record: TextRecord = pick(props, FONT)
  if (props.text) record.str = props.text
  if (props.align) record.h = HorizontalAlign[props.align]
  return record
}

/** The element's width does not come from its text. */
export function holdsWidth({ cover, width, left, right }: TextProps): boolean {
  return cover || width !== undefined || (left !== undefined && right !== undefined)
}

/** The rim around an element's letters, if it has one. */
export function rimRecords({ outline, outlineWidth = 2, lip }: TextProps): ComponentRecord[] {
  if (outline === undefined) return []
  const rim = { col: colorParts(toColor(outline)), w: outlineWidth }
  return [{ type: 'labeloutline', ...rim, ...(lip === undefined ? {} : { lip: colorParts(toColor(lip)) }) }]
}
