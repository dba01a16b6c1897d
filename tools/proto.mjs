// Makes message types, message-id map and codec out of src/protocol/schema, where every message stands once:
//
//   message MsgBagDataReq { // id 4003, back MsgBagDataRsp
//     required int32 roleId = 1; // a note for the reader
//   }
//
// What follows the brace is the message's entry in the message-id map: `id`, then where needed `back`, `btnId` and
// `DataKey` (store keys, with a comma and no blank between them). `back` names the answer: a request that has one is
// sent again after a new login, as long as its answer hasn't come. Never give it to what pays, draws or fights.
//
// Then what the client alone has to know of a request: whether it only `asks`, `moves` something that can be taken back,
// `tells` what the client does by itself, or `fights`; without a word it pays, and goes out only once at a time. And by
// `answer` the messages that may answer it, if that isn't MsgXRsp for MsgXReq, or a battle for what `fights`. Where such a
// message also brings other news, `MsgYUpdate.list` says in which of its fields the answer lies: there is something in it,
// and of records one that repeats what was asked. Where one request does several things, the note of the field that tells
// them apart says so by its value: "1 asks, 2 answer MsgYRsp". `after` names a request without an answer of its own, which
// this one needs: the server refuses both or none.
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import { codec, codecTypes } from './proto_codec.mjs'
import { readSchema } from './proto_schema.mjs'
import { types } from './proto_types.mjs'

const room = fileURLToPath(new URL('../src/protocol/', import.meta.url))

/** Heads the generated files in which the compiler finds faults. */
export const HEAD = '// Every command writes this file anew. Before `npx tsc` run `npm run check`.\n'

/** Leaves a file alone that has not changed, so that nothing is built anew without need. */
function write(name, text) {
  const path = `${room}generated/${name}`
  try {
    if (readFileSync(path, 'utf8') === text) return
  } catch {}
  writeFileSync(path, text)
}

export function writeProtocol() {
  const messages = readSchema(`${room}schema`)
  const protoMap = {}
  for (const { pack, name, entry } of messages)
    if (entry) protoMap[pack] = { ...protoMap[pack], [name]: entry }

  mkdirSync(`${room}generated`, { recursive: true })
  write('types.d.ts', HEAD + types(messages))
  write('protoMap.json', JSON.stringify({ protoMap }))
  const requests = messages.flatMap(({ full, request }) => {
    return request && Object.values(request).some(Boolean) ? [[full, request]] : []
  })
  write('requests.json', JSON.stringify(Object.fromEntries(requests)))
  write('codec.js', codec(messages))
  write('codec.d.ts', codecTypes)
}
