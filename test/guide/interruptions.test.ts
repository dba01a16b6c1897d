import { expect, test } from 'vitest'
import { creaturesOf } from '../../sandbox/features/elves/roster'
import { STARTERS } from '../../sandbox/features/elves/species'
import { Guide } from '../../sandbox/features/guide/ids'
import { changeRole, roleOf } from '../../sandbox/features/role/role'
import { FirstTask } from '../../sandbox/features/tasks/journey'
import { markDone } from '../../sandbox/features/tasks/tasks'
import type { entity_npc } from '../../src/entity/entity_npc'
import { globals } from '../../src/global'
import { zqx } from '../../src/zqx'
import {
  answer,
  asked,
  closeAll,
  command,
  enter,
  forget,
  inClient,
  inside,
  npc,
  picture,
  play,
  player,
  reconnect,
  relogin,
  seconds,
  sees,
  seesNo,
  spoil,
  tap,
  until,
  views,
} from '../play'
import { wire } from '../play/session'
import {
  arrive,
  choose,
  expectNoGuide,
  finishedOf,
  followHand,
  GUIDED,
  goToTheBattle,
  goToTheChoice,
  hear,
  playWith,
  winTheBattle,
} from './following'

/** The way to the check-in page. */
const SIGN_IN = 185

const toldOfGuides = () => [...asked('Setting.MsgAddGuideReq'), ...asked('Setting.MsgAddGuideIdReq')]

test.each([
  [1, /You picked Wickit/],
  [3, /You picked Sproutle/],
])('starter %i hears its own words from the rival, and wins', async (starter, boast) => {
  await arrive()
  await goToTheChoice()
  await choose(starter)
  await goToTheBattle(boast)
  await winTheBattle()
  expect(creaturesOf(player).map(({ id }) => id)).toEqual([STARTERS[starter - 1]])
})

test('a tap on a partner ends the doctor’s words and shows that partner', async () => {
  await arrive()
  await hear(/Welcome to Lantern Valley/)
  await hear(/Nobody walks alone/)
  await sees(/closer look/)
  await seconds(0.5)
  for (const [ball, name] of [
    ['ball1', 'Wickit'],
    ['ball3', 'Sproutle'],
  ] as const) {
    await tap(inside('select_partner_sys', ball), { force: true })
    await sees(inside('moment', name))
  }
  await seesNo(/closer look/)
})

test('who taps the doctor before he speaks is welcomed all the same', async () => {
  await arrive()
  await sees(npc(17))
  const doctor = zqx.SceneMgr.getCurMap()!._npcs.get(17) as entity_npc
  doctor.didClickTestC()
  await goToTheChoice()
})

test.each([[[1]], [[1, 2]], [[2]]])(
  'who reloads before the choice is welcomed again, though the server keeps %j',
  async (list) => {
    await arrive()
    await goToTheChoice()
    spoil('Setting.MsgGetGuideListReq', 'lost')
    await relogin()
    player.send('Setting.MsgGetGuideListRsp', { list })
    await goToTheChoice()
    await choose(1)
    await sees(/likes you already/)
  },
)

test('who reloads before the rival’s battle meets him all the same', async () => {
  await arrive()
  await goToTheChoice()
  await choose(3)
  const forgetChoice = () => Object.assign(globals, { selectId: undefined })
  await relogin({ away: forgetChoice })
  await hear(/likes you already/)
  await sees('Rival Nick', /You picked Sproutle/)
  await relogin()
  await goToTheBattle()
  await winTheBattle()
  await sees('Creatures', 'Mail', /earned some experience/)
  await relogin()
  await sees(/earned some experience/)
  expect(finishedOf(player)).toEqual([1, 2, 3, 4, 5])
})

test('who reloads in the first battle hears its hints again, and then the rival', async () => {
  await arrive()
  await goToTheChoice()
  await choose(2)
  await goToTheBattle()
  await hear(/take turns/)
  await followHand(/pick a skill/)
  await relogin({ popUps: true })
  await hear(/take turns/)
  await seesNo('Quit')
  await followHand(/pick a skill/)
  await followHand(/tap your target/)
  await until('Victory!')
  await until(/you got me/, 20)
  expect(roleOf(player).lv).toBe(2)
})

test('a broken connection loses neither the opening nor its battle', async () => {
  await arrive()
  await goToTheChoice()
  await reconnect()
  await choose(1)
  await reconnect()
  spoil('Setting.MsgGuideBattleReq', 'lost')
  await goToTheBattle()
  await reconnect()
  await winTheBattle()
  await sees('Creatures')
})

test('a lesson that is finished before the choice stays so when the line breaks', async () => {
  await arrive()
  await hear(/Welcome to Lantern Valley/)
  await hear(/Nobody walks alone/)
  await reconnect()
  expect(zqx.GuideMgr.isGuideFinish(Guide.welcome)).toBe(true)
})

test('a finished guide whose record was lost with the connection is recorded after it', async () => {
  await arrive()
  await goToTheChoice()
  await choose(1)
  spoil('Setting.MsgAddGuideReq', 'lost')
  await goToTheBattle()
  await sees(/take turns/)
  expect(finishedOf(player)).toEqual([1, 2])
  await reconnect()
  expect(finishedOf(player)).toEqual([1, 2, 3])
})

test.each([
  ['at once', false],
  ['after a broken connection', true],
])('a first battle that is refused %s gives the buttons back, and its lesson waits', async (_, breaks) => {
  await arrive()
  await goToTheChoice()
  await choose(1)
  if (breaks) {
    spoil('Setting.MsgGuideBattleReq', 'lost')
    await goToTheBattle()
  }
  spoil('Setting.MsgGuideBattleReq', 'refused')
  await (breaks ? reconnect() : goToTheBattle())
  await until('Creatures', 25)
  await sees('Mail')
  await tap('Meet your first creature')
  await tap('Field')
  await until('btnCheckPoint')
  await command('battlestart 1 1')
  await hear(/take turns/)
})

