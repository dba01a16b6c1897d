import { CreaturePicker, Txt } from '../../../core/kit'
import { text } from '../../../mgrs/code_base/say'
import { zqx } from '../../../zqx'
import { view_base } from '../../view_base'
import { FodderPop } from '../steps/fodder_pop'
import { PICKED_ENOUGH } from '../steps/spares'
import { type Fodder, kinBonus, Use } from './fodder'

export const layout = (
  <FodderPop cell="elves_system_awakening_consumption_pop_unit">
    <Txt name="txtRate" as="rowTitle" role="enough" />
  </FodderPop>
)

const RATE = 1001835

interface Wanted {
  /** The candidates, and those that were chosen before. */
  cfg: readonly Fodder[]
  isSelect: readonly Fodder[]
  need: number
  type: (typeof Use)[keyof typeof Use]
  name: string
  /** The step's chance in 1/100 %; 0 for a sure one. */
  value: number
  /** The creature that grows. */
  own: { id: number }
}

/** Lets the player choose what an awakening, an injection or a breakthrough uses up. */
export class elves_system_awakening_consumption_pop extends view_base {
  private wanted: Wanted = {
    cfg: [],
    isSelect: [],
    need: 0,
    type: Use.awakening,
    name: '',
    value: 0,
    own: { id: 0 },
  }
  private chosen: Fodder[] = []

  override initData(wanted: Wanted): void {
    this.wanted = wanted
  }

  override initWidget(): void {
    const { cfg, isSelect, need, name, value } = this.wanted
    // Of an earlier choice only the cards come back.
    const cards = isSelect.filter(({ type }) => type === 1)
    const restored = cfg
      .filter((entry) => entry.type === 1 && cards.some((card) => card.cfg.uid === entry.cfg.uid))
      .slice(0, cards.length)
    this.write('txtTitle', name)
    this.shown('txtRate', !!value)
    const { picked } = this.part('picker', CreaturePicker).show(cfg, {
      most: need,
      full: PICKED_ENOUGH,
      picked: (entry) => restored.includes(entry),
      changed: (chosen) => this.keep(chosen),
    })
    this.keep(picked)
  }

  private keep(chosen: Fodder[]): void {
    const { need, value, own } = this.wanted
    const bonus = kinBonus(chosen, own.id)
    this.chosen = chosen
    this.write('txtCount', `${chosen.length}/${need}`)
    this.write('txtRate', text(RATE, `${value / 100}%${bonus ? `(+${bonus / 100}%)` : ''}`))
  }

  override onDestroy(): void {
    super.onDestroy()
    zqx.NewStore.triggerDesignListener('didAwakeningAddBtn', { list: this.chosen, type: this.wanted.type })
  }
}
