import { zqx } from '../../zqx'

/** When something was sent, by the server's clock: "2026-03-09 08:05". */
export function sentAt(stamp: number): string {
  const { Y, Mo, D, H, Mi } = zqx.CodeBase.getDateByTimeStamp(stamp)
  return `${Y}-${Mo}-${D} ${H}:${Mi}`
}
