import { Label } from '#engine'
import { type RankPlace, RankRow } from '../../core/kit'
import { zqx } from '../../zqx'

export const layout = RankRow.layout({})

/** Rows of `color` for the names, by place. */
const COLORS: Record<number, number> = { 1: 26, 2: 4, 3: 3 }
const OTHERS = 9

/** A trainer of the older ranking panel. */
export class common_rank_unit extends RankRow {
  override initData(index: number, entry: RankPlace): void {
    super.initData(index, entry)
    zqx.CodeBase.getColorCfg(this.part('name', Label), COLORS[entry.place ?? 0] ?? OTHERS)
  }
}
