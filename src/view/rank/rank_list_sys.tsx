/*
 * Shows one ranking list at a time and keeps the lists it has received in `lists` until the
 * refresh countdown ends. A tapped tab first goes through `_clickBtn`, which lets the choice pass
 * if the list is kept, and otherwise asks the server and holds the choice back. The answer reaches
 * `takeList`, which stores the list and makes the same choice again, so that `_rankScroFunc` can
 * draw it. `wanted` carries the tapped ranking across that gap.
 */
import { Choice } from '../../core/component/choice'
import { Pending } from '../../core/component/pending'
import { type Caption, Footer, FullView, OWN_PLACE, RankList, TimeLeft } from '../../core/kit'
import { isMe } from '../../mgrs/code_base/role'
import { refuse } from '../../mgrs/code_base/say'
import { Proto_MAP, type RankList as Ranks } from '../../protocol'
import { configNumber } from '../../tables/config_value'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { rank_btn_unit } from './rank_btn_unit'
import { RANKINGS, type Ranking, valueText } from './rankings'

const FOOTER = 138
/** The bar under the own place. */
const OWN = OWN_PLACE + 36

export const layout = (
  <FullView
    title={['排行榜', 'Rankings', '랭킹']}
    fields={{ closeUIBase: true }}
    beside={
      <Footer>
        <row centerX={0} bottom={0}>
          {RANKINGS.map((_, tab) => (
            <prefab is="rank_btn_unit" name={`tab${tab}`} />
          ))}
        </row>
      </Footer>
    }
  >
    <Footer left={-16} right={-16} bottom={FOOTER - 16} height={OWN} />
    <RankList
      name="ranks"
      podium
      own
      row="rank_list_unit"
      step="rank_list_role_unit"
      left={0}
      right={0}
      top={0}
      bottom={FOOTER - 12}
    />
    <TimeLeft name="refresh" left={26} top={14} />
  </FullView>
)

const SHOWN = 10309
const PERIOD = 10310

const UNRANKED = 1002048
const PLACE = 1002257
const YOURSELF = 1003851
const REFRESH: Caption = ['距离刷新', 'Refreshes in', '새로고침까지']

/** The server's ranking lists: the first three on a podium, and the player's own place. */
export class rank_list_sys extends view_base {
  private readonly tabs = new Choice(
    RANKINGS.map((_, tab) => this.part(`tab${tab}`, rank_btn_unit)),
    {
      may: (ranking) => this._clickBtn(ranking),
      chosen: (ranking) => this._rankScroFunc(ranking),
      repeats: true,
    },
  )
  private readonly opening = new Pending(this).shownAt(this.node)
  /** The one tapped last; its tab is lit when its list is there. */
  private wanted = RANKINGS[0]!
  /** By type, until the next refresh. */
  private readonly lists = new Map<number, readonly Ranks.RankData[]>()
  /** Since when the server counts the refresh periods. */
  private openServTime: number | undefined

  override initWidget(): void {
    this.addStateLister(({ openServTime }) => {
      this.openServTime = openServTime
      // Before a list is chosen there is nothing to count for; `_rankScroFunc` starts the
      // countdown itself when it draws one.
      if (this.tabs.entry) this.countDown()
    }, 'MsgRefreshRankListRsp')
    this.addStateLister(() => this.takeList(), 'MsgGetRankListRsp')
    // After a lost connection an unanswered request is sent again, because its list is still
    // missing from `lists`.
    this.addStateLister(() => this.showWanted(), 'NetReconnected')
    zqx.Net.request(Proto_MAP.RankList.MsgRefreshRankListReq, {})
    this.tabs.show(RANKINGS)
    this.showWanted()
  }

  private showWanted(): void {
    // `indexOf` compares by identity, so `wanted` has to be an entry of `RANKINGS` itself and not
    // a copy.
    this.tabs.choose(RANKINGS.indexOf(this.wanted))
  }

  /** False while the list has to be asked for. */
  private _clickBtn(ranking: Ranking): boolean {
    this.wanted = ranking
    const { type } = ranking
    if (this.lists.has(type)) return true
    this.opening.send(Proto_MAP.RankList.MsgGetRankListReq, { type })
    return false
  }

  /** An answer may have been asked for by a tab that was left meanwhile. */
  private takeList(): void {
    const { type } = this.wanted
    const list = zqx.NewStore.getData('rankInfo')[type]
    // Nothing is stored for the wanted type yet, so its own answer is still awaited.
    if (!list) return
    // Has to come before `showWanted`, as `_clickBtn` looks here and would otherwise send the
    // request again.
    this.lists.set(type, list)
    this.showWanted()
  }

  private _rankScroFunc(ranking: Ranking): void {
    this.countDown()
    const list = this.lists.get(ranking.type) ?? []
    this.part('ranks', RankList).show(list.slice(0, configNumber(SHOWN)), {
      value: ({ rankValue }) => valueText(ranking, rankValue[0]),
      // A ranking of creatures without a species gives 0, while undefined says that the trainer is
      // ranked.
      species: ({ rankValue }) => (ranking.creatures ? (rankValue[1] ?? 0) : undefined),
      tap: (entry) => this.clickFriendHeadBtn(entry),
      own: { value: valueText(ranking, ranking.own()), text: PLACE, unranked: UNRANKED },
    })
  }

  private clickFriendHeadBtn({ roleId }: Ranks.RankData): void {
    if (isMe(roleId)) refuse(YOURSELF)
    else zqx.CodeBase.reqRoleInfo(roleId)
  }

  // The next refresh

  private countDown(): void {
    const period = configNumber(PERIOD)
    // Without the server's starting time, or with a period of 0, the remainder below would be NaN.
    if (this.openServTime === undefined || period <= 0) return
    const now = zqx.CodeBase.getServTime()
    // The end of the running period: with a start of 130, a period of 300 and now at 1000, 870 %
    // 300 is 270, so it ends at 1030. Exactly on a boundary a full period lies ahead.
    this.part('refresh', TimeLeft).until(now + period - ((now - this.openServTime) % period), {
      text: REFRESH,
      format: zqx.CodeBase.getTimeDownStrAtSecond,
      onEnd: () => this._setData(),
    })
  }

  /** All lists are new now. */
  private _setData(): void {
    // Cleared first, so that `showWanted` finds no list and asks for a new one.
    this.lists.clear()
    this.countDown()
    this.showWanted()
  }
}
