import { defineElement, nodeRecord } from '../build/elements'
import { registerKind } from '../build/kinds'
import type { Node } from '../scene/node'
import type { FingerEvent } from '../touch/finger'
import { Button, type ButtonProps, type ButtonRecord, buttonKind, buttonRecord } from './button'

/** A button that is on or off. Every tap switches it before its handlers run; code that sets it calls nobody. */
export class Toggle extends Button {
  /** Shown while it is on. */
  #checkMark: Node | undefined
  #isChecked = false

  get checkMark(): Node | undefined {
    return this.#checkMark
  }
  set checkMark(node: Node | undefined) {
    this.#checkMark = node
    if (node) node.active = this.#isChecked
  }

  get isChecked(): boolean {
    return this.#isChecked
  }
  set isChecked(on: boolean) {
    this.#isChecked = on
    if (this.#checkMark) this.#checkMark.active = on
  }

  protected override click(event: FingerEvent): void {
    this.isChecked = !this.isChecked
    super.click(event)
  }
}

interface ToggleState {
  isChecked?: boolean
  checkMark?: Node | undefined
}

declare module '../build/record' {
  interface ComponentRecords {
    toggle: ButtonRecord & ToggleState
  }
}
declare module '../build/elements' {
  interface Elements {
    toggle: ButtonProps & ToggleState
  }
}

registerKind('toggle', {
  type: Toggle,
  fill(toggle, record, build) {
    buttonKind.fill(toggle, record, build)
    toggle.checkMark = build.resolve(record.checkMark) as Node | undefined
    toggle.isChecked = record.isChecked ?? false
  },
  describe: (toggle) => ({
    ...buttonKind.describe(toggle),
    isChecked: toggle.isChecked,
    checkMark: toggle.checkMark,
  }),
})

defineElement('toggle', ({ isChecked = false, checkMark, ...props }) =>
  nodeRecord(props, { type: 'toggle', ...buttonRecord(props), isChecked, checkMark }),
)
