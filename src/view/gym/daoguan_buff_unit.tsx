import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { BUFF_LINE, BuffLine } from '../common/buff_panel'

export const layout = BUFF_LINE

/** A timed buff of the trainer. */
export class daoguan_buff_unit extends BuffLine {
  initData(_index: number, { id }: { id: number; buffTime: number }): void {
    const row = Config('timebuff')?.[id]
    this.showBuff(row && zqx.CodeBase.getConfigRealStr(row, 'name'), row && `attribute/${row.icon}`)
  }
}
