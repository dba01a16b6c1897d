import { join } from 'node:path'
import { renderAsync } from '@resvg/resvg-js'
import { Cache, cacheFolder, clearOld } from './cache'
import { icon } from './icons'
import { canWrite, needsSystemFonts, unpackFont } from './lettering'
import { pack } from './pack'
import type { Drawing, Language, Painter } from './painter'
import { faded, inset } from './svg'

export interface Picture {
  type: 'image/webp' | 'application/json' | 'application/xml'
  body: Buffer
}

const painters = Object.values(import.meta.glob<Painter>('./painters/*.ts', { eager: true }))
const LANGUAGES: Record<string, Language> = { art: 'zh', art_en: 'en', art_kr: 'kr' }
const PATH = /^(?:(art|art_en|art_kr)\/)?(.+)\.(png|json|tmx)$/
const cache = new Cache(cacheFolder())
clearOld(cache.folder).catch((error) => console.warn(`old pictures stay on disk: ${error.message}`))

/**
 * Answers a picture of the resource server, or the description that lies beside an animation or a map; `path` as
 * in the address, without a leading slash. Nothing is answered for other files.
 */
export async function draw(path: string): Promise<Picture | undefined> {
  const [, folder = '', name, ending] = PATH.exec(path) ?? []
  if (!name) return undefined
  const drawing = () => paint(name, LANGUAGES[folder] ?? 'zh')
  if (ending === 'json') {
    const description = drawing()?.description
    return description && { type: 'application/json', body: Buffer.from(JSON.stringify(description)) }
  }
  if (ending === 'tmx') {
    const tiles = drawing()?.tiles
    return tiles === undefined ? undefined : { type: 'application/xml', body: Buffer.from(tiles) }
  }
  const body = await cache.get(keptAs(path, LANGUAGES[folder]), () => rasterise(drawing() ?? unknown(path)))
  return { type: 'image/webp', body }
}

/** Waits until pictures were asked for and all are there. */
export const allDrawn = () => cache.rest()

/** Once this computer has the letters of a language, its pictures are drawn anew. */
const keptAs = (path: string, language: Language = 'en') =>
  language === 'en' || canWrite(language) ? path : `${path} without letters`

/** The size of a picture, without the work of its pixels. */
export function sizeOf(path: string): { width: number; height: number } {
  const [, folder = '', name = ''] = PATH.exec(path) ?? []
  const { width, height } = paint(name, LANGUAGES[folder] ?? 'zh') ?? unknown(path)
  return { width, height }
}

function paint(name: string, language: Language): Drawing | undefined {
  for (const painter of painters) {
    const match = painter.path.exec(name)
    if (match) return painter.paint(match, language)
  }
  return undefined
}

function unknown(path: string): Drawing {
  console.warn(`no painter knows the picture "${path}"`)
  return {
    width: 160,
    height: 160,
    markup: inset(16, 16, 128, 128, '0 0 64 64', faded(0.7, icon('lantern-6'))),
  }
}

async function rasterise({ width, height, markup, tiles }: Drawing): Promise<Buffer> {
  const text = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">${markup}</svg>`
  const options = {
    loadSystemFonts: needsSystemFonts(markup),
    // Whoever clears the cache under a running world takes the font along.
    fontFiles: [unpackFont(join(cache.folder, 'display.ttf'))],
    defaultFontFamily: 'Fredoka',
  }
  const isMap = tiles !== undefined
  return pack(await renderAsync(text, { font: options }), isMap ? false : undefined)
}
