import { call, moveTo, type Node, type NodeProps, type NodeRecord, over, ProgressBar, Sprite } from '#engine'
import { BaseComponent } from '../../../core/component/base_component'
import { Bar, type Caption, Piece, pressable, Txt } from '../../../core/kit'
import { color } from '../../../skin/look'
import type { PieceName } from '../../../skin/piece'
import { BOX_TYPES, type Boxes, pictureOfThing } from '../race'
import { blinkThen } from './blink'

/** Of the bar, in a second. */
const BAR_SPEED = 0.5

/** Health or mana: a bar that glides to its value, and a warning behind it. */
export class Meter extends BaseComponent {
  static layout({ is, icon, ...props }: NodeProps & { is: `bar-${'green' | 'blue'}`; icon: PieceName }) {
    return (
      <node width={280} height={44} {...props}>
        <Piece name="warning" is="bar-red" left={18} right={-7} height={44} hidden />
        <Bar name="bar" is={is} left={26} right={0}>
          <Txt name="numbers" as="barNumber" dark y={1} />
        </Bar>
        <Piece is={icon} left={0} width={44} height={44} />
      </node>
    )
  }

  show(value: number, most: number, atOnce = false): void {
    const bar = this.part('bar', ProgressBar)
    const [from, to] = [bar.progress, Math.max(0, value) / (most || 1)]
    const glide = (share: number) => {
      bar.progress = from + (to - from) * share
    }
    this.write('numbers', `${Math.max(0, value)}/${most}`)
    bar.node.stopAllActions()
    if (atOnce) glide(1)
    else bar.node.runAction(over(Math.abs(to - from) / BAR_SPEED, () => glide))
  }

  warn(): void {
    blinkThen(this.part('warning'), false)
  }
}

/** A skill's button, with its price in mana and a shade for the time that it still runs. */
export class SkillBtn extends BaseComponent {
  static layout({ icon, text, ...props }: NodeProps & { icon: PieceName; text: Caption }): NodeRecord {
    return (
      <node width={116} height={128} {...props}>
        <Piece is="round-gold" width={112} height={112} y={8}>
          <Piece is={icon} y={4} width={64} height={64} />
          <sprite
            name="shade"
            frame="skin/round"
            fill="radial"
            fillRange={0}
            cover
            color={color.ink}
            opacity={170}
          />
        </Piece>
        <Txt text={text} as="mapName" dark y={-48} />
        <Piece is="stat-magic" x={32} y={48} width={34} height={34} />
        <Txt name="cost" as="count" role="link" dark x={54} y={44} />
      </node>
    )
  }

  showCost(mana: number): void {
    this.write('cost', mana)
  }

  showLeft(share: number): void {
    this.part('shade', Sprite).fillRange = share
  }
}

export const ArrowBtn = ({
  is,
  click,
  ...props
}: NodeProps & { is: PieceName; click: string }): NodeRecord => (
  <Piece is="round" width={128} height={128} {...props} use={pressable(click, { clickDelay: 0 })}>
    <Piece is={is} y={4} scale={1.2} />
  </Piece>
)

const FLYING = 5
const FLIGHT = 0.5

/** The boxes that the player has; those that are picked up fly in. */
export class BoxCounters extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node width={124} height={112} {...props}>
        {BOX_TYPES.map((_, kind) => (
          <Piece is="pill" width={104} height={44} x={-2} y={30 - 60 * kind}>
            <sprite name={`icon${kind}`} left={-12} y={2} width={58} height={58} />
            <Txt name={`txtBoxes${kind}`} as="count" dark right={16} y={1} />
          </Piece>
        ))}
        <node name="flying">
          {Array.from({ length: FLYING }, () => (
            <sprite width={84} height={84} hidden />
          ))}
        </node>
      </node>
    )
  }

  override initWidget(): void {
    for (const [kind, type] of BOX_TYPES.entries()) this.picture(`icon${kind}`, pictureOfThing(type))
  }

  show(boxes: Boxes): void {
    for (const [kind, count] of boxes.entries()) this.write(`txtBoxes${kind}`, count)
  }

  flyIn(kind: number, from: Node): void {
    const box = this.part('flying').children.find(({ active }) => !active)
    if (!box) return
    const icon = this.part(`icon${kind}`, Sprite)
    const { x, y } = icon.node.pointIn(this.node)
    const land = () => {
      box.active = false
    }
    box.getComponent(Sprite)!.spriteFrame = icon.spriteFrame
    box.position = from.pointIn(this.node)
    box.active = true
    box.runAction(moveTo(FLIGHT, x, y), call(land))
  }
}
