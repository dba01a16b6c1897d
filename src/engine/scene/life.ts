import type { Component } from './component'
import type { ComponentLife } from './component-life'
import { faults } from './faults'
import { Timers } from './timers'

let lastId = 0

/** A number that no other node or component has. */
export function nextId(): number {
  lastId += 1
  return lastId
}

/** Calls in seconds of frame time, for components and plain objects; a component's stand still while it is off. */
export const timers = new Timers((owner) => {
  const life = (owner as Partial<Component>)._life
  return life?.node !== undefined && !life.on
})

/** The components that hear of every frame. A place given up is closed after the run, so a run may change the list. */
class Updates {
  private list: (Component | undefined)[] = []

  add(component: Component): void {
    this.list.push(component)
  }

  remove(component: Component): void {
    const index = this.list.indexOf(component)
    if (index >= 0) this.list[index] = undefined
  }

  get count(): number {
    return this.list.reduce((sum, component) => sum + (component ? 1 : 0), 0)
  }

  run(dt: number): void {
    const { list } = this
    const end = list.length
    let kept = 0
    for (let i = 0; i < end; i++) {
      const component = list[i]
      if (component?._life.started) {
        try {
          component.update(dt)
        } catch (error) {
          faults.report(`${component.constructor.name}: update failed`, error)
        }
      }
      const still = list[i]
      if (still) list[kept++] = still
    }
    if (kept < end) list.splice(kept, end - kept)
  }
}

export const updates = new Updates()

const starting: ComponentLife[] = []
const endings: (() => void)[] = []

/** `start` of this component comes before the next updates. */
export function awaitStart(life: ComponentLife): void {
  starting.push(life)
}

export function runStarts(): void {
  while (starting.length) {
    for (const life of starting.splice(0)) life.start()
  }
}

/** What is destroyed now is taken apart at the end of the frame. */
export function awaitEnd(takeApart: () => void): void {
  endings.push(takeApart)
}

export function runEnds(): void {
  while (endings.length) {
    for (const takeApart of endings.splice(0)) takeApart()
  }
}

/** False for nothing, for anything without a life of its own, and for what was destroyed. */
export function isValid<T>(thing: T | null | undefined): thing is T {
  return typeof thing === 'object' && thing !== null && 'isValid' in thing && thing.isValid === true
}
