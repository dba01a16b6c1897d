import { Config } from '../../tables'
import { zqx } from '../../zqx'

/** Rows of `limitedtimeactive`: the phases of a day, and the finals' stages by the level before them. */
const PHASES = [14, 15, 16]
const STAGES: Record<number, number> = { 4: 17, 3: 18, 2: 19 }
const COUNTDOWNS_BEGIN = 8

export const SIGNING_UP = 1

export const secondOfDay = () => zqx.CodeBase.getCurDayAndSecond().second

/** The phase of the day, from 1. Between two windows it stays the last one seen. */
export class Phase {
  private id = 0

  /** No seconds are left while no window is open. */
  read(): { id: number; left: number } {
    const left = PHASES.map((row) => zqx.CodeBase.getActOpenData(row) - secondOfDay())
    const open = left.findIndex((seconds) => seconds > 0)
    if (open >= 0) this.id = open + 1
    return { id: this.id, left: left[open] ?? 0 }
  }
}

/** When the stage after that level is fought this week, in seconds from now. */
export function stageWindow(level: number): { start: number; end: number } | undefined {
  const row = STAGES[level]
  const [start, end] = (row && zqx.CodeBase.getActOpenAniEndDayData(row)) || []
  if (start === undefined || end === undefined) return undefined
  return { start: start - secondOfDay(), end: end - secondOfDay() }
}

export const isStageOn = () =>
  Object.keys(STAGES).some((level) => {
    const window = stageWindow(Number(level))
    return !!window && window.start < 0 && window.end > 0
  })

export const countdownsRun = () => secondOfDay() >= (Config('refreshlist')?.[COUNTDOWNS_BEGIN]?.time[0] ?? 0)
