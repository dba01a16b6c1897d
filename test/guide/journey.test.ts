import { expect, test } from 'vitest'
import { track } from '../../sandbox/features/elves/creature'
import { creaturesOf } from '../../sandbox/features/elves/roster'
import { teamsOf } from '../../sandbox/features/formation/teams'
import { Guide } from '../../sandbox/features/guide/ids'
import { changeRole, roleOf } from '../../sandbox/features/role/role'
import { passStages, stagesOf } from '../../sandbox/features/stages/stages'
import { FirstTask, tasks as journey } from '../../sandbox/features/tasks/journey'
import { markDone } from '../../sandbox/features/tasks/tasks'
import { Growth } from '../../src/rules/growth'
import {
  closeAll,
  drag,
  enter,
  inside,
  picture,
  player,
  reconnect,
  relogin,
  seconds,
  sees,
  seesNo,
  type Target,
  tap,
  until,
} from '../play'
import {
  arrive,
  choose,
  expectNoGuide,
  finishedOf,
  followHand,
  goToTheBattle,
  goToTheChoice,
  hear,
  playWith,
  winTheBattle,
} from './following'

const [FIELD, CITY, GUILD] = [10001, 20001, 30001]

test('a new trainer is led from the welcome to a team of two', async () => {
  await arrive()
  await sees(/Welcome/, 'Doctor Wick')
  await seesNo('Creatures', 'Mail', 'Skip guide')
  await goToTheChoice()
  await choose(2)
  await goToTheBattle(/You picked Dewfin/)
  await sees(/take turns/)
  await seesNo('Quit', 'Skip guide')
  await winTheBattle()
  await sees('Creatures', 'Mail', 'Skip guide')
  expect(roleOf(player).lv).toBe(2)

  await followHand(/earned some experience/)
  await followHand(/where creatures grow/)
  await hear(/makes it stronger/)
  expect(track(creaturesOf(player)[0]!, Growth.LEVEL).value).toBe(2)
  await followHand()

  await followHand(/roam the meadows/)
  await hear(/from stage to stage/)
  await followHand(/It’s full/)
  await followHand('Fight')
  await until('Auto')
  await tap('btnAuto')
  await until('Victory!')
  expect(stagesOf(player)).toBe(1)

  await followHand(/finished a task/)
  await sees(/Keep claiming/)
  await seconds(1)
  await tap('Go and see the meadows', { force: true })
  await picture('the gift', 1)
  await tap('Pass stage 1')
  await until(inside('common_reward_sys', 'Glimmoth'))
  await picture('a new friend', 2)
  await closeAll()

  await followHand(/wants to come along/)
  await followHand(/waiting in your roster/)
  await sees(/Drag it/, 'ndDirection')
  await picture('the drag', 0.9)
  // A drag that ends nowhere is asked for again.
  await drag('ndDirection', { x: 300, y: 0 }, { force: true, off: { x: -31, y: 300 } })
  await sees(/Drag it/)
  expect(teamsOf(player)[0]!.info).toHaveLength(1)
  await drag('cell0', 'area1', { force: true })
  await hear(/Two friends/)
  expect(teamsOf(player)[0]!.info.map(({ id }) => id)).toEqual([1021, 1071])

  await closeAll()
  await hear(/wild creatures out here/)
  // Who goes elsewhere is led there later.
  await enter(CITY)
  await enter(FIELD)
  await followHand(/Tap it/)
  // On with the automatic battle of the stage.
  await until('Victory!')
  expect(finishedOf(player)).toEqual([1, 2, 3, 4, 5, 6, 7, 8, 9, Guide.wildCreature])
  await relogin()
  await expectNoGuide()
})

