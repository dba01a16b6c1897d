import type { Node } from '#engine'
import type { Battle } from '../../protocol'
import { Config } from '../../tables'
import { warnOnce } from '../../tables/warn_once'
import { pairsOf } from './rules'
import { showOn } from './shows'

type Buff = Battle.BuffData

/** The kind of buff that changes attributes, and those that freeze a figure. */
const ATTRIBUTES = 7
const FREEZING = [4, 20]

/** What the buffs add up to for each attribute, in the order of their first mention. */
export function attributeChanges(buffs: readonly Buff[]): { id: number; value: number }[] {
  const sums = new Map<number, number>()
  for (const { id, value, spSkill } of buffs) {
    if (id !== ATTRIBUTES || (spSkill && Config('cardcharacter')?.[spSkill]?.hide)) continue
    for (const [attribute, amount] of pairsOf(value))
      if (amount) sums.set(attribute, (sums.get(attribute) ?? 0) + amount)
  }
  return [...sums].map(([id, value]) => ({ id, value }))
}

/** The buffs after their bearer's turn. */
export const countedDown = (buffs: readonly Buff[]): Buff[] =>
  buffs.map((buff) => ({ ...buff, round: buff.round - 1 })).filter(({ round }) => round > 0)

/** The animations of a unit's buffs: one loop for each kind. */
export class BuffShows {
  private readonly _buffAnimObj = new Map<number, Node | undefined>()

  constructor(private readonly node: Node) {}

  get freezing(): boolean {
    return FREEZING.some((id) => this._buffAnimObj.has(id))
  }

  show(buffs: readonly Buff[]): void {
    for (const loop of this._buffAnimObj.values()) loop?.destroy()
    this._buffAnimObj.clear()
    for (const buff of buffs) this._addBuffAnimInfo(buff)
  }

  private _addBuffAnimInfo({ id, round, value }: Buff): void {
    const row = Config('bufftype')?.[id]
    if (!row) return warnOnce('不存在的buffId', id)
    showOn(this.node, row.action2)
    if (!row.action || !round) return
    const loop = (value.some((amount) => amount < 0) && row.action1) || row.action
    this._buffAnimObj.get(id)?.destroy()
    this._buffAnimObj.set(id, showOn(this.node, loop, true))
  }
}
