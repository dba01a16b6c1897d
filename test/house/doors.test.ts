import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { dirname, join } from 'node:path'
import { expect, onTestFinished, test } from 'vitest'
import { modules } from '../../src/generated/modules'
import { ABSENT } from '../../src/layouts/absent'
import { gatherPredicates } from '../../src/mgrs/redpoint_mgr/predicates'
import { RedCfgs } from '../../src/mgrs/redpoint_mgr/red_cfgs'
import { doorsOf } from '../../tools/doors.mjs'

test('src/layouts/absent.ts lists what has no file', () => {
  const taken = new Set(modules.flatMap(([, layouts]) => layouts))
  expect(
    ABSENT.filter((name) => taken.has(name)),
    'These have a file: delete their lines in src/layouts/absent.ts',
  ).toEqual([])
  expect(ABSENT, 'One line for each name, sorted, capitals first').toEqual([...new Set(ABSENT)].sort())
})

test('each red point is decided by one feature', () => {
  const decided = gatherPredicates()
  expect(Object.values(RedCfgs).filter((cfg) => !decided.has(cfg!.func))).toEqual([])
})

function sourceFolder(files: Record<string, string>) {
  const src = mkdtempSync(join(tmpdir(), 'doors-'))
  onTestFinished(() => rmSync(src, { recursive: true }))
  for (const room of ['view', 'map', 'entity', 'tables/rows']) mkdirSync(join(src, room), { recursive: true })
  for (const [path, text] of Object.entries(files)) {
    mkdirSync(dirname(join(src, path)), { recursive: true })
    writeFileSync(join(src, path), text)
  }
  return src
}

const LAYOUT = 'export const layout = <node />'

test('two layouts of one name stop every command, and both are named', () => {
  const src = sourceFolder({ 'view/bag/gift_pop.tsx': LAYOUT, 'view/shop/daily/gift_pop.tsx': LAYOUT })
  expect(() => doorsOf(src)).toThrow('view/bag/gift_pop and view/shop/daily/gift_pop')
})

test('what a folder offers to others loads apart from its screens', () => {
  const src = sourceFolder({
    'view/shop/index.ts': "export { Shelf } from './shelf'",
    'view/shop/shelf.tsx': "import { Goods } from './daily/goods_unit'",
    'view/shop/daily/goods_unit.tsx': LAYOUT,
    'view/shop/shop_sys.tsx': LAYOUT,
  })
  const { 'view_shop.ts': screens, 'shared.ts': shared } = doorsOf(src)
  expect([screens, shared].map((text) => text!.match(/(?<=as )\w+/g))).toEqual([['shop_sys'], ['goods_unit']])
})

test('a folder and those inside it load as one module, without the files that are no layouts', () => {
  const src = sourceFolder({
    'view/shop/shop_sys.tsx': LAYOUT,
    'view/shop/daily/gift_pop.tsx': LAYOUT,
    'view/shop/pieces.tsx': 'export const Price = () => <node />',
    'view/bag/pieces.tsx': 'export const Slot = () => <node />',
  })
  const folders = doorsOf(src)
  expect(Object.keys(folders).filter((name) => name.startsWith('view_'))).toEqual(['view_shop.ts'])
  expect(folders['view_shop.ts']!.match(/(?<=as )\w+/g)).toEqual(['gift_pop', 'shop_sys'])
})

const POP = "import { Pop, type Goods as Prize } from '../../core/kit'\n"
const view = (text: string, head = 'extends view_base') => `${POP}${text}\nexport class gift_pop ${head} {\n`

test.each([
  ['no data', `${view('')}  initData(): void {}\n}`, 'undefined'],
  ['an imported type', `${view('')}  initData(prize: Prize): void {}\n}`, "import('../core/kit').Goods"],
  [
    'an optional record',
    `${view('')}  override initData({ id, at = [1, 2] }: { id: number; at?: number[] } = {}): void {}\n}`,
    '{ id: number; at?: number[] } | undefined',
  ],
  [
    'a function, before more data',
    `${view('')}  initData(done: (prize: Prize, id: number) => void, id: number): void {}\n}`,
    "(prize: import('../core/kit').Goods, id: number) => void",
  ],
  [
    "the file's own types",
    `${view("interface Gift {\n  /** Its Kind. */\n  kind: { of: Kind }\n}\ntype Kind = 'Prize' | 2\n")}  initData(gift: Gift): void {}\n}`,
    "({ kind: { of: ('Prize' | 2) } })",
  ],
  ["a base's data", `${view('class Base {\n  initData(id: number): void {}\n}', 'extends Base')}}`, 'number'],
  [
    'what only the class itself can tell',
    `${view('', '<Entry> extends view_base')}  initData(entry: Entry): void {}\n}`,
    "DataIn<import('../view/bag/gift_pop').gift_pop>",
  ],
])('the compiler knows what a view takes: %s', (_, text, type) => {
  const src = sourceFolder({ 'view/bag/gift_pop.tsx': `${text}\n${LAYOUT}` })
  const told = doorsOf(src)['layouts.ts']!.match(/gift_pop: ([\s\S]*)\n}/)![1]!
  expect(told.replace(/\s+/g, ' ')).toBe(type)
})
