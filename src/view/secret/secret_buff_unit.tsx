import { zqx } from '../../zqx'
import { BUFF_LINE, BuffLine } from '../common/buff_panel'
import { buffRow } from './land'

export const layout = BUFF_LINE

/** A buff in force in a secret land. */
export class secret_buff_unit extends BuffLine {
  initData(_index: number, buffId: number): void {
    const row = buffRow(buffId)
    if (!row) console.error('The secret land has no buff', buffId)
    this.showBuff(
      row && zqx.CodeBase.getConfigRealStr(row, 'describe'),
      row?.icon && `adventureland/item/${row.icon}`,
    )
  }
}
