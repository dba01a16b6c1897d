import { test } from 'vitest'
import { addCount } from '../../sandbox/features/item/counts'
import { open, play, player, reconnect, sees } from '../play'

const [ADVENTURE, GYMS] = [85, 154]

test.each<[string, number | undefined, number, string, string]>([
  ['the exploration points on the main screen', undefined, 7, '30/30', '29/30'],
  ['the uses on a mode’s card', ADVENTURE, 22, '3/3', '2/3'],
  ['the attempts at gyms', GYMS, 27, 'Attempts: 3', 'Attempts: 2'],
])('%s are those of the world after a broken line', async (_, way, group, before, after) => {
  await play('veteran')
  if (way) await open(way)
  await sees(before)
  await reconnect(() => addCount(player, group, -1))
  await sees(after)
})

test('a whole answer that the server sends unasked is shown as well', async () => {
  await play('veteran')
  await sees('30/30')
  player.send('Count.MsgAllCountRsp', { data: [{ type: 7, today: 12, todayall: 30, buy: 0 }] })
  await sees('12/30')
})
