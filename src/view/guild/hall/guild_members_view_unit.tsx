import { Choice } from '../../../core/component/choice'
import { Btn, List } from '../../../core/kit'
import { ownPosition } from '../../../mgrs/code_base/guild'
import { isMe } from '../../../mgrs/code_base/role'
import { tell } from '../../../mgrs/code_base/say'
import type { Alliance } from '../../../protocol'
import { zqx } from '../../../zqx'
import { askMembers, type Member } from '../guild_facts'
import { Asks, confirmInGuild, Move } from '../questions/question'
import { guild_members_view_item_unit } from './guild_members_view_item_unit'
import { HallPage, Page } from './hall_page'
import { judge } from './rights'

const ACTION = { as: 'small', width: 146 } as const

export const layout = (
  <Page>
    <List
      name="members"
      cell="guild_members_view_item_unit"
      gap={8}
      left={0}
      right={0}
      top={0}
      bottom={84}
      ending={['招募更多伙伴吧', 'There’s room for more friends', '동료를 더 모아 보세요']}
    />
    <row bottom={0} gap={8}>
      <Btn text={['踢出', 'Remove', '추방']} {...ACTION} kind="red" click="clickOutPos" />
      <Btn text={['降职', 'Demote', '강등']} {...ACTION} click="clickDownPos" />
      <Btn text={['升职', 'Promote', '승진']} {...ACTION} click="clickUpPos" />
      <Btn text={['查看', 'Profile', '프로필']} {...ACTION} click="clickSee" />
    </row>
  </Page>
)

const [CHOOSE_ONE, NOT_ONESELF] = [1002756, 1002772]
const [ADDED, REMOVED] = [1, 3]

/** The guild's members, and what the player may do with the chosen one. */
export class guild_members_view_unit extends HallPage {
  private readonly members = new Choice(this.list('members', guild_members_view_item_unit), {
    chosen: (cfg, index) => zqx.NewStore.triggerDesignListener('guild_menbers_btn_item', { index, cfg }),
    key: ({ roleId }) => roleId,
  })

  override initWidget(): void {
    this.addStateLister(({ list }) => {
      if (!this.node.active) return
      this.members.mark(-1)
      this.members.show(list.toSorted((a, b) => a.pos - b.pos))
    }, 'MsgAllianceMemberListRsp')
    this.addStateLister(({ index }) => this.members.mark(index), 'guild_menbers_btn_item')
    this.addStateLister((change) => this.take(change), 'MsgAllianceMemberListUpdate')
  }

  open(): void {
    this.members.mark(-1)
    askMembers()
  }

  private take({ opt, data }: Alliance.MsgAllianceMemberListUpdate): void {
    if (!data) return
    const { entries } = this.members
    const at = entries.findIndex(({ roleId }) => roleId === data.roleId)
    if (opt === REMOVED) this.members.remove(at)
    else if (at >= 0) this.members.show(entries.with(at, data))
    else if (opt === ADDED) this.members.show([...entries, data])
  }

  /** The chosen member; without one, or when it is the player, they are told. */
  private other(): Member | undefined {
    const { entry } = this.members
    if (entry && !isMe(entry.roleId)) return entry
    tell(entry ? NOT_ONESELF : CHOOSE_ONE)
  }

  private propose(move: number): void {
    const cfg = this.other()
    if (!cfg) return
    const verdict = judge(move, ownPosition(), cfg.pos)
    if ('refusal' in verdict) tell(verdict.refusal)
    else
      confirmInGuild({ type: Asks.position, index: move, ...verdict, cfg, guildData: this.members.entries })
  }

  clickSee(): void {
    const member = this.other()
    if (member) zqx.CodeBase.reqRoleInfo(member.roleId)
  }
  clickUpPos(): void {
    this.propose(Move.up)
  }
  clickDownPos(): void {
    this.propose(Move.down)
  }
  clickOutPos(): void {
    this.propose(Move.out)
  }
}
