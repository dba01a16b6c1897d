import { assistMembers, assistShare, assistSlotOf, qualityOf } from '../../mgrs/code_base/assist'
import { creatureOf } from '../../mgrs/code_base/creatures'
import type { BaseType } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'

export type Creature = BaseType.CardInfo

/** The player's creatures that fit, the best first. */
export const byQuality = (fits: (creature: Creature) => boolean) =>
  (zqx.NewStore.getData('bagInfo').cardBag ?? []).filter(fits).sort((a, b) => qualityOf(b) - qualityOf(a))

export const slotCount = () => Object.keys(Config('spiritHelp') ?? {}).length

/** The team's own records say who sits where; those of the bag are newer in all else. */
export function assistantOn(slot: number): Creature | undefined {
  const member = assistMembers().find((each) => assistSlotOf(each) === slot)
  return member && (creatureOf(member.uid) ?? member)
}

/** 0 for a creature outside the team. */
export function slotOf(uid: number | undefined): number {
  const member = assistMembers().find((each) => each.uid === uid)
  return member ? assistSlotOf(member) : 0
}

/** What the team lends of an attribute. */
export function assistTotal(attribute: number): number {
  return assistMembers()
    .map(assistSlotOf)
    .reduce((sum, slot) => {
      const creature = assistantOn(slot)
      const share = assistShare(slot, creature)
      const own = share.attribute === attribute ? (creature?.attrList[attribute - 1]?.value ?? 0) : 0
      return sum + Math.floor((share.rate * own) / 10000)
    }, 0)
}

/** A creature of its line is in some team already. */
export function hasKinInTeams({ id }: Creature): boolean {
  const { getSameElvesFunc } = zqx.DataMgr.getDataInst('Spirit')
  const { list = [] } = zqx.NewStore.getData('teamInfo')
  return list.some(({ info }) => info.some((member) => member && getSameElvesFunc(id, member.id)))
}

/** Of ten-thousandths, rounded down: "12%". */
export const wholePercent = (rate: number) => `${Math.floor(rate / 100)}%`
