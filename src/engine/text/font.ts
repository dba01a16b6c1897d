/** What letters are drawn with. */
export interface Font {
  readonly family: string
  readonly weight: number
  readonly size: number
  /** From one line to the next; a quarter more than the size unless set. */
  readonly lineHeight?: number
}

/** Fonts by name, for layouts. "default" gives what the others leave open. */
export const fontStyles = new Map<string, Partial<Font>>()

const plain: Font = { family: 'sans-serif', weight: 400, size: 26 }

export function fontNamed(name = 'default'): Font {
  return { ...plain, ...fontStyles.get('default'), ...fontStyles.get(name) }
}

export function lineHeightOf({ size, lineHeight }: Font): number {
  return lineHeight ?? Math.ceil(size * 1.25)
}

/** The font as a page writes it. */
export function fontText({ family, weight, size }: Font): string {
  return `${weight} ${size}px ${family}`
}

/** Letters as wide as they are high: Chinese, Japanese, Korean, signs and pictures. */
const WIDE =
  /[\u1100-\u115f\u2e80-\ua4cf\uac00-\ud7a3\uf900-\ufaff\ufe30-\ufe6f\uff00-\uff60\uffe0-\uffe6\u{1f000}-\u{3fffd}]/u

export function isWide(letter: string): boolean {
  return letter > '\u10ff' && WIDE.test(letter)
}
