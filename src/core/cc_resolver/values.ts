import { classNamed, kindNamed, Late, type Node, nodeAt, type SpriteFrame } from '#engine'
import type { Property } from './description'

/** Where the values of described fields come from. */
export interface Sources {
  getUINode(prefab: string): Node | undefined
  frame(textureId: string): SpriteFrame | null
}

/** The numbers of a text such as "720|1280", rounded down. */
const numbers = (value: unknown) =>
  String(value)
    .split('|')
    .map((part) => Math.floor(Number(part)) || 0)

/** What a type tag makes of a value. Any other tag names a class. */
const types: Record<string, (value: unknown, sources: Sources) => unknown> = {
  str: (value) => String(value ?? ''),
  num: Number,
  prefab: (name, sources) => new Late(() => sources.getUINode(String(name))),
  color(value) {
    const [r = 0, g = 0, b = 0, a = 255] = numbers(value)
    return { r, g, b, a }
  },
  size(value) {
    const [width = 0, height = 0] = numbers(value)
    return { width, height }
  },
  vec2(value) {
    const [x = 0, y = 0] = numbers(value)
    return { x, y }
  },
  atlas(value, sources) {
    const id = String(value || '')
    if (!id) return undefined
    if (id.includes('/')) return sources.frame(id)
    return { getSpriteFrame: (name: string) => sources.frame(`${id}/${name}`) }
  },
}

/** The values of a script component's fields, by name. */
export function scriptFields(properties: readonly Property[], sources: Sources): Record<string, unknown> {
  return Object.fromEntries(properties.filter(({ k }) => k).map(({ k, t, v }) => [k, read(t, v, sources)]))
}

function read(type: string, value: unknown, sources: Sources): unknown {
  if (Object.hasOwn(types, type)) return types[type]!(value, sources)
  if (!Array.isArray(value)) return new Late((node) => found(node, value, type))
  return new Late((node) => {
    const at = (each: unknown) => (each instanceof Late ? each.find(node) : each)
    // Its type tells a record from a list, but those types are the host's.
    if (!value.length || !value.every(({ k }: Property) => k))
      return value.map((entry: Property) => at(read(entry.t, entry.v, sources)))
    const fields = Object.entries(scriptFields(value, sources))
    return Object.fromEntries(fields.map(([name, field]) => [name, at(field)]))
  })
}

/** The node at a path, or its component of that class. */
function found(from: Node, path: unknown, type: string): unknown {
  if (!path) console.warn('error --> no path')
  else if (typeof path !== 'string') console.warn('error --> path type error')
  else {
    const node = nodeAt(from, path)
    if (type === 'node') return node
    const component = kindNamed(type)?.type ?? classNamed(type)
    return (component && node?.getComponent(component)) ?? undefined
  }
  return undefined
}
