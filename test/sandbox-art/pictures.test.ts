import { existsSync, mkdirSync, mkdtempSync, readdirSync, rmSync, utimesSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import sharp from 'sharp'
import { describe, expect, onTestFinished, test, vi } from 'vitest'
import { draw } from '../../sandbox/art'
import { bodyOf } from '../../sandbox/art/bounds'
import { cacheFolder, clearOld } from '../../sandbox/art/cache'
import { EVERYBODY, FACINGS, figure, isBeing } from '../../sandbox/art/figures'
import type { Painter } from '../../sandbox/art/painter'
import '../../sandbox/features'
import { tables } from '../../sandbox/tables'

const painters = import.meta.glob<Painter>('../../sandbox/art/painters/*.ts', { eager: true })

describe('pictures', () => {
  test('no path is claimed by two painters', () => {
    const all = Object.entries(painters)
    for (const [file, { samples }] of all) {
      for (const sample of samples) {
        const owners = all.filter(([, { path }]) => path.test(sample)).map(([owner]) => owner)
        expect(owners, sample).toEqual([file])
      }
    }
  })

  test('each painter draws what its samples name, with frames that lie inside the picture', async () => {
    const warned = vi.spyOn(console, 'warn')
    const looks = Object.values(painters).map(async ({ samples }) => {
      const [path] = samples
      const picture = await draw(`art/${path}.png`)
      const { width, height } = await sharp(picture!.body).metadata()
      expect(width * height, path).toBeGreaterThan(0)
      const description = await draw(`art/${path}.json`)
      const frames = description && JSON.parse(description.body.toString()).SubTexture
      for (const frame of frames ?? []) {
        expect(frame.x + frame.width, path).toBeLessThanOrEqual(width)
        expect(frame.y + frame.height, path).toBeLessThanOrEqual(height)
      }
    })
    await Promise.all(looks)
    expect(warned).not.toHaveBeenCalled()
  })

  test('an unknown picture is still something to look at, and says so in the log', async () => {
    const warned = vi.spyOn(console, 'warn').mockReturnValue()
    const name = `nobody/draws/${Date.now()}`
    expect((await draw(`${name}.png`))?.type).toBe('image/webp')
    expect(warned.mock.calls.join()).toContain(name)
  })

  test('other files are not answered, and no path leaves the cache', async () => {
    expect(await draw('coma.tif')).toBeUndefined()
    expect(await draw('art/itemicon/potion.json')).toBeUndefined()
    expect(await draw('art/itemicon/potion.tmx')).toBeUndefined()
    await draw('../../escaped.png')
    expect(existsSync(`${cacheFolder()}/../../escaped.png`)).toBe(false)
  })

  test('a word is drawn anew after its font was broken or cleared away', async () => {
    const root = mkdtempSync(join(tmpdir(), 'art-'))
    vi.stubEnv('XDG_CACHE_HOME', root)
    onTestFinished(() => {
      vi.unstubAllEnvs()
      rmSync(root, { recursive: true, force: true })
    })
    vi.resetModules()
    const { draw } = await import('../../sandbox/art')
    const word = async () => (await draw('art_en/titleName/Bag.png'))!.body
    const whole = await word()
    rmSync(root, { recursive: true })
    expect(whole.equals(await word())).toBe(true)
    rmSync(root, { recursive: true })
    mkdirSync(cacheFolder(), { recursive: true })
    writeFileSync(join(cacheFolder(), 'display.ttf'), 'half a font')
    await expect(word()).rejects.toThrow('empty')
    rmSync(join(cacheFolder(), 'display.ttf'))
    expect(whole.equals(await word())).toBe(true)
  })

  test('of the other versions only those out of use leave the disk', async () => {
    const root = mkdtempSync(join(tmpdir(), 'art-'))
    onTestFinished(() => rmSync(root, { recursive: true }))
    const [own, fresh, old] = ['a', 'b', 'c'].map((letter) => letter.repeat(32)) as [string, string, string]
    for (const name of [own, fresh, old, 'notes']) mkdirSync(join(root, name))
    for (const name of [own, old, 'notes']) utimesSync(join(root, name), 0, 0)
    await clearOld(join(root, own))
    expect(readdirSync(root).sort()).toEqual([own, fresh, 'notes'])
  })
})

describe('beings', () => {
  test('whoever a table names is known', () => {
    const shown = Object.values(tables.image).flatMap((row) => [
      row.model,
      row.more,
      row.head,
      row.pic,
      row.follow,
    ])
    const standing = Object.values(tables.animpath).map(
      ({ path }) => /^(?:gym)?npc\/([^/]+)$/.exec(path)?.[1],
    )
    const speaking = Object.values(tables.head).map(({ icon }) => icon)
    const named = [...shown, ...standing, ...speaking].filter((name) => name !== undefined)
    expect(named.length).toBeGreaterThan(0)
    expect(named.filter((name) => !isBeing(String(name)))).toEqual([])
  })

  test('nobody is cut off, whichever way they turn on their way', () => {
    const cut = EVERYBODY.filter((name) =>
      Object.values(FACINGS).some((view) => {
        const { x, y, width, height } = bodyOf(figure(name, view, 1))
        return x < 0 || y < 0 || x + width > 200 || y + height > 200
      }),
    )
    expect(cut).toEqual([])
  })
})
