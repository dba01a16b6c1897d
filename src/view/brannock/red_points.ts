/*
 * Says whether the trial has a season or task reward due.
 */
import type { RedPoints } from '../../mgrs/redpoint_mgr/predicates'
import { seasonRewardDue, taskRewardDue } from './trial'

export const redPoints: RedPoints = {
  getBrannockTrialRedPoint: () => seasonRewardDue() || taskRewardDue(),
}
