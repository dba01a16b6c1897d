import { basename } from 'node:path'
import { afterEach, expect, test, vi } from 'vitest'
import { faults, instantiate, Node, type NodeRecord, prefabsIn } from '#engine'
import { modules } from '../../src/generated/modules'
import { loadLayout } from '../../src/layouts'
import { NewStore } from '../../src/newStore'
import { zqx } from '../../src/zqx'

// Layouts name parts, methods and other layouts by texts that no compiler checks.

const files = import.meta.glob<object>('../../src/{view,map,entity}/**/*.tsx', { eager: true })
/** Some files only hold what several layouts share. */
const names = Object.entries(files).flatMap(([path, file]) =>
  'layout' in file ? basename(path, '.tsx') : [],
)

const ASKED = /this\.(?:part|write|shown|picture|list)\(["']([^"']+)["']/g

// A `Pending` listens as soon as its class is made.
zqx.NewStore = new NewStore()
// What outlives its window lives on the game's node while there is no main screen.
Object.assign(zqx, { ViewMgr: { getUIByName: () => null }, Game: { node: new Node('game') } })

afterEach(() => vi.restoreAllMocks())

/** One of each script that every player has from the start. */
const FROM_START = ['common_itemicon_unit', 'login_sys', 'common_rule_pop', 'main_sys', 'main_chat_sys']

test('a screen comes in one script', () => {
  const scripts = new Map(modules.flatMap((script) => script[1].map((name) => [name, script] as const)))
  // A piece of the kit is in none of them.
  const there = new Set([undefined, ...FROM_START.map((name) => scripts.get(name))])
  const apart = Object.entries(files).flatMap(([path, file]) => {
    if (!('layout' in file) || path.includes('/view/gallery/')) return []
    const name = basename(path, '.tsx')
    return [...prefabsIn(file.layout as NodeRecord)]
      .filter((inner) => scripts.get(inner) !== scripts.get(name) && !there.has(scripts.get(inner)))
      .map((inner) => `${name} shows ${inner}`)
  })
  expect(apart, "Export the cell in its folder's index.ts: then it loads with what all share.").toEqual([])
})

test.each(names)('%s has all that it names', async (name) => {
  const report = vi.spyOn(faults, 'report').mockImplementation(() => {})
  const prefab = await loadLayout(name)
  const root = instantiate(prefab)
  const missing = [...String(prefab.type).matchAll(ASKED)].flatMap(([, part]) =>
    root.parts!.find(part!) ? [] : part,
  )
  expect(missing, 'parts').toEqual([])
  expect(report.mock.calls.map(([text]) => text)).toEqual([])
})
