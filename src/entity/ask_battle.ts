import { globals } from '../global'
import { zqx } from '../zqx'

let heard = false

/** After these a battle that was asked for will not open by itself. */
const OVER = ['MsgError', 'MsgMultiBattleDataUpdate', 'MsgLoginRsp'] as const

/** True when no other battle is open or on its way; from then on this one is. */
export function canAskBattle(): boolean {
  if (globals.reqBatUI || globals.showNowBatUI || zqx.ViewMgr.isUIShow('main_battle_sys')) return false
  if (!heard) {
    for (const name of OVER) zqx.NewStore.addStateLister(forget, name)
    heard = true
  }
  globals.reqBatUI = true
  return true
}

function forget(): void {
  globals.reqBatUI = false
}
