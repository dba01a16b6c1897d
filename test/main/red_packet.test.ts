import { expect, test } from 'vitest'
import { held } from '../../sandbox/features/item/goods'
import { COINS } from '../../sandbox/rewards'
import { asked, command, count, picture, play, player, seconds, sees, seesNo, tap, views } from '../play'

const GRAB = 'RedPacket.MsgRobRedPacketReq'

test('a red packet is grabbed once, and the gain shows', async () => {
  await play('veteran')
  const coins = held(player, COINS)
  await command('redpacket')
  await seconds(4)
  await picture('it falls', 0)
  await tap('ndRedBag', { times: 2 })
  await sees('rtItemName')
  await seesNo('ndRedBag')
  expect(asked(GRAB)).toHaveLength(1)
  expect(held(player, COINS)).toBeGreaterThan(coins)
})

test('one packet falls at a time, lets taps pass, and goes by itself', async () => {
  await play('veteran')
  await command('redpacket')
  await seconds(1)
  await command('redpacket')
  await tap('ndFoldBtn')
  await seesNo('Shop')
  expect(count('ndRedBag')).toBe(1)
  await seconds(9.5)
  expect([views(), asked(GRAB)]).toEqual([[], []])
})
