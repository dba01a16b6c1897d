import { BaseComponent } from '../../core/component/base_component'
import { RankList, TimeLeft } from '../../core/kit'
import { rowsOfKind } from '../../mgrs/code_base/activity_rows'
import { isMe } from '../../mgrs/code_base/role'
import { text } from '../../mgrs/code_base/say'
import { type Activity, Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { openItem } from '../common/open_ways'
import { BOUNTY, bountyData, bountyEnd, OVER, showDates } from './bounty'

export const layout = (
  <node width={624} height={800}>
    <TimeLeft name="dates" bare="page" centerX={0} top={-6} />
    <TimeLeft name="time" bare="page" centerX={0} top={32} />
    <RankList name="ranking" own row="offerBoss_bossRank_item_unit" width={624} top={84} bottom={0} />
  </node>
)

const PLACES = 10
const RANK_ROWS = 1
const [POINTS, MY_POINTS, MY_RANK] = [1002613, 1003081, 1002607]
const [NONE, UNRANKED, TIME_LEFT] = [1002788, 1002048, 1002362]

/** The ten trainers with the most points. */
export class offerBoss_bossRank_unit extends BaseComponent {
  private ranked: Activity.ActBountyRank[] = []

  override initWidget(): void {
    showDates(this.part('dates', TimeLeft))
    const { getSecondToByTimeString: format } = zqx.CodeBase
    this.part('time', TimeLeft).until(bountyEnd(), { text: TIME_LEFT, format, over: OVER })
    this.addStateLister(({ rank }) => {
      this.ranked = rank.slice(0, PLACES)
    }, 'MsgActBountyBossRankRsp')
    this.follow(this.draw, 'MsgActBountyBossRankRsp')
  }

  updateShow(): void {
    zqx.Net.request(Proto_MAP.Activity.MsgActBountyBossRankReq)
  }

  private draw(): void {
    const { ranked } = this
    const own = ranked.find(({ roleId }) => isMe(roleId)) ?? bountyData().data
    const prizes = rowsOfKind(BOUNTY, RANK_ROWS)
    this.part('ranking', RankList).show(ranked, {
      places: PLACES,
      label: text(POINTS, '').trimEnd(),
      value: ({ score }) => score || text(NONE),
      vacant: { name: `--${text(NONE)}--`, value: text(NONE) },
      rewards: (place) => prizes.find(({ key }) => key === place)?.reward,
      look: openItem,
      own: {
        name: text(MY_POINTS, own?.score ?? 0),
        value: '',
        text: MY_RANK,
        unranked: text(MY_RANK, text(UNRANKED)),
      },
    })
  }
}
