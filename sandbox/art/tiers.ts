/** The names of the brannock trial's tiers, from the lowest. */
export const TIER_NAMES: [zh: string, en: string, kr: string][] = [
  ['青铜', 'Bronze', '브론즈'],
  ['白银', 'Silver', '실버'],
  ['黄金', 'Gold', '골드'],
  ['翡翠', 'Jade', '비취'],
  ['蓝宝石', 'Sapphire', '사파이어'],
  ['大师', 'Master', '마스터'],
]
