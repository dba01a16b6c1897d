/**
 * Managers that callers already use and nobody has built yet, with the operations used.
 * A manager's line goes when its class registers itself.
 */
declare module '../zqx' {
  interface Managers {
    ViewMgr: {
      showUI(
        name: string,
        onShown?: ((view: unknown) => void) | null,
        zOrder?: number,
        data?: object,
        passTouches?: boolean,
        onLoadLayer?: boolean,
        onUiLayer?: boolean,
        key?: string,
      ): void
      closeUI(name: string): boolean
      closeAllUI(keep?: string[]): void
      closeAllTipsOrPop(): void
      getUIByName(name: string): import('#engine').Node | undefined
      getShowUINum(except?: string): number
      showTips(text: string): void
      showAlert(alert: {
        title?: string
        describe: string
        sureText?: string
        cancelText?: string
        showCloseBtn?: boolean
        sureCallback?: () => void
      }): void
      showBroadcast(push: import('./code_base/chat').Push): void
      showRedBag(data: { redBag: boolean }): void
      showBuyCount(count: { id: number; cost: number | string }, onlyWhenUsedUp?: boolean): boolean
      showGetItemTips(items: { id: number; count: number }[]): void
      showAnime(animationId: number, loop: number, speed?: number): void
    }
    SceneMgr: {
      _moveEndFight: boolean
      _stopClickMap: boolean
      getCurMapId(): number
      getCurMap(): { moveMainRoleToBorn(): void } | undefined
      enterScene(sceneId: number, npcId?: number, onEntered?: () => void): void
      addGuideNpc(): void
      moveSelectNpc(): void
      moveFightNpc(): void
      selectNPC(npcId: number): void
    }
    GuideMgr: {
      /** 3 when the task's reward waits. */
      getTaskState(taskId: number): number | undefined
    }
    LoginMgr: { account?: string }
  }
}

export {}
