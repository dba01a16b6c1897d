import { instantiate, Layout, type NodeProps, type NodeRecord, ScrollView } from '#engine'
import { refuse } from '../../mgrs/code_base/say'
import { BaseComponent } from '../component/base_component'
import { pressable } from './buttons'
import { inlaid } from './inlaid'
import { Piece } from './pieces'
import { Txt } from './texts'
import { squeeze, type Words, worded } from './words'

export interface ChipLook {
  text: Words
  dot?: boolean | undefined
  /** Why it can't be chosen; it bears a lock, and a tap says this. */
  locked?: Words | undefined
}

const [NARROWEST, WIDEST] = [128, 260]
const PAD = 24

const lookOf = (chip: Words | ChipLook): ChipLook =>
  typeof chip === 'object' && 'text' in chip ? chip : { text: chip }

/** One chip, for a line whose choice is kept elsewhere. */
export class Chip extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node width={NARROWEST} height={60} {...props} use={pressable('tapped', { clickDelay: 0 })}>
        <Piece name="off" is="chip-off" cover>
          <Txt name="offText" as="label" role="note" dark y={3} />
        </Piece>
        <Piece name="on" is="chip-on" cover>
          <Txt name="onText" as="label" y={3} />
        </Piece>
        <Piece name="dot" is="dot" right={-4} top={-8} />
        <Piece name="lock" is="lock" width={36} height={36} right={-4} top={-10} />
      </node>
    )
  }

  private tap: (() => void) | undefined

  show({ text, dot, locked }: ChipLook, chosen: boolean, tap: () => void): void {
    this.tap = tap
    for (const part of ['offText', 'onText']) {
      this.write(part, worded(text))
      squeeze(this.part(part), WIDEST - 2 * PAD)
    }
    this.node.width = Math.min(WIDEST, Math.max(NARROWEST, this.part('offText').width + 2 * PAD))
    this.shown('off', !chosen)
    this.shown('on', chosen)
    this.shown('dot', dot && locked === undefined)
    this.shown('lock', locked !== undefined)
  }

  tapped(): void {
    this.tap?.()
  }
}

/** Filters or sub-lists in one line that scrolls sideways; one is chosen. As wide as its parent unless set. */
export class Chips extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    const across = props.width === undefined ? { left: 0, right: 0 } : {}
    return (
      <scroll direction="horizontal" use={inlaid} cancelDistance={24} height={88} {...across} {...props}>
        <row name="chipLine" gap={8} padding={{ right: 4 }} />
      </scroll>
    )
  }

  private looks: readonly ChipLook[] = []
  private choose: ((index: number) => unknown) | undefined
  private index = 0
  private readonly chips: Chip[] = []

  override start(): void {
    this.reveal(0)
  }

  /**
   * `choose` hears the player choose another chip, and may refuse with `false`; showing never calls it.
   * The choice stays over a new showing unless `chosen` is given.
   */
  show(chips: readonly (Words | ChipLook)[], choose: (index: number) => unknown, chosen = this.index): void {
    const moved = chosen !== this.index
    this.looks = chips.map(lookOf)
    this.choose = choose
    this.index = chosen < chips.length ? chosen : 0
    for (const chip of this.chips.splice(chips.length)) chip.node.destroy()
    this.draw()
    if (moved) this.reveal()
  }

  get chosen(): number {
    return this.index
  }
  set chosen(index: number) {
    this.index = index
    this.draw()
    this.reveal()
  }

  private tapped(index: number): void {
    const { locked } = this.looks[index]!
    if (locked !== undefined) return refuse(worded(locked))
    const before = this.index
    if (index === before) return
    this.chosen = index
    if (this.choose?.(index) === false) this.chosen = before
  }

  private draw(): void {
    for (const [index, look] of this.looks.entries()) {
      this.chips[index] ??= this.addChip()
      this.chips[index].show(look, index === this.index, () => this.tapped(index))
    }
  }

  private addChip(): Chip {
    const node = instantiate({ name: 'chip', layout: <Chip /> })
    this.part('chipLine').addChild(node)
    return node.getComponent(Chip)!
  }

  /** Brings the chosen one to the middle. */
  private reveal(seconds = 0.15): void {
    const chip = this.chips[this.index]?.node
    if (!chip || !this.enabledInHierarchy) return
    this.part('chipLine', Layout).updateLayout()
    this.getComponent(ScrollView)!.scrollTo({ x: chip.x - this.node.width / 2 }, seconds)
  }
}
