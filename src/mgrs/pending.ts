/**
 * Managers that callers already use and nobody has built yet, with the operations used.
 * A manager's line goes when its class registers itself.
 */
declare module '../zqx' {
  interface Managers {
    SceneMgr: {
      _moveEndFight: boolean
      _stopClickMap: boolean
      getCurMapId(): number
      getCurMap(): { moveMainRoleToBorn(): void; showMap(): void; hideMap(): void } | undefined
      enterScene(sceneId: number, npcId?: number, onEntered?: () => void): void
      addGuideNpc(): void
      moveSelectNpc(): void
      moveFightNpc(): void
      selectNPC(npcId: number): void
      initSceneMgr(layer: import('#engine').Node): void
      enterSpeScene(scene: { id: number; x: number; y: number }): void
      setMainViewNull(): void
      cleanLastScene(): void
      leaveAllMap(): void
    }
    RPMgr: {
      addRPListener(
        key: number | string,
        callback?: ((key: number, value: boolean | number | undefined) => void) | null,
        node?: import('#engine').Node,
        count?: import('#engine').Label,
      ): number
      removeRPListener(key: number | string, id: number): void
      removeAllPointListener(): void
      initRedPointMgr(): void
      /** Which model's method decides a red point. */
      getRedCfgs(): Record<string, { dcls: string; func: string } | undefined>
      updateRPData(key: number, value: unknown): void
    }
    GuideMgr: {
      /** Some guide is not finished yet. */
      _openguide: boolean
      initMgr(): void
      startGuide(): void
      checkGuideNow(): void
      endedGuide(): void
      checkGuide(): void
      /** 3 when the task's reward waits. */
      getTaskState(taskId: number): number | undefined
    }
    LoginMgr: {
      account?: string
      requestAllData(): void
      /** Calls back once, with the answer or with why there is none. */
      requestConfig(callback: (answer: unknown) => void): void
      requestNoticeList(): void
      clearAll(): void
      startCheckLogin(): void
    }
    SdkMgr: {
      getPLANTFORM(): string | undefined
      requestRecharge(rechargeId: number): void
      reportFirEquipFinish(): void
      reportRoleData(): void
      reportRoleLevelUp(): void
      reportLoadingEnd3(): void
      reportCompleteRegister(): void
      /** The native host's answer; null where there is none. */
      callNativeMethod(request: { funcName: string; param?: unknown; retType?: string }): unknown
    }
    SoundMgr: {
      playMusicByPath(soundId: number): void
      setAllMusicMute(): void
      resumeAllMusic(): void
      cleanOldWeather(): void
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

declare module './data_mgr' {
  interface Models {
    Role: {
      getButtonOpenOrClose(btnId: number, skipActivity?: boolean): boolean
      getButtonOpenLevel(btnId: number): number | number[] | false
    }
    MainBtn: {
      initData(): void
      /** Looks for buttons that have opened or closed. */
      updateBtnOpen(): void
      /** The shown buttons that belong to activities, by id. */
      getActBtnCfgs(): Record<string, import('./code_base/buttons').ButtonRow>
    }
  }
}

export {}
