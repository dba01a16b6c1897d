import { Component } from '#engine'
import type { KzvNumber } from './kzv_number'
import type { Picture } from './sprite_list'
import { wrapIndex } from './wrap_index'

/** Lets a number change its set of digits. */
export class NumFrames extends Component {
  kzvNumber: KzvNumber | null = null
  index = 0
  /** One digit of each set. */
  frames: readonly Picture[] = []

  setIndex(index: unknown): void {
    this.index = wrapIndex(index, this.frames.length)
    this.kzvNumber?.setFrame(this.frames[this.index] ?? null)
  }
  setFrames(frames: readonly Picture[]): void {
    this.frames = frames
    this.setIndex(this.index)
  }
}
