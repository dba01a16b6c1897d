import type { Rect, Size, Vec2 } from '../geometry'
import type { Texture } from '../picture/texture'
import { readCells } from './cells'
import { TileGrid } from './tile-grid'
import { readXml, type XmlElement } from './xml'

export type MapProperties = ReadonlyMap<string, string | number | boolean>

/** Tiles cut from one picture, numbered from `first` on, row by row. */
export interface TileSet {
  name: string
  first: number
  tileWidth: number
  tileHeight: number
  /** Pixels between the tiles, and around them all. */
  spacing: number
  margin: number
  /** Of the whole picture, as the file measures it; 0 when it does not tell. */
  width: number
  height: number
}

/** A mark on the map: a point, a rectangle or a shape. Measured in map pixels, y upwards. */
export interface MapObject extends Rect {
  id: number
  name: string
  type: string
  /** Degrees, clockwise, around the upper left corner. */
  rotation: number
  visible: boolean
  /** The corners of a drawn shape, from the upper left corner of the object. */
  points?: Vec2[]
  properties: MapProperties
}

/** One layer: of tiles, with a picture, or with objects. */
export interface MapLayer {
  name: string
  visible: boolean
  /** 0 to 1. */
  opacity: number
  /** How far the layer is moved, y upwards. */
  shift: Vec2
  properties: MapProperties
  tiles?: TileGrid
  /** The name of its picture file. */
  picture?: string
  /** The picture, once the program has put it here. */
  texture?: Texture
  objects?: MapObject[]
}

/** An orthogonal tile map as its file tells it. */
export class TileMapData {
  constructor(
    /** In cells. */
    readonly width: number,
    readonly height: number,
    readonly tileWidth: number,
    readonly tileHeight: number,
    /** In the order of the file. */
    readonly tileSets: readonly TileSet[],
    /** The last is in front. */
    readonly layers: readonly MapLayer[],
    readonly properties: MapProperties,
  ) {}

  /** In pixels. */
  get size(): Size {
    return { width: this.width * this.tileWidth, height: this.height * this.tileHeight }
  }

  /** The cell at a point that is measured from the map's lower left corner; it may lie outside. */
  cellAt({ x, y }: Vec2): Vec2 {
    return { x: Math.floor(x / this.tileWidth), y: Math.floor((this.size.height - y) / this.tileHeight) }
  }

  /** The upper left corner of a cell, measured in the same way. */
  cornerOf({ x, y }: Vec2): Vec2 {
    return { x: x * this.tileWidth, y: this.size.height - y * this.tileHeight }
  }

  layer(name: string): MapLayer | undefined {
    return this.layers.find((layer) => layer.name === name)
  }

  /** The tiles of the layer of that name. */
  tiles(name: string): TileGrid | undefined {
    return this.layer(name)?.tiles
  }
}

/** Reads a tile map; a text that is none throws an error that says why. */
export function readTileMap(text: string): TileMapData {
  const map = readXml(text)
  if (map?.name !== 'map') throw new Error('The text is no tile map')
  const orientation = map.text('orientation') ?? 'orthogonal'
  if (orientation !== 'orthogonal') throw new Error(`The tile map is ${orientation}, not orthogonal`)
  const tileHeight = map.number('tileheight')
  const height = map.number('height')
  return new TileMapData(
    map.number('width'),
    height,
    map.number('tilewidth'),
    tileHeight,
    map.children.filter((child) => child.name === 'tileset').map((set) => readTileSet(set, map)),
    readLayers(map, height * tileHeight),
    readProperties(map),
  )
}

function readTileSet(set: XmlElement, map: XmlElement): TileSet {
  const picture = set.child('image')
  return {
    name: set.text('name') ?? '',
    first: set.number('firstgid', 1),
    tileWidth: set.number('tilewidth', map.number('tilewidth')),
    tileHeight: set.number('tileheight', map.number('tileheight')),
    spacing: set.number('spacing'),
    margin: set.number('margin'),
    width: picture?.number('width') ?? 0,
    height: picture?.number('height') ?? 0,
  }
}

/** `mapHeight` in pixels, because the file measures downwards. */
function readLayers(parent: XmlElement, mapHeight: number): MapLayer[] {
  return parent.children.flatMap((element) => {
    const look = readLook(element)
    if (element.name === 'group') {
      return readLayers(element, mapHeight).map((layer) => ({
        ...layer,
        visible: look.visible && layer.visible,
        opacity: look.opacity * layer.opacity,
        shift: { x: look.shift.x + layer.shift.x, y: look.shift.y + layer.shift.y },
      }))
    }
    const content = readContent(element, mapHeight)
    return content ? [{ ...look, ...content }] : []
  })
}

function readContent(layer: XmlElement, mapHeight: number): Partial<MapLayer> | undefined {
  switch (layer.name) {
    case 'layer':
      return { tiles: readTiles(layer) }
    case 'imagelayer':
      return { picture: layer.child('image')?.text('source') ?? '' }
    case 'objectgroup':
      return {
        objects: layer.children
          .filter((child) => child.name === 'object')
          .map((object) => readObject(object, mapHeight)),
      }
  }
  return undefined
}

function readLook(layer: XmlElement) {
  return {
    name: layer.text('name') ?? '',
    visible: layer.text('visible') !== '0',
    opacity: layer.number('opacity', 1),
    shift: { x: layer.number('offsetx'), y: 0 - layer.number('offsety') },
    properties: readProperties(layer),
  }
}

function readTiles(layer: XmlElement): TileGrid {
  const data = layer.child('data')
  const encoding = data?.text('encoding')
  const cells = encoding
    ? readCells(data!.content, encoding, data!.text('compression'))
    : Uint32Array.from(data?.children ?? [], (tile) => tile.number('gid'))
  return new TileGrid(layer.number('width'), layer.number('height'), cells)
}

function readObject(object: XmlElement, mapHeight: number): MapObject {
  const height = object.number('height')
  const shape = object.child('polygon') ?? object.child('polyline')
  // An object that shows a tile is placed by its lower left corner, all others by their upper left one.
  const bottom = object.number('y') + (object.text('gid') ? 0 : height)
  return {
    id: object.number('id'),
    name: object.text('name') ?? '',
    type: object.text('type') ?? object.text('class') ?? '',
    x: object.number('x'),
    y: mapHeight - bottom,
    width: object.number('width'),
    height,
    rotation: object.number('rotation'),
    visible: object.text('visible') !== '0',
    points: shape && readPoints(shape.text('points') ?? ''),
    properties: readProperties(object),
  }
}

function readPoints(text: string): Vec2[] {
  return text
    .split(' ')
    .filter(Boolean)
    .map((pair) => {
      const [x, y] = pair.split(',').map(Number)
      return { x: x || 0, y: -(y || 0) }
    })
}

function readProperties(owner: XmlElement): MapProperties {
  const all = owner.child('properties')?.children ?? []
  return new Map(all.map((property) => [property.text('name') ?? '', propertyValue(property)]))
}

function propertyValue(property: XmlElement): string | number | boolean {
  const value = property.text('value') ?? property.content
  switch (property.text('type')) {
    case 'int':
    case 'float':
      return Number(value)
    case 'bool':
      return value === 'true'
  }
  return value
}
