import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { BUFF_LINE, BuffLine } from '../common/buff_panel'
import { buffIcon } from './nests'

export const layout = BUFF_LINE

/** A buff that was picked up in this nest. */
export class zelmora_buff_unit extends BuffLine {
  initData(_index: number, id: number): void {
    const row = Config('cardcharacter')?.[id]
    this.showBuff(row && zqx.CodeBase.getConfigRealStr(row, 'des'), row && buffIcon(row))
  }
}
