import { type Font, fontText, isWide } from './font'

/** Texts kept per font; games count, so there is no end to them. */
const KEPT = 2000

const widths = new Map<string, Map<string, number>>()

/** How wide the text is in one line. */
export function textWidth(text: string, font: Font): number {
  const name = fontText(font)
  let known = widths.get(name)
  if (!known) {
    known = new Map()
    widths.set(name, known)
  }
  let width = known.get(text)
  if (width === undefined) {
    if (known.size >= KEPT) known.clear()
    width = pen ? measured(text, name) : counted(text, font.size)
    known.set(text, width)
  }
  return width
}

// Letters that have just come may be wider than those that stood in for them.
globalThis.document?.fonts.addEventListener('loadingdone', () => widths.clear())

const pen = typeof document === 'undefined' ? null : document.createElement('canvas').getContext('2d')

function measured(text: string, font: string): number {
  if (pen!.font !== font) pen!.font = font
  return pen!.measureText(text).width
}

/** Without a page every letter is half as wide as high, a wide one as wide as high. */
function counted(text: string, size: number): number {
  let halves = 0
  for (const letter of text) halves += isWide(letter) ? 2 : 1
  return (halves * size) / 2
}
