import type { Vec2 } from '../../geometry'
import type { Texture } from '../../picture/index'

/** One image of an atlas, by its file name; its texture may arrive later. */
export interface AtlasPage {
  readonly name: string
  texture?: Texture
}

/** A part of a page that once was a picture of its own. */
export class AtlasRegion {
  /** Pixels from the page's upper left corner. */
  x = 0
  y = 0
  /** Of the part before it was turned. */
  width = 0
  height = 0
  /** Degrees, counter-clockwise, by which it lies turned on the page: 0, 90, 180 or 270. */
  turn = 0
  /** Of the whole picture, with the clear rim that was cut off. */
  fullWidth = 0
  fullHeight = 0
  /** How wide the rim was at the left and at the bottom. */
  left = 0
  bottom = 0

  constructor(readonly page: AtlasPage) {}

  /** How wide the rim was at the top. */
  get top(): number {
    return this.fullHeight - this.height - this.bottom
  }

  /** Where a point of the whole picture, given as shares of its size from the upper left, lies on the page. */
  onPage(u: number, v: number): Vec2 {
    const right = u * this.fullWidth - this.left
    const down = v * this.fullHeight - this.top
    switch (this.turn) {
      case 90:
        return { x: this.x + down, y: this.y + this.width - right }
      case 180:
        return { x: this.x + this.width - right, y: this.y + this.height - down }
      case 270:
        return { x: this.x + this.height - down, y: this.y + right }
    }
    return { x: this.x + right, y: this.y + down }
  }
}

/** The pictures that a skeleton is made of. */
export class Atlas {
  readonly regions = new Map<string, AtlasRegion>()
  readonly pages: AtlasPage[] = []

  /** Gives the page with this file name its texture. */
  setTexture(name: string, texture: Texture): void {
    for (const page of this.pages) if (page.name === name) page.texture = texture
  }
}

/** Reads the published text form: pages, each followed by its regions; names stand alone, fields follow a colon. */
export function readAtlas(text: string): Atlas {
  const atlas = new Atlas()
  let page: AtlasPage | undefined
  let region: AtlasRegion | undefined
  for (const line of text.split('\n').map((each) => each.trim())) {
    const colon = line.indexOf(':')
    if (!line) {
      page = undefined
      region = undefined
    } else if (colon >= 0) {
      if (region) setField(region, line.slice(0, colon).trim(), line.slice(colon + 1).split(','))
    } else if (page) {
      region = new AtlasRegion(page)
      atlas.regions.set(line, region)
    } else {
      page = { name: line }
      atlas.pages.push(page)
    }
  }
  return atlas
}

/** The fields of both published versions: `xy`, `size`, `orig`, `offset`, or `bounds` and `offsets`. */
function setField(region: AtlasRegion, key: string, values: string[]): void {
  const [a = 0, b = 0, c = 0, d = 0] = values.map((value) => Number.parseFloat(value) || 0)
  switch (key) {
    case 'bounds':
    case 'xy':
      region.x = a
      region.y = b
      if (key === 'bounds') setSize(region, c, d)
      break
    case 'size':
      setSize(region, a, b)
      break
    case 'offsets':
    case 'offset':
      region.left = a
      region.bottom = b
      if (key === 'offset') break
      region.fullWidth = c
      region.fullHeight = d
      break
    case 'orig':
      region.fullWidth = a
      region.fullHeight = b
      break
    case 'rotate':
      region.turn = values[0]!.trim() === 'true' ? 90 : a
  }
}

function setSize(region: AtlasRegion, width: number, height: number): void {
  region.width = width
  region.height = height
  region.fullWidth = width
  region.fullHeight = height
}
