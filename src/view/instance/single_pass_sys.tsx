/*
 * Lists the instances of the singleInstance table under a banner with the uses left. Each row gets
 * its config and two callbacks, so a cell checks its own conditions and Runs sends the requests.
 * Opening the view also asks for the passed list, on which the cells base their sweep button and
 * their check of an earlier instance.
 */
import { lasting } from '../../core/component/grant'
import { Banner, CountLine, FullView, List } from '../../core/kit'
import { Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { Runs } from './runs'
import { RUNS, single_pass_unit } from './single_pass_unit'

const TODAY = 1002669

export const layout = (
  <FullView title={['迷雾小径', 'Misty trails', '안개 오솔길']}>
    <Banner
      top={0}
      wash="wind"
      hero="fox"
      things={['key-2', 'chest-5']}
      title={['走进迷雾', 'Into the mist', '안개 속으로']}
      line={[
        '找到钥匙和宝箱，击败尽头的首领。',
        'Find keys and chests, then beat the boss at the end.',
        '열쇠와 상자를 찾고 끝의 보스를 쓰러뜨리세요.',
      ]}
    >
      <CountLine name="count" text={TODAY} total left={26} top={186} />
    </Banner>
    <List name="instances" cell="single_pass_unit" left={0} right={0} top={276} bottom={0} gap={8} />
  </FullView>
)

/** The instances that a trainer walks alone. */
export class single_pass_sys extends view_base {
  private readonly runs = lasting(Runs)

  override initWidget(): void {
    this.part('count', CountLine).show(RUNS, () => this.didClickAddCount())
    this.follow(this.draw)
    zqx.Net.request(Proto_MAP.SinglePass.MsgPassedListReq)
  }

  didClickAddCount(): void {
    zqx.ViewMgr.showUI('common_count_sys', null, 0, { id: RUNS })
  }

  private draw(): void {
    // Both closures lead to the same Runs for every cell, so a request from one row holds back
    // taps on the others until it is settled.
    const enter = (passId: number) => this.runs.enter(passId)
    const sweep = (passId: number) => this.runs.sweep(passId)
    const rows = Object.values(Config('singleInstance') ?? {})
    this.list('instances', single_pass_unit).showItem(rows.map((cfg) => ({ cfg, enter, sweep })))
  }
}
