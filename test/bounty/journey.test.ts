import { expect, test, vi } from 'vitest'
import { DAY, HOUR } from '../../sandbox/clock'
import { TOKEN } from '../../sandbox/features/bounty/bosses'
import { bountyOf, FIGHTS } from '../../sandbox/features/bounty/fights'
import { addCount, countOf } from '../../sandbox/features/item/counts'
import { give, held } from '../../sandbox/features/item/goods'
import { changeRole } from '../../sandbox/features/role/role'
import { shopOf } from '../../sandbox/features/shop/mall'
import type { Player } from '../../sandbox/player'
import { DIAMONDS } from '../../sandbox/rewards'
import { zqx } from '../../src/zqx'
import { lit } from '../activity/events'
import {
  answer,
  asked,
  cell,
  count,
  entries,
  inClient,
  inside,
  open,
  picture,
  play,
  player,
  scrollTo,
  seconds,
  sees,
  seesNo,
  skip,
  spoil,
  tap,
  textOf,
  told,
  until,
  views,
} from '../play'

const REFRESH = 'Activity.MsgActBountyBossRefreshReq'
const FIGHT = 'Activity.MsgActBountyBossBattleReq'
const BUY = 'Mall.MsgBuyMallItemReq'

async function bounty(prepare: (player: Player) => unknown = () => {}, deviceAhead = 0) {
  await play('veteran', { prepare, deviceAhead })
  await open(276)
  await sees('Old Rockjaw')
}

async function fight() {
  await tap('Fight', { times: 2 })
  await tap('Auto')
  await until(/^(Victory!|Defeat)$/, 600)
  await until(() => !views().includes('main_battle_sys'))
}

test('a fight wounds the boss and earns points, a reward, and an attempt can be bought', async () => {
  await play('veteran')
  await scrollTo('Bounty boss')
  await tap('Bounty boss')
  await sees('Old Rockjaw', '100%', 'Attempts: 3 / 3', 'My points: 0')
  await seesNo('ndRed', 'dot0')
  await picture('the boss')
  await fight()
  await sees('Attempts: 2 / 3', 'My points: 125', 'dot0', inside('btnRewards', 'ndRed'))
  expect(asked(FIGHT)).toHaveLength(1)
  expect(bountyOf(player).boss.hp).toBeLessThan(10000)
  expect(textOf('txtHealth')).toBe(`${Math.floor(bountyOf(player).boss.hp / 100)}%`)

  await tap('btnMore')
  await tap('Buy')
  await sees('Attempts: 3 / 3')

  await tap('btnRewards')
  await sees('( 1 / 1 )', '( 1 / 5 )')
  await picture('rewards for fights')
  await tap('Claim')
  await sees('Claimed')
  await seesNo('dot0', inside('btnRewards', 'ndRed'))
})

test('the boss that is known from the login is there before the answer', async () => {
  await play('veteran')
  spoil('Activity.MsgActBountyBossReq', 'late')
  await open(276)
  await sees('Old Rockjaw', 'Attempts: 3 / 3')
  await answer()
  await sees('Old Rockjaw')
})

test('a boss without health is replaced', async () => {
  await bounty((player) => Object.assign(bountyOf(player).boss, { hp: 1 }))
  await sees('0%')
  await fight()
  await sees('100%')
  await seesNo('Old Rockjaw')
})

test('by the server’s clock the first refresh is free and the next costs; a refusal locks nothing', async () => {
  await bounty(undefined, 5 * HOUR)
  const diamonds = held(player, DIAMONDS)
  await sees('This one’s free')
  spoil(REFRESH, 'refused')
  await tap('New boss')
  spoil(REFRESH, 'late')
  await tap('New boss')
  await tap('New boss')
  await answer()
  await sees(/^Free in 0[12]:/, inside('btnRefresh', '50'))
  await seesNo('Old Rockjaw')
  await picture('another boss')
  expect([asked(REFRESH).length, held(player, DIAMONDS)]).toEqual([2, diamonds])
  await tap('New boss')
  await until(() => held(player, DIAMONDS) === diamonds - 50)
  await skip(2 * HOUR)
  await sees('This one’s free')
})

test('without attempts and purchases nothing is asked', async () => {
  await bounty((player) => {
    countOf(player, FIGHTS).buy = 4
    addCount(player, FIGHTS, -3)
  })
  await tap('Fight')
  await told('No attempts left today')
  await tap('btnMore')
  await told('No purchases left today')
  expect([asked(FIGHT), views().at(-1)]).toEqual([[], 'offerBoss_pop'])
})

