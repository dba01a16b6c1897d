import { ofCreature, Pending } from '../../../core/component/pending'
import { EmptyState, List } from '../../../core/kit'
import { Growth, growthOf } from '../../../mgrs/code_base/creatures'
import { refuse, text } from '../../../mgrs/code_base/say'
import { Proto_MAP } from '../../../protocol'
import { Config } from '../../../tables'
import { zqx } from '../../../zqx'
import { type Creature, CreaturePanel } from '../creature_panel'
import { levelOfButton, roleLevel } from '../gates'
import { ON_CARD, SubTabs } from '../sub_tabs'
import {
  equippedOf,
  equipType,
  FIRST_HEADING,
  Heading,
  type Lesson,
  lessonsOf,
  NO_MORE,
  NOTHING_UNDER,
  rowOf,
  unlockText,
} from './abilities'
import { bookRow, giantTrait, wornBook } from './books'
import { elves_system_skill_down_skill_unit, type SkillChoice } from './elves_system_skill_down_skill_unit'
import { elves_system_skill_down_skillHuge_unit } from './elves_system_skill_down_skillHuge_unit'

const LESSONS = { gap: 6, enterAnim: false, ending: NO_MORE }

export const layout = (
  <node cover>
    <SubTabs name="tabs" cover>
      <List name="skills" cell="elves_system_skill_down_skill_unit" {...LESSONS} {...ON_CARD} />
      <node name="ndBook" {...ON_CARD}>
        <prefab is="elves_system_skill_down_skill_unit" name="giantTrait" left={0} right={0} top={0} />
        <List
          name="bookSkills"
          cell="elves_system_skill_down_skillHuge_unit"
          {...LESSONS}
          left={0}
          right={0}
          top={122}
          bottom={0}
        />
      </node>
    </SubTabs>
  </node>
)

const GIANT_BUTTON = 1188

const NO_GIANT_SPECIES = 1001805
const NOT_GIANT = 1001806
const NO_BOOK = 1001277
const LAST_SKILL = 1001734
const UNLOCKED = 1001258
const BY_ITSELF = 1001267
const TRAIT_LOCKED = 1001812

const hasGiantTab = () =>
  !!Config('buttonsort')?.[GIANT_BUTTON]?.isOpen && roleLevel() >= levelOfButton(GIANT_BUTTON)

/** Why a creature has no giant skills, as a text id. */
function noGiant(creature: Creature): number | undefined {
  if (!Config('card')?.[creature.id]?.cangiant) return NO_GIANT_SPECIES
  return growthOf(creature, Growth.GIANT).value ? undefined : NOT_GIANT
}

/** All that a creature's species learns, to be equipped and taken off, and the skills of its book. */
export class elves_system_skill_down extends CreaturePanel {
  private readonly tabs = this.part('tabs', SubTabs)
  private readonly skills = this.list('skills', elves_system_skill_down_skill_unit)
  /** A tick that the server has not taken goes back. */
  private readonly equipping = new Pending(this, (how) => how !== 'answered' && this.redraw()).untilDiffers(
    ofCreature('skill'),
  )

  override initWidget(): void {
    this.follow(this.redraw)
  }

  override setData(uid: number): void {
    if (uid !== this.uid) this.tabs.index = Heading.level
    super.setData(uid)
  }

  protected draw(creature: Creature): void {
    const headings = Object.values(Heading).filter((heading) => heading !== Heading.giant || hasGiantTab())
    if (this.tabs.index === Heading.giant && noGiant(creature)) this.tabs.index = Heading.level
    this.tabs.show(
      headings.map((heading) => ({
        name: FIRST_HEADING + heading,
        isok: heading === Heading.giant && !!noGiant(creature),
      })),
      () => {
        this.skills.setOffset(0, 0)
        this.redraw()
      },
      (heading) => this.mayShow(heading),
    )
    const type = this.tabs.index
    const book = type === Heading.giant ? wornBook(creature.uid) : undefined
    zqx.NewStore.triggerDesignListener('skillShowType', { uid: creature.uid, type })
    this.shown('skills', !book)
    this.shown('ndBook', !!book)
    this.part('skills', EmptyState).line =
      type === Heading.giant ? NO_BOOK : text(NOTHING_UNDER) + text(FIRST_HEADING + type)
    this.skills.showItem(
      lessonsOf(Config('card')?.[creature.id], type).map((lesson) => this.choiceOf(creature, lesson)),
    )
    if (!book) return

    const trait = giantTrait(creature)
    this.shown('giantTrait', !!trait)
    if (trait)
      this.part('giantTrait', elves_system_skill_down_skill_unit).initData(0, {
        ability: trait.ability,
        note: text(trait.unlocked ? BY_ITSELF : TRAIT_LOCKED),
        locked: !trait.unlocked,
      })
    this.list('bookSkills', elves_system_skill_down_skillHuge_unit).showItem(
      bookRow(book)?.skill.map((id, at) => ({
        ability: { id },
        open: at === 0,
        book,
        elvesUid: creature.uid,
      })),
    )
  }

  private mayShow(heading: number): boolean {
    if (!this.creature) return false
    const refusal = heading === Heading.giant && noGiant(this.creature)
    if (refusal) refuse(refusal)
    return !refusal
  }

  private choiceOf(creature: Creature, ability: Lesson): SkillChoice {
    if (rowOf(ability)?.nosp) return { ability, note: '', locked: false }
    if (growthOf(creature, ability.growth).value < ability.from)
      return { ability, note: text(unlockText(ability), ability.from), locked: true }
    if (ability.byItself) return { ability, note: text(BY_ITSELF), locked: false }
    const choice: SkillChoice = {
      ability,
      note: text(UNLOCKED),
      locked: false,
      ticked: this.isTicked(creature, ability),
      toggle: () => this.toggle(choice, ability),
    }
    return choice
  }

  private isTicked(creature: Creature, lesson: Lesson): boolean {
    const asked = this.equipping.waiting && zqx.Net.lastAsked(Proto_MAP.Card.MsgReplaceSkillReq)
    if (asked && asked.uid === creature.uid && asked.skillId === lesson.id) return !!asked.replace
    return equippedOf(creature, equipType(lesson)).includes(lesson.id)
  }

  private toggle(choice: SkillChoice, lesson: Lesson): void {
    const { creature, uid } = this
    if (!creature) return
    const type = equipType(lesson)
    const replace = !choice.ticked
    if (!replace && lesson.growth === Growth.LEVEL && equippedOf(creature, type).length <= 1)
      refuse(LAST_SKILL)
    else if (
      this.equipping.ask(Proto_MAP.Card.MsgReplaceSkillReq, { uid, skillId: lesson.id, replace, type })
    )
      choice.ticked = replace
  }
}
