import { expect, onTestFinished, test, vi } from 'vitest'
import { host } from '../../src/config'
import { hostCallbacks } from '../../src/mgrs/sdk_mgr/entry_points'
import { play, player, seconds, sees, tap } from '../play'

test.each([
  ['the player has read them', () => tap('OK')],
  ['the host has logged the player out', async () => hostCallbacks.onLogout()],
])('the host asks for the account only after the news of another login, when %s', async (_, end) => {
  await play('veteran', { offCamera: true })
  const login = vi.fn()
  host.login = login
  onTestFinished(() => {
    delete host.login
  })
  player.send('System.MsgError', { errorId: 7 })
  await sees(/another device/)
  await seconds(2)
  expect(login).not.toHaveBeenCalled()
  await end()
  await seconds(2)
  expect(login).toHaveBeenCalledOnce()
})
