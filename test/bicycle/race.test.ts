import { expect, test } from 'vitest'
import { Race, type RaceSettings } from '../../src/view/bicycle/race'

const SETTINGS: RaceSettings = {
  length: 2000,
  pixelsPerMetre: 10,
  tiers: [10, 20, 30, 40],
  weights: [25, 25, 25, 25],
  stint: 2,
  boost: { timeNum: 3, speed: 40 },
}
/** Rolls for the four tiers. */
const [SLOW, EASY, BRISK, TOP] = [0, 0.3, 0.6, 0.9]

/** Each lane begins with its roll; every later roll is slow. */
function race(backed: number[], rolls: number[] = [], settings: Partial<RaceSettings> = {}) {
  const made = new Race({ ...SETTINGS, ...settings }, () => rolls.shift() ?? SLOW)
  made.backed = backed
  made.start()
  return made
}

function run(race: Race, seconds: number, frame = 0.05) {
  for (let at = 0; at < Math.round(seconds / frame); at++) race.run(frame)
}

const tiers = ({ riders }: Race) => riders.map(({ segment }) => segment.speed)

test('a roll on the border of two tiers takes the lower, and only the favourite has the table’s weights', () => {
  expect(tiers(race([1], [0.259, 0.26, 0.509, 0.759, 0.76]))).toEqual([10, 20, 20, 30, 40])
  expect(tiers(race([4, 2], Array(5).fill(TOP), { weights: [0.25, 0.25, 0.25, 0.25] }))).toEqual([
    40, 40, 40, 10, 40,
  ])
})

test.each([0.25, 0.05, 1 / 120])('with frames of %f s a speed is reached in half a second', (frame) => {
  const racing = race([1], [TOP])
  const rider = racing.riders[0]!
  run(racing, 0.25, frame)
  expect([rider.speed, rider.reached.speed]).toEqual([200, 0])
  run(racing, 0.25, frame)
  expect([rider.speed, rider.reached.speed]).toEqual([400, 40])
})

test('a boost begins at once below the top tier, and waits its turn at the top', () => {
  const racing = race([2])
  racing.boost()
  racing.boost()
  const speeds = [0.1, 2.8, 2.8, 0.6].map((seconds) => {
    run(racing, seconds)
    return tiers(racing).slice(0, 2)
  })
  expect(speeds).toEqual([
    [10, 40],
    [10, 40],
    [10, 40],
    [10, 10],
  ])
})

test('a boost passes over a backed rider who has finished', () => {
  const racing = race([1, 3], [TOP], { stint: 60 })
  run(racing, 7)
  expect(racing.riders.map(({ rank }) => rank)).toEqual([1, 0, 0, 0, 0])
  racing.boost()
  expect(tiers(racing)).toEqual([40, 10, 40, 10, 10])
})

test('riders out of sight have a gap, all finish in order, and the best backed one counts', () => {
  const racing = race([1, 3], [EASY, TOP, BRISK, SLOW, BRISK], { stint: 60 })
  expect([racing.leader.lane, racing.favourite?.lane]).toEqual([1, 1])
  run(racing, 5.5)
  expect(racing.riders.map((rider) => racing.gapOf(rider))).toEqual([-53, 52, 0, -106, 0])
  run(racing, 30)
  expect(racing.riders.map(({ rank }) => rank)).toEqual([4, 1, 2, 5, 3])
  expect([racing.isOver, racing.leader.lane, racing.bestBacked?.lane, racing.camera]).toEqual([
    true,
    2,
    3,
    2000,
  ])
})
