/*
 * Shows the reward of one field map and asks the server for it. The caller hands over the map row
 * and `canGet`, initData keeps them, and initWidget and didClickGet both rely on that same answer,
 * so the button's colour and its effect agree.
 */
import { Banner, Btn, BtnFace, Pop, Rewards, Txt } from '../../core/kit'
import { refuse, text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import type { MapRow } from '../../tables/rows/map'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'

export const layout = (
  <Pop title={['地图奖励', 'Map reward', '지도 보상']}>
    <Banner wash="leaf" hero="chest-0" width={552} height={200} />
    <Txt name="txtStage" width={540} align="center" overflow="shrink" />
    <Rewards name="svRewards" columns={4} named />
    <Btn name="btnGet" text={['领取', 'Claim', '받기']} kind="gold" click="didClickGet" />
  </Pop>
)

const YOURS_AFTER = 1002592
const TOO_EARLY = 1002591

/** Whether the reward could be taken when the window opened. */
export interface MapReward {
  canGet: boolean
  mapCfg: MapRow
}

/** What can be taken once on a field map. */
export class map_reward_sys extends view_base {
  /**
   * Has no value until initData has run, which must therefore come before initWidget.
   */
  private reward!: MapReward

  override initData(reward: MapReward): void {
    this.reward = reward
  }

  override initWidget(): void {
    const { canGet, mapCfg } = this.reward
    const { reward, rewardkey } = mapCfg
    this.part('svRewards', Rewards).show(reward)
    this.write('txtStage', text(YOURS_AFTER, rewardkey?.[1]))
    this.part('btnGet', BtnFace).show(canGet ? 'gold' : 'grey')
  }

  /**
   * The grey button can still be tapped and then tells why nothing happens. Otherwise the request
   * carries only the map's id, and the window closes without waiting for the answer.
   */
  didClickGet(): void {
    const { canGet, mapCfg } = this.reward
    if (!canGet) return refuse(TOO_EARLY)
    zqx.Net.request(Proto_MAP.Scene.MsgGetMapRwdReq, { sceneId: mapCfg.id })
    this.close()
  }
}
