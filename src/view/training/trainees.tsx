import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Choice } from '../../core/component/choice'
import { List, spoken } from '../../core/kit'
import { refuse } from '../../mgrs/code_base/say'
import { canUseTeam, SLOTS, TEAMS, teamName } from '../../mgrs/code_base/teams'
import { zqx } from '../../zqx'
import { EFFORT_PANEL, EffortPanel } from '../common/effort_panel'
import { isInjured } from './boards'
import { INJURED, training_team_unit } from './training_team_unit'
import { training_teamBtn_unit } from './training_teamBtn_unit'

export const TRAINEES = EFFORT_PANEL + 180
const ASSIST = TEAMS.length
const ASSIST_NAME = ['助战', 'Assist', '지원'] as const
const NO_ASSIST = 1003002

/** The places of a team by its button; a battle team shows its empty ones too. */
function _getTeam(button: number) {
  const { getEvelsTeam, getFollowTeam, getElvesInfoByUid } = zqx.CodeBase
  const team =
    button === ASSIST ? getFollowTeam()[0] : getEvelsTeam().sort((a, b) => a.index - b.index)[button]
  const members = Array.from(team?.teamList ?? [], (member) => member && getElvesInfoByUid(member.uid))
  if (button === ASSIST) return members.filter(Boolean)
  return Array.from({ length: Math.max(members.length, SLOTS.length) }, (_, slot) => members[slot])
}

/** The teams, and the one creature of them that trains. */
export class Trainees extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    const line = { direction: 'horizontal', left: 0, right: 0, enterAnim: false } as const
    return (
      <node height={TRAINEES} {...props}>
        <List name="teams" cell="training_teamBtn_unit " {...line} top={0} height={60} gap={10} />
        <List
          name="members"
          cell="training_team_unit"
          {...line}
          top={62}
          height={114}
          gap={0}
          cellScale={0.95}
        />
        <EffortPanel name="panel" left={0} right={0} bottom={0} />
      </node>
    )
  }

  /** While it says so, the choice stays. */
  isLocked = (): boolean => false
  private uid = 0
  private readonly teams = new Choice(this.list('teams', training_teamBtn_unit), {
    may: (_, button) => this._selectTeam(button),
    chosen: () => this._updateTeam(),
  })
  private readonly members = new Choice(this.list('members', training_team_unit), {
    may: () => !this.isLocked(),
    chosen: ({ creature }) => this._selectEvels(creature?.uid),
  })

  get creature() {
    return zqx.CodeBase.getElvesInfoByUid(this.uid)
  }

  override initWidget(): void {
    this.teams.show([...TEAMS.map(teamName), spoken(ASSIST_NAME)])
    this.teams.mark(0)
    this.uid = _getTeam(0).find(Boolean)?.uid ?? 0
    this._updateTeam()
  }

  /** It follows no push: what a roll brings shows only when the trainer has landed. */
  _updateTeam(): void {
    const team = _getTeam(this.teams.index)
    this.members.show(team.map((creature) => ({ creature, injured: !!creature && isInjured(creature.uid) })))
    this.members.mark(team.findIndex((creature) => creature?.uid === this.uid))
    this._selectEvels(this.uid)
  }

  private _selectTeam(button: number): boolean {
    if (button !== ASSIST) return canUseTeam(button) && !this.isLocked()
    if (_getTeam(ASSIST).length) return !this.isLocked()
    refuse(NO_ASSIST)
    return false
  }

  private _selectEvels(uid = 0): void {
    this.uid = uid
    this.part('panel', EffortPanel).show(this.creature, { why: isInjured(uid) ? spoken(INJURED) : undefined })
  }
}
