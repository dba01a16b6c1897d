import { instantiate, Skeleton } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Choice } from '../../core/component/choice'
import { List, Panel, Piece, painted, Txt } from '../../core/kit'
import { globals } from '../../global'
import { text } from '../../mgrs/code_base/say'
import type { BaseType } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { common_btn_unit } from '../common/common_btn_unit'
import { check_information_pop_pet_unit, PetSkillKind } from './check_information_pop_pet_unit'

const WIDTH = 632
const TALENTS = [0, 1]
const HALOS = [0, 1, 2, 3]

export const layout = (
  <column gap={14}>
    <List name="pets" cell="common_btn_unit" direction="horizontal" width={WIDTH} height={76} gap={6} />
    <node width={WIDTH} height={320} use={painted('row')}>
      <skeleton name="pet" x={-170} y={-110} />
      <column x={130} gap={8}>
        <Txt name="txtName" as="rowTitle" />
        <row gap={8}>
          <sprite name="spGroup" width={44} height={44} />
          <Txt name="txtGroup" as="label" role="note" />
        </row>
        <Txt name="txtLevel" as="label" />
        <row gap={8}>
          <Txt text={['资质', 'Aptitude', '자질']} as="label" role="note" />
          <Txt name="txtAptitude" as="label" />
        </row>
        <row gap={8}>
          <Piece is="stat-health" width={36} height={36} />
          <Txt name="txtHp" as="label" />
        </row>
        <row name="ndStars" />
      </column>
    </node>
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

const ILL = 3
const WELL = 6

const star = { name: 'star', layout: <Piece is="star-gold" width={32} height={32} /> }

/** The pets that go with another trainer's teams. */
export class check_information_pets extends BaseComponent {
  private readonly tabs = new Choice(this.list('pets', common_btn_unit), {
    chosen: (_, index) => this._showPetFunc(this.pets[index]!),
  })
  private pets: readonly BaseType.BagData[] = []
  /** Figures to give back. */
  private readonly figures: string[] = []

  override cleanUp(): void {
    super.cleanUp()
    for (const path of this.figures.splice(0)) zqx.ResMgr.releaseAnima(path)
  }

  showPets(pets: readonly BaseType.BagData[]): void {
    this.pets = pets
    this.tabs.mark(-1)
    this.tabs.show(
      pets.map(({ team }) => ({ name: text(TEAM_PETS[(team?.index[0] ?? 1) - 1] ?? TEAM_PETS[0]!) })),
    )
    this.tabs.choose(0)
  }

  private _showPetFunc({ id, cultureAttr, equipdata }: BaseType.BagData): void {
    const row = Config('pet')?.[id]
    if (!row) return console.error(`Another trainer's pet is of the unknown kind ${id}.`)
    const { getConfigRealStr, getServTime, getPetAniFunc } = zqx.CodeBase
    const growth = (kind: number) => cultureAttr.find(({ type }) => type === kind)
    const learnt = (kind: number) => equipdata.filter(({ type }) => type === kind)
    const level = growth(Growth.level)?.value ?? 0

    this.write('txtName', getConfigRealStr(row, 'name'))
    this.write('txtGroup', text(GROUPS + row.type - 1))
    this.write('txtLevel', text(LEVEL, level))
    this.write('txtAptitude', text(APTITUDES + (learnt(Learnt.aptitude)[0]?.id ?? 1) - 1))
    this.write('txtHp', Config('petlevel')?.[level]?.hp ?? 0)
    this.picture('spGroup', `${globals.ResNetPath}attribute/danzu/${row.type}`)

    const ndStars = this.part('ndStars')
    for (const old of [...ndStars.children]) old.destroy()
    for (let i = 0; i < (growth(Growth.star)?.value ?? 0); i++) ndStars.addChild(instantiate(star))

    const healthy = getServTime() <= (growth(Growth.health)?.exp ?? 0)
    getPetAniFunc(id, healthy ? WELL : ILL, this.part('pet', Skeleton))
    this.figures.push(`${globals.ResNetPath}pet/${id}`)

    const show = (part: string, type: PetSkillKind, cfg: BaseType.EquipData | undefined) =>
      this.part(part, check_information_pop_pet_unit).setData({ type, cfg })
    for (const i of TALENTS) show(`talent${i}`, PetSkillKind.talent, learnt(Learnt.talent)[i])
    for (const i of HALOS) show(`halo${i}`, PetSkillKind.halo, learnt(Learnt.halo)[i])
  }
}
