import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { PageGrid, Txt } from '../../core/kit'
import { configNumber } from '../../tables/config_value'
import type { GearEntry } from '../gear'
import { type Carried, qualityOf, spareItems } from './carried'

const CAPACITY = 10262
const [COLUMNS, ROWS] = [5, 4]
const PAGE = COLUMNS * ROWS
const PADDING = [12, 12, 12, 30] as const

/** The items that nobody carries, the best first, in pages. */
export class CarryBag extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node {...props} needs={['carryOn_bag_item_unit']}>
        <PageGrid name="pages" cover />
        <Txt name="txtPage" as="badge" centerX={0} bottom={6} />
      </node>
    )
  }

  /** Hears a tap on an item. */
  tapped: ((item: Carried) => void) | undefined
  private readonly pages = this.part<PageGrid<GearEntry>>('pages', PageGrid)
  private readonly pageCount = Math.max(1, Math.ceil(configNumber(CAPACITY) / PAGE))

  override start(): void {
    this.pages.setConfig({
      grid: PAGE,
      prefab: 'carryOn_bag_item_unit',
      page: { name: 'page', layout: <grid cover columns={COLUMNS} gap={0} /> },
      padding: PADDING,
      datacall: (cell, entry) => {
        const { width, height } = this.pages.getPageView().node
        cell.node.size = { width: Math.floor(width / COLUMNS), height: Math.floor(height / ROWS) }
        cell.setData?.(entry)
      },
    })
    this.pages.setEndScollCall(() => this.showPage())
    this.pages.getPageView().node.on('size', () => this.draw())
    this.follow(this.draw)
  }

  private draw(): void {
    const spare = spareItems().sort((a, b) => qualityOf(b) - qualityOf(a))
    this.pages.updateDatas(
      Array.from({ length: this.pageCount * PAGE }, (_, at) => {
        const gear = spare[at]
        return gear ? { gear, tap: () => this.tapped?.(gear) } : {}
      }),
    )
    this.showPage()
  }

  private showPage(): void {
    this.write('txtPage', `${this.pages.getCurrentPageIndex() + 1} / ${this.pageCount}`)
  }
}
