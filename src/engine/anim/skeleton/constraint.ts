import type { Rig } from './rig'

/** A rule between bones, kept after every movement. It may change the numbers of the pose. */
export interface Constraint {
  hold(rig: Rig, numbers: Float32Array): void
}
