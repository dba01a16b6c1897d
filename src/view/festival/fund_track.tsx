/*
 * Draws the fund's points beside a scrolling bar with a marker at each level. `show` places the
 * markers first, because the bar's length is worked out from the scale that a marker reports. The
 * share of that length then sets both the bar's progress and how far the track is scrolled.
 */
import { instantiate, type NodeProps, type NodeRecord, ProgressBar, ScrollView } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Bar, Piece, Txt } from '../../core/kit'
import { lanternFestivalFund_pro_unit } from './lanternFestivalFund_pro_unit'

const MARKER = 'lanternFestivalFund_pro_unit'
const HEIGHT = 96
/** Before the bar, and before and after it together. */
const [MARGIN, MARGINS] = [24, 100]
const [REACHED, AHEAD] = [11, 9]

/** The fund's points, and a bar with a marker for each level. */
export class FundTrack extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <Piece is="inset" height={HEIGHT} {...props}>
        <column left={12} centerY={0} width={112} gap={-6}>
          <Txt
            name="txtPoints"
            as="number"
            size={40}
            width={112}
            height={50}
            align="center"
            overflow="shrink"
          />
          <Txt text={['基金积分', 'Points', '펀드 포인트']} as="note" />
        </column>
        <scroll name="way" direction="horizontal" left={128} right={10} height={HEIGHT} needs={[MARKER]}>
          <node name="wayContent" height={HEIGHT}>
            <node name="wayStart" left={MARGIN} y={14}>
              <Bar name="wayBar" anchor={[0, 0.5]} x={-5} />
            </node>
          </node>
        </scroll>
      </Piece>
    )
  }

  /** Once, with the points of the levels in rising order. */
  show(points: number, goals: readonly number[]): void {
    // Markers are only added, so a second call would double them. The first one's scale serves for
    // the whole track; without goals it is 0.
    const scale = goals.map((goal) => this.addMarker(goal, points >= goal))[0]?.getScl() ?? 0
    // The last goal sets the length, hence the rising order.
    const length = scale * (goals.at(-1) ?? 0)
    // With scale 2, goals 100 and 200 and 150 points, the length is 400 and the share 300 / 400 =
    // 0.75. `|| 1` avoids dividing by 0 when there are no goals.
    const share = Math.min(1, (points * scale) / (length || 1))
    const bar = this.part('wayBar', ProgressBar)
    const way = this.part('way', ScrollView)
    this.write('txtPoints', points)
    this.part('wayContent').width = length + MARGINS
    bar.node.parent!.width = length + 10
    bar.progress = share
    // In that example a view 300 wide can scroll 400 + 100 - 300 = 200, so it moves to 150. A
    // track that fits stays at 0.
    way.scrollTo({ x: share * Math.max(0, length + MARGINS - way.node.width) }, 0.1)
  }

  private addMarker(goal: number, reached: boolean): lanternFestivalFund_pro_unit {
    const node = instantiate(MARKER)
    const marker = node.getComponent(lanternFestivalFund_pro_unit)!
    this.part('wayStart').addChild(node)
    marker.setPosX(goal)
    marker.setStars(reached)
    marker.setNum(goal, reached ? REACHED : AHEAD)
    return marker
  }
}
