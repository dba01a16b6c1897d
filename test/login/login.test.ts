import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { storage } from '#engine'
import { settings } from '../../src/config'
import { globals } from '../../src/global'
import { Proto_MAP } from '../../src/protocol'
import { zqx } from '../../src/zqx'
import {
  chooseAccount,
  end,
  enter,
  game,
  hostCalls,
  Line,
  navigation,
  pass,
  play,
  screen,
  server,
  start,
  told,
  views,
} from './world'

const logged: unknown[] = []

beforeEach(() => {
  logged.length = 0
  for (const way of ['log', 'warn', 'error', 'debug'] as const) {
    vi.spyOn(console, way).mockImplementation((...line) => void logged.push(...line))
  }
  vi.clearAllMocks()
  start()
})

afterEach(() => {
  expect(JSON.stringify(logged)).not.toContain('SECRET')
  end()
  vi.restoreAllMocks()
  for (const name of Object.keys(changed)) Reflect.deleteProperty(settings, name)
})

const changed: Partial<typeof settings> = {}
const set = (values: Partial<typeof settings>) => {
  Object.assign(changed, values)
  Object.assign(settings, values)
}

const servers = (...serverlist: ReturnType<typeof server>[]) => {
  const list = { result: true, white: 0, serverlist, accounlist: [] as object[] }
  navigation.answers['Auth/GetServer'] = () => list
  return list
}
const role = (serverid: number, lastlogin: number, lastlogout = lastlogin, roleid = 1) => ({
  serverid,
  roleid,
  lastlogin,
  lastlogout,
})

it('leads a new player from the account into the first scene', () => {
  servers(server(1), server(2))
  chooseAccount('ann')
  expect(zqx.LoginMgr.selectServer).toEqual(server(2))

  expect(enter()).toBe(true)
  expect(Line.last.url).toMatch(/game\/2$/)
  Line.last.open()
  expect(Line.last.asked('Login.MsgLoginReq')).toEqual([
    expect.objectContaining({ serverId: 2, accountId: 'ann', token: 'SECRET-ann-1', platdata: [''] }),
  ])

  Line.last.say('Login.MsgLoginRsp', { roleId: 0 })
  expect([...views]).toEqual(['role_create'])
  expect(game.ndLogin.active).toBe(false)
  Line.last.say('Login.MsgCreateRoleRsp', { msg: 0 })
  expect(game.enterGame).not.toHaveBeenCalled()
  Line.last.say('Login.MsgCreateRoleRsp', { msg: 31 })
  expect(game.enterGame).toHaveBeenCalledOnce()
  expect([...views]).toEqual(['loading_login_sys'])
  expect(globals).toMatchObject({ RoleId: 31, ServerId: 2, ServId: 102, FirstLogin: false, IsNewRole: true })
})

describe('the server that is offered', () => {
  const now = 1_700_000_000
  const day = 86400
  it.each([
    ['the newest open one to a new account', {}, [], [], 2],
    ['the one entered last', {}, [role(1, 50), role(2, 40)], [], 1],
    ['the newest after a long time away', { PlayerLoginTimeout: 7 }, [role(1, now - 8 * day)], [], 2],
    ['the last one within that time', { PlayerLoginTimeout: 7 }, [role(1, now - 6 * day)], [], 1],
    ['the newest to an account that never left', { PlayerLoginTimeout: 7 }, [role(1, now, 0)], [], 2],
    ['the one that opens last while none is open', {}, [], [server(5, now + 9), server(6, now + 99)], 6],
    ['the one whose time has just come', {}, [], [server(5), server(6, now)], 6],
    ['none of an empty list', {}, [], 'none', undefined],
    ['the newest when the known one is gone', {}, [role(9, 50)], [], 2],
  ] as const)('is %s', (_, wishes, roles, list, expected) => {
    set(wishes)
    const all = list === 'none' ? [] : list.length ? [...list] : [server(1), server(2), server(3, now + 60)]
    servers(...all).accounlist = [...roles]
    chooseAccount()
    expect(zqx.LoginMgr.selectServer?.id).toBe(expected)
    expect(zqx.LoginMgr.getOldServerList().map(({ id }) => id)).toEqual(
      roles.map(({ serverid }) => serverid).filter((id) => id < 9),
    )
  })

  it('stays what the player has chosen', () => {
    chooseAccount()
    zqx.LoginMgr.setSelectServer(zqx.LoginMgr.getSeverDataAtId(1))
    servers({ ...server(1), url: 'moved' }, server(2)).accounlist = [role(1, 50)]
    zqx.LoginMgr.requestToken()
    expect(zqx.LoginMgr.selectServer).toMatchObject({ id: 1, url: 'moved' })
    expect(zqx.LoginMgr.getOldServerList()).toEqual([zqx.LoginMgr.selectServer])
  })
})

