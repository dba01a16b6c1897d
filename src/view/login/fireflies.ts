import type { ParticleEffect } from '#engine'

/** Small lights that rise from the grass and go out. */
export const fireflies: ParticleEffect = {
  picture: 'skin/glow',
  maxParticles: 26,
  particleLifespan: 5,
  particleLifespanVariance: 2,
  sourcePositionVariancex: 380,
  sourcePositionVariancey: 360,
  angle: 90,
  angleVariance: 70,
  speed: 22,
  speedVariance: 12,
  startParticleSize: 8,
  finishParticleSize: 46,
  finishParticleSizeVariance: 18,
  finishColorAlpha: 0,
  blendFuncDestination: 1,
}
