import { createMp3Encoder } from 'wasm-media-encoders'

export const RATE = 16000

/** Semitones above A3, a blank is a rest; every letter lasts one beat. */
const SCALE = 'a.bc.d.ef.g.A.BC.D.EF.G.'

/** A plucked note: three fading partials. */
function pluck(samples: Float32Array, at: number, semitone: number, volume: number) {
  const step = (2 * Math.PI * 220 * 2 ** (semitone / 12)) / RATE
  const length = Math.min(samples.length - at, RATE * 1.6)
  for (let i = 0; i < length; i++) {
    const phase = i * step
    const tone = Math.sin(phase) + 0.4 * Math.sin(2 * phase) + 0.15 * Math.sin(3 * phase)
    samples[at + i]! += volume * Math.exp((-4 * i) / RATE) * Math.min(1, i / 80) * tone
  }
}

/** Wind, or rain when it is thin: noise that comes and goes, in a WAV file that can be repeated. */
export function rustle(seconds: number, thin: number, rate = RATE): Uint8Array {
  const samples = new Float32Array(rate * seconds)
  let air = 0
  for (let i = 0; i < samples.length; i++) {
    air += (Math.random() * 2 - 1 - air) * thin
    samples[i] = air * (0.7 - 0.3 * Math.cos((2 * Math.PI * i) / samples.length))
  }
  return recording(samples, rate)
}

/** Notes for a quiet instrument: voices like "a e A - c" with one letter a beat. */
function play(beatsPerMinute: number, voices: readonly string[]): Float32Array {
  const beat = Math.round((RATE * 60) / beatsPerMinute)
  const lines = voices.map((voice) => voice.replace(/\s/g, ''))
  const samples = new Float32Array(beat * Math.max(...lines.map((line) => line.length)))
  for (const line of lines) {
    for (const [i, letter] of [...line].entries()) {
      const semitone = SCALE.indexOf(letter)
      if (letter !== '-') pluck(samples, i * beat, semitone, 0.3 / lines.length ** 0.5)
    }
  }
  return samples
}

/** A short tune, as a WAV file. */
export const tune = (beatsPerMinute: number, ...voices: string[]) => recording(play(beatsPerMinute, voices))

/** A long tune, as an MP3 file: a tenth of the bytes, and silent for a moment at its start. */
export async function music(beatsPerMinute: number, ...voices: string[]): Promise<Uint8Array> {
  const encoder = await createMp3Encoder()
  encoder.configure({ sampleRate: RATE, channels: 1, vbrQuality: 9 })
  // What the encoder gives lies in its own memory, and is overwritten by the next.
  const body = Buffer.from(encoder.encode([play(beatsPerMinute, voices)]))
  return Buffer.concat([body, encoder.finalize()])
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
