import type { PanelData } from '../common/common_uibase_sys'
import { FormationEditor } from '../formation'
import { view_base } from '../view_base'
import { daoguan_setView_sys } from './daoguan_setView_sys'

export const layout = (
  <node cover>
    <FormationEditor name="editor" cover />
  </node>
)

/** The formation of the gym team that is being edited; it sends nothing itself. */
export class daoguan_arrangement_sys extends view_base {
  private owner!: daoguan_setView_sys

  override initData({ initData: { self } }: PanelData): void {
    if (!(self instanceof daoguan_setView_sys)) throw new Error('The gym lineup needs the team’s editor')
    this.owner = self
  }

  override initWidget(): void {
    this.part('editor', FormationEditor).edit({ draft: this.owner.draft.form })
  }
}
