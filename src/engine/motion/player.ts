import { faults } from '../scene/faults'
import type { Node } from '../scene/node'
import type { Action, Run } from './actions'

/** An action at work on a node. */
export interface Running {
  readonly node: Node
  readonly run: Run
  live: boolean
}

/** Plays the actions of all nodes. They stand still while their node is hidden and die with it. */
class ActionPlayer {
  private all: Running[] = []
  private readonly paused = new WeakSet<Node>()

  play(node: Node, action: Action): Running {
    const running = { node, run: action(node), live: node.isValid }
    if (running.live) this.all.push(running)
    return running
  }

  stop(running: Running): void {
    running.live = false
  }

  /** What starts on the node afterwards is not paused. */
  stopAll(node: Node): void {
    this.paused.delete(node)
    for (const running of this.all) if (running.node === node) running.live = false
  }

  pause(node: Node): void {
    this.paused.add(node)
  }

  resume(node: Node): void {
    this.paused.delete(node)
  }

  get count(): number {
    return this.all.length
  }

  tick(dt: number): void {
    const { all } = this
    const end = all.length
    let kept = 0
    for (let i = 0; i < end; i++) {
      const running = all[i]!
      const { node } = running
      if (running.live && node.activeInHierarchy && !this.paused.has(node)) this.advance(running, dt)
      if (running.live && node.isValid) all[kept++] = running
    }
    if (kept < end) all.splice(kept, end - kept)
  }

  private advance(running: Running, dt: number): void {
    try {
      if (running.run(dt) >= 0) running.live = false
    } catch (error) {
      running.live = false
      faults.report(`${running.node.name}: an action failed`, error)
    }
  }
}

export const actions = new ActionPlayer()
