import { readdirSync, readFileSync } from 'node:fs'
import { dirname, join, relative } from 'node:path'
import { expect, test } from 'vitest'

/** What each room may import, as the beginnings of paths; a room may always import itself. */
const RULES: Record<string, { only?: string[]; never?: string[] }> = {
  'src/engine': { only: ['pixi.js', 'fflate'] },
  'src/protocol': { only: ['protobufjs'] },
  'src/lib': { only: ['#engine', 'fflate'] },
  'src/view': { never: ['src/engine', 'pixi.js', 'sandbox'] },
  'src/core': { never: ['src/engine', 'pixi.js', 'sandbox', 'src/view'] },
  'src/mgrs': { never: ['src/engine', 'pixi.js', 'sandbox'] },
  sandbox: { never: ['src/view', 'src/core', 'src/mgrs', 'src/engine', 'src/newStore', 'src/global'] },
}

/** Views talk to managers through the registry; their types are free. */
const MANAGERS = /^src\/mgrs\/\w+_mgr$|^src\/(newStore|mgrs\/net|mgrs\/http)$/

interface Import {
  file: string
  target: string
  typeOnly: boolean
}

function importsOf(folder: string): Import[] {
  return readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((file) => /\.tsx?$/.test(file) && !file.includes('generated'))
    .flatMap((name) => {
      const file = join(folder, name)
      const source = readFileSync(file, 'utf8')
      const found = source.matchAll(/^(?:import|export)\s+(type\s)?(?:[^'";]*?\sfrom\s+)?'([^']+)'/gms)
      return [...found].map(([, type, from]) => ({
        file,
        target: from!.startsWith('.') ? relative('.', join(dirname(file), from!)) : from!,
        typeOnly: !!type,
      }))
    })
}

const within = (path: string, folder: string) => path === folder || path.startsWith(`${folder}/`)

test.each(Object.entries(RULES))('%s imports only what it may', (room, { only, never = [] }) => {
  const wrong = importsOf(room).filter(({ target, typeOnly }) => {
    if (typeOnly || within(target, room)) return false
    return only ? !only.some((allowed) => within(target, allowed)) : never.some((bad) => within(target, bad))
  })
  expect(wrong.map(({ file, target }) => `${file} imports ${target}`)).toEqual([])
})

test('only the drawing side knows the renderer', () => {
  const others = importsOf('src').filter(
    ({ file, target }) => within(target, 'pixi.js') && !within(file, 'src/engine/draw'),
  )
  expect(others.map(({ file }) => file)).toEqual([])
})

test('views reach managers through the registry', () => {
  const direct = importsOf('src/view').filter(
    ({ file, target, typeOnly }) => !typeOnly && MANAGERS.test(target) && !within(file, 'src/view/game'),
  )
  expect(direct.map(({ file, target }) => `${file} imports ${target}`)).toEqual([])
})
