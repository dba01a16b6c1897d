import { ScrollView } from '../src/core/component/scroll_view'
import { List, Piece, Strip, Txt } from '../src/core/kit'
import { Component, instantiate, Label, loop, registerPrefab, stage } from '../src/engine'
import { openPage } from '../src/engine/draw'
import { loadSkin } from '../src/skin/atlas'
import '../src/skin/fonts.css'
import '../src/skin/text_styles'
import type { Figure } from './figure'

const ROWS = [5000, 50]
const TURNS = 36
const FRAMES = 10
/** Pixels in a frame, as after a strong swipe. */
const SPEED = 45
const MARGIN = 500
/** A text costs more when it is first seen, so in both lists every cell that comes into sight has new ones. */
let shown = 0

class bench_unit extends Component {
  private readonly title = this.part('title', Label)
  private readonly note = this.part('note', Label)

  initData(): void {
    shown += 1
    this.title.string = `Row ${shown}`
    this.note.string = `No. ${shown} 灯谷`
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

function openList(rows: number): ScrollView<unknown> {
  const layout = { childs: [List({ name: 'list', cell: 'bench_unit', width: 688, height: 1200 })] }
  const root = instantiate({ name: 'bench', layout })
  root.setPosition(360, 640)
  stage.scene.addChild(root)
  const list = root.parts!.component<ScrollView<unknown>>('list', ScrollView)
  list.showItem(Array.from({ length: rows }, (_, i) => ({ i })))
  for (let i = 0; i < 60; i++) loop.step()
  root.active = false
  return list
}

/** Milliseconds for a frame of scrolling on from where the turn before it ended. */
async function scroll(list: ScrollView<unknown>, turn: number): Promise<number> {
  // Far from both ends the short list has as many cells in view as the long one.
  const most = list.range.y - 2 * MARGIN
  let spent = 0
  list.node.parent!.active = true
  for (let frame = -5; frame < FRAMES; frame++) {
    await new Promise(requestAnimationFrame)
    const way = ((turn * FRAMES + frame) * SPEED) % (2 * most)
    const start = performance.now()
    list.setOffset(0, MARGIN + (way > most ? 2 * most - way : way))
    loop.step()
    if (frame >= 0) spent += performance.now() - start
  }
  list.node.parent!.active = false
  return spent / FRAMES
}

/** A long list against a short one, in turns; the best turn counts. */
export async function bench(): Promise<Figure[]> {
  const host = document.createElement('div')
  host.style.cssText = 'position: absolute; width: 720px; height: 1280px'
  document.body.append(host)
  await loadSkin()
  await openPage(host)
  loop.stop()
  const lists = ROWS.map(openList)
  const best = [Number.POSITIVE_INFINITY, Number.POSITIVE_INFINITY]
  for (let turn = 1; turn <= TURNS; turn++) {
    for (const [side, list] of lists.entries()) best[side] = Math.min(best[side]!, await scroll(list, turn))
  }
  const [value, peer] = best as [number, number]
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
