import { guarded } from '#engine'
import { globals } from './global'
import { noteRead, readInto } from './lib/reads'
import { type Held, RduLists, type State, type StoreKey } from './newReducer'
import { entryOf, type Heard, type MapEntry } from './protocol'
import { zqx } from './zqx'

declare module './zqx' {
  interface Managers {
    NewStore: NewStore
  }
}

/** Events that the client's own code fires, with what their listeners get; who fires one adds its line. */
export interface DesignEvents {
  /** What these keys hold is no longer what it was. */
  storeChanged: readonly string[]
}

/** What a listener gets, by message or event name. */
export interface Events extends Heard, DesignEvents {}

/** A request on its way: the message's map entry and its fields. */
export type Request = [entry: MapEntry, payload?: object]

export interface ListenerHandle {
  type: string
  index: number
}

type Listener = (data: unknown) => void

/** Everything the server has told the client, and who wants to hear of it. */
export class NewStore {
  private _dataList = new Map<string, object>()
  /** `uid` is the last index given out; an index is never used again. */
  private _stateListeners = new Map<string, { uid: number; data: Map<number, Listener> }>()

  // What the message-id map says about an id
  private _protoModels: Record<number, string> = {}
  private _protoNames: Record<number, string> = {}
  private _dataKeys: Record<number, string[]> = {}

  /** Messages so far; where people walk on the map doesn't count. */
  said = 0

  /** What listeners read concerns nobody else. */
  private readonly _aside = new Set<string>()
  private readonly _due = new Set<() => void>()
  private _isHearing = false

  private _delayProto = new Set<number>()
  private _delayData = new Map<number, object[]>()

  initStore(
    packages: Record<number, string>,
    names: Record<number, string>,
    dataKeys: Record<number, string | undefined>,
  ) {
    this._protoModels = packages
    this._protoNames = names
    this._dataKeys = {}
    for (const [id, keys] of Object.entries(dataKeys)) if (keys) this._dataKeys[+id] = keys.split(',')
  }

  /** The stored record itself, to be read; an empty one while the key holds nothing. */
  getData<Key extends StoreKey>(key: Key): Held<State<Key>> {
    noteRead(key)
    return (this._dataList.get(key) ?? {}) as Held<State<Key>>
  }

  /** For what only the client knows, such as what the player has seen. */
  note<Key extends StoreKey>(key: Key, change: (state: State<Key>) => void): void {
    change(this.getData(key) as State<Key>)
    this.dispatchEvent('storeChanged', [key])
  }

  /** Asks, and gives the keys that the answer depends on: while they stay as they are, so does it. */
  readsOf(ask: () => void): ReadonlySet<string> {
    const reads = new Set<string>()
    readInto(reads, ask)
    for (const key of reads) noteRead(key)
    return reads
  }

  /** Hears what came together, then draws what is due by it: before a finger can touch what is no longer so. */
  together(hear: () => void) {
    if (this._isHearing) return readInto(this._aside, hear)
    this._isHearing = true
    try {
      readInto(this._aside, hear)
      // What becomes due meanwhile is drawn too, but nothing twice.
      for (const draw of this._due) guarded('A screen could not be drawn again', draw)
    } finally {
      this._due.clear()
      this._isHearing = false
    }
  }

  /** Draws once all has been heard that comes now. */
  drawLater(draw: () => void) {
    this._due.add(draw)
  }

  /** The listener hears every message or event of that name until it is removed. */
  addStateLister<Name extends keyof Events>(
    listener: (data: Events[Name]) => void,
    name: Name,
  ): ListenerHandle {
    if (typeof name !== 'string') throw new Error('Expected actionType to be a string.')
    if (typeof listener !== 'function') throw new Error('Expected listener to be a function.')
    const listeners = this._stateListeners.get(name) ?? { uid: -1, data: new Map() }
    this._stateListeners.set(name, listeners)
    const index = ++listeners.uid
    listeners.data.set(index, listener as Listener)
    return { type: name, index }
  }

