import { type ComponentRecord, component, type NodeRecord, type TextProps } from '#engine'
import { spoken, type Translated } from '../../mgrs/code_base/say'
import { color as colors, outlineWidth, textColor, textSize } from '../../skin/look'
import type { TextStyle } from '../../skin/text_styles'
import { i18nTxt } from '../component/i18n_txt'
import { RichTextEvents } from '../component/rich_text_events'

export { spoken, type Translated }

/** An id of the table `i18n`, or the text itself in the three languages. */
export type Caption = number | Translated

/** Digits and signs, which read the same in every language. */
export const signs = (text: string): Translated => [text, text, text]

export type TextRole = keyof typeof textColor.onPage

export interface TxtProps extends Omit<TextProps, 'text' | 'font' | 'color'> {
  text?: Caption | undefined
  /** What the text is for; reading text unless set. */
  as?: TextStyle
  role?: TextRole
  /** On plum or on pictures; there it is light, with an outline. */
  dark?: boolean
  color?: number
  overflow?: 'none' | 'clamp' | 'shrink' | 'resizeHeight'
  valign?: 'top' | 'center' | 'bottom'
}

/** The component that writes a caption in the player's language. */
export function captionRecord(text: Caption | undefined): ComponentRecord[] {
  if (text === undefined) return []
  return [component(i18nTxt, typeof text === 'number' ? { i18nId: text } : { captions: text })]
}

const useOf = ({ use }: { use?: ComponentRecord | readonly ComponentRecord[] }) => [use ?? []].flat()

function look({
  as = 'reading',
  role = 'normal',
  dark,
  color,
  outline,
  outlineWidth: width,
  ...props
}: Omit<TxtProps, 'text'>) {
  const size = props.size ?? (as === 'stressed' ? textSize.reading : textSize[as])
  return {
    ...props,
    font: as,
    color: color ?? textColor[dark ? 'onDark' : 'onPage'][role],
    ...(dark || outline !== undefined
      ? { outline: outline ?? colors.ink, outlineWidth: width ?? outlineWidth(size) / 2 }
      : {}),
    ...(dark && as === 'result' ? { lip: colors.ink } : {}),
  }
}

/** A text in the look of the game. */
export function Txt({ text, ...props }: TxtProps): NodeRecord {
  return <label {...look(props)} use={[...useOf(props), ...captionRecord(text)]} />
}

/** The same for texts with tags for colours and links. What players wrote comes through `plain`. */
export function Rich({
  text,
  ...props
}: Omit<TxtProps, 'overflow' | 'valign'> & { maxWidth?: number }): NodeRecord {
  const use = [component(RichTextEvents), ...useOf(props), ...captionRecord(text)]
  return <richtext {...look(props)} use={use} />
}
