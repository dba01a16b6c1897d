import { instantiate } from '#engine'
import { Stage } from '../../core/kit'
import { type Pet, petStars } from '../../rules/pet'
import { PetFigure } from './pet_figure'
import { levelLine, petName, petQuality, petType, typeName } from './record'

/** A stage with a pet on its plinth: name, level, type and stars. */
export class PetStage extends Stage {
  private figure: PetFigure | undefined

  showPet(pet: Pet): void {
    const type = petType(pet)
    this.show(undefined, {
      name: petName(pet),
      quality: petQuality(pet),
      line: type ? `${levelLine(pet)} · ${typeName(type)}` : levelLine(pet),
      group: type,
      stars: petStars(pet),
    })
    this.figure ??= this.addFigure()
    this.figure.show(pet)
  }

  private addFigure(): PetFigure {
    const node = instantiate({ name: 'pet', layout: <PetFigure size={250} /> })
    this.part('plinth').addChild(node)
    return node.getComponent(PetFigure)!
  }
}
