import { expect, onTestFinished, test, vi } from 'vitest'
import { offered } from '../../sandbox/feature'
import { addCount, countOf } from '../../sandbox/features/item/counts'
import { charge, give, held } from '../../sandbox/features/item/goods'
import { DIAMONDS, rewards } from '../../sandbox/rewards'
import { Config } from '../../src/tables'
import {
  answer,
  asked,
  heard,
  picture,
  play,
  player,
  reconnect,
  seconds,
  sees,
  seesNo,
  show,
  slow,
  spoil,
  tap,
  told,
  until,
} from '../play'

const BUY = 'Count.MsgCountBuyReq'
const [RACE, BOSS] = ['Bicycle.MsgRunDataReq', 'CrossBoss.MsgBattleBossReq'] as const
const GROUPS = { 'Bicycle race': 39, 'Cross-server boss': 51, 'Bounty boss': 53 }

async function offer(mode: keyof typeof GROUPS, { bought = 0, used = true, diamonds = 1000 } = {}) {
  await play('veteran', {
    prepare(player) {
      const count = countOf(player, GROUPS[mode])
      count.buy = bought
      if (used) addCount(player, GROUPS[mode], -count.today)
      charge(player, rewards([DIAMONDS, held(player, DIAMONDS)]))
      give(player, DIAMONDS, diamonds)
    },
  })
  await show('kit_gallery', { shelf: 'attempts' })
  await tap(mode)
}

test.each([
  ['Bicycle race', 0, [1, 0]],
  ['Cross-server boss', 1, [0, 1]],
  ['Bounty boss', 0, [0, 0]],
  ['Bounty boss', 3, [0, 0]],
] as const)(
  '%s, after %i purchases: the price shown is paid once, and the attempt begins',
  async (mode, bought, begun) => {
    await offer(mode, { bought })
    const { prices = [] } = offered('counts')[GROUPS[mode]]!
    const price = prices[bought] ?? prices.at(-1)!
    await sees(`Buy one more attempt for ${price} diamonds?`)
    await picture(mode)
    const before = [asked(RACE).length, asked(BOSS).length]
    if (begun[0]) spoil(RACE, 'lost')
    if (begun[1]) spoil(BOSS, 'lost')
    spoil(BUY, 'late')
    await tap('Buy')
    await seconds(1)
    await tap('Buy')
    await answer()
    await seesNo('Buy an attempt')
    expect([held(player, DIAMONDS), countOf(player, GROUPS[mode]).today]).toEqual([1000 - price, 1])
    expect([asked(RACE).length - before[0]!, asked(BOSS).length - before[1]!]).toEqual(begun)
  },
)

test('prices that the table has as text are shown', async () => {
  await play('veteran')
  const row = Config('consume')![42]!
  const { consumeDefs } = row
  onTestFinished(() => void Object.assign(row, { consumeDefs }))
  Object.assign(row, { consumeDefs: [consumeDefs].flat().map((tier) => JSON.stringify(tier)) })
  await offer('Bicycle race', { bought: 1 })
  await sees(`Buy one more attempt for ${offered('counts')[39]!.prices![1]} diamonds?`)
})

test('the late purchase of one mode begins nothing in the window of another', async () => {
  await offer('Cross-server boss')
  const before = asked(RACE).length
  slow(5)
  await tap('Buy')
  await tap('Cancel')
  await tap('Bicycle race')
  await until(() => heard('Count.MsgCountBuyRsp').length > 0)
  await sees('Buy an attempt')
  expect(asked(RACE)).toHaveLength(before)
  spoil(RACE, 'lost')
  await tap('Buy')
  await until(() => asked(RACE).length > before)
  expect(countOf(player, 39).buy).toBe(1)
})

test('a purchase whose count is told of after its answer begins one attempt, and is not made again', async () => {
  await offer('Bicycle race')
  const { send } = player
  const late: Parameters<typeof send>[] = []
  const sending = vi.spyOn(player, 'send').mockImplementation((...told) => {
    if (told[0] === 'Count.MsgCountUpdate') return void late.push(told)
    send.apply(player, told)
    for (const news of late.splice(0)) send.apply(player, news)
  })
  onTestFinished(() => sending.mockRestore())
  await tap('Buy')
  await seesNo('Buy an attempt')
  expect([asked(RACE).length, countOf(player, 39).buy]).toEqual([1, 1])
})

test.each([
  ['Not enough diamonds', { diamonds: 1 }],
  ['You still have all your attempts', { used: false }],
  ['No purchases left today', { bought: 4 }],
])('it closes with "%s"', async (why, start) => {
  await offer('Bounty boss', start)
  await tap('Buy')
  await told(why)
  await seesNo('Buy an attempt')
  expect(asked(BUY)).toEqual([])
})

test('after an error or a no it stays, and asks again', async () => {
  await offer('Bounty boss')
  spoil(BUY, 'refused')
  await tap('Buy')
  spoil(BUY, 'lost')
  await tap('Buy')
  player.send('Count.MsgCountBuyRsp', { result: false })
  await told('No purchases left today')
  await tap('Buy')
  await seesNo('Buy an attempt')
  expect(countOf(player, 53).today).toBe(1)
})

test.each(['unanswered', 'lost'] as const)(
  'after a purchase that is %s and a reconnection, it stays only if nothing was bought',
  async (mishap) => {
    await offer('Bicycle race')
    spoil(BUY, mishap)
    await tap('Buy')
    await reconnect()
    if (mishap === 'lost') await tap('Buy')
    await seesNo('Buy an attempt')
    expect(countOf(player, 39).buy).toBe(1)
  },
)

test('a doubled answer begins one attempt', async () => {
  await offer('Bicycle race')
  spoil(BUY, 'doubled')
  await tap('Buy')
  await seesNo('Buy an attempt')
  expect(asked(RACE)).toHaveLength(1)
})
