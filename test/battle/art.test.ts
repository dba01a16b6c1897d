import { expect, test } from 'vitest'
import { readSkeleton } from '#engine'
import { fileAt } from '../../sandbox/resources'
import { tables } from '../../sandbox/tables'
import { Digits, MISS, TAG_LOOKS } from '../../src/entity/monster/numbers'

const described = async (path: string) => `${(await fileAt(`${path}.json`))?.body}`

test('every effect of the battle can be read, takes its time and stays small', async () => {
  const effects = Object.entries(tables.animpath).filter(([, { path }]) => path.startsWith('battle/'))
  expect(effects.length).toBeGreaterThan(50)
  for (const [id, { path }] of effects) {
    const text = await described(`art/${path}/skeleton`)
    // JSON writes a number that went wrong as null.
    expect(text, path).not.toMatch(/"(time|x|y|value)":null/)
    expect(text.length, path).toBeLessThan(32_000)
    const file = JSON.parse(text)
    const [movement] = readSkeleton(file, file.z).movements.values()
    expect(movement!.duration * 1000, path).toBeGreaterThan(tables.skillshow[Number(id)]?.time ?? 0)
  }
})

test.each([
  ['art', ''],
  ['art_en', '_yw'],
  ['art_kr', '_hw'],
])('the numbers of %s have every sign that the client asks for', async (folder, ending) => {
  const frames: { name: string }[] = JSON.parse(await described(`${folder}/battle/numbers`)).SubTexture
  const words = [MISS, 'icon_hf', 'icon_js', ...Object.values(TAG_LOOKS).flatMap(({ word }) => word ?? [])]
  expect(frames.map(({ name }) => name)).toEqual(
    expect.arrayContaining([
      ...Object.values(Digits).flatMap((set) => [...'0123456789+-'].map((sign) => set + sign)),
      ...words.map((word) => word + ending),
      'icon_sphf',
      'icon_spjs',
    ]),
  )
})

/** A sample of eight bits (µ-law) as one of sixteen; the loudest is 32124. */
function sampleOf(byte: number): number {
  const code = ~byte & 255
  const size = ((((code & 15) << 3) + 132) << ((code >> 4) & 7)) - 132
  return code & 128 ? -size : size
}

const RATE = 16_000

async function soundOf(id: number): Promise<number[]> {
  const { body } = (await fileAt(tables.sound[id]!.wedPath))!
  return Array.from(Buffer.from(body).subarray(44), sampleOf)
}

/** The loudest part of that length, and the second in its middle. */
function loudest(samples: readonly number[], seconds: number) {
  const length = seconds * RATE
  let [sum, most, end] = [0, 0, 0]
  for (const [i, sample] of samples.entries()) {
    sum += sample ** 2 - (samples[i - length] ?? 0) ** 2
    if (sum > most) [most, end] = [sum, i]
  }
  return { loudness: Math.sqrt(most / length), at: end / RATE - seconds / 2 }
}

test('every skill has a short sound, as loud as the others and not clipped', async () => {
  for (const id of new Set(Object.values(tables.skill).flatMap(({ music = [] }) => music))) {
    const samples = await soundOf(id)
    const { loudness } = loudest(samples, 0.4)
    // Treble needs less.
    expect(loudness, `${id}`).toBeGreaterThan(3400)
    expect(loudness, `${id}`).toBeLessThan(5700)
    expect(samples.includes(32124), `${id}`).toBe(false)
    expect(samples.length, `${id}`).toBeLessThan(64_000)
  }
})

test('a shot is loudest when it hits', async () => {
  const time = (id: number) => tables.skillshow[id]!.time! / 1000
  for (const { effect1, effect2, music } of Object.values(tables.skill)) {
    if (!effect1 || !effect2) continue
    const { at } = loudest(await soundOf(music![0]!), 0.1)
    expect(Math.abs(at - time(effect1) - time(effect2)), `${music}`).toBeLessThan(0.1)
  }
})
