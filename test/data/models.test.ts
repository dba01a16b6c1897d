import { beforeEach, expect, it, vi } from 'vitest'
import { loop } from '#engine'
import { codeBase } from '../../src/mgrs/code_base'
import { DataMgr } from '../../src/mgrs/data_mgr'
import { ChatDatas, InitChatDatas } from '../../src/newReducers/chat_datas'
import { NewStore } from '../../src/newStore'
import { zqx } from '../../src/zqx'
import { texts, useManagers, useTables } from '../core/world'

const showTips = vi.fn()

beforeEach(() => {
  showTips.mockClear()
  useTables({ i18n: texts({ 1002662: 'closed' }) })
  useManagers({ CodeBase: codeBase, NewStore: new NewStore(), DataMgr: new DataMgr(), ViewMgr: { showTips } })
})

it('makes a model when it is first asked for, and another after the reset', () => {
  const bag = zqx.DataMgr.getDataInst('Bag')
  expect(zqx.DataMgr.getDataInst('Bag')).toBe(bag)
  zqx.DataMgr.clear()
  expect(zqx.DataMgr.getDataInst('Bag')).not.toBe(bag)
  expect([zqx.DataMgr.getDataInst('bag' as 'Bag'), zqx.DataMgr.getDataInst('constructor' as 'Bag')]).toEqual([
    undefined,
    undefined,
  ])
})

it('tells once of items that cannot be used, however many resets there were', () => {
  for (let login = 0; login < 3; login++) {
    zqx.DataMgr.clear()
    zqx.DataMgr.getDataInst('Bag').initData()
    zqx.DataMgr.getDataInst('Bag').initData()
  }
  const item = { id: 1, count: 1, equipdata: [], cultureAttr: [] }
  zqx.NewStore.dispatchEvent('MsgUseMapBagItemRsp', { result: false, list: [item, item], args: -1 })
  for (let frame = 0; frame < 5; frame++) loop.step(0.05)
  expect(showTips.mock.calls).toEqual([['closed'], ['closed']])
})

it('greets the player in the chat after each login', () => {
  for (let login = 0; login < 2; login++) {
    InitChatDatas()
    zqx.DataMgr.clear()
    expect(zqx.DataMgr.getDataInst('Chat').getChatData(0)).toEqual([{ isSys: true, msg: { txtId: 1001176 } }])
  }
  expect(ChatDatas[0]).toHaveLength(1)
})
