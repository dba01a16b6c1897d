import type { BaseType } from '../../protocol'
import { zqx } from '../../zqx'

type Creature = BaseType.CardInfo

const BATTLE = 1
/** Where closing the roster leads, by what the opener said. */
const GEAR_WAYS: Record<string, number> = { pstone: 44, elf: 49 }

export const isMember = (uid: number | undefined) =>
  uid !== undefined && zqx.DataMgr.getDataInst('Spirit').getMainTeamElvesFunc(uid)

/** The battle team and the place in it. */
const placeOf = (uid: number) => zqx.CodeBase.getTeamSpriteEnterFunc(BATTLE, uid).join()

/** The way back to the gear from which the player came to the roster. */
export class GearReturn {
  readonly way: number | undefined
  /** Where the creature stood whose gear it was. */
  private readonly origin: { uid: number; place: string } | undefined

  /** `choice` is the team member that was on show last. */
  constructor(
    close = '',
    public choice?: Creature,
  ) {
    this.way = GEAR_WAYS[close]
    if (choice && isMember(choice.uid)) this.origin = { uid: choice.uid, place: placeOf(choice.uid) }
  }

  /** The creature whose gear is shown next: the one the player came from, unless the team has changed. */
  creature(shown: Creature | undefined, first: Creature | undefined): Creature | undefined {
    const { choice, origin } = this
    const creature = isMember(shown?.uid) ? shown : choice
    if (!choice || !isMember(choice.uid)) return creature
    const stays = origin && creature?.uid === origin.uid && placeOf(choice.uid) === origin.place
    return stays ? creature : first
  }
}
