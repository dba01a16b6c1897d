import { Pending } from '../../core/component/pending'
import { List } from '../../core/kit'
import { shownFloorRow } from '../../mgrs/code_base/cave'
import { Proto_MAP } from '../../protocol'
import type { PanelData } from '../common/common_uibase_sys'
import { view_base } from '../view_base'
import { adventure_entrance_unit } from './adventure_entrance_unit'
import { leaveFor } from './enter_mode'
import { cardsOf } from './mode_card'

declare module '../../layouts/names' {
  interface Called {
    adventure_entrance_sys: adventure_entrance_sys
  }
}

export const layout = (
  <node cover>
    <List
      name="modes"
      cell="adventure_entrance_unit"
      left={-12}
      right={-12}
      top={0}
      bottom={0}
      gap={0}
      columns={1}
      grow
      empty={['这里还没有冒险', 'No adventures here yet', '아직 모험이 없습니다']}
      emptyIcon="icon-map"
    />
  </node>
)

/** One tab of the adventure hub: a card for each mode. */
export class adventure_entrance_sys extends view_base {
  private readonly climbing = new Pending(this)
  private tab = 1
  private hasScrolled = false

  override initData({ args }: PanelData): void {
    this.tab = args ?? 1
  }

  override initWidget(): void {
    // Some modes are played in a view that lies over the hub.
    this.follow(this.showCards)
    this.addStateLister(() => leaveFor(shownFloorRow()?.map), 'MsgSpelunkNextFloorRsp')
  }

  /** For the guide; `position` counts from 1. */
  autoToScrollIndex(position: number): boolean {
    if (!this.hasScrolled) this.showCards(position - 1)
    this.hasScrolled = true
    return true
  }

  /** A floor of the cave with nothing left on it is skipped. */
  climb(): void {
    this.climbing.ask(Proto_MAP.Spelunk.MsgSpelunkNextFloorReq)
  }

  private showCards(line?: number): void {
    this.list('modes', adventure_entrance_unit).showItem(cardsOf(this.tab), line)
  }
}
