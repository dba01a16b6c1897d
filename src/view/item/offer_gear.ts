import { levelText } from '../../core/kit'
import type { BaseType } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'

/** Offers to put on those of the new things that are better than the trainer's gear, one of each kind, the best last. */
export function offerBetterGear(items: readonly BaseType.BagData[]): void {
  const bag = zqx.DataMgr.getDataInst('Bag')
  const { boolBestLvEquip: isBetter } = zqx.DataMgr.getDataInst('Card')
  const offers = items
    .filter(({ id }, at) => items.findIndex((other) => other.id === id) === at)
    .filter(
      (item) => !item.enter && Config('item')?.[item.id]?.type === 'EQUIPMENT' && bag.boolHasSameType(item),
    )
    .sort((a, b) => Number(isBetter(b, a)) - Number(isBetter(a, b)))
    .map((item) => ({
      item,
      count: levelText(Config('equipment')?.[item.id]?.lv),
      showUp: true,
    }))
  if (offers.length) zqx.ViewMgr.showUI('item_getEquip_pop', null, 0, offers)
}
