import { Skeleton } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { getSignPath } from '../../core/component/picture_paths'
import { Chips, Panel, Stage, Stars, StatGrid, spoken, Txt } from '../../core/kit'
import { globals } from '../../global'
import { text } from '../../mgrs/code_base/say'
import type { BaseType } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { check_information_pop_pet_unit, PetSkillKind } from './check_information_pop_pet_unit'

const WIDTH = 632
const TALENTS = [0, 1]
const HALOS = [0, 1, 2, 3]

export const layout = (
  <column gap={14}>
    <Chips name="pets" width={WIDTH} />
    <Stage name="stage" width={WIDTH} height={340}>
      <skeleton name="pet" y={-100} />
      <row left={22} bottom={22} gap={8}>
        <sprite name="spGroup" width={44} height={44} />
        <Txt name="txtGroup" as="label" dark />
      </row>
      <Stars name="stars" size={32} right={20} top={18} plain />
    </Stage>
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
const GROUPS = 1002396
const LEVEL = 1002390
const APTITUDES = 1002403

/** Kinds of growth of a pet, and of what it has learnt. */
const Growth = { star: 1, level: 2, health: 4 }
const Learnt = { aptitude: 1, halo: 2, talent: 3 }

const HEALTH = 1

const ILL = 3
const WELL = 6

/** The pets that go with another trainer's teams. */
export class check_information_pets extends BaseComponent {
  /** Figures to give back. */
  private readonly figures: string[] = []

  override cleanUp(): void {
    super.cleanUp()
    for (const path of this.figures.splice(0)) zqx.ResMgr.releaseAnima(path)
  }

  showPets(pets: readonly BaseType.BagData[]): void {
    const names = pets.map(({ team }) => TEAM_PETS[(team?.index[0] ?? 1) - 1] ?? TEAM_PETS[0]!)
    this.part('pets', Chips).show(names, (index) => this._showPetFunc(pets[index]!), 0)
    if (pets[0]) this._showPetFunc(pets[0])
  }

  private _showPetFunc({ id, cultureAttr, equipdata }: BaseType.BagData): void {
    const row = Config('pet')?.[id]
    if (!row) return console.error(`Another trainer's pet is of the unknown kind ${id}.`)
    const { getConfigRealStr, getServTime, getPetAniFunc } = zqx.CodeBase
    const growth = (kind: number) => cultureAttr.find(({ type }) => type === kind)
    const learnt = (kind: number) => equipdata.filter(({ type }) => type === kind)
    const level = growth(Growth.level)?.value ?? 0

    this.part('stage', Stage).show(undefined, {
      name: getConfigRealStr(row, 'name'),
      line: text(LEVEL, level),
    })
    this.write('txtGroup', text(GROUPS + row.type - 1))
    this.part('stats', StatGrid).show([
      { type: HEALTH, value: Config('petlevel')?.[level]?.hp },
      {
        name: spoken(['资质', 'Aptitude', '자질']),
        icon: 'icon-rank',
        value: text(APTITUDES + (learnt(Learnt.aptitude)[0]?.id ?? 1) - 1),
      },
    ])
    this.picture('spGroup', getSignPath(`danzu/${row.type}`))
    this.part('stars', Stars).show(growth(Growth.star)?.value ?? 0)

    const healthy = getServTime() <= (growth(Growth.health)?.exp ?? 0)
    getPetAniFunc(id, healthy ? WELL : ILL, this.part('pet', Skeleton))
    this.figures.push(`${globals.ResNetPath}pet/${id}`)

    const show = (part: string, type: PetSkillKind, cfg: BaseType.EquipData | undefined) =>
      this.part(part, check_information_pop_pet_unit).setData({ type, cfg })
    for (const i of TALENTS) show(`talent${i}`, PetSkillKind.talent, learnt(Learnt.talent)[i])
    for (const i of HALOS) show(`halo${i}`, PetSkillKind.halo, learnt(Learnt.halo)[i])
  }
}
