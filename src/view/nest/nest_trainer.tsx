import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import type { entity_static_player } from '../../entity/entity_static_player'
import { zqx } from '../../zqx'
import { blocksOf, centreOf, cornersOf, type NestGrid, placeOf, START } from './nest_grid'

/** Pixels a second. */
const PACE = 400
const EFFECT_ABOVE = 30

/** The trainer on a nest's grid. Its node lies on the grid's top left corner. */
export class NestTrainer extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return <node {...props} />
  }

  /** The cell where the last walk has ended. */
  pos = START
  private figure: entity_static_player | undefined

  enter(pos: number): void {
    this.pos = pos
    const image = zqx.DataMgr.getDataInst('Role').getRolePlayerId() ?? 0
    zqx.EntityMgr.createRolePlayerById(image, true, (figure, node) => {
      if (!this.isValid) return node.destroy()
      this.figure = figure
      figure.RUNSPEED = PACE
      figure.setPosition(centreOf(placeOf(this.pos)))
      this.node.addChild(node)
    })
  }

  /** A later walk replaces this one, and its `arrived` with it. */
  walk(grid: NestGrid, goal: number, arrived: () => void): void {
    const path = zqx.SceneMgr.getPath(placeOf(this.pos), placeOf(goal), blocksOf(grid)) ?? []
    const end = () => {
      this.pos = goal
      this.figure?.setPosition(centreOf(placeOf(goal)))
      arrived()
    }
    if (this.figure) this.figure.moveByPath(cornersOf(path).map(centreOf), end)
    else end()
  }

  /** Plays an animation on the trainer, once. */
  playEffect(animation: number, ended?: () => void): void {
    const { x, y } = this.figure?.node ?? centreOf(placeOf(this.pos))
    const played = zqx.ResMgr.createAnimById(animation, 1, () => this.isValid && ended?.())
    played.setPosition(x, y + EFFECT_ABOVE)
    this.node.addChild(played)
  }
}
