import type { ProtoMap } from './generated/types'

/** A message's entry in the message-id map; requests name their message by it. */
export interface MapEntry<M = unknown> {
  id: number
  /** Store keys, separated by commas. */
  DataKey?: string
  /** Id of the reply that settles the request. */
  back?: number
  /** Function button that has to be open for the request. */
  btnId?: number
  /** Only a type: the message itself. */
  readonly message?: M
}

/** Package to message to entry; there once the downloaded map has been read. */
export let Proto_MAP: ProtoMap

/** The map's entry of a message, by its package and name. */
export function entryOf(fullName: string): MapEntry | undefined {
  const [pack, name] = fullName.split('.') as [keyof ProtoMap, string]
  return (Proto_MAP?.[pack] as Record<string, MapEntry> | undefined)?.[name]
}

/** What the map says about each id. */
export interface IdTables {
  /** Package and message, joined by a point. */
  fullNames: Record<number, string>
  packages: Record<number, string>
  names: Record<number, string>
  dataKeys: Record<number, string | undefined>
}

/** Publishes the downloaded map and turns it round. */
export function readProtoMap(map: ProtoMap): IdTables {
  Proto_MAP = map
  const tables: IdTables = { fullNames: {}, packages: {}, names: {}, dataKeys: {} }
  for (const [pack, messages] of Object.entries(map))
    for (const [name, entry] of Object.entries(messages as Record<string, MapEntry>)) {
      tables.fullNames[entry.id] = `${pack}.${name}`
      tables.packages[entry.id] = pack
      tables.names[entry.id] = name
      tables.dataKeys[entry.id] = entry.DataKey
    }
  return tables
}
