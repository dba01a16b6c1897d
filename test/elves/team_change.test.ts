import { expect, test, vi } from 'vitest'
import { teamsOf } from '../../sandbox/features/formation/teams'
import { give } from '../../sandbox/features/item/goods'
import { changeRole } from '../../sandbox/features/role/role'
import { asked, drag, inside, nodeOf, open, play, player, sees, slow, spoil, told } from '../play'

const CREATURES_WAY = 21
const REPLACE = 'CardTeam.MsgReplaceCardReq'

test('a refused change of the team locks nothing', async () => {
  await play('veteran')
  await open(CREATURES_WAY, { open: 2 })
  await sees('cell0')
  spoil(REPLACE, 'refused')
  await drag('cell0', 'area0')
  expect(asked(REPLACE)).toHaveLength(1)
  await drag('cell0', 'area0')
  expect(asked(REPLACE)).toHaveLength(2)
})

test('a second change goes out before the first is answered, but nobody is moved twice', async () => {
  await play('veteran')
  await open(CREATURES_WAY, { open: 2 })
  await sees('cell0')
  slow(5)
  await drag('cell0', 'area1')
  await drag('cell0', 'area1')
  await told('Not so fast')
  await drag('cell2', 'area2')
  expect(asked(REPLACE).map(({ taruid }) => taruid)).toEqual([2, 3])
})

test('a creature that may not join the team shakes its head', async () => {
  await play('veteran')
  await open(CREATURES_WAY, { open: 2 })
  await sees(inside('cell6', 'Blazefox'))
  const shakes = vi.spyOn(nodeOf('cell6'), 'runAction')
  await drag('cell6', 'area1')
  await told('One of its kind is already on a team')
  expect(shakes).toHaveBeenCalledOnce()
})

test('creatures that a trainer wins take the open places of the team, one of a kind and no more', async () => {
  await play('new')
  changeRole(player, { lv: 9 })
  give(player, 1041, 2)
  expect(teamsOf(player)[0]!.info).toHaveLength(2)
  for (const species of [1031, 1021]) give(player, species, 1)
  expect(teamsOf(player)[0]!.info).toHaveLength(3)
})
