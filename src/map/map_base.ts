import {
  assets,
  downloadAs,
  guarded,
  type MapLayer,
  type Node,
  readTileMap,
  type Size,
  stage,
  Texture,
  TileMap,
  type TileMapData,
  type Vec2,
} from '#engine'
import { BaseComponent } from '../core/component/base_component'
import type { Loaded } from '../core/files'
import { zqx } from '../zqx'

/** Names the files of a map. */
export interface MapFiles {
  /** The tile file. */
  res: string
  /** The picture that the first tile set is cut from. */
  pic: string
}

/** The second tile set's picture, the same for all maps. */
const SHARED_TILES = 'map/tiled_jz'

/** Their paths on the resource server, the tile file first. */
export const mapFiles = ({ res, pic }: MapFiles) => [
  `map/${res}.tmx`,
  `map/${pic}.png`,
  `${SHARED_TILES}.png`,
]

assets.handle(['.tmx'], (address) =>
  downloadAs(address, async (file) => {
    const text = await file.text()
    if (!text.includes('</map>')) throw new Error('The text is no tile map')
    return text
  }),
)

/** Comes when a map is there, or with the reason why it never will be. */
export type MapLoaded = (error?: unknown) => void

/**
 * Shows a tile map and holds the view over a point of it. Its points count from the map's lower left corner,
 * its cells from the upper left one.
 */
export class map_base extends BaseComponent {
  /** How much larger the map is shown than it was drawn. */
  _mapScale = 1
  /** The size it is seen through, when that is not the window's. */
  newSize: Size | undefined
  /** The map's own size. */
  _mapSize: Size = { width: 0, height: 0 }
  /** Cells across and down. */
  _gridSize: Size = { width: 0, height: 0 }
  _tileSize: Size = { width: 0, height: 0 }
  /** 1 where nobody can walk, by column, then row. */
  block: number[][] = []
  /** 1 where things hide who walks there. */
  shadow: number[][] = []
  /** The same for any layer of the map's file; a map without it has no such cells. */
  protected marked: (layer: string) => number[][] = () => []

  private _target: Node | Vec2 | undefined
  private readonly _files: string[] = []

  override onLoad(): void {
    stage.on('resized', this._look)
  }

  override cleanUp(): void {
    super.cleanUp()
    stage.off('resized', this._look)
    this.releaseCamera()
    for (const path of this._files.splice(0)) zqx.ResMgr.releaseWebRes(path)
  }

  // Loading

  setMap(files: MapFiles, done: MapLoaded): void {
    this._load(files)
      .catch((error: unknown) => {
        console.error(`The map ${files.res} cannot be shown`, error)
        return error
      })
      .then((error) => {
        if (this.isValid) guarded(`${files.res}: its user failed`, () => done(error))
      })
  }

  private async _load(files: MapFiles): Promise<void> {
    const [text, ...pictures] = await Promise.all(mapFiles(files).map((path) => this._fetch(path)))
    if (!this.isValid) return
    const map = readTileMap(String(text))
    await Promise.all(map.layers.map((layer) => this._fetchPicture(layer)))
    const layers = map.layers.map(({ texture }) => texture)
    for (const picture of [...pictures, ...layers]) {
      if (picture instanceof Texture && this.isValid) await picture.prepare()
    }
    if (this.isValid) this._build(map, pictures)
  }

  /** A layer may be a picture of its own, which lies beside the map's file. */
  private async _fetchPicture(layer: MapLayer): Promise<void> {
    if (!layer.picture) return
    try {
      const picture = await this._fetch(`map/${layer.picture}`)
      if (picture instanceof Texture) layer.texture = picture
    } catch (error) {
      console.error(`The map's layer ${layer.name} has no picture`, error)
    }
  }

  private _fetch(path: string): Promise<unknown> {
    return new Promise((resolve, reject) => {
      const arrived: Loaded = (error, file) => {
        if (error) return reject(error)
        if (this.isValid) this._files.push(path)
        else zqx.ResMgr.releaseWebRes(path)
        resolve(file)
      }
      zqx.ResMgr.loadWebRes(path, arrived, 'world')
    })
  }

  private _build(map: TileMapData, pictures: readonly unknown[]): void {
    this.node.setAnchor(0, 0)
    this.node.addComponent(TileMap).show(
      map,
      pictures.map((picture) => (picture instanceof Texture ? picture : undefined)),
    )
    this._mapSize = map.size
    this._gridSize = { width: map.width, height: map.height }
    this._tileSize = { width: map.tileWidth, height: map.tileHeight }
    this.marked = (layer: string) =>
      Array.from({ length: map.width }, (_, x) =>
        Array.from({ length: map.height }, (_, y) => Number(map.tiles(layer)?.holdsTile(x, y) ?? false)),
      )
    this.block = this.marked('block')
    this.shadow = this.marked('shadow')
  }

  getMapTotalSize(): Size {
    return this._mapSize
  }

  // The view

  /** Puts the view over that point, or as near to it as the map's edges allow. */
  updatePos(x: number, y: number): void {
    const { width, height } = this.viewSize
    const half = this._tileSize.width / 2
    this.node.setPosition(
      -middle(x - half, width, this._mapSize.width),
      -middle(y - half, height, this._mapSize.height),
    )
  }

  /** What is seen of the map at once. */
  protected get viewSize(): Size {
    // Not `WinSize`: on a narrow screen the views shrink, but the map doesn't.
    const { width, height } = this.newSize ?? stage.window
    return { width: width / this._mapScale, height: height / this._mapScale }
  }

  bindCameraOnNode(node: Node): void {
    this.releaseCamera()
    this._target = node
    node.on('position', this._look)
    this._look()
  }

  bindCameraOnPos(point: Vec2): void {
    this.releaseCamera()
    this._target = { ...point }
    this._look()
  }

  releaseCamera(): void {
    if (this._target && 'off' in this._target) this._target.off('position', this._look)
    this._target = undefined
  }

  protected readonly _look = (): void => {
    if (this._target) this.updatePos(this._target.x, this._target.y)
  }
}

/** The middle of a view that is wanted over `at` and never leaves the map. A map smaller than the view begins with it. */
function middle(at: number, view: number, map: number): number {
  const start = view >= map ? 0 : Math.min(Math.max(at - view / 2, 0), map - view)
  return start + view / 2
}
