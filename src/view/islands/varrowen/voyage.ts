import type { Goods } from '../../../core/kit'
import { globals } from '../../../global'
import { explorer, islandRun, mapOfRun } from '../../../mgrs/code_base/islands'
import { tellPrice } from '../../../mgrs/code_base/say'
import { placeBefore } from '../../../mgrs/code_base/scenes'
import { Proto_MAP } from '../../../protocol'
import { Config } from '../../../tables'
import type { VarrowenIslandRow } from '../../../tables/rows/varrowenisland'
import { zqx } from '../../../zqx'

const HOMELAND = 16001
/** The person in the homeland who takes trainers to the islands. */
const PILOT = 24
const CHOICE_WAY = 256

/** The currency of the trips. */
export const MOOD = 20
export const mood = () => explorer()?.petHouseMood ?? 0
export const costOf = ({ consume = 0 }: VarrowenIslandRow) => consume
export const tellMoodSpent = (island: VarrowenIslandRow) => tellPrice({ id: MOOD, count: costOf(island) })
export const askForIslands = () => zqx.Net.request(Proto_MAP.VarrowenIsland.MsgVarrowenIslandDataReq)

export const pictureOfIsland = ({ island }: VarrowenIslandRow) =>
  `${globals.ResNetPath}home/tormeli/${island}`

export const traitIcon = (icon: string) => `home/tormeli/buff/${icon}`

/** Enters the map that the run has come to; false when there is none. */
export function enterRun(): boolean {
  const row = mapOfRun()
  if (row) zqx.SceneMgr.enterScene(row.mapID)
  else console.error('The run has come to no map of the islands', islandRun()?.mapId)
  return !!row
}

/** Before the pilot, unless the player is in the homeland already. */
export function goHome(): void {
  if (zqx.SceneMgr.getCurMapId() === HOMELAND) return
  const pilot = Config('npc')?.[PILOT]
  zqx.SceneMgr.enterScene(HOMELAND, { born: pilot && placeBefore(pilot) })
}

export function offerChoice(island: VarrowenIslandRow | undefined, showReward: Goods): void {
  const allPrice = Config('passReward')?.[island?.passReward ?? 0]?.price
  zqx.CodeBase.openDesignatedUI(CHOICE_WAY, { showReward, allPrice })
}
