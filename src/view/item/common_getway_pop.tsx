/*
 * Lists the ways to one item, each drawn by a common_getway_unit cell that gets a key of the
 * access table. The list and the "nothing" text exclude each other.
 */
import { List, Pop, Txt } from '../../core/kit'
import { Config } from '../../tables'
import { view_base } from '../view_base'
import { common_getway_unit } from './common_getway_unit'

const WIDTH = 552
const NOTHING = 1002091

export const layout = (
  <Pop title={['获取途径', 'Where to find it', '획득처']}>
    <List name="vwWay" cell="common_getway_unit" width={WIDTH} height={104} maxLength={560} />
    <Txt name="txtNone" text={NOTHING} role="note" hidden />
  </Pop>
)

/** The ways to an item. */
export class common_getway_pop extends view_base {
  private itemId = 0

  override initData({ itemId = 0 }: { itemId?: number } = {}): void {
    this.itemId = itemId
  }

  override initWidget(): void {
    // An unknown item counts as one without ways, so the text shows instead of an error.
    const ways = Config('item')?.[this.itemId]?.way ?? []
    this.list('vwWay', common_getway_unit).showItem(ways.map((key) => ({ key })))
    this.shown('vwWay', ways.length > 0)
    this.shown('txtNone', !ways.length)
  }
}
