/*
 * Compares one creature with the demands of a recipe slot, a column for each, and offers a button.
 * `meets` decides both the button's look in `initData` and its action in `didClick`. A fitting
 * creature is announced through `update-fitConsume`, which closes the pick list and reaches the
 * waiting slot; another one opens the creature screen and closes the list through `closeFit`.
 */
import { BaseComponent } from '../../core/component/base_component'
import { Btn, BtnFace, CreatureCell, factsOf, levelText, painted, spoken, Txt } from '../../core/kit'
import type { BaseType } from '../../protocol'
import { textColor } from '../../skin/look'
import type { FitNeed } from '../../tables/rows/cardfit'
import { zqx } from '../../zqx'
import { meets, needsOf } from './needs'

/**
 * One column for each demand; `needsOf` may give no more than five, as `initData` writes to these
 * texts by number. The five take 5 × 112 + 4 × 4 = 576 of the 608.
 */
const LINES = [0, 1, 2, 3, 4]
const CELL = { width: 112, align: 'center', overflow: 'shrink' } as const

export const layout = (
  <node width={608} height={208} use={painted('row')}>
    <CreatureCell name="head" left={16} top={14} />
    <Txt name="txtName" as="rowTitle" left={136} top={28} />
    <Txt name="txtLevel" as="label" role="note" left={136} top={68} />
    <Btn name="btnUse" label="txtUse" as="small" width={168} right={18} top={32} click="didClick" />
    <row centerX={0} top={126} gap={4}>
      {LINES.map((at) => (
        <column gap={0}>
          <Txt name={`txtNeed${at}`} as="note" role="note" height={28} {...CELL} />
          <Txt name={`txtValue${at}`} as="label" height={32} {...CELL} />
        </column>
      ))}
    </row>
  </node>
)

const RAISE = 1001629
const CREATURE_SCREEN = 21

interface Candidate {
  creature: BaseType.CardInfo
  needData: FitNeed
}

/** A creature against what a slot asks; one that falls short leads to where it is raised. */
export class fit_consume_item_unit extends BaseComponent {
  /**
   * Kept for `didClick`; unset until `initData`.
   */
  private candidate!: Candidate

  initData(_index: number, candidate: Candidate): void {
    const { creature, needData } = candidate
    const facts = factsOf(creature)
    this.candidate = candidate
    this.part('head', CreatureCell).show(creature, { level: '' })
    this.write('txtName', facts?.name)
    this.write('txtLevel', levelText(facts?.level))
    for (const [at, { name, of, needed }] of needsOf(needData).entries()) {
      this.write(`txtNeed${at}`, spoken(name))
      // A value of 3 against 5 reads 3/5 in the short colour; an equal value is enough.
      this.write(`txtValue${at}`, `${of(creature)}/${needed}`)
      this.part(`txtValue${at}`).color = textColor.onPage[of(creature) >= needed ? 'enough' : 'short']
    }
    const button = this.part('btnUse', BtnFace)
    if (meets(creature, needData)) button.show('gold', ['选择', 'Choose', '선택'])
    else button.show('blue', RAISE)
  }

  didClick(): void {
    const { creature, needData } = this.candidate
    if (meets(creature, needData)) return zqx.NewStore.triggerDesignListener('update-fitConsume', creature)
    zqx.CodeBase.openDesignatedUI(CREATURE_SCREEN, { type: 'fit', cfg: creature })
    zqx.NewStore.triggerDesignListener('closeFit', undefined)
  }
}
