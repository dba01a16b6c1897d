import type { Color } from '../color'
import { type Font, isWide } from './font'
import { textWidth } from './measure'
import type { Rim } from './writing'

/** A stretch of text with one look. */
export interface Run {
  readonly text: string
  /** Without it the letters have the colour of their node. */
  readonly color?: Color
  readonly rim?: Rim
  readonly link?: Link
}

/** What a tap on a text calls. */
export interface Link {
  readonly handler: string
  readonly param: string | undefined
}

/** A run, or a piece of one, in its line. */
export interface PlacedRun extends Run {
  readonly x: number
  readonly width: number
}

export interface Line {
  readonly runs: readonly PlacedRun[]
  readonly width: number
}

/** Emojis, which hold such signs, and signs that draw nothing or turn the words around. */
const UNSEEN = /(\p{ExtPict}(?:\p{EMod}|\ufe0f|\u200d\p{ExtPict})*|[\d#*]\ufe0f\u20e3)|[\p{DI}\p{Cf}\u2800]/gu

/** What is drawn of a text, so that two that differ don't look alike by such signs alone. */
export const drawn = (text: string) => text.replace(UNSEEN, '$1')

/** The share of the widest line below which a last line looks lost. */
const SHORT = 0.35

/** Breaks a text into lines: where it says so, and where a line would be wider than `room`; 0 is room enough. */
export function breakLines(runs: readonly Run[], font: Font, room = 0): Line[] {
  return paragraphs(runs).flatMap((paragraph) => {
    const line = lineOf(paragraph, 0, Number.POSITIVE_INFINITY, font)
    return room > 0 && line.width > room ? wrap(paragraph, font, room) : [line]
  })
}

/**
 * The same for a text to read: no word is left alone in the last line while others have company. Lines of Chinese then
 * rather end at a stop, since its words can't be told apart.
 */
export function evenLines(runs: readonly Run[], font: Font, room: number): Line[] {
  return paragraphs(runs).flatMap((paragraph) => {
    let even = breakLines(paragraph, font, room)
    if (!endsShort(even)) return even
    for (let lines = even; endsShort(even) || !breaksAtStops(lines); ) {
      const narrower = widest(lines) - 1
      lines = narrower < widestWord(paragraph, font) ? [] : wrap(paragraph, font, narrower)
      if (lines.length !== even.length) break
      if (endsShort(even) || breaksAtStops(lines)) even = lines
    }
    return even
  })
}

const endsShort = (lines: readonly Line[]) => lines.length > 1 && lines.at(-1)!.width < widest(lines) * SHORT

/** Whether no line but the last ends within Chinese words. */
const breaksAtStops = (lines: readonly Line[]) =>
  lines.slice(0, -1).every(({ runs }) => {
    const letter = runs.at(-1)?.text.at(-1) ?? ''
    return !breaksAnywhere(letter) || NOT_FIRST.test(letter)
  })

export function widest(lines: readonly Line[]): number {
  return Math.max(...lines.map((line) => line.width))
}

/** The widest piece that should stay whole. */
export function widestWord(runs: readonly Run[], font: Font): number {
  const widths = paragraphs(runs).flatMap((paragraph) => {
    const text = paragraph.map((run) => run.text).join('')
    return wordEnds(text).map((end, i, ends) =>
      widthOf(paragraph, ends[i - 1] ?? 0, text.slice(0, end).trimEnd().length, font),
    )
  })
  return Math.max(...widths)
}

/** The first lines, the last of them with an ellipsis. */
export function cutLines(lines: readonly Line[], rows: number, run: Run, font: Font, room: number): Line[] {
  const last =
    rows === 1 ? run.text.split('\n', 1)[0]! : lines[rows - 1]!.runs.map(({ text }) => text).join('')
  const letters = [...last]
  const shortened = (count: number) => `${letters.slice(0, count).join('').trimEnd()}…`
  let fits = 0
  let tooMany = letters.length + 1
  while (tooMany - fits > 1) {
    const count = (fits + tooMany) >> 1
    if (textWidth(shortened(count), font) <= room) fits = count
    else tooMany = count
  }
  return [...lines.slice(0, rows - 1), ...breakLines([{ ...run, text: shortened(fits) }], font)]
}

function paragraphs(runs: readonly Run[]): Run[][] {
  const found: Run[][] = [[]]
  for (const run of runs) {
    run.text.split('\n').forEach((text, i) => {
      if (i > 0) found.push([])
      if (text) found.at(-1)!.push(text === run.text ? run : { ...run, text })
    })
  }
  return found
}

function wrap(paragraph: readonly Run[], font: Font, room: number): Line[] {
  const text = paragraph.map((run) => run.text).join('')
  const lines: Line[] = []
  let start = 0
  let width = 0
  const add = (from: number, to: number): void => {
    const more = widthOf(paragraph, from, to, font)
    const seen =
      text[to - 1] === ' ' ? widthOf(paragraph, from, text.slice(0, to).trimEnd().length, font) : more
    const letters = seen > room ? [...text.slice(from, to)] : []
    if (letters.length > 1) {
      // A word that is wider than the line breaks anywhere.
      for (const letter of letters) {
        add(from, from + letter.length)
        from += letter.length
      }
      return
    }
    if (from > start && width + seen > room) {
      lines.push(lineOf(paragraph, start, text.slice(0, from).trimEnd().length, font))
      start = from
      width = 0
    }
    width += more
  }
  let before = 0
  for (const end of wordEnds(text)) {
    add(before, end)
    before = end
  }
  lines.push(lineOf(paragraph, start, text.length, font))
  return lines
}

const NOT_FIRST = /[\s，。、；：？！…—～·％）》〉」』】〕”’,.;:?!%)\]}]/
const NOT_LAST = /[（《〈「『【〔“‘([{]/
const HANGUL = /[\u1100-\u11ff\u3130-\u318f\uac00-\ud7a3]/

/** Chinese and Japanese break between any two letters, Korean between its words. */
const breaksAnywhere = (letter: string) => isWide(letter) && !HANGUL.test(letter)

/** Where the text may be broken; its end is the last of them. */
function wordEnds(text: string): number[] {
  const ends: number[] = []
  let before = ''
  let at = 0
  for (const letter of text) {
    const open = before === ' ' || breaksAnywhere(before) || breaksAnywhere(letter)
    if (before && open && !NOT_FIRST.test(letter) && !NOT_LAST.test(before)) ends.push(at)
    before = letter
    at += letter.length
  }
  ends.push(at)
  return ends
}

function lineOf(paragraph: readonly Run[], from: number, to: number, font: Font): Line {
  const runs: PlacedRun[] = []
  let x = 0
  for (const run of between(paragraph, from, to)) {
    const width = textWidth(run.text, font)
    runs.push({ ...run, x, width })
    x += width
  }
  return { runs, width: x }
}

function widthOf(paragraph: readonly Run[], from: number, to: number, font: Font): number {
  let width = 0
  for (const { text } of between(paragraph, from, to)) width += textWidth(text, font)
  return width
}

/** The runs, and parts of runs, between two places of a paragraph. */
function between(paragraph: readonly Run[], from: number, to: number): Run[] {
  const found: Run[] = []
  let start = 0
  for (const run of paragraph) {
    const end = start + run.text.length
    if (from <= start && end <= to) found.push(run)
    else if (from < end && start < to) {
      found.push({ ...run, text: run.text.slice(Math.max(0, from - start), to - start) })
    }
    start = end
  }
  return found
}
