import type { NodeProps, NodeRecord } from '#engine'
import { getRewardPath } from '../../core/component/picture_paths'
import { amountsOf, CellFace, CellMark, type Goods, Piece, Txt } from '../../core/kit'
import { zqx } from '../../zqx'
import { ItemFace } from '../item/item_face'
import { DayStatus } from './calendar'

const SHINE = 10009

/** The layout of a `CalendarCell`; its children lie on top. */
export const CalendarFace = ({ children, ...props }: NodeProps): NodeRecord => (
  <Piece is="row" width={130} height={152} {...props}>
    <Piece name="ndDue" is="row-on" cover hidden />
    <Txt name="txtTitle" as="label" size={22} y={54} width={118} align="center" overflow="shrink" />
    <node y={-12} scale={0.88}>
      <CellFace click="didClickLook" />
      <node name="ndShine" hidden />
      <CellMark name="ndDone" is="received" hidden />
    </node>
    {children}
  </Piece>
)

/** One reward of the sign-in, which shines while it is due and is ticked once it was taken. */
export abstract class CalendarCell<Entry> extends ItemFace<Entry> {
  private reward: Goods

  protected showReward(title: string, reward: Goods, status: number): void {
    const [first] = amountsOf(reward)
    const due = status === DayStatus.due
    const shine = this.part('ndShine')
    this.reward = first
    this.write('txtTitle', title)
    this.showItem(first?.id, getRewardPath)
    this.showCount(first?.count)
    this.shown('ndDone', status === DayStatus.done)
    this.shown('ndDue', due)
    shine.active = due
    if (due && !shine.children.length) shine.addChild(zqx.ResMgr.createAnimById(SHINE))
  }

  didClickLook(): void {
    const [item] = amountsOf(this.reward)
    if (item) zqx.CodeBase.openItemView(item)
  }
}
