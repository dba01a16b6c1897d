import { Component, Label } from '#engine'
import { Txt } from '../../core/kit'

export const layout = <Txt width={552} height={38} overflow="resizeHeight" />

/** A line of a page. */
export class common_webview_unit extends Component {
  initData(_index: number, line?: string): void {
    this.getComponent(Label)!.string = line ?? ''
  }
}
