import { strToU8, zipSync } from 'fflate'
import protoMap from '../src/protocol/generated/protoMap.json'
import { draw } from './art'
import { offered } from './feature'
import './features'
import { isDay } from './features/map/weather'
import { type Rows, tables, tableText } from './tables'

export interface File {
  type: string
  body: Uint8Array | string
}

/** Files of the resource server by their path; a file is made when it is asked for. */
export type Files = Record<string, () => File | Promise<File>>

export const json = (value: unknown): File => ({ type: 'application/json', body: JSON.stringify(value) })

function zip(entries: Record<string, string>): File {
  const bytes = Object.entries(entries).map(([name, text]) => [name, strToU8(text)])
  return { type: 'application/zip', body: zipSync(Object.fromEntries(bytes)) }
}

const tableArchive = (names: (keyof Rows)[]) =>
  zip(Object.fromEntries(names.map((name) => [`${name}.json`, tableText(name)])))

const allTables = () => tableArchive(Object.keys(tables) as (keyof Rows)[])

/** What the client reads before the player has entered the game. */
const earlyTables = () => tableArchive(['err', 'sound', 'roleimage', 'randomrolename'])

const archives: Files = {
  'coma.tif': allTables,
  'comb.tif': earlyTables,
  'comp.tif': () => zip({ 'ProtoMap.json': JSON.stringify(protoMap) }),
  'import.tif': () => zip({ 'importjson.json': '{}' }),
  'importjson.json': () => json({}),
  // The same for the local-debug form.
  'config.zip': allTables,
  'config1.zip': earlyTables,
  'proto/ProtoMap.json': () => json(protoMap),
}

/** The grounds of battles have a picture for the day and one for the night. */
const atThisHour = (path: string) => (isDay() ? path : path.replace('/background/', '/background/night/'))

const made = new Map<string, Promise<File | undefined>>()

/** A file of the resource server; pictures are drawn by program. */
export function fileAt(path: string): Promise<File | undefined> {
  const make = Object.hasOwn(archives, path) ? archives[path] : offered('files')[path]
  if (!make) return draw(atThisHour(path))
  if (!made.has(path)) {
    const file = Promise.resolve(make())
    made.set(path, file)
    // What went wrong may go well the next time.
    file.catch(() => made.delete(path))
  }
  return made.get(path)!
}
