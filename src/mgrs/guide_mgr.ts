import { settings } from '../config'
import { BaseComponent } from '../core/component/base_component'
import { globals } from '../global'
import { Config } from '../tables'
import type { GuideRow } from '../tables/rows/guide'
import type { GuideStepRow } from '../tables/rows/guidestep'
import { warnOnce } from '../tables/warn_once'
import type { guide_sys } from '../view/guide/guide_sys'
import { zqx } from '../zqx'
import { callActionFuncs } from './guide_mgr/actions'
import { GuideRecords, NEVER } from './guide_mgr/records'
import {
  priorityOf,
  RunningGuide,
  type StepData,
  type StepRecord,
  type StepRef,
} from './guide_mgr/running_guide'
import { type Setting, settingOf } from './guide_mgr/targets'
import { getTaskState, startsOf } from './guide_mgr/triggers'

declare module '../zqx' {
  interface Managers {
    GuideMgr: GuideMgr
  }
}

/** The guides of a new player's first minutes. Who comes back after the first has missed the others. */
const OPENING = [1, 2, 3, 4, 5] as const

const OVERLAY = 'guide_sys'
const OVER_ALL = 999
/** Seconds until an overlay that failed to load is asked for again. */
const RETRY = 1

const allGuides = () => Object.values(Config('guide') ?? {})
const roleLevel = () => zqx.NewStore.getData('roleInfo').roleData?.lv
const isOutgrown = ({ finishlv }: GuideRow, level: number) => !!finishlv && level >= finishlv
const byPriority = (a: GuideRow, b: GuideRow) => priorityOf(b) - priorityOf(a)

/** Starts the guides whose triggers hold, leads through their steps, and has the finished ones recorded. */
export class GuideMgr extends BaseComponent {
  /** Some guide can still show: closing a view then holds touches back for a moment. */
  _openguide = false
  private _start = false
  /** Nothing starts before this login's first scene, its list of finished guides and its creatures are there. */
  private ready = { scene: false, list: false, bag: false }
  private records = new GuideRecords()

  /** Those not known to be finished, and those that have started, the first in priority first. */
  private _guideList: GuideRow[] = []
  private _curGuideList: RunningGuide[] = []
  private readonly _endGuides = new Set<number>()
  private readonly _delayActs = new Set<number>()

  /** The guide in progress, also between its steps; the step on screen; its overlay, once that has come. */
  private _curGuide: RunningGuide | undefined
  private _curStep: StepRecord | undefined
  private _curGuideSysJs: guide_sys | undefined
  /** An action may close a view, which asks for a pass within the pass. */
  private passing = false

  readonly callActionFuncs = callActionFuncs
  readonly getTaskState = getTaskState

  override initWidget(): void {
    this.addStateLister(() => {
      this.read()
      if (!this.isReady) return this.getReady('list')
      this.countOpen()
      this.records.saveMoreGuide()
    }, 'MsgGetGuideListRsp')
    this.addStateLister(() => {
      if (this.isReady) return
      this.read()
      this.getReady('bag')
    }, 'MsgBagDataRsp')
  }

  /** At a login, who has no creature yet begins anew: a reload may have come before the choice of one. */
  private read(): void {
    const { cardBag } = zqx.NewStore.getData('bagInfo')
    const again = OPENING.filter((id) => !this.isReady || !this.isGuideFinish(id))
    this.records.read(cardBag?.length === 0 ? again : [])
  }

  isGuideFinish(guideId: number | string): boolean {
    return this.records.isFinished(Number(guideId))
  }

  /** Skipping the opening would leave the player without buttons and without a creature. */
  canSkip(guideId: number | undefined): boolean {
    return !OPENING.some((id) => id === guideId)
  }

  // From the login to the full reset

  initMgr(): void {
    this.dropAll()
    this._guideList = allGuides().sort(byPriority)
    this.getReady('scene')
  }

  startGuide(): void {
    this._start = true
  }

  endedGuide(): void {
    this._start = false
    this.cleanAll()
  }

  private get isReady(): boolean {
    return this.ready.scene && this.ready.list && this.ready.bag
  }

  private getReady(what: keyof typeof this.ready): void {
    this.ready[what] = true
    if (!this.isReady) return
    if (this.isGuideFinish(OPENING[0])) for (const id of OPENING) this.records.saveGuide(id)
    this.countOpen()
  }

  private countOpen(): void {
    const guides = allGuides()
    this._openguide = guides.some(({ save }) => save === NEVER) || guides.length !== this.records.count
  }

