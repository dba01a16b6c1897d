import { Label, type NodeProps, type NodeRecord } from '#engine'
import { getSignPath } from '../../core/component/picture_paths'
import { Plinth, Strip, Txt } from '../../core/kit'
import { Tappable, tappable } from '../../core/kit/tappable'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { colorName } from '../item/item_face'

/** The creature that an event is about, alive on its banner in place of a hero. */
export class PrizeCreature extends Tappable {
  /** Without a `size` it stands at the right end of a banner of the usual height. */
  static layout({ size, ...props }: NodeProps & { size?: number }): NodeRecord {
    const figure = size ?? 208
    const place = size ? {} : { right: 32, top: 8 }
    return (
      <node width={figure + 32} height={figure + 40} {...place} {...props} use={tappable(0.5)} hidden>
        <Plinth name="plinth" size={figure} y={-0.308 * figure} />
        <Strip is="pill" y={4 - figure / 2} height={36} gap={6} padding={{ left: 14, right: 14 }}>
          <sprite name="grade" width={52} height={30} />
          <Txt name="name" as="mapName" dark />
        </Strip>
      </node>
    )
  }

  /** A species is also an item, of the same id. */
  show(species: number): void {
    const card = Config('card')?.[species]
    this.node.active = !!card
    if (!card) return
    const named = Config('item')?.[species] ?? card
    this.part('plinth', Plinth).show(species)
    this.picture('grade', getSignPath(`pingji/${card.assess}`))
    this.write('name', zqx.CodeBase.getConfigRealStr(named, 'name'))
    colorName(this.part('name', Label), named.quality, true)
  }
}
