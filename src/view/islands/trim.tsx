/*
 * Gives the island views their purse row, their formation and leave buttons, and a base class that
 * answers the purses. `Money` names its click handlers as strings, so a view that uses it has to
 * extend `IslandView` or define both itself.
 */
import type { NodeProps, NodeRecord } from '#engine'
import { Purse, RoundBtn } from '../../core/kit'
import { zqx } from '../../zqx'
import { openRecharge, openShop } from '../common/open_ways'
import { view_base } from '../view_base'

const FORMATION_WAY = 92

/** For an `IslandView`. */
export const Money = ({ children, ...place }: NodeProps): NodeRecord => (
  <row gap={20} {...place}>
    {children}
    <Purse name="coins" is="cur-coin" currency={2} click="didClickCoins" />
    <Purse name="diamonds" is="cur-diamond" currency={1} click="didClickDiamonds" />
  </row>
)

type Door = NodeProps & { click: string }

/**
 * The caller's props are spread last, so they can replace the icon or the text.
 */
export const FormationBtn = (props: Door): NodeRecord => (
  <RoundBtn icon="icon-formation" text={['布阵', 'Formation', '진형']} {...props} />
)

export const LeaveBtn = (props: Door): NodeRecord => (
  <RoundBtn name="btnLeave" icon="icon-city" text={['离开', 'Leave', '나가기']} {...props} />
)

/** The ways that lead out of the islands' views. */
export class IslandView extends view_base {
  didClickCoins(): void {
    openShop()
  }

  didClickDiamonds(): void {
    openRecharge()
  }

  /**
   * Subclasses call this from a click handler of their own, as `didClickBuZhen` does.
   */
  protected showFormation(): void {
    zqx.CodeBase.openDesignatedUI(FORMATION_WAY)
  }
}
