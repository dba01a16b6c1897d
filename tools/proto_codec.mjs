// Decoders and encoders as plain functions: they take half the time of protobufjs, field tables read while the game
// runs take two to four times as long as it, and hosts that forbid `new Function` take them too.

const WIRE_TYPES = { float: 5, string: 2, bytes: 2 }
const tag = ({ no, type, message }) => no * 8 + (message ? 2 : (WIRE_TYPES[type] ?? 0))

/** (reader, end) => message */
function decoder({ fields }) {
  const lists = fields.filter((f) => f.rule === 'repeated').map((f) => `${f.name}:[]`)
  const required = fields.filter((f) => f.rule === 'required').map((f) => `||m.${f.name}===undefined`)
  const cases = fields.map((f) => {
    const value = f.message ? `D[${f.message.code}](r,r.end(e))` : `r.${f.type}()`
    return `case ${tag(f)}:m.${f.name}${f.rule === 'repeated' ? `.push(${value})` : `=${value}`};break;`
  })
  return (
    `(r,e)=>{const m={${lists}};let t;while(r.pos<e)switch(t=r.uint32()){${cases.join('')}default:r.skip(t)}` +
    `if(r.pos>e${required.join('')})broken();return m}`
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
    const fields = JSON.stringify(m.fields.map((f) => [f.no, f.name, f.rule, f.message?.full ?? f.type]))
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
