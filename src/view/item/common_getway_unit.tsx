/*
 * One row of the list of ways: it keeps a key of the access table, shows that entry's name and
 * follows the key on a tap.
 */
import { BaseComponent } from '../../core/component/base_component'
import type { ListCell } from '../../core/component/list_slot'
import { Piece, pressable, Txt } from '../../core/kit'
import { Config } from '../../tables'
import { zqx } from '../../zqx'

export const layout = (
  <Piece is="row" width={552} height={104} use={pressable('didClickGoWay')}>
    <Txt
      name="txtName"
      as="rowTitle"
      left={28}
      y={3}
      width={410}
      height={40}
      valign="center"
      overflow="shrink"
    />
    <Piece is="arrow-right" right={20} y={3} scale={0.8} />
  </Piece>
)

/** A way to an item; a tap goes there. */
export class common_getway_unit extends BaseComponent implements ListCell {
  private key = 0

  initData(_index: number, row: { key: number }): void {
    this.setData(row)
  }

  setData({ key }: { key: number }): void {
    this.key = key
    const way = Config('access')?.[key]
    // The name is also written when the key is unknown, so that a reused cell doesn't keep the one
    // before.
    this.write('txtName', way ? zqx.CodeBase.getConfigRealStr(way, 'name') : '')
  }

  didClickGoWay(): void {
    // Closing comes first; after goToTheWay it would also close a view opened there.
    zqx.ViewMgr.closeAllUI()
    zqx.CodeBase.goToTheWay(this.key)
  }
}
