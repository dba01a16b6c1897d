import { BaseComponent } from '../../core/component/base_component'
import { Pending } from '../../core/component/pending'
import { Btn, Piece, Txt } from '../../core/kit'
import { globals } from '../../global'
import { refuse } from '../../mgrs/code_base/say'
import type { Duel } from '../../protocol'
import { zqx } from '../../zqx'
import { answerInvitation, invitations } from './answer'

declare module '../../newStore' {
  interface DesignEvents {
    /** A spar was accepted. */
    battle_is_over: boolean
    /** It was to be accepted where that is not allowed. */
    battle_is_close: undefined
  }
}

export const layout = (
  <Piece is="row" width={620} height={112}>
    <Piece is="icon-battle" left={16} centerY={3} width={64} height={64} />
    <Txt name="txtName" as="rowTitle" left={92} centerY={3} width={206} overflow="shrink" />
    <row right={16} centerY={0} gap={8}>
      <Btn text={['拒绝', 'Decline', '거절']} as="small" kind="red" width={144} click="didClickRefuse" />
      <Btn text={['接受', 'Accept', '수락']} as="small" width={144} click="didClickAccept" />
    </row>
  </Piece>
)

const IN_THE_CITY = 1
const NOT_HERE = 1002577

/** An invitation to a spar. */
export class main_play_battle_unit extends BaseComponent {
  /** A spar that has begun is an answer, too. */
  private readonly answering = new Pending(this).untilDiffers(({ otherId, isAccept }) => [
    invitations().some(({ roleId }) => roleId === otherId),
    isAccept && zqx.NewStore.getData('BattleData'),
  ])
  private roleId = 0

  initData(_index: number, { cfg }: { cfg: Duel.DuelRole }): void {
    this.roleId = cfg.roleId
    this.write('txtName', cfg.roleName)
  }

  didClickAccept(): void {
    if (!this.answering.begin()) return
    const allowed = globals.checkType === IN_THE_CITY
    this.answering.guard(answerInvitation(this.roleId, allowed))
    if (allowed) return zqx.NewStore.triggerDesignListener('battle_is_over', true)
    refuse(NOT_HERE)
    zqx.NewStore.triggerDesignListener('battle_is_close')
  }

  didClickRefuse(): void {
    if (this.answering.begin()) this.answering.guard(answerInvitation(this.roleId, false))
  }
}
