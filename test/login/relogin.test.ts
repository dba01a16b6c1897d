import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { timers } from '#engine'
import { globals } from '../../src/global'
import { Proto_MAP } from '../../src/protocol'
import { zqx } from '../../src/zqx'
import { chooseAccount, end, enter, game, Line, navigation, pass, play, start, told, views } from './world'

beforeEach(() => {
  for (const way of ['log', 'warn', 'error'] as const) vi.spyOn(console, way).mockImplementation(() => {})
  vi.clearAllMocks()
  start()
})

afterEach(() => {
  end()
  vi.restoreAllMocks()
})

const ticks = () => Line.last.asked('System.MsgTickReq').length
const answer = () => Line.last.say('System.MsgTickRsp', { servtime: Math.floor(Date.now() / 1000) })

/** The page rests for ten minutes, then one long frame follows. */
function beAway(): void {
  vi.setSystemTime(Date.now() + 600_000)
  timers.tick(600)
}

/** The server takes the login again. */
function letIn(roleId = 7): void {
  Line.last.open()
  Line.last.say('Login.MsgLoginRsp', { roleId })
}

describe('the heartbeat', () => {
  it('goes out every five seconds while anything comes in', () => {
    play()
    for (let i = 0; i < 12; i++) {
      pass(5)
      Line.last.say('MainPass.MsgMainPassLvUpdate', { passLv: i })
    }
    expect(ticks()).toBeGreaterThanOrEqual(12)
    expect(told).toEqual([])
  })

  it('bears one silent interval, not two', () => {
    play()
    pass(6)
    answer()
    pass(5)
    expect(told).toEqual([])
    answer()
    pass(9)
    expect(told).toEqual([])
    pass(6)
    expect(told).toEqual(['waiting'])
    expect(Line.last.readyState).toBe(2)
  })

  it('asks once more when the player comes back', () => {
    play()
    pass(1)
    beAway()
    const before = ticks()
    answer()
    pass(6)
    expect(ticks()).toBe(before + 1)
    expect(told).toEqual([])
  })

  it('goes on when the server sets the clock back by an hour', () => {
    play()
    pass(1)
    vi.setSystemTime(Date.now() - 3600_000)
    answer()
    const before = ticks()
    pass(10)
    expect(ticks() - before).toBeGreaterThanOrEqual(2)
  })
})

