import { Label } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { getRewardPath } from '../../core/component/picture_paths'
import { SpriteList } from '../../core/component/sprite_list'
import { amountsOf, NamedFace, Piece } from '../../core/kit'
import { Config } from '../../tables'
import { zqx } from '../../zqx'

export const BALL_CELL = (
  <NamedFace click="didClickUse" width={148}>
    <Piece name="ndPlus" is="plus" x={34} y={-34} width={48} height={48} hidden />
  </NamedFace>
)

/** The rows of `mall` that sell the first balls of the hunting grounds. */
export const BALL_WARES = [15001, 15002]
const BUY_WAY = 89

export const openWare = (rewId: number) => zqx.CodeBase.openDesignatedUI(BUY_WAY, { rewId })

/** Leads to where a ball is sold. */
export function buyBall(itemId: number): void {
  const ware = BALL_WARES.find((id) => amountsOf(Config('mall')?.[id]?.itemModelId)[0]?.id === itemId)
  if (ware) openWare(ware)
  else zqx.ViewMgr.showGetWay(itemId)
}

export interface BallTap {
  count: number
  index: number
  itemId: number
}

export interface Ball {
  id: number
  count: number
  click(tap: BallTap): void
}

/** A kind of ball to throw, with how many are held. */
export class BallCell extends BaseComponent {
  private ball: Ball | undefined
  protected index = 0

  initData(index: number, ball: Ball): void {
    this.index = index
    this.setData(ball)
  }

  setData(ball: Ball): void {
    this.ball = ball
    const { id, count } = ball
    this.part('kzvBg', SpriteList).index = Config('item')?.[id]?.quality ?? 0
    this.picture('spItem', getRewardPath(id))
    zqx.CodeBase.setTxtItemColor(this.part('txtName', Label), { id })
    this.write('txtCount', count > 0 ? `X${count}` : '')
    this.shown('ndPlus', count <= 0 && this.hasPlus)
  }

  /** While none is held. */
  protected get hasPlus(): boolean {
    return true
  }

  didClickUse(): void {
    this.ball?.click({ count: this.ball.count, index: this.index, itemId: this.ball.id })
  }
}
