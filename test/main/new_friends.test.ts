/*
 * Gives a player two creatures in separate rewards and checks that their windows come one at a
 * time, in the order given.
 */
import { expect, test } from 'vitest'
import { reward } from '../../sandbox/features/item/goods'
import { rewards } from '../../sandbox/rewards'
import { inside, play, player, seconds, tapOutside, until, views } from '../play'

test('two creatures that come at once are met one after the other', async () => {
  await play('veteran')
  reward(player, rewards([1041, 1], [2, 100]))
  reward(player, rewards([1071, 1]))
  for (const name of ['Sparkhop', 'Glimmoth']) {
    await until(inside('common_reward_sys', name))
    await seconds(2)
    await tapOutside()
  }
  // Time enough for a further window to appear, if one were still waiting.
  await seconds(2)
  expect(views()).not.toContain('common_reward_sys')
})
