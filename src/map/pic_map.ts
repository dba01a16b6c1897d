import { Component, guarded, Node, registerClass, type Size, SizeMode, Sprite, type Vec2 } from '#engine'
import { zqx } from '../zqx'
import { map_base } from './map_base'

/** Before a slice fetches its picture, in seconds: it may have been passed by then. */
const PATIENCE = 0.1
/** A followed figure stands so far below the view's middle. */
const FOLLOWED_BELOW = 100
/** The whole map, small: it lies beneath the slices. */
const WHOLE = 'small.jpg'
/** An entry that is no slice. */
const BLOCK = 'block'

/** Sizes in cells, of a cell and of a slice, then the slices, row by row from the upper left one. */
interface Slices {
  map: { w: number; h: number; tw: number; th: number; pw: number; ph: number }
  tiles: { Name?: string; pic: string }[]
}

export const TileState = { LEAVE: 0, READY: 1, SHOW: 2 } as const

/** A piece of a map, which has its picture only while somebody is near. */
export class MapTile extends Component {
  pic = ''
  private state: number = TileState.LEAVE
  private held = false

  setState(state: number): void {
    if (state === this.state) return
    this.state = state
    if (state !== TileState.LEAVE) {
      if (!this.held) this.scheduleOnce(this.load, PATIENCE)
      return
    }
    this.unschedule(this.load)
    this.getComponent(Sprite)!.spriteFrame = null
    this.giveBack()
  }

  override cleanUp(): void {
    this.giveBack()
  }

  private readonly load = (): void => {
    this.held = true
    zqx.ResMgr.getSpriteFrame(this.pic, (frame) => {
      if (!frame) this.held = false
      else if (this.held && this.isValid) this.getComponent(Sprite)!.spriteFrame = frame
    })
  }

  private giveBack(): void {
    if (this.held) zqx.ResMgr.releaseWebRes(this.pic)
    this.held = false
  }
}

/** A map of pictures in place of tiles. Its points count from its middle. */
export class PicMap extends map_base {
  /** Names the map's file, and the folder of its pictures. */
  config = ''
  private readonly slices: MapTile[] = []
  private columns = 0
  private rows = 0
  private slice: Size | undefined
  private range = ''
  private below = 0

  override onLoad(): void {
    super.onLoad()
    const path = `map/${this.config}.json`
    zqx.ResMgr.loadWebRes(path, (error, file) => {
      if (error) return console.error(`The map ${this.config} cannot be shown`, error)
      zqx.ResMgr.releaseWebRes(path)
      if (this.isValid) guarded(`The map ${this.config} cannot be shown`, () => this.build(file as Slices))
    })
  }

  private build({ map, tiles }: Slices): void {
    const width = map.w * map.tw
    const height = map.h * map.th
    this._gridSize = { width: map.w, height: map.h }
    this._tileSize = { width: map.tw, height: map.th }
    this._mapSize = { width, height }
    this.slice = { width: map.pw, height: map.ph }
    this.columns = Math.ceil(width / map.pw)
    this.rows = Math.ceil(height / map.ph)
    this.node.setAnchor(0.5, 0.5)
    this.node.setSize(width, height)
    this.add(WHOLE, 0, 0, width, height).setState(TileState.SHOW)
    for (const [i, { pic }] of tiles.filter(({ Name }) => Name !== BLOCK).entries()) {
      const { column, row } = this.placeOf(i)
      this.slices.push(this.add(pic, column * map.pw, row * map.ph, map.pw, map.ph))
    }
    this._look()
    this.showSlices()
  }

  /** Rows count from the lowest. */
  private placeOf(slice: number) {
    return { column: slice % this.columns, row: this.rows - Math.floor(slice / this.columns) - 1 }
  }

  private add(pic: string, left: number, bottom: number, width: number, height: number): MapTile {
    const node = new Node(pic)
    node.setAnchor(0, 0)
    node.setSize(width, height)
    node.setPosition(left - this._mapSize.width / 2, bottom - this._mapSize.height / 2)
    node.addComponent(Sprite).sizeMode = SizeMode.custom
    const tile = node.addComponent(MapTile)
    tile.pic = `map/${this.config}/${pic}`
    this.node.addChild(node)
    return tile
  }

  // The view

  override bindCameraOnNode(node: Node): void {
    this.below = FOLLOWED_BELOW
    super.bindCameraOnNode(node)
  }
  override bindCameraOnPos(point: Vec2): void {
    this.below = 0
    super.bindCameraOnPos(point)
  }

  override updatePos(x: number, y: number): void {
    const { width, height } = this._mapSize
    super.updatePos(x + width / 2, y + height / 2 + this.below)
    this.node.setPosition(this.node.x + width / 2, this.node.y + height / 2)
    this.showSlices()
  }

  /** Only what the view touches has its picture. */
  private showSlices(): void {
    const { node, slice, viewSize } = this
    if (!slice) return
    const [left, right] = touched(this._mapSize.width / 2 - node.x, viewSize.width, slice.width)
    const [low, high] = touched(this._mapSize.height / 2 - node.y, viewSize.height, slice.height)
    const range = [left, right, low, high].join()
    if (range === this.range) return
    this.range = range
    for (const [i, tile] of this.slices.entries()) {
      const { column, row } = this.placeOf(i)
      const seen = left <= column && column <= right && low <= row && row <= high
      tile.setState(seen ? TileState.SHOW : TileState.LEAVE)
    }
  }
}

/** The first and the last slice under a view over `middle`. */
const touched = (middle: number, view: number, slice: number): [first: number, last: number] => [
  Math.floor((middle - view / 2) / slice),
  Math.ceil((middle + view / 2) / slice) - 1,
]

registerClass(MapTile, 'map_tile')
registerClass(PicMap, 'pic_map')