test('the shop sells while tokens last, tells only what was paid, and its red points follow', async () => {
  await bounty()
  await sees('dot1')
  expect(lit('getOfferBossRedPoint')).toBe(true)
  await tap(inside('tab1', 'Shop'))
  await sees('Meadow ticket')
  await picture('the shop')
  await tap(inside(cell('goods', 2), 'Buy'))
  await told('Not enough bounty tokens')
  spoil(BUY, 'refused')
  await tap(inside(cell('goods', 0), 'Buy'))
  await told('That isn’t possible right now')
  await tap(inside(cell('goods', 1), 'Buy'), { times: 2 })
  await sees(inside(cell('goods', 1), 'Left: 4'))
  await sees(inside('main_consume_tips', /40/))
  expect(count(inside('main_consume_tips', /20/))).toBe(0)
  await seesNo('dot1')
  expect([held(player, TOKEN), lit('getOfferBossRedPoint')]).toEqual([10, false])
  // The answer replaces what the other shops' red points read.
  const lists = asked('Mall.MsgMallBuyInfoListReq')
  expect(lists.at(-1)?.type).toEqual(expect.arrayContaining([16, 22, 24]))
})

test('a good with a limit for the day alone is sold', async () => {
  await bounty((player) => give(player, TOKEN, 1000))
  await tap(inside('tab1', 'Shop'))
  await sees('Meadow ticket')
  const { list, ...shop } = shopOf(player, 24)
  player.send('Mall.MsgMallBuyInfoRsp', {
    shop: { ...shop, list: list.map((good) => ({ ...good, dayNum: 5, buyNum: -1 })) },
  })
  await sees(inside(cell('goods', 1), 'Left: 5'))
  await tap(inside(cell('goods', 1), 'Buy'))
  await until(() => asked(BUY).length > 0)
})

test('a good runs out; another shop’s answer and the boss’s leave the page as it is', async () => {
  await bounty((player) => give(player, TOKEN, 1000))
  await tap(inside('tab1', 'Shop'))
  await sees('Meadow ticket')
  player.send('Mall.MsgMallBuyInfoRsp', { shop: shopOf(player, 22) })
  player.send('Activity.MsgActBountyBossRsp', { data: bountyOf(player), rwdStatus: [] })
  await seconds(1)
  expect(entries('goods')).toBe(6)
  await seesNo('Old Rockjaw')
  await sees('dot1')
  await scrollTo('Left: 1')
  await tap(inside(cell('goods', 5), 'Buy'))
  await sees('Left: 0')
  await seconds(3)
  await tap(inside(cell('goods', 5), 'Buy'))
  await told('None left for now')
})

test.each([
  [0, 'Rank: Unranked'],
  [1400, 'Rank: 2'],
])('with %i points the ranking says "%s"', async (score, rank) => {
  await bounty((player) => Object.assign(bountyOf(player), { score }))
  await tap(inside('tab2', 'Rankings'))
  await sees(`My points: ${score}`, rank, 'Points: 1500')
  await picture('the ranking')
  expect(entries('places')).toBe(10)
  await scrollTo('--None--')
})

test('prizes that come after the ranking are added to it', async () => {
  await bounty()
  const active = zqx.DataMgr.getDataInst('Active')
  const rows = vi.spyOn(active, 'getActCacheCfgsById').mockReturnValue({ result: false, msg: '' })
  await tap(inside('tab2', 'Rankings'))
  await sees(inside(cell('places', 0), '1500'))
  await seesNo(inside(cell('places', 0), 'rewards'))
  rows.mockRestore()
  await inClient((zqx) => zqx.DataMgr.getDataInst('Active').updateAct())
  await sees(inside(cell('places', 0), 'rewards'), 'Points: 1500')
})

test('at the event’s end every view closes, and the ranked get their prize', async () => {
  await bounty((player) => Object.assign(bountyOf(player), { score: 9000 }))
  await skip(9 * DAY)
  await sees('Old Rockjaw')
  await skip(DAY)
  await until(() => !views().includes('offerBoss_pop'))
  await tap('Mail')
  await sees(/Your ranking prize/)
})

test('a young trainer without tokens earns a fight’s points and tokens', async () => {
  await play('new', { prepare: (player) => changeRole(player, { lv: 20 }) })
  await open(276)
  await sees('Old Rockjaw')
  await seesNo('dot1')
  await fight()
  await sees('My points: 125')
  expect(held(player, TOKEN)).toBe(25)
})
