import { host as device } from '#engine'
import { host } from '../../config'
import { Pending } from '../../core/component/pending'
import { Banner, ClaimBtn, ClaimStatus, Pop, Rewards } from '../../core/kit'
import { globals } from '../../global'
import { roleData } from '../../mgrs/code_base/role'
import { Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { view_base } from '../view_base'

export const layout = (
  <Pop title={['关注礼', 'Follow gift', '팔로우 선물']}>
    <Banner
      wash="water"
      hero="bell-0"
      things={['letter-0', 'star-2']}
      title={['常来看看', 'Stay Close', '함께해요']}
      line={['关注就送礼。', 'Follow us for a gift.', '팔로우하면 선물!']}
      width={568}
      height={200}
    />
    <Rewards name="gift" named />
    <ClaimBtn name="btnGet" as="normal" />
  </Pop>
)

/** A host may call back without an answer; only a plain no counts as one. */
const isRefusal = (answer: unknown) =>
  typeof answer === 'object' && !!answer && 'result' in answer && answer.result === false

/** The gift for following the game, which on a computer means downloading it. */
export class collect_gift_sys extends view_base {
  private readonly claiming = new Pending(this)

  override initWidget(): void {
    this.part('gift', Rewards).show(Config('collectionReward')?.[1]?.reward)
    this.follow(this.draw)
  }

  private draw(): void {
    const status = Number(roleData().followrwd) ? ClaimStatus.claimed : ClaimStatus.ready
    this.part('btnGet', ClaimBtn).show({ status, claim: () => this.didClickGet() })
  }

  private didClickGet(): void {
    const follow = () => this.claiming.ask(Proto_MAP.System.MsgFollowReq, { roleId: globals.RoleId ?? 0 })
    if (device().system !== 'other') follow()
    else host.downloadGame?.((answer) => isRefusal(answer) || follow())
  }
}
