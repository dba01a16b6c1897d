import { Choice } from '../../core/component/choice'
import { Pending } from '../../core/component/pending'
import { Btn, BtnFace, ChipTabs, CREATURE_CARD, List, Panel, Piece, Pop, Txt } from '../../core/kit'
import { roleData } from '../../mgrs/code_base/role'
import { tell, text } from '../../mgrs/code_base/say'
import { canUseTeam, SLOTS, TEAMS, teamName } from '../../mgrs/code_base/teams'
import { Proto_MAP } from '../../protocol'
import { configNumber } from '../../tables/config_value'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import {
  contest,
  divisionName,
  NO_SYNC_NOW,
  nextSync,
  ownDivision,
  PRELIMINARIES,
  SYNC,
  SYNCED,
} from './contest'
import { Phase, SIGNING_UP } from './schedule'
import { union_sprit_unit } from './union_sprit_unit'
import { union_tips_title_item_unit } from './union_tips_title_item_unit'

const BATTLE_TEAM = 1
const COOL_DOWN = 10394
const [SIGN_UP, SIGNED_UP, CLAIM_FIRST, SIGN_UP_CLOSED] = [1003629, 1003619, 1003732, 1003767]
const [NOT_SIGNED_UP, CAN_SYNC, CANNOT_SYNC, NO_DIVISION] = [1003726, 1003785, 1003786, 1003728]
const NEVER = '00:00:00'

const FACTS = [
  ['txtTeamPower', ['队伍战力', 'Team power', '팀 전투력']],
  ['txtPower', ['总战力', 'Total power', '총 전투력']],
  ['txtDivision', ['组别', 'Division', '조']],
  ['txtState', ['状态', 'Status', '상태']],
  ['txtLastSync', ['上次同步', 'Last sync', '최근 동기화']],
] as const

export const layout = (
  <Pop title={['联赛报名', 'League entry', '리그 참가']} gap={12}>
    <ChipTabs name="team" cell="union_tips_title_item_unit" count={TEAMS.length} width={552} />
    <Panel is="inset" width={552} padding={12}>
      <node width={474} height={384}>
        <grid name="ndPlaces" columns={3} gap={12}>
          {SLOTS.map(() => (
            <node {...CREATURE_CARD}>
              <Piece is="cell-0" left={2} right={2} top={2} bottom={8} opacity={110} />
            </node>
          ))}
        </grid>
        <List
          name="svCreatures"
          cell="union_sprit_unit"
          columns={3}
          cover
          empty={['这支队伍还是空的', 'This team is empty', '팀이 비어 있습니다']}
        />
      </node>
    </Panel>
    <column padding={{ bottom: 8 }}>
      {FACTS.map(([name, caption]) => (
        <node width={528} height={42}>
          <Txt text={caption} as="label" role="note" left={0} centerY={0} />
          <Txt
            name={name}
            as="label"
            right={0}
            centerY={0}
            width={340}
            height={32}
            align="right"
            valign="center"
            overflow="shrink"
          />
        </node>
      ))}
    </column>
    <Btn name="btnBottom" kind="gold" label="txtBottom" width={320} click="clickBottom" />
  </Pop>
)

/** Signs the player up for the league, and from then on syncs the power of the battle teams. */
export class union_t_pop extends view_base {
  private readonly phase = new Phase()
  private readonly asking = new Pending(this)
  private readonly teams = new Choice(
    TEAMS.map((at) => this.part(`team${at}`, union_tips_title_item_unit)),
    {
      may: (_, index) => canUseTeam(index),
      chosen: (_, index) => zqx.NewStore.triggerDesignListener('union_tips_btnTitle', { index }),
    },
  )

  private get maySync(): boolean {
    return zqx.CodeBase.getServTime() > nextSync(PRELIMINARIES)
  }

  override initWidget(): void {
    this.addStateLister(({ index }) => this.showTeam(index), 'union_tips_btnTitle')
    this.addStateLister(({ signUp }) => signUp && tell(SIGNED_UP), 'MsgContestSignUpRsp')
    this.follow(this.showState)
    this.schedule(() => this.showState(), 1)
    this.write('txtPower', roleData().power)
    this.teams.show(TEAMS.map((team) => ({ text: teamName(team) })))
    this.teams.choose(0)
  }

  clickBottom(): void {
    const { signUp, hasRwd } = contest()
    if (this.phase.read().id !== SIGNING_UP) tell(signUp ? NO_SYNC_NOW : SIGN_UP_CLOSED)
    else if (hasRwd) tell(CLAIM_FIRST)
    else if (!signUp) this.asking.ask(Proto_MAP.Contest.MsgContestSignUpReq)
    else if (!this.maySync) tell(SYNCED)
    else this.asking.ask(Proto_MAP.Contest.MsgContestSyncPowerReq, { type: PRELIMINARIES })
  }

  private showTeam(index: number): void {
    const members = zqx.CodeBase.getTeamFunc(BATTLE_TEAM, index)?.filter((member) => !!member) ?? []
    this.list('svCreatures', union_sprit_unit).showItem(members)
    this.shown('ndPlaces', members.length > 0)
    this.write(
      'txtTeamPower',
      members.reduce((sum, { power }) => sum + power, 0),
    )
  }

  private showState(): void {
    const { signUp, signUpLv } = contest()
    const open = this.phase.read().id === SIGNING_UP
    const synced = open && signUp ? nextSync(PRELIMINARIES) - configNumber(COOL_DOWN) : 0
    const state = open && !signUp ? NOT_SIGNED_UP : open && this.maySync ? CAN_SYNC : CANNOT_SYNC
    this.write('txtState', text(state))
    this.write(
      'txtDivision',
      signUp ? divisionName(signUpLv ? signUpLv - 1 : ownDivision()) : text(NO_DIVISION),
    )
    this.write('txtLastSync', synced > 0 ? zqx.CodeBase.getDateByTimeString(synced, true, true) : NEVER)
    this.part('btnBottom', BtnFace).show('gold', signUp ? SYNC : SIGN_UP)
  }
}
