import { fadeTo, instantiate, moveTo, type NodeProps, type NodeRecord, scaleTo, together } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { getCellHeadPath } from '../../core/component/picture_paths'
import { Piece } from '../../core/kit'
import type { UnitRecord } from '../../entity/monster/battle_scene'
import { zqx } from '../../zqx'
import { battle_top_unit } from './battle_top_unit'

const MOST = 5
const STEP = 84
const SMALL = 0.6

const placeAt = (index: number) => (index ? { x: -STEP * index - 40, scale: SMALL } : { x: 0, scale: 0.9 })

/** Who is on turn, at its own place, and to the left of it who comes next. */
export class QueueBar extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node {...props} needs={['battle_top_unit']}>
        <Piece name="ndBar" is="pill" anchor={[1, 0.5]} x={34} height={88} />
        <node name="ndIcons" />
      </node>
    )
  }

  /** The order of the battle's start, without the fallen. */
  private _queue: readonly number[] = []
  private records: readonly UnitRecord[] = []
  /** By their places. */
  private icons: battle_top_unit[] = []

  _setTopQueue(queue: readonly number[], records: readonly UnitRecord[]): void {
    this._queue = records.length > 0 ? queue : []
    this.records = records
    // Held here, a head is there when it comes into sight.
    for (const head of new Set(records.map(({ id }) => getCellHeadPath(id))))
      if (head) this.getSpriteFrameFromNet(head, () => {})
    this.part('ndIcons').clear()
    this.icons = this._queue.slice(0, MOST).map((_, index) => {
      const node = instantiate('battle_top_unit')
      const { x, scale } = placeAt(index)
      node.x = x
      node.scale = scale
      this.part('ndIcons').addChild(node)
      return node.getComponent(battle_top_unit)!
    })
    this.fill(this._queue)
  }

  /** A turn has passed: all move up, and the first head comes back in at the far end. */
  _refreshTopUnit(queue: readonly number[]): void {
    const shown = [...queue, ...this._queue].slice(0, Math.min(MOST, this._queue.length))
    for (const { node } of this.icons.splice(shown.length)) node.destroy()
    const first = this.icons.shift()
    if (first) {
      this.icons.push(first)
      first.node.x = placeAt(shown.length).x
      first.node.scale = SMALL
      first.node.opacity = 0
    }
    const time = zqx.SkillMgr.time(0.2)
    for (const [index, { node }] of this.icons.entries()) {
      const { x, scale } = placeAt(index)
      node.stopAllActions()
      node.runAction(together(moveTo(time, x, 0), scaleTo(time, scale), fadeTo(time, 255)))
    }
    this.fill(shown)
  }

  deletQueueBuyUid(uid: number): void {
    this._queue = this._queue.filter((other) => other !== uid)
  }

  private fill(uids: readonly number[]): void {
    const { records, icons } = this
    this.part('ndBar').width = Math.min(STEP * uids.length + 40, 460)
    this.shown('ndBar', uids.length > 0)
    for (const [index, icon] of icons.entries())
      icon.setTopData(records[uids[index]! - 1] ?? records.at(-1)!, index)
  }
}
