import { view_base } from '../view_base'
import { main_btns_unit } from './main_btns_unit'

const LEFT = 1
const RIGHT = 3

export const layout = (
  <node cover fields={{ winFull: true }}>
    <prefab is="main_btns_unit" name="left" left={12} top={176} />
    <prefab is="main_btns_unit" name="right" right={12} top={176} />
  </node>
)

/** What the player uses on the map itself: the function buttons at both sides. */
export class main_sceneBtn_sys extends view_base {
  constructor() {
    super()
    this.part('left', main_btns_unit).posType = LEFT
    this.part('right', main_btns_unit).posType = RIGHT
  }
}
