/** A piece of advice that players can agree with. */
export interface StrategyRow {
  /** Votes and rewards count for one version. */
  version: number
}
