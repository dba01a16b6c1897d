import { expect, test } from 'vitest'
import { assets } from '#engine'
import { settings } from '../../src/config'
import { mapFiles } from '../../src/map/map_base'
import { Config } from '../../src/tables'
import { zqx } from '../../src/zqx'
import {
  closeAll,
  enter,
  expectError,
  inClient,
  play,
  relogin,
  seconds,
  sees,
  seesNo,
  slow,
  spoilFetch,
  tap,
  tapOutside,
  tips,
  until,
  views,
} from '../play'
import { wire } from '../play/session'

const FIELD = 10001
const CITY = 20001
const MINE = 40001
const FAILED = 'Loading failed. Retry or reload the page'

test.each([
  ['agreeing', () => tap('OK')],
  ['a tap outside', tapOutside],
  ['whatever closes all windows', closeAll],
  [
    'another message',
    async () => {
      await inClient((client) => client.ViewMgr.showNetError())
      await tap('OK')
    },
  ],
])('a city whose map is refused is fetched again after %s, until it comes', async (_, goOn) => {
  await play('new', { offCamera: true })
  await enter(FIELD)
  expectError('cannot be shown')
  const [file] = mapFiles(Config('map')![CITY]!)
  assets.release(settings.RES_SERVER + file)
  spoilFetch(file!, { status: 404, times: 1 })

  await inClient((client) => client.SceneMgr.enterScene(20001))
  await sees(FAILED)
  await goOn()
  await until(() => zqx.SceneMgr.getCurMapId() === CITY)
  await seesNo(FAILED)
})

test('who waits in vain for a map comes back to the city', async () => {
  await play('veteran')
  expectError('cannot be shown')
  const [file] = mapFiles(Config('map')![MINE]!)
  assets.release(settings.RES_SERVER + file)
  spoilFetch(file!, { late: Infinity })
  await inClient((client) => client.SceneMgr.enterScene(40001))
  await until('loading_map_sys')
  await seconds(35)
  expect([zqx.SceneMgr.getCurMapId(), ...views()]).toEqual([CITY])
})

/** The field's map is gone, and the player sets out for it. */
async function setOut() {
  expectError('cannot be shown')
  const [file] = mapFiles(Config('map')![FIELD]!)
  spoilFetch(file!, { status: 404 })
  await inClient((client) => client.SceneMgr.enterScene(10001))
}

test('who sets out for a place whose map is gone reads so, back in the city', async () => {
  await play('veteran')
  await setOut()
  await sees(FAILED)
  expect(zqx.SceneMgr.getCurMapId()).toBe(CITY)
})

test('who has to log in again on the way back from there doesn’t read so in the city', async () => {
  await play('veteran')
  slow(1)
  await setOut()
  await until(() => wire.heard.some(({ name }) => name === 'Scene.MsgEnterSceneRsp'))
  wire.dead = true
  await seconds(45)
  wire.dead = false
  slow(0)
  await relogin()
  expect(tips()).not.toContain(FAILED)
})
