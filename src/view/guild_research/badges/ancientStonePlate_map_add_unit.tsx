import { GoalLine } from '../goal_line'

export const layout = GoalLine.layout({ height: 62 })

/** A trait of a stone. */
export class ancientStonePlate_map_add_unit extends GoalLine {
  readonly wide = true

  initData(_index: number, { words, unlocked }: { words: string; unlocked: boolean }): void {
    this.show(words, unlocked)
  }
}
