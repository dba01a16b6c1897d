import { Pending } from '../../core/component/pending'
import {
  Chip,
  CostBtn,
  Footer,
  FullView,
  factsOf,
  Panel,
  Purse,
  RoundBtn,
  spoken,
  TimeLeft,
  Txt,
} from '../../core/kit'
import { usesLeft } from '../../mgrs/code_base/counts'
import { roleData } from '../../mgrs/code_base/role'
import { refuse, text } from '../../mgrs/code_base/say'
import type { Events } from '../../newStore'
import { type BaseType, Proto_MAP, type Training } from '../../protocol'
import { zqx } from '../../zqx'
import { affords } from '../common/afford'
import { openRules } from '../common/open_rules'
import { openRecharge, openShop } from '../common/open_ways'
import { view_base } from '../view_base'
import { Board } from './board'
import { ADVANCED, boardOf, injuries, isInjured, letGo, NORMAL, priceOfChoice, priceOfRoll } from './boards'
import { TRAINEES, Trainees } from './trainees'

const FOOT = 124
const COUNT = { as: 'label', role: 'enough', dark: true } as const

export const layout = (
  <FullView
    title={['训练中心', 'Training centre', '훈련 센터']}
    help="didClickOpenItem"
    beside={
      <Footer height={142}>
        <row centerX={0} bottom={14} gap={16}>
          <CostBtn name="btnChoose" as="wide" width={336} text={['黄金骰子', 'Golden die', '황금 주사위']} />
          <CostBtn name="btnRoll" as="wide" width={336} kind="gold" text={['掷骰子', 'Roll', '굴리기']} />
        </row>
      </Footer>
    }
  >
    <row left={0} top={-8} gap={6}>
      <Chip name="tabNormal" />
      <Chip name="tabAdvanced" />
    </row>
    <row right={0} top={0} gap={16}>
      <Purse is="cur-diamond" currency={1} click="clickAddDiamond" />
      <Purse is="cur-coin" currency={2} click="clickAddGold" />
    </row>
    <Board name="board" left={0} right={0} top={56} bottom={FOOT + TRAINEES + 8}>
      <Panel
        is="tooltip"
        left={16}
        top={13}
        align="start"
        gap={-2}
        padding={{ left: 16, right: 16, top: 8, bottom: 10 }}
      >
        <Txt name="txtRolls" {...COUNT} />
        <Txt name="txtChosenRolls" {...COUNT} />
        <TimeLeft name="recovery" bare="dark" height={36} />
      </Panel>
      <row right={18} top={14} gap={14}>
        <RoundBtn icon="icon-quest" text={['记录', 'Log', '기록']} size={76} click="didClickCheckLog" />
        <RoundBtn icon="stat-health" text={['治疗', 'Treat', '치료']} size={76} click="didClickTreat" />
      </row>
    </Board>
    <Trainees name="trainees" left={0} right={0} bottom={FOOT + 4} />
  </FullView>
)

const Way = { recharge: 18, shop: 71, goldenDie: 132, treatment: 133, log: 134 }
const [RULES, RULES_TITLE, RULES_TEXT] = [1001422, 1002548, 1002549]
const [FULLY_TRAINED, IS_INJURED, NO_ROLLS, RANK_TOO_LOW] = [1002550, 1002551, 1002594, 1001450]
const [LEFT_TODAY, NEXT_ROLL] = [1002291, 1002552]
const NOBODY = ['请先让精灵上阵', 'Put a creature into a team first', '먼저 정령을 팀에 넣으세요'] as const
const GOLDEN_DICE = ['黄金骰子 · ', 'Golden die · ', '황금 주사위 · '] as const

/** Whether every effort value has reached its cap. */
const _boolAttrVal = ({ uid, effortAttr }: BaseType.CardInfo) =>
  effortAttr.every(({ type }) => zqx.CodeBase._getAttrMax(uid, type))

const isAdvancedOpen = () => (roleData().trainerlv ?? 1) > 1

function countLine(count: number): string {
  const { today = 0, todayall = 0 } = zqx.CodeBase.getOneTypeCount(count) ?? {}
  return `${text(LEFT_TODAY)}${today}/${todayall}`
}

/** Dice walks on two boards, which raise a creature's effort values and their caps. */
export class training_center_sys extends view_base {
  private readonly board = this.part('board', Board)
  private readonly trainees = this.part('trainees', Trainees)
  private readonly rolling = new Pending(this, (how) => {
    if (how === 'answered') return
    this.dicNum = false
    this.redraw()
  })
  private type = NORMAL
  /** The roll that was sent has a chosen number. */
  private dicNum = false
  /** The drawing of the route on which a roll is being played. */
  private playing: number | undefined

  private get playTou(): boolean {
    return this.rolling.waiting || this.playing !== undefined
  }

  override initWidget(): void {
    this.trainees.isLocked = () => this.playTou
    this.addStateLister((answer) => this._playDiceAni(answer), 'MsgTrainingDiceRsp')
    this.addStateLister((news) => this._updateClickState(news), 'training_update')
    this.addStateLister(() => this.trainees._updateTeam(), 'MsgTrainingTreatRsp')
    this.addStateLister(() => this.redraw(), 'MsgTrainingDataRsp')
    this.showBoard(NORMAL)
    this.follow(this._setPtNum)
    this.schedule(() => this.letHealedGo(), 0.5)
  }

