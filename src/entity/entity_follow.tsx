import { moveTo, type Node, type Vec2 } from '#engine'
import { Piece } from '../core/kit'
import { FollowDirection, globals } from '../global'
import { RoleFollow } from '../map/role_follow'
import { Config } from '../tables'
import { zqx } from '../zqx'
import type { entity_playerAction } from './entity_playerAction'
import { entity_playerEqAction } from './entity_playerEqAction'

/** A line of creatures behind somebody; each takes the first one and hands on the rest. */
export interface FollowData {
  owner: entity_playerAction
  /** The creatures that are still to come. */
  follow: readonly number[]
  /** Where the owner stands. */
  defaultPos: Vec2
}

export const layout = (
  <node>
    <Piece name="icon_ty" is="shadow" scale={0.3} />
  </node>
)

/** It is seen at least so far to the side of its leader, who would hide it otherwise. */
const ASIDE = 30
const SIDESTEP = 0.25

/** A creature that walks behind its trainer, or behind the creature before it. */
export class entity_follow extends entity_playerEqAction {
  override IgnoreBlockMove = true
  private _followData: FollowData | undefined
  private _leader: Node | undefined
  private _aside = ASIDE

  setData(data: FollowData): void {
    this._followData = data
  }

  override onLoad(): void {
    super.onLoad()
    this._autoRun = false
    const data = this._followData
    this._followData = undefined
    if (!data?.follow.length || !data.owner.isValid) return this.node.destroy()
    this._initFollow(data)
    this._leader = data.owner.node
    for (const part of this.node.children) part.x = ASIDE
    this.node.on('move-step', () => this._keepInSight())
  }

  override stop(): void {
    super.stop()
    this._keepInSight()
  }

  /** Only its picture steps aside; its cells stay those of its leader. */
  private _keepInSight(): void {
    if (!this._leader) return
    const apart = Math.round(this.node.x - this._leader.x)
    const x = (apart < 0 ? -1 : 1) * Math.max(0, ASIDE - Math.abs(apart))
    if (x === this._aside) return
    this._aside = x
    for (const part of this.node.children) {
      part.stopAllActions()
      part.runAction(moveTo(SIDESTEP, x, part.y))
    }
  }

  private _initFollow({ owner, follow: [creature, ...others], defaultPos: { x, y } }: FollowData): void {
    const place = { x, y: y - 2 }
    this.setGridPos(place)
    this._showCreature(creature!)
    this.node.addComponent(RoleFollow).setOwner(owner, [
      { x, y },
      { x, y: y - 1 },
    ])
    if (others.length) bringFollower({ owner: this, follow: others, defaultPos: place })
  }

  private _showCreature(creature: number): void {
    const row = Config('image')?.[Config('card')?.[creature]?.image ?? '']
    if (!row?.follow) return console.warn('There is no follower’s figure of the creature', creature)
    this.initAnimPath({
      animPath: `${globals.ResNetPath}follow/${row.follow}`,
      offsetX: row.followdeviation?.[0],
      offsetY: row.followdeviation?.[1],
      scale: row.followscale || 100,
    })
  }

  protected override _getAnimName(_path: string): string {
    return String(FollowDirection[this._directionIndex])
  }
}

/** Puts the first creature of the line on its owner's map; those after it come by themselves. */
export function bringFollower(data: FollowData, arrived?: (first: entity_follow) => void): void {
  zqx.EntityMgr.createFollowZuvo(data, (follower) => {
    const map = data.owner._mapCp
    if (!data.owner.isValid || !map) return follower.node.destroy()
    map.addObject(follower, data.defaultPos)
    arrived?.(follower)
  })
}
