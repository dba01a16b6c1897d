import { CreatureCell, spoken } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import type { BaseType } from '../../protocol'
import { FULL_HEALTH } from './land'

export const layout = CreatureCell.layout({})

const FALLEN = ['已倒下', 'Fainted', '기절'] as const
const LEVEL = 1001195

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
        level: `${text(LEVEL)}${item.cultureAttr[0]?.value ?? ''}`,
        health: curHp / FULL_HEALTH,
        dimmed: curHp === 0 && spoken(FALLEN),
      }),
    })
  }
}
