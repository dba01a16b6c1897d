import {
  Component,
  type Content,
  forever,
  type NodeProps,
  type NodeRecord,
  rotateBy,
  scaleTo,
  sequence,
  wait,
} from '#engine'
import { color } from '../../skin/look'
import { Confetti } from './confetti'
import { Panel, Piece, Strip } from './pieces'
import { type Caption, Txt } from './texts'

/** Glints around the light: x, y, size. */
// biome-ignore format: a table
const GLINTS = [[-246, 130, 34], [6, 177, 30], [114, 168, 24], [202, 228, 36], [185, 148, 30], [-300, -34, 34], [272, -13, 28], [-78, 138, 22]] as const

/** Warm light, turning rays, glints and confetti around its place. */
export class FestiveLight extends Component {
  static layout = (props: NodeProps): NodeRecord => (
    <node {...props}>
      <Piece is="triumph" width={1500} height={1500} />
      <Piece name="rays" is="rays" width={1000} height={1000} opacity={190} />
      {GLINTS.map(([x, y, size], i) => (
        <Piece
          name={`glint${i}`}
          is="spark"
          x={x}
          y={y}
          width={size}
          height={size}
          color={color.brassLight}
        />
      ))}
      <Confetti />
    </node>
  )

  override onLoad(): void {
    this.part('rays').runAction(forever(rotateBy(24, 360)))
    for (const i of GLINTS.keys())
      this.part(`glint${i}`).runAction(
        forever(sequence(wait(0.3 * i), scaleTo(0.4, 0.3), scaleTo(0.4, 1), wait(2.4 - 0.3 * i))),
      )
  }
}

interface CelebrationProps extends NodeProps {
  title: Caption
  /** Stands under the board, in place of the hint that a tap closes it. */
  foot?: Content
  /** Stands over the ribbon in place of the gift. */
  crest?: Content
}

const TAP_TO_CLOSE = 1001055

/** Tells that a tap closes the view, readable on whatever lies behind. */
export const CloseHint = (props: NodeProps): NodeRecord => (
  <Strip is="pill" height={48} padding={{ left: 24, right: 24 }} {...props}>
    <Txt text={TAP_TO_CLOSE} as="label" role="note" dark />
  </Strip>
)

/**
 * A view that presents what was won, on a dark board under a ribbon and a gift; a tap anywhere closes it.
 * Its part "ndLight" lies behind the gift.
 */
export function Celebration({
  title,
  foot,
  crest,
  fields,
  children,
  ...props
}: CelebrationProps): NodeRecord {
  return (
    <node cover {...props} fields={{ winFull: true, winMask: true, switch: true, ...fields }}>
      <column centerX={0} centerY={30} gap={20}>
        <node width={688} height={170}>
          <FestiveLight y={-20} />
          <node name="ndLight" scale={2} />
          {crest ?? <Piece is="icon-gift" y={-4} width={176} height={176} rotation={-6} />}
        </node>
        <Panel is="tooltip" width={688} padding={{ bottom: 28 }}>
          <node width={688} height={64}>
            <Piece is="ribbon" y={36} width={480} scale={1.4}>
              <Txt as="popupTitle" dark y={8} text={title} />
            </Piece>
          </node>
          {children}
        </Panel>
        {foot ?? <CloseHint />}
      </column>
    </node>
  )
}
