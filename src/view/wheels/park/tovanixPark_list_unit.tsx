import { instantiate } from '#engine'
import { BaseComponent } from '../../../core/component/base_component'
import { looks, SpriteList } from '../../../core/component/sprite_list'
import { amountsOf, CELL, Piece, painted, RunningLight, Txt } from '../../../core/kit'
import { rowsOfKind } from '../../../mgrs/code_base/activity_rows'
import type { Activity } from '../../../protocol'
import type { ParkFloorRow } from '../../../tables/rows/tovanixpark'
import { revealRewards } from '../../common/late_gains'
import { FLOOR_ROW, marquee, PARK, parkState } from './park'
import { tovanixPark_list_item_unit } from './tovanixPark_list_item_unit'

const GAP = 12

export const layout = (
  <row
    name="ndFloor"
    height={CELL + 34}
    padding={{ left: 18, right: 22, bottom: 6 }}
    gap={GAP}
    use={[painted('tooltip'), looks('skin/tooltip', 'skin/row-on')]}
  >
    <sprite name="spNumber" width={84} height={84} use={looks('skin/round', 'skin/round-gold')}>
      <Txt name="txtFloor" as="viewTitle" size={44} dark y={4} />
      <Piece name="ndWayUp" is="arrow-up" width={40} height={40} x={28} y={-34} />
    </sprite>
    <row name="cells" gap={GAP} needs={['tovanixPark_list_item_unit']} />
  </row>
)

/** A floor of the park's tower, with the light that runs over its prizes. */
export class tovanixPark_list_unit extends BaseComponent {
  private row: ParkFloorRow = { id: 0, cost: [], reward: [] }
  private cells: tovanixPark_list_item_unit[] = []
  private readonly light = new RunningLight(this.node, (position) => {
    for (const cell of this.cells) cell.aniShow(this.row.id, position)
  })

  initData(row: ParkFloorRow): void {
    this.row = row
    this.write('txtFloor', row.id)
    this.shown('ndWayUp', row.id > 1)
    this.cells = row.reward.map(() => {
      const node = instantiate('tovanixPark_list_item_unit')
      this.part('cells').addChild(node)
      return node.getComponent(tovanixPark_list_item_unit)!
    })
  }

  override initWidget(): void {
    this.follow(this.showPrizes)
    this.nowAndAt(this.highlight, 'tovanixPark_aniMove_showEnd')
  }

  private showPrizes(): void {
    const { id: floor, reward: entries } = this.row
    const rows = rowsOfKind(PARK, FLOOR_ROW).filter(({ cond }) => Number(cond[1]) === floor)
    const rewards = rows.flatMap(({ reward }) => amountsOf(reward))
    for (const [at, cell] of this.cells.entries())
      cell.setData({ floor, position: at + 1, glows: entries[at]?.[2] === 1, reward: rewards[at] })
  }

  highlight(): void {
    const here = parkState().curPass === this.row.id
    this.getComponent(SpriteList)!.index = here
    this.part('spNumber', SpriteList).index = here
  }

  /** Of the first cell with this item, from 1; 0 for none. */
  positionOf(id: number | undefined): number {
    return 1 + this.cells.findIndex(({ _data }) => !!id && _data?.reward?.id === id)
  }

  startAni(position: number, run: Activity.MsgRushPassRsp, done: () => void): void {
    this.light.run(marquee(this.cells.length, position), () => {
      this.cells[position - 1]!.aniEnd(run)
      revealRewards(run.rwdList)
      done()
    })
  }
}