describe('a lost connection', () => {
  it('comes back with a new token and with what was never answered', () => {
    play()
    zqx.Net.request(Proto_MAP.Mail.MsgGetAttachmentReq, { mailId: 5 })
    const reconnected = vi.fn()
    zqx.NewStore.addStateLister(reconnected, 'NetReconnected')
    const first = Line.last
    first.end()
    pass(3)
    expect(told).toEqual(['waiting'])
    expect(Line.last).not.toBe(first)

    letIn()
    expect(first.asked('Login.MsgLoginReq')[0]?.token).toBe('SECRET-ann-1')
    expect(Line.last.asked('Login.MsgLoginReq')).toMatchObject([{ token: 'SECRET-ann-2' }])
    expect(Line.last.asked('Role.MsgRoleDataReq')).toHaveLength(1)
    expect(Line.last.asked('Mail.MsgGetAttachmentReq')).toEqual([{ mailId: 5 }])
    expect(reconnected).toHaveBeenCalledOnce()
    expect(views).not.toContain('login_reconnect_pop')
    expect(game.enterGame).toHaveBeenCalledOnce()
  })

  it('comes back when the line has died without a word', () => {
    play()
    const dead = Line.last
    pass(20)
    expect(dead.readyState).toBe(2)
    expect(Line.last).not.toBe(dead)
    letIn()
    dead.end()
    pass(1)
    expect(told).toEqual(['waiting'])
    expect(Line.last.asked('Role.MsgRoleDataReq')).toHaveLength(1)
    expect(zqx.Net.sio).toBe(Line.last)
  })

  it.each([
    ['also when it was lost while the player was away', 0],
    ['also when the player was away after the loss', 3],
  ])('comes back %s', (_, seen) => {
    play()
    Line.last.end()
    pass(seen)
    beAway()
    pass(3)
    letIn()
    expect(told).toEqual(['waiting'])
    expect(views).not.toContain('login_reconnect_pop')
  })

  it.each([
    ['never opens', () => {}],
    ['opens and gives no answer', () => Line.last.open()],
  ])('comes back when the first new line %s', (_, react) => {
    play()
    Line.last.end()
    pass(3)
    const silent = Line.last
    react()
    pass(15)
    expect(Line.last).not.toBe(silent)
    letIn()
    pass(3)
    expect(told).toEqual(['waiting'])
    expect(zqx.Net.sio).toBe(Line.last)
  })

  it('comes back on a line where every answer takes eight seconds', () => {
    play()
    Line.last.end()
    navigation.hold = true
    pass(3)
    pass(5)
    for (const answer of navigation.held.splice(0)) answer()
    pass(0.5)
    const slow = Line.last
    pass(7.5)
    Line.last.open()
    pass(8)
    expect(Line.last).toBe(slow)
    Line.last.say('Login.MsgLoginRsp', { roleId: 7 })
    pass(3)
    expect(told).toEqual(['waiting'])
    expect(Line.last.asked('Role.MsgRoleDataReq')).toHaveLength(1)
  })

  it('is given up after thirty seconds, and tried with pauses until then', () => {
    play()
    Line.last.end()
    const before = Line.all.length
    for (let i = 0; i < 290; i++) {
      pass(0.1)
      if (Line.last.readyState === 0) Line.last.end()
    }
    expect(told).toEqual(['waiting'])
    const tries = Line.all.length - before
    expect(tries).toBeGreaterThan(5)
    expect(tries).toBeLessThan(16)

    pass(2)
    expect(told).toEqual(['waiting', 'given up'])
    const sockets = Line.all.length
    Line.last.end()
    pass(60)
    expect(told).toEqual(['waiting', 'given up'])
    expect(Line.all).toHaveLength(sockets)
  })

  it.each([
    ['is refused', () => Line.last.say('System.MsgError', { errorId: 1 })],
    ['gets no answer', () => {}],
  ])('is given up when the new login %s', (_, react) => {
    play()
    Line.last.end()
    pass(3)
    Line.last.open()
    react()
    pass(29)
    expect(told.filter((line) => !line.startsWith('tip'))).toEqual(['waiting', 'given up'])
  })

  it('has its full time again at the next loss', () => {
    play()
    Line.last.end()
    pass(3)
    letIn()
    for (let i = 0; i < 20; i++) {
      pass(5)
      answer()
    }
    told.length = 0
    Line.last.end()
    pass(3)
    expect(told).toEqual(['waiting'])
  })

  it('is tried again at once after the clock has stepped back', () => {
    play()
    Line.last.end()
    pass(3)
    letIn()
    vi.setSystemTime(Date.now() - 3600_000)
    const lost = Line.last
    lost.end()
    pass(3)
    expect(Line.last).not.toBe(lost)
  })

  it('comes back also when the navigation service is away for a moment', () => {
    play()
    const { answers } = navigation
    const login = answers['Auth/Login']!
    answers['Auth/Login'] = () => undefined
    Line.last.end()
    pass(4)
    expect(views).toContain('login_reconnect_pop')
    answers['Auth/Login'] = login
    pass(4)
    letIn()
    expect(told).toEqual(['waiting'])
    expect(Line.last.asked('Role.MsgRoleDataReq')).toHaveLength(1)
  })

  it('that never ends keeps nobody from logging in again', () => {
    play()
    game.reconnect()
    pass(3)
    chooseAccount('bob')
    expect(enter()).toBe(true)
    expect(Line.all).toHaveLength(2)
  })

  it('leaves a login that begins anew alone', () => {
    play()
    game.reconnect()
    Line.last.end()
    pass(1)
    const sockets = Line.all.length
    play(8)
    pass(4)
    expect(Line.all).toHaveLength(sockets + 1)
    expect(globals.RoleId).toBe(8)
    expect(told).toEqual([])
  })
})

describe('a loss while the role is made', () => {
  /** The connection ends before the answer; the server knows the role under `roleId` by then. */
  function loseAnswer(roleId: number): void {
    play(0)
    const { MsgCreateRoleReq, MsgCreateRoleRsp } = Proto_MAP.Login
    MsgCreateRoleReq.back = MsgCreateRoleRsp.id
    zqx.Net.request(MsgCreateRoleReq, { name: 'Ann', sex: 2 })
    Line.last.end()
    pass(3)
    letIn(roleId)
  }

  it('leads into the game when the server has made it', () => {
    loseAnswer(31)
    expect(game.enterGame).toHaveBeenCalledOnce()
    expect(views).not.toContain('role_create')
    expect(Line.last.asked('Login.MsgCreateRoleReq')).toEqual([])
    expect(globals.RoleId).toBe(31)
  })

  it('asks for it again when the server has not', () => {
    loseAnswer(0)
    expect(views).toContain('role_create')
    expect(Line.last.asked('Login.MsgCreateRoleReq')).toEqual([{ name: 'Ann', sex: 2 }])
  })
})
