// Reads what a view's `initData` takes out of its source. So the compiler can know the data of all views without the
// views themselves: through them, a change of one would concern every file.
import { existsSync, readFileSync } from 'node:fs'
import { join, posix } from 'node:path'

const KNOWN = new Set(
  `any boolean false keyof never null number object readonly string true typeof undefined unknown void
  Array Exclude Extract Map NonNullable Omit Parameters Partial Pick Readonly ReadonlyMap ReadonlySet Record Required
  ReturnType Set Uint8Array`.split(/\s+/),
)
const FROM = /^(?:import|export) (?:type )?\{([^}]*)\} from '([^']+)'/gm
const ALL_FROM = /^export \* from '([^']+)'/gm
const NOTE = /^ *(\/\*\*[\s\S]*?\*\/|\/\/.*)\n/gm

/** Where one of these characters stands first, outside of brackets and texts. */
function find(text, characters, from = 0) {
  let depth = 0
  for (let i = from; i < text.length; i++) {
    const at = text[i]
    if (at === '=' && text[i + 1] === '>') i++
    else if (depth === 0 && characters.includes(at)) return i
    else if (at === "'") i = text.indexOf("'", i + 1)
    else if ('([{<'.includes(at)) depth++
    else if (')]}>'.includes(at)) depth--
  }
  return text.length
}

/** Tells the type by the path and the name of a class, `undefined` where it is written in a way unknown here. */
export function viewData(src, files = []) {
  const texts = new Map(files.map(({ path, text }) => [path, text]))
  function read(path) {
    if (!texts.has(path)) {
      const file = ['.ts', '.tsx', '/index.ts'].map((ending) => join(src, path + ending)).find(existsSync)
      texts.set(path, file ? readFileSync(file, 'utf8') : '')
    }
    return texts.get(path)
  }

  /** The file and the name of what a file has from another one. */
  function source(path, name) {
    const beside = (from) => posix.join(existsSync(join(src, path)) ? path : posix.dirname(path), from)
    for (const [, names, from] of read(path).matchAll(FROM)) {
      const [found, original = name] =
        names.match(new RegExp(`(?<![\\w ])\\s*(?:type )?(?:(\\w+) as )?${name}\\s*(?:,|$)`)) ?? []
      if (found) return { name: original, path: from.startsWith('.') ? beside(from) : from }
    }
    for (const [, from] of read(path).matchAll(ALL_FROM))
      if (new RegExp(`^export .*\\b${name}\\b`, 'm').test(read(beside(from))))
        return { name, path: beside(from) }
  }

  /** What a type without parameters stands for, if the file declares it. */
  function declared(path, name) {
    const [, alias, bases, shape] =
      read(path).match(
        new RegExp(
          `^(?:export )?(?:type ${name} =((?:.|\\n(?=[ })|]))*)|interface ${name} (?:extends ([^{]+) )?(\\{(?:\\}|[\\s\\S]*?\\n\\})))`,
          'm',
        ),
      ) ?? []
    return alias ?? (shape && [...(bases?.split(', ') ?? []), shape].join(' & '))
  }

  /** A type of that file, in words that hold elsewhere. */
  function told(path, type, within = []) {
    let known = true
    const text = type
      .replace(NOTE, '')
      .trim()
      .replace(/'[^']*'|(?<![.\w])[A-Za-z]\w*(?!\w|\??:)/g, (word) => {
        if (word[0] === "'" || KNOWN.has(word)) return word
        const other = source(path, word)
        if (other) return `import('${other.path[0] === '#' ? '' : '../'}${other.path}').${other.name}`
        const meaning = within.includes(word) ? undefined : declared(path, word)
        const inner = meaning && told(path, meaning, [...within, word])
        known &&= inner !== undefined
        return `(${inner})`
      })
    return known ? text : undefined
  }

  const answers = new Map()
  const dataOf = (path, name) => {
    const key = `${path} ${name}`
    if (!answers.has(key)) answers.set(key, answer(path, name))
    return answers.get(key)
  }
  return dataOf

  function answer(path, name) {
    const text = read(path)
    const head = text.match(new RegExp(`^(?:export )?(?:abstract )?class ${name}\\b(.*)`, 'm'))
    if (!head) {
      const other = source(path, name)
      // The classes of packages take none.
      return other && (other.path[0] === '#' ? 'undefined' : dataOf(other.path, other.name))
    }
    // A head of several lines.
    if (!head[1].includes('{')) return
    const body = text.slice(head.index, text.indexOf('\n}', head.index))
    const method = body.match(/^ {2}(?:override )?initData\(/m)
    if (!method) {
      const [, base] = head[1].slice(find(head[1], ' ')).match(/^ extends (\w+)/) ?? []
      return base ? dataOf(path, base) : 'undefined'
    }
    const start = method.index + method[0].length
    const colon = find(body, ':=,)', start)
    if (body[colon] === ')') return 'undefined'
    if (body[colon] !== ':') return
    const end = find(body, '=,)', colon + 1)
    const type = told(path, body.slice(colon + 1, end))
    if (type === 'unknown') return 'undefined'
    const optional = body[end] === '=' || body[colon - 1] === '?'
    return type && optional ? `${type} | undefined` : type
  }
}
