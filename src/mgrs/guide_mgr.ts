import { zqx } from '../zqx'

declare module '../zqx' {
  interface Managers {
    GuideMgr: GuideMgr
  }
}

const NOT_HELD = 999

/** Knows how far the player's guides have come. */
export class GuideMgr {
  /** Some guide can still show: closing a view then holds touches back for a moment. */
  _openguide = false

  initMgr(): void {}
  startGuide(): void {}
  checkGuideNow(): void {}
  endedGuide(): void {}
  resetGuide(): void {}
  /** A view has closed. */
  checkGuide(): void {}
  addGuide(guideId: number, _replay?: boolean): boolean {
    console.warn('没有这个引导--->', guideId)
    return false
  }

  isGuideFinish(guideId: number): boolean {
    return zqx.NewStore.getData('guideListInfo').list?.includes(guideId) ?? false
  }

  /** 3: the task's reward waits; 2: the task is under way; 999: the player does not have it. */
  getTaskState(taskId: number): number | undefined {
    if (!(taskId > 0)) return undefined
    if (!zqx.TaskMgr.isTaskInList(taskId)) return NOT_HELD
    return zqx.TaskMgr.getStateById(taskId).canGet ? 3 : 2
  }
}
