import { expect, test } from 'vitest'
import { DAY } from '../../sandbox/clock'
import { did } from '../../sandbox/deeds'
import { offered } from '../../sandbox/feature'
import { placeIn } from '../../sandbox/features/rank/ranks'
import { changeRole } from '../../sandbox/features/role/role'
import { amountsOf } from '../../sandbox/rewards'
import { heard, play, player, seconds, skip } from '../play'

const [LEVEL_RACE, TOP_TEN] = [10352, 10351]

test('when events end, the winner finds in the mail what each of them promised for the place', async () => {
  await play('new')
  changeRole(player, { lv: 99 })
  did(player, 'spent', 1_000_000)
  expect(placeIn(135, player)).toBe(1)
  await skip(10 * DAY)
  await seconds(1)
  const letters = heard('Mail.MsgMailUpdate').flatMap(({ list }) => list.map(({ mail }) => mail.attach))
  for (const [event, winnersRow] of [
    [LEVEL_RACE, 0],
    [TOP_TEN, 2],
  ] as const) {
    const prize = amountsOf(offered('activities')[event]!.rows[winnersRow]!.reward)
    expect(letters.filter((attach) => JSON.stringify(attach) === JSON.stringify(prize))).toHaveLength(1)
  }
})
