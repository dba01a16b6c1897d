/*
 * Measures what a frame costs with sixty strolling figures on a map and without them. What the map
 * loads is made on the spot: tables, tiles and pictures come from handlers, and a request for a
 * player's look is answered by an event inside the page. Handlers and managers are put in place
 * before the field opens, and the loop is stopped so that the bench steps it by hand. The same
 * figures are then switched on and off in turns while frames are timed.
 */
import { FileUsers } from '../src/core/file_users'
import { assets, loop, Node, stage, Texture } from '../src/engine'
import { openPage } from '../src/engine/draw'
import { globals } from '../src/global'
import { AStar } from '../src/map/a_star'
import { ye_wai } from '../src/map/ye_wai'
import { codeBase } from '../src/mgrs/code_base'
import { EntityMgr } from '../src/mgrs/entity_mgr'
import { GameResMgr } from '../src/mgrs/res_mgr'
import { NewStore } from '../src/newStore'
import { readProtoMap } from '../src/protocol'
import { protoMap } from '../src/protocol/generated/protoMap.json'
import { loadSkin } from '../src/skin/atlas'
import '../src/skin/fonts.css'
import '../src/skin/text_styles'
import { setTableArchive } from '../src/tables'
import { zqx } from '../src/zqx'
import type { Figure } from './figure'

const WALKERS = 60
const LOOKS = 12
const TURNS = 8
const FRAMES = 10

/** As large as the city, in cells. */
const SIDE = 100
/** Cells between the own figure and the others at the most: about a third of them are in sight. */
const NEAR = 25
const CELL = 16

/**
 * Keys run from 1 to 12, the range that `(roleId % LOOKS) + 1` yields in `showPlayer`, so five of
 * the sixty walkers share each look.
 */
const rows = <Row>(row: (i: number) => Row) =>
  Object.fromEntries(Array.from({ length: LOOKS }, (_, i) => [i + 1, row(i + 1)]))

const tables: Record<string, object> = {
  map: { 1: { group: 101, res: 'land', pic: 'land', bornpoint: [50, 50] } },
  image: rows((i) => ({ model: `m${i}` })),
  wardrobe: rows((i) => ({ sourse: i })),
  roleimage: rows(() => ({ res: 1 })),
}

function picture(width: number, height: number): Texture {
  const image = document.createElement('canvas')
  image.width = width
  image.height = height
  const pen = image.getContext('2d')!
  pen.fillStyle = width > height ? 'orange' : 'green'
  // A strip of 768 by 192 gets four bars, at 60, 252, 444 and 636, one for each step of the walk;
  // a square map picture gets a single one.
  for (let x = 0; x < width; x += height) pen.fillRect(x + 60, 20, 70, height - 40)
  return new Texture({ image })
}

const steps = {
  SubTexture: [0, 1, 2, 3].map((i) => ({
    name: `walk|${i}`,
    x: i * 192,
    y: 0,
    width: 192,
    height: 192,
    anchorx: 0.5,
    anchory: 0,
    scalex: 0.5,
    scaley: 0.5,
  })),
}

/**
 * Ids start at 1 like `firstgid`, as 0 means an empty cell in this format. Each of the 10,000
 * cells shows a tile of its own.
 */
const cells = Array.from({ length: SIDE * SIDE }, (_, i) => i + 1)
const land = `<map width="${SIDE}" height="${SIDE}" tilewidth="${CELL}" tileheight="${CELL}">
<tileset firstgid="1" tilewidth="${CELL}" tileheight="${CELL}"><image width="${SIDE * CELL}" height="${SIDE * CELL}"/></tileset>
<layer name="ground" width="${SIDE}" height="${SIDE}"><data encoding="csv">${cells.join()}</data></layer></map>`

