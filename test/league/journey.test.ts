import { expect, test } from 'vitest'
import { charge, held } from '../../sandbox/features/item/goods'
import { reenact } from '../../sandbox/features/league/replays'
import { careerOf } from '../../sandbox/features/league/season'
import { changeRole } from '../../sandbox/features/role/role'
import type { Player } from '../../sandbox/player'
import { DIAMONDS, rewards } from '../../sandbox/rewards'
import { text } from '../../src/mgrs/code_base/say'
import { Config } from '../../src/tables'
import { nextProfile } from '../../src/view/friend'
import { plays } from '../../src/view/league/bracket'
import { contest, divisionAt, finalistsOf } from '../../src/view/league/contest'
import {
  answer,
  asked,
  cell,
  closeAll,
  count,
  drag,
  forget,
  heard,
  inside,
  nodeOf,
  nth,
  open,
  picture,
  play,
  player,
  reconnect,
  scrollTo,
  seconds,
  sees,
  seesNo,
  setClock,
  slow,
  spoil,
  tap,
  textOf,
  texts,
  told,
  until,
  views,
} from '../play'
import { serve } from '../served'

const PROFILE = 'OtherPeople.MsgOtherPeopleDataReq'
const REPLAY = 'Battle.MsgWatchHistoryReq'
const GUESS = 'Contest.MsgContestGuessReq'
const SYNC = 'Contest.MsgContestSyncPowerReq'
const [LEAGUE, FINALS] = [234, 235]

const signedUp = (power: number) => (player: Player) => {
  changeRole(player, { power })
  careerOf(player).week.entry = { division: 1, power }
}

async function enter(way: number, prepare?: (player: Player) => void) {
  await play('veteran', prepare && { prepare })
  await open(way)
  await sees('Bracket')
  await seconds(1.2)
}

async function choose(option: string) {
  await tap('btnSelect')
  await tap(inside('ndOptions', option))
}

async function watchReplay(button: Parameters<typeof tap>[0]) {
  await tap(button)
  await until(() => views().includes('main_battle_sys'))
  await tap('Quit')
  await until(() => !views().includes('main_battle_sys'))
}

test('from the hub a trainer claims the waiting reward, signs up, and syncs after the cool-down', async () => {
  await play('veteran')
  await tap('Adventure')
  await tap('Challenges')
  await scrollTo('The league')
  await tap('The league')
  await until('Overview')
  await sees('Placing: Top 16', /^Entries close in/)
  await picture('overview', 1)
  expect(views()).not.toContain('check_information_pop')

  await tap('Sign up')
  await tap('Team 3')
  await told(text(1001451))
  await picture('sign-up')
  await tap('btnBottom')
  await told('Claim last season’s reward first')
  await tap('ndCloseBtn')
  const before = held(player, DIAMONDS)
  await tap('Claim')
  await sees('See rewards')
  expect(held(player, DIAMONDS)).toBeGreaterThan(before)

  await tap('Sign up')
  spoil('Contest.MsgContestSignUpReq', 'refused')
  await tap('btnBottom')
  await tap('btnBottom')
  await told('You’re in!')
  await sees('Can’t sync right now', inside('window', 'Intermediate'))
  await tap('btnBottom')
  await told('Synced')
  expect(asked(SYNC)).toEqual([])
  await until('Ready to sync')
  await tap('btnBottom')
  await sees('Can’t sync right now')
  expect(asked(SYNC)).toEqual([{ type: 1 }])

  await setClock(3, '23:10')
  await tap('btnBottom')
  await told('You can’t sync your power right now')
  await sees(/^Matches end in/)
})

test('a server’s first league can be signed up for, before there are divisions', async () => {
  await play('veteran', { prepare: (vera) => Object.assign(careerOf(vera), { prize: undefined }) })
  player.send('Contest.MsgContestDataRsp', { stage: [], signUp: 0, hasRwd: 0 })
  spoil('Contest.MsgContestDataReq', 'unanswered')
  await open(LEAGUE)
  await tap('Bracket')
  await told('The bracket isn’t out yet')
  await tap('Sign up')
  await tap('btnBottom')
  await told('You’re in!')
})

test('who signs up after the final plays in the next league', async () => {
  await play('veteran', { prepare: (vera) => Object.assign(careerOf(vera), { prize: undefined }) })
  await setClock(0, '21:18')
  await open(LEAGUE)
  await tap('Sign up')
  await tap('btnBottom')
  await told('You’re in!')
  await tap('ndCloseBtn')
  await tap('Bracket')
  await sees('You’re not in this bracket')
  await setClock(3, '12:00')
  await tap('Overview')
  await tap('Bracket')
  await sees(/^Your placing: Top/)
  expect(contest().hasRwd).toBe(0)
})