describe('Enter', () => {
  const later = 1_700_090_000
  it.each([
    ['refuses a server that opens later', later, {}, 'alert', false],
    ['refuses a server under maintenance, also with a role there', -4, { home: true }, 'alert', false],
    ['refuses a full server', -2, {}, 'tip', false],
    ['lets a player into the full server of his role', -2, { home: true }, '', true],
    ['lets anybody into a full server where that is set', -2, { NotLimitEnter: true }, '', true],
    ['lets the staff in', -4, { white: 1 }, '', true],
    ['lets everybody into a new server', -3, {}, '', true],
    ['lets everybody into a server that has opened', 1_699_999_999, {}, '', true],
    ['lets everybody in whatever else the state is', 0, {}, '', true],
  ] as const)('%s', (_, state, wish, said, connects) => {
    const list = servers(server(1, state))
    if ('home' in wish) list.accounlist = [role(1, 50)]
    if ('white' in wish) list.white = 1
    if ('NotLimitEnter' in wish) set(wish)
    chooseAccount()
    expect(enter()).toBe(connects)
    expect(Line.all).toHaveLength(connects ? 1 : 0)
    expect(told.map((line) => line.split(' ')[0])).toEqual(said ? [said] : [])
  })

  it.each([
    ['the server cannot be reached', () => Line.last.end()],
    ['the server dies before it answers', () => [Line.last.open(), pass(3), Line.last.end()]],
    ['the server never answers', () => [Line.last.open(), pass(30)]],
    ['nothing at all happens', () => pass(30)],
    ['the server refuses', () => [Line.last.open(), Line.last.say('System.MsgError', { errorId: 1 })]],
    [
      'the server has not opened yet',
      () => {
        zqx.LoginMgr.selectServer!.state = later
        Line.last.open()
        Line.last.say('Login.MsgLoginRsp', { roleId: 0 })
      },
    ],
  ])('gives the choice back when %s', (_, fail) => {
    chooseAccount()
    enter()
    fail()
    pass(0.2)
    expect(screen.backToSelect).toHaveBeenCalledOnce()
    expect(views).not.toContain('loading_login_sys')
    expect(views).not.toContain('role_create')
    expect(told.length).toBe(1)
    expect(globals).toMatchObject({ FirstLogin: true, Loading: false })

    // and the player can try again
    if (Line.last.readyState === 2) Line.last.end()
    pass(60)
    expect(told.length).toBe(1)
    zqx.LoginMgr.selectServer!.state = -1
    enter()
    Line.last.open()
    Line.last.say('Login.MsgLoginRsp', { roleId: 7 })
    expect(game.enterGame).toHaveBeenCalledOnce()
    pass(1)
    expect(zqx.Net.sio).toBe(Line.last)
  })

  it('lets in who was refused once a new list says that the server is open, however fast he taps', () => {
    const list = servers(server(1, -4))
    chooseAccount()
    list.serverlist = [server(1)]
    navigation.hold = true
    const entered = ['before the token', 'before the list', 'then'].map(() => {
      const connects = enter()
      navigation.held.shift()?.()
      return connects
    })
    expect(entered).toEqual([false, false, true])
  })

  it('tells the host once of a new player, however often he is refused', () => {
    const registered = vi.spyOn(zqx.SdkMgr, 'reportRegister')
    servers(server(1, -4))
    chooseAccount()
    for (const _ of [1, 2]) enter()
    expect(registered).toHaveBeenCalledOnce()
    zqx.LoginMgr.clearAll()
    chooseAccount('ben')
    expect(registered).toHaveBeenCalledTimes(2)
  })

  it('waits for a new token after a refusal', () => {
    chooseAccount()
    enter()
    Line.last.open()
    navigation.hold = true
    Line.last.say('System.MsgError', { errorId: 1 })
    Line.last.end()
    enter()
    Line.last.open()
    expect(Line.last.asked('Login.MsgLoginReq')).toEqual([])
    navigation.hold = false
    for (const answer of navigation.held.splice(0)) answer()
    pass(0.2)
    expect(Line.last.asked('Login.MsgLoginReq')).toMatchObject([{ token: 'SECRET-ann-2' }])
  })

  it.each([
    ['a new account', { EnterNewServer: true }, [], true],
    ['a new account, once a run', { EnterNewServer: true, again: true }, [], false],
    [
      'an account that has seen a server, but has no trainer',
      { EnterNewServer: true },
      [role(9, 5, 5, 0)],
      true,
    ],
    ['who has a trainer', { EnterNewServer: true }, [role(1, 5)], false],
    [
      'who has one and was away for long',
      { EnterNewServer: true, PlayerLoginTimeout: 7 },
      [role(1, 5)],
      false,
    ],
    ['a new account, by the other setting too', { NewServerRole: true, again: true }, [], true],
    ['nobody unless it is set', {}, [], false],
  ] as const)(
    'needs no press of %s: %j',
    (_, { again = false, ...wishes }: object & { again?: boolean }, roles, unasked) => {
      set(wishes)
      servers(server(1), server(2)).accounlist = [...roles]
      zqx.LoginMgr.firstEnterGame = again
      chooseAccount()
      expect(zqx.LoginMgr.entersUnasked).toBe(unasked)
    },
  )
})

