import { strToU8, zipSync } from 'fflate'
import { afterEach, expect, it, vi } from 'vitest'
import { assets } from '#engine'
import { ZipArchive } from '../../src/lib/zip_archive'
import '../../src/map/map_base'
import '../../src/mgrs/res_mgr'

afterEach(() => void vi.unstubAllGlobals())

const TABLES = zipSync({ 'item.json': strToU8('{}') })
const MAP = '<map></map>'

it.each([
  ['an archive', 'coma.tif', '<p>Welcome to our network', TABLES, expect.any(ZipArchive)],
  ['half an archive', 'comp.tif', TABLES.slice(0, 60), TABLES, expect.any(ZipArchive)],
  ['a map', 'city.tmx', '<p>Welcome to our network', MAP, MAP],
  ['half a map', 'field.tmx', '<map>', MAP, MAP],
  ['a figure', 'walk.json', '<p>Welcome to our network', '{}', {}],
])(
  '%s that comes as nonsense is fetched past what the browser keeps',
  async (_, name, kept, whole, asset) => {
    vi.stubGlobal(
      'fetch',
      async (_address: string, { cache }: RequestInit) => new Response(cache === 'reload' ? whole : kept),
    )
    expect(await new Promise((answer) => assets.load(name, (error, file) => answer(error ?? file)))).toEqual(
      asset,
    )
  },
)
