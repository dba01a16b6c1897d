import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { dirname } from 'node:path'
import { inflateSync } from 'node:zlib'
import { Resvg } from '@resvg/resvg-js'

/**
 * The game's display font, as a file that the rasteriser can read: it knows no web fonts. It is moved into place when
 * whole, since other processes draw with the same file.
 */
export function unpackFont(file: string): string {
  if (existsSync(file)) return file
  const packed = createRequire(import.meta.url).resolve(
    '@fontsource/fredoka/files/fredoka-latin-600-normal.woff',
  )
  mkdirSync(dirname(file), { recursive: true })
  const part = `${file}.${process.pid}`
  writeFileSync(part, unpack(readFileSync(packed)))
  renameSync(part, file)
  return file
}

/** Turns a web font into the plain font inside it: the same tables, not compressed. */
function unpack(woff: Buffer): Buffer {
  const count = woff.readUInt16BE(12)
  const head = Buffer.alloc(12 + count * 16)
  woff.copy(head, 0, 4, 8)
  head.writeUInt16BE(count, 4)
  let end = head.length
  const tables = Array.from({ length: count }, (_, i) => {
    const entry = 44 + i * 20
    const [offset, packed, length] = [4, 8, 12].map((at) => woff.readUInt32BE(entry + at)) as [
      number,
      number,
      number,
    ]
    const body = woff.subarray(offset, offset + packed)
    const table = Buffer.alloc(Math.ceil(length / 4) * 4)
    ;(packed < length ? inflateSync(body) : body).copy(table)
    const record = 12 + i * 16
    woff.copy(head, record, entry, entry + 4)
    woff.copy(head, record + 4, entry + 16, entry + 20)
    head.writeUInt32BE(end, record + 8)
    head.writeUInt32BE(length, record + 12)
    end += table.length
    return table
  })
  return Buffer.concat([head, ...tables])
}

const EASTERN = /[\p{Script=Han}\p{Script=Hangul}]/u
const EASTERN_FONTS =
  "'Noto Sans CJK SC', 'PingFang SC', 'Microsoft YaHei', 'Apple SD Gothic Neo', 'Malgun Gothic'"

/** The packed font has no Chinese and no Korean: those come from the fonts of this computer. */
export const needsSystemFonts = (text: string) => EASTERN.test(text)

const writable = new Map<string, boolean>()

/** Where no font has the letters, each of them comes out as the same box. */
export function canWrite(language: 'zh' | 'kr'): boolean {
  if (!writable.has(language)) {
    const [one, other] = [...{ zh: '灯人', kr: '등별' }[language]].map((letter) => {
      const markup = lettering(letter, 16, 24, 24, '#000')
      return new Resvg(
        `<svg xmlns="http://www.w3.org/2000/svg" width="32" height="32">${markup}</svg>`,
      ).render().pixels
    })
    writable.set(language, !one!.equals(other!))
  }
  return writable.get(language)!
}

/** A line of text, its middle at `x`, standing on `y`; the border lies half outside the letters. */
export function lettering(
  text: string,
  x: number,
  y: number,
  size: number,
  colour: string,
  border = 0,
): string {
  const font = needsSystemFonts(text)
    ? `font-family="${EASTERN_FONTS}" font-weight="700"`
    : 'font-family="Fredoka"'
  const place = `x="${x}" y="${y}" ${font} font-size="${size}" text-anchor="middle"`
  const edge = border ? ` stroke="${colour}" stroke-width="${border}" stroke-linejoin="round"` : ''
  return `<text ${place} fill="${colour}"${edge}>${text}</text>`
}
