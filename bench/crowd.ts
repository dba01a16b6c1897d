import { CountMgr } from '../src/core/count_mgr'
import { assets, loop, Node, stage, Texture } from '../src/engine'
import { openPage } from '../src/engine/draw'
import type { entity_cityPlayer } from '../src/entity/entity_cityPlayer'
import { globals } from '../src/global'
import { AStar } from '../src/map/a_star'
import { ye_wai } from '../src/map/ye_wai'
import { codeBase } from '../src/mgrs/code_base'
import { EntityMgr } from '../src/mgrs/entity_mgr'
import { ResMgr } from '../src/mgrs/res_mgr'
import { NewStore } from '../src/newStore'
import { loadSkin } from '../src/skin/atlas'
import '../src/skin/text_styles'
import { setTableArchive } from '../src/tables'
import { zqx } from '../src/zqx'
import type { Figure } from './figure'

const WALKERS = 60
const LOOKS = 12
const TURNS = 10
const FRAMES = 20

/** In cells. All of it is seen at once, with everybody on it. */
const WIDTH = 26
const HEIGHT = 44
const CELL = 16

const rows = <Row>(row: (i: number) => Row) =>
  Object.fromEntries(Array.from({ length: LOOKS }, (_, i) => [i + 1, row(i + 1)]))

const tables: Record<string, object> = {
  map: { 1: { group: 101, res: 'land', pic: 'land', bornpoint: [13, 22] } },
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

const cells = Array.from({ length: WIDTH * HEIGHT }, (_, i) => i + 1)
const land = `<map width="${WIDTH}" height="${HEIGHT}" tilewidth="${CELL}" tileheight="${CELL}">
<tileset firstgid="1" tilewidth="${CELL}" tileheight="${CELL}"><image width="${WIDTH * CELL}" height="${HEIGHT * CELL}"/></tileset>
<layer name="ground" width="${WIDTH}" height="${HEIGHT}"><data encoding="csv">${cells.join()}</data></layer></map>`

function makeManagers(): void {
  setTableArchive({ text: (entry) => JSON.stringify(tables[entry.replace('.json', '')] ?? {}) })
  assets.handle(['.png'], async (address) =>
    address.includes('/map/') ? picture(WIDTH * CELL * 2, HEIGHT * CELL * 2) : picture(768, 192),
  )
  assets.handle(['.json'], async () => steps)
  assets.handle(['.tmx'], async () => land)
  const finder = new AStar()
  const nothing = () => undefined
  Object.assign(zqx, { CodeBase: codeBase, NewStore: new NewStore(), CountMgr: new CountMgr() })
  Object.assign(zqx, {
    ResMgr: new ResMgr(),
    EntityMgr: new EntityMgr(),
    SceneMgr: { addMainRoleFinish: nothing, getPath: finder.getPath.bind(finder) },
    SoundMgr: { playMusicByPath: nothing },
    ViewMgr: { getUIByName: nothing },
  })
}

const frame = () => new Promise(requestAnimationFrame)

/** A field on which the player's own figure and many others stroll about. */
async function openField(): Promise<entity_cityPlayer[]> {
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
  const others: entity_cityPlayer[] = []
  for (let i = 0; i < WALKERS; i++) {
    zqx.EntityMgr.createOtherPlayer((figure) => {
      figure.isOtherPar = true
      figure.setOtherRoleInfo({ roleId: i, name: `灯谷 ${i}`, wardrobe: (i % LOOKS) + 1 })
      map.addObject(figure, { x: 2 + ((i * 7) % (WIDTH - 4)), y: 2 + ((i * 11) % (HEIGHT - 4)) })
      others.push(figure)
    })
  }
  while (map._objects.size <= WALKERS) {
    await frame()
    loop.step()
  }
  // Everybody turns everywhere once, so that all pictures are there.
  for (let i = 0; i < 60; i++) {
    await frame()
    loop.step(0.1)
  }
  return others
}

/** A frame of an empty field against one with a crowd, in turns. The own figure walks in both. */
export async function bench(): Promise<Figure[]> {
  const host = document.createElement('div')
  host.style.cssText = 'position: absolute; width: 720px; height: 1280px'
  document.body.append(host)
  makeManagers()
  await loadSkin()
  await openPage(host)
  loop.stop()
  const others = await openField()
  const spent = [0, 0]
  for (let turn = -2; turn < TURNS; turn++) {
    for (const [side, crowded] of [true, false].entries()) {
      for (const { node } of others) node.active = crowded
      for (let i = -5; i < FRAMES; i++) {
        await frame()
        const start = performance.now()
        loop.step()
        if (turn >= 0 && i >= 0) spent[side]! += (performance.now() - start) / TURNS / FRAMES
      }
    }
  }
  const [value, peer] = spent as [number, number]
  return [
    {
      name: `crowd, a frame with ${WALKERS} walkers against one without`,
      value: +value.toFixed(2),
      unit: 'ms',
      peer: +peer.toFixed(2),
      ratio: +(value / peer).toFixed(2),
    },
  ]
}
