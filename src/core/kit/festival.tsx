import { Component, type Content, component, type NodeProps, type NodeRecord } from '#engine'
import { BaseComponent } from '../component/base_component'
import { ToPageEdges } from '../component/page_edges'
import { getMascotPath } from '../component/picture_paths'
import { Ground, type GroundName } from './ground'
import { type Caption, Rich, Txt } from './texts'
import { TimeLeft } from './time_left'
import { CORNERS } from './windows'

export interface FestivalLook {
  /** Without one the class gives the `Ground` "land" its picture. */
  land?: GroundName
  title: Caption
  /** Under the time, and how wide it may be beside the group. */
  line?: Caption
  lineWidth?: number
}

interface FestivalProps extends FestivalLook {
  /** Round buttons of size 84, from the left. */
  doors: readonly NodeRecord[]
  /** Stands at the foot, so high. */
  counter?: Content
  foot?: number
  /** Centrepiece, stops and hosts stand in a room 720 wide and so high, which is scaled as one. */
  height: number
  /** How far that room reaches up beside the sign. */
  rise?: number
  children: Content
}

/** From the page to the edges of its window, above to the header. */
const [ABOVE, EDGE] = [250, 16]
const [DOOR, SIGN] = [96, 116]
const WIDTH = 720
const LARGEST = 1.4
/** Where the room is higher, this share of what is left lies above the group. */
const LOW = 0.7

/** Scales what it holds, as one, to the room that it has. */
class Fitted extends Component {
  static layout = (props: NodeProps): NodeRecord => <node {...props} />

  override onLoad(): void {
    this.node.on('size', () => this.arrange())
    this.arrange()
  }

  private arrange(): void {
    const { width, height, children } = this.node
    for (const group of children) {
      const scale = Math.min(LARGEST, width / group.width, height / group.height)
      group.setScale(scale)
      group.y = (0.5 - LOW) * (height - group.height * scale)
    }
  }
}

/**
 * The layout of a page among the events that is a place: its land fills the window, also behind the events' strip and
 * over the frame's corners.
 */
export function Festival({
  land,
  title,
  line,
  lineWidth = 240,
  doors,
  counter,
  foot = 0,
  height,
  rise = 0,
  children,
}: FestivalProps): NodeRecord {
  const toEdges = component(ToPageEdges, { only: 'below', inset: EDGE })
  return (
    <node left={0} right={0} top={0} bottom={-CORNERS}>
      <mask left={-EDGE} right={-EDGE} top={-ABOVE} bottom={-EDGE} use={toEdges}>
        <Ground name="land" is={land} />
      </mask>
      <Fitted left={-EDGE} right={-EDGE} top={SIGN - rise} bottom={foot}>
        <node width={WIDTH} height={height}>
          {children}
        </node>
      </Fitted>
      <Txt
        text={title}
        as="result"
        size={58}
        dark
        outlineWidth={6}
        left={12}
        right={doors.length * DOOR + 8}
        top={-4}
        height={68}
        valign="center"
        overflow="shrink"
      />
      <TimeLeft name="time" left={6} top={66} />
      <Rich
        name="txtLine"
        text={line}
        size={24}
        lineHeight={30}
        dark
        left={14}
        top={SIGN + 4}
        maxWidth={lineWidth}
      />
      <row right={0} top={0} gap={DOOR - 88}>
        {doors}
      </row>
      <node left={0} right={0} bottom={0} height={foot}>
        {counter}
      </node>
    </node>
  )
}

/** A creature of the house that stands on its feet. */
export class Host extends BaseComponent {
  static layout({
    is,
    size,
    mirrored,
    ...place
  }: NodeProps & { is: string; size: number; mirrored?: boolean }) {
    return (
      <node {...place} fields={{ mascot: is }}>
        <sprite name="host" width={size} height={size} anchor={[0.5, 0.14]} scale={mirrored ? [-1, 1] : 1} />
      </node>
    )
  }

  private readonly mascot = ''

  override initWidget(): void {
    this.picture('host', getMascotPath(this.mascot))
  }
}
