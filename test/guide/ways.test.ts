import { expect, test } from 'vitest'
import { Guide } from '../../sandbox/features/guide/ids'
import { changeRole } from '../../sandbox/features/role/role'
import { FirstTask } from '../../sandbox/features/tasks/journey'
import { markDone } from '../../sandbox/features/tasks/tasks'
import type { Player } from '../../sandbox/player'
import { enter, player, reconnect, seconds, sees, spoil, tap, until } from '../play'
import { finishedOf, followHand, hear, playWith } from './following'

const [FIELD, CITY] = [10001, 20001]

const before = (task: number) => (player: Player) => {
  changeRole(player, { lv: 3, lastfield: FIELD })
  for (const id of Object.values(FirstTask)) if (id < task) markDone(player, id)
}

async function fightTheStage() {
  await followHand('Fight')
  await until('Auto')
}

test('the hand stays until the player is in the field', async () => {
  await playWith([Guide.firstStage], before(FirstTask.meadows))
  spoil('Scene.MsgEnterSceneReq', 'refused')
  await followHand(/roam the meadows/)
  await seconds(5)
  await followHand(/roam the meadows/)
  await hear(/from stage to stage/)
})

test('the hand on the full bar is still there when a new connection has filled that anew', async () => {
  await playWith([], before(FirstTask.fiveStages))
  await enter(FIELD)
  await tap('Pass stage 5')
  await until('ndFinger', 20)
  await reconnect()
  await seconds(10)
  await followHand()
  await fightTheStage()
})

test.each([
  ['lesson', [Guide.firstStage]],
  ['task', []],
])('who has left the way of a %s is shown it again by a tap on the task', async (_, guides) => {
  await playWith(guides, before(FirstTask.stage))
  if (!guides.length) await tap('Pass stage 1')
  await followHand(/roam the meadows/)
  await hear(/from stage to stage/)
  await sees(/It’s full/)
  await enter(CITY)
  await tap('Pass stage 1')
  await followHand(/roam the meadows/)
  await hear(/from stage to stage/)
  await followHand(/It’s full/)
  await fightTheStage()
  expect(finishedOf(player)).toContain(Guide.firstStage)
})
