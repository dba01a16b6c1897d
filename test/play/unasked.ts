import { readFileSync } from 'node:fs'
import { Player } from '../../sandbox/player'
import { answersTo, type Outgoing } from '../../src/protocol'

/** Answers that come only to who has asked: these, or all but those that SERVERS.md promises. */
export const heldBack = { these: [] as readonly string[], all: !!process.env.ONLY_ASKED }

let promises: ReadonlySet<string> | undefined

/** The last chapter of SERVERS.md names what comes though nobody has asked. */
export function promised(): ReadonlySet<string> {
  promises ??= new Set(
    readFileSync('SERVERS.md', 'utf8')
      .split('\n### Answers that nobody has asked for\n')[1]!
      .match(/\bMsg\w+Rs[pq]\b/g),
  )
  return promises
}

/** What the requests that the world hears now may bring. */
let awaited: readonly string[] = []

export async function awaiting(requests: Outgoing[], hear: () => Promise<void>): Promise<void> {
  awaited = requests.flatMap(({ name, record }) => [name.replace(/Req$/, 'Rsp'), ...answersTo(name, record)])
  await hear()
  awaited = []
}

const isHeldBack = (answer: string) =>
  (heldBack.these.includes(answer) ||
    (heldBack.all && /Rs[pq]$/.test(answer) && !promised().has(answer.split('.')[1]!))) &&
  !awaited.includes(answer)

/** A test says in the world's name what it likes. */
const saysTest = () => new Error().stack!.split('\n')[3]!.includes(`${process.cwd()}/test/`)

const { send } = Player.prototype
Player.prototype.send = function (this: Player, ...message: Parameters<typeof send>) {
  if (!isHeldBack(message[0]) || saysTest()) send.apply(this, message)
}
