import { registerKind } from '../build/kinds'
import { Component } from '../scene/component'
import type { Node } from '../scene/node'
import type { FingerEvent, TouchHearer } from './finger'

declare module '../build/record' {
  interface ComponentRecords {
    /** Keeps touches from what lies beneath. */
    block: object
  }
}

/** Lets a component hear the touches of its node, or no longer. */
export function hearTouches(node: Node, hearer: TouchHearer, hears: boolean): void {
  const others = (node._touchHearers ?? []).filter((other) => other !== hearer)
  node._touchHearers = hears ? [...others, hearer] : others
}

/**
 * Makes its node take touches. By itself it only keeps them from what lies beneath;
 * the controls extend it.
 */
export class TouchTarget extends Component implements TouchHearer {
  override onEnable(): void {
    hearTouches(this.node, this, true)
  }

  override onDisable(): void {
    hearTouches(this.node, this, false)
  }

  /** Every event comes here on its way down, at the node, and on its way up; one of them is enough. */
  hear(event: FingerEvent): void {
    if (event.phase !== 'capture') this.act(event)
  }

  protected act(event: FingerEvent): void {
    if (event.type === 'touch-start') this.onTouchStart(event)
    else if (event.type === 'touch-move') this.onTouchMove(event)
    else if (event.type === 'touch-end') this.onTouchEnd(event)
    else if (event.type === 'touch-cancel') this.onTouchCancel(event)
  }

  onTouchStart(_event: FingerEvent): void {}
  onTouchMove(_event: FingerEvent): void {}
  onTouchEnd(_event: FingerEvent): void {}
  onTouchCancel(_event: FingerEvent): void {}
}

registerKind('block', { type: TouchTarget, fill: () => {}, describe: () => ({}) })
