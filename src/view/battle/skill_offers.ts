import type { Battle } from '../../protocol'
import { Config } from '../../tables'
import type { SkillRow } from '../../tables/rows/skill'
import { warnOnce } from '../../tables/warn_once'

/** The blow for those who can use nothing else. */
const FREE_BLOW = 40003
/** The buff that names a unit's target, and how many it has to hit. */
export const FORCED_TARGET = 26

/** A skill that the player may choose. */
export interface SkillOffer {
  skillCfg: SkillRow
  /** Uses left. */
  count: number
  /** It costs more SP than the unit has. */
  cantUse: boolean
  /** Its place among all the unit's skills, from 0. */
  skillIndex: number
}

export interface Turn {
  offers: SkillOffer[]
  /** The highest type among all the unit's skills. */
  skilltype: number
  /** The only unit that it may aim at. */
  _selectUid: number | undefined
}

/** What a unit can choose from. */
export function turnOf(
  skills: readonly Battle.SkillData[],
  sp: number,
  buffs: readonly Battle.BuffData[],
): Turn {
  const all = skills.flatMap(({ id, count }, skillIndex) => {
    const row = Config('skill')?.[id]
    if (!row) {
      warnOnce('There is no skill', id)
      return []
    }
    // Some tables leave out zeros.
    const skillCfg = { ...row, skilltype: row.skilltype ?? 0, power: row.power ?? 0, sp: row.sp ?? 0 }
    return [{ skillCfg, count, cantUse: skillCfg.sp > sp, skillIndex }]
  })
  const bond = buffs.find(({ id }) => id === FORCED_TARGET)
  const [_selectUid, targets = 1] = bond?.value ?? []
  const fitting = all.filter(
    ({ skillCfg: { targetnum } }) => !bond || (targets > 1 ? targetnum !== 1 : targetnum <= 1),
  )
  const isFree = ({ skillCfg }: SkillOffer) => skillCfg.id === FREE_BLOW
  const hasOther = fitting.some((offer) => !isFree(offer) && !offer.cantUse && offer.count !== 0)
  const offers = fitting.filter((offer) => !hasOther || !isFree(offer))
  return { offers, skilltype: Math.max(0, ...all.map(({ skillCfg }) => skillCfg.skilltype)), _selectUid }
}
