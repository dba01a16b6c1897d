import {
  component,
  forever,
  moveBy,
  type Node,
  type NodeProps,
  type NodeRecord,
  place,
  rotateBy,
  Sprite,
  sequence,
} from '#engine'
import { skinAtlas } from '../../skin/atlas'
import { BaseComponent } from '../component/base_component'
import { ToPageEdges } from '../component/page_edges'
import type { Wash } from './banner'
import { Ground } from './ground'
import { Piece } from './pieces'

/** In the order of the elements' numbers. */
const WASHES = ['fire', 'water', 'leaf', 'spark', 'stone', 'wind', 'light', 'night'] as const satisfies Wash[]
const LIGHT = 7

/** From the middle of the window to that of the light, and how wide the light is. */
const [RAISED, WASH, RAYS] = [170, 3440, 1500]

/** Motes: from the window's middle, and their size. */
// biome-ignore format: a table
const MOTES = [[-274, 340, 46], [280, 372, 62], [160, 464, 34], [-150, 450, 30], [-330, 230, 26], [334, 240, 28], [312, 120, 44], [-306, 80, 38], [-240, -90, 54], [268, -82, 48]] as const
/** Above and below the middle of the highest window, and units a second. */
const [EDGE, RISING] = [840, 26]

/** Where a great moment happens: light in the colours of an element, turning rays, a land, and what rises there. */
export class MomentLand extends BaseComponent {
  static layout = (props: NodeProps): NodeRecord => (
    <node cover {...props}>
      <node centerX={0} centerY={RAISED}>
        <Piece name="wash" is="wash-light" width={WASH} height={WASH} use={{ type: 'opaque' }} />
        <Piece name="rays" is="rays" width={RAYS} height={RAYS} opacity={153} />
      </node>
      <Ground is="moment-land" use={component(ToPageEdges)} />
      <node name="motes" centerX={0} centerY={0}>
        {MOTES.map(([x, y, size]) => (
          <Piece is="mote-6" x={x} y={y} width={size} height={size} />
        ))}
      </node>
    </node>
  )

  override initWidget(): void {
    this.part('rays').runAction(forever(rotateBy(24, 360)))
    for (const mote of this.part('motes').children) rise(mote)
  }

  /** Of an element, from 1; without one it is plain light. */
  show(element = LIGHT): void {
    const at = (element - 1) % WASHES.length
    this.part('wash', Sprite).spriteFrame = skinAtlas.getSpriteFrame(`wash-${WASHES[at]}`)
    for (const mote of this.part('motes').children)
      mote.getComponent(Sprite)!.spriteFrame = skinAtlas.getSpriteFrame(`mote-${at}`)
  }
}

function rise(mote: Node): void {
  const { x, y } = mote
  const way = (from: number) => moveBy((EDGE - from) / RISING, 0, EDGE - from)
  mote.runAction(sequence(way(y), forever(sequence(place(x, -EDGE), way(-EDGE)))))
}
