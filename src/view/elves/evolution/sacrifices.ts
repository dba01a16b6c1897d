import { creatureOf, speciesOf } from '../../../mgrs/code_base/creatures'
import type { BaseType } from '../../../protocol'
import { configList } from '../../../tables/config_value'
import { zqx } from '../../../zqx'
import { AWAKENING_CARDS, BREAKTHROUGH_CARDS, counted, idleBeside } from '../steps/spares'

export const MATERIAL = 8014

/** The first step is the activation. */
export const Mode = { activation: 0, levelUp: 1 } as const

/** What can be given for a super-ancient level; each kind has a tab. */
export const Kind = { creature: 0, card: 1, material: 2 } as const

export interface Sacrifice {
  type: number
  /** Of the creature, or of the stack in the bag. */
  uid: number
  /** Tells the units of a stack apart. */
  oldIndex: number
  /** The creature, or the item's id. */
  cfg: BaseType.CardInfo | number
}

declare module '../../../newStore' {
  interface DesignEvents {
    /** The player has closed the choice of sacrifices. */
    ancientSelectBack: { list: Sacrifice[] }
  }
}

/** The least grade of a creature, and the place from which on the lists of cards count. */
const LIMITS = 10376

export const same = (a: Sacrifice, b: Sacrifice) =>
  a.type === b.type && a.uid === b.uid && a.oldIndex === b.oldIndex

const mapBag = () => zqx.NewStore.getData('bagInfo').mapBag ?? []

function creaturesFor(uid: number, mode: number) {
  const own = creatureOf(uid)
  if (mode === Mode.activation) return idleBeside(uid).filter(({ id }) => id === own?.id)
  const least = Number(configList(LIMITS)[0]) || 10
  return idleBeside(uid)
    .filter((other) => (speciesOf(other)?.assess ?? 0) >= least)
    .sort((a, b) => speciesOf(b)!.quality - speciesOf(a)!.quality || b.id - a.id)
}

function stacksOf(type: number) {
  if (type === Kind.material)
    return mapBag()
      .filter(({ id }) => id === MATERIAL)
      .slice(0, 1)
  const from = Number(configList(LIMITS)[1]) || 6
  const cards = [AWAKENING_CARDS, BREAKTHROUGH_CARDS].flatMap((list) => configList(list).slice(from - 1))
  return mapBag().filter(({ id }) => cards.includes(`${id}`))
}

/** What a tab offers for the creature. */
export function sacrificesFor(uid: number, mode: number, type: number): Sacrifice[] {
  if (type === Kind.creature)
    return creaturesFor(uid, mode).map((cfg) => ({ type, uid: cfg.uid, oldIndex: 0, cfg }))
  return stacksOf(type)
    .flatMap((stack) => Array.from({ length: stack.count }, () => stack))
    .map(({ id, uid = 0 }, oldIndex) => ({ type, uid, oldIndex, cfg: id }))
}

export const creaturesIn = (chosen: readonly Sacrifice[]) =>
  chosen.flatMap(({ cfg }) => (typeof cfg === 'number' ? [] : cfg))

/** Those whose stack has left the bag are passed over. */
export const itemsIn = (chosen: readonly Sacrifice[]) =>
  counted(
    chosen
      .filter(({ type }) => type !== Kind.creature)
      .flatMap(({ uid }) => mapBag().find((stack) => stack.uid === uid)?.id ?? []),
  )
