import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { CreaturePicker, painted, Txt } from '../../core/kit'
import { zqx } from '../../zqx'
import { type Creature, ORDINARY_SLOTS, ordinaryOf } from './carried'
import { carryOn_item_unit } from './carryOn_item_unit'

const ITEMS = 150

/** The idle creatures, and what the one that is picked carries. */
export class InheritPage extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node {...props}>
        <node left={0} right={0} top={0} height={ITEMS} use={painted('card')}>
          <Txt
            text={[
              '选择一只精灵，与它交换普通携带物',
              'Pick a creature to swap ordinary items with',
              '일반 소지품을 맞바꿀 정령을 고르세요',
            ]}
            as="label"
            role="note"
            centerX={0}
            top={16}
          />
          <row centerX={0} top={54} gap={2}>
            {ORDINARY_SLOTS.map((slot) => (
              <node width={70} height={70}>
                <prefab is="carryOn_item_unit" name={`theirs${slot}`} scale={0.67} />
              </node>
            ))}
          </row>
        </node>
        <CreaturePicker
          name="donors"
          cell="carryOn_bagSprite_item_unit"
          left={0}
          right={0}
          top={ITEMS + 4}
          bottom={0}
        />
      </node>
    )
  }

  picked: Creature | undefined

  /** With nobody picked. */
  show(heir: Creature): void {
    const { cardBag = [] } = zqx.NewStore.getData('bagInfo')
    const idle = cardBag
      .filter(({ uid, enter }) => uid !== heir.uid && !enter)
      .sort((a, b) => b.power - a.power)
    this.part('donors', CreaturePicker).show(
      idle,
      { changed: ([donor]) => this.pick(donor), marks: ({ carryitem }) => ({ tag: carryitem.length }) },
      true,
    )
    this.pick(undefined)
  }

  private pick(donor: Creature | undefined): void {
    this.picked = donor
    const items = donor ? ordinaryOf(donor) : []
    for (const [at, slot] of ORDINARY_SLOTS.entries())
      this.part(`theirs${slot}`, carryOn_item_unit).setData({ gear: items[at], closed: !items[at] })
  }
}
