const SHIFTS = [7, 12, 17, 22, 5, 9, 14, 20, 4, 11, 16, 23, 6, 10, 15, 21]
const BLOCK = 64

/** What a step mixes in, and which word of the block it reads. */
function mix(step: number, b: number, c: number, d: number): [bits: number, word: number] {
  if (step < 16) return [(b & c) | (~b & d), step]
  if (step < 32) return [(d & b) | (~d & c), 5 * step + 1]
  return step < 48 ? [b ^ c ^ d, 3 * step + 5] : [c ^ (b | ~d), 7 * step]
}

/** Whole blocks: the bytes, a mark, and at the very end their number in bits. */
function padded(bytes: Uint8Array): DataView {
  const all = new Uint8Array(Math.ceil((bytes.length + 9) / BLOCK) * BLOCK)
  all.set(bytes)
  all[bytes.length] = 0x80
  const view = new DataView(all.buffer)
  view.setBigUint64(all.length - 8, BigInt(bytes.length * 8), true)
  return view
}

/** The MD5 digest (RFC 1321) of a text in UTF-8, in hexadecimal. Browsers have none; it keeps nothing secret. */
export function md5(text: string): string {
  const blocks = padded(new TextEncoder().encode(text))
  let state: [number, number, number, number] = [0x67452301, 0xefcdab89, 0x98badcfe, 0x10325476]
  for (let at = 0; at < blocks.byteLength; at += BLOCK) {
    let [a, b, c, d] = state
    for (let step = 0; step < 64; step++) {
      const [bits, word] = mix(step, b, c, d)
      const sine = Math.floor(2 ** 32 * Math.abs(Math.sin(step + 1)))
      const sum = a + bits + sine + blocks.getUint32(at + 4 * (word % 16), true)
      const shift = SHIFTS[4 * (step >> 4) + (step % 4)]!
      ;[a, b, c, d] = [d, (b + ((sum << shift) | (sum >>> (32 - shift)))) | 0, b, c]
    }
    state = [(state[0] + a) | 0, (state[1] + b) | 0, (state[2] + c) | 0, (state[3] + d) | 0]
  }
  const bytes = state.flatMap((word) => [0, 8, 16, 24].map((shift) => (word >>> shift) & 0xff))
  return bytes.map((byte) => byte.toString(16).padStart(2, '0')).join('')
}
