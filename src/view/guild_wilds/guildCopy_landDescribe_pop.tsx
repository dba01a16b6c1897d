import { List, Pop, Txt } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { type BossEntry, guildCopy_landDescribe_unit, recordOf } from './guildCopy_landDescribe_unit'
import { areaName, Fight, forgetNewBosses, Way, wilds } from './wilds'

export const layout = (
  <Pop width={688} gap={12}>
    <node width={608} height={32}>
      <Txt name="txtFights" as="label" left={6} />
      <Txt name="txtWarmUps" as="label" right={6} />
    </node>
    <List name="bosses" cell="guildCopy_landDescribe_unit" gap={8} width={608} height={300} maxLength={820} />
  </Pop>
)

const [FIGHTS, WARM_UPS] = [1002939, 1002940]
const DAILY_REFRESH = 18
const DAY = 86_400
/** Behind those of a real fight the list waits, so that the player sees the next boss appear. */
const FIGHT_VIEWS = ['main_battle_sys', 'guildCopy_battleResult_pop'] as const

/** The living first, then those to come, then the fallen. */
function groupOf(entry: BossEntry): number {
  const boss = recordOf(entry)
  return !boss ? 1 : boss.hp > 0 ? 0 : 2
}

/** An open area of the wilds: its bosses, and the fights that are left today. */
export class guildCopy_landDescribe_pop extends view_base {
  private areaId = 0

  override initData({ id }: { id: number }): void {
    this.areaId = id
  }

  override initWidget(): void {
    forgetNewBosses()
    this.write('txtTitle', areaName(Config('alliancearea')?.[this.areaId]))
    this.follow(this.showCounts)
    this.nowAndAt(this.showBosses, 'close_settlementView', 'MsgAlliAreaDataRsp')
    let before = wilds().list
    this.addStateLister(() => {
      before = wilds().list
    }, 'MsgAlliAreaBattleRsp')
    this.addStateLister((outcome) => {
      if (typeof outcome !== 'object') return
      zqx.CodeBase.openDesignatedUI(Way.result, { ...outcome })
      // The same news once more would take a new boss for an old one, and nobody would greet it.
      if (wilds().list === before) zqx.Net.request(Proto_MAP.AlliArea.MsgAlliAreaDataReq)
    }, 'closeGameOver')
    this.closeAtRefresh()
  }

  private showCounts(): void {
    const { battle = 0, simulate = 0 } = wilds()
    this.write('txtFights', text(FIGHTS) + battle)
    this.write('txtWarmUps', text(WARM_UPS) + simulate)
  }

  private showBosses(): void {
    const { list, newOpenBoss, type } = wilds()
    if (type === Fight.real && FIGHT_VIEWS.some((view) => zqx.ViewMgr.isUIShow(view))) return
    const { areaId } = this
    const bossList = list?.find(({ id }) => id === areaId)?.boss ?? []
    const chain = Config('alliancearea')?.[areaId]?.boss ?? []
    const entries = chain.map((bossId, at) => ({ areaId, bossId, bossList, idx: at + 1 }))
    this.list('bosses', guildCopy_landDescribe_unit).showItem(
      entries.sort((a, b) => groupOf(a) - groupOf(b)),
      newOpenBoss?.length ? 0 : undefined,
    )
  }

  private closeAtRefresh(): void {
    const second = Config('refreshlist')?.[DAILY_REFRESH]?.time[0]
    if (second === undefined) return
    const { curSecondToTimestamp, getPreSeconds } = zqx.CodeBase
    this.setDownTimestamp(curSecondToTimestamp(second > getPreSeconds() ? second : second + DAY))
  }

  override timeEnd(): void {
    this.close()
  }
}
