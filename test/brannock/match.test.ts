import { expect, test, vi } from 'vitest'
import { Course } from '../../sandbox/features/battle/course'
import { PLAYS } from '../../sandbox/features/brannock/matches'
import { standingOf } from '../../sandbox/features/brannock/season'
import { addCreature, regroup } from '../../sandbox/features/elves/roster'
import { LINEAGES } from '../../sandbox/features/elves/species'
import { recordOf } from '../../sandbox/features/formation/teams'
import { addCount, countOf } from '../../sandbox/features/item/counts'
import { held } from '../../sandbox/features/item/goods'
import { changeRole } from '../../sandbox/features/role/role'
import { COINS, DIAMONDS, rewards } from '../../sandbox/rewards'
import { FOX, troop } from '../battle/troops'
import {
  answer,
  asked,
  enter,
  heard,
  inClient,
  inside,
  open,
  picture,
  play,
  player,
  reconnect,
  seconds,
  sees,
  seesNo,
  setClock,
  show,
  spoil,
  tap,
  tapOutside,
  tips,
  told,
  until,
  views,
} from '../play'
import { fillThirdTeam, openTrial, trialTeam } from './trial'

const [MATE, BATTLE] = ['Brannocks.MsgBrannocksMateReq', 'Brannocks.MsgBrannocksBattleReq'] as const

test('a match leads over preview, battle and new tier to the balls, and no later battle brings them back', async () => {
  await openTrial(fillThirdTeam)
  await sees('Gold', 'Plays left: 5', /^Season ends in 4d/)
  await picture('the trial')
  await tap('Find a match')
  await sees('Searching… 1s')
  await picture('search')
  await until('Opponent found')
  await sees(heard('Brannocks.MsgBrannocksMateRsp').at(-1)!.other!.name)
  await picture('preview')
  await until('Victory!', 400)
  await tap(/^Close/)
  await sees('Match won', inside('brannockTrial_result_pop', 'Jade'))
  await picture('new tier')
  await until('Open all')
  await sees(inside('ball1', /Free/), inside('ball2', /Free/), inside('ball3', /Free/))
  await picture('three balls')
  const diamonds = held(player, DIAMONDS)
  await tap('ball2')
  await sees('Done')
  await seconds(1)
  await tap('ball3')
  await picture('two balls')
  expect(held(player, DIAMONDS)).toBe(diamonds - 20)
  await tap('Done')
  await sees('Plays left: 4', inside('own', `${standingOf(player).self.score}`))
  expect(asked(BATTLE)).toHaveLength(1)

  await inClient((zqx) => zqx.NewStore.triggerDesignListener('closeGameOver', true))
  await seconds(4)
  expect(views().filter((name) => /result_pop|choose/.test(name))).toEqual([])
})

test('an empty first price leaves the others at their places', async () => {
  await play('veteran')
  const allPrice = [
    { type: 'CURRENCY', value: '0:0' },
    ...rewards([DIAMONDS, 20], [DIAMONDS, 40], [DIAMONDS, 50]),
  ]
  await show('brannockTrial_choose_sys', {
    showReward: [1, 2, 3].map((count) => ({ id: 1, count })),
    allPrice,
  })
  await until('Open all')
  await sees(inside('btnAll', '50'))
})

test('a search and a battle that the connection cuts short still lead to the balls', async () => {
  await openTrial(fillThirdTeam)
  await tap('Find a match')
  await sees('Searching… 1s')
  await reconnect()
  await until('Opponent found')
  await tap('Fight')
  await until(() => views().includes('main_battle_sys'))
  await reconnect()
  await until('Victory!', 400)
  await tap(/^Close/)
  await until('Open all')
})

test('a lost match has its own prices, and all balls open at once, only on a tap', async () => {
  await openTrial((vera) => {
    for (const team of [1, 2, 3])
      regroup(vera, trialTeam(vera, team), [addCreature(vera, LINEAGES[team]![0]!, 1)])
  })
  await tap('Find a match')
  await until('Defeat', 400)
  await tap(/^Close/)
  await until('Open all')
  await sees(inside('btnAll', '25'))
  const diamonds = held(player, DIAMONDS)
  spoil('Brannocks.MsgBrannocksSelectRwdReq', 'lost')
  await tap('Open all')
  await reconnect()
  expect(held(player, DIAMONDS)).toBe(diamonds)
  await tap('Open all', { times: 2 })
  await sees('Done')
  await picture('all balls')
  expect(held(player, DIAMONDS)).toBe(diamonds - 25)
})

test('who leaves after the answer to the free ball was lost is told of no refusal', async () => {
  await openTrial(fillThirdTeam)
  await tap('Find a match')
  await until('Victory!', 400)
  await tap(/^Close/)
  await until('Open all')
  spoil('Brannocks.MsgBrannocksSelectRwdReq', 'unanswered')
  await tap('ball2')
  await reconnect()
  await told(/^Connection lost/)
  const before = tips().length
  await tap('Done')
  await seesNo('Done')
  expect([asked('Brannocks.MsgBrannocksSelectRwdReq').length, tips().length - before]).toEqual([2, 0])
})

