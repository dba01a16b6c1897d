import { expect, onTestFinished, test } from 'vitest'
import { HOUR, now } from '../../sandbox/clock'
import { addCount } from '../../sandbox/features/item/counts'
import { LEFT, level } from '../../sandbox/features/main/button'
import { roleOf } from '../../sandbox/features/role/role'
import { tables } from '../../sandbox/tables'
import { globals } from '../../src/global'
import { Config } from '../../src/tables'
import { zqx } from '../../src/zqx'
import {
  asked,
  closeAll,
  command,
  count,
  enter,
  inClient,
  inside,
  lift,
  nodeOf,
  picture,
  play,
  player,
  press,
  reconnect,
  relogin,
  rows,
  scrollTo,
  seconds,
  sees,
  seesNo,
  skip,
  spoil,
  tap,
  textOf,
  tips,
  told,
  until,
  views,
  walkTo,
} from '../play'
import { eventsOn } from './events_on'

const FIELD = 10001
/** A button that newcomers don't have. */
const VETERANS_EVENT = '1193'
/** The server says that there is nothing to catch up with. */
const CATCH_UP = 1100
/** The tasks of the journey. */
const MAIN_LINE = 4

test('city and field each have their own buttons; the top row folds away', async () => {
  await play('veteran')
  await sees('Arena', 'Shop', 'Mail')
  await seesNo('Fusion', 'btnCheckPoint', 'btnBox')
  await enter(FIELD)
  await sees('Fusion', 'btnCheckPoint', 'btnBox', 'Shop', 'Mail')
  await seesNo('Arena')
  await tap('ndFoldBtn')
  await seesNo('Shop')
  await picture('folded')
  await enter(20001)
  await seesNo('Shop')
  await tap('ndFoldBtn')
  await sees('Shop', 'Arena')
  await enter(FIELD)
  await tap('Map')
  expect(views()).toEqual(['map_change_sys'])
})

test('a locked button says from when on it opens', async () => {
  await play('new')
  for (const [button, level] of Object.entries({ Arena: 15, Adventure: 8, Friends: 5 })) {
    await tap(button)
    await told(`Unlocks at level ${level}`)
  }
  expect(views()).toEqual([])
})

test('a new level brings a growing trainer three new buttons at most', () => {
  const levels = Object.values(tables.buttonsort)
    .filter(({ posType, openType }) => posType === LEFT && openType === level(1).openType)
    .map(({ key }) => key?.[0])
  for (const lv of new Set(levels))
    expect(levels.filter((other) => other === lv).length, `level ${lv}`).toBeLessThanOrEqual(3)
})

test('an event that has its place in a strip of events has no second button beside it', () => {
  const buttons = Object.values(tables.buttonsort)
  const gatherers = buttons.filter(({ posType, viewpos }) => posType === LEFT && viewpos)
  for (const { viewpos } of gatherers) {
    const inStrip = buttons
      .filter(({ posType }) => posType === viewpos)
      .flatMap(({ activityId }) => activityId)
    const twice = buttons.filter(
      ({ posType, viewpos: own, activityId }) =>
        posType === LEFT && own === viewpos && activityId?.some((id) => inStrip.includes(id)),
    )
    expect(twice.map(({ name }) => name)).toEqual([])
  }
})

test('dozens of events fit into the drawer, which a tap on the map closes', async () => {
  await play('veteran')
  await eventsOn()
  await sees('ndMoreDot')
  await picture('all events on')
  const closed = count('txtTime')
  await tap('ndMore')
  expect(count('txtTime') - closed).toBeGreaterThan(8)
  await picture('the drawer')
  await scrollTo(
    nodeOf('ndWindow')
      .find(({ name }) => name === 'pnlBtns')!
      .children.findLast(({ active }) => active)!,
  )
  await picture('its end')
  await tap('ndMainTask', { off: { x: 0, y: -110 }, force: true })
  await seesNo('ndDrawer')
  await sees('Shop')
})

test('after a logout the next trainer has mines, marks and closed buttons of its own', async () => {
  await play('veteran')
  await play('new')
  expect(zqx.NewStore.getData('MineList').list).toBeDefined()
  expect(globals.FirstRedBtnIds).not.toHaveProperty(VETERANS_EVENT)
  expect(globals.BtnShowState[CATCH_UP]).toBe(false)
})

test('a level that is reached during a break of the connection unlocks its buttons', async () => {
  await play('new')
  await sees('btnBZ', 'btnGH')
  roleOf(player).lv = 60
  await reconnect()
  await seesNo('btnBZ', 'btnGH')
})

