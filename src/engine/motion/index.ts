export * from './actions'
export * from './easing'
export type { Running } from './player'
