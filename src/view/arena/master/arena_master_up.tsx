import { BaseComponent } from '../../../core/component/base_component'
import { List } from '../../../core/kit'
import type { ZuvoArena } from '../../../protocol'
import { zqx } from '../../../zqx'
import { arena_master_unit } from './arena_master_unit'
import { SERIES } from './series'

export const layout = (
  <node cover>
    <List name="masters" cell="arena_master_unit" columns={0} grow gap={10} cover />
  </node>
)

const [FIRST_WORD, TURN] = [0.5, 2]
/** Those who are in sight until the list is scrolled. */
const TALKERS = 6

/** The masters of all series; they boast in turn until the player scrolls. */
export class arena_master_up extends BaseComponent {
  private masters: readonly ZuvoArena.MasterData[] = []
  private scrolls = 0

  initData({ masterAllData }: ZuvoArena.MsgGetMasterAllDataRsp): void {
    this.masters = masterAllData.slice(0, SERIES)
  }

  override initWidget(): void {
    this.list('masters', arena_master_unit).showItem(this.masters)
    this.part('masters').on('scrolling', () => this.didMoveScroFunc())
    this.delayFunction(() => this.talk(true), FIRST_WORD)
  }

  didMoveScroFunc(): void {
    if (++this.scrolls !== 2) return
    this.talk(false)
    this.clearAllDelayFunc()
  }

  private talk(isShow: boolean): void {
    const id = zqx.CodeBase.getMathFloorArenaNum(0, TALKERS)
    zqx.NewStore.triggerDesignListener('arena_master_talk', { isShow, id })
    this.delayFunction(() => this.talk(!isShow), TURN)
  }
}
