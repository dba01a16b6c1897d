import { Layout, type Rect, rectsOverlap, ScrollView } from '#engine'
import { Piece, pressable, Strip, Txt } from '../../core/kit'
import { zqx } from '../../zqx'
import { main_btns_unit } from './main_btns_unit'

/** The room of one button with its name and countdown. */
const SLOT = { width: 128, height: 144 }
/** Beside the closed row stand the fold button and the right strip. */
const BESIDE = 192
/** Half a row shows that there is more. */
const MOST_ROWS = 4.5
const BUTTON = 96
const RIM = 12

export const layout = (
  <node height={0} needs={['main_btn_unit']}>
    <Piece name="ndDrawer" is="tooltip" left={0} right={0} anchor={[0.5, 1]} use={{ type: 'block' }} hidden />
    <scroll name="ndWindow" direction="both" anchor={[0, 1]}>
      <grid name="pnlBtns" gap={26} padding={{ top: 14, bottom: 22 }} />
    </scroll>
    <node name="ndMore" width={128} height={48} use={pressable('didClickMore')} hidden>
      <Strip is="pill" height={44} gap={4} padding={{ left: 6, right: 16 }}>
        <Piece name="spMore" is="arrow-down" width={36} height={36} />
        <Txt name="txtMore" as="label" dark y={1} />
      </Strip>
      <Piece name="ndMoreDot" is="dot" x={50} y={14} width={28} height={28} />
    </node>
  </node>
)

/** A strip for dozens of buttons: one row that scrolls sideways, and opens into a drawer with all of them. */
export class main_drawer_unit extends main_btns_unit {
  private readonly window = this.part('ndWindow', ScrollView)
  private opened = false

  override initWidget(): void {
    super.initWidget()
    this.node.on('size', () => this.arrange())
    this.addStateLister(() => this.setOpened(false), 'AutoRunClose')
    this.addStateLister(() => this.setOpened(false), 'MsgEnterSceneRsp')
  }

  override get seenBoxes(): Rect[] {
    const { worldBox } = this.window.node
    return super.seenBoxes.filter((box) => rectsOverlap(box, worldBox))
  }

  didClickMore(): void {
    this.setOpened(!this.opened)
  }

  private setOpened(opened: boolean): void {
    if (opened === this.opened) return
    this.opened = opened
    this.window.scrollTo({ x: 0, y: 0 })
    this.arrange()
  }

  protected override arrange(): void {
    const { width, x: left } = this.node.box
    const fitting = (room: number) => Math.max(1, Math.floor(room / SLOT.width))
    const shown = this.shownButtons
    const beyond = shown.slice(fitting(width - BESIDE))
    this.opened &&= beyond.length > 0
    const { opened } = this
    const columns = opened ? fitting(width) : shown.length - beyond.length
    const rows = opened ? Math.min(MOST_ROWS, Math.ceil(shown.length / columns)) : 1

    const slot = opened ? (width - RIM) / columns : SLOT.width
    const grid = this.part('pnlBtns', Layout)
    grid.perLine = opened ? columns : shown.length
    grid.spacingX = slot - BUTTON
    grid.paddingLeft = grid.paddingRight = grid.spacingX / 2
    this.window.horizontal = !opened && beyond.length > 0
    this.window.vertical = opened
    const view = this.window.node
    view.setSize(columns * slot, rows * SLOT.height + RIM)
    view.setPosition(opened ? -view.width / 2 : left, opened ? -RIM : 0)
    this.shown('ndDrawer', opened)
    this.part('ndDrawer').height = view.height + 3 * RIM

    const more = this.part('ndMore')
    more.active = beyond.length > 0
    more.setPosition(opened ? 0 : width / 2 - 148, opened ? -view.height - 3 * RIM : -116)
    this.part('spMore').scaleY = opened ? -1 : 1
    this.write('txtMore', opened ? shown.length : `+${beyond.length}`)
    this.shown('ndMoreDot', !opened && beyond.some(({ waits }) => waits))
    zqx.ViewMgr.notices.renewSoon()
  }
}
