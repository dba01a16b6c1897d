import { RichText } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import type { ListCell } from '../../core/component/list_slot'
import { Rich } from '../../core/kit'

const WIDTH = 560

export const layout = (
  <column width={WIDTH}>
    <Rich name="rtText" width={WIDTH} />
  </column>
)

/** A paragraph in a list. */
export class common_string_unit extends BaseComponent implements ListCell {
  initData(_index: number, { str, txtMid }: { str: string; txtMid?: boolean }): void {
    const text = this.part('rtText', RichText)
    text.string = str
    text.horizontalAlign = txtMid ? 1 : 0
  }
}
