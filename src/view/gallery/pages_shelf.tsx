import { BaseComponent } from '../../core/component/base_component'
import { Banner, PageArrows, PageGrid, PageMarks, PageView, signs } from '../../core/kit'
import { someGoods } from './samples'
import { Shelf, Specimens } from './shelf'

const CELL = 'common_itemicon_unit'

export const layout = {
  ...(
    <Shelf>
      <Specimens of="PageView with PageArrows and PageMarks">
        <node width={660} height={264}>
          <PageView name="pages" left={76} right={76} top={0} bottom={0}>
            <Banner wash="fire" hero="bear" title={signs('One')} />
            <Banner wash="water" hero="fox" title={signs('Two')} />
            <Banner wash="night" hero="moth" title={signs('Three')} />
          </PageView>
          <PageArrows of="pages" cover />
        </node>
        <PageMarks of="pages" />
      </Specimens>
      <Specimens of="PageGrid">
        <PageGrid name="grid" width={620} height={260} />
      </Specimens>
    </Shelf>
  ),
  needs: [CELL],
}

/** What is turned page by page. */
export class pages_shelf extends BaseComponent {
  override initWidget(): void {
    const grid = this.part('grid', PageGrid)
    const page = { name: 'page', layout: <grid cover columns={4} gap={12} /> }
    grid.setConfig({ grid: 8, prefab: CELL, page, padding: [84, 84, 20, 20] })
    grid.setDatas(someGoods(11))
  }
}
