const CREATURES: Record<string, string> = {
  fox: '848',
  bear: '145',
  bird: '146',
  drake: '131',
  jelly: '260',
  turtle: '725',
  beetle: '70',
  sprout: '647',
  minnow: '232',
  moth: '377',
  rock: '58',
  hare: '635',
  snail: '140',
  stag: '189',
  toadstool: '302',
  crab: '111',
}

/** The figure of a creature's nickname, a creature's seed or a trainer (`m12`, `f3`); nothing for other names. */
export function beingNamed(name: string): string | undefined {
  if (Object.hasOwn(CREATURES, name)) return CREATURES[name]
  return /^[mf]?\d+$/.test(name) ? name : undefined
}
