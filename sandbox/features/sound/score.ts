import { Dice } from '../../art/dice'

/** What can play: its number in General MIDI, its volume, at which all are equally loud, and where it plays well. */
const INSTRUMENTS = {
  flute: { program: 73, volume: 81, range: ['C4', 'C7'] },
  recorder: { program: 74, volume: 75, range: ['C4', 'D6'] },
  ocarina: { program: 79, volume: 72, range: ['A3', 'F6'] },
  oboe: { program: 68, volume: 84, range: ['B3', 'G6'] },
  horn: { program: 60, volume: 88, range: ['F2', 'F5'] },
  trumpet: { program: 56, volume: 82, range: ['F3', 'C6'] },
  violin: { program: 40, volume: 94, range: ['G3', 'C7'] },
  /** Sings where a clarinet or an English horn would: this font's squeaks, and swells on each note. */
  viola: { program: 41, volume: 89, range: ['C3', 'E6'] },
  strings: { program: 49, volume: 73, range: ['C3', 'C6'] },
  /** The same for short notes. */
  fiddles: { program: 48, volume: 89, range: ['C3', 'C6'] },
  pizzicato: { program: 45, volume: 91, range: ['C2', 'C6'] },
  harp: { program: 46, volume: 89, range: ['C2', 'G6'] },
  guitar: { program: 24, volume: 92, range: ['E2', 'B5'] },
  marimba: { program: 12, volume: 107, range: ['C3', 'C6'] },
  kalimba: { program: 108, volume: 112, range: ['C4', 'C6'] },
  celesta: { program: 8, volume: 121, range: ['C4', 'C7'] },
  bells: { program: 9, volume: 79, range: ['C5', 'C8'] },
  cello: { program: 42, volume: 92, range: ['C2', 'G4'] },
  bass: { program: 32, volume: 73, range: ['E1', 'G3'] },
  timpani: { program: 47, volume: 79, range: ['C2', 'C4'] },
  // Drums have one note each.
  drum: { program: 48, volume: 79, key: 36 },
  snare: { program: 48, volume: 84, key: 38 },
  shaker: { program: 0, volume: 89, key: 70 },
  tambourine: { program: 0, volume: 70, key: 54 },
  cymbal: { program: 48, volume: 58, key: 49 },
} as const
export type Instrument = keyof typeof INSTRUMENTS

type Parts = Partial<Record<Instrument, string>>

/**
 * Some bars of music.
 *
 * `chords` names them bar by bar: "C | F G7 | C/E".
 *
 * What sings is written in eighths, as in ABC notation: "G2 c3 B | z4" is a quarter, a dotted quarter, an eighth, and
 * half a bar of rest. "c" lies above "C", "c'" above "c", and "C," below "C". "below flute" sings along with the flute.
 *
 * What plays has a lowest note and a figure whose signs share a bar equally: in "C3 r-f-012." "r" is the chord's bass,
 * "f" its fifth ("o" would be its octave), and numbers are the chord's notes from the lowest upwards; "-" holds, and "."
 * rests. Figures with a space between them sound together, and those with a "|" take turns, bar by bar. Drums have
 * no lowest note: "X.x." is a loud and a soft beat.
 */
export interface Section {
  chords: string
  sings?: Parts
  plays?: Parts
  /** 1 is usual. Two numbers lead from the first to the second, as a swell does. */
  force?: number | [from: number, to: number]
}

export interface Score {
  /** Quarters a minute. */
  tempo: number
  /** Eighths in a bar. */
  bar: number
  /** Semitones by which it sounds higher than written. */
  up?: number
  /** Seconds in which the last notes ring. A piece without them starts anew where it ends. */
  rings?: number
  sections: Section[]
}

export interface Note {
  /** In eighths from the start. */
  at: number
  length: number
  key: number
  force: number
}

