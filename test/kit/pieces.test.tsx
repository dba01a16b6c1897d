import { describe, expect, test, vi } from 'vitest'
import { type NodeRecord, registerPrefab, Sprite } from '#engine'
import { itemsOf } from '../../sandbox/features/item/bag'
import { addCount, countOf } from '../../sandbox/features/item/counts'
import { give, held } from '../../sandbox/features/item/goods'
import { ScrollView } from '../../src/core/component/scroll_view'
import {
  amountsOf,
  CostBtn,
  CostCell,
  CountLine,
  FullView,
  type Goods,
  List,
  Purse,
  type RewardLine,
  Rewards,
  shareOfGoals,
  TimeLeft,
} from '../../src/core/kit'
import { view_base } from '../../src/view/view_base'
import { zqx } from '../../src/zqx'
import {
  cell,
  inside,
  nodeOf,
  play,
  player,
  reconnect,
  seconds,
  sees,
  seesNo,
  show,
  tap,
  told,
} from '../play'

const COINS = 2
const SAND = 6034

/** Logs a new trainer in and opens a view that holds these pieces. */
async function bench(pieces: NodeRecord) {
  await play('new', { offCamera: true })
  class bench_sys extends view_base {}
  registerPrefab({ name: 'bench_sys', layout: <FullView>{pieces}</FullView>, type: bench_sys })
  await show('bench_sys')
  return nodeOf('btnBack').layoutParts!
}

test.each<[string, Goods]>([
  [
    'a table’s list',
    [
      { type: 'Item', id: COINS, count: 250000 },
      { type: 'times', value: 3 },
    ],
  ],
  ['its text', '[{"type":"currency","value":"coin:250000"}]'],
  ['a record with a shortened count', { id: COINS, count: '250K', rawCount: 250000 }],
  ['a message’s items', [{ id: COINS, count: 250000 }]],
  ['a message’s items that name their kind', [{ id: COINS, count: 250000, type: 'card' }]],
])('%s is read with its plain count', (_, goods) => {
  expect(amountsOf(goods)).toMatchObject([{ id: COINS, count: 250000 }])
})

describe('a button with a price', () => {
  test('tells none before it knows one', async () => {
    const button = (await bench(<CostBtn name="buy" />)).component('buy', CostBtn)
    await seesNo('Free')
    button.show([], vi.fn())
    await sees('Free')
  })

  test('refuses what is one short though it reads the same, and pays once that has come', async () => {
    const button = (await bench(<CostBtn name="buy" />)).component('buy', CostBtn)
    const pay = vi.fn()
    give(player, COINS, 250000 - held(player, COINS))
    button.show({ id: COINS, count: '250K', rawCount: 250001 }, pay, 'Too few')
    await seconds(1)
    const shortColor = nodeOf('costAmount').color
    await tap('buy')
    await told('Too few')
    expect(pay).not.toHaveBeenCalled()
    give(player, COINS, 1)
    await seconds(1)
    expect(nodeOf('costAmount').color).not.toBe(shortColor)
    await tap('buy', { times: 2 })
    expect(pay).toHaveBeenCalledOnce()
  })

  test('adds up an item that a cost names twice', async () => {
    const button = (await bench(<CostBtn name="buy" />)).component('buy', CostBtn)
    const [pay, short] = [vi.fn(), vi.fn()]
    give(player, SAND, 5)
    const count = held(player, SAND)
    button.show(
      [
        { id: SAND, count },
        { id: SAND, count },
      ],
      pay,
      short,
    )
    await seconds(1)
    await tap('buy')
    expect([pay.mock.calls, short.mock.calls]).toEqual([[], [[{ id: SAND, count: 2 * count }]]])
  })
})

test('a purse and a price know what came while the line was broken', async () => {
  const parts = await bench(
    <node>
      <Purse name="purse" is="cur-coin" currency={SAND} />
      <CostCell name="cost" />
    </node>,
  )
  parts.component('cost', CostCell).show({ id: SAND, count: 8 })
  itemsOf(player).find(({ id }) => id === SAND)!.count = 7
  await reconnect()
  await sees(inside('purse', '7'), '7/8')
})

test('a clock calls once at its end, and asking again with the same stamp does not loop', async () => {
  const clock = (await bench(<TimeLeft name="clock" />)).component('clock', TimeLeft)
  const end = zqx.CodeBase.getServTime() + 5
  const count = () => clock.until(end, { text: 'Refresh in', over: 'Refresh', onEnd })
  const onEnd = vi.fn(count)
  count()
  await sees('Refresh in 00:03')
  expect(onEnd).not.toHaveBeenCalled()
  await sees('Refresh')
  await seconds(3)
  expect(onEnd).toHaveBeenCalledOnce()
})

