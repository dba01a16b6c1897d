import { Stat, type StatValue } from '../../core/kit'
import { configList } from '../../tables/config_value'

export const layout = Stat.layout({})

const INTIMACY_GAINS = 10190
/** This place of the intimacy rows counts in percent. */
const PERCENT = 3

export interface StatRow {
  cfg: { type: number; value?: number }
  /** A gain is shown, `cardData` being the value after the step. */
  basicProperties?: boolean
  cardData?: number
  /** No gain: the creature can't take the step. */
  isClose?: boolean
  /** What intimacy of the level `qmdLv` adds; the gain is `cardData`. */
  intimacy?: boolean
  qmdLv?: number
}

/** What a tile shows of a row; for a `StatGrid`: `rows.map(statOf)`. */
export function statOf(row: StatRow, position: number): StatValue {
  const { cfg, isClose, cardData = 0 } = row
  if (!row.intimacy) return { ...cfg, next: row.basicProperties && !isClose ? cardData : undefined }
  const amount = (sum: number) => (position === PERCENT ? `${sum / 100}%` : sum)
  const value = Number(configList(INTIMACY_GAINS)[position] ?? 0) * (row.qmdLv ?? 0)
  return { type: cfg.type, value: amount(value), next: isClose ? undefined : amount(value + cardData) }
}

/** An attribute of a creature with its value, and what a step of growth would make of it. */
export class elves_system_attribute_unit extends Stat {
  initData(position: number, row: StatRow): void {
    this.show(statOf(row, position))
  }
}
