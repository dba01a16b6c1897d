import { decompressSync } from 'fflate'

/** The cells of a layer out of the text that holds them. */
export function readCells(text: string, encoding: string, compression?: string): Uint32Array {
  if (encoding === 'csv') return fromCommas(text)
  if (encoding !== 'base64') throw new Error(`the encoding "${encoding}" is not known`)
  if (!compression) return fromBytes(decoded(text))
  if (compression === 'zlib' || compression === 'gzip') return fromBytes(decompressSync(decoded(text)))
  throw new Error(`the compression "${compression}" is not known`)
}

const COMMA = 44
const ZERO = 48

function fromCommas(text: string): Uint32Array {
  const cells: number[] = []
  let cell = 0
  for (let i = 0; i < text.length; i++) {
    const code = text.charCodeAt(i)
    if (code === COMMA) {
      cells.push(cell)
      cell = 0
    } else if (code >= ZERO && code <= ZERO + 9) {
      cell = cell * 10 + code - ZERO
    }
  }
  cells.push(cell)
  return Uint32Array.from(cells)
}

function decoded(text: string): Uint8Array {
  const letters = atob(text)
  const bytes = new Uint8Array(letters.length)
  for (let i = 0; i < bytes.length; i++) bytes[i] = letters.charCodeAt(i)
  return bytes
}

function fromBytes(bytes: Uint8Array): Uint32Array {
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength)
  const cells = new Uint32Array(bytes.length >> 2)
  for (let i = 0; i < cells.length; i++) cells[i] = view.getUint32(i * 4, true)
  return cells
}
