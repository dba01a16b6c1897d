import { Pending } from '../../core/component/pending'
import { AnimHolder, Btn, BtnFace, Landscape, Piece, Txt } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { Contender } from './contender'
import {
  contest,
  DIVISIONS,
  divisionAt,
  divisionName,
  hasContest,
  nextSync,
  PRELIMINARIES,
  placing,
  SYNC,
  SYNCED,
} from './contest'
import { Clock, FrontPanel, RulesBtn } from './panel'
import { Phase, SIGNING_UP } from './schedule'

const SIGN_UP_WAY = 265
const REWARDS_TAB = 3
const RAYS = 16010
const [PLACED, WINS] = [1003626, 1003828]
const [CLAIM, SEE_REWARDS, SIGN_UP] = [1002872, 1003630, 1003629]
const PHASE_TEXTS = [1003600, 1003756, 1003757]

const RESULTS = [
  { of: 'last', title: ['上届战绩', 'Last season', '지난 시즌'], icon: 'icon-event' },
  { of: 'past', title: ['历史最佳', 'All-time best', '역대 최고'], icon: 'icon-rank' },
] as const

const line = { left: 88, right: 10, height: 30, valign: 'center', overflow: 'shrink' } as const

export const layout = (
  <node cover>
    <Landscape land="arena" left={0} right={0} top={0} bottom={268}>
      <AnimHolder name="ndAnim" centerX={0} centerY={0} scale={1.6} />
      {DIVISIONS.map((at) => (
        <column centerX={(at - 1) * 222} centerY={at === 1 ? -24 : -40} gap={4}>
          <Contender name={`winner${at}`} size={216} />
          <Txt name={`txtDivision${at}`} as="tab" dark />
        </column>
      ))}
      <Clock left={24} top={24} />
      <RulesBtn right={12} top={8} />
    </Landscape>
    <Piece is="card" left={0} right={0} bottom={100} height={160}>
      {RESULTS.map(({ of, title, icon }, at) => (
        <Piece is="row" width={320} height={128} centerX={at ? 166 : -166} centerY={2}>
          <Piece is={icon} width={64} height={64} left={14} centerY={3} />
          <Txt text={title} as="label" role="stressed" {...line} top={14} />
          <Txt name={`${of}Placing`} as="note" {...line} top={46} />
          <Txt name={`${of}Count`} as="note" role="note" {...line} top={76} />
        </Piece>
      ))}
    </Piece>
    <row centerX={0} bottom={4} gap={24}>
      <Btn name="btnReward" label="txtReward" width={280} click="clickReward">
        <Piece name="spWaiting" is="dot" right={-4} top={-8} />
      </Btn>
      <Btn name="btnSignUp" kind="gold" label="txtSignUp" width={320} click="clickBMCS" />
    </row>
  </node>
)

/** The league's front page: who won the preliminaries, how the player has fared, and the way to sign up. */
export class union_hs_shxx_unit extends FrontPanel {
  private readonly phase = new Phase()
  private readonly claiming = new Pending(this)

  override initWidget(): void {
    super.initWidget()
    for (const at of DIVISIONS) {
      this.part(`winner${at}`, Contender).onTap(() => this.clickFriendHeadBtn(at))
      this.write(`txtDivision${at}`, divisionName(at))
    }
    this.part('ndAnim', AnimHolder).play(RAYS, 0)
    this.addStateLister(() => this.showReward(), 'MsgContestGetRewardRsp')
    this.addStateLister(this.tick, 'MsgContestSignUpRsp')
    this.schedule(this.tick, 1)
  }

  protected override hearContest(): void {
    if (!this.heads.holds) super.hearContest()
  }

  override updateShow(): void {
    for (const { of } of RESULTS) {
      const { stage, count = 0 } = contest()[of] ?? {}
      this.write(`${of}Placing`, text(PLACED, placing(stage)))
      this.write(`${of}Count`, text(WINS, count))
    }
    for (const at of DIVISIONS) this.part(`winner${at}`, Contender).show(divisionAt(at)?.nomal?.first)
    this.showReward()
    this.tick()
  }

  clickFriendHeadBtn(division: number): void {
    this.heads.openProfile(divisionAt(division)?.nomal?.first)
  }

  clickBMCS(): void {
    if (hasContest()) zqx.CodeBase.openDesignatedUI(SIGN_UP_WAY)
  }

  clickReward(): void {
    if (!hasContest()) return
    if (contest().hasRwd) this.claiming.ask(Proto_MAP.Contest.MsgContestGetRewardReq, { type: PRELIMINARIES })
    else zqx.NewStore.triggerDesignListener('union_btnTitle', { index: REWARDS_TAB })
  }

  private showReward(): void {
    const waits = !!contest().hasRwd
    this.part('btnReward', BtnFace).show('blue', waits ? CLAIM : SEE_REWARDS)
    this.shown('spWaiting', waits)
  }

  private readonly tick = (): void => {
    const { id, left } = this.phase.read()
    const rests = id === SIGNING_UP && zqx.CodeBase.getServTime() <= nextSync(PRELIMINARIES)
    this.part('btnSignUp', BtnFace).show('gold', contest().signUp ? (rests ? SYNCED : SYNC) : SIGN_UP)
    this.showClock(left ? text(PHASE_TEXTS[id - 1]!, zqx.CodeBase.getTimeToChinese(left)) : '')
  }
}
