import { Label } from '#engine'
import { type Caption, Celebration, ItemCell, Moment, Txt, worded } from '../../core/kit'
import { itemName } from '../../mgrs/code_base/items'
import { nameColor } from '../../skin/look'
import { Config } from '../../tables'
import { common_itemicon_unit } from '../item/common_itemicon_unit'
import { turnLight } from '../item/turning_light'
import { view_base } from '../view_base'

const half = (name: string, heading: Caption) => (
  <column name={`nd${name}`} width={280} gap={8}>
    <Txt text={heading} as="label" role="note" />
    <ItemCell name={`prize${name}`} />
    <Txt name={`txtName${name}`} as="rowTitle" />
    <Txt name={`txtGoal${name}`} as="label" role="stressed" />
  </column>
)

export const layout = (
  <Celebration title={['旅行社升级', 'Agency level up!', '여행사 레벨 업!']}>
    <row gap={24} padding={{ top: 12 }}>
      {half('Won', ['本次获得', 'Yours now', '획득'])}
      {half('Next', ['下一个奖励', 'Up next', '다음 보상'])}
    </row>
  </Celebration>
)

const POINTS: Caption = ['${str0} 进度', '${str0} points', '${str0} 포인트']

/** The prize of the agency level that was completed, and that of the next. */
export class elves_travel_reward_pop extends view_base {
  private lv = 0

  override initData({ lv }: { lv: number }): void {
    this.lv = lv
  }

  override initWidget(): void {
    turnLight(this.part('ndLight'))
    const [id] = Config('travelcard')?.[this.lv - 1]?.reward ?? []
    this.part('moment', Moment).showBest({ id })
    this.drawHalf('Won', this.lv - 1)
    this.drawHalf('Next', this.lv)
  }

  private drawHalf(name: string, level: number): void {
    const row = Config('travelcard')?.[level]
    this.shown(`nd${name}`, !!row)
    if (!row) return
    const [id = 0] = row.reward
    const label = this.part(`txtName${name}`, Label)
    label.string = itemName(id)
    label.node.color = nameColor('onPage', Config('item')?.[id]?.quality)
    this.part(`prize${name}`, common_itemicon_unit).setData({ id })
    this.write(`txtGoal${name}`, worded(POINTS, row.num))
  }
}