function makeManagers(): void {
  setTableArchive({ text: (entry) => JSON.stringify(tables[entry.replace('.json', '')] ?? {}) })
  assets.handle(['.png'], async (address) =>
    address.includes('/map/') ? picture(SIDE * CELL * 2, SIDE * CELL * 2) : picture(768, 192),
  )
  assets.handle(['.json'], async () => steps)
  assets.handle(['.tmx'], async () => land)
  readProtoMap(protoMap as never)
  const finder = new AStar()
  const nothing = () => undefined
  Object.assign(zqx, { CodeBase: codeBase, NewStore: new NewStore(), CountMgr: new FileUsers() })
  // A second call, because its arguments are constructed only after the first has filled `zqx`; in
  // a single call these constructors would run before `CodeBase`, `NewStore` and `CountMgr` are
  // there.
  Object.assign(zqx, {
    ResMgr: new GameResMgr(),
    EntityMgr: new EntityMgr(),
    SceneMgr: { addMainRoleFinish: nothing, getPath: finder.getPath.bind(finder) },
    SoundMgr: { playMusicByPath: nothing },
    ViewMgr: { getUIByName: nothing, getUIJsByName: nothing },
    Net: { request: (_: object, { roleId }: { roleId: number }) => queueMicrotask(() => showPlayer(roleId)) },
  })
}

function showPlayer(roleId: number): void {
  const look = {
    roleId,
    name: `灯谷 ${roleId}`,
    sex: 1,
    head: 1,
    title: 0,
    wardrobe: (roleId % LOOKS) + 1,
    follow: [],
  }
  zqx.NewStore.dispatchEvent('MsgOtherPeopleSceneLookRsp', look)
}

/**
 * Spreads indices from 0 up over -25 to 25. Walker 1 passes 7 and 11, gets -18 and -14, and so
 * stands at 32, 36. Neither 7 nor 11 shares a factor with 51, so the first 51 walkers get
 * different cells.
 */
const around = (i: number) => (i % (2 * NEAR + 1)) - NEAR

const frame = () => new Promise(requestAnimationFrame)

/** A field on which the player's own figure and many others stroll about. */
async function openField(): Promise<Node[]> {
  globals.WinSize = stage.window
  const layer = new Node('layer')
  layer.setPosition(stage.window.width / 2, stage.window.height / 2)
  layer.setScale(2)
  stage.scene.addChild(layer)
  const map = new Node('map').addComponent(ye_wai)
  map._mapScale = 2
  layer.addChild(map.node)
  await new Promise((resolve) => map.loadMaps(1, resolve))
  map.addMainRole()
  map.addPeoples(
    Array.from({ length: WALKERS }, (_, i) => ({
      roleId: i + 1,
      x: 50 + around(i * 7),
      y: 50 + around(i * 11),
    })),
  )
  // The own figure counts too, so this goes on until there are 61 objects. The loop has been
  // stopped by now and moves only through these steps.
  while (map._objects.size <= WALKERS) {
    await frame()
    loop.step()
  }
  // Everybody turns everywhere once, so that all pictures are there.
  for (let i = 0; i < 60; i++) {
    await frame()
    loop.step(0.1)
  }
  return [...map._objects.values()].flatMap(({ isMainRole, node }) => (isMainRole ? [] : [node]))
}

/** A frame with a crowd against one without, in turns; the best ones count. The own figure walks in both. */
export async function bench(): Promise<Figure[]> {
  const host = document.createElement('div')
  host.style.cssText = 'position: absolute; width: 720px; height: 1280px'
  document.body.append(host)
  makeManagers()
  await loadSkin()
  await openPage(host)
  loop.stop()
  const others = await openField()
  // A canvas that already has a context of this kind returns the same one, so the pixel read below
  // waits for the engine's own drawing.
  const gl = host.querySelector('canvas')!.getContext('webgl2')!
  const pixel = new Uint8Array(4)
  const best = [Number.POSITIVE_INFINITY, Number.POSITIVE_INFINITY]
  for (let turn = 0; turn < TURNS; turn++) {
    for (const [side, crowded] of [true, false].entries()) {
      for (const other of others) other.active = crowded
      let spent = 0
      // Three frames run uncounted, so that work caused by the switch stays out of the mean.
      for (let i = -3; i < FRAMES; i++) {
        await frame()
        // The wait for the browser's frame stays outside the measured time. Reading a pixel holds
        // the script until the graphics are done, so their work counts as well.
        const start = performance.now()
        loop.step()
        // A frame is over when its last pixel is drawn.
        gl.readPixels(0, 0, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, pixel)
        if (i >= 0) spent += (performance.now() - start) / FRAMES
      }
      best[side] = Math.min(best[side]!, spent)
    }
  }
  const [value, peer] = best as [number, number]
  return [
    {
      name: `crowd, a frame with ${WALKERS} walkers on the map against one without`,
      value: +value.toFixed(2),
      unit: 'ms',
      peer: +peer.toFixed(2),
      ratio: +(value / peer).toFixed(2),
    },
  ]
}
