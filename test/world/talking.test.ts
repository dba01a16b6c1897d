import { expect, test } from 'vitest'
import { globals } from '../../src/global'
import { inClient, npc, play, seconds, sees, seesNo, show, tap, views } from '../play'

const POSTWOMAN = 8

test('a walk that ends beneath a pop-up starts no talk, and the next one does', async () => {
  await play('veteran')
  await inClient((zqx, id) => zqx.SceneMgr.selectNPC(id), POSTWOMAN)
  await show('common_share_sys')
  await seconds(15)
  expect(globals.SHOWMASK).toBe(false)
  await tap('ndCloseBtn')
  await seesNo('ndTalk')
  expect(views()).toEqual([])
  await tap(npc(POSTWOMAN))
  await sees('ndTalk')
})
