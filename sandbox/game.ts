/*
 * Connects clients to the features: it decodes frames, hands each message to its handler and
 * gathers the replies. A connection has no player until a login succeeds, and other messages
 * before that are dropped. What is sent in the meantime collects in an outbox that a microtask
 * empties, after the features have been told that things have settled.
 */
import type { WebSocket } from 'ws'
import {
  type Incoming,
  type Login,
  type MapEntry,
  type Messages,
  ProtoTool,
  packEncoded,
  packFrame,
  readProtoMap,
  unpackBatch,
  unpackFrame,
} from '../src/protocol'
import '../src/protocol/codecs'
import { protoMap } from '../src/protocol/generated/protoMap.json'
import { clock } from './clock'
import { did } from './deeds'
import { tellFeatures } from './feature'
import './features'
import { handlerOf } from './handlers'
import { type Client, type Player, playerOf } from './player'
import { accountOf } from './tokens'

export type { Handlers } from './handlers'

type Name = keyof Messages

const names = readProtoMap(protoMap as never).fullNames as Record<number, Name>
const entries = Object.fromEntries(
  Object.entries(protoMap).flatMap(([pack, entries]) =>
    Object.entries(entries as Record<string, MapEntry>).map(([name, entry]) => [`${pack}.${name}`, entry]),
  ),
) as Record<Name, MapEntry>

const unheard = new Set<Name>()

/** Hands a message to its feature; a request of a feature that is not there gets an empty reply. */
function answer(player: Player, name: Name, message: never) {
  const handler = handlerOf(player, name, message)
  if (handler) {
    const { refused } = player
    player.repeats = entries[name].back ? name : undefined
    try {
      handler(player, message)
    } finally {
      player.repeats = undefined
    }
    // A handler refuses by raising this count, not by returning something, so an unchanged count
    // means that the request went through. A handler that throws does not get this far.
    if (player.refused === refused) did(player, name)
    return
  }
  if (!unheard.has(name)) console.warn(`No feature of the stand-in world answers ${name}`, message)
  unheard.add(name)
  const { back } = entries[name]
  if (back) player.send(names[back]!, {} as never)
}

/** The way back to a client. */
export interface Link {
  send(frame: Uint8Array<ArrayBuffer>): void
  close(): void
}

/** One client's connection: frames in, and whatever their handlers send goes out as one frame. */
export function connect(server: number, link: Link) {
  let player: Player | undefined
  let outbox: Uint8Array<ArrayBuffer>[] | undefined

  const client: Client = {
    // Encoded at once: the record may have changed by the time it leaves.
    send(name, record) {
      try {
        openOutbox().push(packFrame({ id: entries[name].id, name, record }))
      } catch (error) {
        console.error(`The game server cannot send ${name}:`, error)
      }
    },
    // Put off by a microtask so that a message sent just before, such as the error 7 of `join`, is
    // flushed first.
    close: () => queueMicrotask(() => link.close()),
  }

  function openOutbox() {
    if (!outbox) queueMicrotask(flush)
    outbox ??= []
    return outbox
  }

  function flush() {
    // Told while the outbox is still in place, so what the features send now leaves in the same
    // frame; clearing it first would schedule another flush.
    if (player) tellFeatures('settled', player)
    const frames = outbox ?? []
    outbox = undefined
    if (frames.length > 0) link.send(frames.length === 1 ? frames[0]! : packEncoded(frames.map(unpackFrame)))
  }

  /** The first message: a token of the navigation service opens the door. */
  function logIn({ accountId, token }: Login.MsgLoginReq) {
    if (accountOf(token) !== accountId) return client.send('System.MsgError', { errorId: 1 })
    clock.wind()
    player = playerOf(accountId, server)
    // The client must be in place before the features are told, since until then `send` would not
    // reach it.
    player.join(client)
    tellFeatures('joined', player)
  }

  function hear({ id, body }: Incoming) {
    const name = names[id]
    try {
      if (!name) throw new Error('no message has this id')
      const message = ProtoTool.decode(name, body)
      if (name === 'Login.MsgLoginReq') logIn(message as Login.MsgLoginReq)
      if (!player) return
      // Opened even if the handler sends nothing, so that `flush` runs and the features hear
      // `settled` after each message or batch.
      openOutbox()
      answer(player, name, message as never)
    } catch (error) {
      console.error(`The game server refuses message ${id} ${name ?? ''}:`, error)
      player?.refuse()
    }
  }

  return {
    receive(bytes: Uint8Array) {
      try {
        const frame = unpackFrame(bytes)
        // Id 0 marks a batch. `hear` catches its own errors, so one bad message does not stop
        // those behind it.
        for (const message of frame.id === 0 ? unpackBatch(frame.body) : [frame]) hear(message)
      } catch (error) {
        console.error(`The game server refuses a frame: ${(error as Error).message}`)
      }
    },
    closed() {
      if (player?.leave(client)) tellFeatures('left', player)
    },
  }
}

export function serveGame(socket: WebSocket, server: number) {
  const { receive, closed } = connect(server, socket)
  socket.on('message', (data) => receive(new Uint8Array(data as Buffer)))
  // Node throws an `error` event that nobody listens to, which could end the whole process.
  socket.on('error', (error) => console.error('A connection to the game server broke:', error))
  socket.on('close', closed)
}
