import { BaseComponent } from '../../../core/component/base_component'
import { Btn, RankRow } from '../../../core/kit'
import { opponentName } from '../../../mgrs/code_base/opponents'
import { isMe } from '../../../mgrs/code_base/role'
import { refuse } from '../../../mgrs/code_base/say'
import type { ZuvoArena } from '../../../protocol'
import { zqx } from '../../../zqx'
import { powerText, seriesTeam } from '../contests'

export const layout = (
  <node width={688} height={104}>
    <RankRow name="row" cover />
    <Btn
      text={['挑战', 'Challenge', '도전']}
      as="small"
      width={176}
      right={16}
      centerY={1}
      click="challenge"
    />
  </node>
)

const [NO_TEAM, ONESELF] = [1003033, 1003523]

/** A place in the ranking of a series. */
export class arena_challengeMaster_pop_unit extends BaseComponent {
  readonly wide = true
  private target = { pos: 0, series: 0 }
  private own = false

  initData(index: number, { cfg, series }: { cfg: ZuvoArena.SeriesRank; series: number }): void {
    this.target = { pos: index + 1, series: series + 1 }
    this.own = cfg.isRobot && isMe(cfg.roleId)
    const line = { who: { head: cfg.head }, name: opponentName(cfg), note: powerText(cfg.power) }
    this.part('row', RankRow).initData(index, { ...line, place: index + 1, own: this.own })
  }

  challenge(): void {
    if (!seriesTeam(this.target.series - 1).some(Boolean)) return refuse(NO_TEAM)
    if (this.own) refuse(ONESELF)
    zqx.NewStore.triggerDesignListener('arena_master_battle', this.target)
  }
}
