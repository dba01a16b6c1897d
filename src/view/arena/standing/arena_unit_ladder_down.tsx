import { Choice } from '../../../core/component/choice'
import { ClaimStatus, Piece, pressable, TeamPlaces, Txt } from '../../../core/kit'
import { roleData } from '../../../mgrs/code_base/role'
import { canUseTeam, SLOTS, TEAMS, teamName } from '../../../mgrs/code_base/teams'
import type { Sent } from '../../../mgrs/requests'
import { Proto_MAP, type ZuvoArena } from '../../../protocol'
import { zqx } from '../../../zqx'
import { Attempts, ladder } from '../contests'
import { WeeklyBar } from '../weekly/weekly_bar'
import { weeklyBoxes, weeklyProgress } from '../weekly/weekly_boxes'
import { arena_elves_unit } from './arena_elves_unit'
import { arena_team_unit } from './arena_team_unit'
import { Standing, StandingLayout } from './standing'

export const layout = (
  <StandingLayout>
    <Piece is="card" left={0} right={0} top={0} height={184}>
      <TeamPlaces
        centerX={0}
        top={8}
        width={612}
        team={(team) => <prefab is="arena_team_unit" name={`team${team}`} />}
        slot={(slot) => <prefab is="arena_elves_unit" name={`slot${slot}`} />}
      />
    </Piece>
    <Piece
      name="btnBoxes"
      is="card"
      left={0}
      right={0}
      bottom={0}
      height={128}
      use={pressable('didClickBoxes')}
    >
      <Txt text={['每周宝箱', 'Weekly chests', '주간 상자']} as="label" left={22} top={24} />
      <Txt name="txtWeekly" as="number" left={22} top={58} />
      <WeeklyBar name="weekly" right={20} bottom={12} />
      <Piece name="ndBoxDot" is="dot" right={-6} top={-8} />
    </Piece>
  </StandingLayout>
)

const BATTLE_TEAM = 1

/** The player's standing on the ladder, the team that fights there, and the way to the weekly boxes. */
export class arena_unit_ladder_down extends Standing<ZuvoArena.MsgGetLadderDataRsp> {
  protected readonly attempts = Attempts.ladder
  protected readonly type = 1
  private readonly teams = new Choice(
    TEAMS.map((team) => this.part(`team${team}`, arena_team_unit)),
    { may: (_, team) => canUseTeam(team), chosen: (_, team) => this.showTeam(team) },
  )

  override initWidget(): void {
    super.initWidget()
    this.teams.show(TEAMS.map((team) => ({ text: teamName(team) })))
    this.teams.mark(ladder.team)
    this.follow(this.drawTeam)
    this.follow(this.drawBoxes)
  }

  didClickBoxes(): void {
    zqx.ViewMgr.showUI('arena_reward_pop')
  }

  protected power() {
    return roleData().power
  }

  protected askForOpponents(): Sent | undefined {
    return zqx.Net.request(Proto_MAP.ZuvoArena.MsgRefreshLadderBattleDataReq)
  }

  private showTeam(team: number): void {
    ladder.team = team
    this.drawTeam()
  }

  /** After a login the teams may come later than the ladder. */
  private drawTeam(): void {
    const members = zqx.CodeBase.getTeamFunc(BATTLE_TEAM, ladder.team)
    for (const slot of SLOTS) this.part(`slot${slot}`, arena_elves_unit).initData(slot, members?.[slot])
  }

  private drawBoxes(): void {
    const { weeklyReward = [] } = zqx.NewStore.getData('ZuvoWeeklyRewardData')
    this.write('txtWeekly', weeklyProgress())
    this.part('weekly', WeeklyBar).show(weeklyBoxes())
    this.shown(
      'ndBoxDot',
      weeklyReward.some(({ status }) => status === ClaimStatus.ready),
    )
  }
}
