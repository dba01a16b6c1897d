const utf8 = new TextDecoder()

/** Reads wire values one after the other; damaged bytes throw. */
export class Reader {
  pos = 0

  constructor(private data: Uint8Array) {}

  uint32(): number {
    const bytes = this.data
    let byte = bytes[this.pos++]!
    if (byte < 128) return byte
    let value = byte & 127
    for (let shift = 7; shift < 70; shift += 7) {
      byte = bytes[this.pos++]!
      if (shift < 32) value |= (byte & 127) << shift
      if (byte < 128) return value >>> 0
    }
    throw new Error('a number does not end')
  }

  int32(): number {
    return this.uint32() | 0
  }

  bool(): boolean {
    return this.uint32() !== 0
  }

  /** As `exact` gives it; its type is that of the small ones, which nearly all are. */
  uint64(): number {
    const start = this.pos
    let value = 0
    for (let unit = 1; unit < 2 ** 70; unit *= 128) {
      const byte = this.data[this.pos++]!
      value += (byte & 127) * unit
      if (byte < 128) return value > Number.MAX_SAFE_INTEGER ? (this.exact(start) as never) : value
    }
    throw new Error('a number does not end')
  }

  /** An id too large for a number, as decimal text: equal ids stay equal, and it goes back as it came. */
  private exact(start: number): string {
    let value = 0n
    for (let i = this.pos; i-- > start; ) value = (value << 7n) | BigInt(this.data[i]! & 127)
    return `${BigInt.asUintN(64, value)}`
  }

  float(): number {
    this.pos += 4
    return new DataView(this.data.buffer, this.data.byteOffset).getFloat32(this.pos - 4, true)
  }

  string(): string {
    const bytes = this.data
    const end = this.end(bytes.length)
    const start = this.pos
    this.pos = end
    let text = ''
    if (end - start < 64)
      for (let i = start; ; i++) {
        if (i === end) return text
        const byte = bytes[i]!
        if (byte > 127) break
        text += String.fromCharCode(byte)
      }
    return utf8.decode(bytes.subarray(start, end))
  }

  bytes(): Uint8Array {
    const end = this.end(this.data.length)
    const part = this.data.subarray(this.pos, end)
    this.pos = end
    return part
  }

  /** Reads a length and gives the end of what follows, which lies inside of what is being read. */
  end(limit: number): number {
    const length = this.uint32()
    if (length > limit - this.pos) throw new Error('cut short')
    return this.pos + length
  }

  /** As `end`, for a length of four bytes. */
  sectionEnd(): number {
    const data = this.data
    const at = this.pos
    this.pos += 4
    const length = (data[at]! | (data[at + 1]! << 8) | (data[at + 2]! << 16) | (data[at + 3]! << 24)) >>> 0
    if (length > data.length - this.pos) throw new Error('cut short')
    return this.pos + length
  }

  /** Passes over a value that the schema does not know. */
  skip(tag: number) {
    const type = tag & 7
    if (type === 0) this.uint32()
    else if (type === 1) this.pos += 8
    else if (type === 2) this.pos = this.end(this.data.length)
    else if (type === 5) this.pos += 4
    else throw new Error(`no value has wire type ${type}`)
  }
}

export function broken(): never {
  throw new Error('cut short, or without a field that has to be there')
}
