/*
 * Plays the servers that the client needs, out of the examples in SERVERS.md, the protocol folder
 * and a few made-up pictures. Four HTTP servers run side by side: the game with its WebSocket, the
 * navigation service, the resources and the page itself. They start in that order because the
 * address of one goes into what a later one hands out. A message comes in through `unpack`, `hear`
 * looks up its replies, and `pack` frames them for `line`, the latest connection. `heard`, `asked`
 * and `paid` grow as things happen, for a test to read.
 */
import { readdirSync, readFileSync } from 'node:fs'
import { createServer, type Server, type ServerResponse } from 'node:http'
import type { AddressInfo } from 'node:net'
import { extname } from 'node:path'
import { text } from 'node:stream/consumers'
import { strToU8, zipSync } from 'fflate'
import { Root } from 'protobufjs'
import sharp from 'sharp'
import { type WebSocket, WebSocketServer } from 'ws'
import plainTables from './plain_tables.json'

type Rows = Record<string, object>
/** Messages by name, as they are sent. */
type Messages = Record<string, Record<string, unknown>>

/** The examples of SERVERS.md, in their order. */
function readExamples() {
  const page = readFileSync('SERVERS.md', 'utf8')
  // The blocks are told apart by their place alone. One more js, json or xml block among these ten
  // would shift all that follow, and the types would not notice.
  const [host, navigation, figure, tables, map, showing, views, minute, news, battle] = [
    ...page.matchAll(/```(?:js|json|xml)\n(.*?)```/gs),
  ].map(([, text]) => text) as [
    string,
    string,
    string,
    string,
    string,
    string,
    string,
    string,
    string,
    string,
  ]
  return {
    host: host + showing,
    views: JSON.parse(views) as Record<string, object>,
    navigation,
    figure,
    tables: { ...plainTables, ...JSON.parse(tables) } as Record<string, Rows>,
    map,
    /** By request; several answers are given one after the other. */
    answers: {
      'System.MsgTickReq': { 'System.MsgTickRsp': {} },
      ...JSON.parse(minute),
      ...JSON.parse(battle),
    } as Record<string, Messages | Messages[]>,
    news: JSON.parse(news) as Messages,
  }
}

// The messages, out of the folder that `npm run build` writes

function readProtocol(folder: string) {
  const schema = new Root()
  // Imports are looked up by their bare file name, since all files lie in one folder.
  schema.resolvePath = (_, file) => `${folder}/${file.split('/').pop()}`
  // `keepCase` leaves the field names as the schema spells them; otherwise names with underscores
  // would turn into camel case.
  schema.loadSync(
    readdirSync(folder).filter((file) => file.endsWith('.proto')),
    { keepCase: true },
  )
  const map = readFileSync(`${folder}/ProtoMap.json`, 'utf8')
  const packages: Record<string, Record<string, { id: number }>> = JSON.parse(map).protoMap
  // Keys join package and message, as in `System.MsgTickReq`, the same names that the examples
  // use.
  const ids = new Map<string, number>(
    Object.entries(packages).flatMap(([pack, messages]) =>
      Object.entries(messages).map(([name, { id }]) => [`${pack}.${name}`, id]),
    ),
  )
  const names = new Map([...ids].map(([name, id]) => [id, name]))
  // Long numbers become plain ones, and empty lists come out as `[]` instead of being left out.
  const read = (name: string, bytes: Uint8Array) => {
    const type = schema.lookupType(name)
    return type.toObject(type.decode(bytes), { longs: Number, arrays: true })
  }
  const write = (name: string, record: object) => {
    const type = schema.lookupType(name)
    return type.encode(type.fromObject(record)).finish()
  }
  const idIn = (head: Uint8Array): number => read('Head.Msghead', head).protoId

  /** The messages of a frame: one, or those of a batch. */
  function unpack(frame: Buffer): [name: string, message: Record<string, unknown>][] {
    // A frame is the length of the rest, the length of the head, the head, the length of the body
    // and the body, with lengths of four bytes, low byte first. With a head of 2 bytes and a body
    // of 5, `headEnd` is 10, the body's length stands at 10 and the body runs from 14 to 19.
    const headEnd = 8 + frame.readUInt32LE(4)
    const id = idIn(frame.subarray(8, headEnd))
    const body = frame.subarray(headEnd + 4, headEnd + 4 + frame.readUInt32LE(headEnd))
    // Id 0 marks a batch, whose lists run side by side: head `i` belongs to data `i`.
    if (id !== 0) return [[names.get(id)!, read(names.get(id)!, body)]]
    const { head, data } = read('Head.MsgBatch', body) as { head: Uint8Array[]; data: Uint8Array[] }
    return head.map((one, i) => [names.get(idIn(one))!, read(names.get(idIn(one))!, data[i]!)])
  }

  // Builds the frame that `unpack` reads, for one message and never a batch. The first number
  // doesn't count its own four bytes: 19 bytes in all give 15.
  function pack(name: string, record: object): Buffer {
    const head = write('Head.Msghead', { protoId: ids.get(name) })
    const body = write(name, record)
    const frame = Buffer.alloc(12 + head.length + body.length)
    frame.writeUInt32LE(frame.length - 4, 0)
    frame.writeUInt32LE(head.length, 4)
    frame.set(head, 8)
    frame.writeUInt32LE(body.length, 8 + head.length)
    frame.set(body, 12 + head.length)
    return frame
  }
  return { map, unpack, pack }
}

