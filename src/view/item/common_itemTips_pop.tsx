import { common_info_pop } from './common_info_pop'

export { layout } from './common_info_pop'

interface ItemTip {
  id?: number
  itemData?: { id?: number }
}

/** Tells about an item that a text names. */
export class common_itemTips_pop extends common_info_pop {
  override initData(data?: ItemTip): void {
    super.initData(data?.itemData)
  }

  setData(data: ItemTip): void {
    this.initData(data)
  }
}
