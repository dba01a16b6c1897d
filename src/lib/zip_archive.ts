import { inflateSync } from 'fflate'

interface Entry {
  /** 0 stored, 8 deflated. */
  method: number
  crc: number
  packed: number
  size: number
  offset: number
}

const END = 0x06054b50
const ENTRY = 0x02014b50
const FILE = 0x04034b50

/** The files of a zip archive; each is unpacked when it is asked for. */
export class ZipArchive {
  private readonly entries = new Map<string, Entry>()
  private readonly view: DataView

  /** Throws when the bytes are no zip archive. */
  constructor(private readonly bytes: Uint8Array) {
    this.view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength)
    const end = this.findEnd()
    let at = this.view.getUint32(end + 16, true)
    for (let left = this.view.getUint16(end + 10, true); left > 0; left--) at = this.readEntry(at)
  }

  get names(): string[] {
    return [...this.entries.keys()]
  }

  /** The file as text, undefined when there is none; throws when it is damaged. */
  text(name: string): string | undefined {
    const entry = this.entries.get(name)
    if (!entry) return undefined
    const { view, bytes } = this
    if (view.getUint32(entry.offset, true) !== FILE) throw new Error(`${name} is damaged`)
    const start =
      entry.offset + 30 + view.getUint16(entry.offset + 26, true) + view.getUint16(entry.offset + 28, true)
    const packed = bytes.subarray(start, start + entry.packed)
    const file = entry.method === 8 ? inflateSync(packed, { out: new Uint8Array(entry.size) }) : packed
    if (file.length !== entry.size || crc32(file) !== entry.crc) throw new Error(`${name} is damaged`)
    return new TextDecoder().decode(file)
  }

  /** The record at the end of the archive, after which only a comment may stand. */
  private findEnd(): number {
    for (let at = this.bytes.length - 22; at >= 0; at--) if (this.view.getUint32(at, true) === END) return at
    throw new Error('This is no zip archive')
  }

  private readEntry(at: number): number {
    const { view } = this
    if (view.getUint32(at, true) !== ENTRY) throw new Error('The zip archive is damaged')
    const nameEnd = at + 46 + view.getUint16(at + 28, true)
    this.entries.set(new TextDecoder().decode(this.bytes.subarray(at + 46, nameEnd)), {
      method: view.getUint16(at + 10, true),
      crc: view.getUint32(at + 16, true),
      packed: view.getUint32(at + 20, true),
      size: view.getUint32(at + 24, true),
      offset: view.getUint32(at + 42, true),
    })
    return nameEnd + view.getUint16(at + 30, true) + view.getUint16(at + 32, true)
  }
}

const crcTable = Uint32Array.from({ length: 256 }, (_, byte) => {
  let rest = byte
  for (let bit = 0; bit < 8; bit++) rest = rest & 1 ? (rest >>> 1) ^ 0xedb88320 : rest >>> 1
  return rest
})

function crc32(bytes: Uint8Array): number {
  let crc = -1
  for (const byte of bytes) crc = (crc >>> 8) ^ crcTable[(crc ^ byte) & 255]!
  return ~crc >>> 0
}
