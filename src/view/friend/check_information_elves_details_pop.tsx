import { Choice } from '../../core/component/choice'
import { EmptyState, List, Pop, painted, Txt } from '../../core/kit'
import { Growth, growthOf } from '../../mgrs/code_base/creatures'
import { text } from '../../mgrs/code_base/say'
import { Config } from '../../tables'
import {
  bookRow,
  elves_face_unit,
  FIRST_HEADING,
  Heading,
  lessonsOf,
  NO_MORE,
  NOTHING_UNDER,
  notesOn,
  ON_CARD,
  SubTabs,
  sumsOf,
  traitAndNature,
} from '../elves'
import { GearCell } from '../gear'
import { view_base } from '../view_base'
import { check_information_elves_details_equip_unit } from './check_information_elves_details_equip_unit'
import { check_information_elves_details_skill_btn_unit } from './check_information_elves_details_skill_btn_unit'
import { check_information_elves_details_skill_huge_unit } from './check_information_elves_details_skill_huge_unit'
import { check_information_elves_details_skill_unit } from './check_information_elves_details_skill_unit'
import { check_information_elves_details_unit } from './check_information_elves_details_unit'
import type { TeamCreature } from './check_information_elves_unit'

const WIDTH = 632
const upTo = (length: number) => Array.from({ length }, (_, at) => at)
const BASICS = 6
const ROWS = upTo(BASICS + 4)
const HEADINGS = Object.values(Heading)
const CARRIED = { carryitem: upTo(9), supercarry: upTo(3) }

const slots = (row: keyof typeof CARRIED) =>
  CARRIED[row].map((at) => <prefab is="check_information_elves_details_equip_unit" name={`${row}${at}`} />)

export const layout = (
  <Pop title={['精灵详情', 'Creature details', '정령 정보']} width={688} gap={8}>
    <prefab is="elves_face_unit" name="face" width={WIDTH} height={248}>
      <GearCell name="gear" right={20} bottom={18} scale={0.9} />
    </prefab>
    <SubTabs name="pages" width={WIDTH} height={616}>
      <node name="ndAttributes" {...ON_CARD}>
        <grid width={600} top={0} columns={2} gap={[8, 4]}>
          {ROWS.map((at) => (
            <prefab is="check_information_elves_details_unit" name={`stat${at}`} />
          ))}
        </grid>
        <row left={0} right={0} top={316} bottom={2} gap={8} share align="free">
          {traitAndNature()}
        </row>
      </node>
      <node name="ndSkills" {...ON_CARD} hidden>
        <row top={0} gap={8}>
          {HEADINGS.map((at) => (
            <prefab is="check_information_elves_details_skill_btn_unit" name={`heading${at}`} />
          ))}
        </row>
        <List
          name="skills"
          cell="check_information_elves_details_skill_unit"
          ending={NO_MORE}
          gap={6}
          left={0}
          right={0}
          top={72}
          bottom={0}
        />
        <List
          name="giantSkills"
          cell="check_information_elves_details_skill_huge_unit"
          ending={NO_MORE}
          gap={6}
          left={0}
          right={0}
          top={72}
          bottom={0}
          hidden
        />
      </node>
      <node name="ndCarried" {...ON_CARD} hidden>
        <node left={0} width={424} top={0} bottom={2} use={painted('inset')}>
          <Txt text={['普通', 'Ordinary', '일반']} as="label" top={10} />
          <grid width={408} top={46} columns={3} gap={[18, 0]} scale={0.92} anchor={[0.5, 1]}>
            {slots('carryitem')}
          </grid>
        </node>
        <node right={0} width={168} top={0} bottom={2} use={painted('inset')}>
          <Txt text={['金色', 'Golden', '황금']} as="label" top={10} />
          <column top={46} scale={0.92} anchor={[0.5, 1]}>
            {slots('supercarry')}
          </column>
        </node>
      </node>
    </SubTabs>
  </Pop>
)

const NO_BOOK = 1001277
/** A book's growth: its level, and in `exp` the skill that was learned from it. */
const BOOK_LEVEL = 2

