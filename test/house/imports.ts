import { readdirSync, readFileSync } from 'node:fs'
import { dirname, join } from 'node:path/posix'

/** Each hand-written file of the client and the stand-in world, with its text. */
export const sources = new Map(
  ['src', 'sandbox']
    .flatMap((room) =>
      readdirSync(room, { recursive: true, encoding: 'utf8' }).map((name) => join(room, name)),
    )
    .filter((file) => /\.tsx?$/.test(file) && !file.includes('/generated/'))
    .map((file) => [file, readFileSync(file, 'utf8')]),
)

export interface Import {
  file: string
  /** A file from the project's root, or a package. */
  target: string
}

function resolve(file: string, from: string): string {
  if (!from.startsWith('.')) return from
  const path = join(dirname(file), from)
  return ['.ts', '.tsx', '/index.ts'].map((ending) => path + ending).find((each) => sources.has(each)) ?? path
}

/** What is imported when the code runs; `import type` is free everywhere. */
export const imports: Import[] = [...sources].flatMap(([file, text]) =>
  [...text.matchAll(/^(?:import|export)\s+(type\s)?(?:[^'";]*?\sfrom\s+)?'([^']+)'/gms)].flatMap(
    ([, type, from]) => (type ? [] : { file, target: resolve(file, from!) }),
  ),
)

/** In the folder, or the file of its name. */
export const within = (path: string, place: string) =>
  path === place || path.startsWith(`${place}/`) || path.startsWith(`${place}.ts`)

export const described = (found: Import[]) => found.map(({ file, target }) => `${file} imports ${target}`)

/** The shortest way from a start to somewhere that is sought, with both ends. */
export function wayTo(start: string, next: (at: string) => string[], sought: (at: string) => boolean) {
  const ways = [[start]]
  const seen = new Set<string>()
  for (const way of ways) {
    for (const step of next(way.at(-1)!)) {
      if (sought(step)) return [...way, step].join(' → ')
      if (!seen.has(step)) ways.push([...way, step])
      seen.add(step)
    }
  }
  return undefined
}
