import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { Node, stage } from '#engine'
import { BaseComponent } from '../../src/core/component/base_component'
import { Pending } from '../../src/core/component/pending'
import { Proto_MAP } from '../../src/protocol'
import { zqx } from '../../src/zqx'
import { end, Line, pass, play, start, told } from '../login/world'

class Shop extends BaseComponent {
  readonly buying = new Pending(this, 'MsgBuyMallItemRsp')
}

let shop: Shop

beforeEach(() => {
  for (const way of ['log', 'warn', 'error'] as const) vi.spyOn(console, way).mockImplementation(() => {})
  start()
  play()
  pass(0.3)
  tick()
  const node = new Node('shop')
  stage.scene.addChild(node)
  shop = node.addComponent(Shop)
})

afterEach(() => {
  stage.scene.clear()
  end()
  vi.restoreAllMocks()
})

const tick = () => Line.last.say('System.MsgTickRsp', { servtime: Math.floor(Date.now() / 1000) })
const refuse = () => Line.last.say('System.MsgError', { errorId: 8 })
const buy = () => shop.buying.ask(Proto_MAP.Mall.MsgBuyMallItemReq, { id: 1, count: 1 })
const askName = () => zqx.Net.request(Proto_MAP.Role.MsgChangeNameReq, { name: 'Ann' })
const ticks = () => Line.last.asked('System.MsgTickReq').length

it('an error ends the guard of the only request that lacks its answer', () => {
  zqx.Net.request(Proto_MAP.Mail.MsgMailListReq, { roleId: 7 })
  Line.last.say('Mail.MsgMailListRsp', {})
  buy()
  refuse()
  expect(shop.buying.waiting).toBe(false)
  buy()
  refuse()
  expect(shop.buying.waiting).toBe(false)
})

it('an error that may be another’s leaves the guard, until a later heartbeat is answered', () => {
  askName()
  pass(5)
  const before = ticks()
  buy()
  refuse()
  refuse()
  expect(ticks()).toBe(before + 1)
  tick()
  expect(buy()).toBe(false)
  tick()
  expect(shop.buying.waiting).toBe(false)
  expect(buy()).toBe(true)
})

it('an answer ends the guard in doubt, and a guard begun later has no part in it', () => {
  askName()
  buy()
  refuse()
  Line.last.say('Mall.MsgBuyMallItemRsp', { shop: { type: 1 } })
  expect(buy()).toBe(true)
  tick()
  pass(9)
  expect(shop.buying.waiting).toBe(true)
})

it('ten seconds after the error the guard ends without a heartbeat', () => {
  askName()
  buy()
  refuse()
  for (let i = 0; i < 3; i++) {
    pass(3)
    Line.last.say('MainPass.MsgMainPassLvUpdate', { passLv: i })
    expect(shop.buying.waiting).toBe(true)
  }
  pass(1.1)
  expect(shop.buying.waiting).toBe(false)
})

it.each([
  ['says nothing', false, []],
  ['is told once the player has touched the screen', true, [expect.stringContaining('tip')]],
])('an error after a new login, with a repeated request unanswered, %s', (_, touches, heard) => {
  zqx.Net.request(Proto_MAP.Mail.MsgGetAttachmentReq, { mailId: 5 })
  Line.last.end()
  pass(3)
  Line.last.open()
  Line.last.say('Login.MsgLoginRsp', { roleId: 7 })
  expect(Line.last.asked('Mail.MsgGetAttachmentReq')).toHaveLength(1)
  told.length = 0
  if (touches) zqx.Net.touched()
  refuse()
  expect(told).toEqual(heard)
})
