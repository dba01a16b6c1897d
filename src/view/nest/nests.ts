import { usesLeft } from '../../mgrs/code_base/counts'
import { NestGrade } from '../../mgrs/code_base/nests'
import { text } from '../../mgrs/code_base/say'
import type { NestVenture } from '../../protocol'
import type { NestRow } from '../../tables/rows/nest'
import { zqx } from '../../zqx'

/** What the views of one nest are opened with. Only a pass under way has cells. */
export interface NestOpening {
  item?: { passId: number; velkariInfo?: NestVenture.NestCell[] }
  cfg?: NestRow | undefined
}

export const NEST_VENTURE = 1002260
const CHALLENGES = 20
const GRADE_NAMES: Record<number, number> = {
  [NestGrade.normal]: 1002266,
  [NestGrade.hard]: 1002265,
  [NestGrade.nightmare]: 1002264,
}

export const gradeName = (grade: number) => (GRADE_NAMES[grade] ? text(GRADE_NAMES[grade]) : '')

export const challengesLeft = () => usesLeft(CHALLENGES)

/** It was entered and never given up: it can be entered again for nothing. */
export function isUnderWay(passId: number): boolean {
  const { curPassInfo: run, leftRun } = zqx.NewStore.getData('nestInfo')
  return run?.passId === passId && run !== leftRun
}

/** On the resource server. */
export const buffIcon = ({ icon }: { icon: string }) => `home/tormeli/buff/${icon}`
