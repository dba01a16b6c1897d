import { zqx } from '../../zqx'

declare module '../../newStore' {
  interface DesignEvents {
    /** `index` are the backed lanes; `type` is 1 when one was added, and 0 when they are only to be shown. */
    bicycleRace_btnSupport: { type: 0 | 1; index: number[] }
  }
}

/** Adds a lane to the list that the race and the backing pop-up share; once, whoever hears the answer first. */
export function grantBacking(backed: number[], lane: number): void {
  if (backed.includes(lane)) return
  backed.push(lane)
  zqx.NewStore.triggerDesignListener('bicycleRace_btnSupport', { type: 1, index: backed })
}
