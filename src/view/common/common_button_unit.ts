import { copyNode, Label, type Node } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { RedPoint } from '../../core/component/red_point'
import { zqx } from '../../zqx'

export interface ButtonRowData {
  list: readonly string[]
  /** Buttons count from 1. */
  click: (button: number) => void
  /** Answers false when that button can't be chosen now. */
  boolClick?: (button: number) => boolean
  select?: number
  /** Keys of red points, and red points that are always there, by place. */
  point?: readonly number[]
  redPoint?: readonly boolean[]
  hideNum?: number
}

/** Rows of table `color` for the captions. */
const CHOSEN = 21
const OTHER = 22

/** A row of buttons, copies of one, of which one is chosen. */
export class common_button_unit extends BaseComponent {
  // Set by the layout
  /** Its first child is there while it is chosen; it has a label "txtName" and may have a badge "redPoint". */
  ndButton!: Node
  content!: Node
  startColor = OTHER

  protected selected = 0
  protected data: ButtonRowData | undefined

  setData(data?: ButtonRowData): void {
    if (!data) return
    const { list, hideNum = 0 } = data
    this.data = data
    this.ndButton.children[0]!.active = false
    for (const [at, text] of list.entries()) {
      const button = this.content.children[at] ?? this.addButton()
      button.active = at !== hideNum - 1
      button.off('touch-end')
      button.on('touch-end', () => this.didClickBtn(at + 1))
      caption(button).string = text
      this.showRed(button, data.point?.[at], data.redPoint?.[at])
    }
    for (const button of this.content.children.slice(list.length)) button.active = false
    this.scheduleOnce(this.selectFirst, 0.1)
  }

  private addButton(): Node {
    const button = copyNode(this.ndButton)
    zqx.CodeBase.getColorCfg(caption(button), this.startColor)
    this.content.addChild(button)
    return button
  }

  private showRed(button: Node, key = 0, always = false): void {
    const badge = button.child('redPoint')?.getComponent(RedPoint)
    if (!badge) return
    badge.alwaysShowRed = always && !key
    badge.removeRPListener()
    badge.setRPKey(key)
  }

  private readonly selectFirst = (): void => {
    this.didClickBtn(this.data?.select ?? 1)
  }

  protected button(n: number): Node | undefined {
    return this.content.children[n - 1]
  }

  /** False when that button can't be chosen now. */
  didClickBtn(n: number): boolean {
    if (this.data?.boolClick?.(n) === false) return false
    this.light(this.selected, false)
    this.selected = n
    this.data?.click(n)
    this.light(n, true)
    return true
  }

  private light(n: number, chosen: boolean): void {
    const button = this.button(n)
    if (!button) return
    button.children[0]!.active = chosen
    zqx.CodeBase.getColorCfg(caption(button), chosen ? CHOSEN : OTHER)
  }
}

const caption = (button: Node) => button.find(({ name }) => name === 'txtName')!.getComponent(Label)!
