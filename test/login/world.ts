/*
 * Puts a client at its login screen on hand-moved ends: `Line` takes the place of the WebSocket,
 * `navigation` answers the HTTP questions, and plain objects stand for the view manager and the
 * game. `start` empties the shared lists, sets the globals and installs the managers, so it has to
 * run before the other helpers. From there `chooseAccount`, `enter` and `Line.last` carry a login
 * forward, and `play` does these steps in one go. What the client did is read from `heard`,
 * `asked`, `views` and `told`. `end` has to follow, since the faked date and the stubbed global
 * outlive a test.
 */
import { vi } from 'vitest'
import { timers } from '#engine'
import { globals } from '../../src/global'
import { codeBase } from '../../src/mgrs/code_base'
import { Http, type HttpRequest } from '../../src/mgrs/http'
import { LoginMgr } from '../../src/mgrs/login_mgr'
import type { Server } from '../../src/mgrs/login_mgr/navigation'
import { Net } from '../../src/mgrs/net'
import { sdkMgr } from '../../src/mgrs/sdk_mgr'
import type { entryPoints } from '../../src/mgrs/sdk_mgr/entry_points'
import { NewStore } from '../../src/newStore'
import {
  type Messages,
  type Payloads,
  ProtoTool,
  packFrame,
  unpackBatch,
  unpackFrame,
} from '../../src/protocol'
import protoMapFile from '../../src/protocol/generated/protoMap.json'
import { type Managers, zqx } from '../../src/zqx'
import { texts, useManagers, useTables } from '../core/world'

/**
 * Flattens the packs of the map to one level, so that a message is found by its full name, as in
 * `Login.MsgLoginRsp`.
 */
const ids = new Map(
  Object.entries(protoMapFile.protoMap).flatMap(([pack, messages]) =>
    Object.entries(messages as Record<string, { id: number }>).map(([name, { id }]) => [
      `${pack}.${name}`,
      id,
    ]),
  ),
)
const names = new Map([...ids].map(([name, id]) => [id, name]))

/** A game server's end of the line, moved by hand. */
export class Line {
  /**
   * The client meets this class as the global `WebSocket`, so the states carry the numbers of the
   * standard: 0 connecting, 1 open, 2 closing, 3 closed.
   */
  static readonly CONNECTING = 0
  static readonly OPEN = 1
  static readonly all: Line[] = []
  static get last(): Line {
    return Line.all.at(-1)!
  }

  readyState = 0
  /** What the client has sent. */
  readonly heard: { name: string; record: Record<string, unknown> }[] = []
  onopen?(event: object): void
  onclose?(event: object): void
  onerror?(event: object): void
  onmessage?(event: object): void

  constructor(readonly url: string) {
    Line.all.push(this)
  }

  send(bytes: Uint8Array): void {
    const frame = unpackFrame(bytes)
    // A frame with id 0 is a batch whose body holds further frames; they are recorded singly, in
    // the order they were packed.
    for (const { id, body } of frame.id ? [frame] : unpackBatch(frame.body)) {
      const name = names.get(id)!
      this.heard.push({ name, record: ProtoTool.decode(name, body) as Record<string, unknown> })
    }
  }

  /** The client's wish; the network answers with `end`. */
  close(): void {
    this.readyState = 2
  }

  open(): void {
    this.readyState = 1
    this.onopen?.({})
  }

  say<Name extends keyof Messages>(name: Name, record: Payloads[Name]): void {
    const frame = packFrame({ id: ids.get(name)!, name, record: record as object })
    // `slice` copies the frame into a buffer of its own; the buffer behind a view could hold more
    // bytes than the message.
    this.onmessage?.({ data: frame.slice().buffer })
  }

  /** The connection fails, or ends. */
  end(): void {
    // A line that the client has closed itself is in state 2 and ends without an error. One that
    // was connecting or open reports the error first, while it still shows its old state.
    if (this.readyState < 2) this.onerror?.({ type: 'error' })
    this.readyState = 3
    this.onclose?.({})
  }

