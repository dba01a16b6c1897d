import { describe, expect, it } from 'vitest'
import { type Note, rangeOf, voicesOf } from '../../sandbox/features/sound/score'
import { scores } from '../../sandbox/features/sound/scores'

const at = (notes: Note[], time: number) =>
  notes.find((note) => note.at <= time && note.at + note.length > time)
const FIFTH = 7

describe.each(Object.entries(scores))('%s', (_, score) => {
  const { voices, chords } = voicesOf(score)
  const tunes = voices.filter(({ sings }) => sings)
  const place = (time: number) => `bar ${Math.floor(time / score.bar) + 1}, eighth ${time % score.bar}`

  it('stays where its instruments play well', () => {
    const outside = voices.flatMap(({ instrument, notes }) => {
      const [low, high] = rangeOf(instrument) ?? [0, 127]
      return notes
        .filter(({ key }) => key < low || key > high)
        .map((note) => `${instrument}, ${place(note.at)}`)
    })
    expect(outside).toEqual([])
  })

  it('sings a note of the chord on each strong beat, or steps on to one', () => {
    const loose = tunes.flatMap(({ instrument, notes }) =>
      chords.flatMap((chord, time) => {
        const note = time % (score.bar / 2) ? undefined : at(notes, time)
        if (!note || chord.notes.includes((note.key - (score.up ?? 0)) % 12)) return []
        const step = Math.abs((notes[notes.indexOf(note) + 1]?.key ?? 0) - note.key)
        return step === 1 || step === 2 ? [] : [`${instrument}, ${place(time)}`]
      }),
    )
    expect(loose).toEqual([])
  })

  it('never moves in fifths or octaves with the bass', () => {
    const pitched = voices.filter(({ instrument }) => rangeOf(instrument))
    const lowest = (time: number) => Math.min(...pitched.flatMap(({ notes }) => at(notes, time)?.key ?? []))
    const parallel = tunes.flatMap(({ instrument, notes }) =>
      chords.flatMap((chord, time) => {
        const [before, now] = [at(notes, time - 1), at(notes, time)]
        if (!before || !now || before.key === now.key || chord.bass === chords[time - 1]!.bass) return []
        const [from, to] = [lowest(time - 1), lowest(time)]
        const [first, second] = [(before.key - from) % 12, (now.key - to) % 12]
        const isBare = from !== to && first === second && (first === 0 || first === FIFTH)
        return isBare ? [`${instrument}, ${place(time)}`] : []
      }),
    )
    expect(parallel).toEqual([])
  })
})
