import { cpSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'

const room = fileURLToPath(new URL('../src/protocol/', import.meta.url))

/** What the client speaks with its game servers, for those who write them: the schema and the message map. */
export function publishProtocol(folder) {
  rmSync(folder, { recursive: true, force: true })
  mkdirSync(folder, { recursive: true })
  cpSync(`${room}schema`, folder, { recursive: true })
  const map = JSON.parse(readFileSync(`${room}generated/protoMap.json`, 'utf8'))
  writeFileSync(`${folder}/ProtoMap.json`, `${JSON.stringify(map, null, 2)}\n`)
}
