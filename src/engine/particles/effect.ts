import type { SpriteFrame } from '../picture/sprite-frame'

type Varied =
  /** Seconds. */
  | 'particleLifespan'
  /** Where it flies to, in degrees, counter-clockwise from the right. */
  | 'angle'
  /** Pixels per second. */
  | 'speed'
  /** Width in pixels, at birth and at the end; the same width all the time when the second is missing or negative. */
  | 'startParticleSize'
  | 'finishParticleSize'
  /** Degrees, clockwise. */
  | 'rotationStart'
  | 'rotationEnd'

type Channel = 'Red' | 'Green' | 'Blue' | 'Alpha'

/**
 * How particles are born and fly, in the names that particle editors write. Each value may have a variance:
 * how far above or below it single particles lie. Colours run from 0 to 1, white unless set.
 */
export interface ParticleEffect
  extends Partial<Record<Varied | `${Varied}Variance`, number>>,
    Partial<Record<`${'start' | 'finish'}Color${'' | 'Variance'}${Channel}`, number>> {
  /** So many are in flight. */
  maxParticles: number
  /** Seconds until no more are born; endless when missing or negative. */
  duration?: number
  /** How far from the node's anchor point they are born. */
  sourcePositionVariancex?: number
  sourcePositionVariancey?: number
  /** Pixels per second and second, y upwards. */
  gravityx?: number
  gravityy?: number
  /** 1: their light is added to what lies beneath. */
  blendFuncDestination?: number
  /** The picture of a particle, or its atlas name, "/", its name; a plain square without one. */
  picture?: SpriteFrame | string
}
