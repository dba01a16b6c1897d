import { expect, test } from 'vitest'
import { rectsOverlap, stage } from '#engine'
import type { Team } from '../../sandbox/features/battle/teams'
import { BOSS_SCALE, FOE, OWN, type UnitRecord } from '../../src/entity/monster/battle_scene'
import { placesOf } from '../../src/view/battle/places'
import { asked, count, inside, nodeOf, picture, play, seconds, sees, tap, until } from '../play'
import { ACT, FIRST_FOE, FIRST_OWN, fight } from './fighting'
import { FISH, FOX, LEEK, troop } from './troops'

const sizeOf = (unit: string) => nodeOf(unit).scaleY

/** Where the skills' panel begins, from below. */
const PANEL = 324

const PET = 9001
const PLACES = [2, 1, 3, 4, 5, 6]

const boxOf = (mark: string, unit: string) => nodeOf(inside(unit, mark)).worldBox

/** So many equals. */
function crowd(species: number, might: number, size: number): Team {
  const [one] = troop([species], might).fighters
  return { fighters: PLACES.slice(0, size).map((pos) => ({ ...one!, pos })), formation: 1 }
}

test.each([1, 2, 3, 4, 5, 6])(
  '%i a side stand above the skills, with all marks in sight below the weather',
  async (size) => {
    await play('veteran')
    // Creatures of two types have the widest marks.
    const pet = { id: PET, hp: 500 }
    await fight({ team: { ...crowd(FISH, 30, size), pet }, foes: { ...crowd(FISH, 25, size), pet } })
    await sees('Skip turn')
    await picture('a turn')
    const verdict = boxOf('txtVerdict', 'ndFoePet')
    const units = PLACES.slice(0, size).flatMap((pos) => [`1${pos}`, `2${pos}`])
    const touched = units.filter((unit) => rectsOverlap(verdict, boxOf('ndBars', unit)))
    expect(touched, 'the word under the pet').toEqual([])
    const weather = nodeOf('ndWeather').worldBox.y
    for (const unit of units) {
      expect(nodeOf(unit).toWorld().y).toBeGreaterThan(PANEL)
      for (const mark of ['ndBars', 'ndSpAdd', 'kzvMale']) {
        const { x, y, width, height } = nodeOf(inside(unit, mark)).worldBox
        expect([x >= 0, x + width <= stage.window.width, y + height < weather], mark).not.toContain(false)
      }
    }
    const boxes = (mark: string) =>
      PLACES.slice(0, size).map((pos) => nodeOf(inside(`2${pos}`, mark)).worldBox)
    const covered = boxes('kzvArrow').filter((arrow) => {
      const [x, y] = [arrow.x + arrow.width / 2, arrow.y + arrow.height / 2]
      return boxes('ndSpAdd').some(
        (kinds) => x > kinds.x && x < kinds.x + kinds.width && y > kinds.y && y < kinds.y + kinds.height,
      )
    })
    expect(covered).toEqual([])
  },
)

test.each([5, 6])('of %i the marks of those in front cover only the feet of those behind', async (size) => {
  await play('veteran')
  await fight({ team: crowd(FISH, 30, size) })
  await sees('Skip turn')
  const own = PLACES.slice(0, size).map((pos) => `1${pos}`)
  const feetOf = (unit: string) => nodeOf(unit).worldBox
  const [front, behind] = [Math.min, Math.max].map((of) => of(...own.map((unit) => feetOf(unit).y)))
  const marks = own.filter((unit) => feetOf(unit).y === front).map((unit) => boxOf('ndBars', unit))
  for (const { y, height } of marks) expect(y + height).toBeLessThan(behind! + feetOf(FIRST_OWN).height / 5)
})

