import { BaseComponent } from '../../core/component/base_component'
import { CreatureCell, RingedHead } from '../../core/kit'
import { zqx } from '../../zqx'

declare module '../../newStore' {
  interface DesignEvents {
    /** The light of the pool strip is on this cell. */
    hunting_update: number
  }
}

export const layout = <RingedHead />

export interface PoolEntry {
  id: number
  quality: number
  select: boolean
}

/** A creature of the pool strip, which the marquee runs over. */
export class hunting_rewardItem_unit extends BaseComponent {
  private index = -1

  initData(index: number, { id, select }: PoolEntry): void {
    this.index = index
    this.part('head', CreatureCell).show(id, { tap: () => zqx.CodeBase.openItemView({ id }) })
    this.light(select)
  }

  override initWidget(): void {
    this.addStateLister((lit) => this.light(lit === this.index), 'hunting_update')
  }

  private light(on: boolean): void {
    this.shown('ndSelect', on)
    this.part('head').opacity = on ? 255 : 200
  }
}
