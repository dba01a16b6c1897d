/**
 * Managers that callers already use and nobody has built yet, with the operations used.
 * A manager's line goes when its class registers itself.
 */
declare module '../zqx' {
  interface Managers {
    SkillMgr: {
      removeRotateNd(): void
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
