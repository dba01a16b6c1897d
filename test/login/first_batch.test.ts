import { expect, test } from 'vitest'
import { asked, play, relogin } from '../play'
import { wire } from '../play/session'

test('nothing goes ahead of the first batch', async () => {
  await play('new')
  await relogin()
  const names = wire.asked.map(({ name }) => name)
  expect(names[names.indexOf('Login.MsgLoginReq') + 1]).toBe('Role.MsgRoleDataReq')
  expect(asked('ZuvoMine.MsgMineGetListReq')).toHaveLength(1)
})
