import { Pending } from '../../core/component/pending'
import { CostBtn, Landscape, Piece, Rewards, Rich, signs, Txt } from '../../core/kit'
import { DIAMONDS, globals } from '../../global'
import { getItemDataAtStr } from '../../mgrs/code_base/rewards'
import { tell, text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { Contender } from './contender'
import {
  contest,
  divisionAt,
  divisionName,
  FINALS,
  finalistsOf,
  finalsRecordsOf,
  hasFinalists,
  isOwn,
  NO_BRACKET,
  nearestDivision,
  ownDivision,
  prizesOf,
} from './contest'
import { DropDown, DropDownPanel } from './drop_down'
import { DECIDED, finalsLevel, MATCH_TITLES, pairOf } from './finals'
import { countdownsRun, isStageOn } from './schedule'

const [VENUE, OWN_GUESS, NO_GUESS] = [1003765, 1003762, 1003763]
const [STAGE_ON, GUESSED, NOT_FOR_FINALISTS] = [1003868, 1003761, 1003869]

const SIDES = [
  { name: 'Red', kind: 'red', x: -170, text: ['红方胜', 'Red wins', '레드 승'], guessed: 1003759 },
  { name: 'Blue', kind: 'blue', x: 170, text: ['蓝方胜', 'Blue wins', '블루 승'], guessed: 1003760 },
] as const

const line = { left: 24, right: 240, height: 34, valign: 'center', overflow: 'shrink' } as const

export const layout = (
  <node cover>
    <Landscape name="venue" land="arena" left={0} right={0} top={76} bottom={196}>
      <node name="ndMatch" cover>
        {SIDES.map(({ name, kind, x, text }) => (
          <column centerX={x} centerY={-8} gap={8}>
            <Contender name={`nd${name}`} size={270} />
            <CostBtn name={`btn${name}`} kind={kind} text={text} width={304} />
          </column>
        ))}
        <Txt text={signs('VS')} as="result" size={68} role="stressed" dark centerX={0} centerY={90} />
      </node>
      <Txt name="txtNone" text={NO_BRACKET} as="rowTitle" dark />
    </Landscape>
    <Piece is="card" left={0} right={0} bottom={0} height={188}>
      <Txt name="txtVenue" as="rowTitle" {...line} top={20} />
      <Rich name="txtEffect" as="note" role="note" left={24} top={60} maxWidth={420} />
      <Txt name="txtChoice" as="label" role="stressed" {...line} bottom={26} />
      <Piece is="inset" width={208} height={148} right={18} top={18}>
        <Txt text={['猜中奖励', 'If you’re right', '적중 보상']} as="note" centerX={0} top={10} />
        <Rewards name="prize" size={76} most={188} centerX={0} bottom={16} />
      </Piece>
    </Piece>
    <Txt name="txtDivision" as="tab" dark right={8} top={12} />
    <DropDown left={0} top={0} />
  </node>
)

/** A match of the coming finals stage, whose winner the spectators may guess. */
export class union_jy_zdxq_unit extends DropDownPanel {
  private readonly guessing = new Pending(this)
  private match = 0

  private get division(): number {
    return this.additional.jy_selectClass
  }

  private get level(): number {
    return finalsLevel(finalsRecordsOf(this.division))
  }

  private get pair() {
    return pairOf(finalistsOf(this.division), finalsRecordsOf(this.division), this.match)
  }

  private get terms() {
    return prizesOf(FINALS, ownDivision()).find(({ rank }) => rank === this.level)
  }

  /** Some tables name only the count. */
  private get price() {
    return { id: DIAMONDS, count: getItemDataAtStr(this.terms?.guesscost, false)[0]?.rawCount ?? 0 }
  }

  /** The side that the player has backed in this match. */
  private get guessed() {
    const sides = this.pair?.map(({ roleId }) => roleId) ?? []
    const backed = contest().guessList?.find((roleId) => sides.includes(roleId))
    return backed ? SIDES[sides.indexOf(backed)] : undefined
  }

  override initWidget(): void {
    zqx.NewStore.triggerDesignListener('union_jy_selectClass', { type: nearestDivision(hasFinalists) })
    this.addStateLister(() => this.node.active && this.updateShow(), 'MsgContestDataRsp')
    this.addStateLister(() => this.showGuess(), 'MsgContestGuessRsp')
    this.schedule(() => {
      if (this.level === DECIDED && countdownsRun())
        zqx.NewStore.triggerDesignListener('union_btnTitle', { index: 0 })
    }, 1)
    this.updateShow()
  }

  override updateShow(): void {
    this.clickSelectType(0)
  }

  clickSelectType(match: number): void {
    this.match = match
    const { pair } = this
    this.showOptions(MATCH_TITLES[this.level]?.map((title) => text(title)) ?? [], match)
    this.write('txtDivision', divisionName(this.division))
    this.shown('ndMatch', !!pair)
    this.shown('txtNone', !pair)
    for (const [side, { name }] of SIDES.entries()) this.part(`nd${name}`, Contender).show(pair?.[side])
    const { price } = this
    const [red, blue] = [() => this.clickRedWin(), () => this.clickBlueWin()]
    this.part('btnRed', CostBtn).show(price, red, red)
    this.part('btnBlue', CostBtn).show(price, blue, blue)
    this.part('prize', Rewards).show(pair && this.terms?.guessreward)
    this.showVenue(pair && divisionAt(this.division)?.elite?.buffList[match])
    this.showGuess()
  }

  clickRedWin(): void {
    this.guess(0)
  }

  clickBlueWin(): void {
    this.guess(1)
  }

  private guess(side: 0 | 1): void {
    const backed = this.pair?.[side]
    if (!backed || !this.terms) tell(NO_BRACKET)
    else if (isStageOn()) tell(STAGE_ON)
    else if (this.guessed) tell(GUESSED)
    else if (finalistsOf(this.division).some(isOwn)) tell(NOT_FOR_FINALISTS)
    else if (zqx.CodeBase.itemEnough({ ...this.price, showpop: true }))
      this.guessing.ask(Proto_MAP.Contest.MsgContestGuessReq, { guessId: backed.roleId })
  }

  private showVenue(effect = 0): void {
    const { getConfigRealStr } = zqx.CodeBase
    const row = Config('cardcharacter')?.[effect]
    this.write('txtVenue', row && text(VENUE, getConfigRealStr(row, 'name')))
    this.write('txtEffect', row && getConfigRealStr(row, 'des'))
    if (row) this.part('venue', Landscape).showLand(`${globals.ResNetPath}other/${row.icon}`)
  }

  private showGuess(): void {
    const { guessed } = this
    for (const { name, kind } of SIDES) this.part(`btn${name}`, CostBtn).face.show(guessed ? 'grey' : kind)
    this.write('txtChoice', this.pair && `${text(OWN_GUESS)}${text(guessed?.guessed ?? NO_GUESS)}`)
  }
}
