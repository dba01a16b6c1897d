import { view_base } from '../../view_base'

const LEFT_STRIP = 1

export const layout = (
  <node cover fields={{ winFull: true }}>
    <prefab
      is="main_btns_unit"
      name="ndLeftBtns"
      left={24}
      top={170}
      fields={{ posType: LEFT_STRIP, perColumn: 7, gap: 26 }}
    />
  </node>
)

/** What lies over the older scene screen. */
export class main_sceneUI_sys extends view_base {}
