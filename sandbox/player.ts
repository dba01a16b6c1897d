import type { Messages, Payloads } from '../src/protocol'
import { dayStart, now } from './clock'
import { NOT_POSSIBLE } from './refusals'

/** A client that has logged in. */
export interface Client {
  send<Name extends keyof Messages>(name: Name, message: Payloads[Name]): void
  close(): void
}

/** One account on one game server. */
export class Player {
  lastLogin = 0
  lastLogout = 0
  /** How often the player has been refused. */
  refused = 0
  /** The request that is being answered, if the client may send it twice. */
  repeats: string | undefined
  #client?: Client

  constructor(
    readonly account: string,
    readonly server: number,
  ) {}

  get online() {
    return this.#client !== undefined
  }

  /** A client takes over; one that was there before is told so. */
  join(client: Client) {
    this.send('System.MsgError', { errorId: 7 })
    this.#client?.close()
    this.#client = client
    this.lastLogin = now()
  }

  /** Tells whether the player has gone; a client that another one replaced takes nobody away. */
  leave(client: Client): boolean {
    if (this.#client !== client) return false
    this.#client = undefined
    this.lastLogout = now()
    return true
  }

  /** To the player's client; nobody hears it while none is there. */
  send<Name extends keyof Messages>(name: Name, message: Payloads[Name]) {
    this.#client?.send(name, message)
  }

  /** Answers with an error, which `refusal` has made. */
  refuse(errorId = NOT_POSSIBLE, ...args: string[]) {
    this.refused += 1
    this.send('System.MsgError', { errorId, args })
  }

  /** Changes things without a word to the client, which is yet to ask for them. */
  quietly(change: () => void) {
    const client = this.#client
    this.#client = undefined
    change()
    this.#client = client
  }
}

const players = new Map<string, Player>()

/** The player of an account, met before or not. */
export function playerOf(account: string, server = 1): Player {
  const key = `${server}/${account}`
  let player = players.get(key)
  if (!player) {
    player = new Player(account, server)
    players.set(key, player)
  }
  return player
}

export const allPlayers = () => [...players.values()]

/** The account begins anew. */
export const forgetPlayer = ({ server, account }: Player) => players.delete(`${server}/${account}`)

/** For a test that wants the world to itself. */
export function forgetPlayers() {
  players.clear()
  sharedParts.clear()
}

const sharedParts = new Map<() => object, object>()

/** What all players have in common, made when it is first asked for and forgotten with them. */
export function shared<Part extends object>(make: () => Part): () => Part {
  return () => {
    if (!sharedParts.has(make)) sharedParts.set(make, make())
    return sharedParts.get(make) as Part
  }
}

/** A part of every player's state, made when it is first asked for. */
export function state<Part extends object>(make: (player: Player) => Part): (player: Player) => Part {
  const parts = new WeakMap<Player, Part>()
  return (player) => {
    let part = parts.get(player)
    if (!part) {
      part = make(player)
      parts.set(player, part)
    }
    return part
  }
}

/** A part of every player's state that is made anew each day. */
export function daily<Part extends object>(make: (player: Player) => Part): (player: Player) => Part {
  const keptOf = state((player) => ({ day: dayStart(), part: make(player) }))
  return (player) => {
    const kept = keptOf(player)
    if (kept.day !== dayStart()) Object.assign(kept, { day: dayStart(), part: make(player) })
    return kept.part
  }
}
