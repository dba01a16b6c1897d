import { type Finger, type Node, rectHolds, type Vec2 } from '#engine'
import type { Figure } from '../../core/kit'
import { refuse } from '../../mgrs/code_base/say'
import type { BaseType } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { rosterRoom } from '../mail'

const TAKE_OFF = 10
const ROSTER_FULL = 1001516
/** A finger that goes no further has tapped. */
const TAP = 8

interface Places {
  root: Node
  /** The slots of the team, and the list with its cells. */
  slots: readonly Node[]
  list: Node
  cells: readonly Node[]
}

const isUnder =
  ({ lost, point }: Finger) =>
  (node: Node) =>
    !lost && node.active && rectHolds(node.worldBox, point)

/** A creature that a finger carries from the roster into the team, or back. */
export class RosterCarrying {
  private carried: BaseType.CardInfo | undefined
  private isMember = false

  /** `droppedOn` hears of a creature of the list that was dropped on another cell. */
  constructor(
    private readonly places: Places,
    private readonly ghost: Figure,
    private readonly droppedOn: (uid: number, cell: number) => void,
  ) {
    const { root } = places
    root.on('touch-move', ({ finger }) => this.follow(finger.point))
    root.on('touch-end', ({ finger }) => this.drop(finger))
    root.on('touch-cancel', ({ finger }) => this.drop(finger))
  }

  get isCarrying(): boolean {
    return !!this.carried
  }

  fromList(creature: BaseType.CardInfo, at: Vec2): void {
    this.take(creature, false, at)
  }

  fromTeam(member: BaseType.CardInfo | undefined, { travel, point }: Finger): void {
    if (!member || this.carried || travel <= TAP) return
    zqx.NewStore.triggerDesignListener('hideModel', { hide: false, id: member.id })
    this.take(member, true, point)
  }

  private take(creature: BaseType.CardInfo, isMember: boolean, at: Vec2): void {
    this.carried = creature
    this.isMember = isMember
    this.ghost.node.active = true
    const image = Config('card')?.[creature.id]?.image
    if (image) this.ghost.showCreature(image)
    this.follow(at)
  }

  private follow(point: Vec2): void {
    if (this.carried) this.ghost.node.position = this.places.root.fromWorld(point)
  }

  private drop(finger: Finger): void {
    const { carried } = this
    if (!carried) return
    this.carried = undefined
    this.ghost.node.active = false
    if (this.isMember) this.dropMember(carried, isUnder(finger)(this.places.list))
    else this.dropOther(carried, isUnder(finger))
  }

  private dropMember({ uid, id }: BaseType.CardInfo, inList: boolean): void {
    const { held, room } = rosterRoom()
    if (inList && held >= room) refuse(ROSTER_FULL)
    else if (inList) zqx.NewStore.triggerDesignListener('pushTeam', { uid, index: TAKE_OFF, replace: false })
    zqx.NewStore.triggerDesignListener('hideModel', { allShow: inList, hide: true, id })
  }

  private dropOther({ uid, id }: BaseType.CardInfo, isHere: (node: Node) => boolean): void {
    const index = this.places.slots.findIndex(isHere)
    if (index >= 0) zqx.NewStore.triggerDesignListener('pushTeam', { uid, index, replace: true, id })
    else this.droppedOn(uid, this.places.cells.findIndex(isHere))
    zqx.NewStore.triggerDesignListener('backpackClickEnd', true)
  }
}
