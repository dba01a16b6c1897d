import type { AllianceRun } from '../../../protocol'
import { THINGS } from './things'

export type Ground = AllianceRun.GroundData

export const LANES = [1, 2, 3] as const
const SLOTS_PER_LANE = 25
/** Pixels of track that are laid at a time, and how far behind the runner they end. */
const [LAID, BEHIND] = [2000, 350]

/** Holds one item after the other while it passes. */
export interface Slot {
  readonly lane: number
  /** Nothing while the slot is free. */
  item?: Ground | undefined
  /** Pixels ahead of the runner. */
  y: number
  /** It has not reached the runner's line yet. */
  armed: boolean
}

/** The stretch of track around the runner: items are laid metre by metre far ahead, and roll towards him. */
export class Track {
  readonly slots: readonly Slot[] = LANES.flatMap((lane) =>
    Array.from({ length: SLOTS_PER_LANE }, () => ({ lane, y: 0, armed: false })),
  )
  /** The nearest last. */
  private waiting: Ground[] = []
  private readonly metresLaid: number
  private rolled = 0

  constructor(private readonly pixelsPerMetre: number) {
    this.metresLaid = Math.floor(LAID / pixelsPerMetre)
  }

  /** Answers the items that it has no rule or no lane for, and leaves out. */
  lay(items: readonly Ground[]): Ground[] {
    const fits = ({ type, index }: Ground) => type in THINGS && LANES.some((lane) => lane === index)
    this.waiting = items.filter(fits).sort((a, b) => b.dist - a.dist)
    this.layAhead()
    return items.filter((item) => !fits(item))
  }

  /** Answers the slots whose items have reached the runner's line, in that order. */
  roll(pixels: number): Slot[] {
    this.rolled += pixels
    const reached: Slot[] = []
    for (const slot of this.slots) {
      if (!slot.item) continue
      slot.y -= pixels
      if (slot.armed && slot.y < 0) {
        slot.armed = false
        reached.push(slot)
      } else if (slot.y < -BEHIND) slot.item = undefined
    }
    this.layAhead()
    return reached.sort((a, b) => a.y - b.y)
  }

  /** For each metre that has left behind, one comes ahead. An item that finds no free slot then is lost. */
  private layAhead(): void {
    const { pixelsPerMetre, waiting } = this
    const gone = Math.max(0, Math.ceil((this.rolled - BEHIND) / pixelsPerMetre))
    while (waiting.length > 0 && waiting.at(-1)!.dist < gone + this.metresLaid) {
      const item = waiting.pop()!
      const slot = this.slots.find(({ lane, item: held }) => lane === item.index && !held)
      const offset = Math.floor((pixelsPerMetre * (item.dist % 10)) / 10)
      const y = item.dist * pixelsPerMetre + offset - this.rolled
      if (slot && y >= 0) Object.assign(slot, { item, y, armed: true })
    }
  }
}