  removeStateLister(handle: ListenerHandle) {
    if (handle === null || typeof handle !== 'object') throw new Error('Expected lisHandler to be a object.')
    this._stateListeners.get(handle.type)?.data.delete(handle.index)
  }

  /** Stores a decoded message under its keys; `dispatchData` then tells its listeners. */
  storeData(id: number, message: object) {
    const name = this._protoNames[id] as keyof Events
    if (this._protoModels[id] !== 'Scene') this.said += 1
    const reduce = RduLists[this._protoModels[id]!]?.[name]
    for (const key of this._dataKeys[id] ?? []) {
      try {
        const state = reduce ? reduce(this.getData(key as StoreKey), message) : message
        if (state) this._dataList.set(key, state)
      } catch (error) {
        console.error(`${name} (${id}) could not change ${key}:`, error)
      }
    }
  }

  dispatchData(id: number, message: object) {
    if (!this._delayProto.has(id)) this.tell(id, message)
    else if (!this._delayData.get(id)?.push(message)) this._delayData.set(id, [message])
  }

  private tell(id: number, message: object) {
    const keys = this._dataKeys[id]
    this.together(() => {
      if (keys) this.dispatchEvent('storeChanged', keys)
      this.dispatchEvent(this._protoNames[id] as keyof Events, message as never)
    })
  }

  /** Calls the listeners of a name in the order in which they came. */
  dispatchEvent<Name extends keyof Events>(name: Name, data?: Events[Name]) {
    const listeners = this._stateListeners.get(name)
    if (!listeners) return
    const last = listeners.uid
    this.together(() => {
      for (const [index, listener] of listeners.data) {
        if (index > last) return // it was added by one of the listeners
        try {
          listener(data)
        } catch (error) {
          console.error(`a listener of ${name} failed:`, error)
        }
      }
    })
  }

  triggerDesignListener<Name extends keyof Events>(name: Name, data?: Events[Name]) {
    this.dispatchEvent(name, data)
  }

  /** From now on messages of that id are stored, but their listeners have to wait. */
  delayProtoDispatch(id: number) {
    this._delayProto.add(id)
  }

  /** Ends the wait and tells the listeners what came meanwhile. */
  resetProtoDispatch(id: number) {
    this._delayProto.delete(id)
    const waiting = this._delayData.get(id) ?? []
    this._delayData.delete(id)
    for (const message of waiting) this.tell(id, message)
  }

  /** What a key holds is no longer so, and the server won't say it. */
  forget(key: StoreKey) {
    this._dataList.delete(key)
    this.dispatchEvent('storeChanged', [key])
  }

  /** Forgets what the server said; the listeners stay. */
  resetStore() {
    this._dataList.clear()
    this._delayProto.clear()
  }

  /** A login asks for these only once their reward rows have come. */
  isOfEvent({ id }: MapEntry) {
    return this._protoModels[id] === 'Activity' && this._protoNames[id] !== 'MsgActListReq'
  }

  /** Holds back the activities' own requests until their configuration has come, and gives the others. */
  checkActiveProto(requests: Request[]): Request[] {
    globals.ActProtoDatas = []
    return requests.filter((request) => {
      if (!this.isOfEvent(request[0])) return true
      globals.ActProtoDatas.push(request)
      return false
    })
  }

  /** The requests whose function button is open, and notes that the button's data were asked for. */
  getOpenProto(requests: Request[]): Request[] {
    return requests.filter(([{ btnId }]) => {
      if (!btnId) return true
      if (!zqx.DataMgr?.getDataInst('Role').getButtonOpenOrClose(btnId)) return false
      globals.reqProtoIds[btnId] = true
      return true
    })
  }

  requestByProtoId(id: number) {
    const entry = entryOf(this.fullName(id))
    if (entry) zqx.Net.request(entry)
  }

  fullName(id: number): string {
    return `${this._protoModels[id]}.${this._protoNames[id]}`
  }
}
