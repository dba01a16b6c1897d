import type { Vec2 } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Pending } from '../../core/component/pending'
import { Proto_MAP, type Scene } from '../../protocol'
import { zqx } from '../../zqx'

/** What the player wants in a scene. */
export interface Wish {
  sceneId: number
  npcId?: number | undefined
  entered?: (() => void) | undefined
  cell?: readonly [x: number, y: number] | undefined
  toBoss?: boolean | undefined
  /** The cell where the role turns up. */
  born?: Vec2 | undefined
}

/**
 * The way from one scene to the next, until its map loads: wanted, asked for, answered. The last wish wins. The
 * server says where the trainer is, and the map follows, unless the answer to a later request is due.
 */
export class Journey extends BaseComponent {
  /** Stays until its map stands or the server refuses, however late that is. */
  wish: Wish | undefined
  /** Where the server has the trainer. */
  place: Scene.MsgEnterSceneRsp | undefined
  private due: number | undefined
  private readonly asking = new Pending(this, [], (how) => {
    if (how === 'refused') this.refuse()
    else if (how === 'reconnected') this.askAgain()
  })

  constructor(private readonly refused: () => void) {
    super()
    this.addStateLister(() => this.asking.passedOver && this.asking.end('refused'), 'MsgTickRsp')
  }

  ask(sceneId: number): void {
    this.asking.end()
    this.due = sceneId
    this.asking.begin()
    zqx.Net.request(Proto_MAP.Scene.MsgEnterSceneReq, { sceneId })
  }

  /** False while a later answer is due. */
  hear(place: Scene.MsgEnterSceneRsp): boolean {
    this.place = place
    if (place.sceneId === this.due) this.settle()
    return !this.isDue
  }

  get isDue(): boolean {
    return this.due !== undefined
  }

  /** What the player wants in that scene. */
  wishIn(sceneId: number): Wish | undefined {
    return this.wish?.sceneId === sceneId ? this.wish : undefined
  }

  /** Its map can't be had. */
  leave(sceneId: number): void {
    this.place = undefined
    if (this.wishIn(sceneId)) this.wish = undefined
  }

  forget(): void {
    this.settle()
    this.wish = undefined
    this.place = undefined
  }

  private settle(): void {
    this.due = undefined
    this.asking.end()
  }

  private refuse(): void {
    const { due } = this
    if (due === undefined) return
    this.due = undefined
    // Another scene may be wanted by now.
    if (this.wishIn(due)) this.wish = undefined
    this.refused()
  }

  /** The connection was lost, and the request maybe with it. */
  private askAgain(): void {
    if (this.due !== undefined) this.ask(this.due)
  }
}
