import { zqx } from '../../zqx'

export const NestGrade = { normal: 1, hard: 2, nightmare: 3 } as const

/** How a nest stands today; nothing for one that can't be entered. */
export const nestRecord = (passId: number | undefined) =>
  zqx.NewStore.getData('nestInfo').allPassInfo?.find((record) => record.passId === passId)
