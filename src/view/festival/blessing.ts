/*
 * Reads the player's blessing from the role data, and the bag's threshold, prize and tasks from
 * its activity rows.
 */
import { rowsOfKind } from '../../mgrs/code_base/activity_rows'
import { roleData } from '../../mgrs/code_base/role'
import { BLESS_BAG, termOf } from './festivals'

const [TASK, THRESHOLD, PRIZE] = [1, 2, 3]

export const blessing = () => roleData().yuanxiaoblesspoint ?? 0
export const blessingNeeded = () => termOf(rowsOfKind(BLESS_BAG, THRESHOLD)[0], 1)
/**
 * Reaching the threshold is enough: with 200 needed, 199 is not full and 200 is.
 */
export const isBagFull = () => blessing() >= blessingNeeded()

/** The amount that the bag promises. */
export const bagPrize = () => termOf(rowsOfKind(BLESS_BAG, PRIZE)[0], 1)

export const blessingTasks = () =>
  rowsOfKind(BLESS_BAG, TASK).map((row) => ({ taskId: termOf(row, 2), reward: row.reward }))

export type BlessingTask = ReturnType<typeof blessingTasks>[number]
