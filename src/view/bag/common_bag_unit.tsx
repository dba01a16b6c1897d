import { BaseComponent } from '../../core/component/base_component'
import type { ListCell } from '../../core/component/list_slot'
import { Piece, pressable, Txt } from '../../core/kit'

export const layout = (
  <Piece is="row" width={88} height={88} use={pressable('didClick')}>
    <Piece name="ndLight" is="row-on" cover hidden>
      <Txt name="txtLight" as="tab" centerX={0} centerY={2} />
    </Piece>
    <Txt name="txtNormal" as="tab" role="note" centerX={0} centerY={2} />
    <Piece name="ndSuo" is="lock" centerX={0} centerY={3} scale={0.8} hidden />
  </Piece>
)

export interface BagPage {
  /** From 0. */
  index: number
  /** Still to be bought. */
  suo: boolean
  select: boolean
  click: (page: BagPage) => void
}

/** The button of a page of the bag. */
export class common_bag_unit extends BaseComponent implements ListCell {
  private page: BagPage | undefined

  initData(_index: number, page: BagPage): void {
    this.setData(page)
  }

  setData(page: BagPage): void {
    this.page = page
    const { index, suo, select } = page
    for (const name of ['txtNormal', 'txtLight']) this.write(name, index + 1)
    this.shown('txtNormal', !suo)
    this.shown('ndSuo', suo)
    this.shown('ndLight', select)
  }

  didClick(): void {
    if (this.page) this.page.click(this.page)
  }
}
