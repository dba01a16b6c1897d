import { EditBox } from '#engine'
import { Banner, Btn, Field, Pop } from '../../core/kit'
import { refuse } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'

export const layout = (
  <Pop width={576} title={['兑换码', 'Gift code', '쿠폰']}>
    <Banner wash="leaf" hero="ticket-0" things={['gift', 1]} width={496} height={184} />
    <Field name="code" placeholder={1001030} width={496} maxLength={64} align="center" />
    <Btn name="btnSend" text={['兑换', 'Redeem', '사용']} kind="gold" click="didClickSend" />
  </Pop>
)

const NO_CODE = 1001031

/** Sends a gift code as it was typed; the server judges it. */
export class redeem_gift_pop extends view_base {
  didClickSend(): void {
    const key = this.part('code', EditBox).string
    if (key) zqx.Net.request(Proto_MAP.Gift.MsgCDKReq, { key })
    else refuse(NO_CODE)
  }
}
