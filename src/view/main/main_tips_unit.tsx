import { instantiate, RichText } from '#engine'
import { Rich, Strip } from '../../core/kit'
import { onDark } from '../../skin/on_dark'
import { FloatingTips, inColor, tipsLayout } from './floating_tips'

export const layout = tipsLayout

const tip = {
  name: 'tip',
  layout: (
    <Strip is="tooltip" padding={{ left: 32, right: 32, top: 14, bottom: 18 }}>
      <Rich name="rtText" dark maxWidth={560} align="center" />
    </Strip>
  ),
}

/** The texts that float up, such as the reason why something was refused. */
export class main_tips_unit extends FloatingTips {
  private readonly waiting = new Set<string>()

  override onDisable(): void {
    super.onDisable()
    this.waiting.clear()
  }

  /** A text that still waits is not taken twice. */
  setString(text: string, color?: string | number): void {
    if (!text || this.waiting.has(text)) return
    this.waiting.add(text)
    this.add(() => {
      this.waiting.delete(text)
      const node = instantiate(tip)
      node.parts!.component('rtText', RichText).string = onDark(inColor(text, color))
      return node
    })
  }
}
