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
    }
    RPMgr: {
      addRPListener(
        key: number | string,
        callback?: ((key: number, value: boolean | number | undefined) => void) | null,
        node?: import('#engine').Node,
        count?: import('#engine').Label,
      ): number
      removeRPListener(key: number | string, id: number): void
      /** Which model's method decides a red point. */
      getRedCfgs(): Record<string, { dcls: string; func: string } | undefined>
      updateRPData(key: number, value: unknown): void
    }
    GuideMgr: {
      checkGuide(): void
      /** 3 when the task's reward waits. */
      getTaskState(taskId: number): number | undefined
    }
    Game: {
      /** The full reset, back to the login screen. */
      reconnect(): void
      checkClientVer(): void
      delayCanTouch(frames?: number): void
      canTouch(): void
      autoRunEnded(): void
      ndMap: import('#engine').Node
      /** The login screen, once it is there. */
      jsLogin?: { atlas?: import('#engine').SpriteAtlas }
    }
    LoginMgr: { account?: string; requestAllData(): void }
    SdkMgr: {
      getPLANTFORM(): string | undefined
      requestRecharge(rechargeId: number): void
      reportFirEquipFinish(): void
      /** The native host's answer; null where there is none. */
      callNativeMethod(request: { funcName: string; param?: unknown; retType?: string }): unknown
    }
    TimeMgr: {
      resetOptionTimeCount(): void
      /** The server clock in seconds, unset until the first heartbeat. */
      getServTimes(): number | undefined
      getServTimeZone(): number
      getTimestampByOffset(hours: number): number
      getTimestampByServOffset(): number
    }
  }
}

declare module './res_mgr' {
  interface ResMgr {
    /** A node that plays a list of pictures; `loop` 0 plays it for ever. */
    _createJAminByPath(
      path: string,
      loop?: number,
      ended?: () => void,
      still?: boolean,
      speed?: number,
    ): import('#engine').Node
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
      /** The shown buttons that belong to activities, by id. */
      getActBtnCfgs(): Record<string, import('./code_base/buttons').ButtonRow>
    }
  }
}

export {}
