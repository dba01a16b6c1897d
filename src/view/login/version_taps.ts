import { Component, Label } from '#engine'
import { zqx } from '../../zqx'

const TAPS = 5
/** Seconds until taps are forgotten, and the versions with them. */
const PATIENCE = 0.5
const SHOWN = 30

/** On a button: shows the versions of client and tables to those who know where to tap. */
export class VersionTaps extends Component {
  private taps = 0

  override onLoad(): void {
    this.node.on('click', () => this.tap())
  }

  private tap(): void {
    this.taps += 1
    if (this.taps >= TAPS) this.text = zqx.ResMgr.getRemoteVer()
    if (this.taps <= TAPS) this.scheduleOnce(this.forget, this.taps < TAPS ? PATIENCE : SHOWN)
  }

  private readonly forget = (): void => {
    this.taps = 0
    this.text = ''
  }

  private set text(text: string) {
    this.getComponent(Label)!.string = text
  }
}
