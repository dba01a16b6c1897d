/*
 * Lays out the pumpkin field and plays a level on it. A level starts with the cards on their pile,
 * a scheduled deal and a request for the state. The end of the deal and the state may come in
 * either order, and turned cards show only when both are there. A subclass has to call hearState
 * when its state has come, since nothing here does so. When the big prize turns up, the page opens
 * the game-over pop and lets the player through to the next level.
 */
import type { NodeRecord } from '#engine'
import { Pending } from '../../core/component/pending'
import { getRewardPath } from '../../core/component/picture_paths'
import {
  Btn,
  BtnFace,
  type Counting,
  Festival,
  type FestivalLook,
  Host,
  Piece,
  pressable,
  TimeLeft,
  Txt,
} from '../../core/kit'
import { heldOf } from '../../mgrs/code_base/items'
import { tell } from '../../mgrs/code_base/say'
import { zqx } from '../../zqx'
import { windowOf } from '../activity'
import { openRules } from '../common/open_rules'
import { cellsIn } from '../common/turning_card'
import { DrawDoor } from '../draws'
import { common_itemicon_unit } from '../item/common_itemicon_unit'
import { view_base } from '../view_base'
import { CARDS, CHOOSE_FIRST, type Edition } from './editions'
import { Prize, type PumpkinCard, showPrize } from './pumpkin_card'

/**
 * `line` is left out because PumpkinLayout writes that text itself, so a caller can't set it.
 */
interface PumpkinLayoutProps extends Omit<FestivalLook, 'line'> {
  card: string
  /** Stands beside the giant pumpkin. */
  host: string
  /** Hears a tap on the price. */
  priceClick?: string
}

/** The field's group: from the giant's leaves down to the nearest row. */
const HEIGHT = 780

export function PumpkinLayout({ card, host, priceClick, ...look }: PumpkinLayoutProps): NodeRecord {
  return (
    <node cover needs={[card]}>
      <Festival
        {...look}
        line={['选好大奖，把它翻出来', 'Pick a grand prize, then find it', '대박 상품을 고르고 찾아보세요']}
        lineWidth={210}
        doors={[<DrawDoor to="rules" click="clickDescView" />]}
        height={HEIGHT}
        rise={96}
        foot={104}
        counter={[
          <Piece
            name="price"
            is="pill"
            left={24}
            centerY={0}
            width={250}
            height={56}
            use={priceClick ? pressable(priceClick) : []}
          >
            <sprite name="spPrice" left={-10} y={2} width={68} height={68} />
            <Txt name="txtPrice" as="count" size={30} dark x={22} y={1} />
          </Piece>,
          <Btn
            name="btnNext"
            text={['下一关', 'Next level', '다음 단계']}
            kind="grey"
            as="wide"
            click="clickNext"
            right={0}
            centerY={0}
          />,
        ]}
      >
        <Host is={host} size={200} x={-240} y={18} mirrored />
        <Piece is="pumpkin-giant" x={108} y={200} scale={0.74} />
        <node x={108} y={118}>
          <Piece is="glow" width={220} height={220} y={12} />
          <Piece
            name="btnChoose"
            is="cell-7"
            width={104}
            height={104}
            y={14}
            use={pressable('clickBigRwdView')}
            hidden
          >
            <Piece is="plus" width={56} height={56} />
            <Piece is="dot" right={-8} top={-8} />
          </Piece>
          <Prize name="ndBigPrize" y={14} hidden />
          <Piece is="tooltip" y={-62} width={200} height={50}>
            <Txt
              text={['大奖', 'Grand prize', '대박 상품']}
              as="mapName"
              role="stressed"
              dark
              width={176}
              height={36}
              align="center"
              valign="center"
              overflow="shrink"
            />
          </Piece>
        </node>
        <node name="cards" y={-136} />
      </Festival>
    </node>
  )
}

const [RULES_HEAD, RULES, FIND_IT_FIRST, ENDED] = [1003224, 1003225, 1003317, 1002068]

/** A pumpkin game: choose a big prize, and turn cards until it shows. */
export abstract class PumpkinPage extends view_base {
  protected abstract readonly edition: Edition
  protected abstract readonly card: new () => PumpkinCard
  protected abstract readonly countdown: Counting

