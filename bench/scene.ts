import { Container, Sprite as PixiSprite, Texture as PixiTexture, Text, WebGLRenderer } from 'pixi.js'
import { Label, loop, Node, Sprite, SpriteFrame, stage, Texture } from '../src/engine'
import { openPage } from '../src/engine/draw'
import type { Figure } from './figure'

const TURNS = 30
/** Frames in one of them: the page's clock is coarse. */
const FRAMES = 40
/** These warm the code up. */
const FIRST_TURNS = 5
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

interface Crowding {
  sprites: number
  labels: number
  /** So many of them move, the same ones all the time. */
  moving: number
}

/** How both sides make a crowd. */
type Maker = (crowding: Crowding) => Crowd

const times = <T>(count: number, make: (i: number) => T) => Array.from({ length: count }, (_, i) => make(i))

async function ours(host: HTMLElement): Promise<Maker> {
  await openPage(host)
  loop.stop()
  const frame = new SpriteFrame(new Texture({ image: picture() }))
  return ({ sprites, labels }) => {
    const add = (fill: (node: Node) => void) => {
      const node = new Node()
      fill(node)
      stage.scene.addChild(node)
      return node
    }
    const nodes = [
      ...times(sprites, () =>
        add((node) => {
          node.addComponent(Sprite).spriteFrame = frame
        }),
      ),
      ...times(labels, (i) =>
        add((node) => {
          node.addComponent(Label).string = words(i)
        }),
      ),
    ]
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
  const anchor = 0.5
  return ({ sprites, labels }) => {
    const scene = new Container()
    const things = [
      ...times(sprites, () => scene.addChild(new PixiSprite({ texture, anchor }))),
      ...times(labels, (i) => scene.addChild(new Text({ text: words(i), style, anchor }))),
    ]
    return {
      place: (i, x, y) => things[i]!.position.set(x, HEIGHT - y),
      draw: () => renderer.render(scene),
      clear: () => scene.destroy({ children: true }),
    }
  }
}

/** Both sides move the same crowd through the same frames, in turns. */
async function race(makers: readonly Maker[], what: string, crowding: Crowding): Promise<Figure> {
  const crowds = makers.map((make) => make(crowding))
  const count = crowding.sprites + crowding.labels
  const show = ({ place, draw }: Crowd, frame: number, step: number) => {
    for (let i = 0; i < count; i += step) {
      place(i, 20 + ((i * 37 + frame * (1 + (i % 5))) % (WIDTH - 40)), 20 + ((i * 61) % (HEIGHT - 40)))
    }
    draw()
  }
  for (const crowd of crowds) show(crowd, 0, 1)
  const spent: number[][] = [[], []]
  for (let turn = -FIRST_TURNS; turn < TURNS; turn++) {
    for (const [side, crowd] of crowds.entries()) {
      await new Promise(requestAnimationFrame)
      const start = performance.now()
      for (let i = 0; i < FRAMES; i++) show(crowd, turn * FRAMES + i, count / crowding.moving)
      if (turn >= 0) spent[side]!.push((performance.now() - start) / FRAMES)
    }
  }
  for (const crowd of crowds) crowd.clear()
  const [value, peer] = spent.map(middle) as [number, number]
  return {
    name: `scene frame of ${what}`,
    value: +value.toFixed(3),
    unit: 'ms',
    peer: +peer.toFixed(3),
    ratio: +(value / peer).toFixed(2),
  }
}

/** Other programs disturb some of the turns. */
const middle = (times: number[]) => times.sort((a, b) => a - b)[times.length >> 1]!

export async function bench(): Promise<Figure[]> {
  // Without a graphics card the processor would draw, and the scripts would wait for it.
  WebGL2RenderingContext.prototype.drawElements = () => {}
  const hosts = [0, 1].map(() => {
    const host = document.createElement('div')
    host.style.cssText = `position: absolute; width: ${WIDTH}px; height: ${HEIGHT}px`
    document.body.append(host)
    return host
  })
  const makers = [await ours(hosts[0]!), await bare(hosts[1]!)]
  const figures = [
    await race(makers, '2000 sprites, all moving', { sprites: 2000, labels: 0, moving: 2000 }),
    await race(makers, '500 texts, all moving', { sprites: 0, labels: 500, moving: 500 }),
  ]
  const calm = await race(makers, '2000 sprites and 500 texts, 20 moving', {
    sprites: 2000,
    labels: 500,
    moving: 20,
  })
  figures.push(calm, {
    name: 'scene frame in which little moves, to one of bare PixiJS',
    value: calm.ratio!,
    unit: 'times',
    goal: 1,
  })
  for (const host of hosts) host.remove()
  return figures
}
