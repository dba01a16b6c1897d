import { Label } from '#engine'
import { Btn, Panel, Pop, Spinner, Txt } from '../../core/kit'
import { globals } from '../../global'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'

const WIDTH = 576

export const layout = (
  <Pop
    width={WIDTH}
    close={false}
    fields={{ switch: false }}
    beside={
      <Panel name="ndAwait" is="tooltip" centerX={0} centerY={0} gap={16} padding={24} hidden>
        <Spinner name="ndLoading" />
        <Txt name="txtCircle" dark />
      </Panel>
    }
  >
    <Txt name="txtReconnect" width={WIDTH - 80} align="center" />
    <Btn label="txtSure" kind="gold" click="didClickConfirmBtn" />
  </Pop>
)

const Form = { waiting: 1, failed: 2, elsewhere: 3 } as const

export interface ReconnectData {
  /** Waits for the connection, has given it up, or lost it to another device; without one it is the loading circle. */
  type?: (typeof Form)[keyof typeof Form]
  /** In place of the form's own message. */
  str?: string | undefined
  loadCricle?: boolean
}

/** Rows of table `err`. */
const TEXT = { waiting: 37018, elsewhere: 37019, failed: 37020, title: 37022, sure: 37023 }

/** Most loads end before the circle is seen. */
const PATIENCE = 1

/** Tells that the connection is lost or was taken over; also the loading circle. */
export class login_reconnect_pop extends view_base {
  private readonly ndReLogin = this.part('window')
  private readonly ndAwait = this.part('ndAwait')
  private readonly txtCircle = this.part('txtCircle', Label)
  private data: ReconnectData = { type: Form.failed }

  override initData(data = this.data): void {
    this.data = data
    this._maskShow = !!data.type
  }

  override onEnable(): void {
    super.onEnable()
    this.setData(this.data)
  }

  setData(data: ReconnectData = { type: Form.failed }): void {
    this.data = data
    const { type, str } = data
    const message = type === Form.failed || type === Form.elsewhere
    if (message) zqx.ViewMgr.forceHideMask()
    if (type) this.darken()
    this.ndReLogin.active = message
    this.ndAwait.active = type === Form.waiting
    this.txtCircle.node.active = !!type

    const { getErrTxt } = zqx.CodeBase
    this.write('txtTitle', getErrTxt(TEXT.title))
    this.write('txtSure', getErrTxt(TEXT.sure))
    this.txtCircle.string = getErrTxt(TEXT.waiting)
    this.write('txtReconnect', str || getErrTxt(type === Form.elsewhere ? TEXT.elsewhere : TEXT.failed))

    if (type) this.unschedule(this.showCircle)
    else this.updateCircleTime()
  }

  /** The circle is seen a moment from now. */
  updateCircleTime(): void {
    this.scheduleOnce(this.showCircle, PATIENCE)
  }

  private readonly showCircle = (): void => {
    this.ndAwait.active = true
  }

  /** Leaves a message about the connection open. */
  closeLoadCricle(): void {
    if (this.data.loadCricle) this.close()
  }

  didClickConfirmBtn(): void {
    if (globals.IsOtherLogin) zqx.SdkMgr.switchAccount()
    else zqx.SdkMgr.logout()
    globals.IsOtherLogin = false
    this.close()
  }

  didClickCloseBtn(): void {
    this.didClickConfirmBtn()
  }

  /** What began as the loading circle dims the game when it has something to tell. */
  private darken(): void {
    if (this._maskShow) return
    this._maskShow = true
    this.createMask()
  }
}
