import { Piece, Txt } from '../../core/kit'
import { Tappable, tappable } from '../../core/kit/tappable'

export const layout = (
  <node width={88} height={88} use={tappable()}>
    <Piece is="round" scale={0.84} />
    <Txt text={['队伍', 'Team', '팀']} as="badge" role="note" dark y={17} />
    <Txt name="txtTeam" as="number" role="stressed" dark y={-8} />
  </node>
)

export interface TeamNumber {
  /** From 1. */
  teamIndex: number
  click(teamIndex: number): void
}

/** The number of a battle team in the bar over a mode's map. */
export class cave_challengeTeam_unit extends Tappable {
  setData({ teamIndex, click }: TeamNumber): void {
    this.write('txtTeam', teamIndex)
    this.onTap(() => click(teamIndex))
  }
}
