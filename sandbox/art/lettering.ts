import { mkdirSync, readFileSync, writeFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { dirname } from 'node:path'
import { inflateSync } from 'node:zlib'

/** The game's display font, as a file that the rasteriser can read: it knows no web fonts. */
export function unpackFont(file: string): string {
  const packed = createRequire(import.meta.url).resolve(
    '@fontsource/fredoka/files/fredoka-latin-600-normal.woff',
  )
  mkdirSync(dirname(file), { recursive: true })
  writeFileSync(file, unpack(readFileSync(packed)))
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

/** A line of Latin text, its middle at `x`, standing on `y`; the border lies half outside the letters. */
export function lettering(
  text: string,
  x: number,
  y: number,
  size: number,
  colour: string,
  border = 0,
): string {
  const place = `x="${x}" y="${y}" font-family="Fredoka" font-size="${size}" text-anchor="middle"`
  const edge = border ? ` stroke="${colour}" stroke-width="${border}" stroke-linejoin="round"` : ''
  return `<text ${place} fill="${colour}"${edge}>${text}</text>`
}
