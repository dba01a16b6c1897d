import { BaseComponent } from '../../../core/component/base_component'
import { lang } from '../../../global'
import { Config } from '../../../tables'
import { zqx } from '../../../zqx'
import { main_tips_unit } from '../main_tips_unit'
import { merged } from '../merged'

/** Seconds that a tip moves, stays and fades. */
const TIMES = [0.1, 3, 1] as const

export const layout = (
  <node cover>
    <prefab is="main_tips_unit" name="tips" />
  </node>
)

/** Tells of gained items in words, one floating tip for each. */
export class main_gettips_unit extends BaseComponent {
  readonly tips = this.part('tips', main_tips_unit)

  setData({ items }: { items: readonly { id: number; count?: number }[] }): void {
    this.tips.setTimeCfg(...TIMES)
    for (const { id, count } of merged(items.map(({ id, count = 1 }) => ({ id, count })))) {
      const row = Config('item')?.[id]
      if (!row) {
        console.warn('There is no item', id)
        continue
      }
      const name = zqx.CodeBase.getConfigRealStr(row, 'name')
      this.tips.setString(`<color=#FFFFFF>${lang.TxtGet} <color=#FFE000>${name} x${count}</color></color>`)
    }
  }
}
