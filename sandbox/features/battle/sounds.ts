import type { Files } from '../../resources'
import type { Tables } from '../../tables'
import { type Layer, noise } from '../sound/noises'
import { effect, wav } from '../sound/sounds'

const thud = (from = 0): Layer => ({ voice: 'tone', pitch: [260, 60], seconds: 0.22, from, volume: 1.3 })
const notes = (apart: number, seconds: number, ...pitches: number[]) =>
  pitches.map((pitch, i): Layer => ({ voice: 'tone', pitch: [pitch, pitch], seconds, from: i * apart }))

/**
 * A skill's sound begins with its cast; that of a blow without one, with the blow. So each starts at once, and a shot's
 * swells until it hits, at the lowest speed 0.8 seconds later.
 */
// biome-ignore format: a table
const SOUNDS: Record<number, [name: string, ...Layer[]]> = {
  1400: ['blow', thud(), { voice: 'hiss', pitch: [3000, 500], seconds: 0.1 }],
  1401: ['fire', { voice: 'hiss', pitch: [300, 1600], seconds: 0.75, swell: 0.2, flutter: 17 }, { voice: 'hiss', pitch: [6000, 4000], seconds: 0.7, flutter: 43, volume: 0.5 }, thud()],
  1402: ['water', { voice: 'hiss', pitch: [4000, 700], seconds: 0.6, volume: 0.7 }, ...[380, 520, 440, 660, 580].map((pitch, i): Layer => ({ voice: 'tone', pitch: [pitch, pitch * 2.4], seconds: 0.1, from: i * 0.1 }))],
  1403: ['leaf', ...[0, 0.14, 0.28].map((from): Layer => ({ voice: 'hiss', pitch: [1800, 4500], seconds: 0.2, from, swell: 0.3, flutter: 36 })), { voice: 'tone', pitch: [590, 880], seconds: 0.16, volume: 0.4 }],
  1404: ['spark', { voice: 'buzz', pitch: [1500, 160], seconds: 0.2, volume: 0.6 }, { voice: 'buzz', pitch: [130, 170], seconds: 0.55, flutter: 31, volume: 0.6 }, { voice: 'hiss', pitch: [7000, 5000], seconds: 0.5, flutter: 23 }],
  1405: ['stone', thud(), thud(0.17), thud(0.3), { voice: 'hiss', pitch: [700, 120], seconds: 0.7, flutter: 13 }],
  1406: ['wind', { voice: 'hiss', pitch: [350, 2600], seconds: 0.75, swell: 0.35 }, { voice: 'tone', pitch: [620, 1150], seconds: 0.7, swell: 0.4, flutter: 7, volume: 0.2 }],
  1407: ['light', ...notes(0.06, 0.5, 1047, 1319, 1568, 2093)],
  1408: ['night', { voice: 'tone', pitch: [440, 150], seconds: 0.75, swell: 0.1, flutter: 9 }, { voice: 'buzz', pitch: [233, 104], seconds: 0.75, swell: 0.3, volume: 0.35 }],
  1421: ['fire-shot', { voice: 'hiss', pitch: [300, 1600], seconds: 1.05, swell: 0.75, flutter: 17 }, { voice: 'hiss', pitch: [6000, 4000], seconds: 1, swell: 0.75, flutter: 43, volume: 0.5 }],
  1422: ['water-shot', { voice: 'hiss', pitch: [700, 3000], seconds: 1, swell: 0.78, volume: 0.7 }, ...[380, 520, 440, 660, 580].map((pitch, i): Layer => ({ voice: 'tone', pitch: [pitch, pitch * 2.4], seconds: 0.1, from: 0.42 + i * 0.1 }))],
  1423: ['leaf-shot', { voice: 'hiss', pitch: [900, 1800], seconds: 0.85, swell: 0.85, flutter: 18, volume: 0.3 }, ...[0.3, 0.5, 0.7].map((from, i): Layer => ({ voice: 'hiss', pitch: [1800, 4500], seconds: 0.24, from, swell: 0.3, flutter: 36, volume: 0.6 + i * 0.2 })), { voice: 'tone', pitch: [590, 880], seconds: 0.2, from: 0.74, volume: 0.4 }],
  1424: ['spark-shot', { voice: 'buzz', pitch: [130, 170], seconds: 1, swell: 0.78, flutter: 31, volume: 0.6 }, { voice: 'hiss', pitch: [7000, 5000], seconds: 0.95, swell: 0.8, flutter: 23 }, { voice: 'buzz', pitch: [1500, 160], seconds: 0.2, from: 0.75, volume: 0.6 }],
  1425: ['stone-shot', { voice: 'hiss', pitch: [250, 900], seconds: 1, swell: 0.8 }, { voice: 'tone', pitch: [90, 150], seconds: 1, swell: 0.8, flutter: 13, volume: 0.5 }],
  1426: ['wind-shot', { voice: 'hiss', pitch: [350, 2600], seconds: 1.05, swell: 0.75 }, { voice: 'tone', pitch: [620, 1150], seconds: 1, swell: 0.77, flutter: 7, volume: 0.2 }],
  1427: ['light-shot', ...[1047, 1319, 1568, 2093].map((pitch, i): Layer => ({ voice: 'tone', pitch: [pitch, pitch], seconds: 0.45, from: i * 0.24, volume: 0.3 + i * 0.25 }))],
  1428: ['night-shot', { voice: 'tone', pitch: [440, 150], seconds: 1.05, swell: 0.74, flutter: 9 }, { voice: 'buzz', pitch: [233, 104], seconds: 1.05, swell: 0.74, volume: 0.35 }],
  1410: ['heal', ...notes(0.11, 0.5, 523, 659, 784, 1047)],
  1411: ['awakening', { voice: 'hiss', pitch: [400, 6000], seconds: 1.25, swell: 0.9, volume: 0.6 }, ...notes(0.13, 0.8, 440, 554, 659, 880, 1109, 1319), thud(1.2)],
  1412: ['giant', { voice: 'buzz', pitch: [150, 70], seconds: 1.2, swell: 0.25, flutter: 26, volume: 0.7 }, { voice: 'hiss', pitch: [900, 150], seconds: 1.6, swell: 0.2 }, thud(), thud(0.45), thud(1.2)],
}

export const tables: Tables = {
  sound: Object.fromEntries(Object.entries(SOUNDS).map(([id, [name]]) => [id, effect(`skills/${name}`, 60)])),
}

export const files: Files = Object.fromEntries(
  Object.values(SOUNDS).map(([name, ...layers]) => [`sound/skills/${name}.wav`, () => wav(noise(layers))]),
)
