/*
 * Presents a list of new creatures and holds the view open for a time that grows with their
 * number. initData turns ids or objects into rows, initWidget shows them, and a timer then lifts
 * the block on close().
 */
import { Celebration, List, Moment } from '../../core/kit'
import { view_base } from '../view_base'
import { common_tank_unit, type TankRow } from './common_tank_unit'
import { turnLight } from './turning_light'

const COLUMNS = 3

export const layout = (
  <Celebration title={['新伙伴来啦！', 'Say hello!', '새 친구가 왔어요!']}>
    <List
      name="vwTank"
      cell="common_tank_unit"
      columns={COLUMNS}
      width={660}
      height={260}
      gap={20}
      maxLength={540}
    />
  </Celebration>
)

/** Seconds that it stays at least: for each creature, and on top. */
const EACH = 0.7
const REST = 0.5

/** Presents new creatures. */
export class common_gettank_sys extends view_base {
  private rows: TankRow[] = []
  private stays = true

  override initData({ list = [] }: { list?: readonly (number | { id: number })[] } = {}): void {
    this.rows = list.map((each) => ({ cardId: typeof each === 'object' ? each.id : each, showAnim: true }))
  }

  override initWidget(): void {
    turnLight(this.part('ndLight'))
    this.part('moment', Moment).showBest(this.rows.map(({ cardId: id }) => ({ id })))
    const cells = this.list('vwTank', common_tank_unit)
    // Fewer creatures than columns get just as many columns, and an empty list still gets one.
    cells.columns = Math.min(COLUMNS, this.rows.length || 1)
    cells.showItem(this.rows)
    this.part('momentFoot').opacity = 0
    const free = () => {
      this.stays = false
      this.part('momentFoot').opacity = 255
    }
    // Three creatures hold the view for 0.7 * 3 + 0.5 = 2.6 seconds.
    this.scheduleOnce(free, EACH * this.rows.length + REST)
  }

  /**
   * A call that comes too early is dropped, not kept for later; the closing has to be asked for
   * again.
   */
  override close(): void {
    if (!this.stays) super.close()
  }
}
