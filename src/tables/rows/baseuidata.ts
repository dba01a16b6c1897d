import type { TabSet } from '../../global/tab_sets'

/** Completes the tab set that `ui` names. */
export interface TabSetRow extends Partial<TabSet> {
  ui: string
}