test('the bracket shows the own place, profiles, replays and the other divisions', async () => {
  await enter(LEAGUE, signedUp(5000))
  const stored = structuredClone(contest())
  await tap('Bracket')
  await sees(/^Your placing: Top/, 'Vera')
  await seconds(1.2)
  await picture('own place')
  await tap(nth('Vera', 0))
  await told('That’s you!')
  // What the bracket has scrolled away doesn't keep a notice from the header.
  expect(nodeOf('notice').worldBox.y).toBeGreaterThan(nodeOf('btnBack').worldBox.y - 8)

  await tap('btnSelect')
  await picture('divisions')
  await tap(inside('ndOptions', 'Junior'))
  await sees('You’re not in this bracket')
  await seconds(1.2)
  await tap(nth('Lottie', 0))
  await until(() => views().includes('check_information_pop'))
  await tap('ndCloseBtn')
  const replayOf = (name: string) => inside(nth(name, 0), 'btnVideo')
  await watchReplay(replayOf('Lottie'))
  await tap(replayOf('小满'))
  await told('There’s no replay of this match')
  expect(asked(REPLAY)).toEqual([{ hisId: divisionAt(0)!.nomalHis[0]!.hisId }])
  await drag('svBracket', { x: -900, y: -620 })
  await seconds(1)
  await picture('winner')
  await choose('Senior')
  await sees('Ingrid')
  await picture('still being played')
  expect(contest()).toEqual(stored)

  await tap('Standings')
  expect(texts(cell('svRanking', 0))).toEqual(
    expect.arrayContaining([divisionAt(1)!.nomal!.first!.roleName, 'Champion']),
  )
  await picture('standings')
  await tap('Rewards')
  await sees('Champion’s prize')
  await picture('rewards')
  await tap('btnFeatured')
  await until(() => views().includes('elves_system_details_sys'))
})

test.each(['refused', 'unanswered'] as const)(
  'profiles open again after a figure’s record was %s',
  async (mishap) => {
    await play('veteran')
    spoil(PROFILE, mishap)
    await open(FINALS)
    await sees('Pay tribute')
    if (mishap === 'unanswered') await closeAll()
    await seconds(1)
    expect(nextProfile.HideRoleUI).toBe(false)
  },
)

test('a record that the connection lost is asked for again, and then profiles open', async () => {
  await play('veteran')
  spoil(PROFILE, 'lost')
  await open(LEAGUE)
  await sees('Bracket')
  await reconnect()
  await seconds(1.2)
  expect(views()).not.toContain('check_information_pop')
  await tap('winner0')
  await until(() => views().includes('check_information_pop'))
})

test('figures’ records that come late and in any order after a lost line open no profile', async () => {
  await play('veteran')
  slow(4, { order: 'each' })
  await open(LEAGUE)
  await reconnect()
  await seconds(12)
  expect(asked(PROFILE).length).toBeGreaterThan(2)
  expect(views()).not.toContain('check_information_pop')
})

test('a prediction is sent once though its answer is lost, and not at all without the stake', async () => {
  await enter(FINALS)
  await tap('Predictions')
  const before = held(player, DIAMONDS)
  spoil(GUESS, 'unanswered')
  await tap('Red wins')
  await reconnect()
  await sees('Your pick: Red')
  await choose('Match 2')
  await tap('Blue wins')
  await sees('Your pick: Blue')
  expect([asked(GUESS).length, before - held(player, DIAMONDS)]).toEqual([2, 40])

  charge(player, rewards([DIAMONDS, held(player, DIAMONDS) - 1]))
  await choose('Match 3')
  await tap('Blue wins')
  expect(asked(GUESS)).toHaveLength(2)
})

test('a newcomer sees every panel, and who has had no match stands last', async () => {
  await play('new', { prepare: (nino) => changeRole(nino, { lv: 30 }) })
  await open(FINALS)
  for (const tab of ['Bracket', 'Predictions', 'Rewards']) await tap(tab)
  await picture('a newcomer’s finals')
  await tap('League')
  await sees('See rewards', `Placing: ${text(1001049)}`)
  await picture('a newcomer’s league', 1)
  await tap('Sign up')
  await picture('a newcomer’s team')
  await tap('ndCloseBtn')

  const { nomal, nomalHis } = structuredClone(divisionAt(0)!)
  const match = nomalHis[0]!
  const list = nomal!.list.map((entrant) => ({ ...entrant, winStage: undefined }))
  const met = list.filter(({ roleId }) => plays(match, roleId))
  const idle = list.find((entrant) => !met.includes(entrant))!
  const division = { nomal: { list: [idle, ...met] }, nomalHis: [match], worship: false, worshipNum: 0 }
  player.send('Contest.MsgContestDataRsp', { stage: [division], signUp: 0, hasRwd: 0 })
  await tap('Standings')
  expect(texts(cell('svRanking', met.length))).toEqual(expect.arrayContaining([idle.roleName, text(1001049)]))
})

