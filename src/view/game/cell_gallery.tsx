import { registerPrefab } from '#engine'
import { ScrollView } from '../../core/component/scroll_view'
import { FullView, List, painted } from '../../core/kit'
import { layoutNamed } from '../../layouts/names'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'

/** Shows a cell with many rows, as many beside each other as fit. */
export function showCells(cell: string, rows: readonly unknown[]): void {
  const layout = (
    <FullView>
      <node cover use={painted('card')}>
        <List name="cells" cell={cell} columns={0} left={20} right={20} top={20} bottom={24} />
      </node>
    </FullView>
  )
  class cell_gallery extends view_base {
    override start(): void {
      this.part<ScrollView<unknown>>('cells', ScrollView).showItem(rows)
    }
  }
  registerPrefab({ name: 'cell_gallery', layout, type: cell_gallery })
  zqx.ViewMgr.showUI(layoutNamed('cell_gallery'), (view, root) =>
    Object.assign(globalThis, { shown: view, root }),
  )
}
