/*
 * Opens the login views with stubs in place of the managers and calls their handlers directly.
 * `beforeEach` makes the stubs push into `told` and `asked`, so a test reads from these what the
 * player heard and what would have gone to the server. Error texts carry their own id, such as
 * `err 37004`, which lets an expectation name the exact refusal. A test that needs another
 * `LoginMgr` calls `useManagers` before `open`, so that the view finds it from its first frame.
 * Flags in `settings` and `globals` outlive a test, so those switched on here are switched off
 * again.
 */
import { afterEach, beforeEach, describe, expect, it, test, vi } from 'vitest'
import { Component, EditBox, Label, Node, stage, storage, Toggle } from '#engine'
import { settings } from '../../src/config'
import { globals, lang } from '../../src/global'
import { realNameTips } from '../../src/global/real_name_tips'
import { layoutNamed } from '../../src/layouts/names'
import type { Server } from '../../src/mgrs/login_mgr/navigation'
import { hideNetworkAlert, showNetworkAlert } from '../../src/mgrs/login_mgr/network_alert'
import type { Registration } from '../../src/mgrs/login_mgr/real_name'
import { Proto_MAP, readProtoMap } from '../../src/protocol'
import protoMapFile from '../../src/protocol/generated/protoMap.json'
import { whenTextsAreThere } from '../../src/view/login/early_texts'
import { login_toggle_unit } from '../../src/view/login/login_toggle_unit'
import { zqx } from '../../src/zqx'
import { frames, loaded, openViews } from '../common/world'
import { texts, useManagers, useTables } from '../core/world'

/** What the player was told, and what the server was asked. */
let told: string[]
/**
 * Each entry is the whole argument list of one `Net.request` call, so it compares as a message
 * followed by its body.
 */
let asked: unknown[][]
/** The server's clock. */
let now: number

/**
 * The ids 37000 to 37099. Each gets a text of its own, so a wrong id can't pass for the right one.
 */
const ERR = Array.from({ length: 100 }, (_, i) => 37000 + i)
/**
 * The left side runs first and has to be truthy, so `Proto_MAP` is read after the reader has done
 * its work.
 */
const { Login, Setting } = readProtoMap(protoMapFile.protoMap as never) && Proto_MAP

beforeEach(() => {
  told = []
  asked = []
  now = 1000
  // Row 1 is the only one with names in words, which makes a random name predictable: Ann or Bob,
  // by sex.
  useTables({
    err: texts({
      ...Object.fromEntries(ERR.map((id) => [id, `err ${id}`])),
      37053: '${str0}-${str1}',
      37054: 'no. ${str0}',
    }),
    randomrolename: {
      1: { qFemalename: 'Ann', qMalename: 'Bob' },
      10000: { qFemalename: 1, qMalename: 1 },
    },
    createrole: { 1: { cardid: 11 }, 2: { cardid: 12 }, 3: { cardid: 13 } },
    card: Object.fromEntries(
      [11, 12, 13, 14, 15].map((id) => [id, { name: `card ${id}`, image: id, changeway: [id, [14, 15]] }]),
    ),
  })
  openViews()
  zqx.CodeBase.loadErrCnData()
  // Tips and the real-name pop end in one list, so a test checks the words and their order,
  // whichever way they were told. A tip without text still leaves an entry.
  zqx.ViewMgr.showTips = (text) => void told.push(text ?? '')
  zqx.ViewMgr.showRealNamePop = (data) => void told.push((data as { str: string }).str)
  zqx.ResMgr.load = () => {}
  // Gives a function for whatever name is read, so no method has to be listed. It must not be
  // awaited: `then` is answered like the rest and would never call back. A test that needs a
  // result passes its own stub.
  const silent = new Proxy({}, { get: () => () => undefined })
  useManagers({
    SoundMgr: silent,
    SdkMgr: silent,
    EntityMgr: silent,
    Http: { getText: async () => {} },
    LoginMgr: {},
    Game: { prepareEntering() {}, canTouch() {}, delayCanTouch() {} },
    TimeMgr: { _checkGameTimeLimit: () => true, getServTimes: () => now },
    Net: {
      // Nothing answers a request. A test that needs the response dispatches it on `NewStore`
      // itself.
      request: (...request: unknown[]) => void asked.push(request),
    } as never,
  })
})

