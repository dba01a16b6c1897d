import { Pending } from '../../../core/component/pending'
import { List, Pop } from '../../../core/kit'
import { rowsOfKind } from '../../../mgrs/code_base/activity_rows'
import { Proto_MAP } from '../../../protocol'
import { view_base } from '../../view_base'
import { PARK, PASS_ROW, parkState } from './park'
import { tovanixPark_rwd_item_unit } from './tovanixPark_rwd_item_unit'

export const layout = (
  <Pop title={['登楼奖励', 'Climbing rewards', '등반 보상']} width={688}>
    <List
      name="rows"
      cell="tovanixPark_rwd_item_unit"
      width={624}
      height={760}
      gap={8}
      emptyIcon="icon-gift"
    />
  </Pop>
)

/** The rewards for floors climbed in the park. */
export class tovanixPark_rwd_sys extends view_base {
  private readonly claiming = new Pending(this)

  override initWidget(): void {
    this.follow(this.draw)
  }

  private draw(): void {
    const { rwdStatus = [], totalPassNum: passed = 0 } = parkState()
    const claim = (pos: number) => this.claiming.ask(Proto_MAP.Activity.MsgRushRwdReq, { pos })
    const goals = rowsOfKind(PARK, PASS_ROW).flatMap(({ reward }, at) =>
      rwdStatus[at] ? { ...rwdStatus[at], reward, passed, claim } : [],
    )
    this.list('rows', tovanixPark_rwd_item_unit).showItem(goals)
  }
}