describe('the navigation service', () => {
  it.each([
    ['no answer', () => undefined],
    ['an answer without token', () => ({})],
    ['an empty answer', () => null],
  ])('gives %s: the player may load the page again', (_, answer) => {
    navigation.answers['Auth/Login'] = answer
    chooseAccount()
    expect(views).toContain('common_alert6_pop')
  })

  it('may send its numbers as texts', () => {
    const texts = (record: object) => JSON.parse(JSON.stringify(record).replace(/:(-?\d+)/g, ':"$1"'))
    navigation.answers['Auth/GetServer'] = () => ({
      result: true,
      serverlist: [server(9, -2), server(10, -4)].map(texts),
      accounlist: [role(9, 50), role(10, 400)].map(texts),
    })
    chooseAccount()
    expect(zqx.LoginMgr.selectServer).toEqual(server(10, -4))
    expect([enter(), told[0]]).toEqual([false, expect.stringContaining('alert')])
    zqx.LoginMgr.setSelectServer(zqx.LoginMgr.getSeverDataAtId(9))
    expect(enter()).toBe(true)
  })

  it.each([{ result: false }, { result: true, serverlist: [] }])(
    'hears after some seconds that %j is no server list, until there is one',
    (answer) => {
      navigation.answers['Auth/GetServer'] = () => answer
      chooseAccount()
      expect([zqx.LoginMgr.selectServer, told]).toEqual([undefined, []])
      pass(5)
      expect([...views, ...told]).toEqual(['common_alert6_pop', 'alert Reload'])
      servers(server(4))
      pass(5)
      expect([zqx.LoginMgr.selectServer?.id, ...views]).toEqual([4])
    },
  )
})

describe('another account', () => {
  const change = (uid: string) => {
    hostCalls.xqvSwitchAccountSuccess({ result: true, data: { uid, platform: 'p', exparam: 'x' } })
    pass(0.3)
  }

  it('gets its own token, and a late answer for the old one is dropped', () => {
    navigation.hold = true
    chooseAccount('ann')
    navigation.hold = false
    change('bob')
    for (const answer of navigation.held) answer()
    pass(0.3)
    enter()
    Line.last.open()
    const [login] = Line.last.asked('Login.MsgLoginReq')
    expect(login).toMatchObject({ accountId: 'bob', token: expect.stringContaining('SECRET-bob') })
  })

  it('ends a login under way', () => {
    chooseAccount('ann')
    enter()
    Line.last.open()
    change('bob')
    expect(views).not.toContain('loading_login_sys')
    expect(screen.swithAccount).toHaveBeenCalled()
    Line.last.end()
    pass(1)
    enter()
    Line.last.open()
    expect(Line.last.asked('Login.MsgLoginReq')).toMatchObject([{ accountId: 'bob' }])
  })

  it('leaves the game first', () => {
    play()
    change('bob')
    expect(game.ndLogin.active).toBe(true)
    expect(zqx.Net._nowClose).toBe(true)
    Line.last.end()
    pass(0.5)
    expect(zqx.LoginMgr).toMatchObject({ account: 'bob', token: expect.stringContaining('SECRET-bob') })
  })
})

