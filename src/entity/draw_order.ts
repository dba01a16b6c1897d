/** Above the highest place of any map; as an order, in front of all that is sorted by height. */
export const NEAREST = 16384

/** The order among the siblings of what stands at that height of a map: lower things are in front. */
export const orderAt = (y: number) => NEAREST - y
