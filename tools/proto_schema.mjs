import { readdirSync, readFileSync } from 'node:fs'

/** Scalar types of the schema, as TypeScript has them. */
export const SCALARS = {
  int32: 'number',
  uint32: 'number',
  uint64: 'number',
  float: 'number',
  bool: 'boolean',
  string: 'string',
  bytes: 'Uint8Array',
}

/** Comes before a field: names of messages begin with a capital. */
const FIELD = /\.(?=[a-z])/

function fail(at, why) {
  throw new Error(`${at}: ${why}`)
}

/** The messages as the files of a folder write them down. */
function readFiles(folder) {
  const messages = []
  for (const file of readdirSync(folder).sort()) {
    const [pack, ending] = file.split('.')
    if (ending !== 'proto') continue
    let open
    for (const [i, line] of readFileSync(`${folder}/${file}`, 'utf8').split('\n').entries()) {
      const at = `${folder}/${file}:${i + 1}`
      const message = /^message (\w+) \{(\}?)(?: \/\/ (.+))?$/.exec(line)
      const field = /^ {2}(required|optional|repeated) ([\w.]+) (\w+) = (\d+);(?: \/\/ (.+))?$/.exec(line)
      if (message && !open) {
        const [, name, closed, note] = message
        messages.push({ at, pack, name, full: `${pack}.${name}`, note, fields: [] })
        open = closed ? undefined : messages.at(-1)
      } else if (field && open) {
        const [, rule, type, name, no, note] = field
        if (open.fields.some((f) => f.name === name || f.no === +no)) fail(at, `${name} = ${no} is taken`)
        open.fields.push({ at, rule, type, name, no: +no, note })
      } else if (line === '}' && open) open = undefined
      else if (
        !/^(|\/\/.*|syntax = "proto2";|import "\w+\.proto";)$/.test(line) &&
        line !== `package ${pack};`
      )
        fail(at, `cannot read "${line}"`)
    }
  }
  return messages
}

/**
 * All messages of a schema folder, in the order of the files: {pack, name, full, fields, entry}. A field is
 * {rule, type, name, no, note, message}, where `message` is the type of a nested record. `entry` is the message's place
 * in the message-id map; records that only stand in other messages have none. `request` is what proto.mjs tells of it.
 */
export function readSchema(folder) {
  const messages = readFiles(folder)
  const byName = new Map()
  for (const m of messages) {
    if (byName.has(m.full)) fail(m.at, `${m.full} stands twice`)
    byName.set(m.full, m)
  }
  const find = (at, pack, name) =>
    byName.get(`${pack}.${name}`) ?? byName.get(name) ?? fail(at, `there is no message ${name}`)

  /** The message's name and the way to what lies in it. */
  const partOf = ({ at, pack }, name) => {
    const [first, ...path] = name.split(FIELD)
    const message = find(at, pack, first)
    let record = message
    for (const step of path) {
      const { type } = record?.fields.find((field) => field.name === step) ?? fail(at, `there is no ${name}`)
      record = type in SCALARS ? undefined : find(at, record.pack, type)
    }
    return [message.full, path]
  }

  const owners = new Map()
  const claim = (at, what, owner) => {
    if (owners.has(what)) fail(at, `${what} belongs to ${owners.get(what)}`)
    owners.set(what, owner)
  }
  for (const m of messages) {
    for (const f of m.fields) if (!(f.type in SCALARS)) f.message = find(f.at, m.pack, f.type)
    const note =
      /^id (\d+)(?:, back ([\w.]+))?(?:, btnId (\d+))?(?:, DataKey ([\w,]+))?(?:, (asks|moves|tells|fights))?(?:, answer ([\w. ]+))?(?:, after (\w+))?$/.exec(
        m.note ?? '',
      )
    if (!note && (m.note || /^Msg.*(Req|Rsp|Update)$/.test(m.name))) fail(m.at, `${m.name} needs "// id …"`)
    if (!note) continue
    const [, id, back, btnId, DataKey, kind, answers, after] = note
    claim(m.at, `id ${id}`, m.full)
    m.entry = { id: +id, back, btnId: btnId && +btnId, DataKey }
    const fullNames = (names) =>
      names?.split(' ').map((name) => find(m.at, m.pack, name.split(FIELD)[0]).full)
    const cases = m.fields.flatMap(({ name, note = '' }) =>
      [...note.matchAll(/(-?\d+) (?:(asks|moves)|answer (\w+))/g)].map(([, value, kind, answer]) => ({
        field: name,
        value: +value,
        kind,
        answers: fullNames(answer),
      })),
    )
    m.request = { kind, answers: fullNames(answers), after: after && fullNames(after)[0] }
    const parts = (answers?.split(' ') ?? [])
      .filter((name) => FIELD.test(name))
      .map((name) => partOf(m, name))
    if (parts.length) m.request.parts = Object.fromEntries(parts)
    if (cases.length) m.request.cases = cases
  }
  for (const { at, pack, full, entry } of messages) {
    if (!entry?.back) continue
    const reply = find(at, pack, entry.back)
    // a reply settles one request, a second one would wait for ever
    claim(at, `the reply ${reply.full}`, full)
    entry.back = reply.entry?.id ?? fail(at, `${reply.full} has no id`)
  }
  return messages
}
