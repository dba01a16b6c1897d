import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { List, painted, Txt } from '../../core/kit'
import { zqx } from '../../zqx'
import { type Creature, ORDINARY_SLOTS, ordinaryOf } from './carried'
import { carryOn_bagSprite_item_unit } from './carryOn_bagSprite_item_unit'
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
        <node left={0} right={0} top={ITEMS + 4} bottom={0} use={painted('inset')}>
          <List
            name="donors"
            cell="carryOn_bagSprite_item_unit"
            columns={0}
            grow
            gap={10}
            left={16}
            right={16}
            top={16}
            bottom={16}
            empty={['没有空闲的精灵', 'No creature is idle', '쉬고 있는 정령이 없습니다']}
          />
        </node>
      </node>
    )
  }

  picked: Creature | undefined
  private idle: readonly Creature[] = []

  override initWidget(): void {
    this.addStateLister(({ data }) => this.pick(data), 'carryOn_JC_Sprite')
  }

  /** With nobody picked. */
  show(heir: Creature): void {
    const { cardBag = [] } = zqx.NewStore.getData('bagInfo')
    this.idle = cardBag
      .filter(({ uid, enter }) => uid !== heir.uid && !enter)
      .sort((a, b) => b.power - a.power)
    this.pick(undefined, 0)
  }

  private pick(donor: Creature | undefined, line?: number): void {
    this.picked = donor
    this.list('donors', carryOn_bagSprite_item_unit).showItem(
      this.idle.map((data) => ({ data, picked: data === donor })),
      line,
    )
    const items = donor ? ordinaryOf(donor) : []
    for (const [at, slot] of ORDINARY_SLOTS.entries())
      this.part(`theirs${slot}`, carryOn_item_unit).setData({ gear: items[at], closed: !items[at] })
  }
}
