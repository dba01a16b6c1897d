import { Chip } from '../../core/kit'
import { canUseTeam } from '../../mgrs/code_base/teams'
import { zqx } from '../../zqx'

declare module '../../newStore' {
  interface DesignEvents {
    /** The tabs of the gear screens light this team, from 0. */
    sprite_replace_elvesBattle: { id: number }
    /** The gear screens turn to it. */
    su_changeTeamCount: { id: number }
  }
}

export const layout = Chip.layout({})

export interface TeamTab {
  /** From 0. */
  id: number
  name: string
  /** The team that the screen shows. */
  teamId: number
}

/** One of the three battle teams over the strip of a gear screen. */
export class common_btnRanks_item_unit extends Chip {
  private tab: TeamTab = { id: 0, name: '', teamId: 0 }

  override initWidget(): void {
    this.addStateLister(({ id }) => this.light(id === this.tab.id), 'sprite_replace_elvesBattle')
  }

  initData(index: number, tab: TeamTab): void {
    this.tab = tab
    this.light(index === tab.teamId)
  }

  clickTeamFunc(): void {
    const { id } = this.tab
    if (!canUseTeam(id)) return
    zqx.NewStore.triggerDesignListener('sprite_replace_elvesBattle', { id })
    zqx.NewStore.triggerDesignListener('su_changeTeamCount', { id })
    zqx.NewStore.triggerDesignListener('changeTeamCount', { id, type: 1 })
  }

  private light(on: boolean): void {
    this.show({ text: this.tab.name }, on, () => this.clickTeamFunc())
  }
}
