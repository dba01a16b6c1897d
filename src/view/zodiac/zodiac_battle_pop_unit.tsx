import { CreatureCell, spoken } from '../../core/kit'
import type { Zodiac } from '../../protocol'
import { FULL } from './trial'

export const layout = CreatureCell.layout({ size: 92 })

const FALLEN = ['已倒下', 'Fainted', '기절'] as const

/** One of those who hold the floor. */
export class zodiac_battle_pop_unit extends CreatureCell {
  initData(_slot: number, foe: Zodiac.RobotCard | undefined): void {
    const { id, lv, hp = 0 } = foe ?? {}
    this.show(id, { level: lv, health: hp / FULL, dimmed: !!foe && hp <= 0 && spoken(FALLEN) })
  }
}
