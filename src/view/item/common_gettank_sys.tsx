import { List, Piece, Txt } from '../../core/kit'
import { view_base } from '../view_base'
import { common_tank_unit, type TankRow } from './common_tank_unit'
import { turnLight } from './turning_light'

export const layout = (
  <node cover fields={{ winFull: true, winMask: true, switch: true }}>
    <node name="ndRotate" centerX={0} centerY={0} scale={2} />
    <column centerX={0} centerY={0} gap={40}>
      <Piece is="ribbon" width={440}>
        <Txt as="popupTitle" dark y={8} text={['新的伙伴', 'New companions', '새로운 동료']} />
      </Piece>
      <List
        name="vwTank"
        cell="common_tank_unit"
        columns={3}
        width={660}
        height={260}
        gap={20}
        maxLength={820}
      />
    </column>
  </node>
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
    turnLight(this.part('ndRotate'))
    this.list('vwTank', common_tank_unit).showItem(this.rows)
    const free = () => {
      this.stays = false
    }
    this.scheduleOnce(free, EACH * this.rows.length + REST)
  }

  override close(): void {
    if (!this.stays) super.close()
  }
}