test('a new trainer is led through all lessons, with a new connection at each step', async () => {
  await arrive()
  for (const [shown, act] of [
    [/Welcome to Lantern Valley/, hear],
    [/Nobody walks alone/, hear],
    [/closer look/, hear],
    ['Come with me', () => choose(2)],
    [/likes you already/, hear],
    [/You picked/, hear],
    [/Let’s battle/, hear],
    [/take turns/, hear],
    [/pick a skill/, followHand],
    [/tap your target/, followHand],
    [/you got me/, hear],
    [/first win/, hear],
    [/earned some experience/, followHand],
    [/where creatures grow/, followHand],
    [/makes it stronger/, hear],
    ['ndFinger', followHand],
    [/roam the meadows/, followHand],
    [/from stage to stage/, hear],
    [/It’s full/, followHand],
    ['Fight', followHand],
    ['btnAuto', tap],
    [/finished a task/, followHand],
    [/Keep claiming/, hear],
    ['Go and see the meadows', tap],
    ['Pass stage 1', tap],
    [inside('common_reward_sys', 'Glimmoth'), closeAll],
    [/wants to come along/, followHand],
    [/waiting in your roster/, followHand],
    ['ndDirection', () => drag('cell0', 'area1', { force: true })],
    [/Two friends/, hear],
    ['btnBack', closeAll],
    [/wild creatures out here/, hear],
  ] as [Target, (shown: Target) => Promise<unknown>][]) {
    await until(shown, 20)
    await reconnect()
    // A new connection fills the bar anew.
    await seconds(4)
    await act(shown)
  }
  await followHand(/Tap it/)
  expect(finishedOf(player)).toEqual([1, 2, 3, 4, 5, 6, 7, 8, 9, Guide.wildCreature])
})

test('after the opening each task shows the way, up to the first adventure', async () => {
  await playWith([], (player) => {
    changeRole(player, { lv: 6, lastfield: FIELD })
    passStages(player, 5)
    for (const id of Object.values(FirstTask)) markDone(player, id)
  })
  await tap('Open a capsule')
  await followHand(/New friends come in capsules/)
  await tap('Daily capsule')
  await tap('Draw 1')
  await until('Pebblin')
  await closeAll()
  const before = creaturesOf(player).length
  await tap('Open a capsule')
  await until(inside('common_reward_sys', 'Sparkhop'))
  await closeAll()
  await until('Pass stage 10')
  expect(creaturesOf(player)).toHaveLength(before + 1)

  await tap('Pass stage 10')
  await followHand()
  await until('btnCheckPoint')
  await until('ndFinger', 20)
  await followHand()
  await followHand('Fight')
  await until('Auto')
  await closeAll()

  changeRole(player, { lv: 9 })
  passStages(player, 10)
  await seconds(1)
  await tap('Pass stage 10')
  await until('common_reward_sys')
  await closeAll()
  await tap('Enter a daily dungeon')
  await followHand(/daily dungeons start/)
  await sees('Daily dungeons')
})

test('a task leads out of the guild and unfolds the row before it points at the capsules', async () => {
  await playWith([], (player) => {
    changeRole(player, { lv: 16, aid: 7, lastfield: FIELD })
    for (const id of Object.values(FirstTask)) markDone(player, id)
  })
  await tap('ndFoldBtn')
  await enter(GUILD)
  await tap('Open a capsule')
  await followHand()
  await until('btnCheckPoint')
  await followHand()
  await followHand(/New friends come in capsules/)
  await sees('Daily capsule')
})

test('the way to a task is shown no longer than the task lasts', async () => {
  await playWith([], (player) => {
    changeRole(player, { lv: 6, lastfield: FIELD })
    for (const id of Object.values(FirstTask)) markDone(player, id)
  })
  markDone(player, FirstTask.fiveStages + 1)
  await enter(FIELD)
  await sees('Pass stage 10')
  // The hand waits until the bar is full.
  await tap('ndMainTask')
  passStages(player, 10)
  await expectNoGuide()
})

test('once grown, a task leads to the quick battle and to the gyms', async () => {
  await playWith([], (player) => {
    changeRole(player, { lv: 10 })
    passStages(player, 12)
    for (const [id, { row }] of Object.entries(journey)) {
      if (row?.guideid === Guide.quickBattle) break
      markDone(player, Number(id))
    }
  })
  await tap('Do a quick battle')
  await followHand()
  await followHand(/two hours’ rewards/)
  await tap(inside('quickbattle_pop', 'Battle'))
  await until('(1/1)')
  await closeAll()
  await tap('Do a quick battle')
  await tap('Fight in a gym')
  await followHand(/under Challenges/)
  await tap('Challenges')
  await sees('Gyms')
})

test('a known trainer is shown the guilds', async () => {
  await playWith([], (player) => {
    changeRole(player, { lv: 14 })
    for (const [id, { row }] of Object.entries(journey)) {
      if (row?.guideid === Guide.guild) break
      markDone(player, Number(id))
    }
  })
  await tap('Join a guild')
  await followHand(/Word of you/)
  await sees('Apply')
})
