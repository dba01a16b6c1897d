import { readdirSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import { type Field, type Namespace, Root, Type } from 'protobufjs'

const folder = fileURLToPath(new URL('../../src/protocol/schema/', import.meta.url))

/** The same schema files as another program reads them. */
export const peer = new Root()
peer.resolvePath = (_, file) => folder + file.split('/').pop()
peer.loadSync(
  readdirSync(folder).filter((file) => file.endsWith('.proto')),
  { keepCase: true },
)
peer.resolveAll()

export const peerTypes = peer.nestedArray.flatMap((pack) =>
  (pack as Namespace).nestedArray.filter((one) => one instanceof Type),
)

/** The same numbers each run. */
export function dice(seed: number) {
  let state = seed
  return (below: number) => {
    state = (Math.imul(state, 1664525) + 1013904223) >>> 0
    return Math.floor((state / 2 ** 32) * below)
  }
}

const TEXTS = ['', 'Ann', '道馆', 'ñ', '🐉 fire', 'x'.repeat(200), '好'.repeat(90)]
const WHOLE = [0, 1, 127, 128, 16384, 2 ** 31 - 1]

/** Some record of that type, with all that is possible in its fields. */
export function someRecord(type: Type, roll: (below: number) => number, depth = 0): Record<string, unknown> {
  const value = (field: Field): unknown => {
    if (field.resolvedType instanceof Type) return someRecord(field.resolvedType, roll, depth + 1)
    if (field.type === 'string') return TEXTS[roll(TEXTS.length)]
    if (field.type === 'bool') return roll(2) === 1
    if (field.type === 'float') return roll(1000) / 8
    if (field.type === 'bytes') return Uint8Array.from({ length: roll(5) }, () => roll(256))
    if (field.type === 'int32' && roll(4) === 0) return -1 - roll(2 ** 31)
    if (field.type === 'uint32' && roll(4) === 0) return 2 ** 32 - 1 - roll(9)
    if (field.type === 'uint64' && roll(2) === 0) return 2 ** 53 - 1 - roll(2 ** 31) * roll(2 ** 21)
    return WHOLE[roll(WHOLE.length)]
  }
  const record: Record<string, unknown> = {}
  for (const field of type.fieldsArray)
    if (field.repeated)
      record[field.name] = Array.from({ length: roll(depth > 2 ? 1 : 4) }, () => value(field))
    else if (field.required || roll(2)) record[field.name] = value(field)
  return record
}
