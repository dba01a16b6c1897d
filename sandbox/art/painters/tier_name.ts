/*
 * Writes a tier's name as a picture, in the reader's language if the lettering can write it and in
 * English otherwise.
 */
import { INK } from '../colours'
import { canWrite, lettering } from '../lettering'
import type { Painter } from '../painter'
import { TIER_NAMES } from '../tiers'

export const path: Painter['path'] = /^brannock\/name\/([1-6])$/
export const samples = ['brannock/name/5']

export const paint: Painter['paint'] = ([, tier], language) => {
  // The path admits 1 to 6, so tier 1 reads entry 0.
  const [zh, en, kr] = TIER_NAMES[Number(tier) - 1]!
  const name = language !== 'en' && canWrite(language) ? { zh, kr }[language] : en
  const markup = lettering(name, 180, 68, 60, INK, 12) + lettering(name, 180, 68, 60, '#FFE27A')
  return { width: 360, height: 96, markup }
}
