import { Sprite } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { pressable, Strip, Txt } from '../../core/kit'

export const layout = (
  <row height={88} use={pressable('clickBtn')}>
    <sprite name="icon" hidden />
    <Strip name="ndName" is="pill" height={48} padding={{ left: 20, right: 20 }}>
      <Txt name="txtName" as="note" dark />
    </Strip>
  </row>
)

export interface StrBtnData {
  /** A picture in place of the name. */
  icon?: string
  name: string
  click?: () => void
}

/** A button that the host adds to the login screen. */
export class login_strbtn_unit extends BaseComponent {
  private readonly icon = this.part('icon', Sprite)
  private readonly ndName = this.part('ndName')
  private click: (() => void) | undefined

  initData({ icon, name, click }: StrBtnData): void {
    this.click = click
    this.write('txtName', name)
    this.showName(!icon)
    if (icon) this.autoSetSprite(this.icon, `art/loginLogo/${icon}`, (error) => this.showName(!!error))
  }

  private showName(shown: boolean): void {
    this.ndName.active = shown
    this.icon.node.active = !shown
  }

  clickBtn(): void {
    this.click?.()
  }
}
