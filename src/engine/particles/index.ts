export type { ParticleEffect } from './effect'
export * from './particle-system'
