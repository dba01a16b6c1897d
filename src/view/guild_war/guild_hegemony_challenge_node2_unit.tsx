import { Stat } from '../../core/kit'
import type { Bonus } from '../../tables/columns'
import { buffStat } from './war'

export const layout = Stat.layout({ width: 608 })

/** An attribute of the guild's buff, and what the next level makes of it. */
export class guild_hegemony_challenge_node2_unit extends Stat {
  initData(_index: number, { attr, upgra }: { attr: Bonus; upgra: Bonus | undefined }): void {
    this.show(buffStat(attr), { next: upgra?.[1] })
  }
}
