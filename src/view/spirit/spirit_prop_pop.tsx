import { Btn, painted, StatGrid, Txt } from '../../core/kit'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { traitAt } from '../elves'
import { type Creature, getSpiritAllInfo, natureOf } from './spirit_model'
import { SpiritPanel } from './spirit_panel'

/** Six attributes and four sums. */
const ROWS = 10

const note = (part: string, top: number, right: number) => (
  <node left={16} right={16} top={top} height={88} use={painted('inset')}>
    <Txt name={part} as="label" left={18} top={10} />
    <Txt name={`${part}Des`} as="note" left={18} right={right} top={44} height={32} overflow="shrink" />
  </node>
)

export const layout = (
  <node cover use={painted('card')}>
    <StatGrid name="rows" left={16} right={16} top={16}>
      {Array.from({ length: ROWS }, () => (
        <prefab is="spirit_prop_pop_unit" />
      ))}
    </StatGrid>
    <node cover>
      {note('txtTrait', 334, 18)}
      {note('txtNature', 428, 190)}
    </node>
    <Btn as="small" text={['重置', 'Reset', '재설정']} right={28} top={440} click="openReset" />
  </node>
)

/** A creature's attributes, trait and nature. */
export class spirit_prop_pop extends SpiritPanel {
  protected draw(creature: Creature): void {
    const { starLevel, stats, individualValue, raceValue, effortValue, intimateValue } =
      getSpiritAllInfo(creature)
    this.part('rows', StatGrid).show([...stats, individualValue, raceValue, effortValue, intimateValue])
    const card = Config('card')?.[creature.id]
    const trait = card && traitAt(card, starLevel.value)
    this.write('txtTrait', zqx.CodeBase.getConfigRealStr(trait, 'name'))
    this.write('txtTraitDes', zqx.CodeBase.getConfigRealStr(trait, 'des'))
    const { name, effect } = natureOf(creature.character)
    this.write('txtNature', name)
    this.write('txtNatureDes', effect)
  }

  openReset(): void {
    zqx.NewStore.triggerDesignListener('TopPopShow', { viewName: 'spirit_character_sys', level: 1 })
  }
}
