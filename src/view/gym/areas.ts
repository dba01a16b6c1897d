import { gymRow, gymRows, passedGyms } from '../../mgrs/code_base/gyms'
import { spoken } from '../../mgrs/code_base/say'
import { zqx } from '../../zqx'

export const AREAS = [1, 2] as const

export const gymsIn = (area: number) => gymRows().filter(({ type }) => type === area)

export function areaTitle(area: number): string {
  const city = zqx.CodeBase.getConfigRealStr(gymsIn(area)[0], 'city')
  return spoken([`【${city}】`, city, city])
}

/** Where a move into that area leads; nowhere until a gym of the second area is the last one passed. */
export function landingIn(area: number) {
  const last = gymRow(passedGyms().at(-1))
  if (last?.type !== 2) return undefined
  return area === 2 ? last : gymsIn(area).at(-1)
}
