import { Banner, Btn, List, Pop } from '../../core/kit'
import { cityData } from '../../mgrs/code_base/underground'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { undergroundCity_attr_unit } from './undergroundCity_attr_unit'
import { Way } from './ways'

export const layout = (
  <Pop title={['属性加成', 'City bonus', '능력치 보너스']} width={688} gap={20}>
    <Banner
      wash="fire"
      hero="drake"
      width={608}
      height={220}
      title={['越战越强', 'Stronger below', '더 강하게']}
      line={['加成只在地下城中生效。', 'It counts only down here.', '지하 도시에서만 적용됩니다.']}
    />
    <List
      name="bonuses"
      cell="undergroundCity_attr_unit"
      columns={2}
      gap={8}
      width={608}
      height={230}
      empty={['通关即可获得加成', 'Clear a floor to earn a bonus', '층을 클리어하면 보너스를 얻습니다']}
    />
    <Btn text={['查看精灵', 'See creatures', '정령 보기']} width={300} click="didClickCheck" />
  </Pop>
)

/** What the player's creatures gain in the underground city. */
export class undergroundCity_AttrAdd_pop extends view_base {
  override initWidget(): void {
    this.addStateLister(
      () => this.list('bonuses', undergroundCity_attr_unit).showItem(cityData().attr ?? []),
      'MsgGetAttrRsp',
    )
    zqx.Net.request(Proto_MAP.Dungeons.MsgGetAttrReq)
  }

  didClickCheck(): void {
    zqx.CodeBase.openDesignatedUI(Way.creatures)
    this.close()
  }
}
