import { beforeEach, expect, it } from 'vitest'
import { Lettering, type Node } from '#engine'
import { ScrollView } from '../../src/core/component/scroll_view'
import type { RankPlace } from '../../src/core/kit'
import { globals } from '../../src/global'
import { NewStore } from '../../src/newStore'
import { rank_btn_unit } from '../../src/view/rank/rank_btn_unit'
import type { rank_list_sys } from '../../src/view/rank/rank_list_sys'
import { RANKINGS } from '../../src/view/rank/rankings'
import { zqx } from '../../src/zqx'
import { frames } from '../common/world'
import { texts } from '../core/world'
import { asked, clock, show, useWorld } from '../item/world'

const PERIOD = 3600
const ME = 7

const tables = {
  i18n: texts({
    ...Object.fromEntries(RANKINGS.map(({ name }) => [name, `${name}`])),
    1001496: 'power ${str0}',
    1002535: 'stage ${str0}',
    1002536: 'floor ${str0}',
    1002572: 'level ${str0}',
    1002048: 'unranked',
    1002257: 'place ${str0}',
    1003851: 'yourself',
  }),
  configvalue: { 10309: { content: '5' }, 10310: { content: `${PERIOD}` } },
  card: {},
  head: {},
  title: {},
  roleimage: {},
  wardrobe: {},
}

const trainer = (roleId: number, ...rankValue: number[]) => ({
  roleId,
  name: `T${roleId}`,
  head: 1,
  rankValue,
})
const trainers = (...ids: number[]) => ids.map((id) => trainer(id, 100 - id))

let rankInfo: Record<number, ReturnType<typeof trainer>[]>

beforeEach(() => {
  rankInfo = {}
  zqx.NewStore = new NewStore()
  useWorld(tables, {
    rankInfo,
    roleInfo: { roleData: { roleId: ME, power: 123_456, lv: 20 } },
    PassLv: { passLv: 123_456 },
    bagInfo: { cardBag: [{ power: 30 }, { power: 12_345 }] },
  })
  Object.assign(globals, { LanguageIndex: 0, RoleId: ME })
})

/** A part of a part of the view, and so on. */
const partOf = (node: Node, ...path: string[]) => path.reduce((at, name) => at.parts!.get(name), node)
const text = (view: { node: Node }, ...path: string[]) =>
  partOf(view.node, ...path).getComponent(Lettering)!.string

/** The server answers with a list. */
function answer(type: number, list: ReturnType<typeof trainer>[]) {
  rankInfo[type] = list
  zqx.NewStore.dispatchEvent('MsgGetRankListRsp', { type, list } as never)
}

/** Types of the lists that were asked for since the last time. */
const wanted = () =>
  asked
    .splice(0)
    .flatMap(([name, fields]) => (name === 'MsgGetRankListReq' ? [(fields as { type: number }).type] : []))

async function open() {
  const view = await show<rank_list_sys>('rank_list_sys')
  const rows: number[] = []
  partOf(view.node, 'ranks', 'places').getComponent<ScrollView<RankPlace>>(ScrollView)!.showItem = (
    entries,
  ) => void rows.splice(0, rows.length, ...entries!.map(({ who }) => who!.roleId!))
  return {
    view,
    /** Who stands in the list. */
    rows,
    tap: (tab: number) => view.node.parts!.component(`tab${tab}`, rank_btn_unit).didClick(),
    /** Who stands on the podium. */
    podium: () => [0, 1, 2].map((step) => text(view, 'ranks', `step${step}`, 'name')).filter(Boolean),
  }
}

it.each<[who: string, ids: number[], podium: string[], rows: number[], own: string]>([
  ['nobody', [], [], [], 'unranked'],
  ['two', [1, ME], ['T1', `T${ME}`], [], 'place 2'],
  ['more than are shown', [1, 2, 3, 4, 5, ME], ['T1', 'T2', 'T3'], [4, 5], 'unranked'],
])('ranks %s', async (_, ids, podium, rows, own) => {
  const ranks = await open()
  answer(124, trainers(1, 2, 3, 4))
  answer(124, trainers(...ids))
  expect([ranks.podium(), ranks.rows, text(ranks.view, 'ranks', 'ownPlace')]).toEqual([podium, rows, own])
})

it('asks once for each list, and keeps none that came for a tab left meanwhile', async () => {
  const { tap, podium } = await open()
  expect(wanted()).toEqual([124])
  answer(124, trainers(1))
  tap(3)
  expect([wanted(), podium()]).toEqual([[10], ['T1']])
  tap(0)
  answer(10, trainers(2))
  expect([wanted(), podium()]).toEqual([[], ['T1']])
  tap(3)
  expect(wanted()).toEqual([10])
  answer(10, trainers(2))
  expect(podium()).toEqual(['T2'])
})

it('shows the own value of each list, long ones shortened except for the stage', async () => {
  const { view, tap } = await open()
  const values = RANKINGS.map(({ type }, tab) => {
    tap(tab)
    answer(type, [])
    return text(view, 'ranks', 'ownValue', 'value')
  })
  expect(values).toEqual(['power 12', 'stage 123456', 'power 1', 'level 20', 'floor 0'])
})

it('counts down to the refresh, then asks anew for the list that is shown', async () => {
  const { view, tap } = await open()
  answer(124, trainers(1))
  zqx.NewStore.dispatchEvent('MsgRefreshRankListRsp', { openServTime: clock.now - 2600 } as never)
  tap(1)
  answer(11, trainers(2))
  wanted()
  frames(1)
  expect(text(view, 'refresh', 'timeWords')).toContain(' 16:40')
  clock.now += 1000
  frames(20)
  expect(wanted()).toEqual([11])
  expect(text(view, 'refresh', 'timeWords')).toContain(' 01:00:00')
  tap(0)
  expect(wanted()).toEqual([124])
})
