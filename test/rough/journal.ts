import { mkdirSync, writeFileSync } from 'node:fs'
import { now } from '../../sandbox/clock'
import { read, Wire } from '../play/wire'

/** Everything that was said and done, line by line, while somebody wants it: `JOURNAL=/tmp/played`. */
const folder = process.env.JOURNAL
/** Each login has a new one. */
const TOKEN = /"token":"[^"]*"/

let lines: string[] = []

export function record(line: string): void {
  if (folder) lines.push(`${now()} ${line.replace(TOKEN, '')}`)
}

/** Writes the file of that name, and begins anew. */
export function keepJournal(name: string): void {
  if (!folder) return
  mkdirSync(folder, { recursive: true })
  writeFileSync(`${folder}/${name}.txt`, lines.join('\n'))
  lines = []
}

const { hear } = Wire.prototype
Wire.prototype.hear = function (this: Wire, frame: Uint8Array) {
  for (const { name, record: message } of read(frame)) record(`< ${name} ${JSON.stringify(message)}`)
  hear.call(this, frame)
}
const { hand } = Wire.prototype
Wire.prototype.hand = async function (this: Wire, frame: Uint8Array) {
  for (const { name, record: message } of read(frame)) record(`> ${name} ${JSON.stringify(message)}`)
  await hand.call(this, frame)
}
