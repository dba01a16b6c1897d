import { Choice } from '../../../core/component/choice'
import { Footer, FullView } from '../../../core/kit'
import { zqx } from '../../../zqx'
import { view_base } from '../../view_base'
import { bigTurntable_btn_unit } from './bigTurntable_btn_unit'
import { bigTurntable_luckyDraw_view_unit } from './bigTurntable_luckyDraw_view_unit'
import { bigTurntable_rank_view_unit } from './bigTurntable_rank_view_unit'
import { bigTurntable_shop_view_unit } from './bigTurntable_shop_view_unit'

const TABS = [1003829, 1003009, 1003830]

export const layout = (
  <FullView
    title={['大转盘', 'Prize wheel', '룰렛']}
    beside={
      <Footer>
        <row centerX={0} bottom={0}>
          {TABS.map((_, tab) => (
            <prefab is="bigTurntable_btn_unit" name={`tab${tab}`} />
          ))}
        </row>
      </Footer>
    }
  >
    <node left={0} right={0} top={0} bottom={132}>
      <prefab is="bigTurntable_luckyDraw_view_unit" name="wheel" cover hidden />
      <prefab is="bigTurntable_rank_view_unit" name="ranks" cover hidden />
      <prefab is="bigTurntable_shop_view_unit" name="shop" cover hidden />
    </node>
  </FullView>
)

/** The big wheel, its ranking and its shop. */
export class bigTurntable_sys extends view_base {
  private readonly pages = [
    this.part('wheel', bigTurntable_luckyDraw_view_unit),
    this.part('ranks', bigTurntable_rank_view_unit),
    this.part('shop', bigTurntable_shop_view_unit),
  ]
  private readonly tabs = new Choice(
    TABS.map((_, tab) => this.part(`tab${tab}`, bigTurntable_btn_unit)),
    { may: () => !this.running, chosen: (_, tab) => this.showPage(tab), repeats: true },
  )
  private running = false

  override initWidget(): void {
    this.addStateLister((running) => {
      this.running = running
    }, 'bigTurnt_runing')
    this.tabs.show(TABS)
    this.tabs.choose(0)
  }

  private showPage(tab: number): void {
    for (const [at, page] of this.pages.entries()) page.node.active = at === tab
    this.pages[tab]!.initData()
    zqx.NewStore.triggerDesignListener('bigTurnt_updateSelect', tab)
  }
}
