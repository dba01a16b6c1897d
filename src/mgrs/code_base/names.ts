import { globals, lang } from '../../global'

/** Blanks, and signs that draw nothing: by them alone two names would differ and look alike. */
const UNSEEN = /[\p{DI}\p{Cf}\p{Z}\u2800]/u

/** Whether only letters and digits are in it that everybody can see. */
export const isLegible = (name: string) =>
  /^[A-Za-z0-9\u0800-\u9fa5\uac00-\ud7ff]+$/.test(name) && !UNSEEN.test(name)

/** Whether a player may take the name, and the reason when not. */
export function nameCheck(name: string) {
  const { MIN, MAX } = globals.RoleNameLength
  let msg = ''
  if (!name) msg = lang.PleaseName
  else if (!isLegible(name)) msg = lang.IncludeSpe
  else if (name.length < MIN) msg = lang.AtLeastTwo
  else if (name.length > MAX) msg = lang.HaveNameAdd
  return { result: !msg, msg }
}

/** Length of a name: 1 for each ASCII letter or digit, 3 for every other character. */
export const getStrNameLength = (name: string) =>
  [...name].reduce((length, character) => length + (/[A-Za-z0-9]/.test(character) ? 1 : 3), 0)

/** Length of a text in which wide characters count twice. */
export const getStrLength = (text: string) => text.length + (text.match(/[\u0391-\uffe5]/g)?.length ?? 0)

/** Keeps apostrophes out of guild names and descriptions. */
export const getChangeTxt = (text: string) => text.replaceAll("'", '`')