const LETTERS = 'C.D.EF.G.A.B'
const sign = (text: string) => [...text].reduce((sum, each) => sum + (/[#^]/.test(each) ? 1 : -1), 0)

/** "C4" is 60. */
function keyOf(name: string): number {
  const [, letter = '', signs = '', octave] = /^([A-G])([#b]*)(\d)$/.exec(name)!
  return LETTERS.indexOf(letter) + sign(signs) + 12 * (Number(octave) + 1)
}

const KINDS: Record<string, number[]> = {
  '': [0, 4, 7],
  m: [0, 3, 7],
  7: [0, 4, 7, 10],
}

interface Chord {
  /** Its notes within an octave, the root first; and the one in the bass. */
  notes: number[]
  bass: number
}

function chordOf(name: string): Chord {
  const [, letter = '', signs = '', kind = '', bass] = /^([A-G])([#b]?)([^/]*)(?:\/(.+))?$/.exec(name)!
  const root = LETTERS.indexOf(letter) + sign(signs)
  const notes = KINDS[kind]!.map((step) => (root + step + 12) % 12)
  return { notes, bass: bass ? keyOf(`${bass}4`) % 12 : notes[0]! }
}

const barsOf = (text: string) => text.split('|').map((bar) => bar.trim())

/** The chord of each eighth. */
const harmony = ({ bar }: Score, { chords }: Section): Chord[] =>
  barsOf(chords).flatMap((text) => {
    const names = text.split(/\s+/)
    return Array.from({ length: bar }, (_, i) => chordOf(names[Math.floor((i * names.length) / bar)]!))
  })

const SUNG = /([_^]*)([A-Ga-gz])([,']*)(\d*)/g

/** Louder on the first beat, and towards the middle of each four bars. */
const stress = (at: number, bar: number) =>
  (at % bar === 0 ? 7 : at % 2 ? -5 : 0) + 9 * Math.sin((Math.PI * (at % (4 * bar))) / (4 * bar))

function sung(text: string, bar: number): Note[] {
  const notes: Note[] = []
  barsOf(text).forEach((words, i) => {
    let at = i * bar
    for (const [, signs = '', letter = '', octaves = '', length] of words.matchAll(SUNG)) {
      const octave =
        (letter < 'a' ? 5 : 6) + [...octaves].reduce((sum, each) => sum + (each === ',' ? -1 : 1), 0)
      const key = LETTERS.indexOf(letter.toUpperCase()) + sign(signs) + 12 * octave
      if (letter !== 'z') notes.push({ at, length: Number(length || 1), key, force: 90 + stress(at, bar) })
      at += Number(length || 1)
    }
    if (at !== (i + 1) * bar) throw new Error(`This bar lasts ${at - i * bar} eighths, not ${bar}: ${words}`)
  })
  return notes
}

/** The lowest note from `lowest` on that has this place in the octave. */
const above = (lowest: number, place: number) => lowest + ((((place - lowest) % 12) + 12) % 12)

/** What a sign of an accompaniment means over a chord. */
function keyIn(sign: string, { notes, bass }: Chord, lowest: number): number {
  if (sign === 'r') return above(lowest, bass)
  if (sign === 'o') return above(lowest, bass) + 12
  if (sign === 'f') return above(above(lowest, bass), notes[2]!)
  const near = notes.map((place) => above(lowest, place)).sort((a, b) => a - b)
  return near[Number(sign) % near.length]! + 12 * Math.floor(Number(sign) / near.length)
}

function played(text: string, chords: Chord[], bar: number): Note[] {
  const [, lowest = '', figures = ''] = /^(\S+) (.*)$/.exec(text)!
  const bars = barsOf(figures)
  const notes: Note[] = []
  for (let start = 0; start < chords.length; start += bar) {
    for (const figure of bars[(start / bar) % bars.length]!.split(/\s+/)) {
      const step = bar / figure.length
      for (const { 0: sound, index } of figure.matchAll(/[^-.]-*/g)) {
        const end = start + (index + sound.length) * step
        let note: Note | undefined
        // A held note moves with the chord.
        for (let at = start + index * step; at < end; at = Math.floor(at) + 1) {
          const key = keyIn(sound[0]!, chords[Math.floor(at)]!, keyOf(lowest))
          if (note?.key !== key) {
            note = { at, length: 0, key, force: 64 + stress(at, bar) }
            notes.push(note)
          }
          note.length = Math.min(end, Math.floor(at) + 1) - note.at
        }
      }
    }
  }
  return notes
}

/** Sings along: each time the nearest note of the chord that lies a third or more below. */
const below = (first: Note[], chords: Chord[]): Note[] =>
  first
    .filter(({ length }) => length > 1)
    .map((note) => {
      let key = note.key - 3
      while (!chords[note.at]!.notes.includes(key % 12)) key--
      return { ...note, key, force: note.force - 14 }
    })

const beaten = (text: string, length: number, bar: number): Note[] =>
  Array.from({ length: length / bar }, (_, i) => i * bar).flatMap((start) => {
    const bars = barsOf(text)
    const figure = bars[(start / bar) % bars.length]!
    const step = bar / figure.length
    return [...figure.matchAll(/[xX]/g)].map(({ 0: sound, index }) => {
      return { at: start + index * step, length: step, key: 0, force: sound === 'X' ? 92 : 62 }
    })
  })

export interface Voice {
  instrument: Instrument
  sings: boolean
  notes: Note[]
}

/** All notes of a score, an instrument for each voice. */
export function voicesOf(score: Score): { voices: Voice[]; chords: Chord[] } {
  const { bar, sections, up = 0 } = score
  const voices = new Map<string, Voice>()
  const chords: Chord[] = []
  for (const section of sections) {
    const start = chords.length
    const own = harmony(score, section)
    const [from, to = from] = [section.force ?? 1].flat() as [number, number?]
    const add = (instrument: Instrument, sings: boolean, notes: Note[]) => {
      const voice = voices.get(instrument + sings) ?? { instrument, sings, notes: [] }
      voices.set(instrument + sings, voice)
      const lift = 'key' in INSTRUMENTS[instrument] ? 0 : up
      for (const { at, key, force, ...note } of notes) {
        const swell = from + ((to - from) * at) / own.length
        voice.notes.push({ ...note, at: start + at, key: key + lift, force: force * swell })
      }
    }
    const tunes = section.sings ?? {}
    for (const [name, text] of Object.entries(tunes)) {
      const [, leader] = /^below (\w+)$/.exec(text) ?? []
      if (leader) add(name as Instrument, false, below(sung(tunes[leader as Instrument]!, bar), own))
      else add(name as Instrument, true, sung(text, bar))
    }
    for (const [name, text] of Object.entries(section.plays ?? {})) {
      const instrument = name as Instrument
      const isDrum = 'key' in INSTRUMENTS[instrument]
      add(instrument, false, isDrum ? beaten(text, own.length, bar) : played(text, own, bar))
    }
    chords.push(...own)
  }
  return { voices: [...voices.values()], chords }
}

/** Of an instrument that isn't a drum. */
export function rangeOf(instrument: Instrument): [number, number] | undefined {
  const about = INSTRUMENTS[instrument]
  return 'range' in about ? [keyOf(about.range[0]), keyOf(about.range[1])] : undefined
}

/** Accompaniment leaves room for the tune. */
const ASIDE = 0.86

/** What the orchestra gets: each note in seconds, a little early or late and never quite as loud as the last. */
export function sheetOf(score: Score, loudness: number) {
  const { voices, chords } = voicesOf(score)
  const eighth = 30 / score.tempo
  const dice = new Dice(score.tempo)
  return {
    seconds: chords.length * eighth + (score.rings ?? 0),
    loops: !score.rings,
    loudness,
    voices: voices.map(({ instrument, sings, notes }) => {
      const about = INSTRUMENTS[instrument]
      return {
        program: about.program,
        drums: 'key' in about,
        volume: Math.round(about.volume * (sings ? 1 : ASIDE)),
        notes: notes.map(({ at, length, key, force }, i) => {
          const from = Math.max(0, at * eighth + dice.between(-0.008, 0.012))
          // A tune is slurred, and breathes after its long notes.
          const isSlurred = sings && length < 4 && notes[i + 1]?.key !== key
          const to = (at + length) * eighth + (isSlurred ? 0.01 : sings ? -0.06 : -0.01)
          return [from, to, 'key' in about ? about.key : key, Math.round(force + dice.between(-4, 4))]
        }),
      }
    }),
  }
}
