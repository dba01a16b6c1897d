import type { Plugin } from 'vite'

/** What a built client keeps in its modules, by the file that makes it. */
const PARTS = {
  'src/zqx.ts': 'zqx',
  'src/engine/scene/stage.ts': 'stage',
  'src/engine/scene/life.ts': 'timers',
  'src/engine/load/assets.ts': 'assets',
}

/** Hands these parts of a built client to its page, for those who play it from outside. */
export const reachable = (): Plugin => ({
  name: 'reachable',
  transform(code, id) {
    const [, part] = Object.entries(PARTS).find(([file]) => id.endsWith(`/${file}`)) ?? []
    return part && { code: `${code}\nglobalThis.${part} = ${part}`, map: null }
  },
})
