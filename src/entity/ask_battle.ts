import { globals } from '../global'
import { zqx } from '../zqx'

declare module '../newStore' {
  interface DesignEvents {
    /** A battle that was asked for will not be shown. */
    battleCalledOff: undefined
  }
}

let heard = false

/** True when no other battle is open or on its way; from then on this one is. */
export function canAskBattle(): boolean {
  if (isBattleUnderWay()) return false
  if (!heard) {
    const { NewStore } = zqx
    for (const name of ['MsgError', 'MsgLoginRsp', 'NetReconnected'] as const)
      NewStore.addStateLister(() => globals.reqBatUI && callOffBattle(), name)
    NewStore.addStateLister(() => {
      globals.reqBatUI = false
    }, 'MsgMultiBattleDataUpdate')
    heard = true
  }
  globals.reqBatUI = true
  return true
}

export const isBattleUnderWay = () =>
  globals.reqBatUI || globals.showNowBatUI || zqx.ViewMgr.isUIShow('main_battle_sys')

/** Lets the next battle be asked for. */
export function callOffBattle(): void {
  globals.reqBatUI = false
  zqx.NewStore.triggerDesignListener('battleCalledOff')
}

/** For a mode's answer that can come without a battle: none is awaited any more. */
export function battleAnswered(): void {
  if (globals.reqBatUI) callOffBattle()
}
