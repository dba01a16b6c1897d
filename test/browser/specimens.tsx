import {
  Animation,
  instantiate,
  Mask,
  type Node,
  type NodeRecord,
  type ParticleEffect,
  ParticleSystem,
  readSkeleton,
  readTileMap,
  registerAtlas,
  Shapes,
  Skeleton,
  Sprite,
  SpriteAtlas,
  SpriteFrame,
  Texture,
  TileMap,
} from '#engine'

/** Four squares of 20 pixels: red and green above blue and yellow. A rim of 8 pixels around them is black. */
function picture(): Texture {
  const image = document.createElement('canvas')
  image.width = image.height = 56
  const pen = image.getContext('2d')!
  const colors = ['red', 'lime', 'blue', 'yellow']
  pen.fillRect(0, 0, 56, 56)
  colors.forEach((color, i) => {
    pen.fillStyle = color
    pen.fillRect(8 + (i % 2) * 20, 8 + (i >> 1) * 20, 20, 20)
  })
  return new Texture({ image })
}

const texture = picture()
const inner = { x: 8, y: 8, width: 40, height: 40 }
const four = new SpriteFrame(texture, { name: 'four', rect: inner })
const atlas = new SpriteAtlas('draw')
atlas.add(four)
atlas.add(new SpriteFrame(texture, { name: 'rimmed', insets: { t: 8, l: 8, r: 8, b: 8 } }))
atlas.add(new SpriteFrame(texture, { name: 'fine', rect: inner, density: 2 }))
registerAtlas(atlas)

const land = `<map orientation="orthogonal" width="4" height="3" tilewidth="20" tileheight="20">
  <tileset firstgid="1" tilewidth="20" tileheight="20"><image width="40" height="40"/></tileset>
  <layer name="land" width="4" height="3"><data encoding="csv">1,2,1,2,3,4,0,4,4,3,2,1</data></layer>
</map>`
const tiles = document.createElement('canvas')
tiles.width = tiles.height = 40
tiles.getContext('2d')!.drawImage(texture.image!, -8, -8)

/** The four squares as a file, so many pixels wide. */
async function fileOf(width: number): Promise<Texture> {
  const image = document.createElement('canvas')
  image.width = image.height = width
  image.getContext('2d')!.drawImage(tiles, 0, 0, width, width)
  const texture = new Texture({})
  await texture.read(await new Promise<Blob>((done) => image.toBlob((file) => done(file!))))
  return texture
}
const [fromFile, fromLargeFile, fromLargerFile] = [await fileOf(40), await fileOf(601), await fileOf(601)]
const fromLateFile = await fileOf(40)
const fromHugeFile = await fileOf(1500)

/** A single square of red light that stays. */
const spark: ParticleEffect = {
  maxParticles: 1e7,
  particleLifespan: 1e6,
  duration: 0.1,
  startParticleSize: 60,
  startColorGreen: 0,
  startColorBlue: 0,
  blendFuncDestination: 1,
}

/** A square mesh whose upper right corner hangs on a bone of its own, and an added light. */
const flag = readSkeleton(
  {
    bones: [{ name: 'root' }, { name: 'tip', parent: 'root', x: 30, y: 30 }],
    slots: [
      { name: 'cloth', bone: 'root', attachment: 'cloth' },
      { name: 'shine', bone: 'root', attachment: 'shine', blend: 'additive', color: 'ffffff80' },
    ],
    skins: {
      default: {
        cloth: {
          cloth: {
            type: 'mesh',
            uvs: [0, 0, 1, 0, 1, 1, 0, 1],
            triangles: [0, 1, 2, 0, 2, 3],
            vertices: [1, 0, -30, 30, 1, 1, 1, 15, 0, 1, 1, 0, 30, -30, 1, 1, 0, -30, -30, 1],
          },
        },
        shine: { shine: { path: 'cloth', x: -15, width: 30, height: 30 } },
      },
    },
  },
  'page.png\ncloth\nbounds: 8, 8, 40, 40\n',
)
flag.atlas.setTexture('page.png', texture)

