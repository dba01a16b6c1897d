import { expect, test } from 'vitest'
import { DAY } from '../../sandbox/clock'
import { DUEL, LADDER, REFRESH, standingsOf } from '../../sandbox/features/arena/ladders'
import { rivalAt } from '../../sandbox/features/arena/rivals'
import { pushAllTeams } from '../../sandbox/features/formation/teams'
import { addCount, countOf } from '../../sandbox/features/item/counts'
import { held } from '../../sandbox/features/item/goods'
import { RIVALS } from '../../sandbox/features/league/rivals'
import { strollers } from '../../sandbox/features/map/strollers'
import { changeRole } from '../../sandbox/features/role/role'
import { DIAMONDS } from '../../sandbox/rewards'
import { getTeamFollowFunc, getTeamFunc } from '../../src/mgrs/code_base/creatures'
import { Config } from '../../src/tables'
import { filledLength } from '../../src/view/arena/weekly/weekly_boxes'
import { zqx } from '../../src/zqx'
import { win } from '../adventure/fights'
import {
  answer,
  asked,
  count,
  drag,
  heard,
  inside,
  nth,
  onlyAsked,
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
  textOf,
  told,
  views,
} from '../play'

const CHALLENGE = 'ZuvoArena.MsgBattleLadderReq'
/** So far down that no balancing makes its opponents win. */
const LOW = 2000

const challenge = (place: number, times = 1) => tap(inside(`place${place}`, 'Challenge'), { times })
const box = (index: number) => nth(inside('window', 'arena_reward_box_unit'), index)
const attempts = () => textOf('countLeft')

test('a won challenge with the chosen team takes the opponent’s place, and is paid at midnight', async () => {
  await play('veteran', { prepare: (vera) => Object.assign(standingsOf(vera)[LADDER], { rank: LOW }) })
  await tap('Arena')
  await sees(`My rank: ${LOW}`, 'Wins: 86', 'Streak: 5')
  const { battleData } = heard('ZuvoArena.MsgGetLadderDataRsp')[0]!
  const robot = battleData.find(({ isRobot }) => !isRobot)!
  await sees(zqx.CodeBase.getConfigRealStr(Config('arearankname')?.[robot.roleId], 'name'))
  await tap('Team 3')
  await told('Unlocks at trainer rank 3')
  await tap('Team 2')
  await challenge(1, 2)
  await win()
  expect(asked(CHALLENGE)).toEqual([{ pos: 2, index: 2 }])
  await sees(`My rank: ${battleData[1]!.rank}`, 'Wins: 87', 'Streak: 6', '26/40')
  expect(attempts()).toBe('4')

  spoil(CHALLENGE, 'refused')
  await challenge(0)
  expect(asked(CHALLENGE).at(-1)).toEqual({ pos: 1, index: 2 })
  await tap(inside('arena_sys', 'btnBack'))
  expect(views()).not.toContain('arena_sys')
  await tap('Arena')
  spoil(CHALLENGE, 'refused')
  await challenge(2)
  expect(asked(CHALLENGE).at(-1)).toEqual({ pos: 3, index: 1 })

  await skip(DAY)
  const letters = heard('Mail.MsgMailUpdate').flatMap(({ list }) => list.map(({ mail }) => mail?.str))
  expect(letters).toContainEqual([`${battleData[1]!.rank}`])
})

test('the ladder shows the team that fights there, though the teams come last', async () => {
  await play('veteran')
  player.send('CardTeam.MsgUpdateCardDataRsp', { list: [] })
  await tap('Arena')
  await seesNo(inside('slot0', '40'))
  pushAllTeams(player)
  await sees(inside('slot0', '40'))
})

test('nobody in the arena has a namesake, there or among the trainers one meets', () => {
  const names = Array.from({ length: 800 }, (_, rank) => rivalAt(rank, false).name)
  const all = [...names, ...[...strollers, ...RIVALS.flat()].map(({ look }) => look.name)]
  expect(new Set(all).size).toBe(all.length)
})

test('new opponents come after a wait, and an attempt can be bought when none is left', async () => {
  await play('veteran', { prepare: (vera) => addCount(vera, LADDER, -5) })
  await tap('Arena')
  await sees('New opponents')
  await picture('ladder')
  await challenge(0)
  await told('No attempts left today')
  await tap('btnRefresh')
  await sees(/^02:5\d$/)
  await tap('btnRefresh')
  await told('Still on cooldown. Try again soon')
  expect(asked('ZuvoArena.MsgRefreshLadderBattleDataReq')).toHaveLength(1)
  await skip(REFRESH)
  await sees('New opponents')

  const before = held(player, DIAMONDS)
  await tap('countMore')
  await tap('Buy')
  expect([before - held(player, DIAMONDS), countOf(player, LADDER).today, asked(CHALLENGE)]).toEqual([
    20,
    1,
    [],
  ])
})

