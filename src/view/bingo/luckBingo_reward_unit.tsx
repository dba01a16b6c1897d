import { Pending } from '../../core/component/pending'
import { getRewardPath } from '../../core/component/picture_paths'
import { amountsOf, CellFace, CellMark, CellShade, ClaimStatus, Piece } from '../../core/kit'
import type { RewardRow } from '../../mgrs/data/active/reward_rows'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { ItemFace } from '../item/item_face'
import { bingo, claimStatus } from './bingo'

/** From a slot's origin to the middle of its reward. */
export const REWARD_AT = { x: 49, y: -42 }

export const layout = (
  <node>
    <node {...REWARD_AT} scale={0.68}>
      <Piece name="ndLight" is="glow" width={230} height={230} hidden />
      <CellFace name="ndReward" click="didClickGet">
        <CellShade name="ndMask" opacity={70} hidden />
      </CellFace>
      <CellMark name="ndGot" is="received" hidden />
      <Piece name="ndClaim" is="dot" x={42} y={42} scale={1.4} hidden />
    </node>
  </node>
)

/** What a line of the card pays. */
export class luckBingo_reward_unit extends ItemFace<RewardRow> {
  private readonly claiming = new Pending(this).untilDiffers(claimStatus)
  private status: number | undefined

  protected show({ key, reward }: RewardRow): void {
    const entry = bingo().lineRwd?.find(({ pos }) => pos === key)
    if (!entry) return
    const { status } = entry
    if (this.status === 0 && status) zqx.NewStore.triggerDesignListener('draw_bingoLine', key)
    this.status = status
    const [prize] = amountsOf(reward)
    this.showItem(prize?.id, getRewardPath)
    this.showCount(prize && zqx.CodeBase.formatNumToBig(prize.count), 1.25)
    this.shown('ndMask', !status)
    this.shown('ndLight', status === ClaimStatus.ready)
    this.shown('ndClaim', status === ClaimStatus.ready)
    this.shown('ndGot', status === ClaimStatus.claimed)
  }

  didClickGet(): void {
    const { key: pos = 0, reward } = this._data ?? {}
    const [prize] = amountsOf(reward)
    if (this.status === ClaimStatus.ready) this.claiming.ask(Proto_MAP.Activity.MsgGetActBingoRwdReq, { pos })
    else if (prize) zqx.CodeBase.openItemView(prize)
  }
}
