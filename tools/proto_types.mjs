import { SCALARS } from './proto_schema.mjs'

/** Values by key, in the order in which they came; a value may have several keys. */
function group(list, keysOf) {
  const groups = new Map()
  for (const one of list)
    for (const key of [keysOf(one)].flat()) groups.set(key, [...(groups.get(key) ?? []), one])
  return [...groups]
}

const doc = (note, indent) => (note ? `${indent}/** ${note} */\n` : '')
const union = (messages) => messages.map((m) => m.full).join(' | ')
const table = (note, name, rows) =>
  `\n/** ${note} */\nexport interface ${name} {\n  ${rows.join('\n  ')}\n}\n`

function shape({ name, fields }) {
  const lines = fields.map(({ note, name, rule, type, message }) => {
    const value = (message?.full ?? SCALARS[type]) + (rule === 'repeated' ? '[]' : '')
    return `${doc(note, '    ')}    ${name}${rule === 'optional' ? '?' : ''}: ${value}\n`
  })
  return `  interface ${name} {\n${lines.join('')}  }\n`
}

/** The messages that hold a list, at any depth: to send one, its lists may be left out. */
function withLists(messages) {
  const found = new Set()
  const holds = ({ rule, message }) => rule === 'repeated' || found.has(message)
  for (let before = -1; found.size > before; ) {
    before = found.size
    for (const m of messages) if (m.fields.some(holds)) found.add(m)
  }
  return found
}

/** Written out, since a type that derives them took the compiler a quarter of its time. */
function payloads(messages) {
  const own = withLists(messages)
  const nameOf = (m) => (own.has(m) ? `Sent.${m.pack}_${m.name}` : m.full)
  const field = ({ name, rule, type, message }) =>
    `${name}${rule === 'required' ? '' : '?'}: ${message ? nameOf(message) : SCALARS[type]}${rule === 'repeated' ? '[]' : ''}`
  const shapes = [...own].map(
    (m) => `  interface ${m.pack}_${m.name} { ${m.fields.map(field).join('; ')} }\n`,
  )
  return `\ndeclare namespace Sent {\n${shapes.join('')}}\n${table(
    'What the encoder takes for each message: the message itself, lists may be left out.',
    'Payloads',
    messages.map((m) => `'${m.full}': ${nameOf(m)}`),
  )}`
}

/** The schema as TypeScript types. */
export function types(messages) {
  const sent = messages.filter((m) => m.entry)
  const heard = sent.filter((m) => !m.name.endsWith('Req'))
  const keysOf = (m) => m.entry.DataKey?.split(',') ?? []
  return [
    "import type { MapEntry } from '../map'\n",
    ...group(messages, (m) => m.pack).map(
      ([pack, list]) => `\nexport namespace ${pack} {\n${list.map(shape).join('')}}\n`,
    ),
    table(
      'Every message and record by its full name.',
      'Messages',
      messages.map((m) => `'${m.full}': ${m.full}`),
    ),
    payloads(messages),
    table(
      'What a listener gets, by message name.',
      'Heard',
      group(heard, (m) => m.name).map(([name, list]) => `${name}: ${union(list)}`),
    ),
    table(
      'The messages that fill a store key.',
      'Stored',
      group(sent, keysOf).map(([key, list]) => `${key}: ${union(list)}`),
    ),
    table(
      'The store keys of each message that is stored.',
      'StoreKeys',
      sent.filter((m) => m.entry.DataKey).map((m) => `'${m.full}': '${keysOf(m).join("' | '")}'`),
    ),
    table(
      'The message-id map.',
      'ProtoMap',
      group(sent, (m) => m.pack).map(
        ([pack, list]) =>
          `${pack}: {\n${list.map((m) => `    ${m.name}: MapEntry<${m.full}>\n`).join('')}  }`,
      ),
    ),
  ].join('')
}
