import { Container, Sprite as PixiSprite, Texture as PixiTexture, Text, WebGLRenderer } from 'pixi.js'
import { Label, loop, Node, Sprite, SpriteFrame, stage, Texture } from '../src/engine'
import { openPage } from '../src/engine/draw'
import type { Figure } from './figure'

const SPRITES = 2000
const LABELS = 500
const FRAMES = 200
const WIDTH = 720
const HEIGHT = 1280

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

/** Where thing `i` stands in a frame. */
const across = (i: number, frame: number) => 20 + ((i * 37 + frame * (1 + (i % 5))) % (WIDTH - 40))
const up = (i: number) => 20 + ((i * 61) % (HEIGHT - 40))
const words = (i: number) => `Lv.${i} 灯谷`

/** Each gives the work of one frame. */
async function ours(host: HTMLElement): Promise<(frame: number) => void> {
  await openPage(host)
  loop.stop()
  const frame = new SpriteFrame(new Texture({ image: picture() }))
  const balls = Array.from({ length: SPRITES }, () => {
    const node = new Node()
    node.addComponent(Sprite).spriteFrame = frame
    stage.scene.addChild(node)
    return node
  })
  for (let i = 0; i < LABELS; i++) {
    const node = new Node()
    node.setPosition(across(i, 0), up(i))
    node.addComponent(Label).string = words(i)
    stage.scene.addChild(node)
  }
  return (frame) => {
    balls.forEach((ball, i) => {
      ball.setPosition(across(i, frame), up(i))
    })
    loop.step()
  }
}

async function bare(host: HTMLElement): Promise<(frame: number) => void> {
  const renderer = new WebGLRenderer()
  await renderer.init({ width: WIDTH, height: HEIGHT, antialias: true, backgroundAlpha: 0 })
  host.append(renderer.canvas as HTMLCanvasElement)
  const scene = new Container()
  const texture = PixiTexture.from(picture())
  const balls = Array.from({ length: SPRITES }, () => {
    const ball = new PixiSprite(texture)
    ball.anchor.set(0.5)
    return scene.addChild(ball)
  })
  const style = { fontFamily: 'sans-serif', fontSize: 26, fill: 'white' }
  for (let i = 0; i < LABELS; i++) {
    const text = new Text({ text: words(i), style, anchor: 0.5 })
    text.position.set(across(i, 0), HEIGHT - up(i))
    scene.addChild(text)
  }
  return (frame) => {
    balls.forEach((ball, i) => {
      ball.position.set(across(i, frame), HEIGHT - up(i))
    })
    renderer.render(scene)
  }
}

export async function bench(): Promise<Figure[]> {
  const hosts = [0, 1].map(() => {
    const host = document.createElement('div')
    host.style.cssText = `position: absolute; width: ${WIDTH}px; height: ${HEIGHT}px`
    document.body.append(host)
    return host
  })
  const racers = [await ours(hosts[0]!), await bare(hosts[1]!)]
  const spent = [0, 0]
  // The first frames make the texts and warm the code up.
  for (let frame = -60; frame < FRAMES; frame++) {
    for (const [i, draw] of racers.entries()) {
      await new Promise(requestAnimationFrame)
      const start = performance.now()
      draw(frame)
      if (frame >= 0) spent[i]! += performance.now() - start
    }
  }
  for (const host of hosts) host.remove()
  stage.scene.clear()
  const [value, peer] = spent as [number, number]
  return [
    {
      name: `scene ${SPRITES} moving sprites and ${LABELS} labels, ${FRAMES} frames`,
      value: +value.toFixed(1),
      unit: 'ms',
      peer: +peer.toFixed(1),
      ratio: +(value / peer).toFixed(2),
    },
  ]
}
