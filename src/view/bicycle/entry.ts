import type { Pending } from '../../core/component/pending'
import { usesLeft } from '../../mgrs/code_base/counts'
import { refuse } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { Attempt } from '../common/bicycleRace_buyBattleNum_pop'
import { openRules } from '../common/open_rules'

const RACES = 39
const PRICES = 42
const BUY_WAY = 237
const SOLD_OUT = 1003404
const RULES = 1003397
export const RACE_NAME = 1003396

export const racesLeft = () => usesLeft(RACES)

/** Takes one of the day's races, or offers to buy one. */
export function askForRace(entering: Pending): void {
  if (entering.waiting) return
  const bought = zqx.CodeBase.getOneTypeCount(RACES)?.buy ?? 0
  if (racesLeft() > 0) entering.ask(Proto_MAP.Bicycle.MsgRunDataReq)
  else if (bought >= (Config('globalcount')?.[RACES]?.costCount ?? 0)) refuse(SOLD_OUT)
  else zqx.CodeBase.openDesignatedUI(BUY_WAY, { type: Attempt.race, countId: RACES, consume: PRICES })
}

export const showRaceRules = () => openRules(RACE_NAME, RULES)
