import { afterEach, expect, it, vi } from 'vitest'
import { zqx } from '../../src/zqx'
import { chooseAccount, end, enter, Line, pass, start } from './world'

afterEach(end)

it('holds the login request until the message-id map is there', () => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
  const loadMap = start({ mapLoaded: false })
  chooseAccount()
  enter()
  Line.last.open()
  pass(2)
  expect(Line.last.heard).toEqual([])
  loadMap()
  pass(0.2)
  expect(Line.last.asked('Login.MsgLoginReq')).toHaveLength(1)
  expect(zqx.Net.sio).toBe(Line.last)
})
