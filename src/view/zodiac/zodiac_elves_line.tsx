import { instantiate } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { DASH, DASH_GAP, dashesFor, tilted } from './path'
import { zodiac_elves_line_unit } from './zodiac_elves_line_unit'

export const layout = <node needs={['zodiac_elves_line_unit']} />

interface Line {
  heigth: number
  /** Clockwise from up. */
  angle: number
  /** The floor that it leaves. */
  id: number
  isPass: boolean
}

/** The dashes from one floor to the next. */
export class zodiac_elves_line extends BaseComponent {
  initData({ heigth, angle, id, isPass }: Line): void {
    const { node } = this
    node.rotation = tilted(angle) - 90
    while (node.children.length < dashesFor(heigth)) node.addChild(instantiate('zodiac_elves_line_unit'))
    for (const [at, dash] of node.children.entries()) {
      dash.x = DASH / 2 + at * (DASH + DASH_GAP)
      dash.getComponent(zodiac_elves_line_unit)!.initData({ id, isPass, index: at + 1 })
    }
  }
}
