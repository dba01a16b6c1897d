import { assets, loop, stage, Texture, timers } from '#engine'
import { settings } from '../../src/config'
import { FileUsers } from '../../src/core/file_users'
import { globals } from '../../src/global'
import { GameResMgr } from '../../src/mgrs/res_mgr'
import { zqx } from '../../src/zqx'
import { useManagers, useTables } from '../core/world'

/** The resource server: what lies at a path; a number is the width of a square picture. */
export const files: Record<string, object | number> = {}
/** The paths that were asked for. */
export const asked: string[] = []

async function answer(address: string): Promise<unknown> {
  const path = address.slice(settings.RES_SERVER.length)
  asked.push(path)
  const file = files[path]
  if (file === undefined) throw new Error('404')
  return typeof file === 'number' ? new Texture({ width: file, height: file }) : file
}

const cell = (name: string, x: number, more?: object) => ({
  name: `${name}|${x}`,
  ...{ x, y: 0, width: 10, height: 10, anchorx: 0.5, anchory: 0, ...more },
})

const frames = {
  SubTexture: [cell('a', 0), cell('a', 10, { scalex: 2, scaley: 0 }), cell('b', 20), cell('a', 30)],
}

const tree = {
  t: [
    { p: [0, 0], s: [10, 10] },
    { p: [10, 0], s: [20, 10] },
  ],
  s: [
    { l: 'body', t: 0, p: [5, 0], c: [1] },
    { l: 'body/hand', t: 1, p: [3, 4], r: 90 },
  ],
  a: {
    wave: {
      'body/hand': {
        s: 1,
        pt: [
          [0, 0, 0, 0],
          [1, 0, 10, 20],
        ],
        tt: [
          [0, 1],
          [0.5, 0],
        ],
        ct: [[0, 0, 100, 50, 0]],
      },
    },
    rest: {},
  },
}

const turn = (seconds: number) => ({
  bones: { arm: { rotate: [{ angle: 0 }, { time: seconds, angle: 90 }] } },
})

const skeleton = {
  bones: [{ name: 'root' }, { name: 'arm', parent: 'root', x: 10 }],
  animations: { rise: turn(1), fall: turn(0.5) },
  z: '\nskeleton.png\nsize: 10, 10\n\nskeleton2.png\nsize: 10, 10\n',
  p: 2,
}

/** Fresh managers and an empty scene; every kind of animation lies on the server. */
export function begin(): void {
  assets.handle(['.png', '.jpg', '.json'], answer)
  stage.scene.clear()
  pass(0.1)
  if (zqx.CountMgr) timers.stopAll(zqx.CountMgr)
  for (const path of asked.splice(0)) assets.release(settings.RES_SERVER + path)
  Object.assign(globals, { ResNetPath: 'art/' })
  useTables({
    animpath: {
      1: { path: 'frames' },
      2: { type: 3, path: 'cells' },
      3: { type: 2, path: 'tree' },
      4: { type: 1, path: 'skeleton' },
      5: { path: 'nowhere' },
    },
  })
  useManagers({ CountMgr: new FileUsers() })
  useManagers({ ResMgr: new GameResMgr() })
  Object.assign(files, {
    'art/frames.png': 40,
    'art/frames.json': frames,
    'art/cells.png': 256,
    'art/tree.png': 40,
    'art/tree.json': tree,
    'art/skeleton/skeleton.png': 10,
    'art/skeleton/skeleton2.png': 10,
    'art/skeleton/skeleton.json': skeleton,
  })
}

export function pass(seconds: number): void {
  for (let i = 0; i < Math.round(seconds * 100); i++) loop.step(0.01)
}

/** Until everything that was asked for has come. */
export async function arrival(): Promise<void> {
  do await new Promise((resolve) => setTimeout(resolve))
  while (assets.busy)
}
