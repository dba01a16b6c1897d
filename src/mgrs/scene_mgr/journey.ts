import type { Vec2 } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Proto_MAP, type Scene } from '../../protocol'
import { zqx } from '../../zqx'
import type { Sent } from '../requests'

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
 * server says where the trainer is, and the map follows, unless the answer to a later request is due or was quicker.
 */
export class Journey extends BaseComponent {
  /** Stays until its map stands or the server refuses, however late that is. */
  wish: Wish | undefined
  /** Where the server has the trainer. */
  place: Scene.MsgEnterSceneRsp | undefined
  private due: number | undefined
  /** The scenes that were asked for, the last one at the end. */
  private asked: Sent[] = []
  /** When that was asked for which was answered last. */
  private reached = 0

  constructor(private readonly refused: () => void) {
    super()
    this.addStateLister((sent) => {
      if (sent === this.asked.at(-1) && sent.fate !== 'answered') this.refuse()
    }, 'requestEnded')
    this.addStateLister(() => this.askAgain(), 'NetReconnected')
  }

  ask(sceneId: number): void {
    const sent = zqx.Net.request(Proto_MAP.Scene.MsgEnterSceneReq, { sceneId })
    this.due = sceneId
    this.asked = [...this.asked.filter(({ fate }) => fate === 'open'), ...(sent ? [sent] : [])]
  }

  /** False while a later answer is due, or when that was quicker. */
  hear(place: Scene.MsgEnterSceneRsp): boolean {
    const last = this.asked.at(-1)
    const hasAnswer = this.asked.some(({ fate }) => fate === 'answered')
    // The server leads somewhere else.
    if (!hasAnswer && last?.fate === 'open' && place.sceneId !== this.place?.sceneId)
      zqx.Net.requests.end(last)
    const answered = this.asked.find(({ fate }) => fate === 'answered')
    if (answered) {
      this.asked.splice(this.asked.indexOf(answered), 1)
      if (answered.at < this.reached) return false
      this.reached = answered.at
    }
    this.place = place
    if (place.sceneId === this.due || (answered && answered === last)) this.due = undefined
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
    this.due = undefined
    this.asked = []
    this.wish = undefined
    this.place = undefined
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
    if (this.due !== undefined && this.asked.at(-1)?.fate !== 'open') this.ask(this.due)
  }
}
