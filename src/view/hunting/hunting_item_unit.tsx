import { BaseComponent } from '../../core/component/base_component'
import { inlaid, List, MODE_LINES, ModeCard, pressable } from '../../core/kit'
import { globals } from '../../global'
import { refuse, text } from '../../mgrs/code_base/say'
import { zqx } from '../../zqx'
import { CATCH_WAY, EVENT_GROUND, type Ground, isLocked, rerollPrice, rowOfGround, ticketOf } from './grounds'
import { hunting_bagItem_unit } from './hunting_bagItem_unit'
import { hunting_itemCount_unit } from './hunting_itemCount_unit'

export const layout = (
  <node width={712} height={352}>
    <ModeCard name="card" height={344} use={pressable('didClick')}>
      <column {...MODE_LINES} align="start">
        <prefab is="hunting_itemCount_unit" name="tickets" />
      </column>
      <List
        name="pool"
        cell="hunting_bagItem_unit"
        direction="horizontal"
        left={22}
        right={22}
        bottom={28}
        height={104}
        use={inlaid}
      />
    </ModeCard>
  </node>
)

const FIRST_TITLE = 1002137
const [OPENS_AT, NOT_OPEN, RANK_TOO_LOW] = [1002312, 1002141, 1001204]

/** A ground with its ticket and the creatures that live there. */
export class hunting_item_unit extends BaseComponent {
  private ground!: Ground
  private ticket = 0
  private locked = false

  initData(index: number, ground: Ground): void {
    const { idx, cardList } = ground
    const locked = isLocked(idx)
    this.ground = ground
    this.ticket = ticketOf(index + 1)
    this.locked = locked
    const why = idx === EVENT_GROUND ? text(NOT_OPEN) : text(OPENS_AT, rowOfGround(idx)?.unlock?.[1] ?? 0)
    this.part('card', ModeCard).show({
      title: text(FIRST_TITLE + index),
      picture: `${globals.ResNetPath}hunting/${index + 1}`,
      why: locked ? why : undefined,
    })
    this.part('tickets', hunting_itemCount_unit).setData(rerollPrice(idx, this.ticket).tickets)
    this.list('pool', hunting_bagItem_unit).showItem(
      cardList.map((id) => ({ item: { id }, unLock: true, isClick: !locked })),
    )
  }

  didClick(): void {
    if (this.locked) refuse(this.ground.idx === EVENT_GROUND ? NOT_OPEN : RANK_TOO_LOW)
    else zqx.CodeBase.openDesignatedUI(CATCH_WAY, { item: this.ground, costId: this.ticket })
  }
}
