import { painted, StatGrid, Txt } from '../../../core/kit'
import type { BaseType } from '../../../protocol'
import { CreaturePanel, notesOn, traitAndNature } from '../../elves'
import { cityValuesOf } from './city_values'

export const layout = (
  <node cover use={painted('card')}>
    <Txt
      text={['含地下城加成', 'With the city’s bonus', '지하 도시 보너스 포함']}
      as="label"
      role="note"
      top={16}
      centerX={0}
    />
    <scroll direction="vertical" left={16} right={16} top={56} height={182}>
      <StatGrid name="stats" anchor={[0.5, 1]} />
    </scroll>
    <row left={16} right={16} top={252} bottom={22} gap={8} share align="free">
      {traitAndNature()}
    </row>
  </node>
)

/** A creature's attributes in the underground city, its trait and its nature. */
export class undergroundCity_elves_attribute_down extends CreaturePanel {
  override initWidget(): void {
    this.follow(this.redraw)
  }

  protected draw(creature: BaseType.CardInfo): void {
    this.part('stats', StatGrid).show(cityValuesOf(creature.uid)?.attrList ?? [])
    for (const [part, words] of notesOn(creature)) this.write(part, words)
  }
}
