import { instantiate, loop, type Node, Sprite, stage } from '#engine'
import { openPage } from '../../src/engine/draw'
import { screen } from '../../src/engine/scene/changes'
import { specimens } from './specimens'

declare global {
  var things: Record<string, Node>
  /** Gives the image of a picture back while it is shown. */
  var release: (name: string) => void
  /** Shows fifty new texts in each of so many frames. */
  var talk: (frames: number) => void
  /**
   * Changes something in each of so many frames. Names the changes after which the frame looked different from one in
   * which all is drawn anew, and counts the frames in which not all was.
   */
  var stir: (frames: number) => { wrong: string[]; parts: number }
  /** What the player sees at points that are measured from the middle of each thing, as "#rgb"; "-" for nothing. */
  var colorsOf: (points: Record<string, [x: number, y: number][]>) => Promise<Record<string, string[]>>
}

const names = Object.keys(specimens)
const page = instantiate({
  name: 'page',
  layout: (
    <node cover>
      <sprite name="ground" frame="draw/four" width={720} height={300} bottom={0} />
      <grid columns={5} width={720} centerX={0} top={0}>
        {names.map((name) => (
          <node width={144} height={128}>
            <label text={name} size={14} y={-56} />
          </node>
        ))}
      </grid>
    </node>
  ),
})
for (const [i, cell] of page.children[1]!.children.entries()) cell.addChild(specimens[names[i]!]!)
specimens.ground = page.child('ground')!
stage.scene.addChild(page)
await openPage(document.body)

const pen = document.createElement('canvas').getContext('2d', { willReadFrequently: true })!
const canvas = document.querySelector('canvas')!

function colorAt(thing: Node, x: number, y: number): string {
  const place = thing.parent!.toWorld({ x, y })
  const density = canvas.height / stage.visible.height
  const pixel = pen.getImageData(place.x * density, canvas.height - place.y * density, 1, 1).data
  const [red, green, blue, cover] = [...pixel].map((part) => Math.round(part / 17).toString(16))
  return cover === '0' ? '-' : `#${red}${green}${blue}`
}

globalThis.things = specimens
globalThis.release = (name) => specimens[name]!.getComponent(Sprite)!.spriteFrame!.texture.release()
globalThis.talk = (frames) => {
  for (let frame = 0; frame < frames; frame++) {
    const labels = Array.from({ length: 50 }, (_, i) =>
      instantiate({ name: 'label', layout: <label text={`${frame}, ${i}`} size={80} x={360} y={200} /> }),
    )
    for (const label of labels) stage.scene.addChild(label)
    loop.step()
    for (const label of labels) label.destroy()
  }
}

const changes: ((node: Node, i: number) => void)[] = [
  (node, i) => node.setPosition(node.x + (i % 7) * 4 - 12, node.y),
  (node, i) => {
    node.opacity = [0, 128, 255][i % 3]!
  },
  (node) => {
    node.active = !node.active
  },
  (node, i) => {
    node.zIndex = (i % 5) - 2
  },
  (node, i) => {
    node.color = ['red', 'white'][i % 2]!
  },
]
const picture = () => {
  loop.step(0)
  Object.assign(pen.canvas, { width: canvas.width, height: canvas.height })
  pen.drawImage(canvas, 0, 0)
  return new Uint32Array(pen.getImageData(0, 0, canvas.width, canvas.height).data.buffer)
}
globalThis.stir = (frames) => {
  const nodes: Node[] = []
  page.find((node) => node !== page && nodes.push(node) < 0)
  const wrong: string[] = []
  let parts = 0
  // Texts are sharp once they have rested.
  for (let i = 0; i < 3; i++) picture()
  for (let i = 0; i < frames; i++) {
    const node = nodes[(i * 37) % nodes.length]!
    const change = i % changes.length
    changes[change]!(node, i)
    const seen = picture()
    if (screen.whole < screen.drawn) parts += 1
    screen.stale = true
    const whole = picture()
    if (seen.some((pixel, at) => pixel !== whole[at])) wrong.push(`change ${change} of "${node.name}", ${i}`)
  }
  return { wrong, parts }
}
globalThis.colorsOf = (points) =>
  new Promise((resolve) => {
    loop.afterDraw(() => {
      Object.assign(pen.canvas, { width: canvas.width, height: canvas.height })
      pen.drawImage(canvas, 0, 0)
      const seen = Object.entries(points).map(([name, all]) => [
        name,
        all.map(([x, y]) => colorAt(specimens[name]!, x, y)),
      ])
      resolve(Object.fromEntries(seen))
    })
  })
