import { common_button_unit } from './common_button_unit'

/** The same with a light, "ndLight", on the chosen button. */
export class common_upbutton_unit extends common_button_unit {
  override didClickBtn(n: number): boolean {
    this.shine(false)
    this.selected = n
    this.data?.click(n)
    const button = this.button(n)
    if (button) button.active = true
    this.shine(true)
    return true
  }

  private shine(on: boolean): void {
    const light = this.button(this.selected)?.child('ndLight')
    if (light) light.active = on
  }
}
