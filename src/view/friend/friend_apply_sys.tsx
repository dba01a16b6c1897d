import { Btn, Buttons, List, Pop, Txt } from '../../core/kit'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { friend_list_unit } from './friend_list_unit'
import { applications, Kind, onlineAhead } from './people'

export const layout = (
  <Pop title={1001484} width={688} gap={12}>
    <Txt name="txtAsking" text={1001398} as="label" role="note" width={608} height={32} />
    <List
      name="people"
      cell="friend_list_unit"
      empty={['没有好友申请', 'No friend requests', '친구 신청이 없습니다']}
      emptyIcon="icon-friends"
      ending={['暂时就这些了', 'That’s everyone for now', '지금은 여기까지예요']}
      width={624}
      height={680}
    />
    <Buttons>
      <Btn text={['全部拒绝', 'Decline all', '모두 거절']} kind="red" click="refuseAll" />
      <Btn text={['全部同意', 'Accept all', '모두 수락']} kind="gold" click="acceptAll" />
    </Buttons>
  </Pop>
)

const ALL = { onekey: 1 }

/** The older panel's list of those who want to be friends. */
export class friend_apply_sys extends view_base {
  override initWidget(): void {
    this.follow(this.draw)
  }

  private draw(): void {
    this.shown('txtAsking', applications().length > 0)
    this.list('people', friend_list_unit).showItem(
      onlineAhead(applications()).map((person) => ({ ...person, type: Kind.application })),
    )
  }

  refuseAll(): void {
    if (applications().length) zqx.Net.request(Proto_MAP.Friend.MsgRemoveApplyReq, ALL)
  }

  acceptAll(): void {
    zqx.Net.request(Proto_MAP.Friend.MsgAddFriendReq, ALL)
  }
}
