import { ScrollView } from '../src/core/component/scroll_view'
import { List, Piece, Strip, Txt } from '../src/core/kit'
import { Component, instantiate, Label, loop, registerPrefab, stage } from '../src/engine'
import { openPage } from '../src/engine/draw'
import { loadSkin } from '../src/skin/atlas'
import '../src/skin/text_styles'
import type { Figure } from './figure'

const ROWS = [50, 5000]
const TURNS = 20
const FRAMES = 30
/** Pixels in a frame, as after a strong swipe. */
const SPEED = 45
/** Both lists show the same texts, since a text costs more when it is first seen. */
const TEXTS = 50

class bench_unit extends Component {
  private readonly title = this.part('title', Label)
  private readonly note = this.part('note', Label)

  initData(index: number, entry: { name: string }): void {
    this.title.string = entry.name
    this.note.string = `No. ${index % TEXTS} 灯谷`
  }
}
registerPrefab({
  name: 'bench_unit',
  layout: Strip({
    is: 'row',
    width: 648,
    height: 112,
    gap: 16,
    children: [
      Piece({ is: 'icon-gift' }),
      Txt({ name: 'title', as: 'rowTitle', width: 260 }),
      Txt({ name: 'note', as: 'note', width: 240 }),
    ],
  }),
  type: bench_unit,
})

function openList(rows: number): ScrollView {
  const layout = { childs: [List({ name: 'list', cell: 'bench_unit', width: 688, height: 1200 })] }
  const root = instantiate({ name: 'bench', layout })
  root.setPosition(360, 640)
  stage.scene.addChild(root)
  const list = root.parts!.component('list', ScrollView)
  list.showItem(Array.from({ length: rows }, (_, i) => ({ name: `Row ${i % TEXTS}` })))
  for (let i = 0; i < 60; i++) loop.step()
  root.active = false
  return list
}

/** Milliseconds for some frames of scrolling on, and back from the end. */
async function scroll(list: ScrollView, from: number): Promise<number> {
  const { range } = list
  let spent = 0
  list.node.parent!.active = true
  for (let frame = from - 5; frame < from + FRAMES; frame++) {
    await new Promise(requestAnimationFrame)
    const start = performance.now()
    const way = (frame * SPEED) % (2 * range.y)
    list.setOffset(way > range.y ? 2 * range.y - way : way)
    loop.step()
    if (frame >= from) spent += performance.now() - start
  }
  list.node.parent!.active = false
  return spent
}

const median = (times: number[]) => times.toSorted((a, b) => a - b)[times.length >> 1]!

/** A long list against a short one, in turns. */
export async function bench(): Promise<Figure[]> {
  const host = document.createElement('div')
  host.style.cssText = 'position: absolute; width: 720px; height: 1280px'
  document.body.append(host)
  await loadSkin()
  await openPage(host)
  loop.stop()
  const lists = ROWS.map(openList)
  const spent: [number[], number[]] = [[], []]
  for (let turn = -2; turn < TURNS; turn++) {
    for (const [side, list] of lists.entries()) {
      const time = await scroll(list, (turn + 3) * FRAMES)
      if (turn >= 0) spent[side]!.push(time / FRAMES)
    }
  }
  const [value, peer] = spent.map(median) as [number, number]
  return [
    {
      name: `list, a frame of scrolling ${ROWS[0]} rows against ${ROWS[1]}`,
      value: +value.toFixed(2),
      unit: 'ms',
      peer: +peer.toFixed(2),
      ratio: +(value / peer).toFixed(2),
    },
  ]
}
