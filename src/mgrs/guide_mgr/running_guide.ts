import type { GuideRow } from '../../tables/rows/guide'
import type { GuideStepRow } from '../../tables/rows/guidestep'
import { NEVER } from './records'
import type { Setting } from './targets'
import { tasksMovedOn } from './triggers'

/** Names a step; `stepidx` is its place in the guide, from 0. */
export interface StepRef {
  guideid: number
  stepid: number
  stepidx: number
}

export interface StepRecord extends StepRef {
  /** Its overlay was asked for. */
  show: boolean
  finish: boolean
  /** Its `startaction` has run. */
  begun: boolean
}

/** What the overlay gets. */
export interface StepData extends StepRef, Setting {
  zidx: number
  stepcfg: GuideStepRow
  /** May the step end? */
  finishcall(): boolean
  /** It has ended. */
  closecall(): void
  /** What it points at is gone. */
  resetcall(): void
}

export const priorityOf = ({ index }: GuideRow) => index || 999

/** A guide that has started, and how far it has come. */
export class RunningGuide {
  readonly stepdatas: StepRecord[]
  /** The last step that was finished. */
  stepId: number | undefined

  constructor(
    readonly row: GuideRow,
    readonly isReplay: boolean,
  ) {
    this.stepdatas = (row.step ?? []).map((stepid, stepidx) => ({
      guideid: row.id,
      stepid,
      stepidx,
      show: false,
      finish: false,
      begun: false,
    }))
  }

  /** The step that is due; none when all are finished, or when its task has made the rest needless. */
  get due(): StepRecord | undefined {
    const step = this.stepdatas.find(({ finish }) => !finish)
    const { task = 0 } = this.row
    const needless = step && step.stepidx < task && (tasksMovedOn(this.row).at(-1) ?? true)
    return needless ? undefined : step
  }

  /** From that step on the guide counts as finished. */
  isPastRecordPoint(stepidx: number): boolean {
    const { save } = this.row
    return !!save && (stepidx >= save || (stepidx === save - 1 && save === this.stepdatas.length))
  }

  isRecordedAt(stepidx: number): boolean {
    return this.row.save !== NEVER && this.isPastRecordPoint(stepidx)
  }

  /** Whether it begins again when it is interrupted, perhaps at that step. */
  isResetGuide(stepidx?: number): boolean {
    const [movedOn = stepidx !== undefined && this.isPastRecordPoint(stepidx)] = tasksMovedOn(this.row)
    return !!this.row.reset && !movedOn
  }

  get givesWay(): boolean {
    return !!this.row.forceReset && this.stepdatas.length > 1 && this.stepId !== undefined
  }
}
