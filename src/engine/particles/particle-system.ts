import { defineElement, nodeRecord } from '../build/elements'
import { registerKind } from '../build/kinds'
import type { Patch } from '../picture/patch'
import { frameNamed } from '../picture/sprite-atlas'
import type { SpriteFrame } from '../picture/sprite-frame'
import { Visual } from '../picture/visual'
import { Change } from '../scene/changes'
import { LONGEST_FRAME } from '../scene/loop'
import type { ParticleEffect } from './effect'
import { Particle } from './particle'

/** Lets particles fly from its node. */
export class ParticleSystem extends Visual {
  #effect: ParticleEffect | undefined
  #picture: SpriteFrame | null = null
  #flying: Particle[] = []
  /** Their time is over. */
  #landed: Particle[] = []
  #age = 0
  /** Particles that are due, with a fraction. */
  #due = 0

  get effect(): ParticleEffect | undefined {
    return this.#effect
  }
  /** Begins anew with another effect. */
  set effect(effect: ParticleEffect | undefined) {
    this.#effect = effect
    const picture = effect?.picture
    this.#picture = typeof picture === 'string' ? frameNamed(picture) : (picture ?? null)
    this.restart()
  }

  restart(): void {
    this.#flying = []
    this.#landed = []
    this.#age = 0
    this.#due = 0
    this.node?.mark(Change.paint)
  }

  override update(dt: number): void {
    // After a pause a whole cloud would be born at once.
    const time = Math.min(dt, LONGEST_FRAME)
    const flying = this.#flying
    const before = flying.length
    let kept = 0
    for (const particle of flying) {
      if (particle.fly(time)) flying[kept++] = particle
      else this.#landed.push(particle)
    }
    flying.length = kept
    this.#bear(time)
    if (before || flying.length) this.node.mark(Change.paint)
  }

  override paint(): readonly Patch[] {
    return this.#flying.map((particle) => particle.patch)
  }

  #bear(time: number): void {
    const { effect } = this
    if (!effect) return
    const { maxParticles, duration = -1, particleLifespan = 0 } = effect
    this.#age += time
    if (duration >= 0 && this.#age > duration) return
    this.#due = Math.min(
      maxParticles - this.#flying.length,
      this.#due + (time * maxParticles) / particleLifespan,
    )
    for (; this.#due >= 1; this.#due -= 1) {
      const particle = this.#landed.pop() ?? new Particle(effect, this.#picture)
      particle.begin()
      ;(particle.fly(0) ? this.#flying : this.#landed).push(particle)
    }
  }
}

declare module '../build/record' {
  interface ComponentRecords {
    particles: { effect?: ParticleEffect | undefined }
  }
}
declare module '../build/elements' {
  interface Elements {
    /** Particles that fly from its anchor point. */
    particles: NodeProps & { effect?: ParticleEffect }
  }
}

registerKind('particles', {
  type: ParticleSystem,
  fill(particles, { effect }) {
    particles.effect = effect
  },
  describe: (particles) => ({ effect: particles.effect }),
})

defineElement('particles', ({ effect, ...props }) => nodeRecord(props, { type: 'particles', effect }))
