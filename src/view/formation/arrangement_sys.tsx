import { Pending } from '../../core/component/pending'
import { Btn, BtnFace, Chip, Piece } from '../../core/kit'
import { HIGHEST_FORMATION } from '../../mgrs/code_base/formations'
import { roleData } from '../../mgrs/code_base/role'
import { refuse, tell, text } from '../../mgrs/code_base/say'
import { canUseTeam, TEAMS } from '../../mgrs/code_base/teams'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { FormationEditor } from './formation_editor'
import { FACTS_HEIGHT } from './formation_facts'

export const layout = (
  <node cover>
    <row left={0} top={4} gap={8}>
      {TEAMS.map((team) => (
        <Chip name={`team${team}`}>
          <Piece name={`ndDefault${team}`} is="star-gold" left={-6} top={-10} width={36} height={36} hidden />
        </Chip>
      ))}
    </row>
    <Btn name="btnDefault" label="txtDefault" as="small" width={224} right={0} top={0} click="clickDefFunc" />
    <FormationEditor name="editor" left={0} right={0} top={72} bottom={0}>
      <Btn
        name="btnUpLevel"
        text={['升级', 'Level up', '레벨 업']}
        kind="gold"
        as="small"
        width={176}
        right={16}
        bottom={FACTS_HEIGHT - 78}
        click="clickBtnShowViewUpLevelFunc"
      />
    </FormationEditor>
  </node>
)

const TEAM = 1002334
const NOT_SET_UP = 1001891
const AT_HIGHEST = 1002432
const LEVEL_UP_WAY = 94

const SET_DEFAULT = ['设为默认', 'Set as default', '기본으로 설정'] as const
const IS_DEFAULT = ['默认队伍', 'Default team', '기본 팀'] as const

/** From 0. */
const defaultTeam = () => (roleData().defaultteam || 1) - 1

/** The formations of the three battle teams, and which team is the default one. */
export class arrangement_sys extends view_base {
  private readonly editor = this.part('editor', FormationEditor)
  private readonly setting = new Pending(this).untilDiffers(() => roleData().defaultteam)
  private team = 0

  override initWidget(): void {
    this.showTeam(defaultTeam())
    this.follow(this.drawTeams)
  }

  private showTeam(team: number): void {
    this.team = team
    this.drawTeams()
    const selected = (formId: number) =>
      zqx.Net.request(Proto_MAP.CardTeam.MsgGetFormationInfoReq, { formId })
    this.editor.edit({ index: team + 1 }, { dots: true, selected })
  }

  private drawTeams(): void {
    for (const team of TEAMS) {
      const closed = team > 0 && team >= (roleData().trainerlv ?? 1)
      const look = { text: text(TEAM) + (team + 1), locked: closed ? '' : undefined }
      this.part(`team${team}`, Chip).show(look, team === this.team, () => this.clickTeamShowFun(team))
      this.shown(`ndDefault${team}`, team === defaultTeam())
    }
    const isDefault = this.team === defaultTeam()
    this.part('btnDefault', BtnFace).show(isDefault ? 'grey' : 'blue', isDefault ? IS_DEFAULT : SET_DEFAULT)
  }

  clickTeamShowFun(team: number): void {
    if (canUseTeam(team)) this.showTeam(team)
  }

  clickDefFunc(): void {
    if (!this.editor.form) refuse(NOT_SET_UP)
    else if (this.team !== defaultTeam())
      this.setting.ask(Proto_MAP.CardTeam.MsgSetDefaultTeamReq, { index: this.team + 1 })
  }

  clickBtnShowViewUpLevelFunc(): void {
    const { level } = this.editor
    if (!level) return
    if (level.row.lv >= HIGHEST_FORMATION) tell(AT_HIGHEST)
    else zqx.CodeBase.openDesignatedUI(LEVEL_UP_WAY, { data: level.row, nowData: level.record })
  }
}