// The files

const zip = (files: Record<string, string>) =>
  zipSync(Object.fromEntries(Object.entries(files).map(([name, text]) => [name, strToU8(text)])))

const plain = (background: string) =>
  sharp({ create: { width: 96, height: 48, channels: 4, background } })
    .png()
    .toBuffer()

/**
 * Lays out the resources by the path under which they are asked for. One picture and one
 * description serve many paths, so every figure looks alike.
 */
async function makeFiles({ figure, tables, map, views }: ReturnType<typeof readExamples>, protoMap: string) {
  const archive = (names: string[]) =>
    zip(Object.fromEntries(names.map((name) => [`${name}.json`, JSON.stringify(tables[name])])))
  const [grass, trainer, paper] = await Promise.all([plain('#7a5'), plain('#e44'), plain('#fec')])
  // The folders bear the numbers that the settings give as `CVER` and `RVER`. The `.tif` files
  // hold zip archives, not pictures.
  const files: Record<string, string | Uint8Array> = {
    '/98/comp.tif': zip({ 'ProtoMap.json': protoMap }),
    '/98/comb.tif': archive(['err', 'roleimage', 'randomrolename']),
    '/98/coma.tif': archive(Object.keys(tables)),
    '/104/map/city.tmx': map,
    '/104/map/city.png': grass,
    '/104/map/tiled_jz.png': grass,
    '/views/views.png': paper,
  }
  for (const [name, view] of Object.entries(views)) files[`/views/${name}`] = JSON.stringify(view)
  for (const folder of ['role/rowan', 'card/rowan', 'card/fox', 'card/sprout']) {
    for (const direction of [0, 45, 90, 135, 180]) {
      files[`/104/art_en/${folder}/${direction}.png`] = trainer
      files[`/104/art_en/${folder}/${direction}.json`] = figure
    }
  }
  return files
}

// The servers

const TYPES: Record<string, string> = { '.html': 'text/html', '.js': 'text/javascript', '.css': 'text/css' }

/**
 * Port 0 lets the system choose a free one, which is known only once the server listens.
 */
async function listen(server: Server): Promise<string> {
  await new Promise<void>((listening) => server.listen(0, '127.0.0.1', listening))
  return `127.0.0.1:${(server.address() as AddressInfo).port}`
}

/** Answers a page of another host. */
function answer(response: ServerResponse, body: string | Uint8Array | undefined) {
  // The page comes from another port and thus another origin; without this header the browser
  // would keep the answer from it.
  response.writeHead(body === undefined ? 404 : 200, { 'access-control-allow-origin': '*' }).end(body)
}

/**
 * What SERVERS.md tells an operator, and no more: it shares no code with the client or the stand-in world.
 * One player at a time.
 */
