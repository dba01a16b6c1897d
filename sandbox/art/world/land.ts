import { Dice } from '../dice'
import { meadow } from '../scenery'
import { at, box, flat } from '../svg'
import { COUNTRIES, type Country, type CountryName } from './country'
import { FLOORS, type Ground, lay, patterns } from './ground'
import { type Spot, Strip } from './strip'
import { type ThingName, thing } from './things'
import { bridge } from './works'

/** Pixels of the picture to a cell; the client shows it at half this size. */
export const CELL = 32

type Area = readonly [left: number, top: number, right: number, bottom: number]

/** Cells where things happen. */
export interface Places {
  /** Where one arrives. */
  born: Spot
  /** Under the arch of the gate that leads on. */
  gate: Spot
  /** Where somebody can stand; two cells below is room to talk to them. */
  folk: Record<string, Spot>
  /** Where creatures, boxes or buildings turn up. */
  wild: readonly Spot[]
  /** Where the client adds something that moves. */
  lively?: readonly Spot[]
}

interface Placed {
  name: ThingName
  x: number
  y: number
  /** Of what it covers in the picture, in cells. */
  area: Area
}

/** A stretch of country seen from above, and where one can walk in it. All measures are in cells. */
export class Land {
  private readonly dice: Dice
  /** Cells that `scatter` leaves free and in sight. */
  private readonly kept: readonly Spot[]
  private readonly country: Country
  private readonly grounds = new Map<Ground, Strip[]>()
  private readonly bridges: Area[] = []
  private readonly things: Placed[] = []
  private readonly sowing: (() => void)[] = []
  /** The first and the last row in which anybody walks. */
  private walks: readonly [first: number, last: number] = [0, Infinity]
  /** By column, then row. */
  private cells?: Record<'blocked' | 'shaded', boolean[][]>

  constructor(
    readonly size: number,
    seed: number,
    readonly places: Places,
    country: CountryName = 'meadow',
  ) {
    this.dice = new Dice(seed)
    this.country = COUNTRIES[country]
    const folk = Object.values(places.folk)
    const before = folk.map(([x, y]): Spot => [x, y + 2])
    this.kept = [places.born, places.gate, ...folk, ...before, ...places.wild]
  }

  /** A street or a river along these points; a single one makes a round square or a pond. */
  ground(kind: Ground, width: number, ...points: Spot[]): this {
    return this.lay(kind, new Strip(points, width))
  }

  /** The same, with bends in place of corners. */
  winding(kind: Ground, width: number, ...points: Spot[]): this {
    return this.lay(kind, new Strip(points, width, true))
  }

  /** Planks over the water, for a way that runs up and down. */
  bridge(x: number, top: number, width: number, length: number): this {
    this.bridges.push([x - width / 2, top, x + width / 2, top + length])
    return this
  }

  /** Nobody walks above and below these rows, where the map scrolls no further and the screen's buttons lie. */
  inSight(...rows: readonly [first: number, last: number]): this {
    this.walks = rows
    return this
  }

  put(name: ThingName, ...spots: Spot[]): this {
    const native = this.native(name)
    for (const [x, y] of spots) this.things.push({ name: native, x, y, area: areaOf(native, x, y) })
    return this
  }

  /** Strews things over an area, beside the ways and in front of nothing that stands there. */
  scatter(names: readonly ThingName[], count: number, area: Area, gap = 2.2): this {
    this.sowing.push(() => this.strew(names, count, gap, () => this.spotIn(area)))
    return this
  }

  /** High grass in an oval, so far to both sides and up and down. */
  thicket(count: number, [x, y]: Spot, width: number, height: number): this {
    const spot = (): Spot => {
      const [angle, far] = [this.dice.between(0, 2 * Math.PI), Math.sqrt(this.dice.roll())]
      return [x + width * far * Math.cos(angle), y + height * far * Math.sin(angle)]
    }
    this.sowing.push(() => this.strew(['grass'], count, 1.4, spot))
    return this
  }

  /** Puts things on water, which `scatter` keeps free. */
  float(names: readonly ThingName[], count: number, area: Area): this {
    this.sowing.push(() => this.launch(names, count, area))
    return this
  }

  /** Nobody can stand on the cell's upper left corner. */
  isBlocked(x: number, y: number): boolean {
    return this.walkable().blocked[x]?.[y] ?? true
  }

  /** Who stands there is hidden by something in front. */
  isShaded(x: number, y: number): boolean {
    return this.walkable().shaded[x]?.[y] ?? false
  }

  /** The picture, `CELL` pixels to a cell. */
  draw(): string {
    const { size, grounds, country } = this
    const dice = new Dice(size)
    const side = size * CELL
    const things = this.standing().toSorted((a, b) => a.y - b.y)
    return (
      `<defs>${patterns(dice)}</defs>` +
      flat(box(0, 0, side, side), country.ground) +
      flat(box(0, 0, side, side), `url(#${country.texture})`, country.texture === 'gravel' ? 0.3 : 1) +
      (country.sprouts ? meadow(dice, 0, 0, side, side, country.sprouts) : '') +
      lay(grounds, CELL, country.edge) +
      this.bridges
        .map(([left, top, right, bottom]) =>
          place(left, top, bridge((right - left) * CELL, (bottom - top) * CELL)),
        )
        .join('') +
      things.map(({ name, x, y }) => place(x, y, thing(name).draw(dice))).join('')
    )
  }