test('the main task is claimed once, and the next follows', async () => {
  await play('new')
  await sees('(1/1)', 'x1000', 'ndHard')
  await picture('a new trainer')
  spoil('Task.MsgFinishTaskReq', 'refused')
  await tap('ndMainTask')
  await tap('ndMainTask', { times: 2 })
  await sees('(0/1)', '21000')
  await picture('the next task')
  await tap('ndMainTask')
  expect(asked('Task.MsgFinishTaskReq')).toHaveLength(2)
  await enter(FIELD)
  await sees('(1/1)')
})

test('a main task whose row puts no number into its text can be claimed, too', async () => {
  await play('new', { offCamera: true })
  const row = Config('task')![zqx.TaskMgr.getTaskTypeList(MAIN_LINE)[0]!.id]!
  const { param } = row
  onTestFinished(() => void Object.assign(row, { param }))
  Reflect.deleteProperty(row, 'param')
  await relogin()
  await sees('Meet your first creature', '(1/1)')
  await tap('ndMainTask')
  await sees('(0/1)')
})

test('the idle box fills, is claimed and begins anew', async () => {
  await play('veteran')
  await enter(FIELD)
  expect(textOf('txtHangRate')).toBe('25%')
  await picture('the field')
  await tap('btnCounts')
  await sees('Chests: 5', 'Creatures: 5', 'Rare: 2')
  await picture('the counts')
  await tap('ndBuffQiu')
  await sees('3/13', '2/13')
  expect(rows('vwBuffList')).toEqual([
    ['Stage EXP +20%', expect.stringMatching(/^05:59:\d\d$/)],
    ['More gear drops', expect.stringMatching(/^2d/)],
  ])
  await picture('the wide panel')
  await tap('Quick')
  expect(views(), 'the panel leaves the button free').toEqual(['quickbattle_pop'])
  await closeAll()
  await skip(5 * HOUR)
  await sees(inside('btnBox', '100%'), '12/13')
  const { coin } = roleOf(player)
  await tap('btnBox', { times: 2 })
  expect(roleOf(player).coin - coin).toBe(240 * 600)
  await tap('btnBox')
  await told('No idle rewards yet')
  roleOf(player).hangrwd = [now() - HOUR, 3, 2]
  await reconnect()
  await sees('3/13', '2/13')
  expect(asked('MainPass.MsgHangRewardReq')).toHaveLength(1)
})

test('a wild creature under a finger is met, though the trainer strolls about', async () => {
  await play('veteran')
  await enter(FIELD)
  const map = zqx.SceneMgr.getCurMap()!
  const { node } = [...map._otherObjects.values()].find(
    (thing) => thing.isMapEvent && thing.node.child('ndAll')!.child('ndMon')!.active,
  )!
  const { x, y } = map.transformPosToZQXGrid(node.position)
  await walkTo({ x, y: y + 6 })
  await until(() => map.mainRole!._autoRun, 6)
  await press(node.child('ndAll')!)
  await seconds(2)
  await lift()
  await until(() => asked('Scene.MsgMapEventReq').length, 10)
})

test('the automatic challenge begins no stage in the city', async () => {
  await play('veteran')
  await enter(FIELD)
  await tap('Auto')
  await enter(20001)
  await tap('Start auto')
  await seconds(120)
  expect(views()).toEqual([])
})

test('the portrait of a trainer who was tapped stays behind with the scene', async () => {
  await play('veteran')
  await inClient((zqx) =>
    zqx.NewStore.triggerDesignListener('clickOtherRole', { data: { roleId: 900015, head: 1 } }),
  )
  await sees('ndHead')
  await enter(FIELD)
  await seesNo('ndHead')
})

test('exploration that is gained shows once, and only in a field', async () => {
  await play('veteran')
  addCount(player, 7, 2)
  await enter(FIELD)
  addCount(player, 40, 1)
  await seconds(0.5)
  expect(count(/Exploration point/)).toBe(0)
  addCount(player, 7, 3)
  addCount(player, 40, 1)
  await seconds(1)
  expect(count(/Exploration point/)).toBe(1)
})

test('a change of power is told, but not the power that a trainer came with', async () => {
  await play('veteran')
  await command('additem 2 5')
  await seconds(1)
  expect(tips().filter((tip) => tip.startsWith('Power'))).toEqual([])
  await command(`roledata power ${roleOf(player).power - 20}`)
  await told(/^Power.*20$/)
})
