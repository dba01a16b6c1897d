import { answersTo, type Outgoing, packBatch, packFrame, unpackFrame } from '../../src/protocol'
import { readSchema, type SchemaMessage } from '../../tools/proto_schema.mjs'

type Fields = Record<string, unknown>

const schema = new Map(readSchema('src/protocol/schema').map((message) => [message.full, message]))

/** What an answer may leave out: it says nothing, or repeats the question. */
function strip(record: object, message: SchemaMessage, asked: Fields = {}): Fields {
  const left: Fields = {}
  for (const { name, rule, message: type } of message.fields) {
    const value = Reflect.get(record, name)
    if (rule === 'optional' && (!value || value === asked[name])) continue
    if (!type || value === undefined) left[name] = value
    else left[name] = Array.isArray(value) ? value.map((one) => strip(one, type)) : strip(value, type)
  }
  return left
}

/** The same frame as a thrifty server sends it, after these requests. */
export function thrifty(frame: Uint8Array<ArrayBuffer>, said: Outgoing[], asked: Outgoing[]) {
  const bare = said.map(({ id, name, record }) => {
    const question = asked.findLast((request) => answersTo(request.name, request.record).includes(name))
    return { id, name, record: strip(record, schema.get(name)!, question?.record as Fields) }
  })
  return unpackFrame(frame).id ? packFrame(bare[0]!) : packBatch(bare)
}