  private readonly leaving = new Pending(this)
  private cards: PumpkinCard[] = []
  /** The cards that were turned before show when the deal has ended and the state is there. */
  private dealt = false
  /**
   * False until hearState runs. The deal may end first, and drawCards must then leave the cards
   * alone, as there is nothing to show yet.
   */
  private informed = false
  /**
   * True once the cards were drawn after the deal. Later states then show at once and no longer
   * turn the cards one by one.
   */
  private revealed = false
  /**
   * Decides whether clickNext goes on. The big prize's turn sets it too, without waiting for
   * another state.
   */
  private finished = false

  override initWidget(): void {
    const { edition } = this
    this.addStateLister(() => {
      this.dealt = true
      this.drawCards()
    }, 'pumpkin_startAni_end')
    // Comes from the card at the halfway point of its turn, so the button is already gold when the
    // pop opens.
    this.addStateLister(() => {
      this.showFinished(true)
      zqx.CodeBase.openDesignatedUI(edition.gameOverWay)
    }, 'pumpkin_btnIsAward')
    this.follow(this.drawPrice)
    this.part('time', TimeLeft).until(windowOf(edition.actId, 'Open')[1], { ...this.countdown, over: ENDED })
    // The cells have to exist before beginLevel, which resets each of them.
    this.cards = cellsIn(this.part('cards'), this.card, CARDS)
    this.beginLevel(0.5)
  }

  /** Asks for the state, and deals after so many seconds. */
  protected beginLevel(delay: number): void {
    // All four must fall together. If `dealt` stayed true from the last level, the new state would
    // turn cards that still lie on the pile.
    this.dealt = this.informed = this.revealed = this.finished = false
    for (const [index, card] of this.cards.entries()) card.initData(index)
    this.scheduleOnce(this.deal, delay)
    this.edition.askInfo()
  }

  /**
   * An arrow field, so that scheduleOnce can take it as it is and `this` stays the page.
   */
  private readonly deal = (): void => {
    for (const card of this.cards) card.deal()
  }

  /**
   * `informed` is set first because drawCards returns without it.
   */
  protected hearState(): void {
    this.informed = true
    this.drawPrice()
    this.drawBigPrize()
    this.showFinished(this.edition.level().finished)
    this.drawCards()
  }

  private drawCards(): void {
    if (!this.informed) return
    const { prizes } = this.edition.level()
    // If the state comes before the deal ends, the cards get "hidden" now, "turning" when the deal
    // ends and "at once" for each later state. If the deal ends first, the early return leaves
    // `revealed` false, so the first state still gets "turning".
    const how = !this.dealt ? 'hidden' : this.revealed ? 'at once' : 'turning'
    // Has to follow the choice of `how`, which needs the value from the previous draw.
    this.revealed = this.dealt
    for (const [at, card] of this.cards.entries()) card.know(prizes[at], how)
  }

  /**
   * `held` is a count that came with a server answer; without it the count is looked up. A price
   * of 3 with 12 held reads "3 / 12".
   */
  protected drawPrice(held?: number): void {
    const price = this.edition.price()
    this.shown('price', !!price)
    if (!price) return
    this.picture('spPrice', getRewardPath(price.id))
    this.write('txtPrice', `${price.count} / ${held ?? heldOf(price.id)}`)
  }

  /**
   * The two flags are read apart: a level that is chosen but has no bigPrize yet shows neither the
   * button nor the prize.
   */
  protected drawBigPrize(): void {
    const { chosen, bigPrize } = this.edition.level()
    this.shown('btnChoose', !chosen)
    this.shown('ndBigPrize', !!bigPrize)
    if (bigPrize) showPrize(this.part('ndBigPrize', common_itemicon_unit), { id: bigPrize.id, count: 0 })
  }

  private showFinished(finished: boolean): void {
    this.finished = finished
    this.part('btnNext', BtnFace).show(finished ? 'gold' : 'grey')
  }

  clickBigRwdView(): void {
    if (!this.edition.level().chosen) zqx.CodeBase.openDesignatedUI(this.edition.choiceWay)
  }

  /**
   * The checks go from the earliest step to the latest, so the player is told of the first thing
   * still to do. Only a tap that passes begin() sends the request.
   */
  clickNext(): void {
    if (!this.edition.level().chosen) tell(CHOOSE_FIRST)
    else if (!this.finished) tell(FIND_IT_FIRST)
    else if (this.leaving.begin()) this.leaving.guard(this.edition.next())
  }

  clickDescView(): void {
    openRules(RULES_HEAD, RULES)
  }
}
