import type { BaseType } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'

const EQUIPMENT = 8
const ITEM = 9
const CHOICE = 11
const FUSE = 12
const VOUCHER = 280
const SKILL_BOOK = 'elves_system_skill_huge_skill_synthetic_pop'

/** Of a box whose contents the player chooses. */
const CHOOSES = 3

/** Opens what can be done with an item of the bag. */
export function openBagItem(item: BaseType.BagData): void {
  const { openDesignatedUI } = zqx.CodeBase
  const { type, effecttype, effectvalue = [] } = Config('item')?.[item.id] ?? {}
  const held = { item, isBag: true }
  if (type === 'EQUIPMENT') openDesignatedUI(EQUIPMENT, { showUnderBtn: true, item })
  else if (type === 'HUSKBOOKPI') zqx.ViewMgr.showUI(SKILL_BOOK, null, 0, item, true)
  else if (type === 'HUSKBOOK') openDesignatedUI(ITEM, held)
  else if (type !== 'PROP') return
  else if (effecttype === 'CHIP') openDesignatedUI(FUSE, { ...held, max: item.count, num: 1 })
  else if (effecttype === 'VOUCHER') openDesignatedUI(VOUCHER, held)
  else openDesignatedUI(effecttype === 'REWARD' && effectvalue.includes(CHOOSES) ? CHOICE : ITEM, held)
}
