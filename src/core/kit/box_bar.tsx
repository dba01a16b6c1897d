import {
  forever,
  instantiate,
  Mask,
  type NodeProps,
  type NodeRecord,
  ProgressBar,
  rotateBy,
  Sprite,
} from '#engine'
import { skinAtlas } from '../../skin/atlas'
import { textColor } from '../../skin/look'
import type { PieceName } from '../../skin/piece'
import { zqx } from '../../zqx'
import { BaseComponent } from '../component/base_component'
import { Bar } from './bar'
import { pressable } from './buttons'
import { ClaimStatus } from './claim_btn'
import type { Goods } from './goods'
import { inlaid } from './inlaid'
import { Piece } from './pieces'
import { Txt } from './texts'
import { type Words, worded } from './words'

/** A chest on the way. */
export interface Box {
  /** The value at which it opens. */
  goal: number
  status: number | undefined
  /** Shown at a tap while it can't be claimed. */
  rewards?: Goods
  /** Stands in place of the goal. */
  label?: Words | undefined
}

export interface BoxProgress<B extends Box> {
  value: number
  boxes: readonly B[]
  /** Hears a tap on a chest that is ready. */
  claim(box: B, index: number): void
  /** Hears a tap on any other, in place of the preview of its rewards. */
  look?(box: B, index: number): void
  /** The index of the chest that is marked as chosen. */
  chosen?: number | undefined
  /** How full the bar is, 0 to 1, for a screen with a rule of its own. */
  share?: number | undefined
}

/** Heights from the bar's middle. */
const SIZES = {
  normal: { height: 196, bar: 60, chest: 96, step: 104, label: -40 },
  small: { height: 128, bar: 18, chest: 74, step: 84, label: 1 },
}
type Size = keyof typeof SIZES

/** How full a bar is whose goals stand at equal steps. */
export function shareOfGoals(value: number, goals: readonly number[]): number {
  const next = goals.findIndex((goal) => value < goal)
  if (next < 0) return goals.length ? 1 : 0
  const from = goals[next - 1] ?? 0
  return (next + Math.max(0, (value - from) / (goals[next]! - from) || 0)) / goals.length
}

/** A chest over its mark on a `BoxBar`. `click` names a method that passes the tap on to `tapped`. */
export class BoxChest extends BaseComponent {
  static layout({ size = 'normal', click = 'tapped' }: { size?: Size; click?: string }): NodeRecord {
    const { chest, label } = SIZES[size]
    const small = size === 'small'
    return (
      <node>
        <Piece name="light" is="glow" width={1.7 * chest} height={1.7 * chest} y={0.72 * chest}>
          <Piece name="rays" is="rays" width={250} height={250} hidden={small} />
        </Piece>
        <Piece name="chosen" is="row-on" width={chest + 12} height={chest + 4} y={0.7 * chest} />
        {small ? (
          <Piece is="tooltip" width={108} height={64} scale={0.55} />
        ) : (
          <sprite name="knob" width={40} height={40} />
        )}
        <Txt name="goal" as="count" size={small ? 20 : 24} dark y={label} />
        <node width={chest} height={chest} y={0.68 * chest} use={pressable(click)}>
          <sprite name="chest" width={chest} height={chest} anchor={[0.5, 0]} y={-chest / 2} />
          <Piece name="tick" is="tick" width={40} height={40} x={0.32 * chest} y={-0.24 * chest} hidden />
        </node>
      </node>
    )
  }

  private tap: (() => void) | undefined

  override initWidget(): void {
    this.part('rays').runAction(forever(rotateBy(12, 360)))
  }

  show({ goal, status, label }: Box, reached: boolean, chosen: boolean, tap: () => void): void {
    const ready = status === ClaimStatus.ready
    const claimed = status === ClaimStatus.claimed
    this.tap = tap
    this.paint('chest', ready ? 'chest-ready' : claimed ? 'chest-open' : 'chest-shut')
    this.paint('knob', reached ? 'slider-knob' : 'radio-off')
    this.part('chest').setScale(ready ? 1.22 : 1, ready ? 1.22 : 1)
    this.shown('light', ready)
    this.shown('tick', claimed)
    const mark = this.partIf('chosen')
    if (mark) mark.active = chosen
    this.write('goal', label === undefined ? zqx.CodeBase.formatNumToBig(goal) : worded(label))
    this.part('goal').color = textColor.onDark[reached ? 'stressed' : 'normal']
  }

