import { host, timers } from '#engine'
import { settings } from '../config'
import { lang } from '../global'
import { isPrivate } from '../lib/private_address'
import { InitChatDatas } from '../newReducers/chat_datas'
import type { Request } from '../newStore'
import {
  entryOf,
  type MapEntry,
  type Payload,
  type ProtoMap,
  ProtoTool,
  packBatch,
  packFrame,
  readProtoMap,
  ruleOf,
  unpackBatch,
  unpackFrame,
} from '../protocol'
import { zqx } from '../zqx'
import { tappedNow } from './code_base/refusal'
import { NO_ANSWER, refuse } from './code_base/say'
import { readHostArchive } from './host_archive'
import { Requests, type Sent } from './requests'
import { logTraffic } from './traffic_log'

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
  readonly requests = new Requests()

  private _firstOpen = false
  /** The connection has ended. */
  private _ended = () => {}
  /** Full message name by id. */
  private _protoMessage: Record<number, string> = {}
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
    this.requests.lose()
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
      zqx.NewStore.together(() => this.receive(event.data))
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

  /**
   * Without a connection only a request that has a reply is kept, for the next login. What may cost something doesn't go
   * out while the same is open; then that is given. Where the line broke over it, the player is told.
   */
  request<M>(entry: MapEntry<M>, payload?: Payload<NoInfer<M>>): Sent | undefined {
    const record = (payload ?? {}) as object
    this._lastPayloads.set(entry.id, payload as object)
    const open = this.requests.find(entry, record)
    if (open?.fate === 'lost') refuse(NO_ANSWER)
    // A guard has a spinner.
    else if (open && !open.isGuarded && tappedNow()) refuse(lang.ClickOver)
    const sent = open ?? this.note([entry, record])
    if (sent) this.requests.noteSpending(sent)
    if (open || !this.openSocket) return sent
    logTraffic('~~~~~~~~~~~发送请求~~~~~~~~~~~', [entry, record])
    this.openSocket.send(packFrame(this.outgoing([entry, record])))
    return sent
  }

  private note([entry, payload = {}]: Request, isOfLogin = false): Sent | undefined {
    const goesOut = !!this.openSocket
    if (!goesOut && !entry.back) return undefined
    const name = this._protoMessage[entry.id]!
    const rule = ruleOf(name, payload)
    const answers = rule.answers.filter(entryOf)
    if (entry.back) answers.push(this._protoMessage[entry.back]!)
    return this.requests.add({ ...rule, entry, payload, name, answers, isOfLogin }, goesOut)
  }

  /** What was last asked with a request, for a reply that doesn't repeat it. */
  lastAsked<M>({ id }: MapEntry<M>) {
    return this._lastPayloads.get(id) as Payload<M> | undefined
  }

  /** Asks for a part of the server's state, in one frame. */
  requestList(requests: Request[]) {
    if (!this.openSocket) return
    for (const request of requests) this.note(request, true)
    this.sendBatch(requests)
  }

  private sendBatch(requests: Request[]) {
    logTraffic('~~~~~~~~~~~发送请求~~~~~~~~~~~', requests)
    this.openSocket?.send(packBatch(requests.map(this.outgoing)))
  }

  /** After a new login: asks for everything again, then for what was never answered. */
  sendSaveProto() {
    zqx.ViewMgr?.cleanAllBroadcast()
    zqx.LoginMgr?.requestAllData()
    const kept = this.requests.repeat()
    if (kept.length) this.sendBatch(kept.map(({ entry, payload }) => [entry, payload]))
    zqx.NewStore.dispatchEvent('NetReconnected')
  }

  /** Forgets the unanswered requests: the next login may be another account's. */
  clearSaveProto() {
    this._lastPayloads.clear()
    this.requests.forget()
  }

  private get openSocket() {
    return this.sio?.readyState === WebSocket.OPEN ? this.sio : undefined
  }

  private outgoing = ([entry, record = {}]: Request) => ({
    id: entry.id,
    name: this._protoMessage[entry.id]!,
    record,
  })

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
    if (name === 'System.MsgError') this.refusedRepeat = this.requests.refuse()
    else if (name === 'System.MsgTickRsp') this.requests.lookBack()
    this.requests.hear(name, message)
    zqx.NewStore.storeData(id, message)
    // Who waits for an answer is free before anybody hears it.
    this.requests.tell()
    zqx.NewStore.dispatchData(id, message)
    this.requests.freeLost()
    this.requests.tell()
  }
}
