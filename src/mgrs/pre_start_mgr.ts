import { assets, Component } from '#engine'
import type { LayoutName } from '../layouts/names'
import { fetchLaterScript } from '../lib/later_scripts'
import { loadLateSkin } from '../skin/atlas'
import { zqx } from '../zqx'

declare module '../zqx' {
  interface Managers {
    PreStartMgr: PreStartMgr
  }
}

/** Slower frames have enough to do. */
const FAST = 0.05

/** A step, a reveal, a prize drawn, an evolution and a new star. */
const SOUNDS = [1301, 1002, 1304, 1306, 1307]

/**
 * Loads layouts that will soon be needed, one at a time, while the game runs smoothly, and the late skin and the
 * scripts of all screens while nothing else is on its way. Common sounds are kept at hand from then on.
 */
export class PreStartMgr extends Component {
  private readonly waiting: LayoutName[] = ['common_uibase_sys', 'entity_build']
  private loading = false
  private started = false

  startLoadPre(): void {
    if (this.started) return
    this.started = true
    zqx.SoundMgr.hold(SOUNDS, 'later')
  }

  override update(dt: number): void {
    if (!this.started || this.loading || dt > FAST) return
    if (this.waiting.length) this.load(this.waiting.shift()!)
    else if (!assets.busy) this.fetchScript()
  }

  private load(name: LayoutName): void {
    this.loading = true
    zqx.ResMgr.loadPref(name, (error, node) => {
      // Nobody misses it yet.
      if (error) console.warn(`${name} could not be loaded`, error)
      node?.destroy()
      this.loading = false
    })
  }

  private fetchScript(): void {
    void loadLateSkin()
    this.loading = fetchLaterScript(() => {
      this.loading = false
    })
    if (!this.loading && !this.waiting.length) this.destroy()
  }
}
