import { amountsOf } from '../../../core/kit'
import { text } from '../../../mgrs/code_base/say'
import { zqx } from '../../../zqx'
import { STONE_BAG } from '../bags'
import { Wash, WashLayout, type WashRules } from '../wash/wash'
import { LEVEL, levelOf, rowOf, stoneLine } from './stones'

export const layout = <WashLayout />

const RESULT_WAY = 55

/** Washes the lines of a power stone. */
export class p_rikiishi_clear_pop extends Wash {
  protected readonly rules: WashRules = {
    bag: STONE_BAG,
    line: stoneLine,
    prices: (stone, locked) => ({
      item: amountsOf(rowOf(stone)?.bathitem[locked])[0],
      money: amountsOf(rowOf(stone)?.bathgold[locked])[0],
    }),
    note: (stone) => text(LEVEL) + levelOf(stone),
    showResult: (data) => zqx.CodeBase.openDesignatedUI(RESULT_WAY, { data }),
    waitsForChoice: true,
  }

  override initData({ data }: { data: { uid: number } }): void {
    this.uid = data.uid
  }
}