afterEach(() => {
  stage.scene.clear()
  frames(1)
  // The tick is kept in storage, so without this it would carry over into the next test.
  storage.remove('agreeAgreement')
})

/** Opens a view and gives its class with what the test needs of it. */
async function open<View>(name: string, data?: unknown): Promise<View & Component & { node: Node }> {
  // The view is there only after its layout has loaded, hence the wait before the three frames.
  // The cast to `View` isn't checked: a method that the class lacks fails when the test calls it.
  zqx.ViewMgr.showUI(layoutNamed(name), null, 0, data)
  const root = await loaded(() => zqx.ViewMgr.getUIByName(layoutNamed(name)))
  frames(3)
  return root.getComponent(name) as View & Component
}

/**
 * The `!` hides a wrong name from the compiler; the test then fails where the part is used.
 */
const partOf = (view: { node: Node }, name: string) => view.node.find((node) => node.name === name)!
const type = (view: { node: Node }, box: string, text: string) => {
  partOf(view, box).getComponent(EditBox)!.string = text
}
const textOf = (node: Node) => node.getComponent(Label)?.string

/** The texts in sight, from the back to the front. */
function seen(node: Node): string[] {
  // A hidden node ends the walk, so texts below it don't count even if their own nodes are active.
  // A node's own text comes before those of its children, and nodes without text leave no gap.
  if (!node.activeInHierarchy) return []
  return [textOf(node) ?? '', ...node.children.flatMap(seen)].filter(Boolean)
}

test('a login without its texts says that the game can’t be reached, and tries again', () => {
  useTables({})
  const alert: string[] = []
  const showNetworkAlert = () => void alert.push('shown')
  const hideNetworkAlert = () => void alert.push('gone')
  useManagers({ LoginMgr: { showNetworkAlert, hideNetworkAlert } })
  const answers = [false, true]
  // The first try fails and the second succeeds. A third would find the list empty and report
  // `undefined`.
  zqx.ResMgr.initConfigData = (done) => done(answers.shift()!)
  const ready = () => void alert.push('ready')
  const node = new Node()
  stage.scene.addChild(node)
  whenTextsAreThere(node.addComponent(Component), ready)
  expect(alert).toEqual(['shown'])
  // A little over two seconds at sixty frames each, within which the second try has to come.
  frames(130)
  expect(alert).toEqual(['shown', 'gone', 'ready'])
})

test('the alert about the network has words, also where the tables have none', () => {
  useTables({ err: {} })
  const alert = vi.spyOn(zqx.ViewMgr, 'showAlert').mockReturnValue()
  zqx.Game.hideReconnect = () => {}
  showNetworkAlert()
  hideNetworkAlert()
  // Named for the shorthand in the expectation below; within this test it hides the `describe` of
  // vitest.
  const describe = 'Network error,please refresh the page.'
  expect(alert).toHaveBeenCalledWith(expect.objectContaining({ describe }))
})

test('a login that nobody answers says so, until there is something to do', async () => {
  const alert: string[] = []
  const showNetworkAlert = () => void alert.push('shown')
  const hideNetworkAlert = () => void alert.push('gone')
  const LoginMgr = { showNetworkAlert, hideNetworkAlert, account: 'ann', selectServer: undefined }
  useManagers({ LoginMgr } as never)
  await open('login_sys')
  let views = 0
  // Reads `views` at each call, so the test can let a view appear later by changing the variable.
  zqx.ViewMgr.getShowUINum = () => views
  // Silence after 39 seconds and an alert after 49 put the limit between the two.
  frames(60 * 39)
  expect(alert).toEqual([])
  frames(60 * 10)
  expect(alert).toEqual(['shown'])
  views = 1
  frames(60 * 10)
  expect(alert).toEqual(['shown', 'gone'])
})

