import { expect, test } from 'vitest'
import { roleOf } from '../../sandbox/features/role/role'
import { logIn } from '../sandbox/client'
import { enterGame, press, see } from './player'
import { trainer, useWorld } from './world'

const open = useWorld()

test('trainers meet in the city', { timeout: 120_000 }, async () => {
  const anna = trainer('anna')
  const page = await open('/?uid=anna')
  await enterGame(page)
  await see(page, '野外')
  const city = roleOf(anna).scene!

  trainer('bert')
  const bert = await logIn(new URL(page.url()).host, 'bert')
  bert.send('Scene.MsgEnterSceneReq', { sceneId: city.id })
  const arrived = await see(page, 'bert')
  bert.send('Scene.MsgUpdatePositionReq', { sceneId: city.id, x: city.x + 6, y: city.y })
  await expect.poll(() => see(page, 'bert'), { timeout: 15_000 }).not.toEqual(arrived)
})

test('the veteran comes through her pop-ups into the city', { timeout: 180_000 }, async () => {
  const page = await open('/?uid=veteran')
  await enterGame(page)
  await press(page, '邮件')
  expect(await see(page, '全部领取')).toBeDefined()
})
