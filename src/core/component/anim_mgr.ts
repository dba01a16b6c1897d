import { Component } from '#engine'

declare module '../../zqx' {
  interface Managers {
    AnimMgr: AnimMgr
  }
}

interface Clock {
  /** Periods a second. */
  speed: number
  phase: number
  members: number
}

/** The next phase of a period that runs from 0 to 1. */
export const pass = (phase: number, speed: number, dt: number): number =>
  phase >= 1 ? 0 : phase + speed * dt

/** Clocks that let several nodes move in step. */
export class AnimMgr extends Component {
  private readonly clocks = new Map<number, Clock>()

  /** The first member sets the speed. */
  addAnim(key: number, speed: number): void {
    const clock = this.clocks.get(key) ?? { speed, phase: 0, members: 0 }
    clock.members += 1
    this.clocks.set(key, clock)
  }

  delAnim(key: number): void {
    const clock = this.clocks.get(key)
    if (!clock) return console.error('can not find anim', key)
    clock.members -= 1
    if (!clock.members) this.clocks.delete(key)
  }

  /** The phase, 0 to 1. */
  now(key: number): number {
    return this.clocks.get(key)?.phase ?? 0
  }

  override update(dt: number): void {
    for (const clock of this.clocks.values()) clock.phase = pass(clock.phase, clock.speed, dt)
  }
}
