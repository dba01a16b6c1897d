import { type Amount, Celebration, Moment } from '../../../core/kit'
import { common_itemicon_name_unit } from '../../item/common_itemicon_name_unit'
import { view_base } from '../../view_base'

export const layout = (
  <Celebration title={['命运的馈赠', 'Fate smiles!', '운명의 선물']}>
    <prefab is="common_itemicon_name_unit" name="ndPrize" />
  </Celebration>
)

/** What the fate wheel has stopped on. */
export class undergroundCity_fateWheel_reward_pop extends view_base {
  private prize: Amount = { id: 0, count: 0 }

  override initData(prize: Amount): void {
    this.prize = prize
  }

  override initWidget(): void {
    this.part('moment', Moment).present(this.prize)
    this.part('ndPrize', common_itemicon_name_unit).initData(0, this.prize)
  }
}
