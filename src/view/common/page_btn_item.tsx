import { BaseComponent } from '../../core/component/base_component'
import { CardTab } from '../../core/kit'

export const layout = <CardTab click="onClick" />

/** What a tab of a page list shows. */
export interface PageButton {
  btnName: string
  callback: (index: number, data: PageButton, cell: page_btn_item) => void
  isSelect: boolean
}

/** A tab of a page list. */
export class page_btn_item extends BaseComponent {
  private index = 0
  private data: PageButton | undefined

  initData(index: number, data: PageButton): void {
    this.index = index
    this.data = data
    for (const label of ['txtNormal', 'txtSelect']) this.write(label, data.btnName)
    this.updateStatus()
  }

  updateStatus(): void {
    const chosen = !!this.data?.isSelect
    this.shown('ndSelect', chosen)
    this.shown('ndNormal', !chosen)
  }

  getIndex(): number {
    return this.index
  }

  onClick(): void {
    this.data?.callback(this.index, this.data, this)
  }
}
