import { Stat, type StatValue } from '../../../core/kit'

export const layout = Stat.layout({})

/** What the stone plate adds to an attribute of every creature. */
export class ancientStonePlate_baseAttr_unit extends Stat {
  initData(_index: number, gain: StatValue): void {
    this.show(gain)
  }
}
