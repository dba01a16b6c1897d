import { registerKind } from '../build/kinds'
import { Component } from '../scene/component'

/** Those that are in the scene now. */
export const opaques = new Set<Opaque>()

/** Nothing is seen through its node's rectangle; what it hides is not drawn. */
export class Opaque extends Component {
  override onEnable(): void {
    opaques.add(this)
  }

  override onDisable(): void {
    opaques.delete(this)
  }
}

declare module '../build/record' {
  interface ComponentRecords {
    opaque: object
  }
}

registerKind('opaque', { type: Opaque, fill: () => {}, describe: () => ({}) })
