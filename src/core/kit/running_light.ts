import { call, type Node, wait } from '#engine'

/** A cell lights up so many seconds after the one before. */
export interface LightStep {
  after: number
  cell: number
}

/** The light's way from cell 0 round a ring: fast laps, then slowly to the target, where it rests for one step. */
export function lapsTo(
  cells: number,
  target: number,
  { laps = 1, fast = 0.05, slow = 0.2 } = {},
): LightStep[] {
  const quick = laps * cells
  // Cell 0 is a whole lap away, or the light would stop without slowing down.
  const length = quick + (target || cells) + 1
  const steps = Array.from({ length }, (_, at) => ({ after: at <= quick ? fast : slow, cell: at % cells }))
  return [...steps, { after: slow, cell: target }]
}

/** The highlight of a draw, which runs over cells of any kind. It takes its node's actions, and ends with the node. */
export class RunningLight {
  #running = false

  /** `light` lights that cell and puts all others out. */
  constructor(
    private readonly node: Node,
    private readonly light: (cell: number) => void,
  ) {}

  get running(): boolean {
    return this.#running
  }

  /** In place of a run that is under way. */
  run(steps: readonly LightStep[], over: () => void): void {
    this.stop()
    this.#running = true
    this.node.runAction(
      ...steps.flatMap(({ after, cell }) => [wait(after), call(() => this.light(cell))]),
      call(() => {
        this.#running = false
        over()
      }),
    )
  }

  /** Tells nobody. */
  stop(): void {
    this.#running = false
    this.node.stopAllActions()
  }
}
