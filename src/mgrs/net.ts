import { host, timers } from '#engine'
import { settings } from '../config'
import { globals } from '../global'
import { isPrivate } from '../lib/private_address'
import { InitChatDatas } from '../newReducers/chat_datas'
import type { Request } from '../newStore'
import {
  type MapEntry,
  onlyAsks,
  type Payload,
  Proto_MAP,
  type ProtoMap,
  ProtoTool,
  packBatch,
  packFrame,
  readProtoMap,
  unpackBatch,
  unpackFrame,
} from '../protocol'
import { zqx } from '../zqx'
import { readHostArchive } from './host_archive'
import { logTraffic } from './traffic_log'
import { Unanswered } from './unanswered'

declare module '../zqx' {
  interface Managers {
    Net: Net
  }
}

declare module '../newStore' {
  interface DesignEvents {
    /** The client has logged in again after a loss. */
    NetReconnected: undefined
  }
}

export interface ConnectOptions {
  /** Without scheme. */
  url: string
  succ(event: Event): void
  /** Called for an error and for the close that follows it. */
  fail(event?: Event): void
  /** Called for each frame before it is read. */
  message(event: MessageEvent): void
}

/** A request that waits for its reply. */
interface Waiting {
  request: Request
  /** The socket it went out on last. */
  sio?: WebSocket
}

/** The authority that Android apps trust the server by. */
const CERTIFICATE = 'resources/hangup_brevik/2.cer'

/** Pause before the message-id map is asked for again, in milliseconds. */
const ASK_AGAIN = 5000

/** Seconds that the other side has to confirm the end. On a dead line browsers would wait a minute for it. */
const FAREWELL = 2

function loadProtoMap(done: (file: { protoMap: ProtoMap }) => void) {
  const use = (file: unknown) => done(file as { protoMap: ProtoMap })
  if (!settings.LOCAL_DEBUG) zqx.ResMgr.initJsonData(use, 'comp.tif', 'ProtoMap.json')
  else if (!readHostArchive('comp.tif', 'ProtoMap.json', use))
    zqx.ResMgr.loadWebRes('proto/ProtoMap.json', (error, file) => {
      if (error) return
      zqx.ResMgr.releaseWebRes('proto/ProtoMap.json')
      use(file)
    })
}

function openSocket(url: string): WebSocket {
  const address = `${settings.WSS ? 'wss' : 'ws'}://${url}`
  const { bridge, system } = host()
  // An app's own socket takes a certificate, which no page knows of.
  if (bridge && system === 'Android') return Reflect.construct(WebSocket, [address, [], CERTIFICATE])
  return new WebSocket(address)
}

/** The connection to the game server. */
export class Net {
  /** The initial requests of this connection have gone out. */
  online = false
  sio?: WebSocket
  /** The client itself is closing the connection. */
  _nowClose = false
  /** The latest error answers a request that the client has repeated by itself: no news for the player. */
  refusedRepeat = false
  /** The latest error may answer any of several requests; the next answer to a heartbeat tells which are done. */
  refusedOneOfMany = false

  private _firstOpen = false
  /** The connection has ended. */
  private _ended = () => {}
  /** Full message name by id. */
  private _protoMessage: Record<number, string> = {}
  /** Requests without reply by their id; they go out again after a new login. */
  private _saveProtoList = new Map<number, Waiting>()
  /** Reply id to the id of the request it settles. */
  private _saveBackProto = new Map<number, number>()

  /** Ids of the repeated requests that are still to be answered: the server does that before all later ones. */
  private readonly _repeated = new Set<number>()

  private _unanswered = new Unanswered()
  /** Ids of the requests that a broken line left without answer: nobody knows yet what became of them. */
  private readonly _lost = new Set<number>()
  /** The heartbeat behind the questions of a new login; none before these have gone out. */
  private _newsBeat = 0

  private readonly _lastPayloads = new Map<number, object | undefined>()

  /** Loads the message-id map, as often as it takes. */
  registerAllProtoMap(done?: () => void) {
    this._protoMessage = {}
    const ask = () =>
      loadProtoMap(({ protoMap }) => {
        if (!timer) return
        this.loadJsonFinish(protoMap)
        clearInterval(timer)
        timer = undefined
        done?.()
      })
    let timer: ReturnType<typeof setInterval> | undefined = setInterval(ask, ASK_AGAIN)
    ask()
  }

