/*
 * Draws one row of the fund's list: the level with its points, then an ordinary and a premium
 * reward side by side. The list hands each row a FundLevel, and initData works out everything from
 * that value, so the row keeps no state of its own and asks the server nothing. Both sides go
 * through the same loop, which finds their parts by the names that Side builds from "Ordinary" and
 * "Premium".
 */
import { Label, type NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { looks, SpriteList } from '../../core/component/sprite_list'
import { amountsOf, ClaimStatus, Piece, Rewards, Stamp, Txt } from '../../core/kit'
import { zqx } from '../../zqx'
import { type FundLevel, isDue, pointsFor, statusOf } from './fund'

/** Where the level, the ordinary and the premium rewards stand in a row. */
export const COLUMNS = {
  Level: { left: 8, width: 124 },
  Ordinary: { left: 136, width: 190 },
  Premium: { left: 332, width: 280 },
}

/**
 * The part names here must match those that initData puts together from the same two words.
 * Rewards may take the column's width less 16, which is 174 for Ordinary and 264 for Premium.
 */
const Side = ({ is }: { is: 'Ordinary' | 'Premium' }): NodeRecord => (
  <node {...COLUMNS[is]} height={96} centerY={3}>
    {is === 'Premium' && <Piece name="ndInactive" is="inset" cover />}
    <Rewards
      name={`rewards${is}`}
      cell="lanternFestivalFund_reward_item_unit"
      size={80}
      most={COLUMNS[is].width - 16}
    />
    <Stamp name={`stamp${is}`} text={['已领取', 'Claimed', '수령 완료']} scale={0.85} hidden />
  </node>
)

export const layout = (
  <sprite width={624} height={120} use={looks('skin/row', 'skin/row-on')}>
    <column {...COLUMNS.Level} centerY={4} gap={0}>
      <Piece is="round" width={64} height={64}>
        <Txt name="txtLevel" as="number" dark y={2} />
      </Piece>
      <Txt name="txtProgress" as="count" size={22} />
    </column>
    <Side is="Ordinary" />
    <Side is="Premium" />
  </sprite>
)

const [ENOUGH, SHORT] = [1, 5]
const PALE = 130

/** A level of the fund, with both its rewards. */
export class lanternFestivalFund_item_unit extends BaseComponent {
  /**
   * The progress text stops at the goal, so 130 points towards a goal of 100 read "100 / 100",
   * while the colour is chosen from the uncapped points.
   */
  initData(_index: number, level: FundLevel): void {
    const { id, yxFund, ptObj, gjObj } = level
    const goal = pointsFor(level)
    const inactive = !yxFund.fundStatus
    this.write('txtLevel', id)
    this.write('txtProgress', `${Math.min(yxFund.actPoint, goal)} / ${goal}`)
    zqx.CodeBase.getColorCfg(this.part('txtProgress', Label), yxFund.actPoint >= goal ? ENOUGH : SHORT)
    this.shown('ndInactive', inactive)
    this.getComponent(SpriteList)!.index = isDue(level)
    for (const [side, row, lock] of [
      ['Ordinary', ptObj, false],
      ['Premium', gjObj, inactive],
    ] as const) {
      // Each side has its own claim state, so one can be stamped and pale while the other is still
      // bright. Only the premium side ever passes a true lock, and only while the fund is not
      // active.
      const claimed = statusOf(yxFund, row) === ClaimStatus.claimed
      const rewards = this.part(`rewards${side}`, Rewards)
      rewards.show(amountsOf(row?.reward).map((item) => ({ ...item, lock })))
      rewards.node.opacity = claimed ? PALE : 255
      this.shown(`stamp${side}`, claimed)
    }
  }
}
