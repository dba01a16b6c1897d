import { expect, onTestFinished, test, vi } from 'vitest'
import { storage } from '#engine'
import { offered } from '../../sandbox/feature'
import { forgetPlayers } from '../../sandbox/player'
import { globals } from '../../src/global'
import { ProtoTool } from '../../src/protocol'
import {
  closeAll,
  expectError,
  inClient,
  inside,
  picture,
  play,
  seconds,
  sees,
  seesNo,
  spoil,
  tap,
  tapOutside,
  until,
} from '../play'

async function signIn() {
  await tap('Sign in')
  await until('ndLoginBtn')
  await closeAll()
}

test('who comes back to a server that has lost the trainer can make a new one', async () => {
  await play('veteran')
  forgetPlayers()
  await inClient(({ Net }) => Net.sio!.close())
  await until(/sign in again/)
  await tap('OK')
  await signIn()
  await tap('ndLoginBtn')
  await sees('Set out')
})

test('who has declined the agreement can read it, and be asked again', async () => {
  await play('new', { offCamera: true })
  storage.remove('agreement')
  globals.IsAgreement = false
  await inClient(({ SdkMgr }) => SdkMgr.logout())
  await tap('Decline')
  for (const [button, words] of [
    ['Agreement', /Be kind/],
    ['Privacy', /sends nothing/],
    ['12+', /aged 12/],
  ] as const) {
    await tap(button)
    await sees(words)
    await tap('ndCloseBtn')
  }
  await tap('Sign in')
  await tap('Agree')
  await signIn()
})

test('a server that was only chosen isn’t called the one played last', async () => {
  await play('new')
  await inClient(({ SdkMgr }) => SdkMgr.logout())
  await signIn()
  await tap('Change')
  await tap('Servers 1-20')
  await tap('Starfall')
  await tap('Change')
  await sees(inside('latelySever', 'Starfall'))
  await seesNo('Last played')
})

test('the notice board opens with what is not silent, also where its kind comes as a text', async () => {
  await play('new', { offCamera: true })
  const calls = offered('calls')
  const own = { ...calls }
  onTestFinished(() => void Object.assign(calls, own))
  const list = [
    { id: '1', title: 'Old news', type: '4' },
    { id: '2', title: 'Closed tonight', type: '1' },
  ]
  calls['Notice/getNoticeList'] = () => ({ data: list })
  await inClient(({ SdkMgr }) => SdkMgr.logout())
  await tap('Sign in')
  await until('login_GongG_pop')
  await sees('Closed tonight')
})

test('why a login was refused stays until it is read', async () => {
  await play('new')
  await inClient(({ SdkMgr }) => SdkMgr.logout())
  await signIn()
  spoil('Login.MsgLoginReq', 'refused')
  await tap('ndLoginBtn')
  await seconds(10)
  await sees('That isn’t possible right now')
  await picture('the reason')
  await tap('OK')
  await tap('ndLoginBtn')
  await until('Creatures')
})

test('who is refused after a lost line learns why at the end of all attempts', async () => {
  await play('new')
  spoil('Login.MsgLoginReq', 'refused')
  await inClient(({ Net }) => Net.sio!.close())
  for (let waited = 0; waited < 40; waited += 4) {
    await seconds(4)
    spoil('Login.MsgLoginReq', 'refused')
  }
  await sees(inside('login_reconnect_pop', 'That isn’t possible right now'))
  await picture('refused after a lost line')
  await tap('OK')
  await signIn()
  await tap('ndLoginBtn')
  await sees('That isn’t possible right now')
})

test('a tap beside the news of a broken network leaves the way on', async () => {
  await play('new', { offCamera: true })
  await inClient(({ LoginMgr }) => LoginMgr.showNetworkAlert())
  await tapOutside()
  await sees(/reload the page/, 'OK')
})

test('the page is loaded again only where it can be had', async () => {
  await play('new', { offCamera: true })
  const reload = vi.fn()
  let answer = async (_: RequestInit) => new Response(null, { status: 502 })
  vi.stubGlobal('location', { reload })
  vi.stubGlobal('fetch', (_: string, request: RequestInit) => answer(request))
  onTestFinished(() => void vi.unstubAllGlobals())
  await inClient(({ LoginMgr }) => LoginMgr.showNetworkAlert())
  await tap('OK')
  await sees(/reload the page/, 'OK')
  expect(reload).not.toHaveBeenCalled()
  answer = async () => new Response()
  await tap('OK')
  expect(reload).toHaveBeenCalledOnce()
  // So older browsers call the end of their patience.
  answer = () => Promise.reject(new DOMException('', 'AbortError'))
  await inClient(({ LoginMgr }) => LoginMgr.showNetworkAlert())
  await tap('OK')
  expect(reload).toHaveBeenCalledTimes(2)
  // The site wants its players to sign in anew, on another host.
  answer = async ({ redirect }) => {
    if (redirect !== 'manual') throw new TypeError('Failed to fetch')
    return new Response()
  }
  await inClient(({ LoginMgr }) => LoginMgr.showNetworkAlert())
  await tap('OK')
  expect(reload).toHaveBeenCalledTimes(3)
})

test('who can’t be let in for want of a script is asked to load the page again', async () => {
  await play('new')
  expectError('codecs')
  await inClient(({ SdkMgr }) => SdkMgr.logout())
  await signIn()
  const { codecs, loadCodecs } = ProtoTool
  onTestFinished(() => void Object.assign(ProtoTool, { codecs, loadCodecs }))
  Object.assign(ProtoTool, { codecs: undefined, loadCodecs: () => Promise.reject(new Error('Lost')) })
  await tap('ndLoginBtn')
  await seconds(8)
  await sees(/reload the page/)
})
