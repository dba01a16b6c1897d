import type { AnimationClip, SpriteFrame } from '#engine'

/** Pictures a second. */
const RATE = 9

/** One picture of a clip, and how its node stands meanwhile. */
export interface Still {
  frame: SpriteFrame
  anchorX: number
  anchorY: number
  scaleX: number
  scaleY: number
}

export function frameClip(name: string, stills: readonly Still[]): AnimationClip {
  const times = stills.map((_, i) => i / RATE)
  const track = <K extends keyof Still>(sets: K) => ({
    sets,
    times,
    values: stills.map((still) => still[sets]),
  })
  return {
    name,
    duration: stills.length / RATE,
    tracks: [track('frame'), track('anchorX'), track('anchorY'), track('scaleX'), track('scaleY')],
  }
}