  private cleanAll(): void {
    this.clearEnd()
    this.dropAll()
    this.records = new GuideRecords()
    this.ready = { scene: false, list: false, bag: false }
    this._openguide = false
  }

  private dropAll(): void {
    this.clearAllDelayFunc()
    this._delayActs.clear()
    for (const { row } of this._curGuideList) this.deleteGuide(row.id)
  }

  // Every frame

  override update(): void {
    // A guide that is played again runs also for who has finished them all.
    if (!this._start || !settings.OpenGuide || !(this._openguide || this._curGuideList.length)) return
    if (!globals.SHOWMASK && !globals.SHOWLOADCIRCLE && !zqx.SceneMgr._selectNPC) this.checkGuideNow()
  }

  checkGuideNow(): void {
    this.clearEnd()
    if (this.holdsScreen) return this.removeResetGuide()
    this.tryNewGuide()
    this.checkGuide()
  }

  /** A step is on screen or on its way there, and no other view covers it. */
  private get holdsScreen(): boolean {
    return !!this._curStep && this._curGuideSysJs?._guideActive !== false
  }

  // Starting

  private tryNewGuide(): void {
    const level = roleLevel()
    if (level === undefined || !this.isReady) return
    this._guideList = this._guideList.filter(({ id }) => !this.isGuideFinish(id))
    for (const row of this._guideList) {
      if (isOutgrown(row, level)) this.records.saveLater(row.id, true)
      else if (!this.current(row.id))
        for (const seconds of startsOf(row, level)) this._addDelayGuide(row.id, seconds)
    }
    this.records.saveMoreGuide()
  }

  private _addDelayGuide(guideId: number, seconds: number): void {
    if (!seconds) return void this.addGuide(guideId)
    if (this._delayActs.has(guideId)) return
    this._delayActs.add(guideId)
    this.delayFunction(() => {
      this._delayActs.delete(guideId)
      this.addGuide(guideId)
    }, seconds)
  }

  /** True when the guide runs now; nothing for a finished one. With `replay` that runs too, and nothing is recorded. */
  addGuide(guideId: number, replay = false): boolean | undefined {
    // A guide that is under way for the first time is no replay, whoever asks for one.
    this.records._taskGuide = replay && this.current(guideId)?.isReplay !== false
    if (!replay && this.isGuideFinish(guideId)) return undefined
    if (!settings.OpenGuide || !guideId || !this.isReady) return false
    if (this.current(guideId)) return true
    const row = Config('guide')?.[guideId]
    if (!row) {
      warnOnce('There is no guide', guideId)
      return false
    }
    this.records.reportStart(guideId)
    const guides = [...this._curGuideList, new RunningGuide(row, replay)]
    this._curGuideList = guides.sort((a, b) => byPriority(a.row, b.row))
    return true
  }

  /** The player asks for the way, and nothing on screen shows it: a guide that waits somewhere begins again. */
  showWay(guideId: number): void {
    const isLesson = this.current(guideId)?.isReplay === false && !this.isGuideFinish(guideId)
    this.deleteGuide(guideId)
    this.addGuide(guideId, !isLesson)
  }

  /** What it was played again for is done. */
  endReplay(guideId: number): void {
    if (this.current(guideId)?.isReplay) this.deleteGuide(guideId)
  }

  private current(guideId: number | undefined): RunningGuide | undefined {
    return this._curGuideList.find(({ row }) => row.id === guideId)
  }

  // From step to step

  /** Gives the guides that have started a try each, until a step is on screen. */
  checkGuide(): void {
    const level = this._curGuideList.length ? roleLevel() : undefined
    if (level === undefined || this.passing) return
    const leader = this._curGuide?.row
    const least =
      leader && (leader.forceNext || this._curGuideSysJs?._guideActive) ? priorityOf(leader) : undefined
    this.passing = true
    try {
      for (const guide of this._curGuideList) {
        const { row } = guide
        if (this.current(row.id) !== guide || this._curStep?.guideid === row.id) continue
        if (isOutgrown(row, level)) {
          this.records.saveLater(row.id, true)
          this.deleteGuide(row.id)
          continue
        }
        if (least === undefined || priorityOf(row) >= least) this.advance(guide)
        if (this.holdsScreen) break
      }
    } finally {
      this.passing = false
    }
  }

  private advance(guide: RunningGuide): void {
    const step = guide.due
    if (!step) return void this._endGuides.add(guide.row.id)
    if (step.show) return
    this.checkView(step)
    if (guide.isRecordedAt(step.stepidx)) this.records.saveGuide(step.guideid)
  }

