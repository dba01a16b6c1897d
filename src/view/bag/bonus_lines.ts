import { lang } from '../../global'
import type { Bonus } from '../../tables/columns'

type Entry = readonly [attribute: number, value: number, perTenThousand?: unknown]

/** "Attack+12" or, for a share, "Attack+5%"; `shares` names the attributes of shares in their own way. */
function line([id, value, isShare]: Entry, joint: string, percent: (value: number) => number, shares = true) {
  if (!isShare) return `${lang.EquipMentType[id] ?? ''}${joint}${value}`
  const names = shares ? lang.EquipMentPerType : lang.EquipMentType
  return `${names[id] ?? ''}${joint}${percent(value)}%`
}

const whole = (value: number) => Math.floor(value / 100)

/** The bonuses of an outfit, or of several together. */
export const outfitLines = (bonuses: readonly Entry[]) => bonuses.map((each) => line(each, ':', whole))
export const titleLines = (bonuses: readonly Entry[]) =>
  bonuses.map((each) => line(each, '+', (value) => value / 100))
export const titleTotals = (bonuses: readonly Entry[]) => bonuses.map((each) => line(each, '+', whole))
/** In the windows that tell of a single outfit or title. */
export const detailLines = (bonuses: readonly Entry[]) =>
  bonuses.map((each) => line(each, '+', (value) => Math.round(value / 100), false))

/** One bonus for each attribute: first the plain ones, then the shares. */
export function sumBonuses(bonuses: readonly Bonus[]): Entry[] {
  return [0, 1].flatMap((isShare) =>
    Object.keys(lang.EquipMentType).flatMap((key): Entry[] => {
      const id = Number(key)
      const same = bonuses.filter((each) => each[0] === id && Number(!!each[2]) === isShare)
      const sum = same.reduce((total, [, value]) => total + value, 0)
      return same.length ? [[id, sum, isShare]] : []
    }),
  )
}

/** Lines side by side, for two labels. */
export function inColumns(lines: readonly string[]): [left: string, right: string] {
  const half = Math.ceil(lines.length / 2)
  return [lines.slice(0, half).join('\n'), lines.slice(half).join('\n')]
}
