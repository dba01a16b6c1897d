import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { BattleType } from './battle_types'

declare module '../../newStore' {
  interface DesignEvents {
    /** The screen of a victory has closed. */
    CloseResultWin: undefined
  }
}

const CROSS_SERVER_BOSS_WAY = 260

/** Closes the battle's view, and tells the game how the battle has ended. */
export function endBattle(type: number, won: boolean): void {
  const { NewStore } = zqx
  zqx.ViewMgr.closeUI('main_battle_sys')
  if (won) NewStore.triggerDesignListener('CloseResultWin')
  NewStore.triggerDesignListener('closeGameOver', won)
  if (won) NewStore.triggerDesignListener('closePropPop')
  else if (type === BattleType.worldBoss) NewStore.triggerDesignListener('batLose')
  if (type === BattleType.worldBoss) zqx.Net.request(Proto_MAP.WorldBoss.MsgWorldBossInfoReq, { id: 1 })
  if (type === BattleType.crossServerBoss) zqx.CodeBase.openDesignatedUI(CROSS_SERVER_BOSS_WAY)
}