  private lay(kind: Ground, strip: Strip): this {
    this.grounds.set(kind, [...this.strips(kind), strip])
    return this
  }

  private strips(kind: Ground): readonly Strip[] {
    return this.grounds.get(kind) ?? []
  }

  /** Everywhere in open country, else only on a floor and so far from its edge. */
  private isOpen(x: number, y: number, margin: number): boolean {
    const floors = FLOORS.flatMap((kind) => this.strips(kind))
    return !floors.length || floors.some((floor) => floor.covers(x, y, -margin))
  }

  /** All that stands on the land. What is strewn over it takes its time, so that comes when it is first needed. */
  private standing(): readonly Placed[] {
    for (const sow of this.sowing.splice(0)) sow()
    return this.things
  }

  private strew(names: readonly ThingName[], count: number, gap: number, spot: () => Spot) {
    const taken = [...this.bridges, ...this.things.map(({ area }) => area)]
    const most = this.things.length + count
    const ways = [...this.grounds].filter(([kind]) => !FLOORS.includes(kind)).flatMap(([, strips]) => strips)
    for (let tries = 0; tries < count * 12 && this.things.length < most; tries++) {
      const [x, y] = spot()
      const name = this.native(this.dice.pick(names))
      const area = areaOf(name, x, y)
      const free =
        !(thing(name).body && this.isKept(area)) &&
        !this.isTaken(x, y, gap) &&
        !taken.some((other) => overlap(other, area)) &&
        this.isOpen(x, y, 1.4) &&
        !ways.some((way) => way.covers(x, y, 1) || way.covers(x, (y + area[1]) / 2, 0.8))
      if (free) this.things.push({ name, x, y, area })
    }
  }

  private launch(names: readonly ThingName[], count: number, area: Area) {
    for (let tries = count * 9; tries > 0 && count > 0; tries--) {
      const [x, y] = this.spotIn(area)
      const open =
        this.strips('water').some((water) => water.covers(x, y, -1)) &&
        !this.bridges.some((bridge) => overlap(bridge, [x - 1, y - 1, x + 1, y + 1]))
      if (!open || this.isTaken(x, y, 1.6)) continue
      this.put(this.dice.pick(names), [x, y])
      count--
    }
  }

  /** What stands in this country in place of the meadows' thing. */
  private native(name: ThingName): ThingName {
    return this.country.grows?.[name] ?? name
  }

  private isKept([left, top, right, bottom]: Area): boolean {
    return this.kept.some(([x, y]) => x > left - 1 && x < right + 1 && y > top - 1 && y < bottom + 1)
  }

  private spotIn([left, top, right, bottom]: Area): Spot {
    return [this.dice.between(left, right), this.dice.between(top, bottom)]
  }

  private isTaken(x: number, y: number, gap: number): boolean {
    return this.things.some((other) => (other.x - x) ** 2 + (other.y - y) ** 2 < gap * gap)
  }

  private walkable() {
    if (this.cells) return this.cells
    const { size } = this
    const [first, last] = this.walks
    const grid = (test: (x: number, y: number) => boolean) =>
      Array.from({ length: size }, (_, x) => Array.from({ length: size }, (_, y) => test(x, y)))
    const blocked = grid(
      (x, y) =>
        y < first ||
        y > last ||
        !this.isOpen(x, y, 0.3) ||
        this.strips('water').some((water) => water.covers(x, y, 0.3)),
    )
    const shaded = grid(() => false)
    const mark = (cells: boolean[][], [left, top, right, bottom]: Area, value: boolean) => {
      for (const column of cells.slice(Math.max(0, Math.ceil(left)), Math.floor(right) + 1))
        column.fill(value, Math.max(0, Math.ceil(top)), Math.max(0, Math.floor(bottom) + 1))
    }
    for (const [left, top, right, bottom] of this.bridges)
      mark(blocked, [left + 0.6, top - 1, right - 0.6, bottom + 1], false)
    for (const { name, x, y } of this.standing()) {
      const { body, hides, crown } = thing(name)
      if (crown) {
        const [half, low, top] = crown.map((value) => value / CELL) as [number, number, number]
        for (let column = Math.ceil(x - half); column <= x + half; column++) {
          const reach = ((top - low) / 2) * Math.sqrt(1 - ((column - x) / half) ** 2)
          const middle = y - (low + top) / 2
          mark(shaded, [column, middle - reach, column, middle + reach], true)
        }
      } else if (hides)
        mark(shaded, [x - hides[0] / CELL, y - hides[1] / CELL, x + hides[0] / CELL, y - 0.3], true)
      if (body) mark(blocked, [x - body[0] / CELL, y - body[1] / CELL, x + body[0] / CELL, y + 0.3], true)
    }
    this.cells = { blocked, shaded }
    return this.cells
  }
}

function areaOf(name: ThingName, x: number, y: number): Area {
  const { body = [20, 20], hides = body } = thing(name)
  const half = Math.max(body[0], hides[0]) / CELL
  return [x - half, y - hides[1] / CELL, x + half, y + 0.4]
}

const place = (x: number, y: number, markup: string) => at(Math.round(x * CELL), Math.round(y * CELL), markup)

const overlap = (a: Area, b: Area) => a[0] < b[2] && b[0] < a[2] && a[1] < b[3] && b[1] < a[3]
