import { assets } from '../load/assets'
import { downloadBytes } from '../load/download'

/** A sound that can be played; without a page it has no samples. */
export class AudioClip {
  constructor(
    readonly address: string,
    /** Seconds. */
    readonly duration: number,
    readonly samples?: AudioBuffer,
  ) {}
}

/** Samples a second. */
const RATE = 48000

assets.handle(['.mp3', '.ogg', '.wav', '.m4a'], async (address) => {
  const bytes = await downloadBytes(address)
  if (typeof OfflineAudioContext === 'undefined') return new AudioClip(address, 0)
  const samples = await new OfflineAudioContext(2, 1, RATE).decodeAudioData(bytes.buffer as ArrayBuffer)
  return new AudioClip(address, samples.duration, samples)
})
