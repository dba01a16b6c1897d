import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { getSignPath } from '../../core/component/picture_paths'
import { SpriteList } from '../../core/component/sprite_list'
import { CellFrame, Stars, Txt } from '../../core/kit'
import { type Pet, petStars } from '../../rules/pet'
import { PetFigure } from './pet_figure'
import { isSick, levelLine, petQuality, petType } from './record'

/** A living pet in the frame of its quality, with type, level and stars. */
export class PetPortrait extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node width={198} height={198} {...props}>
        <CellFrame name="frame" cover />
        <PetFigure name="figure" size={170} centerX={0} bottom={38} />
        <sprite name="spType" width={40} height={40} left={8} top={10} />
        <Txt name="txtLevel" as="count" dark left={14} bottom={10} />
        <Stars name="stars" size={24} right={12} bottom={14} />
      </node>
    )
  }

  show(pet: Pet, sick = isSick(pet)): void {
    const type = petType(pet)
    this.part('frame', SpriteList).index = petQuality(pet)
    this.part('figure', PetFigure).show(pet, sick)
    this.picture('spType', type ? getSignPath(`danzu/${type}`) : undefined)
    this.write('txtLevel', levelLine(pet))
    this.part('stars', Stars).show(petStars(pet))
  }
}
