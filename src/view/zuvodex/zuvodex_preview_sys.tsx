import { Banner, Btn, List, Txt } from '../../core/kit'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { bonusTotals, speciesSets } from './collection'
import { zuvqdex_preview_unit } from './zuvqdex_preview_unit'

export const layout = (
  <node cover>
    <Banner
      wash="leaf"
      hero="moth"
      things={['book', 'cards']}
      top={0}
      title={['图鉴组合', 'Sets', '도감 세트']}
      line={['集齐一组，全员变强', 'A full set makes everyone stronger', '세트를 모으면 모두 강해져요']}
    >
      <row left={26} bottom={20} gap={18}>
        <Btn as="small" width={190} text={['加成总览', 'All bonuses', '전체 효과']} click="didClickLook" />
        <Txt name="txtCount" as="number" role="stressed" dark y={4} />
      </row>
    </Banner>
    <List name="sets" cell="zuvqdex_preview_unit" left={0} right={0} top={272} bottom={0} gap={6} />
  </node>
)

/** The sets of the index, as they stood when it opened. */
export class zuvodex_preview_sys extends view_base {
  private readonly sets = speciesSets()

  override initWidget(): void {
    const { sets } = this
    this.list('sets', zuvqdex_preview_unit).showItem(sets)
    this.write('txtCount', `${sets.filter(({ complete }) => complete).length}/${sets.length}`)
  }

  didClickLook(): void {
    zqx.ViewMgr.showUI('zuvodex_preview_look_pop', null, 0, bonusTotals(this.sets))
  }
}
