import { Emitter, type EventArgs } from './emitter'
import type { NodeEvents } from './node'
import { Placed } from './placed'

/** Something placed that tells its listeners what happens to it. */
export abstract class Heard extends Placed {
  private events: Emitter<NodeEvents> | undefined

  on<K extends keyof NodeEvents>(type: K, listener: (...args: EventArgs<NodeEvents, K>) => void): void {
    this.events ??= new Emitter()
    this.events.on(type, listener)
  }
  once<K extends keyof NodeEvents>(type: K, listener: (...args: EventArgs<NodeEvents, K>) => void): void {
    this.events ??= new Emitter()
    this.events.on(type, listener, true)
  }
  /** Removes one listener, or all of that type. */
  off<K extends keyof NodeEvents>(type: K, listener?: (...args: EventArgs<NodeEvents, K>) => void): void {
    this.events?.off(type, listener)
  }
  emit<K extends keyof NodeEvents>(type: K, ...args: EventArgs<NodeEvents, K>): void {
    this.events?.emit(type, ...args)
  }
  hears(type: keyof NodeEvents): boolean {
    return this.events?.has(type) ?? false
  }

  protected forgetListeners(): void {
    this.events?.clear()
  }

  protected moved(): void {
    this.events?.emit('position')
  }
  protected resized(): void {
    this.events?.emit('size')
  }
  protected anchored(): void {
    this.events?.emit('anchor')
  }
  protected scaled(): void {
    this.events?.emit('scale')
  }
  protected faded(): void {
    this.events?.emit('opacity')
  }
}
