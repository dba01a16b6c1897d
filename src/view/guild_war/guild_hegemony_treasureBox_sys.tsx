import { Banner, ClaimStatus, inClaimOrder, List, Pop } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { type AlliFight, Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { guild_hegemony_treasureBox_unit } from './guild_hegemony_treasureBox_unit'

export const layout = (
  <Pop title={1003664} width={688} gap={14}>
    <Banner
      name="banner"
      wash="fire"
      hero="chest-5"
      things={['flag-5', 'sword']}
      title={['出战有礼', 'Join the fray', '참전 보상']}
      width={608}
      height={200}
    />
    <List
      name="boxes"
      cell="guild_hegemony_treasureBox_unit"
      gap={8}
      width={608}
      height={156}
      maxLength={660}
    />
  </Pop>
)

const CHALLENGES_MADE = 1003790
const STATES: readonly number[] = Object.values(ClaimStatus)

/** The boxes for challenges made in the war. */
export class guild_hegemony_treasureBox_sys extends view_base {
  override initWidget(): void {
    this.addStateLister((boxes) => this.draw(boxes), 'MsgGetAlliFightCountRwdStatusRsp')
    const ask = () => zqx.Net.request(Proto_MAP.AlliFight.MsgGetAlliFightCountRwdStatusReq)
    this.nowAndAt(ask, 'NetReconnected', 'newDay')
  }

  private draw({ count, rwdStatus }: AlliFight.MsgGetAlliFightCountRwdStatusRsp): void {
    this.part('banner', Banner).show({ line: text(CHALLENGES_MADE, count) })
    const boxes = Object.values(Config('guildcontestnum') ?? {}).flatMap(({ id, challenge, reward }) => {
      const box = rwdStatus[id - 1]
      return box && STATES.includes(box.status) ? { index: id, challenge, reward, ...box } : []
    })
    this.list('boxes', guild_hegemony_treasureBox_unit).showItem(inClaimOrder(boxes))
  }
}
