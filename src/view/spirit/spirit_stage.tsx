import type { NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { factsOf, inlaid, type LandscapeProps, List, type Plate, Stage } from '../../core/kit'
import { type Creature, powerOf } from './spirit_model'
import { spirit_star_item } from './spirit_star_item'
import { sprite_prop } from './sprite_prop'

const BIG_STAR = 5
const SIGNS = {
  direction: 'horizontal',
  gap: 0,
  width: 44,
  maxLength: 230,
  right: 20,
  enterAnim: false,
} as const

/** A creature on the older panel's stage, with its stars and kinds in the upper right corner. */
export class SpiritStage extends BaseComponent {
  static layout({ land, children, ...props }: LandscapeProps): NodeRecord {
    return (
      <node {...props}>
        <Stage name="scene" land={land} cover />
        <List name="kindSigns" cell="sprite_prop" {...SIGNS} top={16} height={44} use={inlaid} />
        <List name="starSigns" cell="spirit_star_item" {...SIGNS} top={62} height={40} use={inlaid} />
        {children}
      </node>
    )
  }

  show(creature: Creature, plate?: Plate): void {
    const { stars = 0, card } = factsOf(creature) ?? {}
    const big = Math.floor(stars / BIG_STAR)
    this.part('scene', Stage).show(creature, { power: powerOf(creature), kinds: [], stars: 0, ...plate })
    this.list('kindSigns', sprite_prop).showItem(
      card?.attribute?.filter(Boolean).map((kind) => ({ kind })) ?? [],
    )
    this.list('starSigns', spirit_star_item).showItem(
      Array.from({ length: big + (stars % BIG_STAR) }, (_, at) => ({ big: at < big })),
    )
  }
}
