/** A colour as 0xRRGGBB. */
export type Color = number

/** What callers may write for a colour: a number, "#RRGGBB" or "RRGGBB", a colour name, or its parts. */
export type ColorLike = Color | string | { r: number; g: number; b: number }

const names: Record<string, Color> = {
  white: 0xffffff,
  black: 0x000000,
  red: 0xff0000,
  green: 0x00ff00,
  blue: 0x0000ff,
  yellow: 0xffff00,
  cyan: 0x00ffff,
  magenta: 0xff00ff,
  orange: 0xff7f00,
  gray: 0x7f7f7f,
  grey: 0x7f7f7f,
}

/** Reads a colour; undefined for a text that names none. */
export function parseColor(like: ColorLike): Color | undefined {
  if (typeof like === 'number') return like
  if (typeof like === 'object') return (like.r << 16) | (like.g << 8) | like.b
  const text = like.trim().replace(/^#/, '')
  if (/^[0-9a-f]{6}([0-9a-f]{2})?$/i.test(text)) return Number.parseInt(text.slice(0, 6), 16)
  if (/^[0-9a-f]{3}$/i.test(text)) return Number.parseInt(text.replace(/./g, '$&$&'), 16)
  return names[text.toLowerCase()]
}

/** Reads a colour; an empty text or one that names none gives white. */
export function toColor(like: ColorLike): Color {
  return parseColor(like) ?? 0xffffff
}

/** Writes a colour as "#rrggbb". */
export function colorText(color: Color): string {
  return `#${color.toString(16).padStart(6, '0')}`
}

/** The parts of a colour, as records write it. */
export function colorParts(color: Color): { r: number; g: number; b: number } {
  return { r: color >> 16, g: (color >> 8) & 255, b: color & 255 }
}

/** The colour a share of the way from one to another. */
export function mixColors(from: Color, to: Color, share: number): Color {
  const part = (shift: number) => {
    const start = (from >> shift) & 255
    return Math.round(start + (((to >> shift) & 255) - start) * share) << shift
  }
  return part(16) | part(8) | part(0)
}
