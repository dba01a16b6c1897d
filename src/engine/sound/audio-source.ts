import { Component } from '../scene/component'
import type { AudioClip } from './clip'
import { awaitSpeaker, forgetSpeaker, speaker } from './speaker'

/** Seconds in which a sound fades that is stopped: cut off, it would click. */
const FADE = 0.05

/** Plays one clip at a time. What is played before the first touch of the page starts with that touch. */
export class AudioSource extends Component {
  clip: AudioClip | null = null
  loop = false

  #volume = 1
  #gain: GainNode | undefined
  #playing: AudioBufferSourceNode | undefined
  readonly #later = () => this.play()

  /** 0 to 1; may change while playing. */
  get volume(): number {
    return this.#volume
  }
  set volume(volume: number) {
    this.#volume = Math.min(1, Math.max(0, volume))
    if (this.#gain) this.#gain.gain.value = this.#volume
  }

  get isPlaying(): boolean {
    return this.#playing !== undefined
  }

  /** From the beginning. */
  play(): void {
    this.stop()
    if (!this.isValid || !this.clip?.samples) return
    const output = speaker()
    if (!output) return awaitSpeaker(this.#later)
    const playing = output.createBufferSource()
    playing.buffer = this.clip.samples
    playing.loop = this.loop
    this.#gain = output.createGain()
    this.#gain.gain.value = this.#volume
    playing.connect(this.#gain).connect(output.destination)
    playing.onended = () => {
      if (this.#playing === playing) this.#playing = undefined
    }
    playing.start()
    this.#playing = playing
  }

  stop(): void {
    forgetSpeaker(this.#later)
    if (this.#playing) fade(this.#playing, this.#gain!)
    // The next volume is not for what fades.
    this.#playing = this.#gain = undefined
  }

  override cleanUp(): void {
    this.stop()
  }
}

function fade(playing: AudioBufferSourceNode, { gain, context }: GainNode): void {
  // A silenced page would play the end with the next touch.
  if (context.state !== 'running') return playing.stop()
  gain.setTargetAtTime(0, context.currentTime, FADE / 5)
  playing.stop(context.currentTime + FADE)
}
