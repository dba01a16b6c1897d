/*
 * Builds the two pop-ups of a pumpkin level: the choice of the big prize, and the question whether
 * to go on once it is found. Both send one request through `asking` and stay open until its answer
 * event comes, or until the edition's news finds isDone true. In the choice, a tapped cell doesn't
 * call its pop but triggers su_pumpkin_choice; the pop stores that, redraws the ticks and sends
 * nothing before the player confirms.
 */
import type { NodeRecord } from '#engine'
import { Pending } from '../../core/component/pending'
import { ScrollView } from '../../core/component/scroll_view'
import {
  Btn,
  Buttons,
  CellChosen,
  ItemCell,
  List,
  NamedFace,
  Piece,
  Pop,
  Showcase,
  Txt,
} from '../../core/kit'
import { tell } from '../../mgrs/code_base/say'
import type { Events } from '../../newStore'
import { zqx } from '../../zqx'
import { PrizeCell } from '../draws'
import { common_itemicon_unit } from '../item/common_itemicon_unit'
import { view_base } from '../view_base'
import { CHOOSE_FIRST, type Edition, type Offer } from './editions'
import { showPrize } from './pumpkin_card'

/** A pop-up with one request, whose answer closes it. */
abstract class PumpkinPop extends view_base {
  protected abstract readonly edition: Edition
  /** Comes only when the step is done. */
  protected readonly answer?: keyof Events
  protected readonly asking = new Pending(this)

  override initWidget(): void {
    if (this.answer) this.addStateLister(() => this.answered(), this.answer)
    // The answer may have been lost.
    this.addStateLister(() => this.isDone && this.close(), this.edition.news)
  }

  /**
   * Read at every piece of the edition's news. It must stay false until the step has really been
   * taken, or unrelated news would close the pop.
   */
  protected abstract get isDone(): boolean

  protected answered(): void {
    this.close()
  }
}

/**
 * `chosen` is worked out anew for each draw and isn't kept in the offer.
 */
type OfferRow = Offer & { chosen: boolean }

export const offerCellLayout: NodeRecord = (
  <NamedFace click="clickChoice">
    <Piece name="spChip" is="mark-shard" x={-33} y={-33} hidden />
    <CellChosen name="ndTick" hidden />
  </NamedFace>
)

/** A prize that can be chosen. */
export class OfferCell extends PrizeCell<OfferRow> {
  /**
   * The tick is set both ways, because the rows are sent again at every choice and an earlier one
   * has to lose its tick.
   */
  protected override show(row: OfferRow): void {
    super.show(row)
    this.shown('ndTick', row.chosen)
  }

  clickChoice(): void {
    const { index, _data: row } = this
    // The pop uses `index` to place the tick and `init` to find the prize in the offer again.
    if (row) zqx.NewStore.triggerDesignListener('su_pumpkin_choice', { index, init: row.init })
  }
}

export const ChoiceLayout = ({ cell }: { cell: string }): NodeRecord => (
  <Pop title={['选择大奖', 'Choose a grand prize', '대박 상품 선택']}>
    <List name="offer" cell={cell} columns={4} gap={16} width={544} height={160} maxLength={520} />
    <Btn text={['就选它', 'Choose', '선택']} kind="gold" as="wide" click="clickYes" />
  </Pop>
)

/** The offer of a level, of which one becomes its big prize. */
export abstract class ChoicePop extends PumpkinPop {
  private offer: Offer[] = []
  private chosen: Events['su_pumpkin_choice'] | undefined

  override initWidget(): void {
    super.initWidget()
    // Taken once, at opening; news that comes later doesn't change the rows under the player's
    // finger.
    this.offer = this.edition.level().offer
    // draw reads `this.chosen`, so the listener that stores the choice is added before the one
    // that redraws.
    this.addStateLister((chosen) => (this.chosen = chosen), 'su_pumpkin_choice')
    this.follow(this.draw, 'su_pumpkin_choice')
  }

  protected override get isDone(): boolean {
    return this.edition.level().chosen
  }

  private draw(): void {
    const rows = this.offer.map((prize, at) => ({ ...prize, chosen: at === this.chosen?.index }))
    this.part<ScrollView<OfferRow>>('offer', ScrollView).showItem(rows)
  }

  /**
   * The edition counts the offer from 1: if the chosen `init` is found at index 2, choose(3) is
   * sent.
   */
  clickYes(): void {
    const { chosen, offer } = this
    if (!chosen) tell(CHOOSE_FIRST)
    else if (this.asking.begin())
      this.asking.guard(this.edition.choose(1 + offer.findIndex(({ init }) => init === chosen.init)))
  }
}

/**
 * The close button shares clickNo with "Stay", so closing the pop leaves the level as it is.
 */
export const gameOverLayout: NodeRecord = (
  <Pop width={576} title={['找到大奖！', 'You found it!', '찾았다!']} close="clickNo">
    <Showcase width={496}>
      <ItemCell name="ndPrize" />
    </Showcase>
    <Txt
      text={[
        '进入下一关，还是继续翻剩下的南瓜？',
        'Go on to the next level, or stay and flip the pumpkins that are left?',
        '다음 단계로 갈까요, 남은 호박을 더 뒤집을까요?',
      ]}
      width={496}
      align="center"
      overflow="resizeHeight"
    />
    <Buttons>
      <Btn text={['留下', 'Stay', '머무르기']} width={232} click="clickNo" />
      <Btn text={['下一关', 'Go on', '다음 단계']} kind="gold" width={232} click="clickYes" />
    </Buttons>
  </Pop>
)

/** Asks whether to go on, now that the big prize is turned. */
export abstract class GameOverPop extends PumpkinPop {
  override initWidget(): void {
    super.initWidget()
    const { bigPrize } = this.edition.level()
    if (bigPrize) showPrize(this.part('ndPrize', common_itemicon_unit), bigPrize)
  }

  /**
   * The state of a new level is unfinished again, which tells this pop that the step was taken
   * even if the answer was lost.
   */
  protected override get isDone(): boolean {
    return !this.edition.level().finished
  }

  clickYes(): void {
    if (this.asking.begin()) this.asking.guard(this.edition.next())
  }

  clickNo(): void {
    this.close()
  }
}
