import { BaseComponent } from '../../../core/component/base_component'
import { Piece, Txt } from '../../../core/kit'
import type { Activity } from '../../../protocol'

export const layout = (
  <node width={248} height={34}>
    <Txt name="txtName" as="note" left={0} right={104} centerY={0} height={30} overflow="shrink" />
    <row right={8} centerY={0} gap={4}>
      <Txt name="txtDiamonds" as="count" />
      <Piece is="cur-diamond" width={28} height={28} />
    </row>
  </node>
)

/** What another trainer has won. */
export class fortuneCat_role_item_unit extends BaseComponent {
  readonly wide = true

  initData(_index: number, { name, diamonds }: Activity.FortuneCatBroadcastData): void {
    this.write('txtName', `[${name}]`)
    this.write('txtDiamonds', diamonds)
  }
}
