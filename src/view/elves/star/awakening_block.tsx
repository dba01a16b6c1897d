import type { NodeProps, NodeRecord } from '#engine'
import { lacking, painted, pressable, Stars, StatGrid, spoken, type Translated, Txt } from '../../../core/kit'
import { Growth } from '../../../mgrs/code_base/creatures'
import { refuse, text } from '../../../mgrs/code_base/say'
import { Proto_MAP } from '../../../protocol'
import { Config } from '../../../tables'
import { zqx } from '../../../zqx'
import { type Ability, rowOf, skillOf } from '../skill/abilities'
import { SkillNumbers, SkillSign } from '../skill/skill_pieces'
import { ACTION, Bill } from '../steps/bill'
import { Grown } from '../steps/elves_system_elvesStar_pop'
import { FodderSlot } from '../steps/fodder_slot'
import { BlockStats, FOOT, GrowthBlock, MIDDLE } from '../steps/growth_block'
import { AWAKENING_CARDS } from '../steps/spares'
import { stepCost, TOO_FEW_ITEMS } from '../steps/step_cost'
import { preview, Step, type Subject } from '../steps/subject'
import { TopNote } from '../steps/top_note'
import { elves_system_awakening_unit } from './elves_system_awakening_unit'
import { copiesOf, creaturesIn, type Fodder, stillOffered, TOO_FEW_PICKED, Use } from './fodder'

const PIPS = [0, 1, 2, 3, 4]
/** Room for the pips, beside the skill. */
const PIP_ROOM = 212

const CANNOT = 1001959
const AT_THE_TOP = 1001847
const AWAKENING = 1001947
const CHOOSE = 1001712
const NO_COPIES = 1001844
const TOO_FEW_STARS = 1001740
const STATS_ONLY: Translated = [
  '本次觉醒只提升属性',
  'The next one raises stats only',
  '다음 각성은 능력치만 올립니다',
]
const ALL_UNLOCKED: Translated = [
  '觉醒技能已全部解锁',
  'All its awakening skills are unlocked',
  '각성 스킬을 모두 열었습니다',
]

/** Nothing at the top. */
const rowOfNext = ({ creature, card, grown }: Subject) =>
  grown(Growth.AWAKENING) >= (card.maxawaken ?? 0)
    ? undefined
    : Object.values(Config('cardawaken') ?? {}).findLast(
        ({ cardid, awaken }) => cardid === creature.id && awaken === grown(Growth.AWAKENING),
      )

function unlockOfNext({ card, grown }: Subject): Ability | undefined {
  const next = grown(Growth.AWAKENING) + 1
  const [id, , , flag] =
    card.skill?.find(([, kind, from]) => kind === Growth.AWAKENING && from === next) ?? []
  return id === undefined ? undefined : { id, trait: flag !== undefined }
}

/** Awakens a creature with copies of itself, or cards that stand in for them. */
export class AwakeningBlock extends GrowthBlock {
  static layout = (props: NodeProps): NodeRecord => (
    <node cover {...props}>
      <node name="ndAble" cover>
        <BlockStats />
        <node {...MIDDLE} use={painted('inset')}>
          <column name="ndPips" left={8} centerY={0} width={PIP_ROOM - 8} gap={-2}>
            <row>
              {PIPS.map((at) => (
                <prefab is="elves_system_awakening_unit" name={`pip${at}`} />
              ))}
            </row>
            <Txt name="txtAwakening" as="label" size={22} />
          </column>
          <node name="ndSkill" left={PIP_ROOM} right={8} top={4} bottom={4} use={pressable('didClickSkill')}>
            <SkillSign name="sign" size={72} left={4} centerY={0} />
            <Txt name="txtSkill" as="label" left={84} right={0} top={4} height={30} overflow="shrink" />
            <SkillNumbers name="numbers" left={84} right={0} top={40} />
            <Txt
              name="txtDes"
              as="note"
              size={20}
              left={84}
              right={0}
              top={32}
              height={52}
              overflow="shrink"
            />
          </node>
          <Txt name="txtNoSkill" as="note" {...{ left: PIP_ROOM, right: 8, centerY: 0 }} align="center" />
        </node>
        <node name="ndCost" cover>
          <Bill name="bill" text={['觉醒', 'Awaken', '각성']} />
          <node {...FOOT}>
            <FodderSlot name="slot" left={0} />
            <Txt
              text={[
                '选择同名精灵，或同品质的替身',
                'Pick spare copies, or stand-ins of the same colour',
                '같은 정령이나 같은 등급의 대역을 고르세요',
              ]}
              as="note"
              role="note"
              {...{ left: 116, right: ACTION + 12, centerY: 36 }}
            />
            <node right={0} top={34} width={ACTION} height={44}>
              <Txt
                text={['需要星级', 'Stars needed', '필요 성급']}
                as="label"
                size={22}
                role="note"
                left={4}
              />
              <Stars name="needed" right={4} />
            </node>
          </node>
        </node>
        <TopNote name="top" />
      </node>
      <TopNote name="barred" height={444} barred />
    </node>
  )

