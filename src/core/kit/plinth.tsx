import type { NodeProps, NodeRecord } from '#engine'
import { Config } from '../../tables'
import { BaseComponent } from '../component/base_component'
import { imageOfTrainer } from '../component/picture_paths'
import { type CreatureLike, factsOf } from './creature_facts'
import { Figure, Stand } from './figure'
import { Piece } from './pieces'

/** A trainer's looks, as any message names them. */
export interface TrainerLook {
  sex?: number | undefined
  wardrobe?: number | undefined
  wardrobeid?: number | undefined
}

export const imageOfLook = ({ wardrobe, wardrobeid, sex }: TrainerLook) =>
  imageOfTrainer(wardrobe ?? wardrobeid, sex)

/** A living figure on a plinth. Its place is that of the figure's feet; `size` is the figure's and the plinth's. */
export class Plinth extends BaseComponent {
  static layout({ size = 284, ...props }: NodeProps & { size?: number }): NodeRecord {
    return (
      <node {...props}>
        <Piece is="stage-plinth" anchor={[0.5, 0.62]} scale={size / 324} />
        <Stand name="figure" size={size} />
      </node>
    )
  }

  /** Without a creature the plinth is empty. */
  show(creature: CreatureLike | null | undefined): void {
    this.showImage(factsOf(creature)?.card.image)
  }

  showTrainer(trainer: TrainerLook): void {
    this.showImage(imageOfLook(trainer), 'trainer')
  }

  /** A creature's row of the table `image`, all in black. */
  showSilhouette(image: number): void {
    this.shown('figure', true)
    this.part('figure', Figure).showSilhouette(image)
  }

  /** Whoever has a row in the table `image`: a boss, a keeper. */
  showImage(image: number | string | undefined, as: 'creature' | 'trainer' = 'creature'): void {
    this.shown('figure', !!image)
    if (!image) return
    // A giant is larger than others on a map, but fits its plinth.
    this.part('figure').scale = Math.min(1, 100 / (Config('image')?.[image]?.scale || 100))
    this.part('figure', Figure)[as === 'trainer' ? 'showTrainer' : 'showCreature'](image)
  }
}
