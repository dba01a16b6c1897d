import { Config } from '../../../tables'
import { zqx } from '../../../zqx'
import { BUFF_LINE, BuffLine } from '../../common/buff_panel'
import { traitIcon } from './voyage'

export const layout = BUFF_LINE

/** A trait that the team has found on this run. */
export class varrowenIslands_attr_unit extends BuffLine {
  initData(_index: number, id: number): void {
    const row = Config('cardcharacter')?.[id]
    this.showBuff(row && zqx.CodeBase.getConfigRealStr(row, 'des'), row && traitIcon(row.icon))
  }
}
