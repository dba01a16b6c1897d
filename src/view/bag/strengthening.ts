import { amountsOf } from '../../core/kit'
import { Config } from '../../tables'
import { zqx } from '../../zqx'

interface Strengthening {
  uids: number[]
  costs: { id: number; count: number }[]
}

/** Of the worn pieces that can be paid for one after another, those that were strengthened least. */
export function nextStrengthening(): Strengthening | undefined {
  const bag = zqx.DataMgr.getDataInst('Bag')
  const pieces = bag.getEquipLvByList(bag.updateEquipMoney(true)?.data ?? [])
  if (!pieces.length) return undefined
  const costs = new Map<number, number>()
  for (const { lv } of pieces) {
    const { cost, costid = 0, costcount = 0 } = Config('equipmentlv')?.[lv] ?? {}
    for (const { id, count } of [{ id: costid, count: costcount }, ...amountsOf(cost)])
      if (id && count) costs.set(id, (costs.get(id) ?? 0) + count)
  }
  return {
    uids: pieces.flatMap(({ uid }) => uid ?? []),
    costs: [...costs].map(([id, count]) => ({ id, count })),
  }
}

/** A worn piece is not yet as strong as the trainer allows. */
export function canGrow(): boolean {
  const [card, bag] = [zqx.DataMgr.getDataInst('Card'), zqx.DataMgr.getDataInst('Bag')]
  return bag.sortByEuqipLv(card.getEquipList()).some(({ lv }) => bag.canStrengthen(lv))
}
