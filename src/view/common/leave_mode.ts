import { HOME_SCENE } from '../../global'
import { text } from '../../mgrs/code_base/say'
import { zqx } from '../../zqx'

const [NOTICE, OK, CANCEL] = [1002284, 1002286, 1002287]

/** Asks with that text whether to leave. */
export function confirmLeaving(question: number, leave: () => void): void {
  zqx.ViewMgr.showAlert({
    title: text(NOTICE),
    describe: text(question),
    final: true,
    sureText: text(OK),
    cancelText: text(CANCEL),
    showCloseBtn: false,
    sureCallback: leave,
  })
}

/** The same for a mode's map, which is left for the city. The mode's view goes with its scene. */
export function askToLeave(question: number, leaving?: () => void): void {
  confirmLeaving(question, () => {
    zqx.SceneMgr.enterScene(HOME_SCENE)
    leaving?.()
  })
}