/** A creature of another trainer's team, to be looked at. */
export class check_information_elves_details_pop extends view_base {
  private data!: TeamCreature
  private readonly pages = [
    { name: 1001205, part: 'ndAttributes', fill: () => this._attributeShowFunc() },
    { name: 1001207, part: 'ndSkills', fill: () => this.headings.choose(Heading.level) },
    { name: 1001210, part: 'ndCarried', fill: () => this._equipFunc() },
  ]
  private readonly headings = new Choice(
    HEADINGS.map((at) => this.part(`heading${at}`, check_information_elves_details_skill_btn_unit)),
    { chosen: (_, heading) => this.showSkills(heading) },
  )

  override initData(data: TeamCreature): void {
    if (!data?.cfg) throw new Error('It has no creature to show.')
    this.data = data
  }

  override initWidget(): void {
    this._showUpFunc()
    this.headings.show(HEADINGS.map((at) => ({ name: text(FIRST_HEADING + at) })))
    this.part('pages', SubTabs).show(this.pages, (page) => this.showPage(page))
    this.showPage(0)
  }

  private _showUpFunc(): void {
    const { cfg } = this.data
    this.part('face', elves_face_unit).setData(cfg, 'lv.', growthOf(cfg, Growth.EVOLUTION).value)
    this._elfEquipFunc()
  }

  private _elfEquipFunc(): void {
    const { cfg, equip = [] } = this.data
    const gear = cfg.enter ? equip.find(({ uid }) => uid === cfg.uid)?.list[0] : undefined
    // Whether its owner has locked it is nobody's business.
    this.part('gear', GearCell).setData({ gear: gear && { ...gear, lock: 0 }, plus: !cfg.enter })
  }

  private showPage(page: number): void {
    for (const [at, { part }] of this.pages.entries()) this.shown(part, at === page)
    this.pages[page]?.fill()
  }

  private _attributeShowFunc(): void {
    const { cfg } = this.data
    const sums = sumsOf(cfg)
    const rows = [
      ...upTo(BASICS).map((at) => cfg.attrList[at] ?? { type: at + 1 }),
      ...sums.map((sum) => (sum === sums.at(-1) ? { ...sum, value: `Lv.${sum.value}` } : sum)),
    ]
    for (const [at, row] of rows.entries())
      this.part(`stat${at}`, check_information_elves_details_unit).initData(at, { cfg: row })
    for (const [part, words] of notesOn(cfg)) this.write(part, words)
  }

  private showSkills(heading: number): void {
    const { cfg } = this.data
    const giant = heading === Heading.giant
    this.shown('skills', !giant)
    this.shown('giantSkills', giant)
    if (giant) return this._veryBigFunc()
    this.part('skills', EmptyState).line = text(NOTHING_UNDER) + text(FIRST_HEADING + heading)
    this.list('skills', check_information_elves_details_skill_unit).showItem(
      lessonsOf(Config('card')?.[cfg.id], heading).map((ability) => ({ ability, info: cfg })),
      0,
    )
  }

  private _veryBigFunc(): void {
    const { cfg, all } = this.data
    const book = all?.hugeSkillBook?.find(({ owner }) => owner === cfg.uid)
    const { value: level, exp: learned } = growthOf(book, BOOK_LEVEL)
    const skills = (book && bookRow(book, level)?.skill) ?? []
    this.shown('giantSkills', !book || skills.length > 0)
    this.part('giantSkills', EmptyState).line = NO_BOOK
    this.list('giantSkills', check_information_elves_details_skill_huge_unit).showItem(
      skills
        .map((id, index) => ({ ability: { id }, level, open: index === 0 }))
        .slice(Math.max(0, skills.indexOf(learned))),
      0,
    )
  }

  private _equipFunc(): void {
    const { cfg, other = [] } = this.data
    for (const row of ['carryitem', 'supercarry'] as const)
      for (const at of CARRIED[row]) {
        const equip = other.find(({ uid }) => uid && uid === cfg[row][at])
        this.part(`${row}${at}`, check_information_elves_details_equip_unit).showSlot(equip)
      }
  }
}
