import { host } from '../../config'
import { globals } from '../../global'
import { Config } from '../../tables'
import { configNumber } from '../../tables/config_value'

/** Rows of `configvalue` that say which pictures a build has. */
const MODELS = 10116
const FULL_PICTURES = 10225
export const PICTURE_SCALE = 10148

export const folder = (name: string) => `${globals.ResNetPath}${name}${host.ResType ?? ''}/`

export const getCardPath = (place: string, name: string | number) => folder(place) + name
export const getCardHalfPath = getCardPath

export function getItemPath(itemId: number | string): string {
  return folder('itemicon') + (Config('item')?.[itemId]?.icon ?? itemId)
}

/** A creature's head on clear ground, for cells; nothing for an id that is no creature's. */
export function getCellHeadPath(cardId: number | string): string | undefined {
  const card = Config('card')?.[cardId]
  return card && `${globals.ResNetPath}zuvohead/${card.head}`
}

/** The item's picture; for a creature's fragments its head. */
export function getIconPath(itemId: number | string): string {
  return Config('item')?.[itemId]?.type === 'CHIP' ? getRewardPath(itemId) : getItemPath(itemId)
}

/** The item's picture; for a creature and its fragments the creature's head. */
export function getRewardPath(itemId: number | string): string {
  const { type, effecttype, effectvalue } = Config('item')?.[itemId] ?? {}
  const isCreature = type === 'CARD' || (type === 'CHIP' && effecttype === 'CARDCHIP')
  const head = isCreature && (getCellHeadPath(itemId) ?? getCellHeadPath(effectvalue?.[1] ?? 0))
  return head || getItemPath(itemId)
}

/** A figure or an object that adorns a banner. */
export const getMascotPath = (name: string) => `${globals.ResNetPath}mascot/${name}`

/** The id in table `image` of a creature's pictures. */
export const imageOfCard = (cardId: number | string) => Config('card')?.[cardId]?.model ?? cardId

/** The same of a trainer: the outfit's, or the one that all of their sex have, also where no table knows the outfit. */
export const imageOfTrainer = (outfit = 0, sex = 0) =>
  Config('wardrobe')?.[outfit]?.sourse ?? Config('roleimage')?.[sex || 1]?.res

/** A trainer's portrait; a build without the table `head` names the picture itself. */
export const getPortraitPath = (head: number | string) =>
  `${globals.ResNetPath}head/${Config('head')?.[head]?.icon ?? head}`

/** The banner of a title; nothing for a trainer who wears none. */
export function getTitlePath(title = 0): string | undefined {
  const picture = Config('title')?.[title]?.sourse
  return picture ? `${globals.ResNetPath}title/${picture}` : undefined
}

/** The sign of a kind or an attribute; in the folders "danzu" and "pingji" that of an egg group and a grade. */
export const getSignPath = (name: string | number) => `${globals.ResNetPath}attribute/${name}`

/** A creature's picture: its model where builds have models, else the head or the whole. */
export function getCardHeadPath(
  imageId: number | string,
  wantModel?: boolean,
  wantMore?: boolean,
  wantHead?: boolean,
): string {
  const row = Config('image')?.[imageId]
  if (!row) {
    console.error('get image config error: imageId =', imageId)
    return `${globals.ResNetPath}card/${imageId}`
  }
  if (wantModel && configNumber(MODELS) === 1) return (wantMore ? row.more : row.model) ?? ''
  if (configNumber(FULL_PICTURES) !== 1) return `${globals.ResNetPath}card/${row.head}`
  return globals.ResNetPath + (wantHead ? `head/${row.head}` : `card/${row.pic}`)
}

/** Nothing until the creatures' table is there. */
export function getHeadPath(cardId: number | string, wantHead?: boolean): string | undefined {
  return Config('card') && getCardHeadPath(imageOfCard(cardId), false, false, wantHead)
}
