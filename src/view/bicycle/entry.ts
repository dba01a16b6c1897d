import { BaseComponent } from '../../core/component/base_component'
import { Grant } from '../../core/component/grant'
import { isBoughtUp, usesLeft } from '../../mgrs/code_base/counts'
import { remaining } from '../../mgrs/code_base/limits'
import { refuse } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { Attempt } from '../common/bicycleRace_buyBattleNum_pop'
import { openRules } from '../common/open_rules'
import type { Tuning } from './settings'

declare module '../../newStore' {
  interface DesignEvents {
    /** A race has been granted, though its answer was lost. */
    raceRecalled: undefined
  }
}

const RACES = 39
const PRICES = 42
const BUY_WAY = 237
const RACE_WAY = 243
const SOLD_OUT = 1003404
const RULES = 1003397
export const RACE_NAME = 1003396

export const racesLeft = () => remaining(usesLeft(RACES))

/** Begins every race that was paid for. */
export class RaceEntry extends BaseComponent {
  private readonly entering = new Grant<number>(this, 'MsgAllCountRsp', (left) => {
    if (racesLeft() >= left) return
    zqx.NewStore.triggerDesignListener('raceRecalled')
    this.enter()
  })
  private tuning: Tuning | undefined

  constructor() {
    super()
    this.addStateLister(() => this.enter(), 'MsgRunDataRsp')
    // The count may tell of the purchase later.
    this.addStateLister((sent) => this.entering.guard(Math.max(1, racesLeft()), sent), 'raceBought')
  }

  /** Takes one of the day's races, or offers to buy one. */
  ask(tuning?: Tuning): void {
    if (this.entering.waiting) return
    this.tuning = tuning
    if (racesLeft() > 0) this.entering.ask(racesLeft(), Proto_MAP.Bicycle.MsgRunDataReq)
    else if (isBoughtUp(RACES)) refuse(SOLD_OUT)
    else zqx.CodeBase.openDesignatedUI(BUY_WAY, { type: Attempt.race, countId: RACES, consume: PRICES })
  }

  private enter(): void {
    zqx.ViewMgr.closeUI('bicycleRace_pop')
    zqx.CodeBase.openDesignatedUI(RACE_WAY, this.tuning && { ...this.tuning })
  }
}

export const showRaceRules = () => openRules(RACE_NAME, RULES)
