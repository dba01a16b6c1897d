import {
  call,
  colorText,
  fadeOut,
  instantiate,
  moveBy,
  type Node,
  Sprite,
  type SpriteFrame,
  together,
  wait,
} from '#engine'
import { BaseComponent } from '../../core/component/base_component'

/** Seconds that a tip takes to rise and fade. */
const FADE = 1
const RISE = 60

/** The older a tip, the higher it stands. */
export const tipsLayout = (
  <node>
    <column name="ndContent" anchor={[0.5, 1]} gap={8} />
  </node>
)

/** Keeps a tip's place while the tip rises. */
const place = { name: 'place', layout: <column /> }

/** Tips that stand above each other for a moment. Each frame brings one of those that wait. */
export abstract class FloatingTips extends BaseComponent {
  private readonly ndContent = this.part('ndContent')
  /** Seconds that a tip stands. */
  private delayTime = 1.5
  private ground: SpriteFrame | undefined

  override initWidget(): void {
    this.setListFunc(true)
  }

  override onDisable(): void {
    this.clearListFunc()
    this.ndContent.clear()
  }

  /** Another picture for the tips to lie on. */
  setSpfBg(frame: SpriteFrame): void {
    this.ground = frame
  }
  /** Only the time that a tip stands can be changed. */
  setTimeCfg(_moveTime?: number, delayTime?: number, _fadeOutTime?: number): void {
    if (delayTime) this.delayTime = delayTime
  }

  protected add(make: () => Node): void {
    this.addListFunc(() => {
      const holder = instantiate(place)
      const tip = make()
      const sprite = tip.getComponent(Sprite)
      if (sprite && this.ground) sprite.spriteFrame = this.ground
      holder.addChild(tip)
      this.ndContent.addChild(holder)
      tip.runAction(
        wait(this.delayTime),
        together(moveBy(FADE, 0, RISE), fadeOut(FADE)),
        call(() => holder.destroy()),
      )
    })
  }
}

/** A text with colours of its own keeps them. */
export function inColor(text: string, color: string | number | undefined): string {
  if (color === undefined || text.includes('#')) return text
  return `<color=${typeof color === 'number' ? colorText(color) : color}>${text}</color>`
}
