/*
 * The item popup in a form that can be refilled while it is open and given extra buttons. It
 * reuses the layout and draw() of common_info_pop; what it adds is the unwrapping of itemData and
 * the buttons.
 */
import { instantiate } from '#engine'
import { Button } from '../../core/component/button'
import { Btn, BtnFace, type Words } from '../../core/kit'
import { zqx } from '../../zqx'
import { common_info_pop } from './common_info_pop'

declare module '../../layouts/names' {
  interface Called {
    common_itemTips_pop: common_itemTips_pop
  }
}

export { layout } from './common_info_pop'

export interface ItemTip {
  id?: number
  itemData?: { id?: number }
}

/**
 * A template: setBtnList makes a new node from it for each button.
 */
const button = { name: 'btnAction', layout: <Btn label="txtAction" width={280} /> }

/** Tells about an item that a text names. */
export class common_itemTips_pop extends common_info_pop {
  override initData(data?: ItemTip): void {
    super.initData(data?.itemData)
  }

  /**
   * initData only stores the id, so draw() must follow for the change to be seen.
   */
  setData(data: ItemTip): void {
    this.initData(data)
    this.draw()
  }

  /** Adds buttons below the texts. */
  setBtnList(buttons: readonly { name: Words; click(): void }[]): void {
    for (const { name, click } of buttons) {
      const node = instantiate(button)
      node.getComponent(BtnFace)!.show('blue', name)
      node.getComponent(Button)!.setBtnCallfunc(click)
      this.part('window').addChild(node)
    }
  }

  showWayBotton(): void {
    // Reads the id and opens the ways before this view closes.
    zqx.ViewMgr.showGetWay(this.itemId)
    this.close()
  }
}
