import { loop, type Node } from '#engine'

interface Tag {
  pays: boolean
  /** Coins, too, and what is paid in series. */
  costs: boolean
  price: string
  /** When it last told another price than before, by the loop's time. */
  changedAt: number
}

/** What the prices of each layout tell. */
const tags = new WeakMap<object, Map<Node, Tag>>()

/** For what shows a price: its neighbours in the layout around it may be the buttons that pay. */
export function tagPrice(node: Node, pays: boolean, price: string, costs = pays): void {
  const around = node.parent?.layoutParts
  if (!around) return
  const prices = tags.get(around) ?? new Map<Node, Tag>()
  const before = prices.get(node) ?? { price, changedAt: Number.NEGATIVE_INFINITY }
  const changedAt = before.price === price ? before.changedAt : loop.time
  tags.set(around, prices.set(node, { pays, costs, price, changedAt }))
}

/** What the prices beside or on a button tell: whether it pays, and since when. What is free for now is sold, too. */
export function priceAt({ layoutParts }: Node) {
  const prices = [...((layoutParts && tags.get(layoutParts)) ?? [])]
  const seen = prices.filter(([node]) => node.activeInHierarchy)
  return {
    pays: seen.some(([, { pays }]) => pays),
    costs: seen.some(([, { costs }]) => costs),
    sells: prices.length > 0,
    since: Math.max(...seen.flatMap(([node, { changedAt }]) => [changedAt, node._turned])),
  }
}
