import { call, moveTo, type NodeProps, type NodeRecord } from '#engine'
import {
  AT_TOP,
  amountsOf,
  Banner,
  Btn,
  costsOf,
  List,
  lacking,
  PieceBtn,
  painted,
  pressable,
  Txt,
  worded,
} from '../../../core/kit'
import { DIAMONDS } from '../../../global'
import { Growth } from '../../../mgrs/code_base/creatures'
import { heldOf } from '../../../mgrs/code_base/items'
import { consumeDefsOf } from '../../../mgrs/code_base/rewards'
import { refuse, text } from '../../../mgrs/code_base/say'
import { Proto_MAP } from '../../../protocol'
import { Config } from '../../../tables'
import { zqx } from '../../../zqx'
import { openRules } from '../../common/open_rules'
import { Bill } from '../steps/bill'
import { FOOT, GrowthBlock, MIDDLE } from '../steps/growth_block'
import { stepCost, TOO_FEW_DIAMONDS, TOO_FEW_ITEMS } from '../steps/step_cost'
import { Step, type Subject, subjectOf } from '../steps/subject'
import { TopNote } from '../steps/top_note'
import {
  elves_system_evolution_down_hugeChange_attribute_changes_unit as change_unit,
  type StatChange,
} from './elves_system_evolution_down_hugeChange_attribute_changes_unit'
import {
  elves_system_evolution_down_hugeChange_skillBook_unit as book_unit,
  giantBooks,
} from './elves_system_evolution_down_hugeChange_skillBook_unit'
import { elves_system_evolution_down_hugeChange_unit as direction_unit } from './elves_system_evolution_down_hugeChange_unit'
import { evolutionGoal, giantOf, giantRow } from './evolution_rules'
import { DIRECTIONS, traitOf } from './giant_directions'

const BANNER = { width: 240, height: 180 }
/** Room for the lesser buttons. */
const LESSER = 226
/** Seconds that the banner of a chosen direction takes from the middle to its place. */
const SLIDE = 0.5

/** Rows of `consume`: the price of each direction, and of forgetting. */
const DEFAULT_COSTS = 14
const FORGETTING = 15
/** The first of three rows of `cardcharacter`, and of three texts each. */
const TRAITS = 1004
const NAMES = 1001415
const EFFECTS = 1001418

const [ACTIVATE, ADVANCE] = [1002859, 1001578]
const AT_THE_TOP = 1001892
const NOT_EVOLVED = 1001912
const REALLY_FORGET = 1001890

function costOf(direction: number, level: number) {
  const own = amountsOf(giantRow(direction, level)?.cost)
  return stepCost(own.length ? own : consumeDefsOf(DEFAULT_COSTS)[direction - 1], DIAMONDS)
}

const priceOfForgetting = () =>
  costsOf(FORGETTING)
    .filter(({ id }) => id === DIAMONDS)
    .reduce((sum, { count }) => sum + count, 0)

/** Gives a creature a giant form in one of three directions, raises it, or lets it forget. */
export class GiantBlock extends GrowthBlock {
  static layout = (props: NodeProps): NodeRecord => (
    <node cover {...props}>
      <node name="ndChoice" cover>
        <Txt
          text={['选择巨化方向', 'Choose a direction', '거대화 방향 선택']}
          as="rowTitle"
          centerX={0}
          top={22}
        />
        <PieceBtn is="help" click="explain" right={14} top={4} scale={0.75} />
        <row left={16} right={16} top={76} height={380} gap={10} share>
          {DIRECTIONS.map((_, at) => (
            <prefab
              is="elves_system_evolution_down_hugeChange_unit"
              name={`direction${at}`}
              nickName={at + 1}
            />
          ))}
        </row>
      </node>
      <node name="ndChosen" cover>
        <List
          name="vwChanges"
          cell="elves_system_evolution_down_hugeChange_attribute_changes_unit"
          {...{ left: BANNER.width + 24, right: 16, top: 14, height: 182, gap: 4 }}
          empty={false}
          enterAnim={false}
        />
        <node left={16} top={14} {...BANNER}>
          <node name="ndBanner" {...BANNER} use={pressable('lookAtChosen')}>
            <Banner name="banner" wash="fire" hero="sword" focus="middle" height={BANNER.height} />
            <Txt name="txtDirection" as="number" dark left={18} top={12} />
            <PieceBtn name="btnTrait" is="search" click="lookAtChosen" right={0} bottom={2} scale={0.8} />
          </node>
        </node>
        <node name="ndBooks" {...MIDDLE} use={painted('inset')}>
          <List
            name="vwBooks"
            cell="elves_system_evolution_down_hugeChange_skillBook_unit"
            {...{ left: 8, right: 8, top: 8, bottom: 4, gap: 6 }}
            direction="horizontal"
            enterAnim={false}
          />
        </node>
        <Bill name="bill" text={ADVANCE} cell="elves_system_evolution_hugeChange_unit" />
        <TopNote name="top" right={LESSER + 24} />
        <node {...FOOT}>
          <node right={0} top={8} width={LESSER} height={68}>
            <Btn
              name="btnForget"
              text={['遗忘', 'Forget', '잊기']}
              kind="red"
              as="small"
              left={0}
              click="forget"
            />
            <Btn name="btnRechoose" text={['返回', 'Back', '뒤로']} as="small" left={0} click="back" />
            <PieceBtn is="help" click="explain" right={0} y={2} scale={0.75} />
          </node>
        </node>
      </node>
    </node>
  )

