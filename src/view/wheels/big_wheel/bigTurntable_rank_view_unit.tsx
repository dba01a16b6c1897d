import { Banner, RankList, TimeLeft } from '../../../core/kit'
import { text } from '../../../mgrs/code_base/say'
import { askRanking, windowOf } from '../../activity'
import { type DrawContest, DrawRanking, rewardsOfPlaces } from '../../draws'
import { BIG_WHEEL, COUNTDOWN, PRICE_ROW, PRIZE_ROW, WARE_ROW } from './big_wheel'

export const layout = (
  <node width={688} height={1016}>
    <Banner
      wash="night"
      hero="bear"
      things={['wheel-0', 'crown']}
      title={['转盘之王', 'Top spinners', '룰렛의 왕']}
      top={0}
    >
      <TimeLeft name="dates" bare="dark" left={30} top={104} />
      <TimeLeft name="time" left={30} bottom={26} />
    </Banner>
    <RankList
      name="ranking"
      row="bigTurntable_rank_view_item_unit"
      own
      left={0}
      right={0}
      top={274}
      bottom={0}
    />
  </node>
)

const RANKING = 136
const OTHER_ROWS = [PRIZE_ROW, PRICE_ROW, WARE_ROW]
const [SPENT, RANKED, NOBODY, NOTHING] = [1001111, 1003838, 1002337, 1002788]

/** Who has spent most on the big wheel, and what the places earn. */
export class bigTurntable_rank_view_unit extends DrawRanking {
  protected override readonly asks = false

  /** Runs each time the tab is shown. */
  override initData(): void {
    const [start, end] = windowOf(BIG_WHEEL, 'Show')
    this.part('dates', TimeLeft).dates(start, end)
    this.part('time', TimeLeft).until(end, COUNTDOWN)
    askRanking(RANKING)
  }

  protected contest(): DrawContest {
    return {
      type: RANKING,
      label: SPENT,
      rewards: rewardsOfPlaces(BIG_WHEEL, ({ cond }) => OTHER_ROWS.includes(Number(cond[0]))),
      vacant: { name: NOBODY, value: text(NOTHING), head: 1 },
      own: { text: RANKED },
    }
  }
}
