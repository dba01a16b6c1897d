import { test } from 'vitest'
import { forgetPlayers } from '../../sandbox/player'
import { closeAll, inClient, picture, play, seconds, sees, spoil, tap, tapOutside, until } from '../play'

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

test('a tap beside the news of a broken network leaves the way on', async () => {
  await play('new')
  await inClient(({ LoginMgr }) => LoginMgr.showNetworkAlert())
  await tapOutside()
  await sees(/reload the page/, 'OK')
})
