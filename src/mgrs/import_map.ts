import { assets, downloadJson, host } from '#engine'
import { settings } from '../config'
import { globals } from '../global'
import { zqx } from '../zqx'
import { readHostArchive } from './host_archive'

const ARCHIVE = 'import.tif'
const FILE = 'importjson.json'

/** Small JSON files that come in one download; the others are asked for one by one. */
export function loadImportMap(): void {
  const use = (files: unknown) => {
    globals.ImportConfigs = files as Record<string, unknown>
  }
  if (globals.MiniGame || host().bridge) return zqx.ResMgr.initJsonData(use, ARCHIVE, FILE)
  assets.handle(['.json'], readJson)
  if (readHostArchive(ARCHIVE, FILE, use)) return
  const address = (settings.IM_Path || settings.WEB_SERVER || settings.RES_SERVER) + FILE
  zqx.ResMgr.load(address, (error, files) => {
    if (error) return console.warn('JSON files are loaded one by one:', error)
    use(files)
    zqx.ResMgr.release(address)
  })
}

async function readJson(address: string): Promise<unknown> {
  const name = address.split(/[?#]/)[0]!.split('/').at(-1)!
  const files = globals.ImportConfigs
  return files && Object.hasOwn(files, name) ? files[name] : downloadJson(address)
}
