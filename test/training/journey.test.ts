import { expect, test } from 'vitest'
import { MINUTE, now } from '../../sandbox/clock'
import { dice } from '../../sandbox/dice'
import { track } from '../../sandbox/features/elves/creature'
import { creatureOf, grow } from '../../sandbox/features/elves/roster'
import { servedTables } from '../../sandbox/features/elves/stats'
import { lineupOf, setMembers, TeamType } from '../../sandbox/features/formation/teams'
import { addCount } from '../../sandbox/features/item/counts'
import { held } from '../../sandbox/features/item/goods'
import { changeRole } from '../../sandbox/features/role/role'
import { centreOf } from '../../sandbox/features/training/training'
import type { Player } from '../../sandbox/player'
import { DIAMONDS } from '../../sandbox/rewards'
import { effortCap, Growth } from '../../src/rules/growth'
import { Config } from '../../src/tables'
import {
  answer,
  asked,
  cell,
  closeAll,
  command,
  count,
  enter,
  inside,
  nodeOf,
  npc,
  open,
  picture,
  play,
  player,
  reconnect,
  seconds,
  sees,
  seesNo,
  skip,
  spoil,
  tap,
  texts,
  tips,
  told,
  until,
  walkTo,
} from '../play'
import { serve } from '../served'

const ROLL = 'Training.MsgTrainingDiceReq'
const TREAT = 'Training.MsgTrainingTreatReq'
const [ATTACK, ROCK, ATTACK_CAP] = [2, 13, 15]
// biome-ignore format: a route
const PLACES = [[1, 2], [2, 2], [2, 3], [3, 3], [3, 2], [3, 1], [4, 1], [5, 1], [6, 1], [6, 2], [7, 2]]

/** Both routes wind alike, and each is paved with one kind of cell. */
const paved =
  (low: number | undefined, high = ATTACK_CAP) =>
  (trainer: Player) => {
    for (const [at, id] of [low, high].entries())
      centreOf(trainer).routes[at + 1] = PLACES.map((pos, step) => ({ pos, ...(step && id ? { id } : {}) }))
  }

async function visit(prepare = paved(ATTACK)) {
  await play('veteran', { prepare })
  await open(131)
}

const attack = () => creatureOf(player, 1)!.effortAttr[1]!
const capOf = (type = 2) => effortCap(servedTables, creatureOf(player, 1)!, type)
const attackLine = () => `${attack().value}/${capOf()}`

async function roll(number: number) {
  dice.load((number - 0.5) / 6)
  await tap('Roll')
}

test('Nurse Annie’s boards: a walk raises the effort value, a chosen number its cap', async () => {
  await play('veteran', { prepare: paved(ATTACK) })
  await enter(20001)
  await walkTo(npc(5))
  await tap(npc(5))
  await until(/^Let your creatures rest/)
  await tap(npc(5), { force: true })
  await until('Roll')
  await picture('the normal board')
  const [before, { x, y }] = [attackLine(), nodeOf('trainer').position]
  await roll(5)
  await until('die')
  await picture('the die', 0.2)
  await seconds(2)
  await picture('on the way', 0)
  expect(texts('efforts')).not.toContain(attackLine())
  await tap(cell('members', 1))
  await told('Blazefox Attack +2')
  await sees(attackLine(), 'Left today: 9/10', 'Another roll in 30 min')
  expect(attackLine()).not.toBe(before)
  expect(nodeOf('trainer').position).toMatchObject({ x, y: y - 116 })
  expect(nodeOf('ground0').x).toBeCloseTo(-200)

  const [cap, diamonds] = [capOf(), held(player, DIAMONDS)]
  await tap('Advanced')
  await tap('Golden die')
  await picture('the golden die')
  await tap('btn3')
  await until(`${attack().value}/${cap + 1}`)
  await picture('the advanced board')
  expect(asked(ROLL).at(-1)).toEqual({ uid: 1, type: 2, diceNum: 3 })
  expect(held(player, DIAMONDS)).toBe(diamonds - 30)
  await tap('Log')
  await sees('Blazefox rolled a 5', 'Blazefox gained Attack +2', 'Blazefox gained Attack cap +1')
  await picture('the log')
  await closeAll()
  await skip(31 * MINUTE)
  await open(131)
  await sees('Left today: 10/10')
})

test.each(['refused', 'lost'] as const)('a roll that is %s leaves the board free', async (mishap) => {
  await visit()
  spoil(ROLL, mishap)
  await roll(1)
  if (mishap === 'lost') await reconnect()
  await seconds(5)
  await tap('Advanced')
  await sees(/^Golden die/)
})

test('the landing of one roll does not unlock the next, and a doubled answer is walked once', async () => {
  await visit()
  await roll(1)
  await until(() => texts('efforts').includes(attackLine()))
  spoil(ROLL, 'late')
  await roll(1)
  await seconds(3)
  await tap('Roll')
  expect(asked(ROLL)).toHaveLength(2)
  await answer()
  await seconds(5)
  const scrolled = nodeOf('ground0').x
  spoil(ROLL, 'doubled')
  await roll(1)
  await seconds(6)
  expect(nodeOf('ground0').x).toBeCloseTo(scrolled - 100)
})

test('an empty cell ends an advanced roll, and rolls beyond the free ones get dearer', async () => {
  await visit((trainer) => {
    paved(ATTACK, 0)(trainer)
    addCount(trainer, 30, -3)
  })
  await tap('Advanced')
  for (const price of [10, 20, 40, 40]) {
    const diamonds = held(player, DIAMONDS)
    await sees(inside('btnRoll', String(price)))
    await roll(1)
    await seconds(4)
    expect(held(player, DIAMONDS)).toBe(diamonds - price)
  }
  await tap('Log')
  await sees('Blazefox just caught its breath')
})