  /** The answer redraws the team, which must not tell what a roll brings before the trainer has landed. */
  private letHealedGo(): void {
    if (!this.playTou) injuries().forEach(letGo)
  }

  private redraw(): void {
    if (this.playing !== undefined) return
    this.board._updateRoute(this.type)
    this.trainees._updateTeam()
  }

  private showBoard(type: number): void {
    if (this.playTou) return
    this.type = type
    this.board._updateRoute(type)
    const locked = isAdvancedOpen() ? undefined : RANK_TOO_LOW
    this.part('tabNormal', Chip).show({ text: ['初级', 'Normal', '초급'] }, type === NORMAL, () =>
      this.didClickCj(),
    )
    this.part('tabAdvanced', Chip).show(
      { text: ['高级', 'Advanced', '고급'], locked },
      type === ADVANCED,
      () => this.didClickGj(),
    )
    this._setPtNum()
  }

  private _setPtNum(): void {
    const { rolls, chosenRolls } = boardOf(this.type)
    this.write('txtRolls', countLine(rolls))
    this.write('txtChosenRolls', spoken(GOLDEN_DICE) + countLine(chosenRolls))
    this.shown('txtChosenRolls', chosenRolls !== rolls)

    const { today = 0, todayall = 0, nextcount = 0 } = zqx.CodeBase.getOneTypeCount(rolls) ?? {}
    const recovers = today < todayall && zqx.CodeBase.isTimeStampEffective(nextcount)
    this.shown('recovery', recovers)
    const format = (seconds: number) => String(Math.ceil(seconds / 60))
    this.part('recovery', TimeLeft).until(nextcount, {
      text: NEXT_ROLL,
      format,
      over: '',
    })

    const [roll, choose] = [() => this.didClickPt(), () => this.didClickDesignTrain()]
    const price = priceOfRoll(this.type)
    this.part('btnRoll', CostBtn).show(price, roll, roll)
    this.part('btnRoll', CostBtn).showPrice(!!price)
    this.part('btnChoose', CostBtn).show(priceOfChoice(this.type), choose, choose)
  }

  /** The creature that may roll now; else the player is told why not. */
  private roller(needsRollOf?: number): BaseType.CardInfo | undefined {
    if (this.playTou) return undefined
    const { creature } = this.trainees
    if (!creature) refuse(NOBODY)
    else if (isInjured(creature.uid)) refuse(IS_INJURED)
    else if (this.type === NORMAL && _boolAttrVal(creature)) refuse(FULLY_TRAINED)
    else if (needsRollOf && usesLeft(needsRollOf) <= 0) refuse(NO_ROLLS)
    else return creature
    return undefined
  }

  didClickPt(): void {
    const { type } = this
    const creature = this.roller(type === NORMAL ? boardOf(type).rolls : undefined)
    if (creature && affords(priceOfRoll(type)))
      this.rolling.ask(Proto_MAP.Training.MsgTrainingDiceReq, { uid: creature.uid, type })
  }

  didClickDesignTrain(): void {
    const { type } = this
    const creature = this.roller(boardOf(type).chosenRolls)
    if (creature) zqx.CodeBase.openDesignatedUI(Way.goldenDie, { type, uid: creature.uid })
  }

  /** An answer that can't be walked, being doubled or meant for the other board, still shows in the panel. */
  private _playDiceAni({ type, log }: Training.MsgTrainingDiceRsp): void {
    const golden = this.dicNum
    this.dicNum = false
    if (this.playing !== undefined || type !== this.type || !log) return this.redraw()
    this.playing = this.board.createNum
    this.board.play(log.diceNum, golden, (index) => this._finshFun(index, log.uid))
  }

  private _finshFun(index: number, uid: number): void {
    const { board, type } = this
    const ElvesName = factsOf(zqx.CodeBase.getElvesInfoByUid(uid))?.name ?? ''
    const landing = { index, createNum: board.createNum, ElvesName, uid, type, figure: board.trainer.node }
    const onCell = board.hasCell(index)
    zqx.NewStore.triggerDesignListener('training_playAni', landing)
    board._updateRoute(type)
    this.trainees._updateTeam()
    if (type === NORMAL || !onCell) this.playing = undefined
  }

  /** A landing ends only the lock of its own roll. */
  private _updateClickState(news: Events['training_update']): void {
    if ('sent' in news) this.dicNum = !!news.sent && !!this.rolling.guard(news.sent)
    else if (news.createNum === this.playing) this.playing = undefined
    if (!this.playTou) this.trainees._updateTeam()
  }

  didClickCj(): void {
    this.showBoard(NORMAL)
  }

  didClickGj(): void {
    if (isAdvancedOpen()) this.showBoard(ADVANCED)
    else if (!this.playTou) refuse(RANK_TOO_LOW)
  }

  didClickCheckLog(): void {
    zqx.CodeBase.openDesignatedUI(Way.log)
  }

  didClickTreat(): void {
    zqx.CodeBase.openDesignatedUI(Way.treatment)
  }

  didClickOpenItem(): void {
    openRules(RULES_TITLE, RULES_TEXT, { title: RULES })
  }

  clickAddDiamond(): void {
    openRecharge()
  }

  clickAddGold(): void {
    openShop()
  }
}
