import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { WebSocket } from 'ws'
import { clock } from '../../sandbox/clock'
import { forgetPlayers } from '../../sandbox/player'
import { openWorld } from '../../sandbox/server'
import {
  type Messages,
  type Outgoing,
  type Payloads,
  ProtoTool,
  packBatch,
  packFrame,
  readProtoMap,
  unpackBatch,
  unpackFrame,
} from '../../src/protocol'
import { protoMap } from '../../src/protocol/generated/protoMap.json'

type Name = keyof Messages

const { fullNames } = readProtoMap(protoMap as never)
const ids = new Map(Object.entries(fullNames).map(([id, name]) => [name, Number(id)]))

/** The stand-in world on a free port, whose clock starts at noon. */
export async function startWorld() {
  clock.restart()
  forgetPlayers()
  const server = createServer()
  openWorld(server, (_, response) => response.writeHead(404).end())
  await new Promise<void>((listening) => server.listen(0, '127.0.0.1', listening))
  const stop = () => {
    server.closeAllConnections()
    server.close()
  }
  return { host: `127.0.0.1:${(server.address() as AddressInfo).port}`, stop }
}

/** Asks the navigation service. */
export async function ask(host: string, query: Record<string, string>) {
  const answer = await fetch(`http://${host}/api/Navigation/index/?${new URLSearchParams(query)}`)
  return answer.json()
}

/** A player's connection to a game server, which speaks its frames and keeps what it hears. */
export class Line {
  heard: { name: string; message: object }[] = []
  #waiting: (() => void)[] = []

  private constructor(readonly socket: WebSocket) {
    socket.on('message', (data) => {
      this.heard.push(...read(new Uint8Array(data as Buffer)))
      for (const wake of this.#waiting.splice(0)) wake()
    })
  }

  static async open(url: string): Promise<Line> {
    const socket = new WebSocket(`ws://${url}`)
    await new Promise((opened) => socket.once('open', opened))
    return new Line(socket)
  }

  send<N extends Name>(name: N, record: Payloads[N]) {
    this.socket.send(packFrame(outgoing(name, record)))
  }

  sendAll(requests: [Name, object?][]) {
    this.socket.send(packBatch(requests.map(([name, record = {}]) => outgoing(name, record))))
  }

  /** The next message of that name, which may have come already. */
  async hear<N extends Name>(name: N): Promise<Messages[N]> {
    for (;;) {
      const at = this.heard.findIndex((one) => one.name === name)
      if (at >= 0) return this.heard.splice(at, 1)[0]!.message as Messages[N]
      await new Promise<void>((wake) => this.#waiting.push(wake))
    }
  }
}

/** The road of every player: token, server list, socket, login. */
export async function logIn(host: string, account: string): Promise<Line> {
  const { authinfo } = await ask(host, { module: 'Auth', func: 'Login', account })
  const { serverlist } = await ask(host, { module: 'Auth', func: 'GetServer', account })
  const line = await Line.open(serverlist[0].url)
  const { token } = authinfo
  line.send('Login.MsgLoginReq', { accountId: account, token, serverId: 1, platform: '', subplat: '' })
  return line
}

export const outgoing = (name: Name, record: object): Outgoing => ({ id: ids.get(name)!, name, record })

/** The messages of a frame. */
export function read(bytes: Uint8Array) {
  const frame = unpackFrame(bytes)
  return [...(frame.id === 0 ? unpackBatch(frame.body) : [frame])].map(({ id, body }) => {
    const name = fullNames[id]!
    return { name, message: ProtoTool.decode(name, body) }
  })
}
