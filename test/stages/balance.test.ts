import { expect, test } from 'vitest'
import '../../sandbox/features'
import { Course, fightUnseen } from '../../sandbox/features/battle/course'
import { Fight } from '../../sandbox/features/battle/fight'
import { type Team, teamOf, wildTeam } from '../../sandbox/features/battle/teams'
import { addCreature, creaturesOf } from '../../sandbox/features/elves/roster'
import { STARTERS } from '../../sandbox/features/elves/species'
import { give, giveAll, held } from '../../sandbox/features/item/goods'
import { wildOne } from '../../sandbox/features/map/events'
import { createRole, roleOf } from '../../sandbox/features/role/role'
import { foesAt } from '../../sandbox/features/stages/foes'
import { passStages } from '../../sandbox/features/stages/stages'
import { handlerOf } from '../../sandbox/handlers'
import { type Player, playerOf } from '../../sandbox/player'
import { CREATURE_EXPERIENCE } from '../../sandbox/rewards'
import { tables } from '../../sandbox/tables'
import { Growth, growthOf } from '../../src/rules/growth'
import { play, player } from '../play'

const SEEDS = [1, 2, 3, 4, 5, 6]

/** The stages up to the last that the team loses with any of the seeds. */
const lostBy = (team: Team, last: number) =>
  Array.from({ length: last }, (_, i) => i + 1).filter((stage) =>
    SEEDS.some((seed) => !fightUnseen({ type: 1, team, foes: foesAt(stage), seed }).won),
  )

// The road as the guide leads it

const EARLY = 21
/** Who has joined by then, as the tasks are claimed. */
const FRIENDS: Record<number, number> = { 2: 1071, 6: 1041, 11: 1061, 21: 1111 }

/** The youngest creatures rise as far as trainer and experience let them. */
function raise(player: Player) {
  const levelOf = (creature: ReturnType<typeof creaturesOf>[number]) => growthOf(creature, Growth.LEVEL).value
  for (;;) {
    const youngest = creaturesOf(player).toSorted((a, b) => levelOf(a) - levelOf(b))[0]!
    const price = tables.cardlevel[levelOf(youngest)]!.exp!
    if (levelOf(youngest) >= roleOf(player).lv || held(player, CREATURE_EXPERIENCE) < price) return
    const request = { uid: youngest.uid, lv: 1 } as never
    handlerOf(player, 'Card.MsgCardUpLvReq', request)!(player, request)
  }
}

/** Fights it out; with `tackles` every turn is a plain blow. */
function fight(player: Player, foes: Team, seed: number, tackles = false) {
  const plain = (team: Team): Team => ({ ...team, formation: 0 })
  const course = new Course({ type: 1, team: plain(teamOf(player)), foes: plain(foes), seed })
  let turns = 0
  while (course.fight.next) {
    const { side, skills } = course.fight.next
    turns += Number(side === 1)
    course.play(side === 1 && tackles ? { skill: skills.length } : {})
  }
  const own = course.fight.units.filter(({ side }) => side === 1)
  const hurt = own.filter(({ hp, fighter }) => hp < fighter.maxHp).length
  return { won: course.won, turns, foes: foes.fighters.length, hurt }
}

/** Calls back before each early stage, with a trainer as strong as one is there. */
function walk(starter: number, at: (player: Player, stage: number) => void) {
  const player = playerOf(`walker ${starter}`)
  createRole(player, 'Walker', 1)
  addCreature(player, starter)
  for (let stage = 1; stage <= EARLY; stage++) {
    if (FRIENDS[stage]) give(player, FRIENDS[stage]!, 1)
    raise(player)
    passStages(player, stage - 1)
    at(player, stage)
    giveAll(player, tables.mainpass[stage]!.rewardshow)
  }
}

test('whoever follows the guide wins the early stages nearly always, but no longer with one blow for each foe', () => {
  const fights: (ReturnType<typeof fight> & { stage: number })[] = []
  const plain: typeof fights = []
  for (const starter of STARTERS)
    walk(starter, (player, stage) => {
      for (const seed of SEEDS) {
        fights.push({ stage, ...fight(player, foesAt(stage), seed) })
        plain.push({ stage, ...fight(player, foesAt(stage), seed, true) })
      }
    })
  const share = (of: typeof fights, fits: (one: (typeof fights)[number]) => boolean) =>
    of.filter(fits).length / of.length
  const later = fights.filter(({ stage }) => stage > 3)
  expect(share(fights, ({ won }) => won)).toBeGreaterThan(0.98)
  expect(share(later, ({ turns, foes }) => turns > foes)).toBeGreaterThan(0.8)
  expect(share(later, ({ hurt }) => hurt > 0)).toBeGreaterThan(0.7)
  const lost = plain.filter(({ won }) => !won).map(({ stage }) => stage)
  expect(lost, 'whoever chooses no skill is stopped by a boss').toEqual(expect.arrayContaining([10, 20]))
})

test('the wild creatures on that road are a match for the same trainer', () => {
  const wild = Object.values(tables.maprefresh!).filter(({ eventtype }) => eventtype === 2)
  const lost: string[] = []
  walk(STARTERS[0]!, (player, stage) => {
    for (const { image, type } of stage > 1 ? wild : [])
      if (!fight(player, wildOne(player, Number(image), type), stage).won)
        lost.push(`stage ${stage}: ${image}`)
  })
  expect(lost).toEqual([])
})

test('a lone starter wins the first three stages, but not the first ten', async () => {
  await play('new')
  for (const starter of STARTERS) {
    expect(lostBy(wildTeam([starter], 1), 3)).toEqual([])
    expect(lostBy(wildTeam([starter], 1), 10)).toContain(10)
  }
})

test('the first foes mostly stand the first blow, and soon fall', () => {
  const blows = STARTERS.flatMap((starter) =>
    [1, 2, 3].flatMap((stage) =>
      SEEDS.map((seed) => {
        const fight = new Fight([wildTeam([starter], stage), foesAt(stage)], 0, seed)
        let turns = 0
        while (fight.next) {
          turns += Number(fight.next.side === 1)
          fight.turn()
        }
        return turns
      }),
    ),
  )
  expect(blows.filter((turns) => turns === 1).length).toBeLessThan(blows.length / 5)
  expect(Math.max(...blows)).toBeLessThan(8)
})

test('the veteran wins the stages up to 70, but not all', async () => {
  await play('veteran')
  expect(lostBy(teamOf(player), 70)).toEqual([])
  expect(lostBy(teamOf(player), 100)).toContain(100)
})
