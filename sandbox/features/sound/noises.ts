import { Dice } from '../../art/dice'
import { RATE, recording } from './tune'

/** One part of a noise: a tone that glides, or a hiss whose pitch does. */
export interface Layer {
  voice: 'tone' | 'buzz' | 'hiss'
  /** Hertz, at its start and at its end. */
  pitch: [number, number]
  seconds: number
  from?: number
  volume?: number
  /** The share of its time in which it swells. */
  swell?: number
  /** How often a second it trembles. */
  flutter?: number
}

const LOUDEST = 0.85

/** A short noise, as a WAV file. All are equally loud at their peak. */
export function noise(layers: readonly Layer[]): Uint8Array {
  const end = Math.max(...layers.map(({ from = 0, seconds }) => from + seconds))
  const samples = new Float32Array(Math.ceil(end * RATE))
  const dice = new Dice(layers.length)
  for (const { voice, pitch, seconds, from = 0, volume = 1, swell = 0.03, flutter = 0 } of layers) {
    const [start, length] = [Math.floor(from * RATE), Math.floor(seconds * RATE)]
    let [phase, air] = [0, 0]
    for (let i = 0; i < length; i++) {
      const t = i / length
      const step = (2 * Math.PI * pitch[0] * (pitch[1] / pitch[0]) ** t) / RATE
      phase += step
      air += (dice.between(-1, 1) - air) * (1 - Math.exp(-step))
      const wave =
        voice === 'hiss' ? air / Math.sqrt(step) : Math.tanh(Math.sin(phase) * (voice === 'buzz' ? 5 : 1))
      const loudness = t < swell ? t / swell : ((1 - t) / (1 - swell)) ** 2
      samples[start + i]! +=
        volume * wave * loudness * (0.6 + 0.4 * Math.cos((2 * Math.PI * flutter * i) / RATE))
    }
  }
  const peak = samples.reduce((most, sample) => Math.max(most, Math.abs(sample)), 0)
  return recording(samples.map((sample) => (sample * LOUDEST) / peak))
}