  /** 0 while the player chooses. */
  private direction = 0
  /** The next level of the creature on show, as it was last drawn. */
  private seen: { uid: number; next: number } | undefined

  override initWidget(): void {
    for (const at of DIRECTIONS.keys())
      this.part(`direction${at}`, direction_unit).initData(at, {
        id: at,
        name: text(NAMES + at),
        effect: text(EFFECTS + at),
        trait: zqx.CodeBase.getConfigRealStr(Config('cardcharacter')?.[TRAITS + at], 'name'),
        clickBack: () => this.subject && this.showDirection(this.subject, at + 1, SLIDE),
        look: () => this.look(at + 1),
      })
    this.list('vwBooks', book_unit).showItem(giantBooks())
  }

  protected draw(subject: Subject): void {
    const { direction } = giantOf(subject)
    this.shown('btnForget', !!direction)
    this.shown('btnRechoose', !direction)
    this.showDirection(subject, direction || this.direction, 0)
  }

  protected override beginAnew(): void {
    this.direction = 0
  }

  private showDirection(subject: Subject, direction: number, slide: number): void {
    const { direction: own, next, cap, atTop } = giantOf(subject)
    const { uid } = subject
    const reachedTop = atTop && this.seen?.uid === uid && this.seen.next !== next
    this.seen = { uid, next }
    this.direction = direction
    this.shown('ndChoice', !direction)
    this.shown('ndChosen', !!direction)
    if (!direction) return
    this.showBanner(slide)
    this.list('vwChanges', change_unit).showItem(this.changes(subject, atTop ? cap : next))
    this.part('top', TopNote).show(atTop && AT_THE_TOP)
    this.shown('bill', !atTop)
    this.part('bill', Bill).show(costOf(direction, next), () => this.press(), own ? ADVANCE : ACTIVATE)
    if (reachedTop)
      zqx.ViewMgr.showUI('elves_system_evolution_hugeChange_max_sys', null, 0, { ...traitOf(own), uid })
  }

  private showBanner(slide: number): void {
    const banner = this.part('ndBanner')
    this.part('banner', Banner).show({ ...DIRECTIONS[this.direction - 1] })
    this.write('txtDirection', text(NAMES + this.direction - 1))
    this.shown('ndBooks', !slide)
    banner.stopAllActions()
    banner.x = slide ? (this.node.width - BANNER.width) / 2 - 16 : 0
    if (slide)
      banner.runAction(
        moveTo(slide, 0, 0),
        call(() => this.shown('ndBooks', true)),
      )
  }

  /** A level without bonuses shows which attributes the first one changes. */
  private changes(subject: Subject, level: number): StatChange[] {
    const { direction: own, atTop } = giantOf(subject)
    const bonuses = giantRow(this.direction, level)?.attribute ?? []
    const listed = bonuses.length ? bonuses : (giantRow(this.direction, 1)?.attribute ?? [])
    return listed.map(([nameId, amount]) => {
      const value = subject.creature.attrList[nameId - 1]?.value ?? 0
      const after = zqx.CodeBase.getUpLevelFunc(subject.uid, Step.giant, nameId - 1)
      return {
        index: amount > 0 ? 0 : 1,
        nameId,
        count1: atTop ? worded(AT_TOP) : Math.floor(after - value),
        count2: value,
        isShow: !!own && bonuses.length > 0,
      }
    })
  }

  press(): void {
    const { subject, direction } = this
    if (!subject || !direction) return
    const { uid, card, grown } = subject
    const { direction: own, next, atTop } = giantOf(subject)
    const { price, items } = costOf(direction, next)
    if (atTop) return
    if (grown(Growth.EVOLUTION) < evolutionGoal(card)) return refuse(NOT_EVOLVED)
    if (items.some(lacking)) return refuse(TOO_FEW_ITEMS)
    if (lacking(price)) return refuse(TOO_FEW_DIAMONDS)
    const { MsgCardBiggerRankReq, MsgCardBiggerReq } = Proto_MAP.Card
    const isTaken = own
      ? this.ask(MsgCardBiggerRankReq, { uid })
      : this.ask(MsgCardBiggerReq, { uid, type: direction })
    if (!isTaken) return
    if (!own) this.celebrate('elves_system_evolution_hugeChange_first_pop', uid)
    zqx.ViewMgr.showConsumeItemTips(items)
  }

  forget(): void {
    const uid = this.subject?.uid
    if (uid === undefined) return
    const price = priceOfForgetting()
    const sureCallback = () => {
      const subject = subjectOf(uid)
      if (!subject || !this.isValid) return
      if (heldOf(DIAMONDS) < price) return refuse(TOO_FEW_DIAMONDS)
      this.ask(Proto_MAP.Card.MsgCardBiggerForgetReq, { uid })
    }
    zqx.ViewMgr.showAlert({ describe: text(REALLY_FORGET, price), final: true, sureCallback })
  }

  back(): void {
    this.beginAnew()
    if (this.subject) this.draw(this.subject)
  }

  look(direction: number): void {
    zqx.ViewMgr.showUI('elves_system_evolution_down_hugeChange_skill_pop', null, 0, traitOf(direction))
  }

  lookAtChosen(): void {
    this.look(this.direction)
  }

  explain(): void {
    openRules(1002423, 1001423, { title: 1001422 })
  }
}
