import { Node, type Vec2 } from '#engine'
import { zqx } from '../zqx'

/** Animations: where the role walks to, and a point that it can't reach. */
const GOAL = 10034
const CROSS = 10055

/** The marks of the last tap on a map. */
export class TapMarks {
  private shown: Node[] = []

  constructor(private readonly layer: Node) {}

  /** One stands on a cell's corner on most maps, so the mark lies off its middle. */
  lead({ x, y }: Vec2, off: Vec2 = { x: -10, y: 5 }): void {
    this.clear()
    this.add(GOAL, { x: x + off.x, y: y + off.y })
  }

  refuse({ x, y }: Vec2): void {
    this.clear()
    this.add(CROSS, { x, y })
    this.add(GOAL, { x, y: y + 5 })
  }

  clear(): void {
    for (const mark of this.shown.splice(0)) mark.destroy()
  }

  private add(animation: number, place: Vec2): void {
    const mark = new Node('mapAni')
    mark.scale = 0.5
    mark.position = place
    mark.addChild(zqx.ResMgr.createAnimById(animation))
    this.layer.addChild(mark)
    this.shown.push(mark)
  }
}
