import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { host } from '../../src/config'
import { ChatDatas } from '../../src/newReducers/chat_datas'
import { Proto_MAP } from '../../src/protocol'
import { zqx } from '../../src/zqx'
import { message, startClient, startGameServer } from './game_server'

let server: Awaited<ReturnType<typeof startGameServer>>
let client: ReturnType<typeof startClient>

beforeEach(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
  vi.spyOn(console, 'error').mockImplementation(() => {})
  server = await startGameServer()
  client = startClient()
  await client.connect(server.url)
})

afterEach(() => {
  zqx.Net.close()
  server.stop()
  vi.restoreAllMocks()
})

const passLv = (lv: number) => message('MainPass.MsgMainPassLvUpdate', { passLv: lv })

it('sends a request, stores the answer and tells its listeners', async () => {
  const heard = vi.fn()
  zqx.NewStore.addStateLister(heard, 'MsgMailListRsp')
  zqx.Net.request(Proto_MAP.Mail.MsgMailListReq, { roleId: 2 ** 40 })
  await vi.waitFor(() => expect(server.frames).toEqual([[['Mail.MsgMailListReq', { roleId: 2 ** 40 }]]]))
  server.send(message('Mail.MsgMailListRsp', { list: [] }))
  await vi.waitFor(() => expect(heard).toHaveBeenCalledWith({ list: [] }))
  expect(zqx.NewStore.getData('mailInfo')).toEqual({ list: [] })
  expect(client.options.message).toHaveBeenCalledOnce()
})

it('delivers what is sound in a batch, whatever the rest does', async () => {
  zqx.NewStore.addStateLister(() => {
    throw new Error('a view broke')
  }, 'MsgMainPassLvUpdate')
  const heard: number[] = []
  zqx.NewStore.addStateLister(({ passLv }) => heard.push(passLv), 'MsgMainPassLvUpdate')
  const unknown = { ...passLv(9), id: 999999 }
  const unreadable = {
    ...message('System.MsgTickReq', { roleId: 1 }),
    id: message('Mail.MsgMailListRsp', {}).id,
  }
  server.sendBatch(passLv(1), unknown, unreadable, passLv(2))
  await vi.waitFor(() => expect(heard).toEqual([1, 2]))
})

it('asks again after a loss: everything first, then what was never answered, by rising id', async () => {
  const { net, store } = { net: zqx.Net, store: zqx.NewStore }
  const requestAllData = () => net.requestList([[Proto_MAP.Task.MsgTaskListReq, { roleid: 1 }]])
  Object.assign(zqx, { LoginMgr: { requestAllData }, ViewMgr: { cleanAllBroadcast: vi.fn() } })
  net.request(Proto_MAP.System.MsgTickReq, { roleId: 1 })
  net.request(Proto_MAP.Mail.MsgMailListReq, { roleId: 1 })
  net.request(Proto_MAP.Mail.MsgGetAttachmentReq, { mailId: 5 })
  await vi.waitFor(() => expect(server.frames).toHaveLength(3))
  server.send(message('Mail.MsgMailListRsp', {}))
  await vi.waitFor(() => expect(client.options.message).toHaveBeenCalled())

  server.cut()
  await vi.waitFor(() => expect(client.options.fail).toHaveBeenCalled())
  net.request(Proto_MAP.Role.MsgRoleDataReq, { roleId: 1 })
  net.request(Proto_MAP.Mail.MsgGetAttachmentReq, { mailId: 6 })
  net.request(Proto_MAP.Role.MsgChangeNameReq, { name: 'Ann' })

  await client.connect(server.url)
  server.frames.length = 0
  const reconnected = vi.fn()
  store.addStateLister(reconnected, 'NetReconnected')
  net.sendSaveProto()
  expect(reconnected).toHaveBeenCalledOnce()
  await vi.waitFor(() => expect(server.frames).toHaveLength(2))
  expect(server.frames).toEqual([
    [['Task.MsgTaskListReq', { roleid: 1 }]],
    [
      ['Role.MsgRoleDataReq', { roleId: 1 }],
      ['Mail.MsgGetAttachmentReq', { mailId: 6 }],
    ],
  ])
  Object.assign(zqx, { LoginMgr: undefined, ViewMgr: undefined })
})

