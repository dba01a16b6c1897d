import { globals } from '../global'
import type { Sent } from '../mgrs/requests'
import { zqx } from '../zqx'

declare module '../newStore' {
  interface DesignEvents {
    battleAsked: Sent | undefined
    /** A battle that was asked for will not be shown. */
    battleCalledOff: undefined
  }
}

/** Sends the request; false, and nothing is sent, while another battle is open or on its way. */
export function askBattle(send: () => Sent | undefined): boolean {
  if (isBattleUnderWay()) return false
  globals.reqBatUI = true
  zqx.NewStore.triggerDesignListener('battleAsked', send())
  return true
}

export const isBattleUnderWay = () =>
  globals.reqBatUI || globals.showNowBatUI || zqx.ViewMgr.isUIShow('main_battle_sys')

/** Lets the next battle be asked for. */
export function callOffBattle(): void {
  globals.reqBatUI = false
  zqx.NewStore.triggerDesignListener('battleCalledOff')
}

/** After an answer that came without a battle: none is awaited any more. False when none was. */
export function battleAnswered(): boolean {
  const { reqBatUI } = globals
  if (reqBatUI) callOffBattle()
  return reqBatUI
}
