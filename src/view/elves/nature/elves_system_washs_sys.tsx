import { Choice } from '../../../core/component/choice'
import { Pending } from '../../../core/component/pending'
import { CostBtn, Footer, FullView, factsOf, painted, Stage, Txt } from '../../../core/kit'
import { DIAMONDS } from '../../../global'
import { heldOf } from '../../../mgrs/code_base/items'
import { refuse, text } from '../../../mgrs/code_base/say'
import { Proto_MAP } from '../../../protocol'
import { Config } from '../../../tables'
import { zqx } from '../../../zqx'
import { type Creature, CreaturePanel } from '../creature_panel'
import { aptitudeLine } from '../elves_face_unit'
import { Heading } from '../skill/abilities'
import { elves_system_skill_unit, SKILL_SLOTS, SkillSlots, slotsOf } from '../skill/elves_system_skill_unit'
import { SkillSheet } from '../skill/skill_pieces'
import { TOO_FEW_DIAMONDS } from '../steps/step_cost'
import { NatureReel } from './nature_reel'
import { naturePayment, naturePrices } from './reroll_price'

const FOOTER = 138
const REEL = 356
const SKILLS = 226
const GAP = 8
const REROLL = ['洗练', 'Reroll', '재설정'] as const

export const layout = (
  <FullView
    title={['性格洗练', 'Nature', '성격 변경']}
    beside={
      <node cover>
        <Footer height={FOOTER}>
          <CostBtn name="btnItem" as="wide" kind="gold" text={REROLL} y={-4} held />
          <CostBtn name="btnDiamonds" as="wide" kind="gold" text={REROLL} y={-4} />
        </Footer>
        <node name="ndCanBack" left={0} right={0} top={0} height={104} use={{ type: 'block' }} hidden />
      </node>
    }
  >
    <Stage name="stage" land="dusk" left={0} right={0} top={0} bottom={FOOTER + REEL + SKILLS + GAP} />
    <node left={0} right={0} bottom={FOOTER + REEL} height={SKILLS} use={painted('card')}>
      <SkillSlots left={20} centerY={3} />
      <SkillSheet name="skill" left={224} right={22} top={20} bottom={22} />
    </node>
    <node left={0} right={0} bottom={FOOTER - GAP} height={REEL} use={painted('card')}>
      <row left={26} top={20} gap={14}>
        <Txt text={['当前性格', 'Nature', '현재 성격']} as="label" role="note" />
        <Txt name="txtNature" as="number" />
      </row>
      <row right={26} top={26} gap={16}>
        <Txt name="txtFirst" as="label" role="enough" />
        <Txt name="txtSecond" as="label" role="short" />
      </row>
      <NatureReel name="reel" left={16} right={16} bottom={22} />
    </node>
  </FullView>
)

const STILL_TURNING = 1001966
const ASK_TITLE = 1001461
const ASK = 1001462

/** Gives a creature a new nature, which a reel reveals. */
export class elves_system_washs_sys extends CreaturePanel {
  private readonly reel = this.part('reel', NatureReel)
  private readonly skills = new Choice(
    SKILL_SLOTS.map((at) => this.part(`skill${at}`, elves_system_skill_unit)),
    { chosen: ({ ability }) => ability && this.part('skill', SkillSheet).show(ability) },
  )
  private readonly rerolling = new Pending(this, (how) => {
    this.answered = how === 'answered'
    this.shown('ndCanBack', this.answered)
    // Without news of the creature, too.
    if (this.answered) this.spin()
  }).untilRolled('character', naturePayment)
  /** From the answer until the reel has landed on it. */
  private answered = false

  override initWidget(): void {
    // Also what comes when nobody waits for it any more.
    this.addStateLister(
      () => this.creature?.character !== this.reel.lit && this.spin(),
      'MsgUpdateCardBagRsp',
    )
    this.follow(this.showPrice)
    this.nowAndAt(this.redraw, 'MsgBagDataRsp')
  }

  protected draw(creature: Creature): void {
    const card = factsOf(creature)?.card
    this.part('stage', Stage).show(creature.id, card && { line: aptitudeLine(card), grade: card.assess })
    this.skills.show(slotsOf(creature, Heading.level))
    this.skills.choose(0)
    this.reel.show(creature.character)
    this.showNature(creature.character)
  }

  private showNature(id: number): void {
    const nature = Config('character')?.[id]
    const [name, first, second] = ['name', 'des1', 'des2'].map((column) =>
      zqx.CodeBase.getConfigRealStr(nature, column),
    )
    this.write('txtNature', name)
    this.write('txtFirst', first)
    this.write('txtSecond', second === first ? '' : second)
  }

  /** The item goes first. */
  private showPrice(): void {
    const { item, diamonds } = naturePrices()
    const reroll = () => this.didClickWashsBtn()
    this.shown('btnItem', heldOf(item.id) > 0)
    this.shown('btnDiamonds', heldOf(item.id) <= 0)
    this.part('btnItem', CostBtn).show(item, reroll, reroll)
    this.part('btnDiamonds', CostBtn).show(diamonds, reroll, reroll)
  }

  private get pending(): boolean {
    return this.rerolling.waiting || this.answered
  }

  didClickWashsBtn(): void {
    if (this.pending) return refuse(STILL_TURNING)
    zqx.ViewMgr.showAlert({ title: text(ASK_TITLE), describe: text(ASK), sureCallback: () => this.reroll() })
  }

  private reroll(): void {
    if (!this.isValid || this.pending || !this.creature) return
    const { item, diamonds } = naturePrices()
    if (!heldOf(item.id) && heldOf(DIAMONDS) < diamonds.count) return refuse(TOO_FEW_DIAMONDS)
    this.shown('ndCanBack', this.rerolling.ask(Proto_MAP.Card.MsgClearCharacterReq, { uid: this.uid }))
  }

  private spin(): void {
    const nature = this.creature?.character
    if (nature === undefined || this.reel.turning) return
    this.reel.spin(nature, () => {
      // The answer came while it turned for another push.
      if (this.creature && this.creature.character !== nature) return this.spin()
      this.showNature(nature)
      this.answered = false
      this.shown('ndCanBack', this.pending)
    })
  }

  override close(): void {
    super.close()
    zqx.NewStore.triggerDesignListener('openWashs', { openState: false, teamShow: false })
  }
}
