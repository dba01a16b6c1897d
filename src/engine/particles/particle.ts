import { type Color, mixColors } from '../color'
import type { Vec2 } from '../geometry'
import { Patch } from '../picture/patch'
import type { SpriteFrame } from '../picture/sprite-frame'
import type { ParticleEffect } from './effect'

const RADIANS = Math.PI / 180

/** What of a particle changes on its way. */
interface Look {
  width: number
  /** Degrees, clockwise. */
  turn: number
  color: Color
  opacity: number
}

const newLook = (): Look => ({ width: 0, turn: 0, color: 0, opacity: 0 })

/** One particle on its way. */
export class Particle {
  readonly patch = Patch.rects(1)
  private age = 0
  private life = 0
  private readonly place: Vec2 = { x: 0, y: 0 }
  private readonly speed: Vec2 = { x: 0, y: 0 }
  private readonly first = newLook()
  private readonly last = newLook()

  constructor(
    private readonly effect: ParticleEffect,
    private readonly picture: SpriteFrame | null,
  ) {
    this.cutPicture()
  }

  /** Its way begins, also for one that has flown before: hundreds may be born in a second. */
  begin(): void {
    const { effect, place, speed, first, last } = this
    this.age = 0
    this.life = around(effect.particleLifespan, effect.particleLifespanVariance)
    place.x = around(0, effect.sourcePositionVariancex)
    place.y = around(0, effect.sourcePositionVariancey)
    const angle = around(effect.angle, effect.angleVariance) * RADIANS
    const pace = around(effect.speed, effect.speedVariance)
    speed.x = Math.cos(angle) * pace
    speed.y = Math.sin(angle) * pace
    const end = effect.finishParticleSize ?? -1
    first.width = around(effect.startParticleSize, effect.startParticleSizeVariance)
    first.turn = around(effect.rotationStart, effect.rotationStartVariance)
    ink(first, effect, 'start')
    last.width = end < 0 ? first.width : around(end, effect.finishParticleSizeVariance)
    last.turn = around(effect.rotationEnd, effect.rotationEndVariance)
    ink(last, effect, 'finish')
  }

  /** False when its time is over. */
  fly(dt: number): boolean {
    const { effect, place, speed } = this
    this.age += dt
    speed.x += (effect.gravityx ?? 0) * dt
    speed.y += (effect.gravityy ?? 0) * dt
    place.x += speed.x * dt
    place.y += speed.y * dt
    if (this.age >= this.life) return false
    this.show(this.age / this.life)
    return true
  }

  private cutPicture(): void {
    const { effect, patch, picture } = this
    const { x = 0, y = 0, width = 0, height = 0 } = picture?.rect ?? {}
    const across = { from: 0, to: 0, first: x, last: x + width }
    const up = { from: 0, to: 0, first: y + height, last: y }
    patch.setRect(0, across, up)
    patch.texture = picture?.texture
    patch.glows = effect.blendFuncDestination === 1
  }

  private show(share: number): void {
    const { first, last, patch, place } = this
    const { vertices } = patch
    const rect = this.picture?.rect
    const half = mix(first.width, last.width, share) / 2
    const tall = rect ? (half * rect.height) / rect.width : half
    const turn = mix(first.turn, last.turn, share) * RADIANS
    const cos = Math.cos(turn)
    const sin = Math.sin(turn)
    for (let i = 0; i < 4; i++) {
      // Counter-clockwise from the lower left.
      const x = i === 1 || i === 2 ? half : -half
      const y = i > 1 ? tall : -tall
      vertices[i * 4] = place.x + x * cos + y * sin
      vertices[i * 4 + 1] = place.y - x * sin + y * cos
    }
    patch.color = mixColors(first.color, last.color, share)
    patch.opacity = mix(first.opacity, last.opacity, share)
  }
}

const mix = (from: number, to: number, share: number) => from + (to - from) * share

function around(value = 0, variance = 0): number {
  return value + variance * (Math.random() * 2 - 1)
}

function ink(look: Look, effect: ParticleEffect, end: 'start' | 'finish'): void {
  const finish = end === 'finish'
  const red = finish ? effect.finishColorRed : undefined
  const green = finish ? effect.finishColorGreen : undefined
  const blue = finish ? effect.finishColorBlue : undefined
  const alpha = finish ? effect.finishColorAlpha : undefined
  look.color =
    (byte(red ?? effect.startColorRed, effect[`${end}ColorVarianceRed`]) << 16) |
    (byte(green ?? effect.startColorGreen, effect[`${end}ColorVarianceGreen`]) << 8) |
    byte(blue ?? effect.startColorBlue, effect[`${end}ColorVarianceBlue`])
  look.opacity = share(alpha ?? effect.startColorAlpha, effect[`${end}ColorVarianceAlpha`])
}

const share = (value = 1, variance?: number) => Math.min(1, Math.max(0, around(value, variance)))
const byte = (value?: number, variance?: number) => Math.round(share(value, variance) * 255)
