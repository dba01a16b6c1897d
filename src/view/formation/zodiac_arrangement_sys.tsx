import { spoken } from '../../core/kit'
import type { PanelData } from '../common/common_uibase_sys'
import { view_base } from '../view_base'
import { FormationEditor, type Lineup } from './formation_editor'

export const layout = (
  <node cover>
    <FormationEditor name="editor" cover />
  </node>
)

const TITLE = ['布阵', 'Formation', '진형'] as const

/** The formation of a mode's team. */
export class zodiac_arrangement_sys extends view_base {
  private lineup!: Lineup

  override initData({ initData: { teamType, index } }: PanelData): void {
    if (typeof teamType !== 'number') throw new Error('The formation editor needs a team type')
    this.lineup = { teamType, index: Number(index) || 1 }
  }

  override initWidget(): void {
    this.setUiBaseName(spoken(TITLE))
    this.part('editor', FormationEditor).edit(this.lineup)
  }
}
