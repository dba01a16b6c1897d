/** An item as far as fusing is concerned. */
export interface Material {
  uid: number
  id: number
  quality: number
}

export const BEST_FUSABLE = 5

/** What the fill button chooses: more of the chosen quality if there are enough, else the lowest of which there are. */
export function filled<Item extends Material>(
  chosen: readonly Item[],
  spare: readonly Item[],
  needed: (quality: number) => number,
): readonly Item[] {
  const ofQuality = (wanted: number) =>
    spare.filter(({ quality }) => quality === wanted).sort((a, b) => a.id - b.id)
  const ready = spare
    .map(({ quality }) => quality)
    .filter((quality) => ofQuality(quality).length >= needed(quality))
  if (!ready.length) return chosen
  const kept = chosen.filter(({ quality }) => ready.includes(quality))
  const quality = kept[0]?.quality ?? Math.min(...ready)
  const more = ofQuality(quality).filter(({ uid }) => !kept.some((item) => item.uid === uid))
  return [...kept, ...more].slice(0, needed(quality))
}