  tapped(): void {
    this.tap?.()
  }

  private paint(part: string, piece: PieceName): void {
    const sprite = this.partIf(part, Sprite)
    if (sprite) sprite.spriteFrame = skinAtlas.getSpriteFrame(piece)
  }
}

/** Has each box shown by a chest of its own; `add` makes the missing ones. */
export function showChests<B extends Box>(
  chests: BoxChest[],
  { value, boxes, claim, look = preview, chosen }: BoxProgress<B>,
  add: () => BoxChest,
): void {
  for (const chest of chests.splice(boxes.length)) chest.node.destroy()
  for (const [index, box] of boxes.entries()) {
    const tap = () => (box.status === ClaimStatus.ready ? claim : look)(box, index)
    chests[index] ??= add()
    chests[index].show(box, value >= box.goal, index === chosen, tap)
  }
}

interface BoxBarProps extends NodeProps {
  small?: boolean
  /** A layout whose class extends `BoxChest`, in the same size. */
  cell?: string
  /** Each chest stands at its goal's share of the last one. */
  toScale?: boolean
}

/** Progress with chests on the way, at equal steps; more than there is room for scroll. */
export class BoxBar extends BaseComponent {
  static layout({ small, cell = '', toScale = false, ...props }: BoxBarProps): NodeRecord {
    const size: Size = small ? 'small' : 'normal'
    const { height, bar } = SIZES[size]
    return (
      <scroll
        direction="horizontal"
        use={inlaid}
        width={640}
        height={height}
        {...props}
        needs={cell ? [cell] : []}
        fields={{ size, cell, toScale }}
      >
        <node name="boxTrack" height={height}>
          <node name="boxLine" y={bar - height / 2}>
            <Bar name="boxFill" anchor={[0, 0.5]} />
          </node>
        </node>
      </scroll>
    )
  }

  private size: Size = 'normal'
  private cell = ''
  private toScale = false
  private goals: number[] = []
  private readonly chests: BoxChest[] = []
  private readonly fill = this.part('boxFill', ProgressBar)

  override initWidget(): void {
    this.node.on('size', () => this.arrange())
    this.arrange()
  }

  show<B extends Box>(progress: BoxProgress<B>): void {
    const { value, boxes, share } = progress
    showChests(this.chests, progress, () => this.addChest())
    this.goals = boxes.map(({ goal }) => goal)
    this.fill.progress = share ?? (this.toScale ? this.shareOf(value) : shareOfGoals(value, this.goals))
    this.arrange()
  }

  private shareOf(value: number): number {
    return Math.min(1, value / (this.goals.at(-1) || 1))
  }

  private addChest(): BoxChest {
    const node = instantiate(this.cell || { name: 'box', layout: <BoxChest size={this.size} /> })
    this.part('boxLine').addChild(node)
    return node.getComponent(BoxChest)!
  }

  private arrange(): void {
    const { node, chests } = this
    const { chest, step: least } = SIZES[this.size]
    const end = 0.62 * chest
    const count = chests.length || 1
    const step = Math.max(least, (node.width - end) / count)
    this.part('boxTrack').width = count * step + end
    this.fill.node.parent!.width = count * step + 5
    for (const [index, { node }] of chests.entries())
      node.x = (this.toScale ? count * this.shareOf(this.goals[index]!) : index + 1) * step
    // The light of a chest reaches beyond the bar, which cuts it off only when it must scroll.
    this.getComponent(Mask)!.enabled = count * step + end > node.width + 1
  }
}

function preview({ rewards }: Box): void {
  if (rewards) zqx.ViewMgr.showUI('reward_preview_pop', null, 0, { rewards })
}
