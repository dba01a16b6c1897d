/*
 * Shows the login gift and claims it. The rewards come from the activity's rows, and a click only
 * sends the claim through `claiming`. The window closes when a state arrives whose `rwdStatus` is
 * claimed, so the server's answer ends it and not the click. `LoginGift` and `dates()` are the two
 * places where another festival puts its own look and dates.
 */
import type { NodeRecord } from '#engine'
import { Pending } from '../../core/component/pending'
import { Banner, Btn, ClaimStatus, Panel, Pop, Rewards, TimeLeft } from '../../core/kit'
import { rowsOfKind } from '../../mgrs/code_base/activity_rows'
import { Proto_MAP } from '../../protocol'
import { view_base } from '../view_base'
import { datesLine } from './dates'
import type { Dress } from './dress'
import { LOGIN_GIFT } from './festivals'

/** The gift in a festival's dress. */
export const LoginGift = ({ title, ...look }: Dress): NodeRecord => (
  <Pop title={title} gap={20}>
    <Banner {...look} width={552} height={320} />
    <TimeLeft name="dates" />
    <Panel is="inset" width={552} padding={{ top: 20, bottom: 8 }}>
      <Rewards name="gifts" named most={520} />
    </Panel>
    <Btn as="wide" kind="gold" text={['领取', 'Claim', '받기']} click="didClickGet" />
  </Pop>
)

export const layout = (
  <LoginGift
    title={['节日登录礼', 'A festival gift for you', '축제 로그인 선물']}
    wash="water"
    hero="fox"
    things={['gift', 'lantern-0']}
  />
)

const GIFT_ROW = 1

/** The gift for all who come by during the festival. */
export class activityReward_pop extends view_base {
  private readonly claiming = new Pending(this)

  override initWidget(): void {
    this.part('dates', TimeLeft).say(this.dates())
    this.follow(this.drawGifts)
    this.addStateLister(({ rwdStatus }) => {
      if (rwdStatus === ClaimStatus.claimed) this.close()
    }, 'MsgGetYXLoginInfoRsp')
  }

  /**
   * `flatMap` joins the rewards of the rows of this kind into one list; without a row the list is
   * empty.
   */
  private drawGifts(): void {
    this.part('gifts', Rewards).show(rowsOfKind(LOGIN_GIFT, GIFT_ROW).flatMap(({ reward }) => reward))
  }

  /**
   * Called once, from `initWidget`; a subclass overrides it to write the same days differently.
   */
  protected dates(): string {
    return datesLine(LOGIN_GIFT)
  }

  didClickGet(): void {
    this.claiming.ask(Proto_MAP.Activity.MsgGetYXLoginRwdReq)
  }
}
