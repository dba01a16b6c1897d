import { Container, Sprite as PixiSprite, Texture as PixiTexture, Text, WebGLRenderer } from 'pixi.js'
import { Label, loop, Node, Sprite, SpriteFrame, stage, Texture } from '../src/engine'
import { openPage } from '../src/engine/draw'
import type { Figure } from './figure'

const FRAMES = 200
/** These frames make the texts and warm the code up. */
const FIRST_FRAMES = 30
/** So many of the slowest do not count: something else took the processor. */
const DISTURBED = 20
const WIDTH = 720
const HEIGHT = 1280

/** Things on the stage; `place` puts one of them somewhere. */
interface Crowd {
  place(i: number, x: number, y: number): void
  /** Shows what was placed. */
  draw(): void
  clear(): void
}

/** A ball, as a picture. */
function picture(): HTMLCanvasElement {
  const canvas = document.createElement('canvas')
  canvas.width = canvas.height = 32
  const pen = canvas.getContext('2d')!
  pen.fillStyle = 'orange'
  pen.arc(16, 16, 15, 0, 7)
  pen.fill()
  return canvas
}

const words = (i: number) => `Lv.${i} 灯谷`

type Kind = 'sprites' | 'labels'

/** How both sides make a crowd of a kind. */
type Maker = (kind: Kind, count: number) => Crowd

async function ours(host: HTMLElement): Promise<Maker> {
  await openPage(host)
  loop.stop()
  const frame = new SpriteFrame(new Texture({ image: picture() }))
  return (kind, count) => {
    const nodes = Array.from({ length: count }, (_, i) => {
      const node = new Node()
      if (kind === 'sprites') node.addComponent(Sprite).spriteFrame = frame
      else node.addComponent(Label).string = words(i)
      stage.scene.addChild(node)
      return node
    })
    return {
      place: (i, x, y) => nodes[i]!.setPosition(x, y),
      draw: () => loop.step(),
      clear: () => stage.scene.clear(),
    }
  }
}

async function bare(host: HTMLElement): Promise<Maker> {
  const renderer = new WebGLRenderer()
  await renderer.init({ width: WIDTH, height: HEIGHT, antialias: true, backgroundAlpha: 0 })
  host.append(renderer.canvas as HTMLCanvasElement)
  const texture = PixiTexture.from(picture())
  const style = { fontFamily: 'sans-serif', fontSize: 26, fill: 'white' }
  return (kind, count) => {
    const scene = new Container()
    const things = Array.from({ length: count }, (_, i) => {
      const anchor = 0.5
      return scene.addChild(
        kind === 'sprites'
          ? new PixiSprite({ texture, anchor })
          : new Text({ text: words(i), style, anchor }),
      )
    })
    return {
      place: (i, x, y) => things[i]!.position.set(x, HEIGHT - y),
      draw: () => renderer.render(scene),
      clear: () => scene.destroy({ children: true }),
    }
  }
}

/** Both sides move the same crowd through the same frames, in turns. */
async function race(makers: readonly Maker[], kind: Kind, count: number): Promise<Figure> {
  const crowds = makers.map((make) => make(kind, count))
  const spent: number[][] = [[], []]
  for (let frame = 0; frame < FIRST_FRAMES + FRAMES + DISTURBED; frame++) {
    for (const [side, { place, draw }] of crowds.entries()) {
      await new Promise(requestAnimationFrame)
      const start = performance.now()
      for (let i = 0; i < count; i++) {
        place(i, 20 + ((i * 37 + frame * (1 + (i % 5))) % (WIDTH - 40)), 20 + ((i * 61) % (HEIGHT - 40)))
      }
      draw()
      if (frame >= FIRST_FRAMES) spent[side]!.push(performance.now() - start)
    }
  }
  for (const crowd of crowds) crowd.clear()
  const [value, peer] = spent.map(sumOfQuickest) as [number, number]
  return {
    name: `scene ${kind}, ${count} moving for ${FRAMES} frames`,
    value: +value.toFixed(1),
    unit: 'ms',
    peer: +peer.toFixed(1),
    ratio: +(value / peer).toFixed(2),
  }
}

function sumOfQuickest(times: number[]): number {
  times.sort((a, b) => a - b)
  return times.slice(0, FRAMES).reduce((sum, time) => sum + time, 0)
}

export async function bench(): Promise<Figure[]> {
  const hosts = [0, 1].map(() => {
    const host = document.createElement('div')
    host.style.cssText = `position: absolute; width: ${WIDTH}px; height: ${HEIGHT}px`
    document.body.append(host)
    return host
  })
  const makers = [await ours(hosts[0]!), await bare(hosts[1]!)]
  const figures = [await race(makers, 'sprites', 2000), await race(makers, 'labels', 500)]
  for (const host of hosts) host.remove()
  return figures
}
