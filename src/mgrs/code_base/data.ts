/** A list, or a table of elements by key. */
export type Collection<T> = readonly T[] | Record<string, T> | null | undefined

type Fields = Record<string, unknown>

const elementsOf = <T>(collection: Collection<T>): T[] =>
  Array.isArray(collection) ? collection : Object.values(collection ?? {})

const field = (element: unknown, name: string) => (element as Fields | null | undefined)?.[name]

/** A number equals its decimal text, an absent field equals no value. */
function alike(a: unknown, b: unknown) {
  if (a === b) return true
  if (a == null || b == null) return a == null && b == null
  return typeof a !== typeof b && String(a) === String(b)
}

export function typeOf(value: unknown) {
  if (value == null) return 'null'
  if (Array.isArray(value)) return 'array'
  return value instanceof Date ? 'date' : typeof value
}

export const isEmptyObj = (value: unknown) => value == null || Object.keys(value).length === 0

export const objToArr = <T>(table: Collection<T>): T[] =>
  typeOf(table) === 'object' ? Object.values(table as Record<string, T>) : []

export const arrClearRepeat = <T>(list: T[]): T[] => (Array.isArray(list) ? [...new Set(list)] : [])

/** Copies a list through its JSON text; any other value is the result itself. */
export function deepCopy<T>(value: T): T | undefined {
  if (!value) return undefined
  return Array.isArray(value) ? JSON.parse(JSON.stringify(value)) : value
}

/** Copies records and lists down to their last level. */
export function deepCopyObj<T>(value: T): T {
  if (!value || typeof value !== 'object') return value
  if (Array.isArray(value)) return value.map(deepCopyObj) as T
  return Object.fromEntries(Object.entries(value).map(([key, part]) => [key, deepCopyObj(part)])) as T
}

/** Lays the source over the target, records and lists field by field. */
export function copyObj(source: object, target: object) {
  const fields = target as Fields
  for (const [key, value] of Object.entries(source)) {
    if (value && typeof value === 'object') {
      if (!fields[key] || typeof fields[key] !== 'object') fields[key] = Array.isArray(value) ? [] : {}
      copyObj(value, fields[key] as object)
    } else fields[key] = value
  }
}

/** Position or key of the first element whose field has the value, else -1. */
export function indexOf<T>(collection: T[] | null | undefined, name: string, value: unknown): number
export function indexOf<T>(collection: Collection<T>, name: string, value: unknown): number | string
export function indexOf<T>(collection: Collection<T>, name: string, value: unknown): number | string {
  const matches = (element: T) => {
    const own = field(element, name)
    if (Array.isArray(own) && Array.isArray(value)) return JSON.stringify(own) === JSON.stringify(value)
    return alike(own, value)
  }
  if (Array.isArray(collection)) return collection.findIndex(matches)
  return Object.keys(collection ?? {}).find((key) => matches((collection as Record<string, T>)[key]!)) ?? -1
}

export const keyOf = indexOf

/** Tells whether an element has all the values; a missing value repeats the one before it. */
function matcher(names: string | string[], values: unknown) {
  const given = Array.isArray(values) ? values : [values]
  let last: unknown
  const wanted = [names].flat().map((name, i) => {
    last = given[i] ?? last
    return [name, last] as const
  })
  return (element: unknown) => wanted.every(([name, value]) => alike(field(element, name), value))
}

/** The first element whose fields have the values. */
export function dataOf<T>(
  collection: Collection<T>,
  names: string | string[],
  values: unknown,
): T | undefined {
  return elementsOf(collection).find(matcher(names, values))
}

/** Every such element: a list from a list, a table with the same keys from a table. */
export function datasOf<T>(collection: T[], names: string | string[], values: unknown): T[] | undefined
export function datasOf<T>(
  collection: Record<string, T> | null | undefined,
  names: string | string[],
  values: unknown,
): Record<string, T> | undefined
export function datasOf<T>(collection: Collection<T>, names: string | string[], values: unknown) {
  if (isEmptyObj(collection)) return undefined
  const matches = matcher(names, values)
  if (Array.isArray(collection)) return collection.filter(matches)
  return Object.fromEntries(Object.entries(collection!).filter(([, element]) => matches(element)))
}

/** What can be claimed (1) first, then the open (0), then the claimed (2). */
export const getSortOrder = <T extends { status?: number }>(list: T[]): T[] =>
  [1, 0, 2].flatMap((status) => list.filter((element) => element.status === status))

/** Sorts by several fields in turn, falling where the flag is set. */
export function sortCallFunc(order: [name: string, falling: boolean][]) {
  return (a: unknown, b: unknown) => {
    for (const [name, falling] of order) {
      const difference = Number(field(a, name) ?? 0) - Number(field(b, name) ?? 0)
      if (difference) return falling ? -difference : difference
    }
    return 0
  }
}

export const minToMaxSort = (...names: string[]) => sortCallFunc(names.map((name) => [name, false]))
export const maxToMinSort = (...names: string[]) => sortCallFunc(names.map((name) => [name, true]))

/** Sorts in place: as `getSortOrder`, and within a status the nearest goal first. */
export function sortDatasStatus<T extends { status?: number; needNum?: number }>(list: T[]) {
  const place = ({ status = 0 }: T) => (status === 1 ? -1 : status)
  return list.sort((a, b) => place(a) - place(b) || (a.needNum ?? 0) - (b.needNum ?? 0))
}

export function getObjFirstValue<T>(table: Collection<T>): T | undefined
export function getObjFirstValue<T>(
  table: Collection<T>,
  withKey: true,
): { key: string; value: T } | undefined
export function getObjFirstValue<T>(table: Collection<T>, withKey = false) {
  const [first] = Object.entries(table ?? {})
  return first && (withKey ? { key: first[0], value: first[1] } : first[1])
}

/** Takes every equal element out of the list itself. */
export function removeByValue<T>(list: T[], value: T) {
  for (let i = list.length - 1; i >= 0; i--) if (alike(list[i], value)) list.splice(i, 1)
}

export function swapArray<T>(list: T[], a: number, b: number) {
  if (a in list && b in list) [list[a], list[b]] = [list[b]!, list[a]!]
  return list
}

/** Whether two lists hold the same elements equally often, in any order. */
export function elementAndLengthEqual<T>(a: T[], b: T[]) {
  const countIn = (list: T[], value: T) => list.filter((element) => alike(element, value)).length
  return a.length === b.length && a.every((value) => countIn(a, value) === countIn(b, value))
}

/** The binary digits of a whole number, the lowest first. */
export const splitBit = (value: number) => [...value.toString(2)].reverse().map(Number)
