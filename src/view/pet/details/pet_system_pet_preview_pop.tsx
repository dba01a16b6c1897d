import { Choice } from '../../../core/component/choice'
import { List, Piece, Pop } from '../../../core/kit'
import { text } from '../../../mgrs/code_base/say'
import { Config } from '../../../tables'
import { zqx } from '../../../zqx'
import { view_base } from '../../view_base'
import { PetSkillSheet } from '../skill_sheet'
import { PetSkillKind, SKILL_TABLES, type SkillFacts, skillIcon } from '../skills'
import { pet_system_pet_preview_btn } from './pet_system_pet_preview_btn'
import { pet_system_pet_preview_image_unit } from './pet_system_pet_preview_image_unit'

const TABS = [
  { kind: PetSkillKind.talent, name: 1002410, title: 'name1' },
  { kind: PetSkillKind.halo, name: 1002417, title: 'name' },
] as const

export const layout = (
  <Pop title={['天赋与光环', 'Talents and auras', '재능과 오라']} width={688} gap={12}>
    <node width={616} height={168}>
      <PetSkillSheet name="sheet" width={616} top={0} />
    </node>
    <node width={616} height={470}>
      <Piece is="card" left={0} right={0} top={68} bottom={0}>
        <List
          name="svSkills"
          cell="pet_system_pet_preview_image_unit"
          columns={4}
          gap={6}
          left={19}
          right={19}
          top={20}
          bottom={22}
        />
      </Piece>
      <row left={14} right={14} top={0} height={76} gap={6} align="start" share>
        {TABS.map((_, at) => (
          <prefab is="pet_system_pet_preview_btn" name={`tab${at}`} />
        ))}
      </row>
    </node>
  </Pop>
)

/** All the talents and halos that a pet can have. */
export class pet_system_pet_preview_pop extends view_base {
  private readonly tabs = new Choice(
    TABS.map((_, at) => this.part(`tab${at}`, pet_system_pet_preview_btn)),
    { chosen: (_, at) => this.showTab(TABS[at]!) },
  )
  private readonly skills = new Choice(this.list('svSkills', pet_system_pet_preview_image_unit), {
    repeats: true,
    chosen: (_, at) => this.part('sheet', PetSkillSheet).showFacts(this.sheets[at]),
  })
  private sheets: SkillFacts[] = []

  override initWidget(): void {
    this.tabs.show(TABS.map(({ name }) => ({ name: text(name) })))
    this.tabs.choose(0)
  }

  private showTab({ kind, title }: (typeof TABS)[number]): void {
    const { getConfigRealStr, formatString } = zqx.CodeBase
    const rows = Object.entries(Config(SKILL_TABLES[kind]) ?? {})
    this.sheets = rows.map(([id, row]) => ({
      name: getConfigRealStr(row, title),
      word: getConfigRealStr(row, 'word'),
      picture: skillIcon(kind, row.icon ?? id),
    }))
    // A talent's strength is that of a pet, so here it has none.
    const names = rows.map(([, row]) => formatString(getConfigRealStr(row, 'name'), '').trim())
    this.skills.show(
      this.sheets.map((sheet, at) => ({ ...sheet, name: names[at]! })),
      0,
    )
    this.skills.choose(0)
  }
}
