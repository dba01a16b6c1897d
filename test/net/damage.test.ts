import { afterAll, expect, it, vi } from 'vitest'
import { codeBase } from '../../src/mgrs/code_base'
import { packBatch, packFrame } from '../../src/protocol'
import { zqx } from '../../src/zqx'
import { dice, peerTypes, someRecord } from '../protocol/peer'
import { idOf } from '../store/client'
import { message, startClient, startGameServer } from './game_server'

const FRAMES = 10_000
const roll = dice(11)

const serverTypes = peerTypes.filter(
  ({ name, fullName }) => !name.endsWith('Req') && idOf(fullName.slice(1) as never),
)

function someMessage() {
  const type = serverTypes[roll(serverTypes.length)]!
  return message(type.fullName.slice(1) as never, someRecord(type, roll) as never)
}

function damage(frame: Uint8Array) {
  const kind = roll(4)
  if (kind === 0) return frame
  if (kind === 1) return frame.subarray(0, roll(frame.length))
  for (let i = roll(4); i >= 0; i--) frame[roll(kind === 2 ? frame.length : 12)] = roll(256)
  return frame
}

afterAll(() => vi.restoreAllMocks())

it('lives through ten thousand frames with random damage', { timeout: 60_000 }, async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
  const errors = vi.spyOn(console, 'error').mockImplementation(() => {})
  const server = await startGameServer()
  const client = startClient()
  Object.assign(zqx, { CodeBase: codeBase })
  await client.connect(server.url)

  for (let i = 0; i < FRAMES; i++) {
    const frame = roll(5)
      ? packFrame(someMessage())
      : packBatch([someMessage(), someMessage(), someMessage()])
    server.sendBytes(roll(100) ? damage(frame) : 'a text')
  }
  server.send(message('MainPass.MsgMainPassLvUpdate', { passLv: 77 }))
  await vi.waitFor(() => expect(zqx.NewStore.getData('PassLv').passLv).toBe(77), { timeout: 50_000 })

  expect(client.options.message).toHaveBeenCalledTimes(FRAMES + 1)
  expect(client.options.fail).not.toHaveBeenCalled()
  const brokenReducers = errors.mock.calls.filter(([text]) => `${text}`.includes('could not change'))
  expect(brokenReducers).toEqual([])
  zqx.Net.close()
  server.stop()
})
