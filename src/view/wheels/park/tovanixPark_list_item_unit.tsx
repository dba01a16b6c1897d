import { call, scaleTo, wait } from '#engine'
import { getRewardPath } from '../../../core/component/picture_paths'
import { type Amount, AnimHolder } from '../../../core/kit'
import type { Activity } from '../../../protocol'
import { Config } from '../../../tables'
import { zqx } from '../../../zqx'
import { openItem, openSpecies } from '../../common/open_ways'
import { ItemFace } from '../../item/item_face'
import { LitFace } from '../parts'

export const layout = (
  <LitFace click="clickDesc">
    <AnimHolder name="ndGlow" />
  </LitFace>
)

const GLOW = 10057

export interface FloorPrize {
  floor: number
  /** From 1. */
  position: number
  glows: boolean
  reward: Amount | undefined
}

/** A prize on a floor of the park. */
export class tovanixPark_list_item_unit extends ItemFace<FloorPrize> {
  override initWidget(): void {
    this.addStateLister(() => this.shown('ndLight', false), 'tovanixPark_list_item_hideGuan')
  }

  protected show({ reward, glows }: FloorPrize): void {
    const item = this.showItem(reward?.id, getRewardPath)
    this.shown('spChip', item?.type === 'CHIP')
    this.showCount(item && `X${zqx.CodeBase.formatNumToBig(reward?.count ?? 0, 0)}`, 1.25)
    if (glows) this.part('ndGlow', AnimHolder).play(GLOW, -1)
  }

  aniShow(floor: number, position: number): void {
    this.shown('ndLight', floor === this._data?.floor && position === this._data.position)
  }

  aniEnd({ rwdList }: Activity.MsgRushPassRsp): void {
    this.node.runAction(
      scaleTo(0.2, 1.2),
      scaleTo(0.2, 1),
      wait(0.5),
      call(() => {
        this.shown('ndLight', false)
        zqx.ViewMgr.showGetItemTips(rwdList)
        zqx.NewStore.triggerDesignListener('tovanixPark_aniMove_showEnd')
      }),
    )
  }

  clickDesc(): void {
    const reward = this._data?.reward
    const item = reward && Config('item')?.[reward.id]
    if (!item) return
    const species = item.type === 'CARD' ? reward.id : item.type === 'CHIP' && item.effectvalue?.[1]
    if (species) openSpecies(species)
    else openItem({ id: reward.id })
  }
}