// The account is judged before the password: `anna5` without a password gives 37006, not 37007.
// Six plain characters are enough for an account, as `anna66` gets as far as the password, while
// `annaß66` is longer and still fails for its letter.
test.each([
  ['', '', 37004],
  ['', 'secret1', 37005],
  ['anna5', '', 37006],
  ['annaß66', 'secret1', 37006],
  ['anna66', '', 37007],
  ['anna66', '12345', 37008],
])('the account %o with the password %o is refused', async (account, password, err) => {
  settings.OpenRealName = true
  const pop = await open<{ didClickLoginBtn(): void }>('login_account_pop')
  type(pop, 'editAccount', account)
  type(pop, 'editPassword', password)
  pop.didClickLoginBtn()
  // Switched off before the expectation, so a failure there doesn't leave it on for the next test.
  settings.OpenRealName = false
  expect(told).toEqual([`err ${err}`])
})

test('the space that a phone writes behind a word is no part of the account', async () => {
  const pop = await open<{ didClickLoginBtn(): void }>('login_account_pop')
  // No password is typed: the account is taken over without one here, since this test doesn't
  // switch `OpenRealName` on.
  type(pop, 'editAccount', 'anna ')
  pop.didClickLoginBtn()
  expect(zqx.LoginMgr.account).toBe('anna')
})

// An `old` of 4 is an adult; below that, `GameTime` decides, in seconds. 60 lets the player in and
// is told as 01分00秒, -1 and 86400 let in without a word, and 0 keeps the player out.
test.each([
  ['an adult', { old: 4 }, true, []],
  ['a minor with time left', { old: 2, GameTime: 60 }, true, [expect.stringContaining('01分00秒')]],
  ['a minor without a daily limit', { old: 2, GameTime: -1 }, true, []],
  ['a minor who may play all day', { old: 2, GameTime: 86400 }, true, []],
  ['a minor without time', { old: 2, GameTime: 0 }, false, [lang.RealNameTips[21]! + lang.RealNameTips[24]]],
  [
    'no English minor without time',
    { old: 2, GameTime: 0, language: 1 },
    false,
    ['You may play for 1.5 hours today. Your time for today is used up. Please take a rest.'],
  ],
  ['nobody, when the service refuses', { msg: 'no such card' }, false, ['no such card']],
  ['nobody, when the request fails', undefined, false, ['err 37021']],
])('a registration lets in %s', async (_, player, enters, says) => {
  settings.OpenRealName = true
  const given: { old?: number; GameTime?: number; msg?: string; language?: number } = player ?? {}
  // Index 0 holds the texts that apply unless a row names a language; the English row takes index
  // 1. Its 1.5 hours come from the `TimeLength` set below.
  lang.RealNameTips = realNameTips[given.language ?? 0]!
  const requestRealNameRegister = ({ callfunc }: Registration) => {
    const { old = 0, GameTime = 0, msg } = given
    // Written before `callfunc` runs, so the limit is in place when the view decides. An adult has
    // none.
    globals.GameLimit = old < 4 ? ({ Age: old, GameTime, TimeLength: 1.5 } as typeof globals.GameLimit) : null
    // A row without a player passes `undefined`, as a failed request would, and a row with `msg`
    // passes a `result` of false. What the callback returns has to agree with whether the player
    // gets in.
    expect(callfunc(player && ({ result: !msg, msg } as never))).toBe(enters)
  }
  useManagers({ LoginMgr: { requestRealNameRegister } } as never)
  const pop = await open<{ didClickLoginBtn(): void }>('login_account_pop')
  type(pop, 'editAccount', 'anna66')
  type(pop, 'editPassword', 'secret1')
  pop.didClickLoginBtn()
  settings.OpenRealName = false
  globals.GameLimit = null
  expect(told).toEqual(says)
  // `isUIExit` gives `undefined` once the pop has closed, which it may do only for a player who is
  // let in.
  expect(zqx.ViewMgr.isUIExit('login_account_pop') === undefined).toBe(enters)
})

interface RoleCreate {
  didClickManBtn(): void
  didClickWoManBtn(): void
  randomBtnClick(): void
  didClickCreateRoleBtn(): void
}