test('a weekly box is claimed once, and a new week shuts them all', async () => {
  await play('veteran')
  await tap('Arena')
  await sees('ndBoxDot')
  await tap('Weekly chests')
  await tap('Claimed')
  await told('You don’t qualify for this yet')
  await tap(box(1))
  await picture('weekly boxes')
  const before = held(player, DIAMONDS)
  spoil('ZuvoArena.MsgGetWeeklyRewardReq', 'late')
  await tap('Claim', { times: 2 })
  await answer()
  await sees('Claimed')
  await seesNo('ndBoxDot')
  expect([asked('ZuvoArena.MsgGetWeeklyRewardReq'), held(player, DIAMONDS) - before]).toEqual([
    [{ pos: 2 }],
    50,
  ])

  await skip(7 * DAY)
  await sees(inside('window', '0/40'))
  expect(
    heard('ZuvoArena.MsgGetWeeklyRewardDataRsp')
      .at(-1)!
      .weeklyReward.map(({ status }) => status),
  ).toEqual([0, 0, 0, 0])
})

test('after lost answers a new connection shows the claimed box and the opponents that would be fought', async () => {
  await play('veteran')
  await tap('Arena')
  spoil('ZuvoArena.MsgRefreshLadderBattleDataReq', 'unanswered')
  await tap('btnRefresh')
  await tap('Weekly chests')
  await tap(box(1))
  spoil('ZuvoArena.MsgGetWeeklyRewardReq', 'unanswered')
  await tap('Claim')
  await reconnect()
  await sees('Claimed', `Rank: ${standingsOf(player)[LADDER].rivals?.[0]?.rank}`, /^02:5\d$/)
  expect(asked('ZuvoArena.MsgGetWeeklyRewardReq')).toHaveLength(1)
})

test.each([
  [0, 0],
  [5, 25],
  [15, 140],
  [20, 170],
  [45, 410],
])('%i challenges fill %i pixels of the weekly bar', (challenges, pixels) => {
  expect(filledLength(challenges, [10, 20, 30, 40])).toBe(pixels)
})

test('only the answer of the chosen tab is drawn, and only once', async () => {
  await play('veteran')
  await tap('Arena')
  await tap('Soon')
  await told('Not open yet')
  spoil('ZuvoArena.MsgGetLadderDataReq', 'late')
  await tap('Ladder')
  spoil('ZuvoArena.MsgGetSingleDataReq', 'doubled')
  await tap('Duel')
  await answer()
  await sees('My rank: 240')
  expect([count('Challenge'), count('Deploy'), count('Weekly chests')]).toEqual([3, 1, 0])
})

test('a duel needs a creature, which is dragged onto the first slot and has a formation of its own', async () => {
  await play('veteran', { prepare: (vera) => Object.assign(standingsOf(vera)[DUEL], { rank: LOW }) })
  await tap('Arena')
  await tap('Duel')
  await picture('no duellist')
  await challenge(0)
  await told('Choose a creature for the duel first')
  await tap('Deploy')
  const onStage = () => textOf(inside('stage', 'name'))
  const second = textOf(inside('seat1', 'name'))
  await drag('seat1', inside('ndSlots', 'slot1'))
  expect(onStage()).not.toBe(second)
  await drag('seat1', inside('ndSlots', 'slot0'))
  expect(onStage()).toBe(second)
  await picture('deploying')
  await drag(inside('ndSlots', 'slot0'), 'seat4')
  await told('A team needs at least one creature')
  await tap('Confirm')
  expect(textOf('txtDuellist')).toBe(second)
  await seesNo('Power 0')
  await picture('duel')

  await tap('Deploy')
  await tap('Formation')
  await tap(inside('editor', 'tab4'))
  await drag('spot1', 'spot5')
  await seconds(0.6)
  await picture('formation')
  const { uid } = getTeamFunc(6, 0)![0]!
  expect(getTeamFollowFunc(6, 0)).toMatchObject({ formId: 4, stand: [0, 0, 0, 0, uid, 0] })
  expect([0, 1].map((team) => getTeamFollowFunc(1, team)?.formId)).toEqual([1, 1])
  await tap('btnBack')

  // A tap is enough to choose another.
  const first = textOf(inside('seat0', 'name'))
  await tap('seat0')
  await tap('Confirm')
  expect([textOf('txtDuellist'), asked('CardTeam.MsgReplaceCardReq').at(-1)?.taruid]).toEqual([first, uid])
  await tap('Deploy')
  await tap('Confirm')
  expect([textOf('txtDuellist'), heard('System.MsgError')]).toEqual([first, []])
  await challenge(2)
  await win()
  await sees('Wins: 32')
})

test('the duel’s power is that of its creature, also where the world tells so only when it is asked', async () => {
  await play('veteran')
  await tap('Arena')
  await tap('Duel')
  onlyAsked('ZuvoArena.MsgGetSingleDataRsp')
  await tap('Deploy')
  await drag('seat1', inside('ndSlots', 'slot0'))
  await tap('Confirm')
  await seesNo('Power 0')
})

test('with an empty duel team the best creature is suggested, and confirming deploys it', async () => {
  await play('new', { prepare: (nino) => changeRole(nino, { lv: 15 }) })
  await open(137)
  await picture('a newcomer')
  await tap('Duel')
  await tap('Deploy')
  await seconds(0.3)
  const best = textOf(inside('seat0', 'name'))
  await tap('Confirm')
  expect(textOf('txtDuellist')).toBe(best)
})
