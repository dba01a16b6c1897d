import { expect, test } from 'vitest'
import { give } from '../../sandbox/features/item/goods'
import { playBeginner, tapButton, turnTo } from '../activity/events'
import { asked, inside, open, play, player, scrollTo, seconds, slow, tap, type } from '../play'

const HAMMER = 'Activity.MsgBuyGoldenHarmmerReq'
const inWindow = inside('hitGoldEgg_buyItem_pop', 'Buy')

async function buyHammers(count = 1) {
  await tap('hammers')
  if (count > 1) await type('amount', `${count}`)
  await tap(inWindow)
}

/** Windows that pay and close at once. */
const PURCHASES = {
  hammers: {
    request: HAMMER,
    reach: () => play('veteran').then(() => tapButton('Draws')),
    pay: () => buyHammers(),
  },
  'bingo balls': {
    request: 'Activity.MsgBuyActBingoDrawItemReq',
    async reach() {
      await playBeginner()
      give(player, 1, 1000)
      await tapButton('Draws')
      await turnTo('Bingo')
    },
    pay: () => tap('btnBuy').then(() => tap(inWindow)),
  },
  'flip tickets': {
    // Each login asks for the board by the same message.
    request: 'Activity.MsgActFlipPokerReq',
    reach: () => play('veteran').then(() => open(341)),
    pay: () => tap('flipItems').then(() => tap('Buy')),
  },
} as const

test.each(Object.keys(PURCHASES) as (keyof typeof PURCHASES)[])(
  '%s: a window that is opened anew on a slow line pays once, and after the answer again',
  async (name) => {
    const { request, reach, pay } = PURCHASES[name]
    await reach()
    await seconds(1)
    const before = asked(request).length
    slow(6, { order: 'beats' })
    await pay()
    await pay()
    expect(asked(request)).toHaveLength(before + 1)
    await seconds(8)
    await pay()
    expect(asked(request)).toHaveLength(before + 2)
  },
)

test('two different purchases go out side by side', async () => {
  await play('veteran')
  await scrollTo('Draws')
  await tap('Draws')
  slow(6)
  for (const count of [1, 2]) await buyHammers(count)
  expect(asked(HAMMER).map(({ count }) => count)).toEqual([1, 2])
})
