import {
  assets,
  type Component,
  fontStyles,
  instantiate,
  type Node,
  registerAtlas,
  SpriteAtlas,
  SpriteFrame,
  Texture,
} from '#engine'
import { host } from '../config'
import type { UIConfig } from '../config/ui_config'
import { Http } from '../mgrs/http'
import { zqx } from '../zqx'
import type { AtlasDescription, UiDescription } from './cc_resolver/description'
import { DESCRIBED, layoutOf } from './cc_resolver/records'
import type { Loaded } from './files'

declare module '../zqx' {
  interface Managers {
    /** There only when the host has described views. */
    CCResolver?: CCResolver
  }
}

interface Addresses {
  uiUrl: string
  atlasDirUrl: string
  atlasJsonUrl: string
  loadFunc: (address: string, callback: Loaded) => void
}

type Described = (description: UiDescription | undefined) => void

/** Builds the views that a host describes in files of its own: a description of node trees, and one of atlases. */
export class CCResolver {
  private readonly addresses: Addresses = {
    uiUrl: '',
    atlasDirUrl: '',
    atlasJsonUrl: '',
    loadFunc: (address, callback) => assets.load(address, callback),
  }
  private uires: UiDescription | undefined
  private atlas: AtlasDescription | undefined
  private _isEeditor = false
  private _reqing = false
  private _finishs: Described[] = []
  /** Image files of the atlases by name. */
  private readonly atlasImageList = new Map<string, Texture>()

  constructor() {
    const pictures = new SpriteAtlas(DESCRIBED.slice(0, -1))
    pictures.getSpriteFrame = (id) => this.frame(id)
    registerAtlas(pictures)
  }

  setData(addresses: Partial<Addresses>): void {
    Object.assign(this.addresses, addresses)
  }
  readonly setUIUrl = (uiUrl: string) => this.setData({ uiUrl })
  readonly setAtlasDirUrl = (atlasDirUrl: string) => this.setData({ atlasDirUrl })
  readonly setAtlasJsonUrl = (atlasJsonUrl: string) => this.setData({ atlasJsonUrl })
  readonly setLoadResFunc = (loadFunc: Addresses['loadFunc']) => this.setData({ loadFunc })

  /** Calls back when both descriptions are there, and with nothing when one can't be had. In an editor no scripts run. */
  initData(callback: Described, editor = false): void {
    this._isEeditor = editor
    this._finishs.push(callback)
    if (this.uires && this.atlas) return this.answer(this.uires)
    if (this._reqing) return
    this._reqing = true
    const { uiUrl, atlasJsonUrl } = this.addresses
    const fail = () => this.answer(undefined)
    const arrived = () => this.uires && this.atlas && this.answer(this.uires)
    Http.getJson<Partial<UiDescription> | null>({
      url: uiUrl,
      fail,
      succ: (description) => {
        const { prefabs = {}, textures = {}, fontstyles = {} } = description ?? {}
        this.uires = { prefabs, textures, fontstyles }
        for (const [name, style] of Object.entries(fontstyles)) {
          if (!style) continue
          const [size, lineHeight, family] = style
          fontStyles.set(DESCRIBED + name, { size, lineHeight, family })
        }
        arrived()
      },
    })
    Http.getJson<AtlasDescription | null>({
      url: atlasJsonUrl,
      fail,
      succ: (atlas) => {
        this.atlas = atlas ?? {}
        arrived()
      },
    })
  }

  private answer(description: UiDescription | undefined): void {
    this._reqing = false
    for (const callback of this._finishs.splice(0)) callback(description)
  }

  /** A new tree of the described view, if there is one. */
  getUINode(name: string): Node | undefined {
    const described = this.uires?.prefabs[name]
    if (!described) return undefined
    const root = instantiate({ name, layout: layoutOf(described, this, !this._isEeditor) })
    root.find((node) => {
      for (const component of node.components as readonly (Component & { onStart?(): void })[])
        component.onStart?.()
      return false
    })
    return root
  }

  /** The picture "atlas/image"; it shows once its image file has arrived. */
  frame(id: string): SpriteFrame | null {
    const found = this.getTextureById(id)
    if (!found) return null
    const [x, y, width, height] = found.frame
    return new SpriteFrame(this.textureOf(found.atlas.fileName), {
      name: found.image,
      rect: { x, y, width, height },
      insets: found.slice && { t: 0, l: 0, r: 0, b: 0, ...found.slice },
    })
  }

  getTextureById(id: string) {
    const [name = '', image = ''] = id.split('/')
    const atlas = this.atlas?.[name]
    const frame = atlas?.frame[image]
    if (!atlas) console.warn('error --> no path in atlas', name)
    else if (!frame) console.warn('error --> no find texture', id)
    return atlas && frame ? { slice: this.uires?.textures[id], atlas, image, frame } : undefined
  }

  private textureOf(fileName: string): Texture {
    const held = this.atlasImageList.get(fileName)
    if (held) return held
    const texture = new Texture({})
    this.addAtlasImage(fileName, texture)
    const { atlasDirUrl, loadFunc } = this.addresses
    const address = `${atlasDirUrl.replace(/\/?$/, '/')}${fileName}.png`
    loadFunc(address, (error, loaded) => {
      if (loaded instanceof Texture) return texture.copy(loaded)
      console.error(`${address} could not be loaded`, error)
      this.releaseAtlas(fileName)
    })
    return texture
  }

  addAtlasImage(fileName: string, texture: Texture): void {
    this.atlasImageList.set(fileName, texture)
  }

  /** The next picture from this file loads it again. */
  releaseAtlas(fileName: string): void {
    this.atlasImageList.delete(fileName)
  }
  releaseAtlasAtUrl(address: string): void {
    if (address) this.releaseAtlas(address.split('/').at(-1)!.split('.')[0]!)
  }
}

/** Goes on once the host's descriptions are there, or can't be had. */
export function loadDescribedViews(config: UIConfig, next: () => void): void {
  config.initConfig()
  const { UIUrl = '', AtlasDirUrl = '', AtlasJsonUrl = '' } = config
  const loadFunc: Addresses['loadFunc'] = (address, callback) => zqx.ResMgr.load(address, callback)
  zqx.CCResolver = new CCResolver()
  host.zqx = zqx
  zqx.CCResolver.setData({ uiUrl: UIUrl, atlasDirUrl: AtlasDirUrl, atlasJsonUrl: AtlasJsonUrl, loadFunc })
  zqx.CCResolver.initData((description) => {
    if (!description) console.error('The described views could not be loaded; the game goes on without them')
    next()
  })
}
