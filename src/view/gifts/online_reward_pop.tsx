import { amountsOf, Banner, Btn, List, NAMED_CELL, Pop, Rich } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { rowsOf } from '../activity'
import { turnLight } from '../item/turning_light'
import { view_base } from '../view_base'
import { online_reward_itemicon_unit } from './online_reward_itemicon_unit'

export const layout = (
  <Pop title={['在线礼', 'Online gift', '접속 선물']}>
    <Banner wash="spark" width={552} height={300}>
      <mask left={12} right={12} top={12} bottom={12}>
        <node name="ndLight" y={24} scale={2} />
      </mask>
      <List
        name="gifts"
        cell="online_reward_itemicon_unit"
        direction="horizontal"
        gap={12}
        width={NAMED_CELL}
        maxLength={520}
        height={160}
      />
    </Banner>
    <Rich name="rtMinutes" width={552} align="center" />
    <Btn name="btnGet" text={1001664} kind="gold" click="didClickGet" />
  </Pop>
)

const ONLINE_GIFTS = 10077
const STAYED = 1003195

/** The gift for the stage of online time that is reached. */
export class online_reward_pop extends view_base {
  override initWidget(): void {
    turnLight(this.part('ndLight'))
    this.follow(this.draw)
  }

  didClickGet(): void {
    zqx.Net.request(Proto_MAP.Activity.MsgOnLineRwdReq, {})
    this.close()
  }

  private draw(): void {
    const { index } = zqx.NewStore.getData('onlineInfo')
    const stage = rowsOf(ONLINE_GIFTS)?.find(({ key }) => key === index)
    this.list('gifts', online_reward_itemicon_unit).showItem(amountsOf(stage?.reward))
    this.write('rtMinutes', stage && text(STAYED, Math.floor(Number(stage.cond[0]) / 60)))
  }
}
