import { BaseComponent } from '../../core/component/base_component'
import { CardTab } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { zqx } from '../../zqx'

export const layout = <CardTab click="chooseTeam" />

const TEAM_NAME = 1001255

/** Chooses one of the battle teams. */
export class elves_system_backpack_team_unit extends BaseComponent {
  private team = 0

  /** The first team is the chosen one. */
  initData(team: number): void {
    this.team = team
    for (const label of ['txtNormal', 'txtSelect']) this.write(label, text(TEAM_NAME + team))
    this.light(team === 0)
    if (team === 0) this.chooseTeam()
  }

  override initWidget(): void {
    this.addStateLister(({ id }) => this.light(id === this.team), 'clickTeam')
  }

  chooseTeam(): void {
    zqx.NewStore.triggerDesignListener('changeTeamCount', { id: this.team, type: 0 })
  }

  private light(chosen: boolean): void {
    this.shown('ndSelect', chosen)
    this.shown('ndNormal', !chosen)
  }
}
