import { CreatureCell, levelText, spoken } from '../../core/kit'
import type { BaseType } from '../../protocol'
import { FULL_HEALTH } from './land'

export const layout = CreatureCell.layout({})

const FALLEN = ['已倒下', 'Fainted', '기절'] as const

export interface Patient {
  item?: BaseType.CardInfo | undefined
  curHp?: number | undefined
  /** Its place in the formation, from 0. */
  curKey?: number | undefined
  click?: (cell: secret_sprite_unit) => void
}

/** A member of the team that is to be healed or revived. */
export class secret_sprite_unit extends CreatureCell {
  patient: Patient = {}

  initData(_index: number, patient: Patient): void {
    this.patient = patient
    this.setLight(false)
  }

  setLight(lit: boolean): void {
    const { item, curHp = FULL_HEALTH, click } = this.patient
    this.show(item?.id, {
      lit,
      tap: click && (() => click(this)),
      ...(item && {
        level: levelText(item.cultureAttr[0]?.value),
        health: curHp / FULL_HEALTH,
        dimmed: curHp === 0 && spoken(FALLEN),
      }),
    })
  }
}
