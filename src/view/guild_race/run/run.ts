import { THINGS, type Thing } from './things'
import { LANES, type Slot, Track } from './track'

export type Skill = 'shield' | 'dash'
export const SKILLS: readonly Skill[] = ['shield', 'dash']

export interface RunSettings {
  /** Of the speed: up to 500 metres, up to 1000, up to 2000 … The last one is also the highest. */
  coefficients: readonly number[]
  pixelsPerMetre: number
  /** In metres. */
  finish: number
  most: { health: number; mana: number }
  first: { health: number; mana: number }
  skills: Record<Skill, { cost: number; seconds: number }>
}

/** What keeps a run from moving. */
export type Hold = 'ground' | 'countdown' | 'question' | 'pause'

/** What came of meeting a thing; health and mana as far as they counted. */
export interface Meeting extends Thing {
  /** The server is to hear of it. */
  gained: boolean
}

/** Metres a second. */
const SPEED = 10
const FIRST_STRETCH = 500
const DASH = 2
const LANE_CHANGE = 0.5
const MOST_BOXES = 99

/** The rules of one run, for any clock. */
export class Run {
  readonly track: Track
  readonly holds = new Set<Hold>(['ground', 'countdown'])
  /** The share of its time that each skill has left. */
  readonly left: Record<Skill, number> = { shield: 0, dash: 0 }
  readonly boxes: number[]
  end: 'fallen' | 'finished' | undefined
  distance = 0
  health: number
  mana: number
  /** As a lane, or between two. */
  place = 2
  private change: { from: number; to: number; seconds: number } | undefined

  constructor(
    readonly settings: RunSettings,
    [ordinary = 0, premium = 0]: readonly number[] = [],
  ) {
    this.track = new Track(settings.pixelsPerMetre)
    this.health = settings.first.health
    this.mana = settings.first.mana
    this.boxes = [ordinary, premium]
  }

  get moving(): boolean {
    return !this.end && this.holds.size === 0
  }

  get lane(): number {
    return Math.round(this.place)
  }

  /** -1 to the left, 1 to the right, 0 straight on. */
  get heading(): number {
    return this.change ? Math.sign(this.change.to - this.change.from) : 0
  }

  /** Metres a second. */
  get speed(): number {
    const { coefficients } = this.settings
    const cap = coefficients.at(-1) ?? 1
    const stretch = Math.max(0, Math.ceil(Math.log2(this.distance / FIRST_STRETCH)))
    const dash = this.left.dash > 0 ? DASH : 1
    return SPEED * dash * Math.min(coefficients[stretch] ?? cap, cap * dash)
  }

  /** Answers the slots that have reached the runner's line, in any lane. */
  step(seconds: number): Slot[] {
    if (!this.moving) return []
    const { finish, pixelsPerMetre, skills } = this.settings
    const metres = this.speed * seconds
    this.drift(seconds)
    this.distance = Math.min(finish, this.distance + metres)
    if (this.distance === finish) this.end = 'finished'
    for (const skill of SKILLS)
      if (this.left[skill] > 0)
        this.left[skill] = Math.max(0, this.left[skill] - seconds / skills[skill].seconds)
    return this.track.roll(metres * pixelsPerMetre)
  }

  /** Nothing for an item that passes by. */
  meet({ item }: Slot): Meeting | undefined {
    if (this.end || item?.index !== this.lane) return undefined
    const thing = THINGS[item.type]!
    const { box, currency, mana = 0, health: dealt = 0 } = thing
    const health = this.left.shield > 0 ? Math.max(0, dealt) : dealt
    const counted = box !== undefined && this.boxes[box]! < MOST_BOXES
    if (counted) this.boxes[box]! += 1
    this.mana = Math.min(this.mana + mana, this.settings.most.mana)
    this.heal(health)
    return { ...thing, health, gained: counted || !!currency }
  }

  steer(to: number): void {
    if (this.moving && !this.change && to !== this.lane && LANES.some((lane) => lane === to))
      this.change = { from: this.lane, to, seconds: 0 }
  }

  cast(skill: Skill): 'cast' | 'ignored' | 'short' {
    const { cost } = this.settings.skills[skill]
    if (!this.moving || this.left[skill] > 0) return 'ignored'
    if (this.mana < cost) return 'short'
    this.mana -= cost
    this.left[skill] = 1
    return 'cast'
  }

  togglePause(): void {
    if (this.end || this.holds.has('countdown')) return
    if (!this.holds.delete('pause')) this.holds.add('pause')
  }

  /** False unless the runner has fallen. */
  revive(): boolean {
    if (this.end !== 'fallen') return false
    this.end = undefined
    this.heal(this.settings.most.health)
    this.left.shield = 1
    return true
  }

  private heal(by: number): void {
    this.health = Math.min(this.health + by, this.settings.most.health)
    if (this.health <= 0) this.end = 'fallen'
  }

  private drift(seconds: number): void {
    const { change } = this
    if (!change) return
    change.seconds += seconds
    const share = Math.min(1, change.seconds / LANE_CHANGE)
    this.place = change.from + (change.to - change.from) * share
    if (share === 1) this.change = undefined
  }
}
