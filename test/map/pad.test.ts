import { expect, test } from 'vitest'
import { FIRST_FIELD } from '../../src/global'
import { Proto_MAP } from '../../src/protocol'
import { zqx } from '../../src/zqx'
import {
  drag,
  enter,
  inside,
  lift,
  nodeOf,
  picture,
  play,
  press,
  relogin,
  seconds,
  sees,
  seesNo,
  tap,
} from '../play'

const CAVE = 70001

const cell = () => zqx.SceneMgr.getCurMap()!.getMainRoleGrid()!
const showPad = (value: number) =>
  zqx.Net.request(Proto_MAP.Setting.MsgChangeSettingReq, { list: [{ id: 16, value }] })

/** How far the trainer walks while the arrow is held. */
async function walk(arrow: string) {
  const { x, y } = cell()
  await press(inside('ndTouch', arrow))
  await seconds(1)
  await lift()
  await seconds(0.5)
  return { x: cell().x - x, y: cell().y - y }
}

test('the trainer walks as long as an arrow of the pad is held, and the pad can be moved', async () => {
  await play('new')
  await seesNo('ndTouch')
  showPad(1)
  await sees('ndTouch')
  await picture('the pad')
  const { x, y } = await walk('right')
  expect([x > 4, y]).toEqual([true, 0])
  const stopped = cell()
  await drag('ndTouch', { x: 60, y: -80 })
  expect([cell(), nodeOf('ndTouch').position]).toEqual([stopped, { x: -90, y: -118 }])
  showPad(0)
  await seesNo('ndTouch')
})

test.each(['new', 'veteran'] as const)(
  'the whole pad is free on the screens of a %s trainer',
  async (who) => {
    await play(who)
    showPad(1)
    for (const part of ['ndTouch', 'up', 'right', 'down', 'left']) await tap(part)
    await picture('the pad in the city')
    await enter(FIRST_FIELD)
    for (const part of ['ndTouch', 'up', 'right', 'left']) await tap(part)
    await picture('the pad in the fields')
    const { x, y } = await walk('down')
    expect([x, y > 2]).toEqual([0, true])
    const { position } = nodeOf('ndTouch')
    await drag('ndTouch', { x: 60, y: -80 })
    await relogin()
    await enter(FIRST_FIELD)
    showPad(1)
    await sees('ndTouch')
    expect(nodeOf('ndTouch').position).toEqual(position)
  },
)

test('the whole pad is free in the cave', async () => {
  await play('veteran')
  showPad(1)
  await enter(CAVE)
  for (const part of ['ndTouch', 'up', 'right', 'down', 'left']) await tap(part)
  await picture('the pad in the cave')
})

test('the pad of one account does not stay for the next', async () => {
  await play('new')
  showPad(1)
  await sees('ndTouch')
  await play('new')
  await seesNo('ndTouch')
})
