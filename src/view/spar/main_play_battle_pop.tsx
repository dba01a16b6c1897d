import { Banner, Btn, List, Pop } from '../../core/kit'
import { view_base } from '../view_base'
import { answerInvitation, invitations } from './answer'
import { main_play_battle_unit } from './main_play_battle_unit'

export const layout = (
  <Pop title={['切磋邀请', 'Spar invitations', '대련 초대']} width={688} gap={16}>
    <Banner
      wash="fire"
      hero="drake"
      things={['sword', 'flag']}
      title={['来切磋吧', 'Let’s spar!', '대련하자!']}
      line={['只能在主城进行', 'In the city only', '마을에서만 가능']}
      width={620}
      height={210}
    />
    <List
      name="invitations"
      cell="main_play_battle_unit"
      width={620}
      height={310}
      empty={['没有邀请', 'No invitations', '초대가 없습니다']}
      emptyIcon="icon-battle"
    />
    <Btn text={['全部拒绝', 'Decline all', '모두 거절']} kind="red" click="didClickRefuseAll" />
  </Pop>
)

/** Who has invited the player to a spar. */
export class main_play_battle_pop extends view_base {
  override initWidget(): void {
    this.follow(this.draw)
    this.addStateLister(() => this.delayFunction(() => this.close(), 1), 'battle_is_over')
    this.addStateLister(() => this.close(), 'battle_is_close')
  }

  private draw(): void {
    this.list('invitations', main_play_battle_unit).showItem(invitations().map((cfg) => ({ cfg })))
  }

  didClickRefuseAll(): void {
    for (const { roleId } of invitations()) answerInvitation(roleId, false)
    this.close()
  }
}
