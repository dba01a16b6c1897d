import { Btn, Check, List } from '../../../core/kit'
import { ownGuild } from '../../../mgrs/code_base/guild'
import { type Alliance, Proto_MAP } from '../../../protocol'
import { zqx } from '../../../zqx'
import { askApplicants, askGuilds } from '../guild_facts'
import { Asks, confirmInGuild } from '../questions/question'
import { guild_addList_view_item_unit } from './guild_addList_view_item_unit'
import { HallPage, Page } from './hall_page'

export const layout = (
  <Page>
    <List
      name="applicants"
      cell="guild_addList_view_item_unit"
      gap={8}
      left={0}
      right={0}
      top={0}
      bottom={84}
      empty={['暂时没有申请', 'Nobody has applied', '신청자가 없습니다']}
      emptyIcon="icon-friends"
      ending={['没有更多申请了', 'That’s everybody for now', '신청은 여기까지예요']}
    />
    <Check name="auto" text={['自动接受', 'Auto-accept', '자동 승인']} left={8} bottom={2} />
    <Btn
      name="btnNobody"
      text={['全部拒绝', 'Decline all', '모두 거절']}
      as="small"
      kind="red"
      width={208}
      right={0}
      bottom={0}
      click="clickAllNo"
      hidden
    />
  </Page>
)

/** The only rule that the client knows: anybody may apply. */
const ANYBODY = { type: 1, value: 0 }

/** Those who want to join, and whether they have to ask. */
export class guild_addList_view_unit extends HallPage {
  private auto = false
  private askedAuto = false

  override initWidget(): void {
    this.addStateLister(({ list }) => this.showApplicants(list), 'MsgRequestListRsp')
    this.addStateLister(({ result }) => result && this.showApplicants([]), 'MsgReqListOneClickRsp')
    this.addStateLister(() => this.renew(), 'MsgReqListOptRsp')
    this.addStateLister(askApplicants, 'NetReconnected')
    this.addStateLister(({ result }) => result && this.showAuto(this.askedAuto), 'MsgModAskRuleRsp')
    this.follow(this.showGuildsRule)
  }

  open(): void {
    askApplicants()
    askGuilds()
  }

  /** A row whose answer came in time has asked already. */
  private renew(): void {
    if (!zqx.Net.requests.awaits(Proto_MAP.Alliance.MsgRequestListReq)) askApplicants()
  }

  private showApplicants(list: Alliance.AllianceReqListMemberData[]): void {
    this.shown('btnNobody', list.length > 0)
    this.list('applicants', guild_addList_view_item_unit).showItem(list)
  }

  private showGuildsRule(): void {
    const guild = ownGuild()
    const isChoosing = zqx.Net.requests.awaits(Proto_MAP.Alliance.MsgModAskRuleReq)
    this.showAuto(guild && !isChoosing ? !!guild.auto : this.auto)
  }

  private showAuto(on: boolean): void {
    this.auto = on
    this.part('auto', Check).show(on, () => this.clickAutoYes())
  }

  clickAutoYes(): void {
    this.askedAuto = !this.auto
    zqx.Net.request(Proto_MAP.Alliance.MsgModAskRuleReq, { rule: ANYBODY, auto: this.askedAuto })
  }

  clickAllNo(): void {
    confirmInGuild({ type: Asks.refuseAll })
  }
}
