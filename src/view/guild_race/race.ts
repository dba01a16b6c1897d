import { globals } from '../../global'
import { Config } from '../../tables'

export const Way = { run: 170, ranking: 172, boxes: 173, open: 174, lost: 195, won: 196 } as const

/** Ordinary and premium boxes. */
export type Boxes = readonly number[]
/** Their types on the track. */
export const BOX_TYPES = [30001, 30002] as const

export const POINTS_PER_METRE = 10

export const racePicture = (name: string) => `${globals.ResNetPath}alliancerace/${name}`

/** The picture of a thing on the track. */
export function pictureOfThing(type = 0): string | undefined {
  const icon = Config('alliraceshow')?.[type]?.icon
  return icon && racePicture(icon)
}
