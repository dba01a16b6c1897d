import { BaseComponent } from '../component/base_component'
import { Button } from '../component/button'
import { pressable } from './buttons'

/** For the root of a `Tappable`. Choosing is as fast as the player taps; asking the server is not. */
export const tappable = (clickDelay = 0, click = 'tap') => pressable(click, { clickDelay })

/** A piece whose user says what a tap does. Until then taps go to what it stands on. */
export class Tappable extends BaseComponent {
  private tapped: (() => void) | undefined

  constructor() {
    super()
    this.onTap(undefined)
  }

  onTap(tapped: (() => void) | undefined): void {
    this.tapped = tapped
    this.getComponent(Button)!.enabled = !!tapped
  }

  tap(): void {
    this.tapped?.()
  }
}
