import { type Color, Component, component, type NodeProps, type NodeRecord } from '#engine'
import type { entity_static_player } from '../../entity/entity_static_player'
import { zqx } from '../../zqx'

type Look = Parameters<entity_static_player['setRoleImage']>

/** The room that a figure takes when it is not scaled. */
const NATURAL = { creature: 160, trainer: 108 }

/** Shows one creature or trainer after the other as a living figure. */
export class Figure extends Component {
  /** The room it takes, whoever it shows; 0 leaves each its own. */
  size = 0
  private model: entity_static_player | undefined
  private look: Look | undefined
  private pace: number | undefined
  private shade: Color | undefined

  /** A row of the table `image`. */
  showCreature(imageId: number | string, moving = true): void {
    this.show([imageId, moving, true])
  }
  showSilhouette(imageId: number | string): void {
    this.show([imageId, true, true, false, undefined, true])
  }
  /** He keeps the direction that he is first shown in. */
  showTrainer(imageId: number | string, direction?: number): void {
    this.show([imageId, true, false, false, direction])
  }

  /** Clockwise from 0, up. */
  turn(direction: number): void {
    this.model?.updateDiretion(direction)
  }

  /** No more than its shape in that colour, until this is called without one. */
  setShade(color?: Color): void {
    this.shade = color
    this.model?.setShade(color)
  }

  /** How fast it moves, in percent. */
  setPace(pace: number): void {
    this.pace = pace
    this.dress()
  }

  private show(look: Look): void {
    const asked = !!this.look
    this.look = look
    if (asked) return this.dress()
    zqx.EntityMgr.createRolePlayerById(look[0], true, (model, node) => {
      if (!this.isValid) return node.destroy()
      this.model = model
      this.dress()
      this.node.addChild(node)
    })
  }

  private dress(): void {
    const { model, look } = this
    if (!model || !look) return
    model.setRoleImage(...look)
    if (this.shade !== undefined) model.setShade(this.shade)
    if (this.pace) {
      model._speed = this.pace
      model.play()
    }
    const [, , isCreature] = look
    const scale = this.size ? this.size / NATURAL[isCreature ? 'creature' : 'trainer'] : 1
    model.node.setScale(scale)
    // It has its shadow that far below its own place.
    model.node.y = -model._moveY * scale
  }
}

/** A place where a living figure stands on its feet. Its name leads to the `Figure`. */
export function Stand({ size = 0, ...props }: NodeProps & { size?: number }): NodeRecord {
  return <node {...props} use={component(Figure, { size })} />
}
