import { expect, test } from 'vitest'
import { Run, type RunSettings } from '../../src/view/guild_race/run/run'
import { type Ground, Track } from '../../src/view/guild_race/run/track'

const SETTINGS: RunSettings = {
  coefficients: [1, 2, 3],
  pixelsPerMetre: 40,
  finish: 5000,
  most: { health: 5, mana: 6 },
  first: { health: 3, mana: 3 },
  skills: { shield: { cost: 2, seconds: 4 }, dash: { cost: 1, seconds: 2 } },
}
const [MANA, FOOD, BOX, COIN, HURDLE, BOMB, FIRE] = [10002, 20002, 30001, 40001, 50001, 50003, 50004]

const at = (dist: number, type: number, index = 2): Ground => ({ dist, type, index })

function started(items: Ground[], settings?: Partial<RunSettings>, boxes?: number[]) {
  const run = new Run({ ...SETTINGS, ...settings }, boxes)
  run.track.lay(items)
  run.holds.clear()
  return run
}

/** Answers all that the runner has met. */
function runFor(run: Run, seconds: number, frame = 0.01) {
  const frames = Array.from({ length: Math.round(seconds / frame) })
  return frames.flatMap(() => run.step(frame).flatMap((slot) => run.meet(slot) ?? []))
}

test.each([
  [0, 10],
  [500, 10],
  [500.1, 20],
  [1000, 20],
  [1000.1, 30],
  [4900, 30],
])('at %d metres the runner makes %d a second', (distance, speed) => {
  expect(Object.assign(started([]), { distance }).speed).toBe(speed)
})

test.each([
  [0.24, 2, 3, 2],
  [0.26, 2, 3, 3],
  [0.12, 1, 3, 1],
  [0.13, 1, 3, 2],
  [0.38, 1, 3, 3],
])('%d s into a change from lane %d to %d he is in lane %d', (seconds, place, to, lane) => {
  const run = Object.assign(started([]), { place })
  run.steer(to)
  run.steer(1)
  runFor(run, seconds)
  expect(run.lane).toBe(lane)
})

test('things of his own lane heal, fill and count up to their limits; the others pass', () => {
  const items = [FOOD, FOOD, MANA, MANA, BOX, BOX, COIN].map((type, i) => at(10 * (i + 1), type))
  const run = started([...items, at(5, FIRE, 1), at(5, FIRE, 3)].reverse(), {}, [98, 0])
  const met = runFor(run, 8)
  expect(run).toMatchObject({ health: 5, mana: 6, boxes: [99, 0] })
  expect(met.map(({ gained }) => gained)).toEqual([false, false, false, false, true, false, true])
})

test('skills cost mana, run only while the runner does, and end by themselves', () => {
  const run = started([at(10, BOMB), at(70, HURDLE)])
  expect([run.cast('dash'), run.cast('dash'), run.cast('shield')]).toEqual(['cast', 'ignored', 'cast'])
  expect(runFor(run, 1)).toMatchObject([{ health: 0, bursts: true }])
  run.togglePause()
  runFor(run, 9)
  run.togglePause()
  runFor(run, 2)
  expect(run.distance).toBeCloseTo(50, 0)
  expect(run.cast('dash')).toBe('short')
  runFor(run, 3)
  expect(run).toMatchObject({ health: 2, mana: 0 })
})

test('nothing counts after the fall, not even in its frame; a revival shields and carries the debt', () => {
  const run = started([at(10, FIRE), at(11, FIRE), at(12, FIRE), at(13, COIN), at(30, FIRE)])
  expect(runFor(run, 4, 2)).toHaveLength(2)
  expect(run).toMatchObject({ end: 'fallen', health: -1, distance: 20 })
  expect([run.revive(), run.revive()]).toEqual([true, false])
  runFor(run, 2)
  expect(run).toMatchObject({ end: undefined, health: 4, mana: 3 })
})

test('the finish ends the run before what lies on it', () => {
  const run = started([at(20, FIRE), at(21, FIRE)], { finish: 20 })
  expect(runFor(run, 6, 3)).toEqual([])
  expect(run).toMatchObject({ end: 'finished', distance: 20 })
})

test.each([1 / 60, 0.5, 3])('with frames of %d s every item is met once, where it lies', (frame) => {
  const run = started(Array.from({ length: 40 }, (_, i) => at(10 * i + 5, COIN)))
  expect(runFor(run, 21, frame)).toHaveLength(21)
  expect(runFor(run, 21, frame)).toHaveLength(19)
})

test('a crowded lane loses what finds no room and goes on; strange items are left out', () => {
  const track = new Track(40)
  const crowd = Array.from({ length: 30 }, (_, i) => at(i + 1, COIN))
  const strange = [at(3, 7), at(3, COIN, 4)]
  expect(track.lay([...crowd, ...strange, at(100, BOX)])).toEqual(strange)
  const reached = Array.from({ length: 110 }).flatMap(() => track.roll(40).map(({ item }) => item?.dist))
  expect(reached).toEqual([...crowd.slice(0, 25).map(({ dist }) => dist), 100])
})