describe('the saved login', () => {
  it('names the account again, without its token, until it ends or the player leaves', () => {
    set({ SaveAccount: true })
    chooseAccount('ann')
    const next = () => {
      start()
      return zqx.LoginMgr.getSaveAccount()
    }
    expect(next()).toEqual({ account: 'ann', expireTime: expect.any(Number) })
    vi.setSystemTime(Date.now() + 1e9)
    expect(zqx.LoginMgr.getSaveAccount()?.token).toBeUndefined()
    zqx.LoginMgr.clearAll()
    expect(next()).toBeUndefined()
  })
})

it('a minor’s login is not saved, an adult’s is', () => {
  set({ SaveAccount: true, OpenRealName: true, LOCAL_DEBUG: true })
  const saved = (old: number) => {
    storage.remove('authorInfo')
    navigation.answers['Notice/getValidationInfo'] = () => ({ result: true, data: { accid: 'kim', old } })
    zqx.LoginMgr.clearAll()
    zqx.LoginMgr.requestRealNameRegister({ account: 'kim', password: 'SECRET', callfunc: () => true })
    zqx.LoginMgr.startCheckLogin()
    pass(0.3)
    expect(zqx.LoginMgr.selectServer).toBeDefined()
    return storage.get('authorInfo')
  }
  expect([saved(2), saved(4)]).toEqual([null, expect.stringContaining('kim')])
})

describe('who played last', () => {
  const reload = () => {
    start()
    zqx.LoginMgr.startCheckLogin()
    pass(0.3)
  }
  afterEach(() => {
    for (const key of ['authorInfo', 'lastAccount']) storage.remove(key)
  })

  it.each([
    ['also after a reload, where accounts are saved', true, 'ann'],
    ['only until a reload, where they are not', false, undefined],
  ])('is offered to the player again, %s', (_, SaveAccount, later) => {
    set({ SaveAccount })
    play()
    game.reconnect()
    expect(zqx.LoginMgr).toMatchObject({ account: undefined, savedAccount: 'ann' })
    for (let time = 0; time < 2; time++) {
      reload()
      expect([...views]).toEqual(['login_account_pop'])
      expect(zqx.LoginMgr.savedAccount).toBe(later)
    }
  })

  it('stays remembered when a link leads to another account', () => {
    set({ SaveAccount: true })
    play()
    vi.stubGlobal('location', { search: '?uid=mallory', href: '' })
    reload()
    expect(zqx.LoginMgr).toMatchObject({ account: 'mallory', isStranger: true })
    enter()
    Line.last.open()
    Line.last.say('Login.MsgLoginRsp', { roleId: 8 })
    game.reconnect()
    vi.stubGlobal('location', { search: '', href: '' })
    reload()
    expect(zqx.LoginMgr).toMatchObject({ account: 'ann', isStranger: false })
    vi.stubGlobal('location', { search: '?uid=ann', href: '' })
    reload()
    expect(zqx.LoginMgr).toMatchObject({ account: 'ann', isStranger: false })
  })
})

describe('the first requests', () => {
  it('go out in one frame, without those of activities and closed buttons', () => {
    play(7)
    const open = new Set([5])
    const role = { getButtonOpenOrClose: (id: number) => open.has(id) }
    Object.assign(zqx, { DataMgr: { getDataInst: () => role } })
    Object.assign(Proto_MAP.Mail.MsgMailListReq, { btnId: 5 })
    Object.assign(Proto_MAP.PetHouse.MsgPetHouseDataReq, { btnId: 6 })
    Line.last.heard.length = 0
    zqx.LoginMgr.requestAllData()

    const asked = Line.last.heard.map(({ name }) => name)
    expect(asked).toHaveLength(49)
    expect(asked.filter((name) => name.startsWith('Activity.'))).toEqual(['Activity.MsgActListReq'])
    expect(asked).not.toContain('PetHouse.MsgPetHouseDataReq')
    expect(Line.last.asked('Count.MsgAllCountReq')).toEqual([{ roleid: 7 }])
    expect(globals.ActProtoDatas).toHaveLength(51)
    expect(globals.reqProtoIds).toEqual({ 5: true })
    expect(zqx.Net.online).toBe(true)
  })

  it('have gone out only if the line still stands once the tables are there', () => {
    play(7)
    Line.last.end()
    zqx.LoginMgr.requestAllData()
    expect(zqx.Net.online).toBe(false)
  })
})
