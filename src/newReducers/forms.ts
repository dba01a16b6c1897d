// What reducers have in common: a reducer's method is one of these forms, or uses the list functions.

import { settings } from '../config'

/** Lays the message over the state; an optional field that it lacks keeps its value. */
export function merge<S extends object, M extends object>(state: S, message: M & Partial<S>): S {
  return Object.assign(state, message)
}

/** Takes over the named fields, those that the message has. */
export function set<S extends object, M extends object>(...fields: (keyof S & keyof M)[]) {
  return (state: S, message: M): S => {
    for (const field of fields)
      if (message[field] !== undefined) state[field] = message[field] as unknown as S[typeof field]
    return state
  }
}

/** Keeps the whole message in one field. */
export function wrap<S extends object, M extends object>(field: keyof S) {
  return (state: S, message: M): S => {
    state[field] = message as S[typeof field]
    return state
  }
}

/**
 * Writes to the log first. The browser keeps all objects in there, so state and message only stand there where the
 * traffic does.
 */
export function logged<S extends object, M extends object, R>(
  label: string,
  reduce: (state: S, message: M) => R,
) {
  return (state: S, message: M): R => {
    if (settings.NetProtoLogOnOff || settings.LOCAL_DEBUG) console.log(label, state, message)
    else console.log(label)
    return reduce(state, message)
  }
}

/** A reply that says nothing about the state. */
export const keep = () => undefined

/** Does nothing before the state's first whole answer. */
export function inPlace<S extends object, M extends object>(reduce: (state: S, message: M) => unknown) {
  return (state: S, message: M): undefined => {
    reduce(state, message)
  }
}

/** Does nothing when the request was refused. */
export function granted<S extends object, M extends object>(reduce: (state: S, message: M) => S | undefined) {
  return (state: S, message: M & { result: unknown }) => (message.result ? reduce(state, message) : undefined)
}

const same = <T>(a: T, b: T, ids: (keyof T)[]) => ids.every((id) => a[id] === b[id])

/** Puts the entry in the place of those with the same id and tells whether there were any. */
export function replace<T>(list: T[] | undefined, entry: T, ...ids: (keyof T)[]): boolean {
  let found = false
  list?.forEach((old, i) => {
    if (!same(old, entry, ids)) return
    list[i] = entry
    found = true
  })
  return found
}

/** Replaces what has the entry's id, or adds the entry. */
export function put<T>(list: T[], entry: T, ...ids: (keyof T)[]) {
  if (!replace(list, entry, ...ids)) list.push(entry)
}

/** Lays the changes over the first entry with the same id, or adds the entry. */
export function amend<T extends object>(list: T[], entry: T, changes: Partial<T>, ...ids: (keyof T)[]) {
  const stored = list.find((old) => same(old, entry, ids))
  if (stored) Object.assign(stored, changes)
  else list.push({ ...entry, ...changes })
}

/** Takes out what has the entry's id. */
export function remove<T>(list: T[], entry: T, ...ids: (keyof T)[]) {
  for (let i = list.length - 1; i >= 0; i--) if (same(list[i]!, entry, ids)) list.splice(i, 1)
}

/** One change of a list: 1 adds the entry, once however often it comes, 2 replaces and 3 removes what has its id. */
export function patch<T>(list: T[], opt: number, entry: T, ...ids: (keyof T)[]) {
  if (opt === 1) put(list, entry, ...ids)
  else if (opt === 2) replace(list, entry, ...ids)
  else if (opt === 3) remove(list, entry, ...ids)
}

/** Such a change to a list of which one is worn. What was worn before is not always told. */
export function patchWorn<T extends { id: number; dressed: boolean }>(list: T[], opt: number, entry: T) {
  if (opt === 2 && entry.dressed) for (const each of list) each.dressed = false
  patch(list, opt, entry, 'id')
}

/** Gives the stored entries the status of the pushed ones with the same id. */
export function takeStatus<T extends { status: number }>(list: T[] | undefined, pushed: T[], id: keyof T) {
  for (const entry of pushed)
    for (const stored of list ?? []) if (stored[id] === entry[id]) stored.status = entry.status
}

export const wornId = (list: { id: number; dressed: boolean }[]) =>
  list.findLast(({ dressed }) => dressed)?.id