// A Chinese character weighs more than a Latin one: seven Latin characters pass and eight don't,
// while two Chinese ones pass and three don't. Too long, empty, too short and containing a space
// have an error each.
test.each([
  ['Seven77', undefined],
  ['小满', undefined],
  ['Eight888', 37024],
  ['三个字', 37024],
  ['', 37030],
  ['A', 37025],
  ['a b', 37027],
])('the name %o of a trainer', async (name, err) => {
  // Accepts whatever text it is given, so the refusals in the table come from the view's own
  // checks.
  const checkComments = (_text: string, _channel: number, _type: number, answer: (a: object) => void) =>
    answer({ result: true })
  useManagers({ SdkMgr: { checkComments, wxReportPerformance() {} } } as never)
  const view = await open<RoleCreate>('role_create')
  view.didClickWoManBtn()
  type(view, 'editName', name)
  view.didClickCreateRoleBtn()
  expect(told).toEqual(err ? [`err ${err}`] : [])
  // A refused name must not reach the server. The 2 is the sex that the woman's button sets.
  expect(asked).toEqual(err ? [] : [[Login.MsgCreateRoleReq, { name, sex: 2 }]])
})

it('a trainer keeps the name when the sex changes, and hears why a name is refused', async () => {
  const view = await open<RoleCreate>('role_create')
  view.didClickManBtn()
  view.randomBtnClick()
  view.didClickWoManBtn()
  const name = () => partOf(view, 'editName').getComponent(EditBox)!.string
  // The name was drawn for a man and stays when the woman's button is pressed; only the next draw
  // gives Ann.
  expect(name()).toBe('Bob')
  view.randomBtnClick()
  expect(name()).toBe('Ann')
  // The server's two refusals have different texts: 0 gives 37028 and -1 gives 37029.
  for (const msg of [0, -1]) zqx.NewStore.dispatchEvent('MsgCreateRoleRsp', { msg })
  expect(told).toEqual(['err 37028', 'err 37029'])
})

// The choice of a server

const server = (id: number, state = -1): Server => ({ id, servid: id, name: `World ${id}`, url: '', state })

/**
 * Builds servers with ids from 1 to `count`, so the server with a given id lies at index `id - 1`.
 * `recent` holds the ids that the old-server list returns, in that order, and `known` the ids that
 * the player has entered. All of them have state -2, which counts as full.
 */
function useServers(count: number, recent: number[] = [], known: number[] = []) {
  const serverlist = Array.from({ length: count }, (_, i) => server(i + 1, -2))
  const LoginMgr = {
    serverInfo: { serverlist },
    getOldServerList: () => recent.map((id) => serverlist[id - 1]!),
    selectServer: serverlist[0],
    // Writes to the object that `useServers` returns, so a test can read the choice from it. A
    // call without a server leaves the choice as it was.
    setSelectServer(chosen?: Server) {
      if (chosen) LoginMgr.selectServer = chosen
    },
    _enterList: known,
  }
  useManagers({ LoginMgr } as never)
  return LoginMgr
}

it('servers lie in tabs of twenty, and those with a role of the player come first', async () => {
  useServers(45)
  const fresh = await open('login_sever_pop')
  frames(20)
  const tabs = seen(partOf(fresh, 'svRange'))
  // The 45 servers fill two tabs and part of a third, which is still named up to 60. The first tab
  // lists its servers from the highest id down, so `World 20` is on top.
  expect(tabs).toEqual(['1-20', '21-40', '41-60', 'err 37014'])
  expect(seen(partOf(fresh, 'ndSeverScroll'))[0]).toBe('World 20')
  zqx.ViewMgr.closeUI('login_sever_pop')
  frames(1)
  useServers(45, [30, 2])
  const known = await open('login_sever_pop')
  frames(20)
  expect(seen(partOf(known, 'ndSeverScroll'))).toEqual(['World 30', 'World 2'])
})

