import type { Language } from './art/painter'
import { offered } from './feature'
import './features'

type Query = Record<string, string>

/** Who asks: the address that the client used, and the language that the player reads. */
export interface Caller {
  host: string
  language: Language
}

/** The operations of the navigation service by "module/func". */
export type Calls = Record<string, (query: Query, caller: Caller) => unknown>

/** The navigation service: one JSON answer for each query. */
export function navigate(query: Query, caller: Caller): unknown {
  const name = `${query.module}/${query.func}`
  const call = offered('calls')[name]
  if (call) return call(query, caller)
  console.warn(`The navigation service has no ${name}.`)
  return { result: false }
}
