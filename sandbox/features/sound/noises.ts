import { Dice } from '../../art/dice'
import { RATE, recording } from './recording'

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

const LOUDNESS = 0.17
/** Seconds over which an ear sums up. */
const MOMENT = 0.4

/** How loud its loudest moment is to an ear, which hears treble better. */
function loudness(samples: Float32Array): number {
  let [low, sum, most] = [0, 0, 0]
  const energies = samples.map((sample) => {
    low += (sample - low) * 0.45
    return (1.6 * sample - 0.6 * low) ** 2
  })
  for (const [i, energy] of energies.entries()) {
    sum += energy - (energies[i - MOMENT * RATE] ?? 0)
    most = Math.max(most, sum)
  }
  return Math.sqrt(most / (MOMENT * RATE))
}

/** A short noise, as a WAV file. All are equally loud to an ear. */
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
  const gain = LOUDNESS / loudness(samples)
  return recording(samples.map((sample) => sample * gain))
}
