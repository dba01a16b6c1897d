import { Stat, type StatValue } from '../../core/kit'

export const layout = Stat.layout({ width: 210 })

/** What all outfits together add to one attribute. */
export class common_skin_prop_unit extends Stat {
  initData(_index: number, stat: StatValue): void {
    this.show(stat)
  }
}