  asked(name: keyof Messages) {
    return this.heard.filter((message) => message.name === name).map(({ record }) => record)
  }
}

export const server = (id: number, state = -1): Server => ({
  id,
  servid: id + 100,
  name: `World ${id}`,
  url: `game/${id}`,
  state,
})

/** The global functions that the host calls. */
export const hostCalls = globalThis as unknown as typeof entryPoints

type Query = Record<string, unknown>

/** The navigation service; a test replaces the answers that it is about. `undefined` is no answer at all. */
export const navigation = {
  answers: {} as Record<string, (query: Query) => unknown>,
  /** Questions without an answer yet. */
  held: [] as (() => void)[],
  hold: false,
  asked: [] as string[],
}

const getJson = ({ param, succ, fail }: HttpRequest<unknown>) => {
  const query = param as Query
  const name = `${query.module}/${query.func}`
  navigation.asked.push(name)
  // The answer is looked up when this runs, not when the question is put, so a test can still
  // replace it while the question is held.
  const answer = () => {
    const value = navigation.answers[name]?.(query)
    if (value === undefined) fail?.(0)
    else succ?.(value)
  }
  if (navigation.hold) navigation.held.push(answer)
  else answer()
}

/** Views by name, with what the player was told besides. */
export const views = new Set<string>()
export const told: string[] = []
export const opened = new Map<string, unknown>()

const ViewMgr = {
  showUI(name: string, callback?: ((view: never, root: never) => void) | null, _z?: number, data?: unknown) {
    views.add(name)
    // The data stays here after the view has closed; `start` empties the map.
    opened.set(name, data)
    callback?.(undefined as never, undefined as never)
  },
  closeUI: (name: string) => views.delete(name),
  hideUI: (name: string) => void views.delete(name),
  isUIExit: (name: string) => (views.has(name) ? ({} as never) : undefined),
  showTips: (text?: string) => void told.push(`tip ${text}`),
  showAlert(options: { describe: string }) {
    views.add('common_alert6_pop')
    told.push(`alert ${options.describe}`)
  },
  showRealNamePop: ({ str }: { str?: string }) => void told.push(`minor ${str}`),
  cleanAllBroadcast: () => {},
  showItemFly: () => {},
} as unknown as Managers['ViewMgr']

export const screen = {
  swithAccount: vi.fn(),
  backToSelect: vi.fn(),
  setAgreementToggle: vi.fn(),
  setNdAgreement: vi.fn(),
  setAgeTips: vi.fn(),
  addStrBtn: vi.fn(),
  removeStrBtns: vi.fn(),
  ndBtnAgreement: { active: false },
}

const Game = {
  jsLogin: screen,
  ndLogin: { active: true },
  enterGame: vi.fn(),
  sheetClosed: vi.fn(),
  _initLanguage: () => {},
  checkClientVer: () => {},
  hideReconnect: () => void views.delete('login_reconnect_pop'),
  showReconnect(waiting?: boolean) {
    // Before the first login is through there is nothing to reconnect to, so neither the view nor
    // the message appears.
    if (globals.FirstLogin) return
    views.add('login_reconnect_pop')
    told.push(waiting ? 'waiting' : 'given up')
  },
  reconnect() {
    // Set before the line is closed, so that `showReconnect` stays silent from here on. The old
    // login and its saved messages are cleared before the new check begins.
    globals.FirstLogin = true
    globals.IsShowLogin = globals.IsShowSdkLogin = false
    Game.ndLogin.active = true
    screen.swithAccount()
    views.clear()
    zqx.LoginMgr.clearAll()
    zqx.Net.clearSaveProto()
    zqx.Net.close()
    zqx.LoginMgr.startCheckLogin()
  },
}
export const game = Game

