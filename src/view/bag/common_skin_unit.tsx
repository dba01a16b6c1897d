import { BaseComponent } from '../../core/component/base_component'
import { CardTab, Piece } from '../../core/kit'

export const layout = (
  <node width={160} height={76}>
    <CardTab click="didClick" />
    <Piece name="ndHint" is="dot" right={0} top={0} hidden />
  </node>
)

export interface SkinTab {
  labTxt: string
  isSelect: boolean
  isHint: boolean
  callback: (index: number) => void
}

/** A part of the wardrobe to choose. */
export class common_skin_unit extends BaseComponent {
  private index = 0
  private tab: SkinTab | undefined

  initData(index: number, tab: SkinTab): void {
    this.index = index
    this.tab = tab
    for (const name of ['txtNormal', 'txtSelect']) this.write(name, tab.labTxt)
    this.setClickStatus(tab.isSelect)
    this.setHintShow(tab.isHint)
  }

  setHintShow(shown: boolean): void {
    this.shown('ndHint', shown)
  }
  setClickStatus(chosen: boolean): void {
    this.shown('ndNormal', !chosen)
    this.shown('ndSelect', chosen)
  }

  didClick(): void {
    this.setClickStatus(true)
    this.tab?.callback(this.index)
  }
}
