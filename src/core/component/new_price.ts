import { loop, type Node } from '#engine'

/** When the layouts last showed another price than before, by the loop's time. */
const changes = new WeakMap<object, number>()

/** For what shows a price: its neighbours in the layout around it may be the buttons that pay. */
export function priceChanged({ parent }: Node): void {
  const around = parent?.layoutParts
  if (around) changes.set(around, loop.time)
}

/** When the price beside or on a button last changed. */
export const newPriceAt = ({ layoutParts }: Node): number =>
  (layoutParts && changes.get(layoutParts)) ?? Number.NEGATIVE_INFINITY
