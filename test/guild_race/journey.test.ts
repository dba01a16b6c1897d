import { expect, onTestFinished, test } from 'vitest'
import { RUNS, raceOf } from '../../sandbox/features/guild_race/race'
import { recordOf } from '../../sandbox/features/guild_race/standings'
import { newTrack } from '../../sandbox/features/guild_race/track'
import { addCount, countOf } from '../../sandbox/features/item/counts'
import { held } from '../../sandbox/features/item/goods'
import { changeRole } from '../../sandbox/features/role/role'
import type { Player } from '../../sandbox/player'
import { COINS, DIAMONDS } from '../../sandbox/rewards'
import { Config } from '../../src/tables'
import { THINGS } from '../../src/view/guild_race/run/things'
import {
  answer,
  asked,
  closeAll,
  command,
  inClient,
  open,
  picture,
  play,
  player,
  reconnect,
  scrollTo,
  seconds,
  sees,
  seesNo,
  spoil,
  tap,
  tapOutside,
  textOf,
  told,
  type,
  until,
  views,
} from '../play'

const [START, REPORT, REVIVE, OPEN] = [
  'AllianceRun.MsgStartRunReq',
  'AllianceRun.MsgUpdateRunInfoReq',
  'AllianceRun.MsgRunReliveReq',
  'AllianceRun.MsgGetRunBoxReq',
] as const
const [MANA, BOX, COIN, HURDLE, BOMB, FIRE, WHIRL] = [10002, 30001, 40001, 50001, 50003, 50004, 50005]

const ends = () => asked(REPORT).filter(({ isEnd }) => isEnd)
const metres = () => Number.parseInt(textOf('txtDistance'), 10)
const raceViews = () => views().filter((name) => /^guild_(match|t_pop)/.test(name))

async function tapRace() {
  await scrollTo('Guild race')
  await tap('Guild race')
}

async function enter(prepare?: (player: Player) => void) {
  await play('veteran', prepare && { prepare })
  await tapRace()
  await sees('Run')
}

/** Starts a run on a track of the test's own. */
async function runOn(...items: [dist: number, index: number, type: number][]) {
  const list = items.map(([dist, index, type]) => ({ dist, index, type }))
  spoil(START, 'unanswered')
  await tap('Run')
  await until(() => asked(START).length > 0 && raceOf(player).run)
  raceOf(player).run!.track = [...list]
  player.send('AllianceRun.MsgStartRunRsp', { list, relive: 0 })
  await sees('txtDigit')
}

const fall = (dist: number) => [0, 1, 2].map((i): [number, number, number] => [dist + i, 2, FIRE])

test('a run with lanes, skills, a pause and a revival ends at the finish, and the rankings follow', async () => {
  await enter()
  await picture('entry')
  const [coins, diamonds] = [held(player, COINS), held(player, DIAMONDS)]
  await runOn(
    [15, 2, HURDLE],
    [15, 1, BOX],
    [18, 3, WHIRL],
    [20, 1, COIN],
    [24, 1, MANA],
    [60, 3, BOMB],
    ...fall(160),
  )
  await picture('countdown')
  await seesNo('txtDigit')
  await tap('btnLeft')
  await until(() => metres() >= 30)
  expect(textOf('txtBoxes0')).toBe('4')
  expect(held(player, COINS)).toBe(coins + 100)
  await tap('shield')
  await tap('dash')
  await tap('3')
  await picture('skills', 0.6)
  await until(() => metres() >= 80)
  await sees('5/5', '0/6')
  await tap('btnLeft')
  await tap('btnPause')
  const paused = metres()
  await seconds(5)
  expect(metres()).toBe(paused)
  await tap('btnPause')

  await until('Revive')
  await sees('Score: 1620')
  await picture('fallen')
  await tap('Revive', { times: 2 })
  await sees('4/5')
  expect(held(player, DIAMONDS)).toBe(diamonds - 20)
  await until('You made it!')
  await sees('Score: 7000', 'Best before this run: 3260')
  await picture('finished')
  await tap('Done')
  expect(ends().map(({ curDist }) => curDist)).toEqual([162, 700, 700])

  await tapRace()
  await sees('7000')
  await tap('Members')
  await sees('Member ranking', '7000', 'ownNote')
  expect(textOf('ownPlace')).toBe('Rank 1')
  await picture('members')
  await tapOutside()
  const place = textOf('txtPlace')
  await tap('Guilds')
  await until(() => textOf('ownPlace') === `Rank ${place}`)
  await picture('guilds')
  await tapOutside()
  await tap('Prizes')
  await picture('prizes')
  await closeAll()
  await command('zerorefresh')
  await open(25)
  await sees(/Guild race prize/)
})

test('each prize stands under the places that earn it', async () => {
  await play('veteran')
  const rows = Object.values(Config('rankingawards')!).filter(({ rankid }) => rankid === 131)
  const ranks = rows.map(({ rank }) => rank)
  onTestFinished(() => rows.forEach((row, at) => void Object.assign(row, { rank: ranks[at] })))
  Object.assign(rows[3]!, { rank: '4-10' })
  Object.assign(rows[4]!, { rank: '11-50' })
  await open(172, { type: 3 })
  await sees('Rank 3', 'Rank 4–10', 'Rank 11–50')
})

