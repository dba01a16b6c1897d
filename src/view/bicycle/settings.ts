import { Config } from '../../tables'
import { configNumbers } from '../../tables/config_value'
import type { RaceSettings } from './race'

/** What a developer tries out in place of the tables' values. */
export type Tuning = {
  moveSpeed?: number
  maxMapSize?: number
  /** Weights, joined by "|". */
  speedGL?: string
}

const [TRACK, WEIGHTS] = [10303, 10364]

export const riderRow = (lane: number) => Config('cardSchool')?.[lane]

export function raceSettings({ moveSpeed, maxMapSize, speedGL }: Tuning = {}): RaceSettings {
  const { inception = [], time = 0, speed = 0, continue: timeNum = 0 } = riderRow(1) ?? {}
  const [length = 0, pixelsPerMetre = 0] = configNumbers(TRACK)
  const weights = speedGL ? speedGL.split('|').map(Number) : configNumbers(WEIGHTS)
  return {
    length: maxMapSize || length,
    pixelsPerMetre: moveSpeed || pixelsPerMetre,
    tiers: inception,
    weights: weights.map((weight) => weight / 100),
    stint: time + 0.1,
    boost: { timeNum, speed },
  }
}
