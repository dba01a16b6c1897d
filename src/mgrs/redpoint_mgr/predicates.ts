import type { Events } from '../../newStore'
import type { PredicateName, TriggerOf } from './red_cfgs'

/** Whether something waits, or how many things. The payload is that of the event which asks; a badge or a tap has none. */
export type Predicate<Payload = unknown> = (key: number, payload?: Payload) => boolean | number

type EventOf<Trigger> = Trigger extends keyof Events ? Events[Trigger] : never

/** What a feature exports as `redPoints` from the file `red_points.ts` in its view folder. */
export type RedPoints = { [Name in PredicateName]?: Predicate<EventOf<TriggerOf<Name>>> }

const files = import.meta.glob<{ redPoints: RedPoints }>(['./composites.ts', '../../view/**/red_points.ts'], {
  eager: true,
})

/** The predicates of all features; a name that two files claim is an error that names both. */
export function gatherPredicates(found = files): Map<PredicateName, Predicate> {
  const all = new Map<PredicateName, Predicate>()
  for (const [file, { redPoints }] of Object.entries(found)) {
    for (const [name, predicate] of Object.entries(redPoints) as [PredicateName, Predicate][]) {
      if (all.has(name)) {
        const first = Object.keys(found).find((other) => found[other]!.redPoints[name])
        throw new Error(`The red point ${name} is decided in ${first} and in ${file}`)
      }
      all.set(name, predicate)
    }
  }
  return all
}
