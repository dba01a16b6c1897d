/** The dark plum of every outline. */
export const INK = '#2B1B45'

const channels = (colour: string) => [1, 3, 5].map((i) => Number.parseInt(colour.slice(i, i + 2), 16))

/** The colour at `share` of the way from one to the other, all as #RRGGBB. */
export function mix(from: string, to: string, share: number): string {
  const end = channels(to)
  return `#${channels(from)
    .map((value, i) =>
      Math.round(value + (end[i]! - value) * share)
        .toString(16)
        .padStart(2, '0'),
    )
    .join('')}`
}
