import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { globals } from '../../src/global'
import type { NewStore } from '../../src/newStore'
import { Proto_MAP } from '../../src/protocol'
import { zqx } from '../../src/zqx'
import { idOf, newStore, say } from './client'

let store: NewStore
beforeEach(() => {
  store = newStore()
})
afterEach(() => vi.restoreAllMocks())

const stage = (passLv: number) => say('MainPass.MsgMainPassLvUpdate', { passLv })

it('has the new state before the first listener hears of it', () => {
  const heard = vi.fn(() => expect(store.getData('PassLv').passLv).toBe(7))
  store.addStateLister(heard, 'MsgMainPassLvUpdate')
  stage(7)()
  expect(heard).toHaveBeenCalledWith({ passLv: 7 })
  expect(store.getData('PassLv')).toBe(store.getData('PassLv'))
})

it('reads nothing as an empty record that belongs to nobody', () => {
  Object.assign(store.getData('PassLv'), { passLv: 3 })
  expect(store.getData('PassLv')).toEqual({})
})

it('calls listeners in their order, whoever comes, goes or fails meanwhile', () => {
  const errors = vi.spyOn(console, 'error').mockImplementation(() => {})
  const heard: string[] = []
  const listen = (name: string, act = () => {}) =>
    store.addStateLister(() => {
      heard.push(name)
      act()
    }, 'NetReconnected')
  listen('first', () => {
    store.removeStateLister(second)
    if (heard.length === 1) listen('late')
    throw new Error('a view broke')
  })
  const second = listen('second')
  listen('third')
  store.dispatchEvent('NetReconnected')
  expect(heard).toEqual(['first', 'third'])
  store.triggerDesignListener('NetReconnected')
  expect(heard).toEqual(['first', 'third', 'first', 'third', 'late'])
  expect(errors).toHaveBeenCalledTimes(2)
})

it('refuses what is no name, listener or handle', () => {
  expect(() => store.addStateLister(() => {}, 7 as never)).toThrow('Expected actionType to be a string.')
  expect(() => store.addStateLister(null as never, 'MsgError')).toThrow('Expected listener to be a function.')
  expect(() => store.removeStateLister(0 as never)).toThrow('Expected lisHandler to be a object.')
})

it('holds back the listeners of one message, never its state', () => {
  const heard: number[] = []
  store.addStateLister(({ passLv }) => heard.push(passLv), 'MsgMainPassLvUpdate')
  const id = idOf('MainPass.MsgMainPassLvUpdate')
  store.delayProtoDispatch(id)
  stage(1)()
  stage(2)()
  expect(store.getData('PassLv').passLv).toBe(2)
  expect(heard).toEqual([])

  store.resetStore()
  expect(store.getData('PassLv')).toEqual({})
  stage(3)()
  expect(heard).toEqual([3])
  store.resetProtoDispatch(id)
  store.resetProtoDispatch(id)
  expect(heard).toEqual([3, 1, 2])
})

it('sorts the first requests: activities wait, closed functions ask for nothing', () => {
  const { Activity, Mail } = Proto_MAP
  const list = [Activity.MsgActListReq, { roleId: 1 }] as const
  expect(store.checkActiveProto([[...list], [Activity.MsgValuePackReq], [Mail.MsgMailListReq]])).toEqual([
    list,
    [Mail.MsgMailListReq],
  ])
  expect(globals.ActProtoDatas).toEqual([[Activity.MsgValuePackReq]])

  globals.reqProtoIds = {}
  const getButtonOpenOrClose = (id: number) => id === 5
  Object.assign(zqx, { DataMgr: { getDataInst: () => ({ getButtonOpenOrClose }) } })
  const [free, open, closed] = [{ id: 1 }, { id: 2, btnId: 5 }, { id: 3, btnId: 6 }]
  expect(store.getOpenProto([[free], [open], [closed]])).toEqual([[free], [open]])
  expect(globals.reqProtoIds).toEqual({ 5: true })
})

it('asks by number for what the map knows', () => {
  const request = vi.fn()
  Object.assign(zqx, { Net: { request } })
  store.requestByProtoId(idOf('Mail.MsgMailListReq'))
  store.requestByProtoId(999999)
  expect(request.mock.calls).toEqual([[Proto_MAP.Mail.MsgMailListReq]])
})
