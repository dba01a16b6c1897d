import { once } from 'node:events'
import type { AddressInfo } from 'node:net'
import { vi } from 'vitest'
import { WebSocket, WebSocketServer } from 'ws'
import { Net } from '../../src/mgrs/net'
import { NewStore } from '../../src/newStore'
import {
  type Messages,
  type Payloads,
  ProtoTool,
  packBatch,
  packFrame,
  readProtoMap,
  unpackBatch,
  unpackFrame,
} from '../../src/protocol'
import protoMapFile from '../../src/protocol/generated/protoMap.json'
import { zqx } from '../../src/zqx'
import { idOf } from '../store/client'

const { fullNames } = readProtoMap(protoMapFile.protoMap as never)

export const message = <Name extends keyof Messages>(name: Name, record: Payloads[Name]) => ({
  id: idOf(name),
  name,
  record: record as object,
})

/** A game server on this machine that keeps what it hears. */
export async function startGameServer() {
  const server = new WebSocketServer({ host: '127.0.0.1', port: 0 })
  await once(server, 'listening')
  /** Message name and record, frame by frame. */
  const frames: [name: string, record: object][][] = []
  server.on('connection', (socket) =>
    socket.on('message', (data) => {
      const frame = unpackFrame(new Uint8Array(data as Buffer))
      const items = frame.id ? [frame] : [...unpackBatch(frame.body)]
      frames.push(
        items.map(
          ({ id, body }) => [fullNames[id]!, ProtoTool.decode(fullNames[id]!, body)] as const,
        ) as never,
      )
    }),
  )
  const sendBytes = (bytes: Uint8Array | string) => {
    for (const client of server.clients) client.send(bytes)
  }
  return {
    url: `127.0.0.1:${(server.address() as AddressInfo).port}`,
    frames,
    sendBytes,
    send: (one: ReturnType<typeof message>) => sendBytes(packFrame(one)),
    sendBatch: (...many: ReturnType<typeof message>[]) => sendBytes(packBatch(many)),
    /** Cuts every line, as a dead network does. */
    cut() {
      for (const client of server.clients) client.terminate()
    },
    stop: () => server.close(),
  }
}

/** A client with its message-id map loaded. */
export function startClient() {
  globalThis.WebSocket = WebSocket as never
  const ResMgr = { initJsonData: (done: (file: unknown) => void) => done(structuredClone(protoMapFile)) }
  Object.assign(zqx, { ResMgr, NewStore: new NewStore(), Net: new Net() })
  zqx.Net.registerAllProtoMap()
  const options = { succ: vi.fn(), fail: vi.fn(), message: vi.fn() }
  return {
    options,
    async connect(url: string) {
      options.succ.mockClear()
      zqx.Net.connect({ url, ...options })
      await vi.waitFor(() => {
        if (!options.succ.mock.calls.length) throw new Error('not connected')
      })
    },
  }
}