test('a closed preview starts nothing, a robot has its name, and a refused battle costs no play', async () => {
  await openTrial(fillThirdTeam)
  await tap('Find a match')
  await until('Opponent found')
  await tap('ndCloseBtn')
  await seconds(6)
  expect(asked(BATTLE)).toEqual([])
  await tap('Find a match')
  await until('Opponent found')
  await sees(
    inside(
      'other',
      /^(Sentry|Ranger|Apprentice|Captain|Miner|Courier|Angler|Gardener|Smith|Stargazer|Shepherd|Scholar) /,
    ),
  )
  await picture('a robot')
  spoil(BATTLE, 'refused')
  await tap('Fight')
  await told('That isn’t possible right now')
  await seconds(6)
  await sees('Plays left: 5')
  await tap('Find a match')
  await until('Opponent found')
  await tap('Fight')
  await until(() => views().includes('main_battle_sys'))
  expect(asked(BATTLE)).toHaveLength(2)
})

test('a search ends when nobody is found, or after half a minute of silence', async () => {
  await openTrial()
  const search = (status: number) => player.send('Brannocks.MsgBrannocksMateRsp', { status, time: 0 })
  search(1)
  await sees('Finding an opponent')
  search(0)
  await told('No opponent was found. Try again')
  await seesNo('Finding an opponent')
  search(1)
  await until('Searching… 30s')
  await seesNo('Finding an opponent')
})

test('a match needs three teams, a play and a running season; a play can be bought, once a tap', async () => {
  await openTrial()
  await tap('Find a match')
  await told('All three teams need a creature')
  addCount(player, PLAYS, -5)
  await sees('Plays left: 0')
  await tap('Find a match')
  await told('No attempts left today')

  const diamonds = held(player, DIAMONDS)
  await tap('btnAdd')
  await sees('Buy one more attempt for 20 diamonds?')
  spoil('Count.MsgCountBuyReq', 'late')
  await tap('OK')
  await tap('btnAdd')
  await told('Not so fast')
  await answer()
  await sees('Plays left: 1')
  await seesNo(/^Buy one more/)
  expect(held(player, DIAMONDS)).toBe(diamonds - 20)
  countOf(player, PLAYS).buy = 5
  addCount(player, PLAYS, 0)
  await seconds(1)
  await tap('btnAdd')
  await told('No purchases left')

  await setClock(0, '22:30')
  await sees(/^Season ends in 0d 0h (29|30)m/)
  await setClock(0, '23:10')
  await sees('Ended')
  await tap('Find a match')
  await told('Not open right now')
  expect(asked(MATE)).toEqual([])
})

test('a team counts for a match though its first place is empty', async () => {
  await openTrial(fillThirdTeam)
  const nobody = { uid: 0, id: 0, count: 0, power: 0, clCount: 0, character: 0, sex: 0 }
  const team = recordOf(player, trialTeam(player, 3))
  player.send('CardTeam.MsgUpdateOneCardDataRsp', { team: { ...team, info: [nobody, ...team.info] } })
  await tap('Find a match')
  expect(asked(MATE)).toHaveLength(1)
})

test.each([
  [[1, 1, 0], 2, true],
  [[0, 1, 1], 3, true],
  [[1, 0, 0], 3, false],
  [[0, 0, 1], 2, false],
])('three teams of strengths %j fight %i times', async (strong, bouts, won) => {
  await play('new')
  const [team, ...reserves] = strong.map((wins) => troop([FOX], wins ? 1000 : 10))
  const course = new Course({ type: 19, team: team!, reserves, foes: strong.map(() => troop([FOX], 100)) })
  expect([course.bouts.length, course.outcome().won]).toEqual([bouts, won])
})

test.each([DIAMONDS, COINS])('the balls wait while more of currency %i is got for them', async (currency) => {
  await play('veteran', { prepare: (player) => changeRole(player, { gold: 0, coin: 0 }) })
  await show('brannockTrial_choose_sys', {
    showReward: [1, 2, 3].map((count) => ({ id: 1, count })),
    allPrice: rewards([currency, 0], [currency, 20], [currency, 40], [currency, 50]),
  })
  await until('Open all')
  await tap('Open all')
  await tap('Go')
  await seconds(40)
  await tapOutside()
  await sees('Open all')
})

test('an opponent who was found waits for the end of a stage', async () => {
  await play('veteran', { prepare: fillThirdTeam })
  await enter(10001)
  await inClient((zqx) => zqx.NewStore.triggerDesignListener('openAutomatic', true))
  await open(158)
  await tap('Find a match')
  await until(() => asked(BATTLE).length, 400)
})

test('the balls come though the server tells of them before the result', async () => {
  await openTrial(fillThirdTeam)
  const { send } = player
  const results: Parameters<typeof send>[] = []
  vi.spyOn(player, 'send').mockImplementation((...told) => {
    if (told[0] === 'Battle.MsgBattleResultRsp') results.push(told)
    else send.apply(player, told)
    if (told[0] === 'Brannocks.MsgBrannocksBattleRsp') send.apply(player, results.pop()!)
  })
  await tap('Find a match')
  await until('Victory!', 400)
  await tap(/^Close/)
  await until('Open all')
})
