import { Pending } from '../../core/component/pending'
import { getMascotPath } from '../../core/component/picture_paths'
import { AnimHolder, Btn, type Caption, Chip, Piece, PieceBtn, pressable, Txt } from '../../core/kit'
import { heldOf } from '../../mgrs/code_base/items'
import { isTooSoon, tell, text } from '../../mgrs/code_base/say'
import { type Casino, Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { openRules } from '../common/open_rules'
import { cardArtPath } from '../common/turning_card'
import { allPets, petHeadPath } from '../pet'
import { view_base } from '../view_base'
import { CONSOLATION, LUCKY_CARDS } from './casino_reward_pop'
import { DailyBoard } from './daily_board'
import { Round } from './round'

/** From the panel up to the container's header. */
const HEADER = -176

export const layout = (
  <node cover fields={{ closeUIBase: true }}>
    <PieceBtn name="btnLeave" is="back" click="clickClose" left={-8} top={HEADER} />
    <PieceBtn name="btnRules" is="help" click="clickDescView" right={-8} top={HEADER} />
    <DailyBoard left={0} right={0} top={0} />
    <node left={0} right={0} top={176} bottom={188}>
      <sprite name="spFelt" left={8} right={8} top={8} bottom={8} />
      <Piece is="banner-rim" cover />
      <sprite name="spBanker" x={-254} y={240} width={190} height={190} />
      <Txt text={['庄家', 'Dealer', '딜러']} as="mapName" dark x={-254} y={148} />
      <node name="btnPet" x={-254} y={-224} width={120} height={150} use={pressable('clickOpenPetView')}>
        <Piece is="round" y={12} scale={1.2} />
        <Piece name="ndNoPet" is="plus" y={16} width={56} height={56} />
        <sprite name="spPet" y={16} width={88} height={88} />
        <Txt text={['宠物', 'Pet', '펫']} as="mapName" dark y={-56} />
      </node>
      <Txt name="txtBase" as="rowTitle" dark y={-26} />
      <Round name="round" />
      <node name="btnBox" width={300} height={300} use={pressable('clickOpenRewardBox')} hidden>
        <Piece is="glow" width={620} height={620} />
        <AnimHolder name="boxDrop" scale={2} />
        <AnimHolder name="boxWaiting" x={-6} y={6} scale={2.7} />
      </node>
    </node>
    <row centerX={0} bottom={116} gap={12}>
      {[1, 2, 3].map((tier) => (
        <Chip name={`tier${tier}`} />
      ))}
    </row>
    <Btn
      name="btnStart"
      text={['开始', 'Start', '시작']}
      kind="gold"
      as="wide"
      click="clickStartGame"
      centerX={0}
      bottom={4}
    />
    <Btn name="btnStand" text={['停牌', 'Stand', '스탠드']} {...choice(-168)} click="clickStopCard" />
    <Btn name="btnHit" text={['要牌', 'Hit', '히트']} {...choice(168)} kind="gold" click="clickGetCard" />
  </node>
)

function choice(centerX: number) {
  return { as: 'wide', width: 320, centerX, bottom: 4, hidden: true } as const
}

const HOME_COINS = 8
const CASINO_TEAM = 8
const [BOX_DROP, BOX_WAITING] = [14011, 14009]
const [PET_WAY, QUESTION_WAY, RESULT_WAY] = [119, 232, 253]
const TIERS: Caption[] = [
  ['新手场', 'Novice', '초보'],
  ['专家场', 'Expert', '전문가'],
  ['大师场', 'Master', '마스터'],
]

const [STAKE, TOO_POOR, PET_IS_PLAYING] = [1003479, 1003504, 1003505]
const [RULES_HEAD, RULES] = [1003553, 1003508]
const START_ALONE = { desc: 1003473, type: 1 }
const LEAVE = { desc: 1003556, type: 2 }

const casinoPet = () => allPets().findLast(({ team }) => team?.index[CASINO_TEAM - 1])

/** The card table: blackjack against the banker, for home coins. */
export class casino_game_sys extends view_base {
  private readonly round = this.part('round', Round)
  private readonly claiming = new Pending(this, (how) => how !== 'answered' && this._anginGame())
  private tier = 1
  /** The boxes that wait, by the status of their result. */
  private readonly boxes = new Set<number>()
  /** Those that were asked for and have not been shown. */
  private readonly opened = new Set<number>()
  private boxFalling = false

  override initWidget(): void {
    this.round.table = { changed: () => this.drawButtons(), ended: (result) => this.showResult(result) }
    this.addStateLister(() => this.round.begin(this.tier), 'casino_startGame')
    this.addStateLister(() => this.close(), 'casino_out')
    this.addStateLister(() => this.goOn(), 'casino_closeRewardView')
    this.addStateLister(() => this.boxes.add(CONSOLATION), 'MsgLoserRewardRsp')
    this.addStateLister(({ luckyCardData: cards }) => {
      if (cards.length && cards.every(({ status }) => status)) this.boxes.add(LUCKY_CARDS)
    }, 'MsgLuckyCardRsp')
    this.addStateLister(({ reward }) => this.openBox({ status: CONSOLATION, reward }), 'MsgGetLoserRewardRsp')
    this.addStateLister(
      ({ reward }) => this.openBox({ status: LUCKY_CARDS, reward }),
      'MsgGetLuckyCardRewardRsp',
    )
    this.follow(this.drawPet)
    zqx.Net.request(Proto_MAP.Casino.MsgEnterCasinoReq)
    this.picture('spBanker', getMascotPath('fox'))
    this.clickXS()
    this._anginGame()
  }

  private get playing(): boolean {
    return this.round.phase !== 'idle'
  }

  private _anginGame(): void {
    this.shown('btnBox', false)
    this.round.clear()
    zqx.NewStore.triggerDesignListener('buyIcon', { costtype: HOME_COINS })
  }

  private drawButtons(): void {
    const { phase, fiveCards, standsNext } = this.round
    const acts = phase === 'player' && !standsNext
    this.shown('btnStart', phase === 'idle')
    this.shown('btnStand', acts)
    this.shown('btnHit', acts && !fiveCards)
  }

  private drawPet(): void {
    const pet = casinoPet()
    this.picture('spPet', pet && petHeadPath(pet.id))
    this.shown('ndNoPet', !pet)
  }

  private chooseTier(tier: number): void {
    if (this.playing) return
    this.tier = tier
    const taps = [this.clickXS, this.clickZJ, this.clickDS]
    for (const [at, name] of TIERS.entries())
      this.part(`tier${at + 1}`, Chip).show({ text: name }, at + 1 === tier, () => taps[at]?.call(this))
    this.picture('spFelt', cardArtPath(`felt-${tier}`))
    this.write('txtBase', text(STAKE, Config('casino')?.[tier]?.base ?? 0))
  }

  clickXS(): void {
    this.chooseTier(1)
  }
  clickZJ(): void {
    this.chooseTier(2)
  }
  clickDS(): void {
    this.chooseTier(3)
  }

  clickStartGame(): void {
    // Sent again after a broken line, this question would end a hand that has begun.
    if (this.playing || isTooSoon(Proto_MAP.Casino.MsgEnterCasinoReq)) return
    const condition = Config('casino')?.[this.tier]?.condition ?? 0
    if (heldOf(HOME_COINS) < condition) tell(TOO_POOR, condition)
    else if (casinoPet()) this.round.begin(this.tier)
    else zqx.CodeBase.openDesignatedUI(QUESTION_WAY, START_ALONE)
  }
  clickGetCard(): void {
    this.round.hit()
  }
  clickStopCard(): void {
    this.round.stand()
  }

  private showResult(data: Casino.MsgCasinoRewardRsp): void {
    zqx.CodeBase.openDesignatedUI(RESULT_WAY, { data })
  }

  /** A box's late answer may have been shown over the next hand. */
  private goOn(): void {
    if (this.round.phase !== 'over') return
    if (this.boxes.size) this.dropBox()
    else this._anginGame()
  }

  private dropBox(): void {
    const waiting = this.part('boxWaiting', AnimHolder)
    waiting.clear()
    this.shown('btnBox', true)
    this.boxFalling = true
    this.part('boxDrop', AnimHolder).play(BOX_DROP, 1)
    this.delayFunction(() => {
      this.boxFalling = false
      waiting.play(BOX_WAITING, -1)
    }, 0.8)
  }

  clickOpenRewardBox(): void {
    if (this.boxFalling || this.claiming.waiting) return
    const { MsgGetLoserRewardReq, MsgGetLuckyCardRewardReq } = Proto_MAP.Casino
    const box = this.boxes.has(CONSOLATION) ? CONSOLATION : LUCKY_CARDS
    this.boxes.delete(box)
    this.opened.add(box)
    this.shown('btnBox', this.boxes.size > 0)
    this.claiming.ask(box === CONSOLATION ? MsgGetLoserRewardReq : MsgGetLuckyCardRewardReq)
  }

  private openBox(result: Casino.MsgCasinoRewardRsp): void {
    if (this.opened.delete(result.status)) this.showResult(result)
  }

  clickOpenPetView(): void {
    if (this.playing) tell(PET_IS_PLAYING)
    else zqx.CodeBase.openDesignatedUI(PET_WAY, { type: CASINO_TEAM, teamCount: 0 })
  }

  clickDescView(): void {
    openRules(RULES_HEAD, RULES)
  }

  clickClose(): void {
    zqx.CodeBase.openDesignatedUI(QUESTION_WAY, LEAVE)
  }
}
