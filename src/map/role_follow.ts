import { Component, Node, registerClass, type Vec2 } from '#engine'

/** Cells that the follower stays behind. */
const BEHIND = 2

/** Lets who walks on its node follow somebody else, over the same cells. It ends with them. */
export class RoleFollow extends Component {
  private _owner: Node | undefined
  private _cells: Vec2[] = []

  /** `cells`: the steps to take before the owner's own. */
  setOwner(owner: Node | Component, cells: readonly Vec2[] = []): void {
    this._leave()
    this._owner = owner instanceof Node ? owner : owner.node
    this._cells = [...cells]
    this._owner.on('move-step', this._step)
    this._owner.on('node-destroyed', this._end)
  }

  override cleanUp(): void {
    this._leave()
  }

  private _leave(): void {
    this._owner?.off('move-step', this._step)
    this._owner?.off('node-destroyed', this._end)
    this._owner = undefined
  }

  private readonly _step = (to: Vec2, from: Vec2 | undefined): void => {
    if (!from) return
    this._cells.push(to)
    if (this._cells.length > BEHIND) this.node.emit('move-by-path', [this._cells.shift()!])
  }

  private readonly _end = (): void => this.node.destroy()
}

registerClass(RoleFollow, 'role_follow')
