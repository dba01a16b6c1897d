import type { AudioClip, AudioSource } from '#engine'
import type { SoundRow } from '../../tables/rows/sound'
import type { SoundClips } from './sound_clips'

/** Plays one sound at a time: the last one asked for, as soon as it is loaded. */
export class Channel {
  /** The row that belongs here, also while the channel is switched off. */
  wanted: number | undefined
  /** The row that plays or loads. */
  current: number | undefined
  private counted: string | undefined

  constructor(
    readonly player: AudioSource,
    private readonly clips: SoundClips,
  ) {}

  /** What is heard goes on until the new sound begins. `volume` is asked for then. */
  play(id: number, row: SoundRow, volume: () => number, began?: (clip: AudioClip) => void): void {
    this.leave()
    this.current = id
    const { wedPath } = row
    this.clips.load(wedPath, (clip) => {
      if (this.current !== id || this.counted) return
      if (!clip || !this.player.isValid) return this.stop()
      this.clips.count(wedPath)
      this.counted = wedPath
      start(this.player, clip, row, volume())
      began?.(clip)
    })
  }

  stop(): void {
    this.player.stop()
    this.leave()
  }

  /** Nothing belongs here any more, but what is heard goes on. */
  leave(): void {
    if (this.counted) this.clips.release(this.counted)
    this.counted = undefined
    this.current = undefined
  }
}

/** Tables write it as a number or as a text. */
export const loops = ({ loop }: SoundRow): boolean => !!Math.trunc(Number(loop ?? 0))

export function start(player: AudioSource, clip: AudioClip, row: SoundRow, volume: number): void {
  player.stop()
  player.clip = clip
  player.loop = loops(row)
  player.volume = volume
  player.play()
}
