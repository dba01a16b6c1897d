import { Component, instantiate, type Node, registerPrefab, Sprite } from '#engine'
import { type Picture, pictureOf } from '../component/sprite_list'

/** A share of a picture, as a slice that grows clockwise. */
class common_circle_unit extends Component {
  setNumAndFrame(rate: number, frame: Picture, rotation: number): void {
    const sprite = this.getComponent(Sprite)!
    sprite.spriteFrame = pictureOf(frame)
    sprite.fillRange = -rate
    this.node.rotation = rotation
  }
}

const CELL = 'common_circle_unit'
registerPrefab({ name: CELL, layout: <sprite fill="radial" />, type: common_circle_unit })

type CircleCell = Component & Partial<Pick<common_circle_unit, 'setNumAndFrame'>>

/** Shows a rate from 0 to 1 as a part of a round picture. */
export class Circle extends Component {
  /** The layout of the cell that draws it. */
  pfbCircle = CELL
  content: Node = this.node
  number = 0
  frame: Picture | null = null
  /** Where the slice begins, in degrees from the top. */
  private rotation = 0
  private cell: CircleCell | null = null

  override onLoad(): void {
    this.draw()
  }

  setNumberRate(rate: unknown): void {
    this.number = typeof rate === 'number' ? rate : 0
    this.draw()
  }
  setNumRotation(degrees: unknown): void {
    this.rotation = typeof degrees === 'number' ? degrees : 0
    this.draw()
  }
  setFrame(frame: Picture | null): void {
    this.frame = frame
    if (frame) this.draw()
  }
  setPfbCircle(prefab: string): void {
    this.pfbCircle = prefab
    this.draw()
  }
  setContent(content: Node): void {
    this.content = content
    this.draw()
  }

  private draw(): void {
    const { content, frame, number } = this
    if (!frame) content.width = 0
    if (!frame || number < 0) return
    this.cell = content.child(CELL)?.getComponent(CELL) ?? this.cell ?? this.addCell()
    this.cell?.setNumAndFrame?.(number, frame, this.rotation)
  }

  private addCell(): CircleCell | null {
    const node = instantiate(this.pfbCircle)
    this.content.addChild(node)
    return node.getComponent(node.name)
  }
}
