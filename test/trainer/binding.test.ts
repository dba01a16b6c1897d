import { createHash } from 'node:crypto'
import { afterEach, expect, test, vi } from 'vitest'
import { EditBox } from '#engine'
import { changeRole, roleOf } from '../../sandbox/features/role/role'
import { DIAMONDS } from '../../sandbox/rewards'
import { md5 } from '../../src/lib/md5'
import { withoutSecrets } from '../../src/mgrs/traffic_log'
import { zqx } from '../../src/zqx'
import { lit, turnTo } from '../activity/events'
import { has } from '../bag/trainer'
import {
  answer,
  asked,
  closeAll,
  inside,
  nodeOf,
  open,
  picture,
  play,
  player,
  reconnect,
  scrollTo,
  seconds,
  sees,
  show,
  spoil,
  spoilFetch,
  tap,
  tips,
  told,
  type,
  views,
} from '../play'
import { Socket } from '../play/socket'

const BIND = 'System.MsgBindMailReq'
const [ADDRESS, PASSWORD] = ['vera@valley.example', 'lantern']

const digest = (text: string) => createHash('md5').update(text).digest('hex')

async function submit(address = ADDRESS, password = PASSWORD, again = password) {
  await type('editMail', address)
  await type('editPassword', password)
  await type('editPasswordAgain', again)
  await tap('btnSure')
}

async function atTheForm() {
  await play('new')
  await show('bindmail_account_sys')
}

afterEach(() => {
  vi.restoreAllMocks()
})

test('the page puts its red point out; binding closes it, brings the gift and shows on the card', async () => {
  await play('veteran')
  await open(86)
  await scrollTo(inside('svBtns', 'Link account'))
  expect(lit('getBindRedPoint')).toBe(true)
  await turnTo('Link account')
  expect(lit('getBindRedPoint')).toBe(false)
  await picture('the gift')
  await tap('Link now')
  await picture('the form')
  const diamonds = has(DIAMONDS)
  spoil(BIND, 'late')
  await submit()
  await picture('filled in')
  expect(
    ['editPassword', 'editPasswordAgain'].map((box) => nodeOf(box).getComponent(EditBox)?.password),
  ).toEqual([true, true])
  await tap('btnSure')
  await told('Not so fast')
  await answer()
  await told('Account linked')
  expect(asked(BIND)).toEqual([{ accountName: ADDRESS, password: digest(PASSWORD) }])
  expect([has(DIAMONDS) - diamonds, views().filter((name) => /bindmail|actlist/.test(name))]).toEqual([
    200,
    [],
  ])
  await closeAll()
  await tap('spRoleHead')
  await sees(inside('record', ADDRESS))
  await picture('the card')
})

test('the next account on the device has not seen the gift yet', async () => {
  await play('veteran')
  await open(86)
  await turnTo('Link account')
  await play('veteran')
  await open(86)
  await scrollTo(inside('svBtns', 'Link account'))
  expect(lit('getBindRedPoint')).toBe(true)
})

test('what is wrong with address or password is told, and nothing is sent', async () => {
  await atTheForm()
  for (const [tip, ...typed] of [
    ['Enter your email address', ''],
    ['That isn’t a valid email address', 'a@b.c'],
    ['Enter the password twice', ADDRESS, PASSWORD, ''],
    ['That isn’t a valid email address', 'vera.valley.example'],
    ['The passwords don’t match', ADDRESS, PASSWORD, 'lanterns'],
    ['Passwords need at least 6 characters', ADDRESS, 'short'],
  ]) {
    await submit(...typed)
    await seconds(0.2)
    expect(tips().at(-1)).toBe(tip)
  }
  expect(asked(BIND)).toEqual([])
})

test('an address that can’t be checked is told, and the form can be sent again', async () => {
  await atTheForm()
  spoilFetch('checkEmail', { status: 500, times: 1 })
  await submit()
  await told(/^There’s no connection/)
  await tap('btnSure')
  expect(roleOf(player).bindname).toBe(ADDRESS)
})

test('an account that is bound already is refused, and the form can be sent again', async () => {
  await atTheForm()
  changeRole(player, { bindname: 'first@valley.example' })
  await submit()
  await told('This account is already linked')
  await tap('btnSure')
  expect([asked(BIND).length, roleOf(player).bindname]).toEqual([2, 'first@valley.example'])
})

test('an account that could not be linked is not told to be, and the form stays', async () => {
  await play('veteran')
  await open(86)
  await turnTo('Link account')
  await tap('Link now')
  spoil(BIND, 'unanswered')
  await submit()
  player.send('System.MsgBindMailRsp', { result: false })
  await told('Your account couldn’t be linked')
  expect(tips()).not.toContain('Account linked')
  await tap('btnSure')
  expect(asked(BIND)).toHaveLength(2)
})

test.each([
  ['wss://game.example/1', 1],
  ['ws://127.0.0.1:8080/1', 1],
  ['ws://[::1]/1', 1],
  ['ws://game.example/1', 0],
  ['ws://127.0.0.1.example/1', 0],
  ['ws://localhost@game.example/1', 0],
  ['ws://game.example/localhost#wss:', 0],
])('over %s the password goes out %i times', async (url, times) => {
  await atTheForm()
  Object.assign(Socket.last!, { url })
  await submit()
  if (!times) await told(/isn’t secure/)
  expect(asked(BIND)).toHaveLength(times)
})

test('a password that was lost on its way does not go out again by itself, and the form is free', async () => {
  await atTheForm()
  spoil(BIND, 'lost')
  await submit()
  await reconnect()
  expect([asked(BIND).length, roleOf(player).bindname || undefined]).toEqual([1, undefined])
  await tap('btnSure')
  expect(roleOf(player).bindname).toBe(ADDRESS)
})

test('the log of the traffic shows neither address nor password', () => {
  const traffic = [
    `https://host.example/?func=checkEmail&email=${encodeURIComponent(ADDRESS)}&v=1`,
    { accountName: ADDRESS, password: digest(PASSWORD) },
  ]
  expect(traffic.map(withoutSecrets)).toEqual([
    'https://host.example/?func=checkEmail&email=***&v=1',
    '{"accountName":"***","password":"***"}',
  ])
})

test('a check that fails can be repeated, and one that answers after the form has closed is dropped', async () => {
  await atTheForm()
  const asking = vi.spyOn(zqx.Http, 'getJson').mockResolvedValue()
  const checks = () => asking.mock.calls.map(([request]) => request)
  await submit()
  await tap('btnSure')
  expect(checks()).toHaveLength(1)
  checks()[0]!.fail?.(0)
  await tap('btnSure')
  await tap('ndCloseBtn')
  checks()[1]!.succ?.({ result: true })
  await seconds(1)
  expect(asked(BIND)).toEqual([])
})

test('the digest is right at the edges of its blocks, and of any letters', () => {
  const texts = ['', '密码 비밀번호 🏮', ...[55, 56, 63, 64, 200].map((length) => 'x'.repeat(length))]
  expect(texts.map(md5)).toEqual(texts.map(digest))
})
