import { Component, component, type NodeProps, type NodeRecord, scaleTo, timers } from '#engine'
import { textColor } from '../../skin/look'
import { RedPoint } from '../component/red_point'
import { Piece } from './pieces'
import { Txt } from './texts'

/** Swells a little now and then, together with all others: between two beats the screen can rest. */
class Beating extends Component {
  private static readonly all = new Set<Beating>()

  static {
    timers.every(
      Beating,
      () => {
        for (const { node } of Beating.all) node.runAction(scaleTo(0.2, 1.12), scaleTo(0.2, 1))
      },
      3,
    )
  }

  override onEnable(): void {
    Beating.all.add(this)
  }

  override onDisable(): void {
    Beating.all.delete(this)
  }
}

export interface BadgeProps extends NodeProps {
  /** Mostly the id of the function button; without one the class gives it with `setRPKey`. */
  rpKey?: number
  alwaysShowRed?: boolean
}

/** The red point at the upper right corner of what it stands in. */
export function Badge({ rpKey = 0, alwaysShowRed = false, ...props }: BadgeProps): NodeRecord {
  return (
    <node
      width={32}
      height={32}
      right={-6}
      top={-6}
      {...props}
      use={component(RedPoint, { rpKey, alwaysShowRed })}
    >
      <Piece name="rpNode" is="dot" hidden use={component(Beating)} />
      <Piece name="rpNumber" is="badge" hidden>
        <Txt as="badge" color={textColor.onDark.normal} y={1} />
      </Piece>
    </node>
  )
}