// Server 1 is selected at the start, so a chosen id of 1 means that the tap on server 3 changed
// nothing.
test.each([
  ['a stranger', 3, [], 1],
  ['a player of that server', 3, [3], 3],
  ['anybody, when it is the newest', 45, [], 45],
])('a full server can be chosen by %s', async (_, id, known, chosen) => {
  const LoginMgr = useServers(45, [], known)
  const pop = await open<{ didClickSeverBtn(server: Server): void }>('login_sever_pop')
  pop.didClickSeverBtn(LoginMgr.serverInfo.serverlist[id - 1]!)
  expect(LoginMgr.selectServer!.id).toBe(chosen)
  expect(told).toEqual(chosen === id ? [] : ['err 37055'])
  // The pop closes in all three cases, also when the choice was refused.
  expect(zqx.ViewMgr.isUIExit('login_sever_pop')).toBeUndefined()
})

// The login screen

interface LoginScreen {
  setAgreementToggle(json: object): void
  didClickCloseBtn(): boolean
}

// A notice without `toggleTips` must still tell the player something, whatever the words.
it.each([
  ['read it', 'read it'],
  [undefined, expect.stringMatching(/./)],
])('nobody enters who has not ticked the agreement (%s), and the tick is kept', async (toggleTips, says) => {
  // `enterGame` would let the player in, so the first `false` can only come from the missing tick.
  useManagers({ LoginMgr: { enterGame: () => true } } as never)
  const screen = await open<LoginScreen>('login_sys')
  screen.setAgreementToggle({ toggle: 1, toggleTips, notice: {} })
  expect([screen.didClickCloseBtn(), told]).toEqual([false, [says]])
  // Setting the box in code stands for the tap's effect on it; the handler is then called by hand
  // to store the tick.
  partOf(screen, 'togAgreement').getComponent(Toggle)!.isChecked = true
  partOf(screen, 'ndAgreement').getComponent(login_toggle_unit)!.clickTogAgreement()
  expect([screen.didClickCloseBtn(), storage.get('agreeAgreement')]).toEqual([true, '1'])
})

it('a server opens while the player looks at it', async () => {
  // A `state` above zero is here the time at which the server opens: 1005, with the clock at 1000.
  // The spread below copies the outer object but shares `selectServer`, so the change of state can
  // be read here.
  const LoginMgr = { selectServer: server(7, now + 5), requestPlateNumber() {}, requestaAssociation() {} }
  useManagers({ LoginMgr: { ...LoginMgr, startCheckLogin() {}, _selectNewServer() {} } } as never)
  globals.GameInit = true
  const screen = await open('login_sys')
  expect(seen(partOf(screen, 'ndServer'))).toContain('World 7')
  expect(LoginMgr.selectServer.state).toBe(now + 5)
  // The clock reaches 1005 exactly, and that already counts as open: the state becomes -3.
  now += 5
  frames(2)
  globals.GameInit = false
  expect(LoginMgr.selectServer.state).toBe(-3)
})

it.each([
  ['names the account that a link leads to, when another one played here last', true],
  ['names no account otherwise', false],
])('the login screen %s', async (_, isStranger) => {
  const asking = {
    requestPlateNumber() {},
    requestaAssociation() {},
    startCheckLogin() {},
    _selectNewServer() {},
  }
  useManagers({ LoginMgr: { ...asking, selectServer: server(7), account: 'mallory', isStranger } } as never)
  globals.GameInit = true
  const screen = await open('login_sys')
  // Switched off before the expectation, so that a failure doesn't start the game in later tests.
  globals.GameInit = false
  expect(seen(screen.node).some((line) => line.includes('mallory'))).toBe(isStranger)
})

