import { Choice } from '../../../core/component/choice'
import { Piece, pressable, Txt } from '../../../core/kit'
import { Growth, growthOf } from '../../../mgrs/code_base/creatures'
import { refuse } from '../../../mgrs/code_base/say'
import { zqx } from '../../../zqx'
import { openSpecies } from '../../common/open_ways'
import { type Creature, CreaturePanel } from '../creature_panel'
import { DetailDoors, DOOR } from '../doors'
import { elves_face_unit } from '../elves_face_unit'
import { ANCIENT_SKILL } from '../evolution/evolution_rules'
import { GiantBadge } from '../evolution/giant_badge'
import { Heading } from './abilities'
import { BOOK, faceOf, giantTrait, itemsOfType, PIECE, wornBook } from './books'
import { elves_system_skill_unit, SKILL_SLOTS, SkillSlots, slotsOf } from './elves_system_skill_unit'
import { elves_system_skill_unit_big } from './elves_system_skill_unit_big'
import { SkillSign } from './skill_pieces'

declare module '../../../newStore' {
  interface DesignEvents {
    /** The lower half shows this heading. */
    skillShowType: { uid: number; type: number }
  }
}

export const layout = (
  <node cover>
    <prefab is="elves_face_unit" name="face" cover />
    <DetailDoors>
      <node name="btnAncient" width={DOOR + 4} height={DOOR + 10} use={pressable('didClickAncient')}>
        <Piece name="ndAncientLit" is="glow" width={150} height={150} hidden />
        <SkillSign name="ancient" size={DOOR - 4} y={6} />
        <Txt text={['远古', 'Ancient', '태고']} as="mapName" dark bottom={0} centerX={0} />
      </node>
    </DetailDoors>
    <SkillSlots name="ndSlots" right={14} bottom={14} />
    <column name="ndGiant" right={18} bottom={16} gap={8} align="end">
      <GiantBadge name="badge" />
      <row gap={6}>
        <prefab is="elves_system_skill_unit_big" name="book" />
        <prefab is="elves_system_skill_unit_big" name="trait" />
      </row>
    </column>
  </node>
)

const NO_BOOKS = 1001841

/** The creature with what it has equipped under the heading that the lower half shows. */
export class elves_system_skill_up extends CreaturePanel {
  private readonly slots = new Choice(
    SKILL_SLOTS.map((at) => this.part(`skill${at}`, elves_system_skill_unit)),
    {
      chosen: ({ ability }) =>
        ability && zqx.ViewMgr.showUI('elves_system_skill_details_pop', null, 0, { ability }),
      repeats: true,
    },
  )
  private heading: number = Heading.level

  override initWidget(): void {
    this.follow(this.redraw)
    this.addStateLister(() => this.shown('ndAncientLit', false), 'closeAncientDes')
    this.addStateLister(({ uid, type }) => {
      if (uid !== this.uid) return
      if (type !== this.heading) this.slots.mark(-1)
      this.heading = type
      this.redraw()
    }, 'skillShowType')
  }

  override setData(uid: number): void {
    if (uid !== this.uid) this.slots.mark(-1)
    super.setData(uid)
  }

  protected draw(creature: Creature): void {
    const giant = this.heading === Heading.giant
    const ancient = growthOf(creature, Growth.ANCIENT).value !== 0
    this.part('face', elves_face_unit).setData(creature)
    this.shown('btnAncient', ancient)
    if (ancient) this.part('ancient', SkillSign).show({ id: ANCIENT_SKILL })
    this.shown('ndSlots', !giant)
    this.shown('ndGiant', giant)
    if (giant) return this.showGiant(creature)
    this.slots.show(slotsOf(creature, this.heading))
    if (this.slots.index < 0) this.slots.mark(0)
  }

  private showGiant(creature: Creature): void {
    const { value: direction, exp: level } = growthOf(creature, Growth.GIANT)
    this.part('badge', GiantBadge).show(direction, level)
    const book = wornBook(creature.uid)
    this.part('book', elves_system_skill_unit_big).setData({
      name: ['技能书', 'Book', '스킬북'],
      ability: book ? faceOf(book) : undefined,
      tap: () => this.openBooks(),
    })
    const trait = giantTrait(creature)
    this.shown('trait', !!trait)
    if (!trait) return
    const { ability, icon, unlocked } = trait
    this.part('trait', elves_system_skill_unit_big).setData({
      name: ['特性', 'Trait', '특성'],
      ability,
      icon,
      locked: !unlocked,
      tap: () =>
        zqx.ViewMgr.showUI('elves_system_evolution_down_hugeChange_skill_pop', null, 0, {
          icon,
          des: ability.id,
        }),
    })
  }

  private openBooks(): void {
    if (!this.creature) return
    const [whole, imperfect] = [itemsOfType(BOOK), itemsOfType(PIECE)]
    if (!whole.length && !imperfect.length) refuse(NO_BOOKS)
    else zqx.ViewMgr.showUI('elves_system_skill_huge_pop', null, 0, { whole, imperfect, uid: this.uid })
  }

  didClickAncient(): void {
    this.shown('ndAncientLit', true)
    zqx.ViewMgr.showUI('elves_system_skill_details_pop', null, 0, {
      ability: { id: ANCIENT_SKILL },
      ancient: true,
    })
  }

  didClickXQ(): void {
    if (this.creature) openSpecies(this.creature.id)
  }
}
