import { Btn, Pop, signs, Txt } from '../../../core/kit'
import { askBattle } from '../../../entity/ask_battle'
import { teamsOf } from '../../../mgrs/code_base/creatures'
import { text } from '../../../mgrs/code_base/say'
import { type Brannocks, Proto_MAP } from '../../../protocol'
import { zqx } from '../../../zqx'
import { view_base } from '../../view_base'
import { foeName, TRIAL_TEAM } from '../trial'
import type { PreviewTeam, TeamRecord } from './brannockTrial_fight_team_unit'
import { MatchSide } from './match_side'

export const layout = (
  <Pop
    width={688}
    gap={8}
    title={['匹配成功', 'Opponent found', '상대를 찾았습니다']}
    fields={{ switch: false }}
  >
    <MatchSide name="other" />
    <node height={44}>
      <Txt text={signs('VS')} as="result" role="stressed" dark />
    </node>
    <MatchSide name="own" own />
    <Txt name="txtTime" as="label" role="note" />
    <Btn text={['开战', 'Fight', '전투']} kind="gold" width={300} click="didBattleFunc" />
  </Pop>
)

interface Match {
  own: Brannocks.RankRecord | undefined
  other: Brannocks.MsgBrannocksMateRsp
}

const STARTS_IN = 1002991

const among =
  (teams: readonly TeamRecord[]) =>
  (at: number): PreviewTeam => ({ isRobot: false, cfg: teams.find(({ index }) => index === at + 1) })

/** Shows both sides of a match, and starts it after five seconds. */
export class brannockTrial_fight_pop extends view_base {
  private match!: Match
  private secondsLeft = 5

  override initData(match: Match): void {
    this.match = match
  }

  override initWidget(): void {
    const { own } = this.match
    const { other, group, robotGroup } = this.match.other
    this.part('own', MatchSide).show(own, among(teamsOf(TRIAL_TEAM)))
    this.part('other', MatchSide).show(
      other && { ...other, name: foeName(other, own?.roleId) },
      group.length ? among(group) : (at) => ({ isRobot: true, cfg: robotGroup?.robotTeam[at] }),
    )
    this.write('txtTime', text(STARTS_IN, this.secondsLeft))
    this.schedule(this.count, 1)
  }

  didBattleFunc(): void {
    if (askBattle(() => zqx.Net.request(Proto_MAP.Brannocks.MsgBrannocksBattleReq))) this.close()
  }

  override close(): void {
    this.unschedule(this.count)
    super.close()
  }

  private readonly count = (): void => {
    if (this.isCovered) return
    this.secondsLeft -= 1
    this.write('txtTime', text(STARTS_IN, this.secondsLeft))
    if (this.secondsLeft === 0) this.didBattleFunc()
  }
}
