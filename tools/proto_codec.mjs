// Decoders and encoders as plain functions: they take half the time of protobufjs, field tables read while the game
// runs take two to four times as long as it, and hosts that forbid `new Function` take them too.

const WIRE_TYPES = { float: 5, string: 2, bytes: 2 }
const ZEROS = { int32: '0', uint32: '0', uint64: '0', float: '0', bool: 'false', string: "''" }

/** Here every required field has to come. In the other packages one that is left out reads as 0, false or empty. */
const STRICT = new Set(
  (
    'BaseType Activity Adventureland Chat Alliance AlliancePass AllianceRun AllianceSweep AlliArchaeology AlliArea ' +
    'AlliBurrstone AlliFight AncientRuins Bag Battle Bicycle Budokan'
  ).split(' '),
)
const zero = (pack, { rule, type }) => (rule === 'required' && !STRICT.has(pack) ? ZEROS[type] : undefined)

const tag = ({ no, type, message }) => no * 8 + (message ? 2 : (WIRE_TYPES[type] ?? 0))

/** (reader, end) => message */
function decoder({ pack, fields }) {
  const first = fields.flatMap((f) => {
    const value = f.rule === 'repeated' ? '[]' : zero(pack, f)
    return value ? `${f.name}:${value}` : []
  })
  const required = fields.filter((f) => f.rule === 'required' && !zero(pack, f))
  const missing = required.map((f) => `||m.${f.name}===undefined`)
  const cases = fields.map((f) => {
    const value = f.message ? `D[${f.message.code}](r,r.end(e))` : `r.${f.type}()`
    return `case ${tag(f)}:m.${f.name}${f.rule === 'repeated' ? `.push(${value})` : `=${value}`};break;`
  })
  return (
    `(r,e)=>{const m={${first}};let t;while(r.pos<e)switch(t=r.uint32()){${cases.join('')}default:r.skip(t)}` +
    `if(r.pos>e${missing.join('')})broken();return m}`
  )
}

/** (writer, message) => void */
function encoder({ fields }) {
  const lines = fields.map((f) => {
    const write = (value) =>
      f.message ? `w.message(${tag(f)},${value},E[${f.message.code}])` : `w.${f.type}(${tag(f)},${value})`
    if (f.rule === 'repeated') return `for(const x of list(m.${f.name}))${write('x')};`
    return `${f.rule === 'optional' ? `if(m.${f.name}!=null)` : ''}${write(`m.${f.name}`)};`
  })
  return `(w,m)=>{${lines.join('')}}`
}

export function codec(messages) {
  // Messages with the same fields share their code
  const codes = new Map()
  for (const m of messages) {
    const fields = JSON.stringify(
      m.fields.map((f) => [f.no, f.name, f.rule, f.message?.full ?? f.type, zero(m.pack, f)]),
    )
    if (!codes.has(fields)) codes.set(fields, { ...m, code: codes.size })
    m.code = codes.get(fields).code
  }
  const unique = [...codes.values()]
  return [
    "import { broken } from '../reader'",
    "import { list } from '../writer'",
    `export const codes = ${JSON.stringify(Object.fromEntries(messages.map((m) => [m.full, m.code])))}`,
    `const D = [\n${unique.map(decoder).join(',\n')}]`,
    `const E = [\n${unique.map(encoder).join(',\n')}]`,
    'export { D as decoders, E as encoders }\n',
  ].join('\n')
}

export const codecTypes = `import type { Reader } from '../reader'
import type { Writer } from '../writer'
/** Place of a message's functions, by full name. */
export const codes: Record<string, number>
export const decoders: ((reader: Reader, end: number) => object)[]
export const encoders: ((writer: Writer, message: object) => void)[]
`