test('a contest without entrants keeps the bracket shut', async () => {
  await enter(LEAGUE)
  const nobody = { worship: false, worshipNum: 0 }
  player.send('Contest.MsgContestDataRsp', { stage: [nobody, nobody, nobody], signUp: 0, hasRwd: 0 })
  await tap('Bracket')
  await told('The bracket isn’t out yet')
  await picture('empty')
  await tap('Standings')
  await sees('The bracket isn’t out yet')
})

test('a spectator pays tribute to the champion on show, and predicts a match once', async () => {
  await enter(FINALS)
  await sees('Tributes: 126')
  await picture('champion')
  await tap('Pay tribute', { times: 2 })
  await sees('Tributes: 127', 'Tribute paid')
  await tap('Bracket')
  await sees('Match 4', 'Up for grabs', /^Quarter-finals/)
  await picture('eight')
  await tap('Sync power')
  await told('Only finalists still in the running can sync')
  await choose('Senior')
  await tap('Champion')
  await sees(divisionAt(2)!.elite!.first!.roleName)
  await tap('Pay tribute')
  await sees('Tributes: 342')
  expect(asked('Contest.MsgContestWorshipReq')).toEqual([{ placeLv: 2 }, { placeLv: 3 }])

  await tap('Predictions')
  await choose('Match 3')
  await picture('match', 1)
  const before = held(player, DIAMONDS)
  spoil(GUESS, 'late')
  await tap('Blue wins')
  await tap('Red wins')
  await answer()
  await sees('Your pick: Blue')
  await tap('Red wins')
  await told('You’ve already predicted this match')
  expect(asked(GUESS)).toEqual([{ guessId: finalistsOf(1)[6]!.roleId }])
  expect(held(player, DIAMONDS)).toBe(before - 20)
  await picture('predicted')

  await setClock(0, '20:05')
  await tap('Red wins')
  await told('Predictions are closed during matches')
  await setClock(0, '20:15')
  await until('Top half')
  await sees('Your pick: none yet')
  await setClock(0, '21:15')
  await until(/^Tributes/)
  await tap('Predictions')
  await told('This season is over')
  expect(views()).not.toContain('check_information_pop')
})

test('a finalist syncs, advances stage by stage, and is named champion', async () => {
  await enter(FINALS, signedUp(9_000_000))
  await tap('Predictions')
  await tap('Red wins')
  await told('Finalists can’t make predictions')
  await tap('Bracket')
  await tap('Sync power')
  await sees('Synced')
  expect(asked(SYNC)).toEqual([{ type: 2 }])

  await setClock(0, '20:09')
  await sees(/^Under way/)
  await tap('Sync power')
  await told('You can’t sync your power right now')
  forget()
  await until(() => asked('Contest.MsgContestDataReq').length === 1)
  await sees('Top half', /^Semi-finals/)
  await picture('semi-finals next')
  await watchReplay(inside('S1 Vera', 'btnVideo'))

  await setClock(0, '20:45')
  await until(/^Final /)
  await watchReplay('semifinalBottom')
  await setClock(0, '21:15')
  await until(() => textOf('txtChampion') === 'Vera')
  await seesNo('ndClock')
  await picture('decided')
  expect(count('finalTop')).toBe(1)
  await watchReplay('finalTop')
  const { eliteHis } = heard('Contest.MsgContestDataRsp').at(-1)!.stage[1]!
  expect(asked(REPLAY)).toEqual([1, 5, 6].map((at) => ({ hisId: eliteHis[at]!.hisId })))

  await tap('Champion')
  await tap('Pay tribute')
  await told('You can’t pay tribute to yourself')
  await setClock(1, '09:00')
  await tap('League')
  await sees('Placing: Champion', 'Claim', 'Sign up')
})

test('every replay that the brackets name can be fought to its recorded end', async () => {
  await enter(FINALS, signedUp(1))
  await setClock(0, '21:15')
  await until(() => !!divisionAt(0)?.eliteHis.length)
  const named = contest().stage!.flatMap(({ nomalHis, eliteHis }) =>
    [...nomalHis, ...eliteHis].flatMap(({ hisId }) => hisId ?? []),
  )
  expect(named.length).toBeGreaterThan(21)
  expect(named.filter((hisId) => !reenact(player, hisId))).toEqual([])
})

test('a guess that costs nothing can be made', async () => {
  await play('veteran')
  serve(Object.values(Config('lenguerank')!), { guesscost: [] })
  await open(235)
  await seconds(1.2)
  await tap('Predictions')
  await sees(inside('btnRed', /Free/))
  await tap('Red wins')
  await until(() => asked('Contest.MsgContestGuessReq').length === 1)
})
