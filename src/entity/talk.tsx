import { type NodeProps, type NodeRecord, stage } from '#engine'
import { BaseComponent } from '../core/component/base_component'
import { Panel, Txt } from '../core/kit'
import { zqx } from '../zqx'

const MASK = 'npc'
/** How much further in front somebody stands who talks. */
const IN_FRONT = 100
/** What the main screen's buttons take of the window. */
const BUTTONS = { side: 112, top: 290 }
/** What takes more than two lines has wider ones. */
const [NARROW, WIDE, TWO_LINES] = [232, 320, 90]
/** So far down onto the speaker a bubble may move; then it goes below the feet. */
const ONTO = 30

/** What somebody on a map says, in a bubble. A tap anywhere ends it, and so does a view that covers the map. */
export class Talk extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <Panel
        is="bubble"
        anchor={[0.2, 0]}
        z={1}
        padding={{ left: 24, right: 24, top: 16, bottom: 42 }}
        hidden
        {...props}
      >
        <Txt name="txtTalk" width={NARROW} overflow="resizeHeight" align="center" />
      </Panel>
    )
  }

  private place: { x: number; y: number } | undefined
  private heard: (() => void) | undefined

  override initWidget(): void {
    this.node.on('size', () => this.node.active && this.keepClear())
    this.addStateLister(() => this.answer(), 'ClickMask')
    // Such as one whose button was pressed before the talk began.
    this.addStateLister(() => zqx.ViewMgr.coversMap() && this.hush(), 'openChat')
  }

  override cleanUp(): void {
    super.cleanUp()
    this.hush()
  }

  /** `heard` follows the tap that ends it. */
  say(words: string, heard?: () => void): void {
    this.hush()
    this.heard = heard
    this.write('txtTalk', words)
    const txtTalk = this.part('txtTalk')
    txtTalk.width = NARROW
    if (txtTalk.height > TWO_LINES) txtTalk.width = WIDE
    this.node.active = true
    this.node.parent!.zIndex += IN_FRONT
    zqx.ViewMgr.showMaskBtn(MASK)
    this.keepClear()
  }

  hush(): void {
    if (this.end()) zqx.ViewMgr.hideMaskBtn(MASK)
  }

  private answer(): void {
    const { heard } = this
    if (!this.end()) return
    zqx.ViewMgr.forceHideMask()
    heard?.()
  }

  private end(): boolean {
    if (!this.node.active) return false
    this.node.active = false
    this.node.parent!.zIndex -= IN_FRONT
    this.heard = undefined
    return true
  }

  /** The bubble's corner points to the speaker; its words stay upright. */
  private turn(side: number, up: number): void {
    for (const part of [this.node, this.part('txtTalk')]) part.setScale(side, up)
  }

  /** The bubble opens towards the window's middle, and keeps clear of the main screen's buttons. */
  private keepClear(): void {
    const { node } = this
    const { window } = stage
    this.place ??= { x: node.x, y: node.y }
    const side = node.parent!.worldBox.x > window.width / 2 ? -1 : 1
    this.turn(side, 1)
    node.setPosition(this.place.x, this.place.y)
    const { x, y, width, height } = node.worldBox
    if (!width) return
    const left = Math.max(BUTTONS.side, Math.min(x, window.width - BUTTONS.side - width))
    const down = Math.max(0, y + height + BUTTONS.top - window.height)
    const scale = node.width / width
    const below = down > ONTO
    if (below) this.turn(side, -1)
    node.setPosition(this.place.x + (left - x) * scale, below ? 0 : this.place.y - down * scale)
  }
}
