import { BaseComponent } from '../../../core/component/base_component'
import { Pending } from '../../../core/component/pending'
import { Avatar, Btn, Piece, Txt } from '../../../core/kit'
import { leadsGuild, ownGuild } from '../../../mgrs/code_base/guild'
import { tell } from '../../../mgrs/code_base/say'
import { type Alliance, Proto_MAP } from '../../../protocol'
import { zqx } from '../../../zqx'
import { askApplicants, isFull, NO_RIGHT, powerText } from '../guild_facts'
import { PAGE } from './hall_page'

const LINE = { left: 114, width: 210, height: 32, valign: 'center', overflow: 'shrink' } as const

export const layout = (
  <Piece is="row" width={PAGE.width} height={118}>
    <Avatar name="avatar" left={14} centerY={3} />
    <Txt name="txtName" as="rowTitle" {...LINE} top={10} height={36} />
    <row left={114} top={46} gap={14}>
      <Txt name="txtLevel" as="note" role="note" />
      <Txt name="txtVip" as="note" role="stressed" />
    </row>
    <Txt name="txtPower" as="note" role="note" {...LINE} top={71} />
    <row right={14} centerY={0} gap={8}>
      <Btn text={['拒绝', 'Decline', '거절']} as="small" kind="red" width={128} click="clickNo" />
      <Btn text={['同意', 'Accept', '수락']} as="small" width={128} click="clickYes" />
    </row>
  </Piece>
)

const FULL = 1002758

/** Somebody who wants to join the guild. */
export class guild_addList_view_item_unit extends BaseComponent {
  private readonly deciding = new Pending(this, (how) => {
    if (how === 'answered') this.renewing.guard(askApplicants())
  })
  /** Until the new list is there, the row still shows who was decided on. */
  private readonly renewing = new Pending(this)
  private roleId = 0

  initData(
    _index: number,
    { roleId, name, head, totallv, vip, power }: Alliance.AllianceReqListMemberData,
  ): void {
    const avatar = this.part('avatar', Avatar)
    this.roleId = roleId
    avatar.show({ head })
    avatar.onTap(() => this.clickFriendHeadBtn())
    this.write('txtName', name)
    this.write('txtLevel', `Lv.${totallv}`)
    this.write('txtVip', `VIP ${vip}`)
    this.write('txtPower', powerText(power))
  }

  private decide(opt: boolean): void {
    const guild = ownGuild()
    if (!leadsGuild()) tell(NO_RIGHT)
    else if (opt && guild && isFull(guild)) tell(FULL)
    else if (!this.renewing.holdsBack())
      this.deciding.ask(Proto_MAP.Alliance.MsgReqListOptReq, { roleId: this.roleId, opt })
  }

  clickYes(): void {
    this.decide(true)
  }
  clickNo(): void {
    this.decide(false)
  }
  clickFriendHeadBtn(): void {
    zqx.CodeBase.reqRoleInfo(this.roleId)
  }
}
