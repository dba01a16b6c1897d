import { BaseComponent } from '../../core/component/base_component'
import { Grant } from '../../core/component/grant'
import { creatureOf } from '../../mgrs/code_base/creatures'
import { Proto_MAP } from '../../protocol'
import type { FitRow } from '../../tables/rows/cardfit'
import { zqx } from '../../zqx'
import { revealRewards } from '../common/late_gains'

/** Presents the creature of each fusion, also to a player who has left before the answer. */
export class Fusions extends BaseComponent {
  private readonly fusing = new Grant<number[]>(this, 'MsgBagDataRsp', (uids) => {
    // Whoever was fused is gone.
    if (!uids.some(creatureOf)) this.present()
  })
  private recipe: FitRow | undefined

  constructor() {
    super()
    this.addStateLister(() => this.present(), 'MsgElfBodyRsp')
  }

  fuse(recipe: FitRow, uidList: number[]): void {
    const request = Proto_MAP.Card.MsgElfBodyReq
    if (this.fusing.ask(uidList, request, { uidList, id: recipe.id })) this.recipe = recipe
  }

  private present(): void {
    const { recipe } = this
    this.recipe = undefined
    if (!recipe) return
    revealRewards(zqx.CodeBase.getItemDataAtStr(recipe.reward, true), true)
  }
}
