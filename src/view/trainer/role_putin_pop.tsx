/*
 * Leads all three of its buttons down one path, `goOn`, which closes the popup and opens the
 * recharge view. The toggle works apart from them: each click copies its state to a global at
 * once, while the lasting note to `MainBtn` waits until the popup is destroyed.
 */
import { ref, Toggle } from '#engine'
import { Btn, Piece, Pop, Txt } from '../../core/kit'
import { globals } from '../../global'
import { zqx } from '../../zqx'
import { openRecharge } from '../common/open_ways'
import { view_base } from '../view_base'

export const layout = (
  <Pop width={576} title={['钻石不足', 'Not enough diamonds', '다이아 부족']}>
    <Piece is="cur-diamond" width={96} height={96} />
    <Txt
      width={480}
      align="center"
      text={['这些都能带给你更多钻石：', 'Here’s how to get more diamonds:', '다이아를 더 얻는 방법:']}
    />
    <Btn as="wide" text={['月卡', 'Monthly card', '월간 카드']} click="didClickMonth" />
    <Btn as="wide" text={['终身卡', 'Lifetime card', '평생 카드']} click="didClickAlways" />
    <Btn as="wide" text={['充值', 'Buy diamonds', '다이아 충전']} kind="gold" click="didClickUp" />
    <toggle name="togTips" width={360} height={88} checkMark={ref('checkmark')} click="didClickShowTips">
      <row gap={12}>
        <Piece is="check-off">
          <Piece name="checkmark" is="check-on" />
        </Piece>
        <Txt as="label" text={['今天不再提示', 'Don’t ask again today', '오늘 하루 보지 않기']} />
      </row>
    </toggle>
  </Pop>
)

/** Shows a player who is short of diamonds the ways to more. */
export class role_putin_pop extends view_base {
  private readonly togTips = this.part('togTips', Toggle)

  didClickMonth(): void {
    this.goOn()
  }
  didClickAlways(): void {
    this.goOn()
  }
  didClickUp(): void {
    this.goOn()
  }

  private goOn(): void {
    this.close()
    openRecharge()
  }

  didClickShowTips(): void {
    // Follows the toggle both ways, so clearing the tick sets the flag back to false.
    globals.FirstOpenChangeName = this.togTips.isChecked
  }

  /** However it was closed. */
  override onDestroy(): void {
    super.onDestroy()
    // Only the final state counts: a tick that was cleared again before closing is not passed on.
    if (this.togTips.isChecked) zqx.DataMgr.getDataInst('MainBtn').setChangeNameTips()
  }
}
