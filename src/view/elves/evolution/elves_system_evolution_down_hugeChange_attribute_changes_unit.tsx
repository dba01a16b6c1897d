import { Stat, type Words, worded } from '../../../core/kit'
import { textColor } from '../../../skin/look'

export const layout = Stat.layout({})

export interface StatChange {
  /** 0 for an attribute that the direction raises, 1 for one that it lowers. */
  index: 0 | 1
  nameId: number
  /** The gain, and the present value; both show only with `isShow`. */
  count1: number | string
  count2: number
  isShow: boolean
}

const WAYS: [rises: Words, falls: Words] = [
  ['提升', 'Rises', '증가'],
  ['降低', 'Falls', '감소'],
]

/** What a giant direction does to one attribute. */
export class elves_system_evolution_down_hugeChange_attribute_changes_unit extends Stat {
  readonly wide = true

  initData(_index: number, { index: falls, nameId, count1, count2, isShow }: StatChange): void {
    const change = isShow ? { value: count2, gain: count1 || '+0' } : { value: '', gain: worded(WAYS[falls]) }
    this.show({ type: nameId, icon: falls ? 'arrow-down' : 'arrow-up', ...change })
    this.part('gain').color = textColor.onPage[falls ? 'short' : 'enough']
  }
}
