import { Stat } from '../../core/kit'
import type { Bonus } from '../../tables/columns'
import { buffStat } from './war'

export const layout = Stat.layout({})

/** An attribute that the guild's buff raises. */
export class guild_hegemony_buff_unit extends Stat {
  initData(_index: number, { attr }: { attr: Bonus }): void {
    this.show(buffStat(attr))
  }
}
