import { strToU8, zipSync } from 'fflate'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { assets } from '#engine'
import { settings } from '../../src/config'
import { FileUsers } from '../../src/core/file_users'
import { ZipArchive } from '../../src/lib/zip_archive'
import { getErrTxt } from '../../src/mgrs/code_base/texts'
import { GameResMgr } from '../../src/mgrs/res_mgr'
import { Config, setTableArchive } from '../../src/tables'
import { zqx } from '../../src/zqx'

const zip = (files: Record<string, string>, level: 0 | 6 = 6) =>
  zipSync(Object.fromEntries(Object.entries(files).map(([name, text]) => [name, strToU8(text)])), { level })

const TEXT = JSON.stringify({ 1: { name: '灯谷'.repeat(50) } })

it.each([0, 6] as const)('reads a file packed at level %d, wherever its bytes lie', (level) => {
  const bytes = zip({ 'a/item.json': TEXT, 'empty.json': '' }, level)
  const somewhere = new Uint8Array(bytes.length + 7)
  somewhere.set(bytes, 7)
  const archive = new ZipArchive(somewhere.subarray(7))
  expect(archive.names).toEqual(['a/item.json', 'empty.json'])
  expect([archive.text('a/item.json'), archive.text('empty.json'), archive.text('none')]).toEqual([
    TEXT,
    '',
    undefined,
  ])
})

it.each([
  ['page of an error', strToU8('<html>404</html>')],
  ['half an archive', zip({ 'item.json': TEXT }).subarray(0, 60)],
])('takes no %s for an archive', (_, bytes) => {
  expect(() => new ZipArchive(bytes)).toThrow()
})

it('gives no table whose bytes were damaged, and the others all the same', () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {})
  const bytes = zip({ 'item.json': TEXT, 'err.json': '{"1": {}}' }, 0)
  bytes[60]! ^= 1
  setTableArchive(new ZipArchive(bytes))
  expect([Config('item'), Config('err')]).toEqual([undefined, { 1: {} }])
  expect(error).toHaveBeenCalledOnce()
})

it.each([
  ['https://a.com/web/98/', 'https://a.com/'],
  ['https://web.a.com/g/98/', 'https://web.a.com/g/98/'],
  ['/web/98/', '/'],
])('looks for the small archives of %s in %s', (server, folder) => {
  settings.WEB_SERVER = server
  const load = vi.spyOn(zqx.ResMgr, 'load').mockImplementation(() => {})
  zqx.ResMgr.initJsonData(() => {}, 'comp.tif', 'ProtoMap.json')
  expect(load.mock.lastCall![0]).toBe(`${folder}comp.tif`)
})

/** Table archives on their way. */
const coming: { name: string; arrive(tables?: Record<string, object>): void }[] = []

let server = 0

beforeEach(() => {
  coming.length = 0
  settings.COM_SERVER = `server-${++server}/`
  zqx.CountMgr = new FileUsers()
  zqx.ResMgr = new GameResMgr()
  setTableArchive({ text: () => undefined })
  assets.handle(
    ['.tif'],
    (address) =>
      new Promise((arrive, fail) => {
        coming.push({
          name: address.split('/').at(-1)!,
          arrive(tables) {
            if (!tables) return fail(new Error('404'))
            const files = Object.entries(tables).map(([name, rows]) => [`${name}.json`, JSON.stringify(rows)])
            arrive(new ZipArchive(zip(Object.fromEntries(files))))
          },
        })
      }),
  )
})
afterEach(() => vi.restoreAllMocks())

const turn = () => new Promise((resolve) => setTimeout(resolve))

it('keeps the tables it has when others cannot be had, and says so', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const answers: boolean[] = []
  for (const name of ['comb.tif', 'coma.tif'])
    zqx.ResMgr.initConfigData((loaded) => answers.push(loaded), name)
  await turn()
  coming[0]!.arrive({ err: { 1: {} } })
  coming[1]!.arrive()
  await turn()
  expect(answers).toEqual([true, false])
  expect(Config('err')).toEqual({ 1: {} })
})

it('never goes back from all tables to the early ones', async () => {
  zqx.ResMgr.initConfigData(() => {}, 'comb.tif')
  zqx.ResMgr.initConfigData(() => {}, 'coma.tif')
  await turn()
  const [early, all] = coming
  all!.arrive({ item: { 1: {} } })
  await turn()
  early!.arrive({ err: {} })
  await turn()
  expect(Config('item')).toEqual({ 1: {} })
})

it('asks for the early texts once, and not when all tables are on their way', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  for (const id of [1, 2]) getErrTxt(id)
  await turn()
  expect(coming.map(({ name }) => name)).toEqual(['comb.tif'])
  coming.shift()!.arrive({ err: { 1: { content: 'no' } } })
  await turn()
  expect(getErrTxt(1)).toBe('no')

  setTableArchive({ text: () => undefined })
  zqx.ResMgr.initConfigData(() => {}, 'coma.tif')
  getErrTxt(1)
  await turn()
  expect(coming.map(({ name }) => name)).toEqual(['coma.tif'])
  coming[0]!.arrive({})
  await turn()
})
