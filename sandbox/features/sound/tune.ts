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
export function rustle(seconds: number, thin: number): Uint8Array {
  const samples = new Float32Array(RATE * seconds)
  let air = 0
  for (let i = 0; i < samples.length; i++) {
    air += (Math.random() * 2 - 1 - air) * thin
    samples[i] = air * (0.7 - 0.3 * Math.cos((2 * Math.PI * i) / samples.length))
  }
  return recording(samples)
}

/** Music for a quiet instrument, as a WAV file: voices like "a e A - c" with one letter a beat. */
export function tune(beatsPerMinute: number, ...voices: string[]): Uint8Array {
  const beat = Math.round((RATE * 60) / beatsPerMinute)
  const lines = voices.map((voice) => voice.replace(/\s/g, ''))
  const samples = new Float32Array(beat * Math.max(...lines.map((line) => line.length)))
  for (const line of lines) {
    for (const [i, letter] of [...line].entries()) {
      const semitone = SCALE.indexOf(letter)
      if (letter !== '-') pluck(samples, i * beat, semitone, 0.3 / lines.length ** 0.5)
    }
  }

  return recording(samples)
}

/** A WAV file. */
export function recording(samples: Float32Array): Uint8Array {
  const file = new DataView(new ArrayBuffer(44 + samples.length * 2))
  const text = (at: number, letters: string) => {
    for (let i = 0; i < letters.length; i++) file.setUint8(at + i, letters.charCodeAt(i))
  }
  text(0, 'RIFF')
  file.setUint32(4, file.byteLength - 8, true)
  text(8, 'WAVEfmt ')
  file.setUint32(16, 16, true)
  file.setUint16(20, 1, true) // plain samples
  file.setUint16(22, 1, true) // one channel
  file.setUint32(24, RATE, true)
  file.setUint32(28, RATE * 2, true)
  file.setUint16(32, 2, true)
  file.setUint16(34, 16, true)
  text(36, 'data')
  file.setUint32(40, samples.length * 2, true)
  samples.forEach((sample, i) => {
    file.setInt16(44 + i * 2, Math.max(-1, Math.min(1, sample)) * 32767, true)
  })
  return new Uint8Array(file.buffer)
}
