import {
  Component,
  type Content,
  forever,
  type NodeProps,
  type NodeRecord,
  ref,
  rotateBy,
  scaleTo,
  sequence,
  wait,
} from '#engine'
import { color } from '../../skin/look'
import { Confetti } from './confetti'
import { Moment } from './moment'
import { Piece, painted, Strip } from './pieces'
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
  title?: Caption | undefined
  /** What lies under the plinth lies on no page. */
  bare?: boolean
  /** Stands at the foot, in place of the hint that a tap closes it. */
  foot?: Content
  /** Lies before all else. */
  beside?: Content
  /** Stands on the plinth in place of the gift. */
  crest?: Content
}

const TAP_TO_CLOSE = 1001055

/** Tells that a tap closes the view, readable on whatever lies behind. The `Moment` shows it once that is so. */
export const CloseHint = (): NodeRecord => (
  <Strip name="closeHint" is="pill" height={48} padding={{ left: 24, right: 24 }}>
    <Txt text={TAP_TO_CLOSE} as="label" role="note" dark />
  </Strip>
)

/** The title of a great moment, "txtTitle". */
export const MomentTitle = ({ text }: { text?: Caption | undefined }): NodeRecord => (
  <node name="momentTitle" top={52} centerX={0} height={88}>
    <Txt
      name="txtTitle"
      text={text}
      as="result"
      size={68}
      outlineWidth={6}
      dark
      width={680}
      height={88}
      align="center"
      valign="center"
      overflow="shrink"
    />
  </node>
)

/**
 * A view for a great moment: a gift stands on a plinth until its part "moment" shows something else, with more on a
 * page below. A tap anywhere closes it, once all is there.
 */
export function Celebration({
  title,
  foot,
  crest,
  bare,
  beside,
  fields,
  children,
  ...props
}: CelebrationProps): NodeRecord {
  return (
    <node
      cover
      {...props}
      fields={{ winFull: true, winMask: true, switch: true, act: ref('moment', Moment), ...fields }}
    >
      <Moment name="moment">
        <node name="ndLight" y={362} scale={2.4} />
        <node name="momentCrest" y={150} scale={1.8}>
          {crest ?? <Piece is="icon-gift" width={176} height={176} rotation={-6} />}
        </node>
        <MomentTitle text={title} />
        {children && (
          <column
            name="momentBoard"
            anchor={[0.5, 1]}
            width={688}
            {...(bare ? { gap: 12 } : { use: painted('card'), padding: { top: 20, bottom: 28 } })}
          >
            {children}
          </column>
        )}
        <column name="momentFoot" centerX={0} bottom={56}>
          {foot ?? <CloseHint />}
        </column>
        {beside}
      </Moment>
    </node>
  )
}
