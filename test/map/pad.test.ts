import { expect, test } from 'vitest'
import { Proto_MAP } from '../../src/protocol'
import { zqx } from '../../src/zqx'
import { drag, inside, lift, nodeOf, picture, play, press, seconds, sees, seesNo } from '../play'

const cell = () => zqx.SceneMgr.getCurMap()!.getMainRoleGrid()!
const showPad = (value: number) =>
  zqx.Net.request(Proto_MAP.Setting.MsgChangeSettingReq, { list: [{ id: 16, value }] })

test('the trainer walks as long as an arrow of the pad is held, and the pad can be moved', async () => {
  await play('new')
  await seesNo('ndTouch')
  showPad(1)
  await sees('ndTouch')
  await picture('the pad')
  const { x, y } = cell()
  await press(inside('ndTouch', 'right'))
  await seconds(1)
  await lift()
  await seconds(0.5)
  const stopped = cell()
  expect([stopped.x > x + 4, stopped.y]).toEqual([true, y])
  await drag('ndTouch', { x: 60, y: -80 })
  expect([cell(), nodeOf('ndTouch').position]).toEqual([stopped, { x: -90, y: -150 }])
  showPad(0)
  await seesNo('ndTouch')
})
