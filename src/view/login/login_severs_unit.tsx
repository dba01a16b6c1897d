import { component } from '#engine'
import { ChoiceCell } from '../../core/component/choice'
import { i18nTxt } from '../../core/component/i18n_txt'
import { Piece, painted, pressable, Txt } from '../../core/kit'
import type { Server } from '../../mgrs/login_mgr/navigation'

export const layout = (
  <node width={176} height={88} use={[painted('tooltip'), pressable('didClick')]}>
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

/** The servers of a tab. */
export interface ServerGroup {
  name: string
  servers: readonly Server[]
  /** The player has been on these servers, and may always choose them. */
  recent?: boolean
}

/** Rows of table `color`: on the light ground of the chosen tab, and on the dark one of the others. */
const norColor = 25
const lightColor = 22

/** A tab of the server list. */
export class login_severs_unit extends ChoiceCell<ServerGroup> {
  protected draw({ name }: ServerGroup): void {
    this.write('txtSever', name)
  }

  override setSelect(chosen: boolean): void {
    this.shown('checkmark', chosen)
    this.part('txtSever', i18nTxt).setColor(chosen ? norColor : lightColor)
  }
}
