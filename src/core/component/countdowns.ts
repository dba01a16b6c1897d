import type { Duration } from '../../mgrs/code_base/durations'
import { zqx } from '../../zqx'
import type { BaseComponent } from './base_component'

export interface Countdown {
  /** When it ends, by the server's clock. */
  timestamp: number
  /** Every frame, with the time left. */
  downcall?(left: Duration & { second: number }): void
  endcall?(): void
}

/** Counts down for a component, in every frame while there is something to count. */
export class Countdowns {
  private readonly running = new Map<unknown, Countdown>()

  constructor(private readonly owner: BaseComponent) {}

  /** A countdown that is already there under the key is replaced. */
  start(countdown: Countdown, key: unknown = countdown): void {
    this.running.set(key, countdown)
    this.owner.schedule(this.tick, 0)
  }

  stop(key: unknown): void {
    this.running.delete(key)
  }

  private readonly tick = (): void => {
    for (const [key, { timestamp, downcall, endcall }] of [...this.running]) {
      const second = zqx.CodeBase.getCountDownByTimeStamp(timestamp)
      const left = zqx.CodeBase.transformSecondToData(second, true)
      if (left) downcall?.({ ...left, second })
      else {
        this.stop(key)
        endcall?.()
      }
    }
    if (!this.running.size) this.owner.unschedule(this.tick)
  }
}