  private loadJsonFinish(protoMap: ProtoMap) {
    const { fullNames, packages, names, dataKeys } = readProtoMap(protoMap)
    this._protoMessage = fullNames
    zqx.NewStore.initStore(packages, names, dataKeys)
  }

  /** Does nothing while there is a connection, or one is being made or closed. */
  connect({ url, succ, fail, message }: ConnectOptions) {
    if (this.sio) return
    let sio: WebSocket
    try {
      sio = openSocket(url)
    } catch (error) {
      console.error('WebSocket connect error:', error)
      fail()
      return
    }
    this.sio = sio
    for (const id of this._unanswered.ids) if (!onlyAsks(this._protoMessage[id]!)) this._lost.add(id)
    this._unanswered = new Unanswered()
    this._newsBeat = 0
    sio.binaryType = 'arraybuffer'
    // a socket that was given up may still report
    const current = <E extends Event>(handle: (event: E) => void) => {
      return (event: E) => {
        if (this.sio === sio) handle(event)
      }
    }
    sio.onopen = current((event) => {
      console.log('############ WebSocket Open ############')
      succ(event)
      if (!this._firstOpen) InitChatDatas()
      this._firstOpen = true
      zqx.Game?.checkClientVer()
    })
    sio.onerror = current((event) => {
      console.error('WebSocket connect error:', event.type, url)
      fail(event)
    })
    this._ended = () => {
      if (this.sio !== sio) return
      console.log('############ WebSocket Close ############')
      this.sio = undefined
      this.online = false
      this._nowClose = false
      fail()
    }
    sio.onclose = this._ended
    sio.onmessage = current((event: MessageEvent) => {
      message(event)
      this.receive(event.data)
    })
  }

  close() {
    this.online = false
    const { sio } = this
    if (!sio) return
    logTraffic('关闭连接:', sio.url)
    // nobody waits for the end of a connection that never began
    if (sio.readyState === WebSocket.CONNECTING) this.sio = undefined
    else {
      this._nowClose = true
      timers.once(this, this._ended, FAREWELL)
    }
    sio.close()
  }

  /** A request would go out now. */
  get linked(): boolean {
    return !!this.openSocket
  }

  /** There is a connection that nobody on its way can read. */
  get confidential(): boolean {
    return !!this.openSocket && isPrivate(this.openSocket.url)
  }

  /** Without a connection only a request that has a reply is kept, for the next login. */
  request<M>(entry: MapEntry<M>, payload?: Payload<NoInfer<M>>) {
    const request: Request = [entry, payload as object]
    this._lastPayloads.set(entry.id, request[1])
    if (entry.back) {
      this._saveProtoList.set(entry.id, { request, sio: this.openSocket })
      this._saveBackProto.set(entry.back, entry.id)
    }
    if (!this.openSocket) return
    logTraffic('~~~~~~~~~~~发送请求~~~~~~~~~~~', request)
    this.openSocket.send(packFrame(this.outgoing(request)))
  }

  /** Heartbeats of this connection: sent so far, and answered. */
  get beats() {
    return this._unanswered.beats
  }
  get answeredBeats() {
    return this._unanswered.answeredBeats
  }

  /** The answer has come under another name than the map knows. */
  answered(entry: MapEntry) {
    this._unanswered.answered(entry)
  }

  /** What was last asked with a request, for a reply that doesn't repeat it. */
  lastAsked<M>({ id }: MapEntry<M>) {
    return this._lastPayloads.get(id) as Payload<M> | undefined
  }

  /** Sends the requests in one frame and keeps none of them. */
  requestList(requests: Request[]) {
    if (!this.openSocket) return
    logTraffic('~~~~~~~~~~~发送请求~~~~~~~~~~~', requests)
    this.openSocket.send(packBatch(requests.map(this.outgoing)))
  }

  /** After a new login: asks for everything again, then for what was never answered. */
  sendSaveProto() {
    zqx.ViewMgr?.cleanAllBroadcast()
    zqx.LoginMgr?.requestAllData()
    const waiting = [...this._saveProtoList.values()].sort((a, b) => a.request[0].id - b.request[0].id)
    if (waiting.length) this.requestList(waiting.map(({ request }) => request))
    this._repeated.clear()
    for (const one of waiting) {
      one.sio = this.openSocket
      this._repeated.add(one.request[0].id)
    }
    zqx.NewStore.dispatchEvent('NetReconnected')
    this.awaitNews()
  }

