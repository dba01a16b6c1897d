import { afterAll, beforeAll, expect, test } from 'vitest'
import { createRole, roleOf } from '../../sandbox/features/role/role'
import { playerOf } from '../../sandbox/player'
import { type Line, logIn, startWorld } from '../sandbox/client'

let world: Awaited<ReturnType<typeof startWorld>>

beforeAll(async () => {
  world = await startWorld()
})
afterAll(() => world.stop())

async function trainer(account: string, aid = 0): Promise<{ line: Line; roleId: number }> {
  const player = playerOf(account)
  createRole(player, account, 1)
  Object.assign(roleOf(player), { aid })
  return { line: await logIn(world.host, account), roleId: roleOf(player).roleId }
}

/** The next line of the world's talk that is the one asked for. */
async function hear(line: Line, fits: (roleId: number, text: string) => boolean) {
  for (;;) {
    const { msgList } = await line.hear('Chat.MsgWorldChatUpdate')
    const found = msgList.find(({ msg }) => fits(msg.roleId, msg.str[0]!))
    if (found) return found
  }
}

test('the world hears a trainer, answers in his language, and tells those who come later', async () => {
  const ann = await trainer('Ann')
  const ben = await trainer('Ben')
  ann.line.send('Chat.MsgSendWorldChatReq', { channel: 1, msg: 'Mirabel, thank you' })
  await hear(ben.line, (roleId, text) => roleId === ann.roleId && text === 'Mirabel, thank you')
  await hear(ann.line, (_, text) => /any time|welcome/i.test(text))
  const { line } = await trainer('Cleo')
  const { msgList } = await line.hear('Chat.MsgLoginWorldChat')
  expect(msgList.map(({ msg }) => msg.str[0])).toContain('Mirabel, thank you')
})

test('a guild talks among itself, and two trainers between them', async () => {
  const dora = await trainer('Dora', 7)
  const emil = await trainer('Emil', 7)
  const fay = await trainer('Fay')
  for (const { line } of [dora, fay]) line.send('Chat.MsgSendAMReq', { msg: 'guild?' })
  expect((await emil.line.hear('Chat.MsgAMUpdate')).list).toMatchObject([
    { roleId: dora.roleId, msg: 'guild?' },
  ])
  await fay.line.hear('System.MsgError')

  fay.line.send('Chat.MsgSendPMReq', { roleId: dora.roleId, msg: 'psst' })
  for (const { line } of [fay, dora]) {
    expect(await line.hear('Chat.MsgPMUpdate')).toMatchObject({ roleId: fay.roleId, msg: 'psst' })
  }
})
