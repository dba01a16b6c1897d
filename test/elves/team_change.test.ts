import { expect, test } from 'vitest'
import { elvesFlags } from '../../src/view/elves/events'
import { asked, drag, open, play, sees, spoil } from '../play'

const CREATURES_WAY = 21
const REPLACE = 'CardTeam.MsgReplaceCardReq'

test('a refused change of the team locks nothing', async () => {
  await play('veteran')
  await open(CREATURES_WAY, { open: 2 })
  await sees('cell0')
  spoil(REPLACE, 'refused')
  await drag('cell0', 'area0')
  expect([asked(REPLACE).length, elvesFlags.isCardTeam]).toEqual([1, false])
  await drag('cell0', 'area0')
  expect(asked(REPLACE)).toHaveLength(2)
})
