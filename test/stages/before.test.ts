import { expect, test } from 'vitest'
import { passStages } from '../../sandbox/features/stages/stages'
import { Figure } from '../../src/core/kit'
import { closeAll, nodeOf, open, picture, play, player, seconds, sees, seesNo } from '../play'

const NEXT_STAGE = 31

test('before a fight its place is seen, and a boss only where one waits', async () => {
  await play('new', { prepare: (player) => passStages(player, 1) })
  await open(NEXT_STAGE)
  await sees('Stage 2', 'trainer')
  await seesNo('ndBoss')
  await picture('an ordinary stage')
  await closeAll()
  passStages(player, 69)
  await seconds(0.2)
  await open(NEXT_STAGE)
  await sees('Stage 70', 'trainer', 'boss')
  expect(nodeOf('boss').getComponent(Figure)!.node.children).toHaveLength(1)
  await picture('a boss waits', 0.8)
})