  private checkView(step: StepRecord): void {
    const row = Config('guidestep')?.[step.stepid]
    if (!row) return warnOnce('There is no step of a guide', step.stepid)
    if (callActionFuncs(row.checkfinishaction, false)) return this.setStepFinish(step)
    const setting = settingOf(row)
    if (setting) this.showGuide(step, row, setting)
  }

  private showGuide(step: StepRecord, stepcfg: GuideStepRow, setting: Setting): void {
    if (this._curStep) this.resetGuide()
    const { guideid, stepid, stepidx } = step
    const { ViewMgr, EntityMgr } = zqx
    const parent = stepcfg.top ? ViewMgr.getGuideView() : (setting.nodes?.[0] ?? ViewMgr.getUIView())
    const onScreen = () => this._curStep === step
    const data: StepData = {
      ...setting,
      guideid,
      stepid,
      stepidx,
      stepcfg,
      zidx: OVER_ALL,
      finishcall: () => this.getStepFinish(step),
      closecall: () => this.setStepFinish(step),
      resetcall: () => onScreen() && this.resetGuide(step),
    }
    console.log('Guide', guideid, 'shows step', stepid, stepcfg)
    this._curGuide = this.current(guideid)
    this._curStep = step
    step.show = true
    if (!step.begun) callActionFuncs(stepcfg.startaction)
    step.begun = true
    step.finish = this.getStepFinish(step)
    EntityMgr.createUnitEntity(
      OVERLAY,
      (overlay, node) => {
        if (!onScreen() || !parent.isValid) {
          node.destroy()
          return data.resetcall()
        }
        this._curGuideSysJs = overlay
        overlay.initData(data)
        parent.addChild(node, OVER_ALL)
      },
      () => onScreen() && this.tryAgainLater(step),
    )
  }

  private tryAgainLater(step: StepRecord): void {
    this.forgetStep()
    step.finish = false
    this.delayFunction(() => {
      step.show = false
    }, RETRY)
  }

  getStepFinish({ stepid }: StepRef): boolean {
    return callActionFuncs(Config('guidestep')?.[stepid]?.finishaction)
  }

  setStepFinish({ guideid, stepid, stepidx }: StepRef): void {
    const guide = this.current(guideid)
    const step = guide?.stepdatas[stepidx]
    if (guide && step?.stepid === stepid) {
      console.log('Guide', guideid, 'has finished step', stepid)
      guide.stepId = stepid
      step.finish = true
      // A step that was done before it showed leaves another guide's on screen.
      if (this._curStep === step) this.forgetStep()
      if (step === guide.stepdatas.at(-1)) {
        if (this._curGuide === guide) this._curGuide = undefined
        this._endGuides.add(guideid)
      }
    }
    callActionFuncs(Config('guidestep')?.[stepid]?.endaction)
  }

  private forgetStep(): void {
    this._curStep = undefined
    this._curGuideSysJs = undefined
  }

  // Ending

  /** The guide of that step, or else the one in progress, is interrupted: it begins again, or ends. */
  resetGuide(step?: StepRef): void {
    const guide = step ? this.current(step.guideid) : this._curGuide
    if (!guide) return
    const { id } = guide.row
    if (!guide.isResetGuide(step?.stepidx)) return this.endGuide(id)
    this.deleteGuide(id)
    this.addGuide(id)
  }

  /** The player wants no more guides; in one that is played again, no more of that one. */
  saveAllGuide(): void {
    if (this.records._taskGuide) return this._curGuide && this.deleteGuide(this._curGuide.row.id)
    this.records.saveAll(allGuides().map(({ id }) => id))
    this.dropAll()
  }

  private clearEnd(): void {
    for (const id of this._endGuides) this.endGuide(id)
  }

  private endGuide(guideId: number): void {
    this.records.saveGuide(guideId)
    this.records.endGuide(guideId)
    this.deleteGuide(guideId)
  }

  private removeResetGuide(): void {
    for (const guide of this._curGuideList)
      if (guide !== this._curGuide && guide.givesWay) this.deleteGuide(guide.row.id)
  }

  private deleteGuide(guideId: number): void {
    const guide = this.current(guideId)
    this._endGuides.delete(guideId)
    if (!guide) return
    console.log('Guide', guideId, 'is deleted')
    this._curGuideList = this._curGuideList.filter((other) => other !== guide)
    if (this._curGuide === guide) this._curGuide = undefined
    // Or a guide that was waiting meanwhile would go unrecorded.
    if (guide.isReplay) this.records._taskGuide = false
    if (this._curStep?.guideid !== guideId) return
    const overlay = this._curGuideSysJs
    this.forgetStep()
    overlay?.close()
  }
}
