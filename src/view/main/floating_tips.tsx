import { call, colorText, fadeOut, instantiate, moveBy, type Node, together, wait } from '#engine'
import { BaseComponent } from '../../core/component/base_component'

/** Seconds that a tip stands, and that it takes to rise and fade. */
const STAY = 1.5
const FADE = 1
const RISE = 60

/** The older a tip, the higher it stands. */
export const tipsLayout = (
  <node>
    <column name="ndContent" gap={8} />
  </node>
)

/** Keeps a tip's place while the tip rises. */
const place = { name: 'place', layout: <column /> }

/** Tips that stand above each other for a moment. Each frame brings one of those that wait. */
export abstract class FloatingTips extends BaseComponent {
  private readonly ndContent = this.part('ndContent')

  override initWidget(): void {
    this.setListFunc(true)
  }

  override onDisable(): void {
    this.clearListFunc()
    this.ndContent.clear()
  }

  protected add(make: () => Node): void {
    this.addListFunc(() => {
      const holder = instantiate(place)
      const tip = make()
      holder.addChild(tip)
      this.ndContent.addChild(holder)
      tip.runAction(
        wait(STAY),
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
