/** A stretch at one speed, in metres a second. */
export interface Segment {
  timeNum: number
  speed: number
}

export interface RaceSettings {
  /** In pixels. */
  length: number
  pixelsPerMetre: number
  /** In metres a second, the top one last. */
  tiers: readonly number[]
  /** Of the tiers, for the leading backed rider. */
  weights: readonly number[]
  /** Seconds that a drawn speed lasts. */
  stint: number
  boost: Segment
}

export const LANES = [1, 2, 3, 4, 5]
export const START = -300
/** From the track's length to where a rider stops, and to the line. */
export const [RUN_OUT, LINE] = [90, 100]

const EVEN_WEIGHTS = [25, 25, 25, 25]
const [RAMP_STEPS, RAMP_STEP] = [100, 0.005]
/** A rider who is further from the leading backed one gets a hint. */
const OUT_OF_SIGHT = 500

export class Rider {
  x = START
  /** In pixels a second. */
  speed = 0
  /** 0 while racing. */
  rank = 0
  segment: Segment = { timeNum: 0, speed: 0 }
  /** The last segment whose speed was reached. */
  reached = this.segment
  readonly coming: Segment[] = []
  /** Seconds into the segment, and the speed at its beginning. */
  elapsed = 0
  private from = 0

  constructor(readonly lane: number) {}

  advance(): void {
    this.segment = this.coming.shift()!
    this.elapsed = 0
    this.from = this.speed
  }

  accelerate(seconds: number, pixelsPerMetre: number): void {
    this.elapsed += seconds
    const share = Math.min(1, Math.floor(this.elapsed / RAMP_STEP + 1e-6) / RAMP_STEPS)
    this.speed = this.from * (1 - share) + this.segment.speed * pixelsPerMetre * share
    if (share === 1) this.reached = this.segment
  }
}

/** The rules of one bicycle race. */
export class Race {
  readonly riders = LANES.map((lane) => new Rider(lane))
  /** Lanes, in the order of their backing. */
  backed: number[] = []
  started = false
  finishers = 0
  /** How far the view has followed the leading backed rider. */
  camera = 0

  /** `random` gives numbers from 0 up to 1. */
  constructor(
    readonly settings: RaceSettings,
    private readonly random: () => number,
  ) {}

  get finish(): number {
    return this.settings.length + RUN_OUT
  }

  get isOver(): boolean {
    return this.finishers === LANES.length
  }

  get topTier(): number {
    return this.settings.tiers.at(-1) ?? 0
  }

  /** The backed rider who is furthest; of equals the one backed first. */
  get favourite(): Rider | undefined {
    return furthest(this.backedRiders)
  }

  /** The winner, once there is one. */
  get leader(): Rider {
    return this.riders.find(({ rank }) => rank === 1) ?? furthest(this.riders)!
  }

  get bestBacked(): Rider | undefined {
    return this.backedRiders.filter(({ rank }) => rank).sort((a, b) => a.rank - b.rank)[0]
  }

  start(): void {
    this.started = true
    for (const rider of this.riders) this.goOn(rider)
  }

  /** For the leading backed rider who is still racing; at top speed it waits for the segment's end. */
  boost(): void {
    const rider = furthest(this.backedRiders.filter(({ rank }) => !rank))
    if (!rider || !this.started) return
    rider.coming.unshift({ ...this.settings.boost })
    if (rider.segment.speed < this.topTier) rider.advance()
  }

  run(seconds: number): void {
    const { length, pixelsPerMetre } = this.settings
    for (const rider of this.riders) {
      if (rider.rank) continue
      if (rider.x >= this.finish) {
        rider.x = this.finish
        rider.rank = ++this.finishers
        continue
      }
      if (rider.elapsed >= rider.segment.timeNum) this.goOn(rider)
      rider.accelerate(seconds, pixelsPerMetre)
      rider.x += seconds * rider.speed
    }
    const { favourite } = this
    if (favourite && favourite.x > 0) this.camera = Math.min(length, this.camera + seconds * favourite.speed)
  }

  /** The metres that a rider out of sight is ahead of the favourite, or behind if negative; else 0. */
  gapOf(rider: Rider): number {
    const gap = rider.x - (this.favourite ?? rider).x
    return Math.abs(gap) > OUT_OF_SIGHT ? Math.floor(gap / this.settings.pixelsPerMetre) : 0
  }

  private get backedRiders(): Rider[] {
    return this.backed.flatMap((lane) => this.riders[lane - 1] ?? [])
  }

  private goOn(rider: Rider): void {
    const { tiers, stint } = this.settings
    const weights = rider === this.favourite ? this.settings.weights : EVEN_WEIGHTS
    let rest = Math.floor(this.random() * weights.reduce((sum, weight) => sum + weight, 0))
    const tier = weights.findIndex((weight) => {
      rest -= weight
      return rest <= 0
    })
    rider.coming.push({ timeNum: stint, speed: tiers[tier] ?? this.topTier })
    rider.advance()
  }
}

const furthest = (riders: readonly Rider[]): Rider | undefined => riders.toSorted((a, b) => b.x - a.x)[0]
