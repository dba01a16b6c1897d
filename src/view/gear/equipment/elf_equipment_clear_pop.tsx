import type { BaseType } from '../../../protocol'
import { Config } from '../../../tables'
import { zqx } from '../../../zqx'
import { ITEM_BAG } from '../bags'
import { type Line, percentage } from '../lines'
import { Wash, WashLayout, type WashRules } from '../wash/wash'
import { type DetailsData, gradedLine, isPercentage, pieceOf, priceIn } from './pieces'

export const layout = <WashLayout />

const ITEM_PRICES = 12
const MONEY_PRICES = 13
const RESULT_WAY = 58

function lineWithRange(line: BaseType.EquipData): Line {
  const ends = Config('cardequipmentdata')?.[line.id]?.num ?? []
  if (!isPercentage(line.id)) return { ...gradedLine(line), range: ends.join('~') }
  const range = ends.map((end) => percentage(end - (end % 10))).join('~')
  return { ...gradedLine(line), value: `${(line.value ?? 0) / 100}%`, range }
}

/** Washes the extra lines of a piece of equipment. */
export class elf_equipment_clear_pop extends Wash {
  protected readonly rules: WashRules = {
    bag: ITEM_BAG,
    line: lineWithRange,
    prices: (_, locked) => ({ item: priceIn(ITEM_PRICES, locked), money: priceIn(MONEY_PRICES, locked) }),
    showResult: (data) => zqx.CodeBase.openDesignatedUI(RESULT_WAY, { data }),
  }

  override initData({ data }: { data: DetailsData }): void {
    this.uid = pieceOf(data).uid
  }
}
