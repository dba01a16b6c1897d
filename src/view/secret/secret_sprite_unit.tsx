import { HealthCell, type Member } from '../item/health_cell'

export const layout = HealthCell.layout({})

export interface Patient extends Member {
  /** Its place in the formation, from 0. */
  curKey?: number | undefined
  click?: (cell: secret_sprite_unit) => void
}

/** A member of the team that is to be healed or revived. */
export class secret_sprite_unit extends HealthCell {
  patient: Patient = {}

  initData(_index: number, patient: Patient): void {
    this.patient = patient
    this.setLight(false)
  }

  setLight(lit: boolean): void {
    const { click } = this.patient
    this.showMember(this.patient, undefined, { lit, tap: click && (() => click(this)) })
  }
}