  /** Everything has been asked for anew; a heartbeat behind it tells when it is answered. */
  awaitNews() {
    if (!this._lost.size) return
    this.beat()
    this._newsBeat = this.beats
  }

  /** The line broke before the answer, and the server has not told yet what became of it. */
  isLost({ id }: MapEntry): boolean {
    return this._newsBeat > 0 && this._lost.has(id)
  }

  /** The activities' own state is asked for when their rows have come. */
  private hearNews() {
    if (!this._lost.size || !this._newsBeat || this.answeredBeats < this._newsBeat) return
    const awaitsRows = zqx.DataMgr.getDataInst('Active').awaitsRows()
    for (const id of this._lost)
      if (!awaitsRows || !this._protoMessage[id]?.startsWith('Activity.')) this._lost.delete(id)
  }

  /** Whoever sent the request has gone before its answer. */
  leave(entry: MapEntry, payload: object = {}): void {
    if (!this.online || onlyAsks(this._protoMessage[entry.id]!)) return
    this.beat()
    this._unanswered.leave(entry, payload)
  }

  /** The heartbeat that tells when the same request of a window that has closed is done, if it isn't yet. */
  leftOpen(entry: MapEntry, payload: object = {}): number | undefined {
    return this._unanswered.leftOpen(entry, payload)
  }

  /** From now on an error may answer the player, who has to hear of it. */
  touched() {
    this._repeated.clear()
  }

  /** Forgets the unanswered requests: the next login may be another account's. */
  clearSaveProto() {
    this._saveProtoList.clear()
    this._saveBackProto.clear()
    this._lastPayloads.clear()
    this._repeated.clear()
    this._lost.clear()
    this._unanswered = new Unanswered()
  }

  private get openSocket() {
    return this.sio?.readyState === WebSocket.OPEN ? this.sio : undefined
  }

  private outgoing = ([entry, record = {}]: Request) => {
    const name = this._protoMessage[entry.id]!
    this._unanswered.send(entry, name, record)
    return { id: entry.id, name, record }
  }

  private receive(data: ArrayBuffer) {
    try {
      const { id, body } = unpackFrame(new Uint8Array(data))
      if (id) this.deliver(id, body)
      else for (const item of unpackBatch(body)) this.deliver(item.id, item.body)
    } catch (error) {
      console.error('a frame could not be read:', error)
    }
  }

  private deliver(id: number, body: Uint8Array) {
    const name = this._protoMessage[id]
    if (!name) {
      console.error('protomap没有这个protoId, 更新下', id)
      return
    }
    let message: object
    try {
      message = ProtoTool.decode(name, body)
    } catch (error) {
      console.error('############# 协议接受错误 ################ 协议id', id, error)
      return
    }
    logTraffic(`~~~~~~~~~~~收到数据~~~~~~~~~~~ ${name}`, message)
    this.settle(id)
    this._unanswered.hear(id, name)
    if (name === 'System.MsgTickRsp') {
      this._repeated.clear()
      this.hearNews()
    }
    if (name === 'System.MsgError') {
      const [repeated] = this._repeated
      this.refusedRepeat = repeated !== undefined && this._repeated.delete(repeated)
      this.giveUpSent()
      this.refusedOneOfMany = this._unanswered.refuse()
      if (this.refusedOneOfMany && !this._unanswered.beatFollows) this.beat()
    }
    zqx.NewStore.dispatchData(id, message)
  }

  private beat() {
    this.request(Proto_MAP.System.MsgTickReq, { roleId: globals.RoleId ?? 0 })
  }

  private settle(reply: number) {
    const id = this._saveBackProto.get(reply)!
    this._saveProtoList.delete(id)
    this._repeated.delete(id)
    this._saveBackProto.delete(reply)
  }

  /** One of the requests on this connection was refused: none that does something may go out again unasked. */
  private giveUpSent() {
    for (const [id, { sio }] of this._saveProtoList)
      if (sio === this.sio && !onlyAsks(this._protoMessage[id]!)) this._saveProtoList.delete(id)
  }
}
