import { instantiate, ScrollView } from '#engine'
import { Pending } from '../../core/component/pending'
import { Balance, Footer, FullView, Piece, Purse, RoundBtn, Txt } from '../../core/kit'
import { askBattle } from '../../entity/ask_battle'
import { globals } from '../../global'
import { SLOTS } from '../../mgrs/code_base/teams'
import { Proto_MAP, type Zodiac } from '../../protocol'
import { zqx } from '../../zqx'
import { openRules } from '../common/open_rules'
import { openRecharge, openShop } from '../common/open_ways'
import { view_base } from '../view_base'
import { FLOOR_PLACES } from './path'
import { floorRows, LAST_FLOOR, noteOpening, TRIAL_TEAM, trialTeam } from './trial'
import { zodiac_elves_unit } from './zodiac_elves_unit'

/** The sky's size, and how high the first floor stands in it. */
const SKY = { width: 960, height: 2760 }
const FIRST_FLOOR = 340

export const layout = (
  <FullView
    title={['星座试炼', 'Zodiac Trial', '별자리 시련']}
    help="didClickGuide"
    beside={
      <node cover>
        <scroll name="svMap" direction="vertical" left={5} right={5} top={98} bottom={130}>
          <node {...SKY} centerX={0}>
            <sprite name="spSky" cover />
            <node name="ndMap" needs={['zodiac_elves_unit']} centerX={0} bottom={FIRST_FLOOR} />
          </node>
        </scroll>
        <Piece is="sky-shade" left={5} right={5} top={98} height={104} />
        <row right={16} top={110} gap={20}>
          <Purse name="starcoins" currency={0} decimals={0} />
          <Purse is="cur-coin" currency={2} decimals={0} click="didClickJb" />
          <Purse is="cur-diamond" currency={1} decimals={0} click="didClickZs" />
        </row>
        <Footer>
          <Txt
            text={[
              '真实伤害降低90%，持续伤害降低50%。首领的攻击会禁止治疗，且不受吸血与睡眠影响。',
              'True damage −90%, damage over time −50%. The bosses’ blows block healing, and life leech and sleep don’t affect them.',
              '고정 피해 90%, 지속 피해 50% 감소. 보스의 공격은 치유를 막고, 보스는 흡혈과 수면에 면역입니다.',
            ]}
            as="note"
            role="note"
            dark
            left={24}
            right={244}
            centerY={-6}
            height={112}
            valign="center"
            overflow="shrink"
          />
          <row right={20} centerY={-6} gap={16}>
            <RoundBtn icon="icon-gift" text={['奖励', 'Rewards', '보상']} click="didClickRewardLook" />
            <RoundBtn icon="icon-shop" text={['商店', 'Shop', '상점']} click="didClickShop" />
          </row>
        </Footer>
      </node>
    }
  />
)

const BATTLE = 13
const STAR_COINS = 13
const SHOPS_WAY = 72
const ZODIAC_SHOP = 18
const [RULES, TRIAL, HOW_TO] = [1001422, 1003632, 1003004]
/** Seconds for the path to light up. */
const LIGHTING = 1

/** The twelve floors on their path; it starts their battles. */
export class zodiac_sys extends view_base {
  private trial: Zodiac.TrialData | undefined
  private readonly cells: zodiac_elves_unit[] = []
  /** Those who were last sent into battle. */
  private fighters: readonly number[] = []
  /** Where they fight; after a new connection the trial may be further already. */
  private foughtFloor = 0
  private readonly saving = new Pending(this, (how) => {
    if (how === 'answered' && this.isSaved) this.fight()
  })

  override initWidget(): void {
    this.picture('spSky', `${globals.ResNetPath}zodiac/sky`)
    this.part('starcoins', Balance).showCurrency(STAR_COINS)
    this.addStateLister(({ data }) => this.show(data), 'MsgZodiacDataRsp')
    this.addStateLister(({ reward }) => this.opened(reward), 'MsgZodiacRewardBoxRsp')
    this.addStateLister(({ list }) => this.send(list), 'clickZodiacBattle')
    this.addStateLister(({ floor }) => floor > (this.trial?.floor ?? 0) || this.ask(), 'MsgZodiacBattleRsp')
    this.addStateLister((won) => globals.passType === BATTLE && this.fought(!!won), 'closeGameOver')
    this.nowAndAt(this.ask, 'NetReconnected')
  }

  didClickShop(): void {
    zqx.CodeBase.openDesignatedUI(SHOPS_WAY, { openType: ZODIAC_SHOP })
  }
  didClickRewardLook(): void {
    zqx.ViewMgr.showUI('zodiac_reward_pop')
  }
  didClickZs(): void {
    openRecharge()
  }
  didClickJb(): void {
    openShop()
  }
  didClickGuide(): void {
    openRules(TRIAL, HOW_TO, { title: RULES })
  }

  private ask(): void {
    zqx.Net.request(Proto_MAP.Zodiac.MsgZodiacDataReq)
  }

  private show(zodiac: Zodiac.TrialData): void {
    if (!this.trial) this.scrollTo(zodiac.floor)
    this.trial = zodiac
    for (const [at, cfg] of floorRows().slice(0, LAST_FLOOR).entries()) {
      this.cells[at] ??= this.addCell()
      this.cells[at].initData(at, { pos: FLOOR_PLACES[at]!, lastPos: FLOOR_PLACES[at + 1], cfg, zodiac })
    }
  }

  private addCell(): zodiac_elves_unit {
    const node = instantiate('zodiac_elves_unit')
    this.part('ndMap').addChild(node)
    return node.getComponent(zodiac_elves_unit)!
  }

  /** The floor comes to stand where the first one does, as far as the sky reaches. */
  private scrollTo(floor: number): void {
    const map = this.part('svMap', ScrollView)
    map.scrollTo({ y: Math.max(0, map.range.y - (FLOOR_PLACES[floor - 1]?.y ?? SKY.height)) })
  }

  /** Its window may have been closed before the answer. */
  private opened(boxes: Zodiac.FloorReward): void {
    if (!this.trial) return
    noteOpening(this.trial, boxes)
    this.show(this.trial)
  }

  private get isSaved(): boolean {
    const saved = trialTeam()
    return this.fighters.length > 0 && SLOTS.every((at) => saved[at]?.uid === this.fighters[at])
  }

  private send(list: readonly number[]): void {
    if (this.saving.waiting) return
    this.fighters = list
    if (this.isSaved) this.fight()
    else this.saving.ask(Proto_MAP.CardTeam.MsgReplaceCardListReq, { ...TRIAL_TEAM, uidInPos: [...list] })
  }

  private fight(): void {
    const { floor } = this.trial ?? {}
    if (floor && askBattle(() => zqx.Net.request(Proto_MAP.Zodiac.MsgZodiacBattleReq, { floor })))
      this.foughtFloor = floor
  }

  private fought(won: boolean): void {
    this.saving.end('refused')
    if (!won) return
    zqx.NewStore.triggerDesignListener('zodiac_game_win')
    if (this.foughtFloor >= LAST_FLOOR) return this.ask()
    zqx.NewStore.triggerDesignListener('zodiac_line_show', { id: this.foughtFloor, isPass: true })
    this.delayFunction(() => this.ask(), LIGHTING)
  }
}
