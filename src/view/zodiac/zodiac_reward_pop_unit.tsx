import { BaseComponent } from '../../core/component/base_component'
import { Piece, Rewards, Txt } from '../../core/kit'
import type { FloorRow } from '../../tables/rows/zodiac'
import { floorName } from './trial'

export const layout = (
  <Piece is="row" width={552} height={112}>
    <Piece is="round" width={64} height={64} left={14} centerY={3}>
      <Txt name="txtFloor" as="number" dark y={2} />
    </Piece>
    <Txt
      name="txtName"
      as="rowTitle"
      left={88}
      centerY={3}
      width={172}
      height={36}
      valign="center"
      overflow="shrink"
    />
    <Rewards name="rewards" size={84} exact most={272} right={14} centerY={3} />
  </Piece>
)

/** What a floor gives. */
export class zodiac_reward_pop_unit extends BaseComponent {
  initData(_index: number, floor: FloorRow): void {
    this.write('txtFloor', floor.id)
    this.write('txtName', floorName(floor))
    this.part('rewards', Rewards).show(floor.reward[0])
  }
}
