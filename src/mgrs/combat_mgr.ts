import { BaseComponent } from '../core/component/base_component'

declare module '../zqx' {
  interface Managers {
    CombatMgr: CombatMgr
  }
}

/** Has its place in the registry and no work: a battle's view sees to its end and to new connections itself. */
export class CombatMgr extends BaseComponent {
  override initWidget(): void {
    this.addStateLister(() => {}, 'NetReconnected')
  }

  openBatEndUI(): void {}
}
