import { refuse } from '../../mgrs/code_base/say'
import { TEAMS } from '../../mgrs/code_base/teams'
import { zqx } from '../../zqx'
import { TeamBar } from '../common/team_bar'
import { NO_MEMBERS, usualTeam } from './cave_walks'

declare module '../../newStore' {
  interface DesignEvents {
    /** That team, from 1, fights in the cave. */
    cave_team_update: number
  }
}

const BATTLE = 1
const NUMBERS = TEAMS.map((team) => team + 1)

/** The cave's bar lists all three teams, also the empty ones, and a choice leaves it unfolded. */
export class CaveTeamBar extends TeamBar {
  override initWidget(): void {
    super.initWidget()
    this.showNumbers(NUMBERS)
    this.showMembers([])
    this.follow(this.chooseUsual)
    this.addStateLister(() => {
      if (this._curTeamIndex) this.didClickSlectTeam(this._curTeamIndex)
    }, 'MsgSpelunkNextFloorRsp')
  }

  /** At a login the teams may come after the map. */
  private chooseUsual(): void {
    const team = this._curTeamIndex ? undefined : usualTeam()
    if (team) this.didClickSlectTeam(team)
  }

  didClickSlectTeam(index: number): void {
    const members = zqx.CodeBase.getTeamFunc(BATTLE, index - 1) ?? []
    if (!members.some(Boolean)) {
      refuse(NO_MEMBERS)
      return this.didClickIsShowItem()
    }
    this._curTeamIndex = index
    this.showNumbers(NUMBERS)
    this.showMembers(members.map((item) => ({ item })))
    zqx.NewStore.triggerDesignListener('cave_team_update', index)
  }
}
