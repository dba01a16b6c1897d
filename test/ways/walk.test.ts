import { expect, test } from 'vitest'
import { BaseUiData, TaskViewNum, type WayEntry } from '../../src/global'
import { Config } from '../../src/tables'
import { closeAll, forget, open, play, seconds, setClock, tap, tips } from '../play'
import { textsIn, viewRoots } from '../play/screen'
import { slips } from '../play/slips'
import { DATA } from './data'

/** A view that doesn't exist, and containers without a tab set. */
const NOT_THERE = ['1', '224', '225', '226', '227', '236']

/** Festivals in their other dresses. */
const ON_SATURDAY = ['325', '326', '327']
const ON_SUNDAY = ['334', '349', '350']

/** What the container holds, or else the view itself. */
const contentOf = ({ viewName, ComBaseId = '', chooseNum = 0 }: WayEntry) =>
  BaseUiData[ComBaseId]?.list[chooseNum]?.panelUI ?? (ComBaseId || viewName!)

const SPINNERS = ['awaited', 'common_whirl_unit']

/** What is wrong with the screen that a way has opened. */
function faults(entry: WayEntry): string[] {
  const root = viewRoots().find(({ name }) => name === entry.viewName)
  const content = root?.find(({ name }) => name === contentOf(entry))
  if (!root || !content) return [`${contentOf(entry)} isn't open`, ...tips()]
  const waits = root.find(({ name, activeInHierarchy }) => activeInHierarchy && SPINNERS.includes(name))
  if (waits) return [`${waits.parent!.name} still waits`]
  const title = root.find(({ name }) => name === 'txtTitle')
  const words = textsIn(content).filter((words) => words !== 'Nothing here yet')
  return words.length > (title && content.holds(title) ? 1 : 0) ? [] : ['It is empty']
}

test('what the tables name as ways are ways', async () => {
  await play('veteran')
  const named = [
    ...Object.entries(Config('buttonsort')!).map(([id, { type }]) => [`button ${id}`, type]),
    ...Object.entries(Config('npc')!).map(([id, { buttonsort }]) => [`person ${id}`, buttonsort]),
    ...Object.entries(Config('task')!).map(([id, { goto }]) => [`task ${id}`, goto]),
    ...Object.entries(Config('access')!).flatMap(([id, { link = [] }]) =>
      link.map(({ value }) => [`source ${id}`, value]),
    ),
  ] as [string, number | undefined][]
  expect(named.filter(([, way]) => way && (!TaskViewNum[way] || NOT_THERE.includes(`${way}`)))).toEqual([])
})

test('every way opens its screen with content', { timeout: 600_000 }, async () => {
  await play('veteran')
  const { warn } = console
  const found: Record<string, string[]> = {}
  const atWeekends = [...ON_SATURDAY, ...ON_SUNDAY]
  const others = Object.keys(TaskViewNum).filter((way) => !atWeekends.includes(way))
  for (const way of [...others, ...atWeekends]) {
    if (way === ON_SATURDAY[0]) await setClock(6, '12:00')
    if (way === ON_SUNDAY[0]) await setClock(0, '12:00')
    const entry = TaskViewNum[Number(way)]!
    const warnings: string[] = []
    console.warn = (...parts) => void warnings.push(parts.join(' '))
    const data = Reflect.get(DATA, contentOf(entry))
    // The gym's lineup belongs to the editor of its team.
    if (way === '159') {
      await open(160)
      await tap('Formation')
    } else await open(Number(way), data?.())
    await seconds(2)
    const wrong = [...faults(entry), ...warnings, ...slips.take()]
    if (wrong.length) found[way] = wrong
    console.warn = warn
    await closeAll()
    forget()
  }
  expect(Object.keys(TaskViewNum).length).toBeGreaterThan(330)
  for (const way of NOT_THERE) {
    expect(found[way]).toContain('This isn’t open yet')
    delete found[way]
  }
  expect(found).toEqual({})
})
