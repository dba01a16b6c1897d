import type { NodeRecord } from '#engine'
import { Banner, type BannerProps, type Ranked, RankList, type RankRules, TimeLeft } from '../../core/kit'
import { isMe } from '../../mgrs/code_base/role'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { lookAtReward } from '../item/activity_item'
import { view_base } from '../view_base'
import { STANDING, StandingBar } from './standing_bar'

interface RankingLayoutProps extends Pick<BannerProps, 'wash' | 'hero' | 'things' | 'title' | 'line'> {
  /** Has a `StandingBar`, with the dates at its end. */
  standing?: boolean
}

/** The layout of a `RankingPage`. */
export function RankingLayout({ standing, ...look }: RankingLayoutProps): NodeRecord {
  return (
    <node left={0} right={0} top={0} bottom={0}>
      <Banner name="banner" {...look} top={0}>
        <TimeLeft name="time" left={30} bottom={26} />
      </Banner>
      {standing && (
        <StandingBar name="standing">
          <TimeLeft name="dates" bare="dark" right={24} centerY={1} scale={0.9} />
        </StandingBar>
      )}
      <RankList name="ranking" left={0} right={0} top={274 + (standing ? STANDING : 0)} bottom={0} />
    </node>
  )
}

/** When an activity's open window or its show window begins and ends. */
export function windowOf(actId: number, kind: 'Open' | 'Show'): [start: number, end: number] {
  const model = zqx.DataMgr.getDataInst('Active')
  return [model[`getActivity${kind}TimeStart`](actId), model[`getActivity${kind}TimeEnded`](actId)]
}

export const storedRanking = (type: number) => zqx.NewStore.getData('rankInfo')[type] ?? []

export const askRanking = (type: number) => zqx.Net.request(Proto_MAP.RankList.MsgGetRankListReq, { type })

/** A contest among the events: who has which place, and what it earns. The server hands the rewards out. */
export abstract class RankingPage extends view_base {
  protected readonly time = this.part('time', TimeLeft)

  /** With `profiles` a tap on a place opens its trainer's profile. */
  protected showPlaces<Entry extends Ranked>(
    list: readonly (Entry | undefined)[],
    rules: RankRules<Entry>,
    profiles = false,
  ): void {
    // A place leads to the profile of whoever has a `roleId`.
    const entries = list.map(
      (entry) => entry && { ...entry, own: isMe(entry.roleId), roleId: profiles ? entry.roleId : 0 },
    )
    this.part('ranking', RankList).show(entries, { look: lookAtReward, ...rules, isOwn: ({ own }) => own })
  }
}
