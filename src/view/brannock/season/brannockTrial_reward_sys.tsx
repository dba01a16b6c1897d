/*
 * Lists the reward bands of the season and, below them, the player's own place, prize and claim
 * button. The opener supplies the first standing; after a claim or a data reply it is read afresh
 * from the stored record and drawn again. A reward left from the last season takes precedence over
 * the running one in all that draw shows.
 */
import { Pending } from '../../../core/component/pending'
import { ClaimBtn, ClaimStatus, List, Piece, Pop, Rewards, Txt } from '../../../core/kit'
import { text } from '../../../mgrs/code_base/say'
import { Proto_MAP } from '../../../protocol'
import { Config } from '../../../tables'
import { view_base } from '../../view_base'
import { ownStanding, type Standing } from '../trial'
import { brannockTrial_reward_pop_unit } from './brannockTrial_reward_pop_unit'

export const layout = (
  <Pop width={688} gap={14} title={['赛季奖励', 'Season rewards', '시즌 보상']}>
    <List name="bands" cell="brannockTrial_reward_pop_unit" width={620} height={664} gap={8} />
    <Piece is="row-on" width={620} height={168}>
      <row left={24} top={14} gap={12}>
        <Txt name="txtSeason" as="rowTitle" />
        <Txt name="txtPlace" as="number" role="stressed" />
      </row>
      <Rewards name="prize" size={84} exact left={22} right={210} bottom={22} />
      <Txt
        name="txtNoPrize"
        role="note"
        as="note"
        left={24}
        bottom={30}
        width={380}
        overflow="resizeHeight"
      />
      <ClaimBtn name="btnClaim" right={20} bottom={30} />
    </Piece>
  </Pop>
)

const [THIS_SEASON, LAST_SEASON, UNRANKED] = [1002984, 1003205, 1002048]
const [CLAIM, CLAIMED, TOO_EARLY] = [1002100, 1002101, 1002983]

/**
 * Both ends count: 4-10 covers places 4 to 10. A single number is its own end, so 5 covers place 5
 * alone.
 */
function holds(band: string, place: number): boolean {
  const [first = 0, last = first] = String(band).split('-').map(Number)
  return first <= place && place <= last
}

/** What the places earn, and the own reward: that of the last season first. */
export class brannockTrial_reward_sys extends view_base {
  private readonly claiming = new Pending(this)
  private readonly bands = Object.values(Config('brannockreward') ?? {})
  private standing!: Standing

  override initData(standing: Standing): void {
    this.standing = standing
  }

  override initWidget(): void {
    this.list('bands', brannockTrial_reward_pop_unit).showItem(this.bands)
    for (const name of ['MsgBrannocksGetRankRwdRsp', 'MsgBrannocksDataRsp'] as const)
      this.addStateLister(() => {
        this.standing = ownStanding()
        this.draw()
      }, name)
    this.draw()
  }

  /**
   * Nothing is drawn here; the server's reply triggers the listener, which does it.
   */
  didClickGetReward(): void {
    this.claiming.ask(Proto_MAP.Brannocks.MsgBrannocksGetRankRwdReq)
  }

  private draw(): void {
    const { status, rank = 0, lastRank, isCan } = this.standing
    // A lastRank of 0 still counts as owed: it shows the unranked text and matches a band of 0.
    // The default of -1 means nothing is owed.
    const isOwed = lastRank >= 0
    const place = isOwed ? lastRank : rank
    // Having earned a prize is separate from being able to claim it. With nothing owed and a
    // status of ready, the prize is already visible, but the button stays unreached until the
    // season is over.
    const earned = isOwed || status === ClaimStatus.ready
    const state = isOwed || isCan ? ClaimStatus.ready : ClaimStatus.unreached
    this.write('txtSeason', text(isOwed ? LAST_SEASON : THIS_SEASON))
    this.write('txtPlace', place > 0 ? place : text(UNRANKED))
    // Where bands overlap, the last match wins. With a lastRank of 5, a band of 4-10 supplies the
    // prize.
    this.part('prize', Rewards).show(
      earned ? this.bands.findLast((band) => holds(band.rank, place))?.reward : [],
    )
    this.write('txtNoPrize', status === ClaimStatus.unreached && !isOwed ? text(TOO_EARLY) : '')
    // The worked-out state applies to an earned prize; otherwise the server's status goes through
    // as it is, which is how a claimed reward shows as claimed.
    this.part('btnClaim', ClaimBtn).show({
      status: earned ? state : status,
      claim: () => this.didClickGetReward(),
      why: TOO_EARLY,
      texts: [CLAIM, CLAIM, CLAIMED],
    })
  }
}
