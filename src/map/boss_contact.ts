import { type Rect, rectHolds, type Vec2 } from '#engine'
import type { map_entity } from './map_entity'
import type { MapThing } from './map_things'

/** Seconds between two tests. */
const INTERVAL = 0.1
/** How far outside the square the role stops. */
const CLEAR = 16
const [UP, RIGHT, DOWN, LEFT] = [0, 2, 4, 6]

interface Zone {
  rect: Rect
  boss: MapThing
  meet(): void
}

/** Where somebody who has walked into a square in this direction steps back to. */
export function stopPoint({ x, y, width, height }: Rect, role: Vec2, direction: number): Vec2 {
  const at = { x: Math.trunc(role.x), y: Math.trunc(role.y) }
  if (direction === UP) at.y = y - CLEAR
  else if (direction === RIGHT) at.x = x - CLEAR
  else if (direction === DOWN) at.y = y + height + CLEAR
  else if (direction === LEFT) at.x = x + width + CLEAR
  return at
}

/** The squares around a map's bosses. A role that walks into one steps back out, and then meets the boss. */
export class BossContact {
  private zones: Zone[] = []
  private sinceTest = 0
  /** The arrival of the step back that is under way. */
  private arrival: (() => void) | undefined

  /** `side` is that of a square, in pixels of the map. */
  constructor(
    private readonly map: map_entity,
    private readonly side = 120,
  ) {}

  /** A boss counts while its node is active. */
  add(boss: MapThing, { x, y }: Vec2, meet: () => void): void {
    const { side } = this
    this.zones = this.zones.filter((zone) => zone.boss.node.isValid)
    this.zones.push({ rect: { x: x - side / 2, y: y - side / 2, width: side, height: side }, boss, meet })
  }

  /** From the map's `update`. */
  update(dt: number): void {
    const role = this.map.mainRole
    if (!role) return
    // Another walk has replaced the step back, or it found no way.
    if (this.arrival && !role.awaits(this.arrival)) this.release()
    if (this.map._moveStop || role._stateMachine.state !== 'M') return
    this.sinceTest += dt
    if (this.sinceTest < INTERVAL) return
    this.sinceTest = 0
    const at = role.node.position
    const zone = this.zones.find(
      ({ boss: { node }, rect }) => node.isValid && node.active && rectHolds(rect, at),
    )
    if (zone) this.stepBack(zone, stopPoint(zone.rect, at, role._directionIndex))
  }

  private stepBack({ meet }: Zone, to: Vec2): void {
    this.map._moveStop = true
    this.arrival = () => {
      this.release()
      meet()
    }
    this.map.moveToByPos(to, this.arrival)
  }

  private release(): void {
    this.arrival = undefined
    this.map._moveStop = false
  }
}
