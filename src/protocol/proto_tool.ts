import type * as Codecs from './generated/codec'
import type { Messages, Payloads } from './generated/types'
import { Reader } from './reader'
import { Writer } from './writer'

const writer = new Writer()

function codecs(): typeof Codecs {
  if (!ProtoTool.codecs) throw new Error('the codecs are not there yet')
  return ProtoTool.codecs
}

function codeOf(name: string): number {
  const code = codecs().codes[name]
  if (code === undefined) throw new Error(`there is no message ${name}`)
  return code
}

export const encoderOf = (name: string) => codecs().encoders[codeOf(name)]!
export const decoderOf = (name: string) => codecs().decoders[codeOf(name)]!

type MessageOf<Name extends string> = Name extends keyof Messages ? Messages[Name] : object
type PayloadOf<Name extends string> = Name extends keyof Payloads ? Payloads[Name] : object

interface Parsed {
  data: object
  protoType: string
}

/** Turns plain records into the bytes of the message with that full name, and back. */
export const ProtoTool = {
  /** Too large for the first script: `loadCodecs` brings them. */
  codecs: undefined as typeof Codecs | undefined,
  loadCodecs: () => import('./codecs'),

  encode<Name extends string>(name: Name, record: PayloadOf<Name>): Uint8Array {
    return writer.write(record, encoderOf(name))
  },

  decode<Name extends string>(name: Name, bytes: Uint8Array): MessageOf<Name> {
    const read = decoderOf(name)
    try {
      return read(new Reader(bytes), bytes.length) as MessageOf<Name>
    } catch (error) {
      throw new Error(`${name} does not decode: ${(error as Error).message}`)
    }
  },

  createProtoBuf: (name: string, record: object): Uint8Array => ProtoTool.encode(name, record),

  /** The record, with the message's name without its package. */
  parseProtoBuf: (name: string, bytes: Uint8Array): Parsed => ({
    data: ProtoTool.decode(name, bytes),
    protoType: name.split('.')[1] ?? '',
  }),

  getMessageData: ({ data }: Parsed) => data,
}
