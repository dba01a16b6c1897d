import { expect, test } from 'vitest'
import { zqx } from '../../src/zqx'
import { inClient, lift, npc, play, press, sees, seesNo, tap, told, until, views } from '../play'

const POSTWOMAN = npc(8)

test('who has pressed the portrait before the talk began can use the trainer’s card', async () => {
  await play('new')
  await inClient((client) => client.SceneMgr.selectNPC(8))
  await press('spRoleHead')
  await until('ndTalk')
  await lift()
  await until(() => views().includes('role_detail_sys'))
  await seesNo('ndTalk')
  expect(zqx.ViewMgr.isShowMaskBtn()).toBe(false)
  await tap('ndCloseBtn')
  await tap(POSTWOMAN)
  await sees('ndTalk')
})

test.each([
  [1311301, 35],
  [2, 14],
  [1011701, 22],
])('who talks to %i hears that this opens at level %i', async (id, level) => {
  await play('new')
  await inClient((client, talker) => client.SceneMgr.selectNPC(talker), id)
  await until('ndTalk')
  await tap('maskPreNode')
  await told(`Unlocks at level ${level}`)
  expect(views()).toEqual([])
})