test('a clock whose form has no zero ends on its last second, and says nothing of an end long past', async () => {
  const clock = (await bench(<TimeLeft name="clock" />)).component('clock', TimeLeft)
  const { getServTime, getStringBySecond } = zqx.CodeBase
  const counting = { text: 'Next egg in', format: getStringBySecond }
  clock.until(getServTime() - 60, counting)
  await seconds(1)
  await seesNo(/Next egg/)
  clock.until(getServTime() + 2, counting)
  await seconds(4)
  await sees('Next egg in 00:00:01')
  // News that don't change the end leave the pill around these words.
  const { width } = nodeOf('clock')
  clock.until(getServTime() - 2, counting)
  await seconds(1)
  expect(nodeOf('clock').width).toBe(width)
})

test('the dates of an event that is not on are unseen, and are not those of today', async () => {
  const dates = (await bench(<TimeLeft name="dates" />)).component('dates', TimeLeft)
  const now = zqx.CodeBase.getServTime()
  dates.dates(now, now)
  await sees(/^\d+\/\d+\/\d+-/)
  dates.dates(0, 0)
  await seesNo(/^\d+\/\d+\/\d+-/)
})

test('a count follows the server, and refuses when it is used up', async () => {
  const GROUP = 5
  const line = (await bench(<CountLine name="uses" total />)).component('uses', CountLine)
  const { today, todayall } = countOf(player, GROUP)
  line.show(GROUP)
  await sees(`${today}/${todayall}`)
  expect(line.check()).toBe(true)
  addCount(player, GROUP, -today)
  await sees(`0/${todayall}`)
  expect(line.check('Used up')).toBe(false)
  await told('Used up')
})

test('only the topmost claim is gold, and the gold moves on', async () => {
  const parts = await bench(<List name="goals" cell="reward_row_unit" cover />)
  const kinds = async (...states: number[]) => {
    const lines = states.map((status) => ({ title: 'Goal', rewards: [], status }))
    parts.component<ScrollView<RewardLine>>('goals', ScrollView).showItem(lines)
    await seconds(1)
    const button = (at: number) => nodeOf(inside(cell('goals', at), 'claimButton')).getComponent(Sprite)!
    return states.map((status, at) =>
      status === 2 ? 'stamp' : button(at).spriteFrame!.name.split('-').at(-1),
    )
  }
  expect(await kinds(0, 1, 1)).toEqual(['grey', 'gold', 'blue'])
  expect(await kinds(0, 2, 1)).toEqual(['grey', 'stamp', 'gold'])
})

test.each([
  [0, [10, 50], 0],
  [5, [10, 50], 0.25],
  [30, [10, 50], 0.75],
  [99, [10, 50], 1],
  [0, [0, 10], 0.5],
  [3, [], 0],
])('%i on the way to chests at %j fills %f of the bar', (value, goals, share) => {
  expect(shareOfGoals(value, goals)).toBe(share)
})

test('a row of rewards is wide enough for its outer names', async () => {
  const parts = await bench(<Rewards name="row" named />)
  parts.component('row', Rewards).show([COINS, SAND].map((id) => ({ id, count: 1 })))
  await sees('Coins', 'Stardust')
  const [row, first, last] = ['row', 'Coins', 'Stardust'].map((target) => nodeOf(target).worldBox)
  expect(first!.x).toBeGreaterThanOrEqual(row!.x)
  expect(last!.x + last!.width).toBeLessThanOrEqual(row!.x + row!.width)
})

test('what is held and what is needed are shortened together, on one line', async () => {
  const parts = await bench(<CostCell name="cost" />)
  give(player, SAND, 46 - held(player, SAND))
  parts.component('cost', CostCell).show({ id: SAND, count: 40 })
  await sees('46/40')
  give(player, SAND, 5_020_000)
  parts.component('cost', CostCell).show({ id: SAND, count: 20_000 })
  await sees('5M/20K')
})

test('a short list ends with its line, and a full one does not', async () => {
  const ending = ['完', 'No more', '끝'] as const
  const parts = await bench(<List name="list" cell="common_itemicon_unit" cover ending={ending} />)
  const list = parts.component<ScrollView<{ id: number }>>('list', ScrollView)
  const fill = (length: number) => list.showItem(Array.from({ length }, () => ({ id: COINS })))
  fill(2)
  await sees('No more')
  fill(9)
  await seesNo('No more', 'Nothing here yet')
  fill(0)
  await sees('Nothing here yet')
})
