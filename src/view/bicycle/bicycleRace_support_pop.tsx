import { List, Pop } from '../../core/kit'
import { Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { bicycleRace_support_item_unit } from './bicycleRace_support_item_unit'

export const layout = (
  <Pop width={688} title={['支持选手', 'Back a rider', '선수 응원']}>
    <List name="riders" cell="bicycleRace_support_item_unit" width={620} height={812} gap={8} empty={false} />
  </Pop>
)

interface Backing {
  /** The race's own list of backed lanes. */
  type: number[]
  /** How many may be backed. */
  num: number
}

/** The riders and what each one's win would pay. */
export class bicycleRace_support_pop extends view_base {
  private backing!: Backing

  override initData(backing: Backing): void {
    this.backing = backing
  }

  override initWidget(): void {
    const { type: selfType, num } = this.backing
    this.addStateLister(({ npcRewardData }) => {
      const riders = Object.values(Config('cardSchool') ?? {}).map((row) => ({
        ...row,
        num,
        selfType,
        rewardPos: npcRewardData[row.id - 1]?.rewardPos ?? 0,
      }))
      this.list('riders', bicycleRace_support_item_unit).showItem(riders)
    }, 'MsgRewardStatusRsp')
    zqx.Net.request(Proto_MAP.Bicycle.MsgRewardStatusReq)
  }
}
