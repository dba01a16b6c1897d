import type { ActionRef } from './guideaction'

/** What a step of a guide points at. */
export interface GuideNodeRow {
  id: number
  /** A view's name, then from child to child. */
  node?: string
  /** Answers the node. */
  actionnode?: ActionRef
}
