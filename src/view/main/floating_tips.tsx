import { colorText, type Node, Sprite, type SpriteFrame } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import type { NoticeLook } from '../../mgrs/view_mgr/notice_looks'
import { zqx } from '../../zqx'

/** Seconds that a tip takes to fade. */
const FADE = 1

export const tipsLayout = <node name="ndContent" />

/** Tips that stand for a moment. Each frame brings one of those that wait. */
export abstract class FloatingTips extends BaseComponent {
  /** Seconds that a tip stands. */
  private delayTime = 1.5
  private ground: SpriteFrame | undefined

  override initWidget(): void {
    this.setListFunc(true)
  }

  override onDisable(): void {
    this.clearListFunc()
    zqx.ViewMgr.notices.drop(this.node)
  }

  /** Another picture for the tips to lie on. */
  setSpfBg(frame: SpriteFrame): void {
    this.ground = frame
  }
  /** Only the time that a tip stands can be changed. */
  setTimeCfg(_moveTime?: number, delayTime?: number, _fadeOutTime?: number): void {
    if (delayTime) this.delayTime = delayTime
  }

  protected add(draw: (look: NoticeLook) => Node): void {
    this.addListFunc(() =>
      zqx.ViewMgr.notices.add({
        teller: this.node,
        times: [0, this.delayTime, FADE],
        draw: (look) => {
          const tip = draw(look)
          const sprite = tip.getComponent(Sprite)
          if (sprite && this.ground) sprite.spriteFrame = this.ground
          return tip
        },
      }),
    )
  }
}

/** A text with colours of its own keeps them. */
export function inColor(text: string, color: string | number | undefined): string {
  if (color === undefined || text.includes('#')) return text
  return `<color=${typeof color === 'number' ? colorText(color) : color}>${text}</color>`
}
