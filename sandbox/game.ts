import type { WebSocket } from 'ws'
import {
  type Incoming,
  type Login,
  type MapEntry,
  type Messages,
  type Outgoing,
  ProtoTool,
  packBatch,
  packFrame,
  readProtoMap,
  unpackBatch,
  unpackFrame,
} from '../src/protocol'
import { protoMap } from '../src/protocol/generated/protoMap.json'
import { messages, tellFeatures } from './features'
import { type Client, type Player, playerOf } from './player'
import { accountOf } from './tokens'

type Name = keyof Messages

/** What the game server does with a message, by its full name; answers go out through `player.send`. */
export type Handlers = { [Name in keyof Messages]?: (player: Player, message: Messages[Name]) => void }

const names = readProtoMap(protoMap as never).fullNames as Record<number, Name>
const entries = Object.fromEntries(
  Object.entries(protoMap).flatMap(([pack, entries]) =>
    Object.entries(entries as Record<string, MapEntry>).map(([name, entry]) => [`${pack}.${name}`, entry]),
  ),
) as Record<Name, MapEntry>

const ignored = new Set<Name>()

/** Hands a message to its feature; a request of a feature that is not there gets an empty reply. */
function answer(player: Player, name: Name, message: never) {
  const handler = messages[name] as ((player: Player, message: never) => void) | undefined
  if (handler) return handler(player, message)
  const { back } = entries[name]
  if (back) return player.send(names[back]!, {} as never)
  if (!ignored.has(name)) console.warn(`No feature of the stand-in world hears ${name}.`)
  ignored.add(name)
}

/** One client's connection: frames in, and whatever their handlers send goes out as one frame. */
export function serveGame(socket: WebSocket, server: number) {
  let player: Player | undefined
  let outbox: Outgoing[] = []

  const client: Client = {
    send(name, record) {
      if (outbox.length === 0) queueMicrotask(flush)
      outbox.push({ id: entries[name].id, name, record })
    },
    close: () => queueMicrotask(() => socket.close()),
  }

  function flush() {
    const messages = outbox
    outbox = []
    try {
      socket.send(messages.length === 1 ? packFrame(messages[0]!) : packBatch(messages))
    } catch (error) {
      console.error(`The game server cannot send ${messages.map(({ name }) => name).join(', ')}:`, error)
    }
  }

  /** The first message: a token of the navigation service opens the door. */
  function logIn({ accountId, token }: Login.MsgLoginReq) {
    if (accountOf(token) !== accountId) return client.send('System.MsgError', { errorId: 1 })
    player = playerOf(accountId, server)
    player.join(client)
    tellFeatures('joined', player)
  }

  function receive({ id, body }: Incoming) {
    const name = names[id]
    try {
      if (!name) throw new Error('no message has this id')
      const message = ProtoTool.decode(name, body)
      if (name === 'Login.MsgLoginReq') logIn(message as Login.MsgLoginReq)
      if (!player) return
      answer(player, name, message as never)
      tellFeatures('answered', player)
    } catch (error) {
      console.error(`The game server refuses message ${id} ${name ?? ''}:`, error)
    }
  }

  socket.on('message', (data) => {
    try {
      const frame = unpackFrame(new Uint8Array(data as Buffer))
      for (const message of frame.id === 0 ? unpackBatch(frame.body) : [frame]) receive(message)
    } catch (error) {
      console.error(`The game server refuses a frame: ${(error as Error).message}`)
    }
  })
  socket.on('error', (error) => console.error('A connection to the game server broke:', error))
  socket.on('close', () => {
    if (player?.leave(client)) tellFeatures('left', player)
  })
}
