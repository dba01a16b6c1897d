import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../../core/component/base_component'
import { type Caption, lacking, Piece, pressable, Txt, type Words, worded } from '../../../core/kit'
import { DIAMONDS } from '../../../global'
import { textColor } from '../../../skin/look'

const OFFER: Caption = ['钻石补足', 'Buy what’s short', '부족분 구매']

const PRICE: Words = [
  '\n将花费${str0}钻石补足。',
  '\nThis spends ${str0} diamonds.',
  '\n부족분에 다이아 ${str0}개를 사용합니다.',
]

/** The box by which the player pays for what is short in diamonds, with their number. */
export class MakeUp extends BaseComponent {
  static layout = (props: NodeProps): NodeRecord => (
    <node height={48} {...props} use={pressable('toggle', { clickDelay: 0 })}>
      <Piece is="check-off" left={0} centerY={0} scale={0.8}>
        <Piece name="tick" is="check-on" hidden />
      </Piece>
      <Txt text={OFFER} as="label" size={22} role="note" left={50} centerY={0} />
      <row right={4} centerY={0} gap={2}>
        <Piece is="cur-diamond" width={32} height={32} />
        <Txt name="txtDiamonds" as="label" />
      </row>
    </node>
  )

  private diamonds = 0

  /** In diamonds. */
  get price(): number {
    return this.ticked ? this.diamonds : 0
  }

  /** Ends the question before a step. */
  get warning(): string {
    return this.price ? worded(PRICE, this.price) : ''
  }

  get ticked(): boolean {
    return this.part('tick').active
  }

  /** Without a number nothing is offered, and the tick goes. */
  show(diamonds: number | undefined): void {
    this.node.active = diamonds !== undefined
    if (diamonds === undefined) return this.shown('tick', false)
    this.diamonds = diamonds
    this.write('txtDiamonds', diamonds)
    this.part('txtDiamonds').color =
      textColor.onPage[lacking({ id: DIAMONDS, count: diamonds }) ? 'short' : 'normal']
  }

  toggle(): void {
    this.shown('tick', this.node.active && !this.ticked)
  }
}
