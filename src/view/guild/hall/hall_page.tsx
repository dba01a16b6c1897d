import type { Content, NodeRecord } from '#engine'
import { BaseComponent } from '../../../core/component/base_component'
import { guildId } from '../../../mgrs/code_base/guild'
import { roleData } from '../../../mgrs/code_base/role'
import { Proto_MAP } from '../../../protocol'
import { zqx } from '../../../zqx'

export const PAGE = { width: 608, height: 780 }

/** The layout of a `HallPage`. */
export const Page = ({ children }: { children: Content }): NodeRecord => <node {...PAGE}>{children}</node>

/** A page under a tab of the guild's hall. */
export abstract class HallPage extends BaseComponent {
  /** Each time that its tab is chosen, it asks the server anew. */
  abstract open(): void

  protected askGuilds(): void {
    zqx.Net.request(Proto_MAP.Alliance.MsgAllianceListReq, { roleId: roleData().roleId ?? 0 })
  }

  protected askMembers(): void {
    zqx.Net.request(Proto_MAP.Alliance.MsgAllianceMemberListReq, { allianceId: guildId() })
  }
}

export const askApplicants = () =>
  zqx.Net.request(Proto_MAP.Alliance.MsgRequestListReq, { allianceId: guildId() })
