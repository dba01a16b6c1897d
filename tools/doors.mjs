// Tells the compiler what the folders hold, in src/generated: the layouts of src/view, src/map and src/entity,
// with one lazy module for each folder of them, and the row types of src/tables/rows.
import { mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { basename, join, posix, relative, sep } from 'node:path'
import { fileURLToPath } from 'node:url'
import { HEAD, writeProtocol } from './proto.mjs'
import { viewData } from './view_data.mjs'

const SRC = fileURLToPath(new URL('../src', import.meta.url))
const LAYOUT_ROOMS = ['view', 'map', 'entity']
const ROWS = 'tables/rows'

/** Paths from `src`, without their ending, and what the files hold. */
function sources(src, folder, ending) {
  return readdirSync(join(src, folder), { recursive: true })
    .filter((file) => file.endsWith(ending))
    .sort()
    .map((file) => ({
      name: basename(file, ending),
      path: `${folder}/${file.slice(0, -ending.length).replaceAll(sep, '/')}`,
      text: readFileSync(join(src, folder, file), 'utf8'),
    }))
}

function layoutsIn(src) {
  const layouts = new Map()
  for (const file of LAYOUT_ROOMS.flatMap((room) => sources(src, room, '.tsx'))) {
    // The others only hold what several layouts share.
    if (!/^export (const layout\b|\{[^}]*\blayout\b[^}]*\})/m.test(file.text)) continue
    const other = layouts.get(file.name)
    if (other)
      throw new Error(`Two layouts are called ${file.name}: ${other.path} and ${file.path}. Rename one.`)
    layouts.set(file.name, file)
  }
  return [...layouts.values()]
}

/** "view/guild/hall/guild_hall_pop" is loaded with "guild", "entity/entity_npc" with "entity". */
const folderOf = ({ path }) => (path.startsWith('view/') ? path.split('/', 2).join('_') : path.split('/')[0])

const FROM = /^(?:import|export) (?!type )[^']*? from '(\.[^']+)'/gm

/** The files in view folders that others use: those of "item", and all that an index.ts leads to in its folder. */
function sharedIn(src) {
  const files = new Map(
    ['.ts', '.tsx'].flatMap((ending) => sources(src, 'view', ending)).map((file) => [file.path, file]),
  )
  const shared = new Set([...files.keys()].filter((path) => /^view\/(item\/|[^/]+\/index$)/.test(path)))
  for (const path of shared) {
    for (const [, target] of files.get(path).text.matchAll(FROM)) {
      const next = files.get(posix.join(posix.dirname(path), target))
      if (next && folderOf(next) === folderOf({ path })) shared.add(next.path)
    }
  }
  return shared
}

/** What the layout's class takes. Only a type that cannot be read is looked up there, which ties the file to all. */
function dataOf(read, { name, path, text }) {
  const exported = new RegExp(`^export ((class|const) ${name}\\b|\\{[^}]*\\b${name}\\b[^}]*\\})`, 'm')
  if (!exported.test(text)) return 'undefined'
  return read(path, name) ?? `DataIn<import('../${path}').${name}>`
}

function rowOf({ path, text }) {
  const [, row] = text.match(/^export (?:interface|type) (\w+Row)\b/m) ?? []
  if (!row)
    throw new Error(`src/${path}.ts has to export the type of its rows, with a name that ends in "Row".`)
  return `import('../${path}').${row}`
}

/**
 * What an empty cell of each column holds, if that is no number; nothing where the column may be left out. Where the
 * type names `[]`, an empty list says something, and the column is left alone.
 */
function emptyCells({ name, text }) {
  const [, columns = ''] = text.match(/^export interface \w+Row\b[^{]*\{\n([\s\S]*?)^\}/m) ?? []
  const cells = []
  for (const [, column, optional, type] of columns.matchAll(/^ {2}(\w+)(\??): (.+)$/gm)) {
    if (type.split(' | ').some((kind) => ['number', 'unknown', '[]'].includes(kind))) continue
    const empty = type === 'string' ? "''" : '[]'
    cells.push(`${column}: ${optional ? 'undefined' : empty}`)
  }
  return cells.length ? `  ${name}: { ${cells.join(', ')} },\n` : ''
}

const lines = (list, line) => list.map((each) => `${line(each)}\n`).join('')

/** The generated files for a source folder, by their paths. */
export function doorsOf(src) {
  const layouts = layoutsIn(src)
  const shared = sharedIn(src)
  const moduleOf = (file) => (shared.has(file.path) ? 'shared' : folderOf(file))
  const modules = [...new Set(layouts.map(moduleOf))].map((name) => ({
    name,
    own: layouts.filter((layout) => moduleOf(layout) === name),
  }))
  const read = viewData(src, layouts)
  const loader = ({ name, own }) =>
    `  [() => import('./${name}'), ${JSON.stringify(own.map((layout) => layout.name))}],`
  const files = {
    'tables.d.ts': `/** The row of each table. */
export interface Tables {
${lines(sources(src, ROWS, '.ts'), (file) => `  ${file.name}: ${rowOf(file)}`)}}
`,
    'empty_cells.ts': `/** What an empty cell holds, by table and column. Columns of numbers are left out. */
export const emptyCells: Record<string, Record<string, unknown>> = {
${sources(src, ROWS, '.ts').map(emptyCells).join('')}}
`,
    'layouts.ts': `import type { DataIn } from '../layouts/names'

/** What the class of each layout takes as its data. */
export interface Layouts {
${lines(layouts, (file) => `  ${file.name}: ${dataOf(read, file)}`)}}
`,
    // No TypeScript, or the compiler would follow the imports and tie every view to all that opens one.
    'modules.js': `export const modules = [
${lines(modules, loader)}]
`,
    'modules.d.ts': 'export const modules: [load: () => Promise<object>, layouts: string[]][]\n',
  }
  for (const { name, own } of modules) {
    files[`${name}.ts`] = lines(own, (file) => `export * as ${file.name} from '../${file.path}'`)
  }
  return files
}

/** Leaves a file alone that has not changed, so that nothing is built anew without need. */
export function writeDoors() {
  const files = doorsOf(SRC)
  const folder = join(SRC, 'generated')
  mkdirSync(folder, { recursive: true })
  const there = readdirSync(folder)
  for (const name of there) if (!(name in files)) rmSync(join(folder, name), { force: true })
  for (const [name, body] of Object.entries(files)) {
    const path = join(folder, name)
    const text = HEAD + body
    if (!there.includes(name) || readFileSync(path, 'utf8') !== text) writeFileSync(path, text)
  }
}

/** Makes the generated files, and keeps those of the folders true while Vite runs. */
export function doors() {
  const watched = [...LAYOUT_ROOMS, ROWS].map((folder) => join(folder, sep))
  return {
    name: 'doors',
    // Also for `npx vitest`, which no command of ours has prepared.
    configResolved() {
      writeProtocol()
      writeDoors()
    },
    configureServer({ watcher, config }) {
      watcher.on('all', (_event, path) => {
        if (!watched.some((folder) => relative(SRC, path).startsWith(folder))) return
        try {
          writeDoors()
        } catch (error) {
          config.logger.error(error.message)
        }
      })
    },
  }
}