  private chosen: Fodder[] = []
  private unlock: Ability | undefined

  override initWidget(): void {
    this.addStateLister(({ list, type }) => type === Use.awakening && this.keep(list), 'didAwakeningAddBtn')
  }

  protected draw(subject: Subject): void {
    const most = subject.card.maxawaken ?? 0
    this.part('barred', TopNote).show(!most && CANNOT)
    this.shown('ndAble', !!most)
    if (!most) return
    const awakening = subject.grown(Growth.AWAKENING)
    const atTop = awakening >= most
    for (const at of PIPS)
      this.part(`pip${at}`, elves_system_awakening_unit).initData(at, {
        lit: at < awakening,
        possible: at < most,
      })
    this.part('stats', StatGrid).show(preview(subject, Step.awakening, atTop))
    this.part('top', TopNote).show(atTop && AT_THE_TOP)
    this.write('txtAwakening', text(AWAKENING, awakening))
    this.showUnlock(atTop ? undefined : unlockOfNext(subject))
    this.write('txtNoSkill', this.unlock ? '' : spoken(atTop ? ALL_UNLOCKED : STATS_ONLY))

    const row = rowOfNext(subject)
    this.shown('ndCost', !!row)
    if (!row) return
    this.part('needed', Stars).show(row.needstar)
    // The other costs are the server's to settle.
    this.part('bill', Bill).show({ ...stepCost(row.consumes), items: [] }, () => this.press())
    this.keep(this.chosen)
  }

  protected override beginAnew(): void {
    this.chosen = []
  }

  private showUnlock(unlock: Ability | undefined): void {
    const { getConfigRealStr } = zqx.CodeBase
    const row = unlock && rowOf(unlock)
    const skill = skillOf(unlock)
    this.unlock = row && unlock
    this.shown('ndSkill', !!row)
    if (!row) return
    this.part('sign', SkillSign).show(unlock)
    this.write('txtSkill', getConfigRealStr(row, 'name'))
    this.part('numbers', SkillNumbers).show(skill?.sp ? skill : undefined)
    this.write('txtDes', skill?.sp ? '' : getConfigRealStr(row, 'des'))
  }

  didClickSkill(): void {
    const row = this.unlock && rowOf(this.unlock)
    if (row) zqx.ViewMgr.showUI('elves_system_awakening_skill_pop', null, 0, row)
  }

  private keep(list: readonly Fodder[]): void {
    const { subject } = this
    const row = subject && rowOfNext(subject)
    if (!row) return
    const chosen = stillOffered(list, copiesOf(subject, AWAKENING_CARDS))
    this.chosen = chosen
    this.part('slot', FodderSlot).show({
      face: subject.creature.id,
      quality: subject.card.quality,
      name: zqx.CodeBase.getConfigRealStr(subject.card, 'name'),
      chosen: chosen.length,
      need: row.samename ?? 0,
      tap: () => this.choose(),
    })
  }

  private choose(): void {
    const { subject } = this
    const row = subject && rowOfNext(subject)
    if (!row) return
    const copies = copiesOf(subject, AWAKENING_CARDS)
    if (!copies.length) return refuse(NO_COPIES)
    zqx.ViewMgr.showUI('elves_system_awakening_consumption_pop', null, 0, {
      cfg: copies,
      need: row.samename ?? 0,
      type: Use.awakening,
      name: text(CHOOSE),
      isSelect: this.chosen,
      value: 0,
      own: subject.creature,
    })
  }

  private press(): void {
    const { subject, chosen } = this
    const row = subject && rowOfNext(subject)
    if (!row) return
    const { uid, creature, grown } = subject
    if (chosen.length < (row.samename ?? 0)) return refuse(TOO_FEW_PICKED)
    if (grown(Growth.STAR) < row.needstar) return refuse(TOO_FEW_STARS)
    if (lacking(stepCost(row.consumes).price)) return refuse(TOO_FEW_ITEMS)
    const uidList = creaturesIn(chosen).map((copy) => copy.uid)
    if (!this.ask(Proto_MAP.Card.MsgCardAwakenReq, { uid, uidList })) return
    this.celebrate('elves_system_elvesStar_pop', { uid, lv: row.awaken, type: Grown.awakening })
    const card = chosen.find(({ type }) => type === 1)?.cfg
    if (uidList.length) zqx.ViewMgr.showConsumeItemTips([{ id: creature.id, count: uidList.length }])
    if (card) zqx.ViewMgr.showConsumeItemTips([{ id: card.id, count: chosen.length - uidList.length }])
  }
}
