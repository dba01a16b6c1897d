import type { FingerEvent, Node } from '#engine'
import { settings } from '../../config'
import { globals } from '../../global'
import { zqx } from '../../zqx'

/** The node above all views: shows each touch, and knows when the player last did something. */
export function watchTouches(clickNode: Node): void {
  const effects = clickNode.child('clickParticle')
  clickNode.passTouches = true
  clickNode.on('touch-start', (event) => {
    ended()
    zqx.Net.requests.touched()
    if (effects) showTouch(effects, event)
  })
  clickNode.on('touch-move', () => zqx.TimeMgr.resetOptionTimeCount())
  clickNode.on('touch-end', ended)
  clickNode.on('touch-cancel', ended)
  clickNode.on('mouse-wheel', ended)
  clickNode.on('mouse-up', ended)

  /** While the client plays by itself, a touch ends that and does nothing else. */
  function ended(): void {
    clickNode.passTouches = !settings.OpenAutoRun
    if (settings.OpenAutoRun) {
      zqx.ViewMgr.hideMaskBtn()
      zqx.Game.autoRunEnded()
    }
    zqx.TimeMgr.resetOptionTimeCount()
  }
}

function showTouch(effects: Node, { finger }: FingerEvent): void {
  const touch = zqx.ResMgr._createJAminByPath(`${globals.ResNetPath}other/dj1/dj1`, 1, undefined, false, 2)
  touch.position = effects.fromWorld(finger.point)
  effects.addChild(touch)
}
