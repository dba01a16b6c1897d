import { call, moveTo, type Node, type NodeProps, type NodeRecord, rotateBy, together, wait } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { AnimHolder, Txt } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { cellsIn } from '../common/turning_card'
import { DECK } from './blackjack'
import { casino_item_unit } from './casino_item_unit'

const SHUFFLE = 14012
const SHUFFLE_TIME = 2.5
/** So many cards are seen to fly back from the shuffle. */
const GATHERED = 5
const FLYING = 10
/** Units a second. */
const SPEED = 1000
const CARDS_LEFT = 1003474

interface Flight {
  from: Node
  to: Node
  /** Seconds before it leaves, by the seconds that it takes. */
  delay(seconds: number): number
  spins?: boolean
  left?(): void
  landed(): void
}

/** The pile of cards, and all that flies to it and from it. Its place is the middle of the table. */
export class Deck extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node {...props} needs={['casino_item_unit']}>
        <node name="pile" x={246} y={14} scale={0.8}>
          {[0, 1, 2].map((at) => (
            <prefab is="casino_item_unit" x={-4 * at} y={4 * at} />
          ))}
        </node>
        <Txt name="txtLeft" as="note" dark x={242} y={-68} />
        <AnimHolder name="shuffle" scale={1.4} />
        <node name="flying" />
      </node>
    )
  }

  private left = DECK
  private readonly pile = this.part('pile')
  private readonly flying = this.part('flying')
  private readonly shuffling = this.part('shuffle', AnimHolder)

  override initWidget(): void {
    cellsIn(this.flying, casino_item_unit, FLYING)
    this.clear()
  }

  /** Ends all that is under way. */
  clear(): void {
    this.clearAllDelayFunc()
    this.shuffling.clear()
    for (const card of this.flying.children) {
      card.stopAllActions()
      card.active = false
    }
    this.write('txtLeft', '')
  }

  shuffle(done: () => void): void {
    this.shuffling.play(SHUFFLE, -1)
    this.delayFunction(() => {
      this.shuffling.clear()
      for (let at = 0; at < GATHERED; at++) {
        const landed = () => at === GATHERED - 1 && done()
        this.fly({ from: this.shuffling.node, to: this.pile, delay: (seconds) => at * seconds, landed })
      }
    }, SHUFFLE_TIME)
  }

  showLeft(left = DECK): void {
    this.left = left
    this.write('txtLeft', text(CARDS_LEFT, left))
  }

  deal({ node }: casino_item_unit, delay: number, landed?: () => void): void {
    this.fly({
      from: this.pile,
      to: node,
      delay: () => delay,
      spins: true,
      left: () => this.showLeft(this.left - 1),
      landed() {
        node.opacity = 255
        landed?.()
      },
    })
  }

  private fly({ from, to, delay, spins, left, landed }: Flight): void {
    const { flying } = this
    const [start, end] = [flying.fromWorld(from.toWorld()), flying.fromWorld(to.toWorld())]
    const seconds = Math.ceil(Math.hypot(end.x - start.x, end.y - start.y)) / SPEED
    const card =
      flying.children.find(({ active }) => !active) ??
      cellsIn(flying, casino_item_unit, flying.children.length + 1).at(-1)!.node
    card.active = true
    card.angle = 0
    card.opacity = spins ? 0 : 255
    card.setPosition(start.x, start.y)
    card.runAction(
      wait(delay(seconds)),
      call(() => {
        card.opacity = 255
        left?.()
      }),
      together(moveTo(seconds, end.x, end.y), rotateBy(seconds, spins ? 360 : 0)),
      call(() => {
        card.active = false
        landed()
      }),
    )
  }
}
