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
