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

/** One particle on its way. */
export class Particle {
  readonly patch = Patch.rects(1)
  private age = 0
  private readonly life: number
  private readonly place: Vec2
  private readonly speed: Vec2
  private readonly first: Look
  private readonly last: Look

  constructor(
    private readonly effect: ParticleEffect,
    private readonly picture: SpriteFrame | null,
  ) {
    this.life = around(effect.particleLifespan, effect.particleLifespanVariance)
    this.place = {
      x: around(0, effect.sourcePositionVariancex),
      y: around(0, effect.sourcePositionVariancey),
    }
    const angle = around(effect.angle, effect.angleVariance) * RADIANS
    const speed = around(effect.speed, effect.speedVariance)
    this.speed = { x: Math.cos(angle) * speed, y: Math.sin(angle) * speed }
    const width = around(effect.startParticleSize, effect.startParticleSizeVariance)
    const end = effect.finishParticleSize ?? -1
    this.first = {
      width,
      turn: around(effect.rotationStart, effect.rotationStartVariance),
      ...inkOf(effect, 'start'),
    }
    this.last = {
      width: end < 0 ? width : around(end, effect.finishParticleSizeVariance),
      turn: around(effect.rotationEnd, effect.rotationEndVariance),
      ...inkOf(effect, 'finish'),
    }
    this.cutPicture()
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

function inkOf(effect: ParticleEffect, end: 'start' | 'finish'): Pick<Look, 'color' | 'opacity'> {
  const finish = end === 'finish'
  const red = finish ? effect.finishColorRed : undefined
  const green = finish ? effect.finishColorGreen : undefined
  const blue = finish ? effect.finishColorBlue : undefined
  const alpha = finish ? effect.finishColorAlpha : undefined
  return {
    color:
      (byte(red ?? effect.startColorRed, effect[`${end}ColorVarianceRed`]) << 16) |
      (byte(green ?? effect.startColorGreen, effect[`${end}ColorVarianceGreen`]) << 8) |
      byte(blue ?? effect.startColorBlue, effect[`${end}ColorVarianceBlue`]),
    opacity: share(alpha ?? effect.startColorAlpha, effect[`${end}ColorVarianceAlpha`]),
  }
}

const share = (value = 1, variance?: number) => Math.min(1, Math.max(0, around(value, variance)))
const byte = (value?: number, variance?: number) => Math.round(share(value, variance) * 255)
