import { CreatureCell, type CreatureLike } from '../../core/kit'
import { zqx } from '../../zqx'

export const layout = CreatureCell.layout({ size: 92 })

/** A trial team by its first member; it leads to the editor. */
export class brannockTrial_elves_team_unit extends CreatureCell {
  initData(_index: number, { elves, teamNum }: { elves: CreatureLike | null; teamNum: number }): void {
    this.show(elves, { tag: teamNum, plus: true, tap: () => zqx.ViewMgr.showUI('brannockTrial_team_sys') })
  }
}
