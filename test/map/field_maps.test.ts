import { beforeEach, expect, it } from 'vitest'
import type { map_change_sys } from '../../src/view/map/map_change_sys'
import { map_change_unit } from '../../src/view/map/map_change_unit'
import type { map_reward_sys } from '../../src/view/map/map_reward_sys'
import { zqx } from '../../src/zqx'
import { frames } from '../common/world'
import { texts, useManagers } from '../core/world'
import { asked, opened, show, told, useWorld } from '../item/world'

const field = (id: number, opens: number, rewards: number, group = 101) => ({
  id,
  group,
  name: `map ${id}`,
  opentype: [2, opens],
  rewardkey: [2, rewards],
})
const map = Object.fromEntries(
  [field(1, 0, 5), field(2, 10, 15), field(3, 10, 12), field(4, 30, 40), field(9, 0, 0, 201)].map((row) => [
    row.id,
    row,
  ]),
)
const i18n = texts({ 1002584: 'closed', 1002590: 'taken', 1002591: 'too early' })

const store = { PassLv: { passLv: 12 }, MapRwdData: { list: [1] } }
const entered: number[] = []

/** The screen as it opens in a scene. */
async function openIn(scene: number) {
  useWorld({ map, i18n, animpath: { 10006: { path: 'here' } } }, store)
  entered.length = 0
  useManagers({ SceneMgr: { getCurMapId: () => scene, enterScene: (id: number) => entered.push(id) } })
  const screen = await show<map_change_sys>('map_change_sys')
  frames(10)
  const cells: map_change_unit[] = []
  screen.node.find((node) => {
    const cell = node.getComponent(map_change_unit)
    if (cell) cells[cell.entry.id] = cell
    return false
  })
  return { screen, cells }
}

const lit = ({ node }: map_change_unit, part: string) => node.find(({ name }) => name === part)!.active

beforeEach(() => {
  store.MapRwdData = { list: [1] }
})

it('shows the field maps, which are open and which have a reward to take', async () => {
  const { cells } = await openIn(9)
  const seen = cells.map((cell) => [cell.entry.id, lit(cell, 'ndOpen'), lit(cell, 'ndRed')])
  expect(seen.filter(Boolean)).toEqual([
    [1, true, false],
    [2, true, false],
    [3, true, true],
    [4, false, false],
  ])
  cells[4]!.didClickLock()
  expect(told).toEqual(['closed'])
})

it('does nothing until a map is chosen, then travels there', async () => {
  const { screen, cells } = await openIn(9)
  screen.didClickEnter()
  screen.didClickBox()
  expect([entered, opened]).toEqual([[], []])
  cells[2]!.didClick()
  cells[3]!.didClick()
  expect([2, 3].map((id) => lit(cells[id]!, 'ndSelect'))).toEqual([false, true])
  screen.didClickEnter()
  expect(entered).toEqual([3])
})

it('begins with the map where the player is, and leads to its reward once', async () => {
  const { screen, cells } = await openIn(3)
  expect(lit(cells[3]!, 'ndSelect')).toBe(true)
  screen.didClickBox()
  expect(opened).toEqual([['map_reward_sys', { canGet: true, mapCfg: map[3] }]])
  store.MapRwdData = { list: [1, 3] }
  zqx.NewStore.triggerDesignListener('storeChanged', ['MapRwdData'])
  expect(lit(cells[3]!, 'ndRed')).toBe(false)
  screen.didClickBox()
  expect([opened.length, told]).toEqual([1, ['taken']])
})

it.each([
  [true, [['MsgGetMapRwdReq', { sceneId: 3 }]], []],
  [false, [], ['too early']],
])('a reward that can be taken (%s) is asked for', async (canGet, requests, tips) => {
  useWorld({ map, i18n }, store)
  const window = await show<map_reward_sys>('map_reward_sys', { canGet, mapCfg: map[3] })
  window.didClickGet()
  expect([asked, told]).toEqual([requests, tips])
})