/** Seconds pass, in frames of a tenth. */
export function pass(seconds: number): void {
  // `pass(0.3)` makes three frames; less than 0.05 seconds rounds to none. The date moves before
  // the tick, so timers that fire read the new time.
  for (let i = 0; i < Math.round(seconds * 10); i++) {
    vi.setSystemTime(Date.now() + 100)
    timers.tick(0.1)
  }
}

const TOKEN = 'SECRET'

/** A client at the login screen, nothing begun. Gives what brings a late message-id map. */
export function start({ mapLoaded = true } = {}): () => void {
  // Only `Date` is faked: promises and native timeouts run as usual, while the engine's timers
  // wait for `pass`.
  vi.useFakeTimers({ toFake: ['Date'], now: 1_700_000_000_000 })
  vi.stubGlobal('WebSocket', Line)
  Line.all.length = 0
  // Emptied in place, because tests hold these same arrays by import.
  for (const list of [told, navigation.asked, navigation.held]) list.length = 0
  views.clear()
  opened.clear()
  navigation.hold = false
  let tokens = 0
  navigation.answers = {
    'Auth/Login': ({ account }) => {
      // One count for all accounts makes every login's token different, so a test can tell a
      // renewed token from a kept one.
      tokens += 1
      return {
        authinfo: { account, token: `${TOKEN}-${account}-${tokens}`, expireTime: Date.now() / 1000 + 9e5 },
      }
    },
    'Auth/GetServer': () => ({ result: true, white: 0, serverlist: [server(1), server(2)], accounlist: [] }),
    'Notice/getplozanNotice': () => ({ result: true, cmopen: false }),
  }
  Object.assign(globals, { IsAgreement: true, IsShowAgreement: true, AgreementJson: undefined })
  Object.assign(globals, { FirstLogin: true, IsShowLogin: false, IsShowSdkLogin: false, SpeclServer: false })
  Game.ndLogin.active = true
  let loadMap = () => {}
  const initJsonData = (done: (file: unknown) => void) => {
    // The client gets a copy, so nothing it changes in the map reaches `ids` or the next test.
    loadMap = () => done(structuredClone(protoMapFile))
    if (mapLoaded) loadMap()
  }
  useTables({ err: texts({ 37013: 'Maintenance', 37020: 'No connection', 37021: 'Reload', 37055: 'Full' }) })
  useManagers({
    CodeBase: codeBase as Managers['CodeBase'],
    Http: { ...Http, getJson: getJson as never, getText: (async () => {}) as never },
    NewStore: new NewStore(),
    Net: new Net(),
    ViewMgr,
    SdkMgr: sdkMgr,
    Game: Game as never,
    ResMgr: { initJsonData },
    LoginMgr: new LoginMgr(),
  } as never)
  zqx.Net.registerAllProtoMap()
  zqx.LoginMgr.init()
  // Wrapped, because `loadMap` is replaced once the client asks for the file; handing out the
  // variable's present value could give the empty function.
  return () => loadMap()
}

export function end(): void {
  // Comes first, while the faked date and the stubbed socket are still in place.
  zqx.LoginMgr.clearAll()
  vi.useRealTimers()
  vi.unstubAllGlobals()
}

/** The account is known, and the servers are there. */
export function chooseAccount(account = 'ann'): void {
  zqx.LoginMgr.account = account
  zqx.LoginMgr.startCheckLogin()
  pass(0.3)
}

/** Presses Enter as the login screen does. */
export function enter(): boolean {
  const connects = zqx.LoginMgr.enterGame()
  if (connects) views.add('loading_login_sys')
  return connects
}

/** In the game with a role. */
export function play(roleId = 7): void {
  chooseAccount()
  enter()
  // `Line.last` exists only once `enter` has made the client connect, so the order of these calls
  // matters.
  Line.last.open()
  Line.last.say('Login.MsgLoginRsp', { roleId })
}
