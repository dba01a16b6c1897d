import { decoderOf, encoderOf, ProtoTool } from './proto_tool'
import { Reader } from './reader'
import { Writer } from './writer'

/** A message on its way: the id of the message-id map, the full name and the fields. */
export interface Outgoing {
  id: number
  name: string
  record: object
}

/** A message as it came: the id tells under which name the body decodes. */
export interface Incoming {
  id: number
  body: Uint8Array
}

const HEAD = 'Head.Msghead'
const BATCH = 'Head.MsgBatch'
const writer = new Writer()

/** The frame of one message: the length of what follows, then head and body, each after its own length. */
export function packFrame(message: Outgoing): Uint8Array<ArrayBuffer> {
  return writer.write(message, writeFrame)
}

const writeFrame = (to: Writer, message: Outgoing) => to.section(message, writeParts)

function writeParts(to: Writer, { id, name, record }: Outgoing) {
  to.section({ protoId: id }, encoderOf(HEAD))
  to.section(record, encoderOf(name))
}

/** Many messages in one frame. */
export const packBatch = (messages: Outgoing[]): Uint8Array<ArrayBuffer> =>
  packEncoded(messages.map(({ id, name, record }) => ({ id, body: ProtoTool.encode(name, record) })))

/** The same for messages whose bodies are encoded already. */
export function packEncoded(messages: Incoming[]): Uint8Array<ArrayBuffer> {
  const head = messages.map(({ id }) => ProtoTool.encode(HEAD, { protoId: id }))
  const data = messages.map(({ body }) => body)
  return packFrame({ id: 0, name: BATCH, record: { head, data } })
}

/** The first length is the sender's business: where the frame ends, the socket knows. */
export function unpackFrame(frame: Uint8Array): Incoming {
  const reader = new Reader(frame)
  reader.pos = 4
  const { protoId } = decoderOf(HEAD)(reader, reader.sectionEnd()) as { protoId: number }
  const end = reader.sectionEnd()
  return { id: protoId, body: frame.subarray(reader.pos, end) }
}

/**
 * The messages of a batch, one at a time: a broken head ends it, but what came before it has been delivered.
 * Where the server left out a body, that message does not decode.
 */
export function* unpackBatch(body: Uint8Array): Generator<Incoming> {
  const { head, data } = ProtoTool.decode(BATCH, body)
  for (const [i, bytes] of head.entries()) yield { id: ProtoTool.decode(HEAD, bytes).protoId, body: data[i]! }
}
