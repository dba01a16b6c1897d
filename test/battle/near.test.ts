import { expect, test } from 'vitest'
import { stage } from '#engine'
import { BOSS_SCALE } from '../../src/entity/monster/battle_scene'
import { asked, count, inside, nodeOf, picture, play, sees, tap } from '../play'
import { ACT, FIRST_FOE, FIRST_OWN, fight } from './fighting'
import { FISH, FOX, LEEK, troop } from './troops'

const sizeOf = (unit: string) => nodeOf(unit).scaleY

/** Where the skills' panel begins, from below. */
const PANEL = 324

test.each([
  [1, 2.8],
  [2, 2.4],
  [3, 2],
])('%i a side stand near, within the window and above the skills', async (count, least) => {
  await play('veteran')
  const species = [FOX, LEEK, FISH].slice(0, count)
  await fight({ team: troop(species, 30), foes: troop(species, 25) })
  await sees('Skip turn')
  await picture('a turn')
  for (const unit of [FIRST_OWN, FIRST_FOE]) {
    const { x, y } = nodeOf(unit).toWorld()
    expect(sizeOf(unit)).toBeGreaterThan(least)
    expect([x > 60, x < stage.window.width - 60, y > PANEL, y < stage.window.height - 200]).not.toContain(
      false,
    )
  }
})

test.each([1, 6])(
  'a boss alone towers over %i, and shows its health on the large bar alone',
  async (size) => {
    await play('veteran')
    const [one] = troop([FOX], 30).fighters
    const fighters = [2, 1, 3, 4, 5, 6].slice(0, size).map((pos) => ({ ...one!, pos }))
    await fight({ team: { fighters, formation: 1 }, foes: troop([LEEK], 25, { boss: true }) })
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
    }
    expect(units.map((unit) => count(inside(unit, 'ndBlood')))).toEqual(
      units.map((_, i) => (i === at ? 0 : 1)),
    )
  },
)

test('each side stands by its own number, and from four on as far away as ever', async () => {
  await play('veteran')
  const pack = troop([LEEK], 25)
  const fighters = [1, 2, 3, 4].map((pos) => ({ ...pack.fighters[0]!, pos }))
  await fight({ foes: { ...pack, fighters } })
  await sees('Skip turn')
  await picture('one against four')
  expect([sizeOf(FIRST_OWN) > 2, sizeOf(FIRST_FOE)]).toEqual([true, 1])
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
