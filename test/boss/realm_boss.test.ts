import { expect, test } from 'vitest'
import { foughtToday, REALM_RAID, realmRaid } from '../../sandbox/features/boss/realm_boss'
import { addCount, countOf } from '../../sandbox/features/item/counts'
import type { Player } from '../../sandbox/player'
import { zqx } from '../../src/zqx'
import { lit } from '../activity/events'
import {
  answer,
  asked,
  closeAll,
  count,
  entries,
  heard,
  nodeOf,
  nth,
  open,
  picture,
  play,
  player,
  scrollTo,
  seconds,
  sees,
  seesNo,
  setClock,
  slow,
  spoil,
  tap,
  tapOutside,
  told,
  until,
  views,
} from '../play'
import { fightItOut } from './fights'

const [FIGHT, TAKE] = ['CrossBoss.MsgBattleBossReq', 'CrossBoss.MsgGetCountRwdReq'] as const
const { fights, maxHp } = REALM_RAID
const hasRedPoint = () => lit('getBossCrossServerRedPoint')
const showsHealth = () => until(new RegExp(`^${realmRaid().hp} / ${maxHp} `), 11)

async function boss(time: string, prepare: (player: Player) => unknown = () => {}) {
  await play('veteran')
  await setClock(3, time)
  prepare(player)
  await open(260)
  await showsHealth()
}

test('a bought fight wounds the boss and earns a chest', async () => {
  await play('veteran')
  await setClock(3, '12:30')
  addCount(player, fights, -3)
  await tap('Adventure')
  await tap('Limited')
  await scrollTo('Realm boss')
  await tap('Realm boss')
  await showsHealth()
  await picture('boss')
  const { hp } = realmRaid()
  await tap('btnAttack')
  await tap('Buy')
  await fightItOut()
  await showsHealth()
  expect(realmRaid().hp).toBeLessThan(hp)
  expect([hasRedPoint(), count('ndRed')]).toEqual([true, 1])
  await picture('after the fight')

  await tap('Chests')
  await sees('1/5')
  await picture('chests')
  spoil(TAKE, 'refused')
  await tap('Claim')
  await seconds(1)
  await tap('Claim', { times: 2 })
  await until('Claimed')
  expect(asked(TAKE)).toEqual([{ pos: 1 }, { pos: 1 }])
  expect([hasRedPoint(), count('ndRed')]).toEqual([false, 0])
})

test('while a bought fight is on its way no other is asked for', async () => {
  await boss('12:30', (player) => addCount(player, fights, -3))
  await tap('btnAttack')
  slow(4)
  await tap('Buy')
  await until(() => asked(FIGHT).length === 1)
  await open(31)
  await until(() => views().includes('main_battle_sys'))
  expect(asked('MainPass.MsgMainPassFightReq')).toEqual([])
})

test('another ranking’s answer leaves the boss’s as it is', async () => {
  await boss('12:30')
  const entry = { roleId: 5, name: 'Ada', head: 1, sex: 1, lv: 1, rankValue: [70] }
  player.send('RankList.MsgGetRankListRsp', { type: 132, list: [entry] })
  player.send('RankList.MsgGetRankListRsp', { type: 101, list: [{ ...entry, name: 'Bo' }] })
  await seconds(1)
  await sees('Ada')
})

test('an empty place in the leader’s team is no creature', async () => {
  await boss('12:30')
  const header = heard('CrossBoss.MsgGetClientDataRsp').at(-1)!
  const { info } = header.clientNmberOneData!
  const nobody = { ...info[0]!, uid: 0, id: 0, cultureAttr: [] }
  player.send('CrossBoss.MsgGetClientDataRsp', { ...header, clientNmberOneData: { info: [nobody, ...info] } })
  await seconds(1)
  expect(entries('team')).toBe(info.length)
})

test('the chests stand at their share of the track, and the first that is ready is chosen', async () => {
  await boss('12:30', (player) => Object.assign(foughtToday(player), { count: 2 }))
  await tap('Chests')
  await sees('2/5')
  const [one, , three, five] = [0, 1, 2, 3].map((at) => nodeOf(nth('chest', at)).parent!.parent!.x)
  expect([one! / five!, three! / five!]).toEqual([expect.closeTo(0.2), expect.closeTo(0.6)])
  await tap(nth('chest', 3))
  await tap('Not yet')
  await told('Fight the boss more often to open this chest')
  await tap(nth('chest', 1))
  await tap('Claim')
  await until('Claimed')
  expect(asked(TAKE)).toEqual([{ pos: 2 }])
  await tap(nth('chest', 0))
  spoil(TAKE, 'late')
  await tap('Claim')
  await tapOutside()
  await answer()
  await until(() => !hasRedPoint())
})

test.each([
  ['17:00', 'The boss isn’t here yet', () => {}],
  ['22:30', 'The boss has left for today', () => {}],
  ['12:30', 'The boss is already beaten', (player: Player) => realmRaid().damage.set(player, maxHp)],
  [
    '12:30',
    'No purchases left today',
    (player: Player) => {
      countOf(player, fights).buy = 3
      addCount(player, fights, -3)
    },
  ],
])('at %s the attack is refused: %s', async (time, why, prepare) => {
  await boss(time, prepare)
  await tap('btnAttack')
  await told(why)
  expect(asked(FIGHT)).toEqual([])
})

test.each([
  ['13:59', 'The boss isn’t here yet', () => until(() => zqx.CodeBase.getPreSeconds() >= 14 * 3600, 60)],
  ['12:30', 'The boss is already beaten', () => realmRaid().damage.set(player, maxHp) && seconds(11)],
])('a fight on offer since %s is no longer sold once it can’t be had: %s', async (time, why, change) => {
  await boss(time, (player) => addCount(player, fights, -3))
  await tap('btnAttack')
  await sees('Buy')
  await change()
  await tap('Buy')
  await told(why)
  await seesNo('Buy')
  expect(asked('Count.MsgCountBuyReq')).toEqual([])
})

test('left open, it follows the hours and the health; closed, it asks no more', async () => {
  await boss('17:59')
  await sees('The boss isn’t here yet')
  await seconds(63)
  await seesNo('The boss isn’t here yet')
  await sees(/^Time left: 0?3:59/)
  realmRaid().damage.set(player, realmRaid().hp - Math.round(0.12399 * maxHp))
  await showsHealth()
  await sees(/\(12\.3%\)$/)
  await tap('btnPrizes')
  await sees('2-3', '4-10')
  await closeAll()
  const polls = asked('CrossBoss.MsgGetHpReq').length
  await seconds(25)
  expect(asked('CrossBoss.MsgGetHpReq')).toHaveLength(polls)
})

test('without a limit on fights none is sold', async () => {
  await boss('12:30', (player) => {
    countOf(player, fights).today = -1
    addCount(player, fights, 0)
  })
  await seesNo(/Attempts left/)
  await tap('btnAttack')
  await until(() => asked(FIGHT).length === 1)
})
