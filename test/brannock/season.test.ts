import { expect, test } from 'vitest'
import { standingOf } from '../../sandbox/features/brannock/season'
import { held } from '../../sandbox/features/item/goods'
import { DIAMONDS } from '../../sandbox/rewards'
import { robotName } from '../../src/mgrs/code_base/opponents'
import { lit } from '../activity/events'
import {
  asked,
  cell,
  count,
  heard,
  inside,
  picture,
  play,
  player,
  reconnect,
  rows,
  sees,
  seesNo,
  setClock,
  show,
  spoil,
  tap,
  texts,
  tips,
  told,
  until,
} from '../play'
import { openTrial } from './trial'

const CLAIM = 'Brannocks.MsgBrannocksGetRankRwdReq'
const isDue = () => lit('getBrannockTrialRedPoint')

test('a task and last season’s reward are claimed, and their red points go', async () => {
  await openTrial()
  await sees('ndRewardDot', 'ndTaskDot')
  await tap('Tasks')
  await sees(inside(cell('tasks', 0), '(3/3)'), '(0/1)')
  await picture('tasks')
  await tap('Claim')
  await sees(inside(cell('tasks', 0), '(3/15)'))
  await tap(inside(cell('tasks', 0), 'Go'))
  await seesNo('Weekly tasks', 'ndTaskDot')
  expect(isDue()).toBe(true)

  const diamonds = held(player, DIAMONDS)
  await tap('Rewards')
  await sees('Your rank last season', inside('txtPlace', '5'), inside('prize', '240'))
  await picture('last season')
  await tap('Claim')
  await sees('Your rank this season')
  await seesNo('ndRewardDot')
  expect([held(player, DIAMONDS), isDue()]).toEqual([diamonds + 240, false])
  await tap('Claim')
  await told('Take part, and claim your reward when the season ends')
  expect(asked(CLAIM)).toHaveLength(1)
  await tap('ndCloseBtn')

  await setClock(0, '23:10')
  await sees('ndRewardDot')
  expect(isDue()).toBe(true)
  await tap('Rewards')
  await tap('Claim')
  await sees('Claimed')
  await picture('claimed')
  expect(isDue()).toBe(false)
})

test('a reward that nobody claimed waits in the next season, which begins anew', async () => {
  await openTrial()
  const { rank } = standingOf(player).self
  await tap('Rewards')
  await setClock(1, '00:10')
  await sees('Your rank last season', inside('txtPlace', `${rank}`))
  await tap('Claim')
  await sees('Your rank this season', inside('txtPlace', 'Unranked'))
  await tap('ndCloseBtn')
  await sees('Bronze', /^Unranked · /)
  await seesNo('ndTaskDot')
  await picture('a new season')
})

test('the records stand newest first with their changes, and all tiers are shown', async () => {
  await openTrial()
  await tap('Records')
  await sees('Apprentice Tam')
  await picture('records')
  expect(rows('records').map((row) => row.filter((text) => /^(Won|Lost|\d{4}|\(.*\))$/.test(text)))).toEqual([
    ['Won', '1388', '(+30)'],
    ['Lost', '1358', '(-12)'],
    ['Won', '1370', '(+30)'],
  ])
  const own = standingOf(player).self
  const battle = { attacker: own, receiver: own, dan: 99, score: 0, add: 0, win: false, time: 1 }
  player.send('Brannocks.MsgBrannocksLogRsp', { logList: [battle] })
  await sees('Mirror match', '(+0)')
  const robot = { ...battle, receiver: { ...own, robotPoolId: 1 } }
  player.send('Brannocks.MsgBrannocksLogRsp', { logList: [robot] })
  await sees(robotName(1))
  await seesNo('Mirror match')
  await tap('ndCloseBtn')
  await tap('Tiers')
  await until(() => count('spName') === 6)
  await picture('tiers')
})

test('a new trainer has no place, no teams and no reward', async () => {
  await play('new')
  await show('brannockTrial_sys')
  await sees(/^Unranked · /)
  await tap('Rewards')
  await sees(inside('txtPlace', 'Unranked'))
  await picture('no reward')
  expect([texts('prize'), isDue()]).toEqual([[], false])
})

test.skipIf(process.env.NO_BACK)(
  'a claim whose answer is lost shows as claimed after the reconnection',
  async () => {
    await openTrial()
    await tap('Rewards')
    spoil(CLAIM, 'unanswered')
    await tap('Claim')
    await reconnect()
    await sees('Your rank this season')
    // The client asked again by itself, and the world had nothing left to give.
    expect([heard('System.MsgError').length, tips()]).toEqual([1, []])
    await tap('ndCloseBtn')
    player.refuse()
    await told('That isn’t possible right now')
  },
)
