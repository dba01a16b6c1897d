import { BaseComponent } from '../../core/component/base_component'
import { Chips, Panel, StatGrid } from '../../core/kit'
import type { Pet } from '../../rules/pet'
import { halosOf, type PetSkill, PetSkillKind, PetStage, petStats, talentsOf } from '../pet'
import { check_information_pop_pet_unit } from './check_information_pop_pet_unit'

const WIDTH = 632
const TALENTS = [0, 1]
const HALOS = [0, 1, 2, 3]

export const layout = (
  <column gap={14}>
    <Chips name="pets" width={WIDTH} />
    <PetStage name="stage" width={WIDTH} height={412} />
    <StatGrid name="stats" width={WIDTH} />
    <Panel is="card" width={WIDTH} padding={16}>
      <row gap={8}>
        {TALENTS.map((i) => (
          <prefab is="check_information_pop_pet_unit" name={`talent${i}`} />
        ))}
        <node width={24} height={88} />
        {HALOS.map((i) => (
          <prefab is="check_information_pop_pet_unit" name={`halo${i}`} />
        ))}
      </row>
    </Panel>
  </column>
)

const TEAM_PETS = [1002391, 1002392, 1002393]

/** The pets that go with another trainer's teams. */
export class check_information_pets extends BaseComponent {
  _petMsgFunc(pets: readonly Pet[]): void {
    const names = pets.map(({ team }) => TEAM_PETS[(team?.index[0] ?? 1) - 1] ?? TEAM_PETS[0]!)
    this.part('pets', Chips).show(names, (index) => this._showPetFunc(pets[index]!), 0)
    if (pets[0]) this._showPetFunc(pets[0])
  }

  private _showPetFunc(pet: Pet): void {
    this.part('stage', PetStage).showPet(pet)
    this.part('stats', StatGrid).show(petStats(pet))
    const show = (part: string, at: number, skill: PetSkill) =>
      this.part(`${part}${at}`, check_information_pop_pet_unit).initData(at, skill)
    for (const at of TALENTS) show('talent', at, talentsOf(pet)[at] ?? { type: PetSkillKind.talent })
    for (const [at, halo] of halosOf(pet).entries()) show('halo', at, halo)
  }
}