test('the run waits for both the countdown and the question, and leaving reports how far it got', async () => {
  await enter((player) => {
    recordOf(player).best = 0
  })
  await tap('Run')
  await sees('txtDigit')
  await tap('btnPause')
  await seesNo('Paused')
  await tap('btnClose')
  await seconds(6)
  expect(metres()).toBe(0)
  await tap('Cancel')
  await until(() => metres() >= 20)
  await picture('on the track', 0)
  await tap('btnClose')
  await tap('Confirm')
  await until(() => recordOf(player).best > 0)
  expect(recordOf(player).best).toBe(10 * ends()[0]!.curDist)
  expect(raceViews()).toEqual([])
  await tapRace()
  await sees('Attempts left: 2')
})

test('a question answered during the countdown starts nothing early', async () => {
  await enter()
  await runOn([1, 2, HURDLE])
  await tap('btnClose')
  await tap('Cancel')
  await seconds(0.4)
  await sees('txtDigit', '5/5')
  await sees('4/5')
})

test('the run waits for a player whose page was hidden', async () => {
  await enter()
  await runOn()
  await until(() => metres() >= 20)
  await inClient(({ ViewMgr }) => ViewMgr.getUIJsByName('guild_match_game_sys')?.update(60))
  expect(metres()).toBeLessThan(50)
})

test('a refused revival can be tried again, and after the last one there is only the way out', async () => {
  await enter()
  await runOn(...fall(10), ...fall(80), ...fall(150))
  await until('Revive')
  await tapOutside()
  spoil(REVIVE, 'refused')
  await tap('Revive')
  await told('That isn’t possible right now')
  await tap('Revive')
  await until('50')
  await tap('Revive')
  await seesNo('Leave')
  await until('Leave')
  await seesNo('Revive')
  expect(ends()).toHaveLength(3)
})

test('a new connection ends the run with its pop-ups and without a report', async () => {
  await enter()
  await runOn(...fall(10))
  await until('Revive')
  await reconnect()
  await until(() => raceViews().length === 0)
  expect(ends()).toHaveLength(1)
  await sees('Guild')
})

test('a refused start leads back, and without runs there is none', async () => {
  await enter()
  spoil(START, 'refused')
  await tap('Run')
  await told('That isn’t possible right now')
  await tapRace()
  addCount(player, RUNS, -countOf(player, RUNS).today)
  await sees('Attempts left: 0')
  await tap('Run')
  await told('No attempts left today')
  expect(asked(START)).toHaveLength(1)
})

test('boxes are opened by the number chosen, which stays within what the player has', async () => {
  await enter((player) => {
    raceOf(player).boxes = [12, 0]
  })
  await sees('spBoxRed')
  await tap('Chests')
  await picture('boxes')
  await tap('Premium chest')
  await told('You have none of these chests')
  await tap('Ordinary chest')
  for (const [typed, amount] of [
    ['40', 12],
    ['0', 1],
    ['x', 1],
    ['5', 5],
  ] as const) {
    await type('amount', typed)
    await sees(`Chests to open: ${amount}`)
  }
  await tap('ndLess')
  await picture('how many')
  await tap('Open', { times: 2 })
  await sees('Chests to open: 8')
  await seconds(3)
  await tap('Open')
  await sees('Chests to open: 0')
  await tap('ndLess')
  await type('amount', '')
  await sees('Chests to open: 0')
  await tap('Open')
  expect(asked(OPEN).map(({ count }) => count)).toEqual([4, 8])
  await tap('Cancel')
  await seesNo('spRed0', 'spBoxRed')
})

test('boxes whose answer is lost are opened once, and counted anew after the new connection', async () => {
  await enter()
  await tap('Chests')
  await tap('Ordinary chest')
  await tap('ndLess')
  spoil(OPEN, 'unanswered')
  await tap('Open')
  await reconnect()
  await sees('Chests to open: 1')
  await tap('Open')
  await sees('Chests to open: 0')
  expect(asked(OPEN).map(({ count }) => count)).toEqual([2, 1])
})

test('a track has every kind of thing, and never bars all three lanes', () => {
  const track = newTrack()
  const obstacles = track.filter(({ type }) => THINGS[type]!.health! < 0)
  expect(new Set(track.map(({ type }) => `${type}`))).toEqual(new Set(Object.keys(THINGS)))
  for (const { dist } of obstacles)
    expect(obstacles.filter((one) => one.dist === dist).length).toBeLessThan(3)
})

test('who buys diamonds for a revival is revived, and nobody leaves while that is under way', async () => {
  await enter((player) => changeRole(player, { gold: 0 }))
  await runOn(...fall(10))
  await until('Revive')
  await tapOutside()
  await tap('Revive')
  await tap('Go')
  changeRole(player, { gold: 500 })
  await tapOutside()
  await sees('500')
  spoil(REVIVE, 'late')
  await tap('Revive')
  await tap('Leave')
  await answer()
  await until(() => metres() >= 20)
})

test('the run waits while the chat lies over it', async () => {
  await enter()
  await runOn()
  await until(() => metres() >= 20)
  await tap('common_mapchat_unit')
  const before = metres()
  await seconds(10)
  await inClient(({ ViewMgr }) => ViewMgr.closeUI('main_chat_sys'))
  expect(metres()).toBeLessThan(before + 20)
})