const points = (numbers: number[]) => numbers.flatMap((x, i) => (i % 2 ? [] : [{ x, y: numbers[i + 1]! }]))

/** Makes the thing of a layout; `then` finishes it. */
const made = (layout: NodeRecord, then?: (node: Node) => void) => {
  const node = instantiate({ name: 'thing', layout })
  then?.(node)
  return node
}

const plate = (node: Node) => node.addComponent(Shapes).drawing.rect(node.box, { fill: node.color })
const plates = (
  <node>
    <node name="red" width={60} height={60} x={-15} color="red" />
    <node name="green" width={60} height={60} x={15} color="green" />
  </node>
)

/** One of each kind of thing that can be seen. */
export const specimens: Record<string, Node> = {
  picture: made(<sprite frame="draw/four" width={80} height={80} />),
  'fine picture': made(<sprite frame="draw/fine" />),
  'nine slices': made(<sprite frame="draw/rimmed" width={120} height={50} />),
  tiled: made(<sprite frame="draw/four" width={100} height={70} tiled />),
  turned: made(<sprite frame="draw/four" width={60} height={60} rotation={45} />),

  radial: made(<sprite frame="draw/four" width={80} height={80} fill="radial" fillRange={0.375} />),
  clockwise: made(<sprite frame="draw/four" width={80} height={80} fill="radial" fillRange={-0.375} />),
  'from the left': made(
    <sprite frame="draw/four" width={80} height={80} fill="horizontal" fillRange={0.75} />,
  ),
  'from above': made(<sprite frame="draw/four" width={80} height={80} fill="vertical" fillRange={-0.75} />),
  grey: made(<sprite frame="draw/four" width={80} height={80} grey />),

  'own colour': made(
    <sprite frame="draw/four" width={80} height={80} color="red">
      <sprite frame="draw/four" />
    </sprite>,
  ),
  'shared opacity': made(
    <node opacity={128}>
      <sprite frame="draw/four" width={80} height={80} opacity={128} />
    </node>,
  ),
  mirrored: made(<sprite frame="draw/four" scale={[-2, 1]} />),
  skewed: made(<sprite frame="draw/four" />, (node) => {
    node.skewX = 30
  }),
  silhouette: made(<sprite frame="draw/rimmed" color="black" />),

  lines: made(<label text={'to the\nright 右'} size={28} align="right" width={120} />),
  outline: made(<label text="Lv.99 灯谷" size={28} outline="black" color="yellow" />),
  'rich text': made(
    <richtext
      text="<outline width=3 color=#000000>a<color=red>b</color></outline> <color = green>灯</color> <color=ff00ff>谷</color>"
      size={32}
    />,
  ),
  'large text': made(<label text="灯a" size={20} scale={3} />),
  'turned text': made(<label text="turned 灯" size={26} rotation={-30} />),

  mask: made(
    <mask width={60} height={40}>
      <sprite frame="draw/four" width={100} height={100} />
    </mask>,
  ),
  'turned mask': made(
    <mask width={60} height={60} rotation={45}>
      <sprite frame="draw/four" width={100} height={100} rotation={-45} />
    </mask>,
  ),
  'round mask': made(
    <mask>
      <sprite frame="draw/four" width={100} height={100} />
    </mask>,
    (node) => node.getComponent(Mask)!.drawing.circle({ x: 0, y: 0 }, 35),
  ),
  'holes in a mask': made(
    <mask inverted>
      <sprite frame="draw/four" width={100} height={90} />
    </mask>,
    (node) => {
      const { drawing } = node.getComponent(Mask)!
      drawing.circle({ x: -20, y: 0 }, 20)
      drawing.circle({ x: 0, y: 0 }, 20)
    },
  ),
  'masks in masks': made(
    <mask width={60} height={60} rotation={45}>
      <mask inverted width={30} height={30}>
        <mask width={200} height={50}>
          <sprite frame="draw/four" width={100} height={100} rotation={-45} />
        </mask>
      </mask>
      <sprite frame="draw/four" width={10} height={10} />
    </mask>,
  ),

  'behind a ground': made(
    <mask width={80} height={80}>
      <sprite name="beneath" frame="draw/four" width={80} height={80} />
      <sprite name="ground" frame="draw/four" width={80} height={80} scale={-1} use={{ type: 'opaque' }} />
    </mask>,
  ),

  shapes: made(<node />, (node) => {
    const { drawing } = node.addComponent(Shapes)
    const red = { fill: 'red', stroke: 'white', width: 4 }
    drawing.roundRect({ x: -60, y: -40, width: 60, height: 80 }, 16, red)
    const corners = [10, -40, 60, -40, 35, -10, 60, 20, 10, 20]
    drawing.polygon(points(corners), { fill: 'green' })
    drawing.line(points([0, 40, 30, 30, 60, 40]), { stroke: 'yellow', width: 6 })
  }),
  particles: made(
    <node>
      <particles effect={spark} />
    </node>,
    (node) => {
      node.addComponent(Shapes).drawing.rect({ x: 0, y: -40, width: 50, height: 80 }, { fill: 'blue' })
      node.children[0]!.getComponent(ParticleSystem)!.update(spark.duration!)
    },
  ),
  skeleton: made(<skeleton />, (node) => {
    node.getComponent(Skeleton)!.data = flag
  }),
  'from a file': made(<sprite width={80} height={80} />, (node) => {
    node.getComponent(Sprite)!.spriteFrame = new SpriteFrame(fromFile)
  }),
  'from a large file': made(<sprite width={80} height={80} />, (node) => {
    node.getComponent(Sprite)!.spriteFrame = new SpriteFrame(fromLargeFile)
  }),
  'middle of a large file': made(<sprite width={70} height={70} />, (node) => {
    const rect = { x: 250, y: 250, width: 101, height: 101 }
    node.getComponent(Sprite)!.spriteFrame = new SpriteFrame(fromLargerFile, { rect })
  }),
  'late in view': made(
    <node>
      <sprite name="picture" width={80} height={80} x={5000} />
    </node>,
    (node) => {
      node.child('picture')!.getComponent(Sprite)!.spriteFrame = new SpriteFrame(fromLateFile)
    },
  ),
  prepared: made(<sprite width={80} height={80} hidden />, (node) => {
    node.getComponent(Sprite)!.spriteFrame = new SpriteFrame(fromHugeFile)
  }),
  'tile map': made(<node />, (node) => {
    node.addComponent(TileMap).show(readTileMap(land), [new Texture({ image: tiles })])
  }),
  'frame animation': made(<animation />, (node) => {
    const animation = node.getComponent(Animation)!
    const times = [0, 0.01, 0.02, 0.03]
    const values = times.map((_, i) => {
      const rect = { x: 8 + (i % 2) * 20, y: 8 + (i >> 1) * 20, width: 20, height: 20 }
      return new SpriteFrame(texture, { rect })
    })
    animation.add({ name: 'quarters', duration: 0.04, tracks: [{ sets: 'frame', times, values }] })
    animation.play('quarters')!.loops = false
  }),

  'later in front': made(plates, (node) => node.children.forEach(plate)),
  'other order': made(plates, (node) => {
    node.children.forEach(plate)
    node.child('red')!.zIndex = 1
  }),
  'other parent': made(
    <node>
      <node name="old" scale={0.5} opacity={100}>
        <sprite frame="draw/four" />
      </node>
      <node name="new" scale={2} />
    </node>,
  ),
  released: made(<sprite width={80} height={80} />, (node) => {
    node.getComponent(Sprite)!.spriteFrame = new SpriteFrame(picture())
  }),
  'many pictures': made(<node />, (node) => {
    for (let i = 0; i < 20; i++) {
      const image = document.createElement('canvas')
      image.width = image.height = 10
      const pen = image.getContext('2d')!
      pen.fillStyle = `rgb(${i * 12}, ${255 - i * 12}, 0)`
      pen.fillRect(0, 0, 10, 10)
      const ball = made(<sprite x={((i % 5) - 2) * 20} y={(Math.floor(i / 5) - 1.5) * 20} />)
      ball.getComponent(Sprite)!.spriteFrame = new SpriteFrame(new Texture({ image }))
      node.addChild(ball)
    }
  }),
}
