import type { NodeProps, NodeRecord } from '#engine'
import {
  amountsOf,
  lacking,
  painted,
  StatGrid,
  spoken,
  type Translated,
  Txt,
  worded,
} from '../../../core/kit'
import { Growth } from '../../../mgrs/code_base/creatures'
import { refuse } from '../../../mgrs/code_base/say'
import { Proto_MAP } from '../../../protocol'
import { Config } from '../../../tables'
import type { RewardList } from '../../../tables/columns'
import { zqx } from '../../../zqx'
import { isAsChosen } from '../../common/as_chosen'
import { SkillSign } from '../skill/skill_pieces'
import { ACTION, Bill } from '../steps/bill'
import { FodderSlot } from '../steps/fodder_slot'
import { BlockStats, FOOT, GrowthBlock, MIDDLE } from '../steps/growth_block'
import { counted } from '../steps/spares'
import { COINS, TOO_FEW_ITEMS, tellSpent } from '../steps/step_cost'
import { preview, Step, type Subject } from '../steps/subject'
import { TopNote } from '../steps/top_note'
import { ANCIENT_SKILL, ancientRow } from './evolution_rules'
import { creaturesIn, itemsIn, MATERIAL, Mode, type Sacrifice, sacrificesFor, same } from './sacrifices'

interface ModeWords {
  title: Translated
  line: Translated
  hint: Translated
  caption: number
  tooFew: number
}

// biome-ignore format: a table
const MODES: readonly ModeWords[] = [
  {
    title: ['尚未激活', 'Still asleep', '아직 잠들어 있음'],
    line: ['激活后获得超远古技能', 'Activate the form to gain its skill', '활성화하면 초고대 스킬을 얻습니다'],
    hint: ['选择同名精灵', 'Pick spare copies of it', '같은 정령을 고르세요'],
    caption: 1003567,
    tooFew: 1003575,
  },
  {
    title: ['超远古 Lv.${str0}', 'Ancient Lv.${str0}', '초고대 Lv.${str0}'],
    line: ['每一级都会提升全部属性', 'Every level raises all of its stats', '레벨마다 모든 능력치가 오릅니다'],
    hint: ['选择高评级精灵、替身或材料', 'Pick top-grade creatures, stand-ins or relics', '높은 등급의 정령, 대역, 재료를 고르세요'],
    caption: 1003573,
    tooFew: TOO_FEW_ITEMS,
  },
]

const OFFERINGS: Translated = ['材料', 'Offerings', '재료']
const TOO_FEW_COINS = 1003466
const RISE = 16002

const modeOf = ({ grown }: Subject) => (grown(Growth.ANCIENT) ? Mode.levelUp : Mode.activation)
const priceInCoins = (consume: RewardList | undefined) => ({
  id: COINS,
  count: amountsOf(consume)[0]?.count ?? 0,
})

/** Activates a creature's super-ancient form and raises it, for what the player gives up. */
export class AncientBlock extends GrowthBlock {
  static layout = (props: NodeProps): NodeRecord => (
    <node cover {...props}>
      <BlockStats />
      <node {...MIDDLE} use={painted('inset')}>
        <SkillSign name="sign" size={72} left={12} centerY={0} />
        <Txt name="txtTitle" as="rowTitle" left={98} top={12} />
        <Txt name="txtLine" as="note" left={98} top={50} />
      </node>
      <node name="ndCost" cover>
        <Bill name="bill" text={MODES[Mode.activation]!.caption} />
        <node {...FOOT}>
          <FodderSlot name="slot" left={0} />
          <Txt name="txtHint" as="note" role="note" left={116} right={ACTION + 12} centerY={36} />
        </node>
      </node>
      <TopNote name="top" />
      <node name="ndAnim" centerX={0} centerY={0} scale={2} />
    </node>
  )

  private chosen: Sacrifice[] = []

  override initWidget(): void {
    this.part('sign', SkillSign).show(undefined, ANCIENT_SKILL)
    this.addStateLister(({ list }) => {
      this.chosen = list
      if (this.subject) this.draw(this.subject)
    }, 'ancientSelectBack')
  }

  protected draw(subject: Subject): void {
    const { uid, creature, card, grown } = subject
    const row = ancientRow(subject)
    const mode = modeOf(subject)
    const { title, line, hint, caption } = MODES[mode]!
    const isOffered = (each: Sacrifice) =>
      sacrificesFor(uid, mode, each.type).some(
        (offered) => same(offered, each) && isAsChosen(each.cfg, offered.cfg),
      )
    const chosen = this.chosen.filter(isOffered)
    this.chosen = chosen
    this.part('stats', StatGrid).show(preview(subject, Step.ancient, !row))
    this.write('txtTitle', worded(title, grown(Growth.ANCIENT)))
    this.write('txtLine', spoken(line))
    this.part('top', TopNote).show(!row && ['已达最高等级', 'As ancient as it gets', '최고 레벨입니다'])
    this.shown('ndCost', !!row)
    if (!row) return
    const filling =
      mode === Mode.activation
        ? { face: creature.id, quality: card.quality, name: zqx.CodeBase.getConfigRealStr(card, 'name') }
        : {
            face: chosen.length ? MATERIAL : undefined,
            quality: chosen.length ? (Config('item')?.[MATERIAL]?.quality ?? 0) : 0,
            name: spoken(OFFERINGS),
          }
    const counts = { chosen: chosen.length, need: row.cardnum }
    this.part('slot', FodderSlot).show({ ...filling, ...counts, tap: () => this.choose() })
    this.write('txtHint', spoken(hint))
    this.part('bill', Bill).show({ price: priceInCoins(row.consume), items: [] }, () => this.press(), caption)
  }

  protected override beginAnew(): void {
    this.chosen = []
  }

  choose(): void {
    const { subject } = this
    const row = subject && ancientRow(subject)
    if (!row) return
    const wanted = {
      uid: subject.uid,
      type: modeOf(subject),
      selectList: this.chosen,
      needMaxCount: row.cardnum,
    }
    zqx.ViewMgr.showUI('elves_system_evolution_ancient_sys', null, 0, wanted)
  }

  press(): void {
    const { subject, chosen } = this
    const row = subject && ancientRow(subject)
    if (!row) return
    const mode = modeOf(subject)
    if (chosen.length < row.cardnum) return refuse(MODES[mode]!.tooFew)
    if (lacking(priceInCoins(row.consume))) return refuse(TOO_FEW_COINS)
    const [creatures, itemList] = [creaturesIn(chosen), itemsIn(chosen)]
    const uidList = creatures.map(({ uid }) => uid)
    if (!this.ask(Proto_MAP.Card.MsgArchaizeReq, { uid: subject.uid, uidList, itemList })) return
    if (mode === Mode.activation) this.celebrate('elves_system_evolution_ancient_activate_pop', subject.uid)
    else this.shine()
    if (creatures.length) zqx.ViewMgr.showConsumeItemTips(counted(creatures.map(({ id }) => id)))
    tellSpent(itemList)
  }

  private shine(): void {
    const place = this.part('ndAnim')
    const clear = () => {
      for (const light of [...place.children]) light.destroy()
    }
    clear()
    place.addChild(zqx.ResMgr.createAnimById(RISE, 1))
    this.ifRefused(clear)
  }
}
