import { Node, type Vec2 } from '#engine'
import { orderAt } from '../entity/draw_order'
import type { entity_playerAction } from '../entity/entity_playerAction'
import type { map_entity } from './map_entity'

/** What can stand on a map: an entity, or a record with its node. */
export interface MapThing {
  node: Node
  /** Its number on the map. */
  mapId?: number
  _mapCp?: map_entity | undefined
  /** Hides or shows what is far away. */
  setShow?(show: boolean): unknown
  /** Hidden while the main screen's buttons lie over it, or somebody's words. */
  readonly nameTag?: Node
  /** What it says, while it talks. */
  readonly speech?: Node
  /** Shown while it stands near the player. */
  readonly titleTag?: Node
  /** Taken off the map by the tutorial; it stays hidden. */
  isCleaned?: boolean
  isMapEvent?: boolean
  /** What a finger has to touch, while it is a creature that can be fought. */
  readonly wildCreature?: Node | undefined
  /** A beast of an island, or its mark. */
  isLandBoss?: boolean
}

/** Layers from back to front. */
const LAYERS = { Shadow: 198, buildObj: 199, wayObj: 200, Obj: 201 } as const
type LayerName = keyof typeof LAYERS

/** The layers of a map, with all that stands there or waits for its turn. One thing comes in each frame. */
export class MapThings {
  /** Those who walk, by their number. */
  readonly walkers = new Map<number, entity_playerAction>()
  /** Everything else, by its number. */
  readonly others = new Map<number, MapThing>()

  private readonly layers = new Map<LayerName, Node>()
  private waitingWalkers: [walker: entity_playerAction, cell: Vec2, placed?: () => void][] = []
  private waitingOthers: [thing: MapThing, place: Vec2, order: number | undefined, sorted: boolean][] = []
  private walkerCount = 0
  private otherCount = 0

  constructor(private readonly map: map_entity) {}

  addLayers(): void {
    for (const [name, order] of Object.entries(LAYERS) as [LayerName, number][]) {
      if (this.layers.has(name)) continue
      const layer = new Node(name)
      this.map.node.addChild(layer, order)
      this.layers.set(name, layer)
    }
  }

  layer(name: LayerName): Node {
    this.addLayers()
    return this.layers.get(name)!
  }

  /** Out of sight, nobody moves. */
  show(shown: boolean): void {
    if (this.map.isValid) this.addLayers()
    for (const layer of this.layers.values()) layer.active = shown
  }

  addWalker(walker: entity_playerAction, cell: Vec2, placed?: () => void): void {
    this.waitingWalkers.push([walker, cell, placed])
  }

  addOther(thing: MapThing, place: Vec2, order: number | undefined, sorted: boolean): void {
    this.waitingOthers.push([thing, place, order, sorted])
  }

  get othersWait(): boolean {
    return this.waitingOthers.length > 0
  }

  /** Walkers go first. */
  placeNext(): void {
    const walker = this.waitingWalkers.shift()
    if (walker) return this.placeWalker(...walker)
    const other = this.waitingOthers.shift()
    if (other) this.placeOther(...other)
  }

  private placeWalker(walker: entity_playerAction, cell: Vec2, placed?: () => void): void {
    if (!walker.isValid) return
    walker._mapCp = this.map
    walker.mapId = ++this.walkerCount
    walker._autoRun = this.map._autoRun
    walker.setGridPos(cell)
    this.walkers.set(walker.mapId, walker)
    this.layer('Obj').addChild(walker.node)
    placed?.()
  }

  private placeOther(thing: MapThing, { x, y }: Vec2, order: number | undefined, sorted: boolean): void {
    const { node } = thing
    if (!node.isValid) return
    thing._mapCp = this.map
    thing.mapId = ++this.otherCount
    node.setPosition(x, y)
    if (sorted) node._nickName = order
    this.others.set(thing.mapId, thing)
    this.layer(sorted ? 'Obj' : 'buildObj').addChild(node, sorted ? orderAt(y) : order)
  }

  /** Ends whatever fits, also what still waits. */
  remove(fits: (thing: MapThing) => boolean): void {
    const waiting = this.waitingOthers.map(([thing]) => thing)
    for (const thing of [...waiting, ...this.others.values()]) if (fits(thing)) thing.node.destroy()
    for (const [mapId, { node }] of this.others) if (!node.isValid) this.others.delete(mapId)
  }

  clear(): void {
    for (const [{ node }] of this.waitingWalkers.splice(0)) node.destroy()
    for (const { node } of this.walkers.values()) node.destroy()
    this.remove(() => true)
    this.walkers.clear()
    this.layers.get('Obj')?.clear()
  }
}
