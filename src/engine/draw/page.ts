import 'pixi.js/unsafe-eval'
import { Ticker, WebGLRenderer } from 'pixi.js'
import { Texture } from '../picture/texture'
import { screen } from '../scene/changes'
import { loop } from '../scene/loop'
import type { Node } from '../scene/node'
import { stage } from '../scene/stage'
import { EditBox } from '../text/edit-box'
import { Lettering } from '../text/lettering'
import { typeOver } from '../text/page-input'
import { feedTouches } from '../touch/page'
import { Brush } from './brush'
import { fitCanvas } from './fit'
import { forgetImages, prepare, uploaded } from './images'
import { Letters } from './letters'
import { Matrix } from './matrix'
import { Scene } from './scene'
import { Triangles } from './triangles'

/** More pixels cost time and are hardly seen. */
const FINEST = 2

/** Shows the stage in an element of the page, as large as it is, and lets the game run. Fails where it can't draw. */
export async function openPage(host: HTMLElement): Promise<void> {
  const canvas = document.createElement('canvas')
  canvas.style.display = 'block'
  host.append(canvas)
  // The renderer needs no frames of its own: the brush tells it when to tidy up.
  Ticker.system.autoStart = false
  const renderer = new WebGLRenderer()
  // On fine screens nobody sees the steps of an edge.
  const antialias = devicePixelRatio < FINEST
  await renderer.init({ canvas, manageImports: false, backgroundAlpha: 0, antialias })
  if (renderer.context.webGLVersion < 2) throw new Error('This browser has no WebGL 2')

  Texture._prepare = (texture) => prepare(texture, renderer)
  const triangles = new Triangles()
  const letters = new Letters(renderer)
  const scene = new Scene(triangles, letters)
  const brush = new Brush(renderer, triangles)
  const place = new Matrix()

  fitCanvas(canvas, host, () => {
    const { clientWidth, clientHeight } = canvas
    const ratio = Math.min(devicePixelRatio, FINEST)
    renderer.resize(Math.round(clientWidth * ratio), Math.round(clientHeight * ratio))
    stage.resize(clientWidth, clientHeight)
    screen.stale = true
  })

  const showAll = () => {
    screen.stale = false
    screen.whole = screen.drawn
    const { x, y, height } = stage.visible
    const density = renderer.height / height
    place.set(density, 0, 0, density, -x * density, -y * density)
    letters.begin()
    scene.show(stage.scene, place, renderer.width, renderer.height)
  }

  /** What changes while a frame is drawn belongs to the next. */
  let spare: Node[] = []
  loop.during('draw', () => {
    const { stale, changed } = screen
    if (!stale && !changed.length) return
    screen.changed = spare
    spare = changed
    screen.drawn += 1
    if (stale || !scene.renew(changed)) showAll()
    changed.length = 0
    if (letters.end()) screen.stale = true
    brush.draw()
    uploaded(renderer)
  })

  const again = () => {
    letters.forget()
    brush.forget()
    screen.stale = true
  }
  canvas.addEventListener('webglcontextrestored', () => {
    forgetImages()
    again()
  })
  document.fonts.addEventListener('loadingdone', () => {
    refit(stage.scene)
    again()
  })
  document.addEventListener('visibilitychange', () => stage.emit(document.hidden ? 'hidden' : 'shown'))
  feedTouches(canvas)
  typeOver(canvas)
  loop.run()
}

/** Letters that have just come need other room than those that stood in for them. What is being typed is left alone. */
function refit(node: Node): void {
  const text = node.getComponent(Lettering)
  if (!(text instanceof EditBox && text.isFocused)) text?.refit()
  for (const child of node.children) refit(child)
}
