import { calls } from './features'

type Query = Record<string, string>

/** The operations of the navigation service by "module/func". */
export type Calls = Record<string, (query: Query, host: string) => unknown>

/** The navigation service: one JSON answer for each query; `host` is the address that the client used. */
export function navigate(query: Query, host: string): unknown {
  const name = `${query.module}/${query.func}`
  const call = calls[name]
  if (call) return call(query, host)
  console.warn(`The navigation service has no ${name}.`)
  return { result: false }
}
