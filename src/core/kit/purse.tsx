import { component, Label, type NodeProps, type NodeRecord, Sprite } from '#engine'
import { heldOf } from '../../mgrs/code_base/items'
import type { PieceName } from '../../skin/piece'
import { zqx } from '../../zqx'
import { BaseComponent } from '../component/base_component'
import { type BtnProps, pressable } from './buttons'
import { Piece } from './pieces'
import { Txt } from './texts'

/** Writes how much the player has of a currency, and keeps it true. */
export class Balance extends BaseComponent {
  currency = 0
  /** Of shortened numbers. */
  decimals = 1

  override onLoad(): void {
    this.follow(this.draw)
  }

  /** Changes to another currency, with its picture. */
  showCurrency(id: number): void {
    this.currency = id
    this.autoSetItemSprite(this.node.children[0]!.getComponent(Sprite)!, id)
    this.draw()
  }

  private draw(): void {
    if (!this.currency) return
    const count = heldOf(this.currency)
    const label = this.node.children[1]!.getComponent(Label)!
    label.string = zqx.CodeBase.formatNumToBig(count, this.decimals)
  }
}

interface PurseProps extends NodeProps {
  is?: PieceName
  /** Without one the class writes the number; 0 until it calls `showCurrency`. */
  currency?: number
  /** Of shortened numbers. */
  decimals?: number
  /** Makes the number a part of that name. */
  label?: string
  /** Leads to more of it. */
  click?: BtnProps['click']
}

/** How much there is of something, and the way to more. Its name leads to the `Balance`. */
export function Purse({
  is,
  currency,
  decimals = 1,
  label,
  click,
  children,
  ...props
}: PurseProps): NodeRecord {
  const behaviour = [
    ...(currency === undefined ? [] : [component(Balance, { currency, decimals })]),
    ...(click === undefined ? [] : [pressable(click)]),
  ]
  return (
    <Piece is="pill" width={172} height={44} {...props} use={behaviour}>
      <sprite frame={is && `skin/${is}`} left={-8} y={2} width={44} height={44} />
      <Txt
        name={label}
        as="count"
        dark
        right={click === undefined ? 18 : 46}
        y={1}
        width={click === undefined ? 116 : 88}
        align="right"
        overflow="shrink"
      />
      {click !== undefined && <Piece is="plus" right={0} y={1} width={42} height={42} />}
      {children}
    </Piece>
  )
}
