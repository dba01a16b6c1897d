import type { BaseType } from '../../../protocol'
import { Config } from '../../../tables'
import { configList, configNumber } from '../../../tables/config_value'
import { zqx } from '../../../zqx'
import { isAsChosen } from '../../common/as_chosen'
import { idleBeside } from '../steps/spares'
import type { Subject } from '../steps/subject'

/** What a step uses up: a creature (type 0), or one of a stack of cards (type 1). */
export type Fodder = { type: 0; cfg: BaseType.CardInfo } | { type: 1; cfg: BaseType.BagData }

/** What the fodder is chosen for. */
export const Use = { awakening: 1, breakthrough: 2 } as const

declare module '../../../newStore' {
  interface DesignEvents {
    /** The player has closed the choice of fodder. */
    didAwakeningAddBtn: { list: Fodder[]; type: (typeof Use)[keyof typeof Use] }
  }
}

export const TOO_FEW_PICKED = 1001836
const MOST_OFFERED = 10322
const KIN_BONUS = 10298

const mostOffered = () => configNumber(MOST_OFFERED) || Number.POSITIVE_INFINITY
const offered = (creatures: BaseType.CardInfo[]) => creatures.map((cfg): Fodder => ({ type: 0, cfg }))

/** Idle creatures of its species, then the cards of its quality out of a constant's list. */
export function copiesOf({ uid, creature, card }: Subject, cards: number): Fodder[] {
  const { mapBag = [] } = zqx.NewStore.getData('bagInfo')
  const stack = configList(cards)
    .filter((id) => Config('item')?.[id]?.quality === card.quality)
    .flatMap((id) => mapBag.find((item) => item.id === Number(id)) ?? [])
    .at(-1)
  // It may lie in several stacks.
  const held = mapBag.reduce((sum, { id, count }) => sum + (id === stack?.id ? count : 0), 0)
  const length = Math.min(held, mostOffered())
  const singles = stack ? Array.from({ length }, (): Fodder => ({ type: 1, cfg: stack })) : []
  const twins = idleBeside(uid).filter(({ id }) => id === creature.id)
  return [...offered(twins), ...singles].slice(0, mostOffered())
}

/** What of a choice there still is: a step may have ended while the player chose. */
export function stillOffered(chosen: readonly Fodder[], offers: readonly Fodder[]): Fodder[] {
  const left = [...offers]
  return chosen.filter(({ cfg }) => {
    const at = left.findIndex((offer) => offer.cfg.uid === cfg.uid && isAsChosen(cfg, offer.cfg))
    return at >= 0 && left.splice(at, 1)
  })
}

export const idleOfQuality = ({ uid }: Subject, quality: number): Fodder[] =>
  offered(idleBeside(uid).filter(({ id }) => Config('card')?.[id]?.quality === quality)).slice(
    0,
    mostOffered(),
  )

export const creaturesIn = (fodder: readonly Fodder[]) =>
  fodder.flatMap((entry) => (entry.type === 0 ? entry.cfg : []))

/** What an injection's chance gains, in 1/100 %, when the first of its fodder shares a kind with the species. */
export function kinBonus([first]: readonly Fodder[], species: number): number {
  const kindsOf = (id: number) => Config('card')?.[id]?.attribute ?? []
  const kin =
    first?.type === 0 && kindsOf(first.cfg.id).some((kind) => kind && kindsOf(species).includes(kind))
  return kin ? configNumber(KIN_BONUS) : 0
}
