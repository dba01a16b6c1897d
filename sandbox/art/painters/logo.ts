/*
 * Composes the title for a language: Chinese characters over a ribbon with the English name, or
 * the English name in two lines, with a Korean ribbon where that script can be written. Lettering
 * is passed round as functions of colour and border, so the same shapes can be drawn as shadow,
 * border and lit face. Borders are laid down before the faces.
 */
import { INK } from '../colours'
import { HANZI } from '../hanzi'
import { canWrite, lettering } from '../lettering'
import type { Painter } from '../painter'
import { lantern } from '../scenery'
import { at, box, flat, shaded } from '../svg'

// The client shows it 578 wide.
const WIDTH = 1156
const MIDDLE = WIDTH / 2

export const path: Painter['path'] = /^loginLogo\/logo\d*$/
export const samples = ['loginLogo/logo1']

/**
 * Without the means to write Korean the ribbon is left out, but the height stays 620.
 */
export const paint: Painter['paint'] = (_, language) => ({
  width: WIDTH,
  height: language === 'zh' ? 450 : 620,
  markup: language === 'zh' ? chinese() : latin() + (language === 'kr' && canWrite(language) ? korean() : ''),
})

/**
 * Letters that are already placed and sized, waiting for a colour and a border width.
 */
type Letters = (colour: string, border: number) => string

/** Thick letters on a plum border that stand out from any picture. */
const border = (letters: Letters) => at(0, 14, letters(INK, 52)) + letters('#6A3FB0', 40)

/** The same letters, lit from above. */
function face(letters: Letters, top: string, foot: string): string {
  // The id comes from the upper colour, so two faces in one picture need different upper colours;
  // CREAM gives `titleFFFFFF` and GOLD `titleFFE79A`.
  const id = `title${top.slice(1)}`
  const stops = `<stop offset=".25" stop-color="${top}"/><stop offset=".8" stop-color="${foot}"/>`
  return `<linearGradient id="${id}" x2="0" y2="1">${stops}</linearGradient>${letters(`url(#${id})`, 0)}`
}

const CREAM = ['#FFFFFF', '#FFEDB0'] as const
const GOLD = ['#FFE79A', '#FFA92E'] as const

const word =
  (text: string, y: number, size: number): Letters =>
  (colour, width) =>
    lettering(text, MIDDLE, y, size, colour, width)

/** Chinese characters in a row around the middle, from `y` down. */
const characters =
  (glyphs: readonly string[], middle: number, y: number, size: number): Letters =>
  (colour, width) =>
    glyphs
      .map((shape, i) => {
        // The glyphs are scaled by size / 100, and their stroke with them, so the width is divided
        // by that first. At size 220 a border of 40 becomes about 20.2 units, or 44 when drawn.
        // The extra 2 thickens the characters even when the border is 0.
        const look = `fill="${colour}" stroke="${colour}" stroke-width="${(width * 100) / size + 2}" stroke-linejoin="round"`
        return at(middle + (i - glyphs.length / 2) * size, y, `<path d="${shape}" ${look}/>`, size / 100)
      })
      .join('')

/**
 * Both borders come before both faces; otherwise the second word's border would cover the foot of
 * the first.
 */
function latin(): string {
  const [first, second] = [word('Lantern', 230, 250), word('Trail', 440, 250)]
  return (
    border(first) +
    border(second) +
    face(first, ...CREAM) +
    face(second, ...GOLD) +
    at(MIDDLE + 350, 380, lantern(40), 2.2)
  )
}

const korean = () => ribbon(500, word('랜턴 트레일', 564, 62))

function chinese(): string {
  // Two characters of 220 centred 220 left of the middle end exactly at the middle, where the
  // right pair begins.
  const left = characters(HANZI.slice(0, 2), MIDDLE - 220, 50, 220)
  const right = characters(HANZI.slice(2), MIDDLE + 220, 50, 220)
  return (
    border(left) +
    border(right) +
    face(left, ...CREAM) +
    face(right, ...GOLD) +
    at(MIDDLE + 486, 330, lantern(40), 2) +
    ribbon(320, word('Lantern Trail', 384, 62))
  )
}

function ribbon(y: number, text: Letters): string {
  // A side of -1 mirrors the tail, so one outline serves both ends.
  const end = (side: number) =>
    at(MIDDLE + side * 250, y, shaded('M0 22H76L54 62L76 102H0Z', ['#8F2233', '#8F2233'], 8), `${side} 1`)
  return (
    end(-1) +
    end(1) +
    shaded(box(MIDDLE - 280, y, 560, 90, 4), ['#FF8F7C', '#E9504C', '#C4323E'], 10) +
    flat(box(MIDDLE - 280, y + 9, 560, 4) + box(MIDDLE - 280, y + 77, 560, 4), '#FFEDB0') +
    text('#FFFDF3', 0)
  )
}
