import { assets, downloadAs, host, SpriteFrame, Texture, type Urgency } from '#engine'
import { host as page, settings } from '../config'
import { AnimResMgr } from '../core/anim/anim_res_mgr'
import type { Loaded } from '../core/files'
import { globals } from '../global'
import { ZipArchive } from '../lib/zip_archive'
import { setTableArchive } from '../tables'
import { zqx } from '../zqx'

declare module '../zqx' {
  interface Managers {
    ResMgr: GameResMgr
  }
}

type ServerKey = 'CONFIG_SERVER' | 'REMOTE_SERVER' | 'REMOTE_VER' | 'CONFIG_VER'

type Pictured<Picture, Extra> = (error: unknown, picture: Picture | null, extra?: Extra) => void

/** The tables that are read before the game is entered. */
const EARLY_TABLES = ['comb.tif', 'config1.zip']

/** The game's own: adds the archives of the data tables and the pictures of the resource server. */
export class GameResMgr extends AnimResMgr {
  private _allTables = false
  /** Table archives on their way. */
  private _tablesComing = 0

  /** Neither are all tables there, nor is any archive of them on its way. */
  get lacksTables(): boolean {
    return !this._allTables && this._tablesComing === 0
  }

  /** Makes the archive the source of the tables. The early tables never replace the full ones. */
  initConfigData(callback: (loaded: boolean) => void, archive: string): void {
    const server = this.getRemoteServer('CONFIG_SERVER')
    const address = (server ? `${server}/` : settings.COM_SERVER || settings.RES_SERVER) + archive
    this._tablesComing += 1
    this.loadArchive(address, 'initConfigData', (tables) => {
      this._tablesComing -= 1
      const early = EARLY_TABLES.includes(archive)
      if (tables && !(early && this._allTables)) {
        setTableArchive(tables)
        this._allTables = !early
      }
      callback(tables !== undefined)
    })
  }

  /** The parsed entry of an archive; nothing comes when that fails. */
  initJsonData(callback: (value: unknown) => void, archive: string, entry: string): void {
    const server = this.getRemoteServer('REMOTE_SERVER')
    const address = (server ? `${server}/` : webRoot(settings.WEB_SERVER ?? '')) + archive
    this.loadArchive(address, 'initJsonData', (files) => {
      if (!files) return
      try {
        const text = files.text(entry)
        if (text === undefined) throw new Error(`There is no ${entry} in ${archive}`)
        callback(JSON.parse(text))
      } catch (error) {
        console.error('res_mgr initJsonData fail ', error)
      }
    })
  }

  /** The host's own addresses and versions; "" where it has none. */
  getRemoteServer(key: ServerKey): string {
    if (settings.LOCAL_DEBUG) return ''
    if (globals.MiniGame && page.wxDownloader) return page.wxDownloader[key] ?? ''
    if (!host().bridge) return ''
    const answer = zqx.SdkMgr.callNativeMethod({ funcName: 'getRemoteServer', param: key, retType: 'string' })
    return String(answer ?? '')
  }

  getRemoteVer(): string {
    return `client: ${this.getRemoteServer('REMOTE_VER')}\nconfig: ${this.getRemoteServer('CONFIG_VER')}`
  }

  /** `extra` comes back with the answer. */
  getSpriteTextureFromNet<Extra>(
    path: string,
    callback: Pictured<Texture, Extra>,
    extra?: Extra,
    urgency?: Urgency,
  ): void {
    const loaded: Loaded = (error, texture) => {
      if (error) console.error(`Load ${settings.RES_SERVER}${path} error!!`, error)
      callback(error, texture instanceof Texture ? texture : null, extra)
    }
    this.load(`${settings.RES_SERVER}${path}.png`, loaded, urgency)
  }

  getSpriteFrameFromNet<Extra>(
    path: string,
    callback: Pictured<SpriteFrame, Extra>,
    extra?: Extra,
    urgency?: Urgency,
  ): void {
    const loaded: Pictured<Texture, Extra> = (error, texture) =>
      callback(error, texture && new SpriteFrame(texture), extra)
    this.getSpriteTextureFromNet(path, loaded, extra, urgency)
  }

  /** The path has its extension here; `releaseWebRes` gives the picture back. */
  getSpriteFrame(path: string, callback: (frame: SpriteFrame | null) => void): void {
    this.loadWebRes(path, (_error, texture) =>
      callback(texture instanceof Texture ? new SpriteFrame(texture) : null),
    )
  }

  private loadArchive(address: string, task: string, callback: (archive?: ZipArchive) => void): void {
    const loaded: Loaded = (error, archive) => {
      if (error) console.error(`res_mgr ${task} fail `, address, error)
      else this.release(address)
      callback(archive instanceof ZipArchive ? archive : undefined)
    }
    this.load(address, loaded, 'world')
  }
}

/** The archives lie beside the folder "web", not in it; a host may be called so too. */
const webRoot = (server: string) => server.replace(/(^|[^/])\/web.*/, '$1/')

assets.handle(['.zip', '.tif'], (address) =>
  downloadAs(address, async (file) => new ZipArchive(new Uint8Array(await file.arrayBuffer()))),
)
