import { afterEach, expect, test, vi } from 'vitest'
import { Button } from '../../src/core/component/button'
import { zqx } from '../../src/zqx'
import {
  answer,
  asked,
  closeAll,
  forget,
  inClient,
  nodeOf,
  play,
  reconnect,
  relogin,
  seconds,
  sees,
  seesNo,
  spoil,
  spoilFetch,
  tap,
  told,
  until,
} from '../play'

afterEach(() => {
  vi.unstubAllGlobals()
  vi.restoreAllMocks()
})

test('answers that take eight seconds keep nobody out, and the account is still known', async () => {
  const { account } = await play('new')
  spoilFetch('/api/', { late: 8 })
  await reconnect()
  await inClient((client) => client.SdkMgr.logout())
  await sees(account)
  await tap('Sign in')
  await until('ndLoginBtn', 20)
  await closeAll()
  forget()
  await tap('ndLoginBtn')
  await until(() => asked('Scene.MsgEnterSceneReq').length)
})

test('whoever is turned away at once may try again at once', async () => {
  await play('new')
  await inClient((client) => client.SdkMgr.logout())
  await tap('Sign in')
  await until('ndLoginBtn', 20)
  await closeAll()
  vi.stubGlobal('WebSocket', function DeadLine() {
    throw new Error('Nobody answers')
  })
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const enter = nodeOf('ndLoginBtn').getComponent(Button)!
  enter.clickDelay = 60
  await tap('ndLoginBtn')
  await told(/sign in again/)
  expect(enter.isCanClick()).toBe(true)
})

test('the activities ask for their state once their rows come, and meanwhile storm nobody', async () => {
  await play('new')
  const rows = 'GetActivityInfo'
  const fetching = vi.spyOn(globalThis, 'fetch')
  spoilFetch(rows, { status: 500 })
  await reconnect()
  forget()
  await seconds(60)
  const tries = fetching.mock.calls.filter(([address]) => `${address}`.includes(rows)).length
  expect(tries).toBeGreaterThan(5)
  expect(tries).toBeLessThan(25)
  expect(asked('Activity.MsgNewRechargeInfoReq')).toEqual([])
  spoilFetch(rows, {})
  await seconds(10)
  expect(asked('Activity.MsgNewRechargeInfoReq')).toHaveLength(1)
})

test.each([
  ['MainPass.MsgMainPassLvReq', 'lost', 'MainPass.MsgMainPassLvUpdate'],
  ['Budokan.MsgEnterBudokanReq', 'lost', 'Budokan.MsgEnterBudokanRsp'],
  ['Budokan.MsgEnterBudokanReq', 'refused', 'Budokan.MsgEnterBudokanRsp'],
] as const)(
  'the log names what the full loading bar waits for when %s was %s, and the player can try again',
  async (request, how, answer) => {
    await play('new')
    const warned = vi.spyOn(console, 'warn').mockImplementation(() => {})
    spoil(request, how)
    await expect(relogin()).rejects.toThrow('does not lead into the game')
    expect(warned.mock.calls.flat().join()).toContain(`waits for,${answer}`)
    await until(/Loading failed/, 20)
    await tap('OK')
    await until(() => zqx.Game._loadFinish, 10)
  },
)

test('whom a late answer keeps out gets in once it comes, also if loading is said to have failed', async () => {
  await play('new')
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  spoil('Budokan.MsgEnterBudokanReq', 'late')
  await expect(relogin()).rejects.toThrow('does not lead into the game')
  await until(/Loading failed/, 20)
  await answer()
  await until(() => zqx.Game._loadFinish, 10)
  await seesNo(/Loading failed/)
})
