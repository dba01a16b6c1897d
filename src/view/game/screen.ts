import { stage } from '#engine'
import { globals } from '../../global'

/** Fits the layout size to the window: screens narrower than the design show everything a little smaller. */
export function adaptScreen(): void {
  const { window, design } = stage
  const missing = design.width / design.height - window.width / window.height
  globals.ViewScaleSmall = missing > 0 ? 1 - 2 * missing : 1
  globals.WinSize = {
    width: window.width / globals.ViewScaleSmall,
    height: window.height / globals.ViewScaleSmall,
  }
}
