import { caveData } from '../../mgrs/code_base/cave'
import { usesLeft } from '../../mgrs/code_base/counts'
import { hasGuild } from '../../mgrs/code_base/guild'
import { roleData } from '../../mgrs/code_base/role'
import { buttonOpen, claimable } from '../../mgrs/redpoint_mgr/forms'
import type { RedPoints } from '../../mgrs/redpoint_mgr/predicates'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { copyTypes, isWorthIt } from './copy_types'
import { Button } from './mode_card'

const [TRAVEL, DAILY_COPIES, CAVE] = [1042, 1054, 1082]
const TRAVEL_ROW = 5
const JOURNEYS = 22

function mayTravel(): boolean {
  const button = Config('buttonsort')?.[Config('adventure')?.[TRAVEL_ROW]?.buttonsortID ?? 0]
  return buttonOpen(TRAVEL)() && (roleData().lv ?? 0) >= Number(button?.key?.[0] ?? 0)
}

/** Those of the hub's cards. */
export const redPoints: RedPoints = {
  getDailycopyRed: () => buttonOpen(DAILY_COPIES)() && copyTypes().some(isWorthIt),
  getCaveBattleRed: () => buttonOpen(CAVE)() && (caveData()?.count ?? 0) > 0,
  getEvlesTravelRed: () => mayTravel() && usesLeft(JOURNEYS) > 0,
  getGuildCopyPoint: () =>
    buttonOpen(Button.guildDungeon)() && hasGuild() && (zqx.NewStore.getData('AlliAreaData').battle ?? 0) > 0,
  getBossCrossServerRedPoint: claimable(
    'CrossBossData',
    ({ count, countRwd }) => (count === 0 ? [] : countRwd),
    {
      gate: buttonOpen(Button.crossServerBoss),
    },
  ),
}
