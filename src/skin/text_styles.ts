import { fontStyles } from '#engine'
import { displayFont, readingFont } from './fonts'
import { readingLine, textSize } from './look'

/** Texts by what they are for; layouts name them. */
export type TextStyle = keyof typeof textSize | 'stressed'

/** What is read at length; the rest is set in the display font. */
const READ: readonly TextStyle[] = ['reading', 'note', 'chat', 'version']

fontStyles.set('default', {
  family: readingFont,
  weight: 700,
  size: textSize.reading,
  lineHeight: readingLine,
})
fontStyles.set('stressed', { family: readingFont, weight: 800 })
for (const [style, size] of Object.entries(textSize) as [keyof typeof textSize, number][]) {
  const read = READ.includes(style)
  const lineHeight = style === 'reading' ? readingLine : Math.round(size * 1.25)
  fontStyles.set(style, {
    family: read ? readingFont : displayFont,
    weight: read ? 700 : 600,
    size,
    lineHeight,
  })
}
