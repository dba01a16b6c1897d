import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { assets, loop, pretendHost } from '#engine'
import { settings } from '../../src/config'
import { FileUsers } from '../../src/core/file_users'
import { GameResMgr } from '../../src/mgrs/res_mgr'
import { sdkMgr } from '../../src/mgrs/sdk_mgr'
import { zqx } from '../../src/zqx'
import { useManagers } from '../core/world'

/** Files on their way, by address; a test lets them arrive. */
const coming = new Map<string, (file: object | Error) => void>()
const freed: string[] = []

assets.handle(
  ['.thing'],
  (address) =>
    new Promise((arrive, fail) => {
      coming.set(address, (file) => (file instanceof Error ? fail(file) : arrive(file)))
    }),
)

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['Date'] })
  zqx.CountMgr = new FileUsers()
  zqx.ResMgr = new GameResMgr()
  freed.length = 0
})
afterEach(() => {
  pretendHost()
  vi.useRealTimers()
})

async function arrive(address: string, file: object | Error = { release: () => freed.push(address) }) {
  await vi.waitFor(() => coming.get(address)!(file))
  coming.delete(address)
  await new Promise((turn) => setTimeout(turn))
}

/** Lets the time pass in which everything idle is looked through. */
function sweep() {
  vi.setSystemTime(Date.now() + 6000)
  loop.step(6)
}

it('frees a file once its last user has gone, and not while it is asked for again', async () => {
  const address = 'shared.thing'
  zqx.ResMgr.load(address, () => {})
  zqx.ResMgr.load(address, () => {})
  await arrive(address)
  zqx.ResMgr.release(address)
  sweep()
  zqx.ResMgr.release(address)
  zqx.ResMgr.load(address, () => {})
  sweep()
  expect(freed).toEqual([])
  zqx.ResMgr.release(address)
  sweep()
  expect(freed).toEqual([address])
})

it('frees a file that comes when nobody wants it any more', async () => {
  zqx.ResMgr.load('late.thing', () => {})
  zqx.ResMgr.release('late.thing')
  sweep()
  await arrive('late.thing')
  sweep()
  expect(freed).toEqual(['late.thing'])
})

it('counts no user for a load that failed', async () => {
  const answer = vi.fn()
  zqx.ResMgr.load('lost.thing', answer)
  await arrive('lost.thing', new Error('gone'))
  expect(answer).toHaveBeenCalledWith(new Error('gone'), undefined)
  zqx.ResMgr.load('lost.thing', answer)
  await arrive('lost.thing')
  zqx.ResMgr.release('lost.thing')
  sweep()
  expect(freed).toEqual(['lost.thing'])
})

it('lets an app fetch what its folder lacks, and gives up what nobody waits for', async () => {
  const asked: [name: string, argument?: string][] = []
  const callStatic = (name: string, _signature: string, argument?: string) => {
    asked.push([name, argument])
    return name === 'isNewFile:' ? false : undefined
  }
  pretendHost({ bridge: { callStatic }, system: 'iOS' })
  useManagers({ SdkMgr: sdkMgr })
  settings.RES_DIR = '/res'
  const address = 'http://server/res/art/a.thing'
  const local = 'GameRes/art/a.thing'
  const [first, second] = [vi.fn(), vi.fn()]

  zqx.ResMgr.load(address, first)
  zqx.ResMgr.release(address)
  zqx.ResMgr.load(address, second)
  const ids = asked.flatMap(([name, text]) => (name === 'downloadFile:' ? JSON.parse(text!).funcId : []))
  expect(asked).toContainEqual(['stopDownload:', local])
  const { LoadNativeCall } = globalThis as { LoadNativeCall?(id: string): void }
  for (const id of ids) LoadNativeCall!(id)
  await arrive(local)
  expect([ids.length, first.mock.calls.length, second.mock.calls.length]).toEqual([2, 0, 1])
})
