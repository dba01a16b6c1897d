import type { Component } from './component'
import { faults } from './faults'
import { awaitStart, timers, updates } from './life'
import type { Node } from './node'

/** How far a component has come, and its next steps. Only its node and the frame loop move it on. */
export class ComponentLife {
  enabled = true
  /** Enabled and loaded, on a node that is active in the scene. */
  on = false
  loaded = false
  started = false
  gone = false
  /** Its `onLoad` threw. */
  broken = false

  constructor(
    private readonly component: Component,
    public node: Node | undefined,
    private readonly hearsFrames: boolean,
  ) {}

  /** The component has come to its node; where that is active, it loads at once. */
  wake(): void {
    if (!this.node?.activeInHierarchy) return
    this.load()
    this.sync()
  }

  load(): void {
    if (this.loaded || this.gone) return
    this.loaded = true
    this.run('onLoad')
  }

  /** Brings the component in line with its node and its own switch. */
  sync(): void {
    const on = this.enabled && this.loaded && !this.gone && this.node?.activeInHierarchy === true
    if (on === this.on) return
    this.on = on
    if (on) {
      if (!this.started) awaitStart(this)
      if (this.hearsFrames) updates.add(this.component)
      this.run('onEnable')
    } else {
      if (this.hearsFrames) updates.remove(this.component)
      this.run('onDisable')
    }
  }

  /** Off on its old node, which it still has then, and on again on the new one. */
  moveTo(node: Node): void {
    const { enabled } = this
    this.enabled = false
    this.sync()
    this.enabled = enabled
    this.node = node
  }

  start(): void {
    if (!this.on || this.started) return
    this.started = true
    this.run('start')
  }

  /** From now on the component reads as not valid; its end comes with the frame's. */
  condemn(): void {
    this.gone = true
    this.sync()
  }

  end(): void {
    this.gone = true
    if (this.loaded) this.run('onDestroy')
    this.run('cleanUp')
    timers.stopAll(this.component)
  }

  private run(hook: 'onLoad' | 'onEnable' | 'start' | 'onDisable' | 'onDestroy' | 'cleanUp'): void {
    const { component } = this
    try {
      component[hook]()
    } catch (error) {
      if (hook === 'onLoad') this.broken = true
      faults.report(`${component.constructor.name}: ${hook} failed`, error)
    }
  }
}