/** What still goes out after a new login, once the server has heard so many requests. */
async function sentAgain(before = 1) {
  await vi.waitFor(() => expect(server.frames).toHaveLength(before))
  server.cut()
  await vi.waitFor(() => expect(client.options.fail).toHaveBeenCalled())
  await client.connect(server.url)
  server.frames.length = 0
  zqx.Net.sendSaveProto()
  zqx.Net.request(Proto_MAP.Friend.MsgSearchRoleReq, { roleName: 'end' })
  await vi.waitFor(() => expect(server.frames.flat().at(-1)?.[0]).toBe('Friend.MsgSearchRoleReq'))
  return server.frames.flat().slice(0, -1)
}

it('sends no request of one account for the next', async () => {
  zqx.Net.request(Proto_MAP.Mail.MsgGetAttachmentReq, { mailId: 5 })
  zqx.Net.clearSaveProto()
  expect(await sentAgain()).toEqual([])
})

it('repeats no login, though the map names its answer', async () => {
  const back = message('Login.MsgLoginRsp', { roleId: 1 }).id
  const login = { platform: 1, serverId: 1, accountId: 'ann', token: 'SECRET', platdata: '', subplat: '' }
  zqx.Net.request({ ...Proto_MAP.Login.MsgLoginReq, back }, login as never)
  expect(await sentAgain()).toEqual([])
})

it('repeats a question after an error, but nothing else that may have been refused', async () => {
  zqx.Net.request(Proto_MAP.Mail.MsgGetAttachmentReq, { mailId: 5 })
  zqx.Net.request(Proto_MAP.RankList.MsgGetRankListReq, { type: 3 })
  server.send(message('System.MsgError', { errorId: 3 }))
  await vi.waitFor(() => expect(client.options.message).toHaveBeenCalled())
  expect(await sentAgain(2)).toEqual([['RankList.MsgGetRankListReq', { type: 3 }]])
})

it('opens a new connection at once when the old one was given up while connecting', async () => {
  zqx.Net.close()
  expect(zqx.Net._nowClose).toBe(true)
  await vi.waitFor(() => expect(client.options.fail).toHaveBeenCalled())
  expect(zqx.Net._nowClose).toBe(false)

  client.options.fail.mockClear()
  client.options.succ.mockClear()
  zqx.Net.connect({ url: server.url, ...client.options })
  zqx.Net.close()
  expect(zqx.Net._nowClose).toBe(false)
  await client.connect(server.url)
  expect(client.options.succ).toHaveBeenCalledOnce()
  expect(client.options.fail).not.toHaveBeenCalled()
})

it('empties the chat on the first connection only', async () => {
  ChatDatas[0]!.push({ msg: {} })
  server.cut()
  await vi.waitFor(() => expect(client.options.fail).toHaveBeenCalled())
  await client.connect(server.url)
  expect(ChatDatas[0]).toHaveLength(1)
})

it('asks for the message-id map until it is there', () => {
  vi.useFakeTimers()
  const initJsonData = vi.fn()
  const initStore = vi.spyOn(zqx.NewStore, 'initStore')
  Object.assign(zqx, { ResMgr: { initJsonData } })
  const done = vi.fn()
  zqx.Net.registerAllProtoMap(done)
  vi.advanceTimersByTime(12_000)
  expect(initJsonData).toHaveBeenCalledTimes(3)
  for (const [answer] of initJsonData.mock.calls) answer({ protoMap: {} })
  vi.advanceTimersByTime(12_000)
  expect(initJsonData).toHaveBeenCalledTimes(3)
  expect(done).toHaveBeenCalledOnce()
  expect(initStore).toHaveBeenCalledOnce()
  vi.useRealTimers()
})

it('keeps secrets out of the log', async () => {
  host.NetProtoLogOnOff = true
  const login = { platform: 'web', serverId: 1, accountId: 'ann', token: 'SECRET', subplat: '' }
  zqx.Net.request(Proto_MAP.Login.MsgLoginReq, login)
  zqx.Net.request(Proto_MAP.System.MsgBindMailReq, { accountName: 'ann', password: 'SECRET' })
  host.NetProtoLogOnOff = undefined
  const lines = JSON.stringify(vi.mocked(console.log).mock.calls)
  expect(lines).toContain('ann')
  expect(lines).not.toContain('SECRET')
})
