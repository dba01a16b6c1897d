import { BaseComponent } from '../../core/component/base_component'
import { Pending } from '../../core/component/pending'
import { Btn, Figure, Piece, Rewards, Stand, Txt } from '../../core/kit'
import { refuse } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import type { RiderRow } from '../../tables/rows/cardSchool'
import { zqx } from '../../zqx'
import { grantBacking } from './backing'
import { RIGHT } from './bicycleRace_game_role_unit'

export const layout = (
  <Piece is="row" width={620} height={156}>
    <Piece name="ndLit" is="row-on" cover />
    <Piece is="inset" left={12} centerY={3} width={148} height={128} />
    <Stand name="figure" size={160} x={-224} y={-50} />
    <Txt name="txtName" as="rowTitle" left={176} top={12} />
    <Rewards name="prize" size={80} left={174} right={180} bottom={20} />
    <Btn
      name="btnSupport"
      as="small"
      text={['支持', 'Pick', '응원']}
      right={18}
      centerY={2}
      click="clickSupport"
    />
    <Piece name="ndTick" is="tick" right={62} centerY={2} width={64} height={64} />
  </Piece>
)

interface Offer extends RiderRow {
  /** How many may be backed, and the lanes that are. */
  num: number
  selfType: number[]
  /** Which of the rider's prizes is at stake, from 1. */
  rewardPos: number
}

const LIMIT_REACHED = 1003403

/** A rider to back. */
export class bicycleRace_support_item_unit extends BaseComponent {
  private readonly backing = new Pending(this)
  private lane = 0
  private limit = 0
  private backed: number[] = []

  override initWidget(): void {
    this.addStateLister(({ index }) => this.mark(index), 'bicycleRace_btnSupport')
    this.addStateLister(({ pos }) => pos === this.lane && grantBacking(this.backed, pos), 'MsgSupportRsp')
  }

  initData(index: number, offer: Offer): void {
    this.lane = index + 1
    this.limit = offer.num
    this.part('figure', Figure).showTrainer(offer.wardrobeID, RIGHT)
    this.write('txtName', `${this.lane}. ${zqx.CodeBase.getConfigRealStr(offer, 'npcname')}`)
    this.part('prize', Rewards).show(offer.reward[Math.max(0, offer.rewardPos - 1)])
    this.mark(offer.selfType)
  }

  clickSupport(): void {
    if (this.backed.length >= this.limit) refuse(LIMIT_REACHED)
    else this.backing.ask(Proto_MAP.Bicycle.MsgSupportReq, { pos: this.lane })
  }

  private mark(backed: number[]): void {
    const isBacked = backed.includes(this.lane)
    this.backed = backed
    this.shown('ndLit', isBacked)
    this.shown('ndTick', isBacked)
    this.shown('btnSupport', !isBacked && backed.length < this.limit)
  }
}
