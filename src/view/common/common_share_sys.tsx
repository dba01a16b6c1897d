import { Banner, Btn, Pop, Rewards, Stamp } from '../../core/kit'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'

export const layout = (
  <Pop title={['分享有礼', 'Share the game', '공유 보상']}>
    <Banner
      wash="water"
      hero="fox"
      width={552}
      height={220}
      title={['好友同行', 'Bring a friend', '친구와 함께']}
      line={['分享游戏，领取奖励', 'Share to earn a gift', '공유하고 선물 받기']}
    />
    <Rewards name="rewards" />
    <Btn name="ndShare" text={['分享', 'Share', '공유']} kind="gold" click="onBtnShareClick" />
    <Btn name="ndAward" text={['领取', 'Claim', '받기']} kind="gold" click="onBtnAwardClick" />
    <Stamp name="ndGot" text={['已领取', 'Claimed', '수령 완료']} />
  </Pop>
)

const REWARD = 1181
const TASK = 600001

/** Offers a reward for sharing the game. */
export class common_share_sys extends view_base {
  override initWidget(): void {
    const role = zqx.DataMgr.getDataInst('Role')
    const ready = role.isCanGetAwardTask(TASK)
    const claimed = !ready && role.isTaskFinish(TASK)
    this.part('rewards', Rewards).show(REWARD)
    this.shown('ndAward', ready)
    this.shown('ndGot', claimed)
    this.shown('ndShare', !ready && !claimed)
  }

  onBtnShareClick(): void {
    zqx.SdkMgr.requestShareMenu()
    this.close()
  }

  onBtnAwardClick(): void {
    zqx.Net.request(Proto_MAP.Task.MsgFinishTaskReq, { id: TASK })
    this.close()
  }
}