test('a creature is fully trained only at the cap on show', async () => {
  await visit()
  const fill = async (short: number) => {
    const creature = creatureOf(player, 1)!
    grow(player, creature, () => {
      track(creature, Growth.RANK).value = 3
      for (const effort of creature.effortAttr) {
        effort.limitAdd = 4
        effort.value = capOf(effort.type) - short
      }
    })
    await seconds(1)
  }
  await fill(0)
  await tap('Roll')
  await told('This creature is fully trained')
  await fill(1)
  await roll(1)
  await told('Blazefox Attack +2 (maxed)')
})

test('the injured can’t roll; one is treated, another heals by itself', async () => {
  await visit((trainer) => {
    paved(ROCK)(trainer)
    centreOf(trainer).injuredList = [2, 3].map((uid) => ({
      uid,
      recover: now() + uid * 10 * MINUTE,
      delay: 1800,
    }))
  })
  dice.load(0, 0)
  spoil(ROLL, 'doubled')
  await tap('Roll')
  await until(() => count('Injured') === 4)
  await tap('Roll')
  await told('This creature is injured. Treat it first')
  await picture('injured')
  await tap('Treat')
  await sees('Injured creatures: 3', inside('btnAll', '60'))
  await picture('the sick bay')
  const diamonds = held(player, DIAMONDS)
  await tap(inside(cell('patients', 2), 'btnTreat'))
  await sees('Injured creatures: 2')

  spoil(TREAT, 'late')
  await skip(21 * MINUTE)
  await seconds(4)
  expect(asked(TREAT)).toEqual([{ uidList: [1] }, { uidList: [2] }])
  await answer()
  await sees('Injured creatures: 1')
  await tap('Treat all')
  await seesNo('Injured')
  expect(held(player, DIAMONDS)).toBe(diamonds - 40)
})

test('who has joined another team since is still called by name', async () => {
  await play('veteran', {
    prepare(trainer) {
      const team = lineupOf(trainer)!
      setMembers(
        trainer,
        team,
        team.members.filter((member) => member?.uid !== 2),
      )
      setMembers(trainer, lineupOf(trainer, TeamType.trial)!, [creatureOf(trainer, 2)])
      centreOf(trainer).injuredList = [{ uid: 2, recover: now() + 10 * MINUTE, delay: 1800 }]
    },
  })
  await open(134)
  await sees('Tidefin gained Attack +2')
  await closeAll()
  await open(133)
  await sees(inside('patients', 'Tidefin'))
})

test('who has healed can roll at once, without a look into the sick bay', async () => {
  await visit((trainer) => {
    paved(ATTACK)(trainer)
    centreOf(trainer).injuredList = [1, 2].map((uid) => ({ uid, recover: now() + 5 * uid, delay: 1800 }))
  })
  await sees('Injured')
  await seconds(12)
  await seesNo('Injured')
  expect(asked(TREAT)).toEqual([{ uidList: [1] }, { uidList: [2] }])
  await roll(1)
  expect(asked(ROLL)).toHaveLength(1)
})

test('who has healed can roll although the server first refused to let them go', async () => {
  await visit((trainer) => {
    paved(ATTACK)(trainer)
    centreOf(trainer).injuredList = [{ uid: 1, recover: now() + 5, delay: 1800 }]
  })
  spoil(TREAT, 'refused')
  await seconds(75)
  await seesNo('Injured')
  await roll(1)
  expect([asked(TREAT).length, asked(ROLL).length]).toEqual([2, 1])
})

test('a beginner finds the other teams, the advanced board and the sick bay closed or empty', async () => {
  await play('new')
  await command('roledata lv 20')
  await open(131)
  for (const [button, tip] of [
    ['Advanced', 'Unlocks at trainer rank 2'],
    ['Team 3', 'Unlocks at trainer rank 3'],
    ['Assist', 'Your assist team is empty'],
  ] as const) {
    await tap(button)
    await told(tip)
  }
  await picture('a beginner')
  await tap('Treat')
  await tap('Treat all')
  await told('Nobody needs treatment')
  expect(asked(TREAT)).toEqual([])
})

test('a roll whose answer is lost is not rolled again, and the panel shows what it brought', async () => {
  await visit()
  const before = attackLine()
  spoil(ROLL, 'unanswered')
  await roll(1)
  await reconnect()
  await seconds(5)
  expect([asked(ROLL).length, attackLine() === before]).toEqual([1, false])
  await sees(attackLine(), 'Left today: 9/10')
  await roll(1)
  await sees('Left today: 8/10')
})

test('a chosen number that is refused leaves the board free; one closed in mid-walk goes no further', async () => {
  await visit()
  spoil(ROLL, 'refused')
  await tap('Golden die')
  await tap('btn2')
  await roll(6)
  await seconds(0.3)
  await closeAll()
  await seconds(8)
  expect(asked(ROLL)).toHaveLength(2)
  expect(tips()).not.toContain('Blazefox Attack +2')
})

test('who lacks the coins of a roll is led to the shop, not to more diamonds', async () => {
  await play('veteran', {
    prepare(trainer) {
      addCount(trainer, 30, -3)
      changeRole(trainer, { coin: 0 })
    },
  })
  serve([Config('configvalue')![10283]!], { content: 'coin|500|600' })
  await open(131)
  await tap('Advanced')
  await tap('Roll')
  await sees('Not enough coins. Go to the shop?')
})
