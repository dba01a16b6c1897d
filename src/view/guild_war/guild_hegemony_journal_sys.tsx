/*
 * Shows the war's log under two tabs. The log is requested once when the view opens and kept, so
 * that changing tabs only filters it again and asks the server nothing. Both the answer and a
 * chosen tab end in draw.
 */
import { Choice } from '../../core/component/choice'
import { List, Pop, Txt } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { type AlliFight, Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { guild_hegemony_journal_unit } from './guild_hegemony_journal_unit'
import { guild_hegemony_rank_btn_unit, tabsNamed, WarTabs } from './guild_hegemony_rank_btn_unit'
import { CHALLENGES_LEFT, challengesLeft } from './war'

export const layout = (
  <Pop title={1003662} width={688} gap={14}>
    <WarTabs />
    <List
      name="log"
      cell="guild_hegemony_journal_unit"
      gap={8}
      width={608}
      height={680}
      empty={['还没有人出战', 'No blow has been struck yet', '아직 전투가 없습니다']}
      emptyIcon="icon-battle"
    />
    <Txt name="txtLeft" as="label" />
  </Pop>
)

/**
 * The order gives the tabs their indexes: 0 is the whole log, 1 the own guild's attacks.
 */
const TABS = [1003662, 1003710]
const ALL = 0

/** What has happened in the war: all of it, or the own guild's attacks. */
export class guild_hegemony_journal_sys extends view_base {
  private readonly tabs = new Choice(this.list('tabs', guild_hegemony_rank_btn_unit), {
    chosen: () => this.draw(),
  })
  /**
   * Empty until the answer arrives, so draw can run before that and shows an empty list.
   */
  private log: AlliFight.AlliFightLog[] = []

  override initWidget(): void {
    this.tabs.show(tabsNamed(TABS))
    this.tabs.mark(ALL)
    this.follow(() => this.write('txtLeft', text(CHALLENGES_LEFT, challengesLeft())))
    this.addStateLister(({ log }) => {
      this.log = log
      this.draw()
    }, 'MsgGetAlliFightLogRsp')
    zqx.Net.request(Proto_MAP.AlliFight.MsgGetAlliFightLogReq)
  }

  private draw(): void {
    // With selfLog values 1, 0, 1 the first tab shows three entries and the second two.
    const entries = this.log.filter(({ selfLog }) => this.tabs.index === ALL || selfLog === 1)
    this.list('log', guild_hegemony_journal_unit).showItem(
      entries.map((cfg) => ({ cfg })),
      0,
    )
  }
}
