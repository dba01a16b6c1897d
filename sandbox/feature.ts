import type { Texts } from './features'
import type { Handlers } from './game'
import type { Calls } from './navigation'
import type { Player } from './player'
import type { Files } from './resources'
import type { Columns, Tables } from './tables'

/** What a feature may hear of, by exporting a function of that name. A feature adds its own by merging. */
export interface Moments {
  /** The player's client has logged in, or has gone. */
  joined(player: Player): void
  left(player: Player): void
  /** Messages are about to leave for the player: the last chance to tell what has changed. */
  settled(player: Player): void
  /** The clock has jumped. */
  clockSet(): void
  newDay(): void
}

/** Records by id that any feature may add to. A feature adds its own kinds by merging. */
export interface Offers {
  /** What the navigation service answers. */
  calls: Calls
  /** Files of the resource server. */
  files: Files
}

/** What a file in a feature's folder may export. The world finds it by these names: no list is edited. */
export interface Feature extends Partial<Moments>, Partial<Offers> {
  tables?: Tables
  columns?: Columns
  /** Rows that follow from what other features offer. */
  derivedTables?: () => Tables
  /** Texts of the game. */
  i18n?: Texts
  /** Texts that the client has before the login. */
  err?: Texts
  /** Texts of the errors whose numbers the client knows; the others come from `refusal`. */
  refusals?: Texts
  /** What the game server does with a message. */
  messages?: Handlers
}

const features = new Map<string, Feature>()
const gathered = new Map<keyof Offers, object>()

export function register(files: Record<string, Feature>) {
  for (const [file, feature] of Object.entries(files)) features.set(file, feature)
  gathered.clear()
}

export const allFeatures = () => [...features.values()]

/** One record out of the features' records; an id that two files claim is an error that names both. */
export function gather<Entry>(
  kind: string,
  part: (feature: Feature) => Record<string, Entry> | undefined,
  also: [file: string, feature: Feature][] = [],
): Record<string, Entry> {
  const all: Record<string, Entry> = Object.create(null)
  const owners = new Map<string, string>()
  for (const [file, feature] of [...features, ...also])
    for (const [id, entry] of Object.entries(part(feature) ?? {})) {
      if (owners.has(id)) throw new Error(`${kind} ${id} stands in ${owners.get(id)} and in ${file}`)
      owners.set(id, file)
      all[id] = entry
    }
  return all
}

/** What all features offer of one kind. Not for use at import, when they are still being found. */
export function offered<Kind extends keyof Offers>(kind: Kind): Offers[Kind] {
  if (!gathered.has(kind))
    gathered.set(
      kind,
      gather(kind, (feature) => feature[kind] as Record<string, unknown> | undefined),
    )
  return gathered.get(kind) as Offers[Kind]
}

/** Lets the features hear of a moment; one that fails does not keep the others from it. */
export function tellFeatures<Moment extends keyof Moments>(
  moment: Moment,
  ...details: Parameters<Moments[Moment]>
) {
  for (const [file, feature] of features) {
    const hear = feature[moment] as ((...told: typeof details) => void) | undefined
    try {
      hear?.(...details)
    } catch (error) {
      console.error(`${file} fails at "${moment}":`, error)
    }
  }
}
