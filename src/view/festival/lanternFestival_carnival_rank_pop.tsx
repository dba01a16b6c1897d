/*
 * Supplies the carnival's ranking to the shared ranking window. The contest method joins the
 * stored ranking with the reward rows and gives the window functions for place, reward, points and
 * taps. The player's own line takes its points from the role data and its place from the list.
 */
import { isMe, roleData } from '../../mgrs/code_base/role'
import { refuse, text } from '../../mgrs/code_base/say'
import { Proto_MAP, type RankList } from '../../protocol'
import { zqx } from '../../zqx'
import { storedRanking } from '../activity'
import { type DrawContest, DrawRanking, DrawRankingPop } from '../draws'
import { nextProfile } from '../friend'
import { RANKING, rankRows } from './carnival'
import { termOf } from './festivals'

export const layout = <DrawRankingPop row="lanternFestival_carnival_rank_unit" />

const [MY_POINTS, POINTS] = [1003081, 1002613]
const [RANK, UNRANKED] = [1002607, 1002656]
const NOBODY = 1002788
const THATS_YOU = 1003851

/**
 * A tap on oneself is refused with a message. For others, the duel flag is set before the request
 * goes out, so that it is already in place when the answer arrives.
 */
function showProfile({ roleId }: RankList.RankData): void {
  if (isMe(roleId)) return refuse(THATS_YOU)
  nextProfile.duel = true
  zqx.Net.request(Proto_MAP.OtherPeople.MsgOtherPeopleDataReq, { roleId })
}

/** Who has the most carnival points, and what their places earn. */
export class lanternFestival_carnival_rank_pop extends DrawRanking {
  protected override readonly asks = false

  /**
   * The player's own place is the index in the list plus 1, so someone not on it gets 0.
   */
  protected contest(): DrawContest {
    const { yuanxiaopoint = 0 } = roleData()
    const [list, rows] = [storedRanking(RANKING), rankRows()]
    return {
      type: RANKING,
      // The row at the entry's index names the place, and without one the index plus 1 does: a
      // third entry with no row is placed 3. Entries are found by identity, so they must come from
      // this same list.
      place: (entry) => termOf(rows[list.indexOf(entry)], 1) || list.indexOf(entry) + 1,
      rewards: (place) => rows.find((row) => termOf(row, 1) === place)?.reward,
      value: ({ rankValue: [points = 0] }) => text(POINTS, points),
      vacant: { name: NOBODY, value: text(POINTS, 0) },
      tap: showProfile,
      own: {
        name: text(MY_POINTS, yuanxiaopoint),
        place: list.findIndex(({ roleId }) => isMe(roleId)) + 1,
        text: RANK,
        unranked: text(RANK, text(UNRANKED)),
        value: '',
      },
    }
  }
}
