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

test('every skill has a short sound that is heard and not clipped', async () => {
  for (const id of new Set(Object.values(tables.skill).flatMap(({ music = [] }) => music))) {
    const { body } = (await fileAt(tables.sound[id]!.wedPath))!
    const samples = Array.from(Buffer.from(body).subarray(44), sampleOf)
    const loudness = Math.sqrt(samples.reduce((sum, sample) => sum + sample ** 2, 0) / samples.length)
    expect(loudness, `${id}`).toBeGreaterThan(2000)
    expect(samples.includes(32124), `${id}`).toBe(false)
    expect(body.length, `${id}`).toBeLessThan(64_000)
  }
})
