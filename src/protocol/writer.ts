const NONE: unknown[] = []

/** What a repeated field may be given: a list, one value, or nothing. */
export function list(value: unknown): unknown[] {
  return Array.isArray(value) ? value : value == null ? NONE : [value]
}

/** Writes wire values into one growing buffer. What the schema requires and the caller left out becomes zero. */
export class Writer {
  private data = new Uint8Array()
  private pos = 0

  private room(size: number) {
    if (this.pos + size <= this.data.length) return
    const written = this.data.subarray(0, this.pos)
    this.data = new Uint8Array(Math.max(8192, 2 * (this.pos + size)))
    this.data.set(written)
  }

  private number(value: number) {
    let rest = value
    while (rest > 127) {
      this.data[this.pos++] = (rest & 127) | 128
      rest >>>= 7
    }
    this.data[this.pos++] = rest
  }

  /** The bytes of one whole value; they are the caller's from then on. */
  write<M>(value: M, write: (writer: Writer, value: M) => void): Uint8Array<ArrayBuffer> {
    this.pos = 0
    write(this, value)
    const bytes = this.data.subarray(0, this.pos)
    this.data = this.data.subarray(this.pos)
    return bytes
  }

  uint32(tag: number, value: number) {
    this.room(20)
    this.number(tag)
    this.number(value >>> 0)
  }

  int32(tag: number, value: number) {
    const whole = value | 0
    this.uint32(tag, whole)
    if (whole >= 0) return
    // a negative number takes the full 64 bits
    this.data[this.pos - 1]! |= 0xf0
    for (let i = 0; i < 4; i++) this.data[this.pos++] = 255
    this.data[this.pos++] = 1
  }

  bool(tag: number, value: boolean) {
    this.uint32(tag, value ? 1 : 0)
  }

  uint64(tag: number, value: number | string) {
    this.room(20)
    this.number(tag)
    let rest = Math.trunc(+value)
    if (rest > Number.MAX_SAFE_INTEGER) rest = this.large(value)
    for (; rest > 0x7fffffff; rest = Math.floor(rest / 128)) this.data[this.pos++] = (rest % 128) | 128
    this.number(Math.max(rest, 0))
  }

  /** Begins an id that is too large for a number and stands as text, and gives what is left to write. */
  private large(value: number | string): number {
    if (typeof value === 'number' || !/^\d+$/.test(value)) return Number.MAX_SAFE_INTEGER
    let id = BigInt.asUintN(64, BigInt(value))
    for (let i = 0; i < 4; i++, id >>= 7n) this.data[this.pos++] = Number(id & 127n) | 128
    return Number(id)
  }

  float(tag: number, value: number) {
    this.room(20)
    this.number(tag)
    new DataView(this.data.buffer, this.data.byteOffset).setFloat32(this.pos, value || 0, true)
    this.pos += 4
  }

  string(tag: number, value: string) {
    const text = `${value ?? ''}`
    this.room(20 + 3 * text.length)
    this.number(tag)
    const start = ++this.pos
    const bytes = this.data
    let pos = start
    for (let i = 0; i < text.length; i++) {
      let code = text.charCodeAt(i)
      if (code < 128) {
        bytes[pos++] = code
        continue
      }
      if (code < 2048) bytes[pos++] = 192 | (code >> 6)
      else {
        if (code >> 10 === 54 && text.charCodeAt(i + 1) >> 10 === 55) {
          code = text.codePointAt(i++)!
          bytes[pos++] = 240 | (code >> 18)
          bytes[pos++] = 128 | ((code >> 12) & 63)
        } else bytes[pos++] = 224 | (code >> 12)
        bytes[pos++] = 128 | ((code >> 6) & 63)
      }
      bytes[pos++] = 128 | (code & 63)
    }
    this.pos = pos
    this.length(start)
  }

  bytes(tag: number, value: Uint8Array) {
    const size = value?.length ?? 0
    this.room(20 + size)
    this.number(tag)
    this.number(size)
    if (size) this.data.set(value, this.pos)
    this.pos += size
  }

  message<M>(tag: number, value: M, write: (writer: Writer, value: M) => void) {
    this.room(20)
    this.number(tag)
    const start = ++this.pos
    write(this, value ?? ({} as M))
    this.length(start)
  }

  /** Writes a value after its length of four bytes. */
  section<M>(value: M, write: (writer: Writer, value: M) => void) {
    this.room(4)
    this.pos += 4
    const start = this.pos
    write(this, value)
    const length = this.pos - start
    for (let i = 0; i < 4; i++) this.data[start - 4 + i] = length >>> (8 * i)
  }

  /** Puts the length before what begins at `start`, where one byte is kept free for it. */
  private length(start: number) {
    const size = this.pos - start
    if (size < 128) {
      this.data[start - 1] = size
      return
    }
    this.room(5)
    const more = size < 1 << 14 ? 1 : size < 1 << 21 ? 2 : size < 1 << 28 ? 3 : 4
    this.data.copyWithin(start + more, start, this.pos)
    this.pos = start - 1
    this.number(size)
    this.pos += size
  }
}
