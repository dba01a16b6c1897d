import { BaseComponent } from '../../core/component/base_component'
import { amountsOf, CellMark, ClaimStatus, Piece, Rewards, Txt } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import type { RewardEntry } from '../../tables/columns'

export const layout = (
  <Piece is="row" width={148} height={180}>
    <Piece name="ndReady" is="row-on" cover hidden />
    <Txt name="txtDay" as="label" y={60} />
    <Rewards name="gift" centerX={0} y={-16} />
    <CellMark name="ndClaimed" is="received" y={-16} hidden />
    <Piece name="ndDot" is="dot" right={-4} top={-4} hidden />
  </Piece>
)

export interface GiftDay {
  key: number
  day: number
  reward: RewardEntry[]
  status: number | undefined
}

const DAY = 1002206

/** One day of the seven gifts. */
export class twistEggDiscount_unit extends BaseComponent {
  setData(gift: GiftDay | undefined): void {
    this.write('txtDay', gift ? text(DAY, gift.day) : '')
    this.part('gift', Rewards).show(amountsOf(gift?.reward)[0])
    for (const part of ['ndReady', 'ndDot']) this.shown(part, gift?.status === ClaimStatus.ready)
    this.shown('ndClaimed', gift?.status === ClaimStatus.claimed)
  }
}
