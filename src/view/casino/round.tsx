import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { type Ending, Pending } from '../../core/component/pending'
import { AnimHolder, Txt } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { type Casino, Proto_MAP } from '../../protocol'
import { BEST, FULL_HAND, isFiveCards, pointsOf } from './blackjack'
import { Deck } from './deck'
import { Hand } from './hand'
import { Reply } from './reply'

const EXPLOSION = 14013
const [YOUR_TURN, BANKERS_TURN] = [1003475, 1003476]
const TURN_LINES: Partial<Record<Phase, number>> = { player: YOUR_TURN, banker: BANKERS_TURN }

/** Seconds between the cards of the deal, and before any later one. */
const [DEAL_STEP, DRAW_DELAY] = [0.22, 0.1]

export type Phase = 'idle' | 'shuffling' | 'dealing' | 'player' | 'banker' | 'over'

export interface Table {
  /** The phase, or what the player may do, has changed. */
  changed(): void
  ended(result: Casino.MsgCasinoRewardRsp): void
}

/** One hand against the banker, from the shuffle to its result. The server decides; this plays what it says. */
export class Round extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node {...props}>
        <Hand name="banker" inwards={-1} x={72} y={228} />
        <Hand name="player" inwards={1} x={72} y={-228} />
        <Txt name="txtTurn" as="popupTitle" role="stressed" dark y={22} />
        <Deck name="deck" />
        <AnimHolder name="explosion" x={72} scale={1.6} />
      </node>
    )
  }

  table: Table | undefined
  phase: Phase = 'idle'
  /** The player's hand has earned the mark. */
  fiveCards = false

  private readonly player = this.part('player', Hand)
  private readonly banker = this.part('banker', Hand)
  private readonly deck = this.part('deck', Deck)

  private readonly starting = new Pending(this, (how) => how !== 'answered' && this.clear())
  private readonly hitting = new Pending(this, (how) => this.moveEnded(how))
  private readonly standing = new Pending(this, (how) => this.moveEnded(how))
  private readonly dealt = new Reply<Casino.MsgStartGambleRsp>()
  private readonly bankersPlay = new Reply<Casino.MsgBankerGetPokerRsp>()
  private readonly result = new Reply<Casino.MsgCasinoRewardRsp>()
  /** The deal and the hits of this hand, by which a doubled answer is known. */
  private readonly heard = new Set<string>()
  /** Cards of the player that have not come to rest. */
  private arriving = 0
  /** "Stand" was pressed while one of them flew, or was asked for. */
  standsNext = false
  /** The line broke over a move, which may have ended the hand. */
  private inDoubt = false
  /** The server has ended the hand; its result is there or on its way. */
  private decided = false

  override initWidget(): void {
    this.addStateLister((deal) => this.hearDeal(deal), 'MsgStartGambleRsp')
    this.addStateLister((hit) => this.hearHit(hit), 'MsgPlayGetPokerRsp')
    this.addStateLister((play) => this.hearBanker(play), 'MsgBankerGetPokerRsp')
    this.addStateLister((result) => this.result.hear(result), 'MsgCasinoRewardRsp')
    this.addStateLister(() => {
      if (this.decided && !this.result.there) this.clear()
    }, 'NetReconnected')
  }

  clear(): void {
    this.clearAllDelayFunc()
    for (const each of [this.player, this.banker, this.deck, this.heard]) each.clear()
    for (const reply of [this.dealt, this.bankersPlay, this.result]) reply.forget()
    this.arriving = 0
    this.standsNext = false
    this.fiveCards = false
    this.inDoubt = false
    this.decided = false
    this.enter('idle')
  }

  private enter(phase: Phase): void {
    const line = TURN_LINES[phase]
    this.phase = phase
    this.write('txtTurn', line && text(line))
    this.table?.changed()
  }

  // The deal

  begin(tier: number): void {
    if (this.phase === 'idle' && this.starting.ask(Proto_MAP.Casino.MsgStartGambleReq, { id: tier }))
      this.shuffle()
  }

  private shuffle(): void {
    this.clear()
    this.enter('shuffling')
    this.deck.shuffle(() => this.dealt.whenThere((deal) => this.deal(deal)))
  }

  private hearDeal(deal: Casino.MsgStartGambleRsp): void {
    if (this.heard.has(JSON.stringify(deal))) return
    if (this.phase !== 'shuffling') this.shuffle()
    this.heard.add(JSON.stringify(deal))
    this.dealt.hear(deal)
  }

  private deal({ playerPoker, bankerPoker, playerPoint }: Casino.MsgStartGambleRsp): void {
    const [first = 0, second = 0] = playerPoker
    const [open = 0, hidden = 0] = bankerPoker
    const { deck, player, banker } = this
    this.enter('dealing')
    deck.showLeft()
    deck.deal(player.reserve(first), 0)
    deck.deal(banker.reserve(open), DEAL_STEP)
    deck.deal(player.reserve(second), 2 * DEAL_STEP, () => {
      player.showTotal(playerPoint)
      this.enter('player')
    })
    deck.deal(banker.reserve(hidden, false), 3 * DEAL_STEP)
  }

  // The player's turn

  private get mayAct(): boolean {
    return this.phase === 'player' && !this.hitting.waiting && !this.arriving
  }

  hit(): void {
    if (this.mayAct && this.player.cards.length < FULL_HAND)
      this.hitting.ask(Proto_MAP.Casino.MsgPlayGetPokerReq)
  }

  private hearHit(hit: Casino.MsgPlayGetPokerRsp): void {
    const { player } = this
    if (!TURN_LINES[this.phase] || this.heard.has(JSON.stringify(hit))) return
    this.heard.add(JSON.stringify(hit))
    this.decided = hit.playerPoint > BEST
    const card = player.reserve(hit.id)
    const count = player.cards.length
    this.arriving++
    this.delayFunction(() => player.showTotal(hit.playerPoint), DRAW_DELAY)
    this.deck.deal(card, DRAW_DELAY, () => {
      this.delayFunction(() => this.comeToRest(), 0.2)
      if (hit.playerPoint > BEST) return this.bust(player)
      if (!isFiveCards(count, hit.playerPoint)) return
      player.markFiveCards(0.2)
      this.fiveCards = true
      this.table?.changed()
    })
  }

  private comeToRest(): void {
    this.arriving--
    if (this.standsNext && this.mayAct) this.stand()
  }

  // The banker's turn

  stand(): void {
    this.standsNext = this.phase === 'player' && (this.arriving > 0 || this.hitting.waiting)
    if (this.standsNext) return this.table?.changed()
    if (this.mayAct && this.standing.ask(Proto_MAP.Casino.MsgBankerGetPokerReq)) this.passTurn()
  }

  private passTurn(): void {
    this.bankersPlay.forget()
    this.enter('banker')
    this.write('txtTurn', '')
    this.banker.cards[1]?.makersGetCardFunc()
    this.scheduleOnce(this.beginReveal, 0.7)
  }

  private readonly beginReveal = (): void => {
    if (this.phase !== 'banker') return
    this.enter('banker')
    this.bankersPlay.whenThere((play) => this.reveal(play))
  }

  private moveEnded(how: Ending): void {
    if (how === 'answered') return
    if (how === 'refused' && this.inDoubt) return this.clear()
    this.inDoubt ||= how === 'reconnected'
    this.takeBackTurn()
  }

  private takeBackTurn(): void {
    this.standsNext = false
    if (this.phase !== 'banker') return this.table?.changed()
    this.unschedule(this.beginReveal)
    this.bankersPlay.forget()
    this.banker.cards[1]?.initShow(false)
    this.enter('player')
  }

  private hearBanker(play: Casino.MsgBankerGetPokerRsp): void {
    if (this.phase === 'player') this.passTurn()
    this.decided = true
    this.bankersPlay.hear(play)
  }

  private reveal(play: Casino.MsgBankerGetPokerRsp): void {
    const { bankerPoker, bankerPoint } = play
    const { banker } = this
    const count = banker.cards.length
    const next = bankerPoker[count]
    if (next !== undefined)
      return this.deck.deal(banker.reserve(next), DRAW_DELAY, () => {
        banker.showTotal(pointsOf(bankerPoker.slice(0, count + 1)))
        this.delayFunction(() => this.reveal(play), 0.5 + 0.5 * Math.random())
      })
    banker.showTotal(bankerPoint)
    if (bankerPoint > BEST) return this.bust(banker)
    if (!isFiveCards(count, bankerPoint)) return this.end(0)
    banker.markFiveCards(0.1)
    this.end(0.6)
  }

  // The end

  private bust({ node }: Hand): void {
    const explosion = this.part('explosion', AnimHolder)
    explosion.node.y = node.y
    explosion.play(EXPLOSION, 1)
    this.end(1.5)
  }

  private end(seconds: number): void {
    this.enter('over')
    this.delayFunction(() => this.result.whenThere((result) => this.table?.ended(result)), seconds)
  }
}
