import { expect, test } from 'vitest'
import { described, imports, sources, wayTo, within } from './imports'

const GROUND = [
  '#engine',
  'src/lib',
  'src/config',
  'src/global',
  'src/protocol',
  'src/rules',
  'src/tables',
  'src/zqx',
]
const BELOW_VIEWS = [
  ...GROUND,
  'src/layouts',
  'src/skin',
  'src/core',
  'src/mgrs',
  'src/newReducers',
  'src/map',
]
const EVERYTHING = [...BELOW_VIEWS, 'src/entity', 'src/view']

const FROM_BELOW =
  'Open a view by its name, tell it by an event, or move what both need to src/mgrs or src/core.'

/** What each room may import besides itself, and what to do in place of anything else. */
const ROOMS: [room: string, may: string[], instead: string][] = [
  ['src/engine', ['pixi.js', 'fflate'], 'The engine knows no game: hand it what it needs.'],
  ['src/protocol', [], 'Client and stand-in world share it: keep to messages.'],
  ['src/rules', [], 'Client and stand-in world share it: hand it the tables and records that it needs.'],
  ['src/lib', ['#engine', 'fflate'], 'What knows the game belongs in src/mgrs/code_base.'],
  [
    'src/tables',
    ['src/lib', 'src/generated/empty_cells'],
    'A question over a table belongs in src/mgrs/code_base or in its feature.',
  ],
  ['src/skin', ['#engine', 'virtual:skin'], 'What knows the game belongs in src/core/kit.'],
  ['src/global', GROUND, 'It holds plain data; what acts belongs in src/mgrs.'],
  [
    'src/newReducers',
    [...GROUND, 'src/mgrs/code_base'],
    'A reducer only changes the state; screens listen to its message.',
  ],
  ['src/core', BELOW_VIEWS, FROM_BELOW],
  ['src/mgrs', [...BELOW_VIEWS, 'src/lang_cn', 'src/entity'], FROM_BELOW],
  ['src/map', EVERYTHING, 'Take the engine as #engine, and managers from zqx.'],
  ['src/entity', EVERYTHING, 'Take the engine as #engine, and managers from zqx.'],
  [
    'src/view',
    [...EVERYTHING, 'src/newStore', 'src/scenes'],
    'Take the engine as #engine, and managers from zqx.',
  ],
]

/** It makes the managers and opens the first screen. */
const START = 'src/view/game'

test.each(ROOMS)('%s imports only what it may', (room, may, instead) => {
  const wrong = imports.filter(
    ({ file, target }) => within(file, room) && ![room, ...may].some((place) => within(target, place)),
  )
  expect(described(wrong), `${instead} For types alone write "import type".`).toEqual([])
})

test('client and stand-in world share only the protocol and the rules', () => {
  const wrong = imports.filter(({ file, target }) =>
    within(file, 'src')
      ? within(target, 'sandbox')
      : within(target, 'src') && !within(target, 'src/protocol') && !within(target, 'src/rules'),
  )
  expect(
    described(wrong),
    'The one stands for a server: say it in a message or a table. For types alone write "import type".',
  ).toEqual([])
})

test('only the drawing side knows the renderer', () => {
  const wrong = imports.filter(
    ({ file, target }) => within(target, 'pixi.js') && !within(file, 'src/engine/draw'),
  )
  expect(described(wrong), 'Give the engine a component, and draw it in src/engine/draw.').toEqual([])
})

const MANAGERS = /^src\/mgrs\/(\w+_mgr|net|http)\.ts$/

test('views reach managers through the registry', () => {
  const wrong = imports.filter(
    ({ file, target }) => within(file, 'src/view') && !within(file, START) && MANAGERS.test(target),
  )
  expect(described(wrong), 'Take the manager from zqx. For types alone write "import type".').toEqual([])
})

/** View folders that every feature may use, file by file. */
const SHARED = ['common', 'item']

const folderOf = (file: string) => file.match(/^src\/view\/(\w+)\//)?.[1] ?? ''

const ofFeatures = imports.filter(({ file, target }) => {
  const folder = folderOf(target)
  return folder && folder !== folderOf(file) && !SHARED.includes(folder) && !within(file, START)
})

test('the shared view folders know no feature', () => {
  expect(
    described(ofFeatures.filter(({ file }) => SHARED.includes(folderOf(file)))),
    'Open its view by name, take the difference as data, or move the piece to src/view/common.',
  ).toEqual([])
})

test('a feature is used only through its index.ts', () => {
  const wrong = ofFeatures.filter(({ target }) => target !== `src/view/${folderOf(target)}/index.ts`)
  expect(
    described(wrong),
    "Export it in that folder's index.ts (make the file if need be) and import from the folder. " +
      'What many features use belongs in src/view/common or the kit. For types alone write "import type".',
  ).toEqual([])
})

test('no features need each other in a circle', () => {
  const needs = (folder: string) =>
    ofFeatures.filter(({ file }) => folderOf(file) === folder).map(({ target }) => folderOf(target))
  const folders = new Set(ofFeatures.map(({ target }) => folderOf(target)))
  expect(
    [...folders].flatMap((folder) => wayTo(folder, needs, (other) => other === folder) ?? []),
    'Open the view by name, tell it by an event, or move what both need to src/view/common or src/mgrs.',
  ).toEqual([])
})

test('red points, which load at the start, bring no screens with them', () => {
  const inViews = imports.filter(({ file }) => within(file, 'src/view'))
  const needs = (at: string) => inViews.filter(({ file }) => file === at).map(({ target }) => target)
  const isScreen = (file: string) => file.endsWith('.tsx') || within(file, 'src/core/kit')
  const files = [...sources.keys()].filter((file) => file.endsWith('/red_points.ts'))
  expect(
    files.flatMap((file) => wayTo(file, needs, isScreen) ?? []),
    'Move the rule into a plain .ts file that the screen imports as well.',
  ).toEqual([])
})

const filesWith = (pattern: RegExp) =>
  [...sources].flatMap(([file, text]) => (pattern.test(text) ? file : []))

test('a row is declared in one place', () => {
  expect(
    filesWith(/^declare module '[^']*\/tables[^']*'/m),
    'Put the table or column in src/tables/rows/<table>.ts.',
  ).toEqual([])
})

test('a list is filled with the rows that its cell takes', () => {
  const untyped =
    /(\w+) = this\.part\('\w+', ScrollView\)[\s\S]*\b\1\.showItem\(|this\.part\('\w+', ScrollView\)\s*\.showItem\(/
  expect(filesWith(untyped), "Fetch it with this.list('name', cellClass).").toEqual([])
})
