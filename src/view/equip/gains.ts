import type { BaseType } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { pieceLevel } from '../bag'
import { isUpgrade } from './piece'

const DETAIL_WAY = 8
const REWARD_WAY = 70

/** Presents what the forge has handed out, one window after the other and from the last. */
export class Gains {
  private left: BaseType.BagData[] = []

  present(items: readonly BaseType.BagData[]): void {
    this.left = [...items]
    this.next()
  }

  private readonly next = (): void => {
    const { ViewMgr, CodeBase } = zqx
    if (ViewMgr.isUIShow('item_getEquip_pop') || ViewMgr.isUIShow('equip_reward_pop')) return
    const item = this.left.pop()
    if (!item) return
    const close = this.next
    if (Config('item')?.[item.id]?.type !== 'EQUIPMENT')
      return CodeBase.openDesignatedUI(REWARD_WAY, { item, close })
    if (!isUpgrade(item)) return this.next()
    const click = () => CodeBase.openDesignatedUI(DETAIL_WAY, { showUnderBtn: true, item })
    ViewMgr.showUI('item_getEquip_pop', null, 0, [
      { item, count: pieceLevel(item), showUp: true, click, close },
    ])
  }
}