describe('a player who is to enter unasked', () => {
  const ENTER = 'Enter'
  const isAsked = (screen: { node: Node }) => partOf(screen, 'ndLoginBtn').activeInHierarchy

  // Brings a player with `entersUnasked` to the login screen and runs it in two stretches of three
  // frames. The agreement comes before the first stretch when `unticked`, and between the two when
  // `late`. `meanwhile` is a copy of the entries made by the end of the first stretch.
  async function arrive(may: { enter: boolean; agreement?: 'late' | 'unticked' }) {
    const entered: string[] = []
    const LoginMgr = {
      entersUnasked: true,
      selectServer: server(7),
      // `push` returns the new length, which is above zero, so the call is recorded and the result
      // is `may.enter`.
      enterGame: () => entered.push(ENTER) > 0 && may.enter,
      requestPlateNumber() {},
      requestaAssociation() {},
      startCheckLogin() {},
      _selectNewServer() {},
    }
    let awaited = may.agreement === 'late'
    // Reads `awaited` at each call: the screen has to hold back while this is true, even though no
    // box has been set yet.
    const SdkMgr = { awaitsAgreement: () => awaited, reportLoader() {}, wxReportPerformance() {} }
    useManagers({ LoginMgr, SdkMgr } as never)
    const screen = await open<LoginScreen & { backToSelect(): void }>('login_sys')
    const tickBox = { toggle: 1, toggleTips: 'read it', notice: {} }
    if (may.agreement === 'unticked') screen.setAgreementToggle(tickBox)
    globals.GameInit = true
    frames(3)
    const meanwhile = [...entered]
    if (may.agreement === 'late') screen.setAgreementToggle(tickBox)
    awaited = false
    frames(3)
    globals.GameInit = false
    return { screen, entered, meanwhile }
  }

  it('goes in, and has the choice when that fails', async () => {
    const { screen, entered } = await arrive({ enter: true })
    // One entry after six frames: the screen must not try again in each frame.
    expect([entered, isAsked(screen)]).toEqual([[ENTER], false])
    screen.backToSelect()
    expect(isAsked(screen)).toBe(true)
  })

  it('has the choice when the server takes nobody', async () => {
    const { screen, entered } = await arrive({ enter: false })
    expect([entered, isAsked(screen)]).toEqual([[ENTER], true])
  })

  // For `late`, the empty `meanwhile` shows that nobody slipped in before the box arrived. In both
  // cases the player gets the button and the reason.
  it.each(['unticked', 'late'] as const)('agrees first, when the box is %s', async (agreement) => {
    const { screen, entered, meanwhile } = await arrive({ enter: true, agreement })
    expect([entered, meanwhile, isAsked(screen), told]).toEqual([[], [], true, ['read it']])
  })
})

// The first creature

it('the balls turn round, and the server gives the chosen creature', async () => {
  const view = await open<{ didClickBtn(event: unknown, ball: string): void; didClickGet(): void }>(
    'select_partner_sys',
  )
  // Looked up anew for each tap, because the balls change places and another one is then on the
  // right.
  const rightBall = () => ['1', '2', '3'].find((ball) => partOf(view, `ball${ball}`).x > 100)!
  const chosen = () => textOf(partOf(view, 'name'))
  const first = chosen()
  const names = new Set<string | undefined>()
  for (let turn = 0; turn < 3; turn++) {
    view.didClickBtn(undefined, rightBall())
    names.add(chosen())
    // Gives the turn time to finish. A tap during it is ignored, as the second tap further down
    // shows. After three turns the first creature is back.
    frames(30)
  }
  expect([names.size, chosen()]).toEqual([3, first])

  view.didClickBtn(undefined, rightBall())
  const next = chosen()
  view.didClickBtn(undefined, rightBall())
  expect(chosen(), 'a second tap too soon').toBe(next)

  // The name ends in the number of the choice: `card 12` gives 2.
  const index = Number(next!.at(-1))
  view.didClickGet()
  frames(30)
  // Once the creature has been asked for, neither another ball nor another press may change the
  // choice or ask again. The two guide requests follow the server's response.
  view.didClickBtn(undefined, rightBall())
  view.didClickGet()
  zqx.NewStore.dispatchEvent('MsgGuideAddCardRsp', {})
  expect(asked).toEqual([
    [Setting.MsgGuideAddCardReq, { id: 2, index }],
    [Setting.MsgAddGuideReq, { id: 1 }],
    [Setting.MsgAddGuideReq, { id: 2 }],
  ])
  expect(globals.selectId).toBe(index)
})
