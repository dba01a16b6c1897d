import { component } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { i18nTxt } from '../../core/component/i18n_txt'
import { Piece, painted, pressable, Txt } from '../../core/kit'

export const layout = (
  <node width={176} height={88} use={[painted('tooltip'), pressable('clickTab')]}>
    <Piece name="checkmark" is="row-on" cover />
    <Txt
      name="txtSever"
      as="label"
      width={148}
      height={60}
      valign="center"
      align="center"
      overflow="shrink"
      use={component(i18nTxt)}
      y={4}
    />
  </node>
)

export interface ServerTab {
  name: string
  isSelect: boolean
  clickFunc: () => void
}

/** Rows of table `color`: on the light ground of the chosen tab, and on the dark one of the others. */
const CHOSEN = 25
const OTHER = 22

/** A tab of the server list. */
export class login_severs_unit extends BaseComponent {
  private clickFunc: (() => void) | undefined

  initData(_index: number, { name, isSelect, clickFunc }: ServerTab): void {
    this.clickFunc = clickFunc
    this.shown('checkmark', isSelect)
    this.write('txtSever', name)
    this.part('txtSever', i18nTxt).setColor(isSelect ? CHOSEN : OTHER)
  }

  clickTab(): void {
    this.clickFunc?.()
  }
}
