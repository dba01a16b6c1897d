import type { ParticleEffect } from '#engine'

/** Half of the largest window: the weather is everywhere. */
const EVERYWHERE = { sourcePositionVariancex: 520, sourcePositionVariancey: 860 }

/** Drops that fall a short way and end on the ground. */
export const rain: ParticleEffect = {
  ...EVERYWHERE,
  maxParticles: 120,
  particleLifespan: 0.4,
  particleLifespanVariance: 0.1,
  angle: 260,
  speed: 900,
  speedVariance: 120,
  rotationStart: 10,
  rotationEnd: 10,
  startParticleSize: 6,
  startColorRed: 0.86,
  startColorGreen: 0.94,
  startColorAlpha: 0.3,
  finishColorAlpha: 1,
  picture: 'skin/drop',
}

/** Lights that swell, fade and wander a little. */
export const fireflies: ParticleEffect = {
  ...EVERYWHERE,
  maxParticles: 50,
  particleLifespan: 4,
  particleLifespanVariance: 1.5,
  angleVariance: 180,
  speed: 26,
  speedVariance: 18,
  gravityy: 4,
  startParticleSize: 0,
  finishParticleSize: 110,
  finishParticleSizeVariance: 40,
  finishColorAlpha: 0,
  blendFuncDestination: 1,
  picture: 'skin/glow',
}
