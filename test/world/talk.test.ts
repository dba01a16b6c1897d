import { expect, test } from 'vitest'
import { FIRST_FIELD } from '../../src/global'
import { zqx } from '../../src/zqx'
import {
  enter,
  inClient,
  lift,
  npc,
  play,
  press,
  seconds,
  sees,
  seesNo,
  tap,
  told,
  until,
  views,
} from '../play'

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

test('nobody strolls off while somebody talks to them', async () => {
  await play('veteran')
  await enter(FIRST_FIELD)
  await until(npc(41), 120)
  await tap(npc(41))
  await until('ndTalk')
  const place = () => zqx.SceneMgr.getCurMap()!.getMainRoleGrid()
  const before = place()
  await seconds(8)
  expect(place()).toEqual(before)
})
