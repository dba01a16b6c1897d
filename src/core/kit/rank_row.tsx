/*
 * Builds a ranking row once with every part it may need, then fills it from a `RankPlace`.
 * `initData` switches parts on or off for each entry, so a reused row must set them all anew. It
 * keeps the entry before calling `arrange`, which shares the row's width between the texts and
 * whatever stands on the right, and which runs again whenever the row's size changes.
 */
import { type NodeProps, type NodeRecord, registerPrefab } from '#engine'
import { BaseComponent } from '../component/base_component'
import { looks, SpriteList } from '../component/sprite_list'
import { Avatar } from './avatar'
import { CreatureCell } from './creature_cell'
import { amountsOf } from './goods'
import { painted } from './pieces'
import type { RankPlace } from './rank_place'
import { Rewards } from './rewards'
import { Tappable, tappable } from './tappable'
import { Txt } from './texts'
import { squeeze } from './words'

export const MEDALS = ['skin/medal-1', 'skin/medal-2', 'skin/medal-3']

const WELL = 212

/** A ranked value in its well, with what it is. */
export class RankValue extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node width={WELL} height={58} {...props} use={painted('inset')}>
        <row name="line" y={1} gap={12}>
          <Txt name="label" as="note" />
          <Txt name="value" as="rowTitle" />
        </row>
      </node>
    )
  }

  override initWidget(): void {
    const line = this.part('line')
    // A new label or value changes the line's length, so it is fitted again to the 188 that the
    // well leaves inside.
    line.on('size', () => squeeze(line, WELL - 24))
    squeeze(line, WELL - 24)
  }

  /** Unseen without a value. */
  show(value: string | number | undefined, label?: string): void {
    // Only undefined and the empty string hide the well; a value of 0 is shown.
    this.node.active = value !== undefined && value !== ''
    this.shown('label', !!label)
    this.write('label', label)
    this.write('value', value)
  }
}

const REWARD = 72
/** Where the name begins, after the place alone and after a face. */
const NAME = { faceless: 92, face: 186 }
/**
 * Rewards give way before the name gets narrower than this.
 */
const LEAST_NAME = 160

/** A place of a ranking: medal or number, face, name, and the value or what the place earns. */
export class RankRow extends Tappable {
  /** `click` names a method that passes the tap on. */
  static layout({ click, ...props }: NodeProps & { click?: string }): NodeRecord {
    const line = { anchor: [0, 0.5], width: 200, valign: 'center', overflow: 'shrink' } as const
    return (
      <sprite
        width={688}
        height={104}
        {...props}
        use={[looks('skin/row', 'skin/row-on'), tappable(0.5, click)]}
      >
        <node left={46} centerY={3}>
          <sprite name="medal" width={64} height={70} use={looks(...MEDALS)} />
          <sprite name="span" frame="skin/icon-rank" width={52} height={52} />
          <Txt name="place" as="number" size={34} role="note" />
        </node>
        <node name="face" left={130} centerY={3}>
          <Avatar name="avatar" />
          <CreatureCell name="creature" size={82} />
          <sprite name="emblem" width={80} height={80} />
        </node>
        <Txt name="name" as="rowTitle" height={36} {...line} />
        <Txt name="note" as="note" role="note" y={-14} height={28} {...line} />
        <RankValue name="value" right={18} centerY={3} />
        <Rewards name="rewards" size={REWARD} right={16} centerY={3} width={REWARD} />
      </sprite>
    )
  }

  readonly wide = true
  private entry: RankPlace | undefined

  override initWidget(): void {
    this.node.on('size', () => this.arrange())
    this.arrange()
  }

  initData(_index: number, entry: RankPlace): void {
    const { place = 0, who, faceless, name, note, label, value, species, emblem, rewards, own, tap } = entry
    const earns = amountsOf(rewards).length > 0
    this.entry = entry
    // Picks the second look, `skin/row-on`, for the player's own row.
    this.getComponent(SpriteList)!.index = own
    // An entry without a place counts as 0: it gets the icon, neither medal nor number.
    this.shown('span', !place)
    this.shown('medal', place > 0 && place <= MEDALS.length)
    // Place 1 is look 0. From place 4 on the index lies past the medals, but the sprite is hidden
    // then.
    this.part('medal', SpriteList).index = place - 1
    this.write('place', place > MEDALS.length ? place : '')
    squeeze(this.part('place'), 72)

    this.shown('face', !faceless)
    this.shown('avatar', species === undefined && !emblem)
    this.shown('creature', species !== undefined)
    this.part('avatar', Avatar).show({ head: who?.head ?? entry.head })
    this.part('creature', CreatureCell).show(species)
    this.picture('emblem', emblem)

    // Rewards take the value's place, which then stands under the name.
    const under = [...(earns && value !== undefined ? [label, `${value}`] : []), note]
      .filter(Boolean)
      .join(' ')
    this.write('name', name)
    this.write('note', under)
    // The name moves up only if a second line stands below it.
    this.part('name').y = under ? 18 : 3
    this.part('value', RankValue).show(earns ? undefined : value, label)
    this.shown('rewards', earns)
    // Must precede `show`, which reads it when it writes the counts.
    this.part('rewards', Rewards).exact = !!entry.exact
    this.part('rewards', Rewards).show(rewards, entry.look)
    this.onTap(tap)
    // Comes last, since it reads which of value and rewards is now active.
    this.arrange()
  }

  private arrange(): void {
    const { width } = this.node
    const left = this.entry?.faceless ? NAME.faceless : NAME.face
    const rewards = this.part('rewards')
    // Three rewards take 3 * 80 - 8 = 232. Five would take 392, but a row of 688 with a face caps
    // them at 688 - 186 - 160 - 24 = 318, and they shrink or scroll within that.
    rewards.width = Math.min(
      amountsOf(this.entry?.rewards).length * (REWARD + 8) - 8,
      width - left - LEAST_NAME - 24,
    )
    const taken = rewards.active ? rewards.width : this.part('value').active ? WELL : 0
    for (const line of [this.part('name'), this.part('note')]) {
      // Positions count from the row's middle and the texts are anchored left: 186 - 344 = -158.
      // Beside three rewards the width is 688 - 186 - 232 - 24 = 246.
      line.x = left - width / 2
      line.width = width - left - taken - 24
    }
  }
}

registerPrefab({ name: 'RankRow', layout: RankRow.layout({}), type: RankRow })
