/**
 * Managers that callers already use and nobody has built yet, with the operations used.
 * A manager's line goes when its class registers itself.
 */
declare module '../zqx' {
  interface Managers {
    SkillMgr: {
      removeRotateNd(): void
    }
    SceneMgr: {
      _moveEndFight: boolean
      _stopClickMap: boolean
      getCurMapId(): number
      getCurMap(): import('../map/map_entity').map_entity | undefined
      enterScene(sceneId: number, npcId?: number, onEntered?: () => void): void
      /** The map has placed the main role. */
      addMainRoleFinish(): void
      getPath: import('../map/a_star').AStar['getPath']
      addGuideNpc(): void
      moveSelectNpc(): void
      moveFightNpc(): void
      selectNPC(npcId: number): void
      initSceneMgr(layer: import('#engine').Node): void
      enterSpeScene(scene: { id: number; x: number; y: number }): void
      setMainViewNull(): void
      cleanLastScene(): void
      leaveAllMap(): void
      /** The main screen stands: the map may be filled. */
      loadMainUIEnd(): void
    }
    GuideMgr: {
      /** Some guide is not finished yet. */
      _openguide: boolean
      initMgr(): void
      startGuide(): void
      checkGuideNow(): void
      endedGuide(): void
      checkGuide(): void
      addGuide(guideId: number, replay?: boolean): void
      /** 3 when the task's reward waits. */
      getTaskState(taskId: number): number | undefined
    }
  }
}

declare module '../newStore' {
  interface DesignEvents {
    /** The last view has closed. */
    HaveCloseAllUI: undefined
    /** A view has opened or closed. */
    openChat: undefined
    /** A tap on the touch mask. */
    ClickMask: undefined
  }
}

export {}
