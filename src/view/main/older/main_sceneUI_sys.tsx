import { view_base } from '../../view_base'

const LEFT_STRIP = 1

export const layout = (
  <node cover fields={{ winFull: true }}>
    <prefab is="main_column_unit" name="ndLeftBtns" left={0} top={156} fields={{ posType: LEFT_STRIP }} />
  </node>
)

/** What lies over the older scene screen. */
export class main_sceneUI_sys extends view_base {}
