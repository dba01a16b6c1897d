import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Piece, Strip, Txt } from '../../core/kit'
import { color } from '../../skin/look'
import { bicycleRace_game_role_unit } from './bicycleRace_game_role_unit'
import type { Race, Rider, Segment } from './race'

export const LANE_HEIGHT = 124
/** Keeps the rear wheel in a narrow window. */
const AHEAD = 16
const NUMBER_AT = -150

const Hint = ({ side, ...props }: NodeProps & { side: 'left' | 'right' }) => {
  const parts = [<Piece is={`arrow-${side}`} scale={0.6} />, <Txt name={`txtNum_${side}`} as="count" dark />]
  const padding = side === 'left' ? { right: 16 } : { left: 16 }
  return (
    <Strip name={side} is="pill" height={48} padding={padding} centerY={0} hidden {...props}>
      {side === 'left' ? parts : parts.reverse()}
    </Strip>
  )
}

/** One lane of the track: its rider, or at the edge how far off the rider is. */
export class Lane extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node left={0} right={0} height={LANE_HEIGHT} {...props}>
        <Txt name="txtLane" as="result" size={72} color={color.page} opacity={190} />
        <prefab is="bicycleRace_game_role_unit" name="rider" y={-36} />
        <Hint side="left" left={12} />
        <Hint side="right" right={12} />
      </node>
    )
  }

  private readonly rider = this.part('rider', bicycleRace_game_role_unit)
  private shownPace: Segment | undefined
  private shownRank = 0

  reset({ lane, reached }: Rider): void {
    this.rider.initData(lane - 1)
    this.write('txtLane', lane)
    this.shownPace = reached
    this.shownRank = 0
  }

  draw(rider: Rider, race: Race): void {
    const { x, lane, rank, reached } = rider
    const gap = race.gapOf(rider)
    this.rider.node.x = x - race.camera + AHEAD
    this.part('txtLane').x = NUMBER_AT - race.camera
    this.rider.markBacked(race.backed.includes(lane))
    this.shown('left', gap < 0)
    this.shown('right', gap > 0)
    if (gap) this.write(gap < 0 ? 'txtNum_left' : 'txtNum_right', `${Math.abs(gap)}m`)
    if (reached !== this.shownPace) this.rider.updateTxtSpeed(reached.speed, race.topTier, reached.timeNum)
    if (rank !== this.shownRank) {
      this.rider.updateSpId(rank)
      this.rider.gameOverFunc()
    }
    this.shownPace = reached
    this.shownRank = rank
  }
}
