import { Stat } from '../../core/kit'

export const layout = Stat.layout({ width: 214 })

/** A base stat of a species. */
export class zuvodex_property_unit extends Stat {
  initData(_index: number, { type, count, name }: { type: number; count: number; name: string }): void {
    this.show({ type, value: count, name })
  }
}
