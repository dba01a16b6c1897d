import type { Node } from '#engine'
import { zqx } from '../zqx'

/** Hides a name while it would run into the captions of the main screen's buttons. */
export function clearName(name: Node): void {
  const covered = zqx.ViewMgr.getUIJsByName('main_sys')?.covers(name.worldBox)
  name.opacity = covered ? 0 : 255
}