export async function openPlainServer(client: string, protocol: string) {
  const examples = readExamples()
  const { map, unpack, pack } = readProtocol(protocol)
  const files = await makeFiles(examples, map)
  const heard: string[] = []
  let roleId = 0
  let sceneId: unknown
  let line: WebSocket | undefined
  const send = (name: string, message: object) => line?.send(pack(name, message))

  /** What an example can't know beforehand. */
  const facts: Record<string, () => object> = {
    'Login.MsgLoginRsp': () => ({ roleId }),
    'Scene.MsgEnterSceneRsp': () => ({ sceneId }),
    'System.MsgTickRsp': () => ({ servtime: Math.floor(Date.now() / 1000) }),
  }

  // Notes the request and sends the replies of its example in their order. A request without an
  // example is noted and gets nothing.
  function hear(name: string, request: Record<string, unknown>) {
    heard.push(name)
    // Kept before the replies go out, because the fact for `Scene.MsgEnterSceneRsp` reads it.
    if (name === 'Scene.MsgEnterSceneReq') sceneId = request.sceneId
    const answer = examples.answers[name] ?? {}
    // A list is used up from the front, so it needs an entry for each request of that name that
    // will come.
    for (const [reply, message] of Object.entries(Array.isArray(answer) ? answer.shift()! : answer)) {
      // Facts are spread last and so win over the same fields of the example.
      send(reply, { ...message, ...facts[reply]?.() })
      // The role's number comes from the example, and login replies carry it from then on; until
      // then they say 0.
      if (reply === 'Login.MsgCreateRoleRsp') roleId = Number(message.msg)
    }
    // While the line was cut, everybody else has left.
    if (name === 'Login.MsgLoginReq' && sceneId) send('Scene.MsgEnterSceneRsp', { sceneId })
  }

  const game = createServer()
  new WebSocketServer({ server: game }).on('connection', (socket) => {
    // A new connection takes the place of the old one, so replies after a cut go down the new
    // line.
    line = socket
    socket.on('message', (frame: Buffer) => {
      for (const [name, request] of unpack(frame)) hear(name, request)
    })
  })
  const gameAddress = await listen(game)

  // The game has to listen by now, as its port goes into the answers of the navigation service.
  const calls = JSON.parse(examples.navigation.replace('game.example.com:9000', gameAddress))
  const asked: string[] = []
  const navigation = createServer(({ url }, response) => {
    const { searchParams } = new URL(`http://navigation${url}`)
    asked.push(String(searchParams))
    // `module=a&func=b` becomes `a/b`; a call that the examples don't know gets an empty object.
    const call = `${searchParams.get('module')}/${searchParams.get('func')}`
    answer(response, JSON.stringify(calls[call] ?? {}))
  })
  // The whole decoded address is the key, so one with a query finds nothing and gets a 404.
  const resources = createServer(({ url }, response) => answer(response, files[decodeURI(url!)]))
  const settings = {
    SERURL: `http://${await listen(navigation)}/`,
    RESURL: `http://${await listen(resources)}/`,
    RVER: '104',
    CVER: '98',
    PLANTFORM: 'web',
    Gid: '113',
  }

  const host = examples.host.replaceAll('https://res.example.com/', settings.RESURL)

  const paid: string[] = []
  const page = createServer(async (request, response) => {
    // A path that ends in a slash means its index: `/` becomes `/index.html`.
    const path = new URL(`http://page${request.url}`).pathname.replace(/\/$/, '/index.html')
    if (path === '/pay') {
      paid.push(await text(request))
      return response.end()
    }
    response.setHeader('content-type', TYPES[extname(path)] ?? 'application/octet-stream')
    // Answered before the disk is asked, so the settings with the ports of this run win over a
    // file of that name.
    if (path === '/settings.js')
      return response.end(`Object.assign(globalThis, ${JSON.stringify(settings)})\n${host}`)
    try {
      // The file is read before anything is sent, so a missing one can still become a 404.
      response.end(readFileSync(client + path))
    } catch {
      response.writeHead(404).end()
    }
  })

  return {
    address: `http://${await listen(page)}/`,
    /** The names of the messages that came, in their order. */
    heard,
    /** What was asked of the navigation service. */
    asked,
    paid,
    send,
    /** Tells what SERVERS.md has as news. */
    tell: (name: string) => send(name, examples.news[name]!),
    // Drops the connection without a closing handshake, as a broken network would. The server
    // itself goes on listening, so the client can come back.
    cut: () => line?.terminate(),
    close() {
      line?.terminate()
      for (const server of [game, navigation, resources, page]) {
        server.closeAllConnections()
        server.close()
      }
    },
  }
}
