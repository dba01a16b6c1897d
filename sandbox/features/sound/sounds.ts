import { allDrawn } from '../../art'
import type { Files } from '../../resources'
import type { Tables } from '../../tables'
import { type Layer, noise } from './noises'
import { play } from './player'
import { scores } from './scores'

export const [CITY, FIELDS, CAVES, ISLANDS, ARENA, HOME] = [1101, 1102, 1103, 1104, 1105, 1106]

const PIECES: Record<number, keyof typeof scores> = {
  1100: 'login',
  [CITY]: 'city',
  [FIELDS]: 'fields',
  [CAVES]: 'caves',
  [ISLANDS]: 'islands',
  [ARENA]: 'arena',
  [HOME]: 'home',
  1121: 'battle',
  1122: 'showdown',
}
/** Short ones, each as loud as it is great. */
const MOMENTS: Record<number, [name: keyof typeof scores, volumeAcquiescent: number]> = {
  1002: ['reveal', 55],
  1302: ['won', 60],
  1303: ['lost', 55],
  1304: ['drawn', 55],
  1306: ['grown', 55],
  1307: ['risen', 60],
}

const track = (name: string) => ({
  TypeId: 9,
  wedPath: `sound/${name}.mp3`,
  loop: 1 as const,
  volumeAcquiescent: 60,
})

const EFFECT = 1
export const effect = (name: string, volumeAcquiescent = 70, ending = 'wav') => ({
  TypeId: EFFECT,
  wedPath: `sound/${name}.${ending}`,
  loop: 0 as const,
  volumeAcquiescent,
})

export const tables: Tables = {
  sound: {
    ...Object.fromEntries(Object.entries(PIECES).map(([id, name]) => [id, track(name)])),
    ...Object.fromEntries(
      Object.entries(MOMENTS).map(([id, [name, volume]]) => [id, effect(name, volume, 'mp3')]),
    ),
    1301: effect('step', 14),
  },
}

const STEP: Layer[] = [
  { voice: 'tone', pitch: [210, 90], seconds: 0.09 },
  { voice: 'hiss', pitch: [1400, 500], seconds: 0.12, volume: 0.5 },
]

export const wav = (body: Uint8Array) => ({ type: 'audio/wav', body })

/** How loud the files are, in LUFS. */
const [MUSIC, MOMENT] = [-19.8, -16]
const played = (names: (keyof typeof scores)[], loudness: number): Files =>
  Object.fromEntries(
    names.map((name) => [
      `sound/${name}.mp3`,
      async () => ({ type: 'audio/mpeg', body: await play(scores[name], loudness) }),
    ]),
  )

export const files: Files = {
  ...played(Object.values(PIECES), MUSIC),
  ...played(
    Object.values(MOMENTS).map(([name]) => name),
    MOMENT,
  ),
  'sound/step.wav': () => wav(noise(STEP)),
}

/** Has the music ready before somebody listens, the login's first. Pictures go before. */
export async function playAhead() {
  for (const make of Object.values(files)) {
    await allDrawn()
    await make()
  }
}
