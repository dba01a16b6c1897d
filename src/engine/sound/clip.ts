import { assets } from '../load/assets'
import { downloadBytes } from '../load/download'
import { speaker } from './speaker'

/** A sound that can be played; without a speaker it has no samples. */
export class AudioClip {
  constructor(
    readonly address: string,
    /** Seconds. */
    readonly duration: number,
    readonly samples?: AudioBuffer,
  ) {}
}

assets.handle(['.mp3', '.ogg', '.wav', '.m4a'], async (address) => {
  const bytes = await downloadBytes(address)
  const samples = await speaker()?.decodeAudioData(bytes.buffer as ArrayBuffer)
  return new AudioClip(address, samples?.duration ?? 0, samples)
})