test('the rival’s battle comes also after half a minute on a dead line', async () => {
  await arrive()
  await goToTheChoice()
  await choose(1)
  await hear(/likes you already/)
  await hear(/You picked/)
  await sees(/Let’s battle/)
  await seconds(0.5)
  wire.dead = true
  await tap(/Let’s battle/)
  await seconds(20)
  wire.dead = false
  await winTheBattle()
})

test('who was refused the rival’s battle meets him again at the next login', async () => {
  await arrive()
  await goToTheChoice()
  await choose(1)
  spoil('Setting.MsgGuideBattleReq', 'refused')
  await goToTheBattle()
  await until('Creatures')
  await relogin()
  await goToTheBattle()
  await winTheBattle()
  expect(roleOf(player).lv).toBe(2)
})

test('a tap on a page that has just opened over the hand does not end the step', async () => {
  await playWith([Guide.levelUp], (player) => changeRole(player, { lv: 3 }))
  await sees(/earned some experience/)
  await seconds(1)
  zqx.CodeBase.openDesignatedUI(SIGN_IN)
  await until(() => views().includes('common_actlist_base'))
  await tap('ndHandPos', { force: true })
  await closeAll()
  await followHand(/earned some experience/)
  await followHand(/where creatures grow/)
})

test('the level-up begins again after a reload, until the level is taken', async () => {
  await playWith([Guide.levelUp], (player) => changeRole(player, { lv: 2 }))
  await followHand(/earned some experience/)
  await sees(/where creatures grow/)
  await relogin()
  await followHand(/earned some experience/)
  await followHand(/where creatures grow/)
  await sees(/makes it stronger/)
  await relogin()
  await expectNoGuide()
})

test('after a login the lessons go on, though the bag comes later than the list of finished ones', async () => {
  await playWith([Guide.levelUp], (player) => changeRole(player, { lv: 2 }))
  spoil('Bag.MsgBagDataReq', 'late')
  await relogin()
  await answer()
  await followHand(/earned some experience/)
})

test('the veteran sees no guide, however long she rests', async () => {
  await play('veteran', GUIDED)
  await seconds(35)
  await expectNoGuide()
  expect(toldOfGuides()).toEqual([])
})

test('after a skip no guide comes, and the hint is not recorded', async () => {
  await playWith([Guide.firstStage, Guide.claim, Guide.team, Guide.idle])
  await sees(/roam the meadows/)
  await tap('Skip guide')
  expect(asked('Setting.MsgAddGuideIdReq').at(-1)).toEqual({ id: 0 })
  expect(asked('Setting.MsgAddGuideReq').map(({ id }) => id)).toEqual([7, 8, 9])
  await seconds(30)
  await expectNoGuide()

  // A task's guide still plays.
  await tap('ndMainTask')
  await tap('Go and see the meadows')
  await sees(/roam the meadows/)
})

test('an unfinished task plays its guide again, of which the server hears nothing', async () => {
  await playWith([], (player) => markDone(player, FirstTask.creature))
  await tap('Go and see the meadows')
  await sees(/roam the meadows/)
  await tap('Skip guide')
  await expectNoGuide()

  markDone(player, FirstTask.meadows)
  await enter(10001)
  await tap('Pass stage 1')
  await hear(/from stage to stage/)
  await followHand(/It’s full/)
  await followHand('Fight')
  await until('Auto')
  expect(toldOfGuides()).toEqual([])
})

test('a tap on the task whose guide is under way does not keep that from being recorded', async () => {
  await playWith([Guide.firstStage], (player) => markDone(player, FirstTask.creature))
  await followHand(/roam the meadows/)
  await sees(/from stage to stage/)
  // As between two steps, while the bar fills.
  await inClient((zqx, guide) => zqx.GuideMgr.addGuide(guide, true), Guide.firstStage)
  await hear(/from stage to stage/)
  await followHand(/It’s full/)
  await followHand('Fight')
  await until('Auto')
  expect(finishedOf(player)).toContain(Guide.firstStage)
})

test('the second new trainer of a run also walks to the rival before he speaks', async () => {
  await arrive()
  await goToTheChoice()
  await choose(1)
  await inClient((zqx) => Object.assign(zqx.SceneMgr, { _moveEndFight: true }))
  await hear(/likes you already/)
  await sees(/You picked/)
  const place = () => zqx.SceneMgr.getCurMap()!.getMainRoleGrid()
  const addressedAt = place()
  await seconds(5)
  expect(place()).toEqual(addressedAt)
})

test('an idle player gets a hint again and again, which keeps no tap from the game', async () => {
  await playWith([Guide.idle])
  await seconds(20)
  await seesNo(/Not sure/)
  await until(/Not sure/, 15)
  await picture('the hint')
  await seesNo(/Not sure/)
  await until(/Not sure/, 35)
  await seconds(1)
  await tap('Bag', { force: true })
  expect(views()).toHaveLength(1)
  expect(toldOfGuides()).toEqual([])

  forget()
  changeRole(player, { lv: 10 })
  await seconds(1)
  expect(toldOfGuides()).toEqual([{ id: Guide.idle }])
})

test('who has watched a long fight is not taken for idle', async () => {
  await playWith([Guide.idle])
  await command('battlestart 2')
  await tap('Auto')
  await until(/^(Victory!|Defeat)$/, 400)
  expect(globals.OptionTime).toBeGreaterThan(30)
  await until(() => !views().length)
  const since = globals.TimeGames
  await until(/Not sure/, 40)
  expect(globals.TimeGames - since).toBeGreaterThan(20)
})