test('whatever their numbers, neither side is more than a quarter larger than the other', () => {
  const sizes = (side: number, count: number) =>
    PLACES.slice(0, count).map(
      (pos) => ({ uid: 10 * side + pos, pos, id: FOX, realSide: side }) as UnitRecord,
    )
  const unequal = PLACES.flatMap((own) => PLACES.map((foes) => [own, foes] as const)).filter(
    ([own, foes]) => {
      const places = placesOf([...sizes(OWN, own), ...sizes(FOE, foes)])
      const all = [...places.values()].map(({ nearness }) => nearness)
      return Math.max(...all) > 1.25 * Math.min(...all) + 0.01
    },
  )
  expect(unequal).toEqual([])
})

test.each([
  [1, 0],
  [6, 0],
  [1, 2],
])(
  'a boss alone towers over %i, and shows its health on the large bar alone; %i helpers fell in an earlier fight',
  async (size, fallen) => {
    await play('veteran')
    const foes = troop([LEEK, FOX, FOX].slice(0, 1 + fallen), 25, { boss: true })
    for (const helper of foes.fighters.slice(1)) helper.hp = 0
    await fight({ team: crowd(FOX, 30, size), foes })
    await sees('Skip turn', /^BOSS /)
    await picture('a boss alone')
    expect(sizeOf(FIRST_FOE) * BOSS_SCALE).toBeGreaterThan(sizeOf(FIRST_OWN) * 1.2)
    expect([count(inside(FIRST_OWN, 'ndBlood')), count(inside(FIRST_FOE, 'ndBlood'))]).toEqual([1, 0])
  },
)

test.each([
  ['right', 0, 1],
  ['left', 1, 1],
  ['middle', 0, 2],
])(
  'the large bar of a boss on the %s covers neither its marks nor those of helpers, and the own one no face',
  async (_, at, helpers) => {
    await play('veteran')
    const foes = troop([LEEK, FOX, FISH].slice(0, 1 + helpers), 25)
    foes.fighters[at]!.boss = true
    await fight({ foes })
    await sees('Skip turn', /^BOSS /)
    await picture('a boss with helpers')
    const edge = nodeOf('ndBoss').worldBox.y
    const own = nodeOf(inside(FIRST_OWN, 'ndBars')).worldBox
    const units = foes.fighters.map(({ pos }) => `2${pos}`)
    for (const unit of units) {
      expect(own.y + own.height).toBeLessThan(nodeOf(unit).toWorld().y)
      const { y, height } = nodeOf(inside(unit, 'ndSpAdd')).worldBox
      expect(y + height).toBeLessThan(edge + 4)
      for (const other of units)
        expect(rectsOverlap(boxOf('kzvMale', unit), boxOf('ndSpAdd', other)), `${unit} and ${other}`).toBe(
          false,
        )
    }
    expect(units.map((unit) => count(inside(unit, 'ndBlood')))).toEqual(
      units.map((_, i) => (i === at ? 0 : 1)),
    )
  },
)

test('the name of a skill covers no line at the top', async () => {
  await play('veteran')
  await fight({ team: troop([FOX], 10), foes: troop([LEEK], 25) })
  await until('battle_skillname_unit')
  await seconds(0.2)
  const { y, height } = nodeOf('battle_skillname_unit').worldBox
  expect(y + height).toBeLessThan(nodeOf('ndWeather').worldBox.y)
})

test('a foe is aimed at by its feet, though the player’s own creature stands before them', async () => {
  await play('veteran')
  await fight({ team: troop([FOX, FISH], 30), foes: troop([LEEK, FOX], 25) })
  await sees('Skip turn')
  await tap('21', { off: { x: 0, y: 110 } })
  expect(asked(ACT)).toMatchObject([{ tar: 4 }])
})

test('who has fallen before the first turn takes no tap from the foe behind', async () => {
  await play('veteran')
  const [team, foes] = [troop([FOX, FISH], 30), troop([LEEK, FOX], 25)]
  team.fighters[1]!.maxHp = 1
  for (const foe of foes.fighters) {
    foe.speed = 100
    foe.cues = foe.cues!.map(([skill]) => [skill, 1])
  }
  await fight({ team, foes })
  await sees('Skip turn')
  await tap('21', { off: { x: 0, y: 110 } })
  expect(asked(ACT)).toMatchObject([{ tar: 4 }])
})
