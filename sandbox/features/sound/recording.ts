import { Dice } from '../../art/dice'

export const RATE = 16000

/** Wind, or rain when it is thin: noise that comes and goes, in a WAV file that can be repeated. */
export function rustle(seconds: number, thin: number, volume: number, rate = RATE): Uint8Array {
  const samples = new Float32Array(rate * seconds)
  const dice = new Dice(seconds)
  let air = 0
  for (let i = 0; i < samples.length; i++) {
    air += (dice.between(-1, 1) - air) * thin
    samples[i] = volume * air * (0.7 - 0.3 * Math.cos((2 * Math.PI * i) / samples.length))
  }
  return recording(samples, rate)
}

/** A number of -1 to 1 in eight bits (µ-law), of which most go to the quiet ones. */
function byteOf(sample: number): number {
  const size = Math.min(Math.abs(sample) * 32768, 32635) + 132
  const octave = Math.floor(Math.log2(size)) - 7
  const place = Math.floor(size / 2 ** (octave + 3)) & 15
  return ~((sample < 0 ? 128 : 0) | (octave << 4) | place) & 255
}

/** A WAV file: it starts at once, and nothing is heard where it is repeated. */
export function recording(samples: Float32Array, rate = RATE): Uint8Array {
  const file = new DataView(new ArrayBuffer(44 + samples.length))
  const text = (at: number, letters: string) => {
    for (let i = 0; i < letters.length; i++) file.setUint8(at + i, letters.charCodeAt(i))
  }
  text(0, 'RIFF')
  file.setUint32(4, file.byteLength - 8, true)
  text(8, 'WAVEfmt ')
  file.setUint32(16, 16, true)
  file.setUint16(20, 7, true) // µ-law
  file.setUint16(22, 1, true) // one channel
  file.setUint32(24, rate, true)
  file.setUint32(28, rate, true)
  file.setUint16(32, 1, true)
  file.setUint16(34, 8, true)
  text(36, 'data')
  file.setUint32(40, samples.length, true)
  samples.forEach((sample, i) => {
    file.setUint8(44 + i, byteOf(sample))
  })
  return new Uint8Array(file.buffer)
}
