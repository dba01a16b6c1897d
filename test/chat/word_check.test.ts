import { expect, test } from 'vitest'
import { EditBox } from '#engine'
import { changeRole } from '../../sandbox/features/role/role'
import {
  asked,
  nodeOf,
  open,
  play,
  player,
  seconds,
  sees,
  seesNo,
  spoilFetch,
  tap,
  told,
  type,
} from '../play'

/** The navigation service answers the word check with errors, or so many seconds late. */
const trouble = (late?: number) => spoilFetch('checkBlockWord', late ? { late } : { status: 500 })

const rich = {
  offCamera: true,
  prepare: (player: Parameters<typeof changeRole>[0]) => changeRole(player, { lv: 20, gold: 1000 }),
}

test.each([
  [
    'a new trainer sets out',
    'Login.MsgCreateRoleReq',
    'Set out',
    async () => {
      await play('nobody', { offCamera: true })
      await type('editName', 'Nico ')
    },
  ],
  [
    'a trainer is renamed',
    'Role.MsgChangeNameReq',
    'btnRename',
    async () => {
      await play('new', rich)
      await open(3)
      await type('editName', 'Nico')
    },
  ],
  [
    'a guild is founded',
    'Alliance.MsgNewAllianceReq',
    'Create',
    async () => {
      await play('new', rich)
      await tap('Guild')
      await tap('Create a guild')
      await type('boxName', 'Diggers')
    },
  ],
  [
    'a line is sent',
    'Chat.MsgSendWorldChatReq',
    'Send',
    async () => {
      await play('new', rich)
      await open(26)
      await type('chat_box', 'Hello there')
    },
  ],
] as const)('%s once the words can be checked, and once only', async (_, request, button, write) => {
  await write()
  trouble()
  await tap(button)
  await told(/couldn’t be checked/)
  spoilFetch('checkBlockWord', {})
  await seconds(5)
  trouble(7)
  await tap(button)
  await seconds(5.5)
  await sees('common_whirl_unit')
  await tap(button)
  await seconds(10)
  await seesNo('common_whirl_unit')
  expect(asked(request)).toHaveLength(1)
})

test('a line without a connection is told so', async () => {
  await play('new', rich)
  await open(26)
  await type('chat_box', 'Hello there')
  spoilFetch('', { status: 0 })
  await tap('Send')
  await told(/^There’s no connection/)
})

test('the empty field says from which level on the trainer can talk', async () => {
  await play('new')
  await open(26)
  const hint = () => nodeOf('chat_box').getComponent(EditBox)!.placeholder
  expect(hint()).toBe('Chat unlocks at level 15')
  changeRole(player, { lv: 15 })
  await seconds(0.5)
  expect(hint()).toBe('Type a message')
})
