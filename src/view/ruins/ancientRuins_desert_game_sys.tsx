import { Pending } from '../../core/component/pending'
import { Btn, Buttons } from '../../core/kit'
import { type AncientRuins, Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { DESERT } from './games'
import { Moves } from './moves'
import { GameView, Reading, RuinsGameView } from './ruins_game_view'
import { BLANK, type Board, boardOf, indexOf, type Spot, slid } from './sliding'
import { TileBoard } from './tile_board'

export const layout = (
  <GameView game={DESERT}>
    <row gap={16}>
      <Reading name="txtTime" text={['用时', 'Time', '시간']} />
      <Reading name="txtBest" text={['最佳', 'Best', '최고']} />
    </row>
    <TileBoard name="board" />
    <Buttons>
      <Btn as="wide" width={260} text={['查看原图', 'See the goal', '완성 그림']} click="showGoal" />
      <Btn
        name="btnStart"
        as="wide"
        width={320}
        kind="gold"
        text={['开始', 'Start', '시작']}
        click="begin"
        hidden
      />
    </Buttons>
  </GameView>
)

const [GOAL_WAY, RESULT_WAY] = [231, 240]
/** Often enough that no second is skipped. */
const TICK = 0.2

/** The sliding puzzle, against the clock. The server deals, and says when the mural is whole. */
export class ancientRuins_desert_game_sys extends RuinsGameView {
  protected readonly game = DESERT
  private readonly starting = new Pending(this, (how) => how === 'refused' && this.stop())
  private readonly tiles = this.part('board', TileBoard)
  private board: Board = []
  private startTime: number | undefined
  /** From 1: where the last tile came from. */
  private movePos = 0
  private readonly slides = new Moves(this, () => this.recover())
  /** No tile has moved since the board was asked for anew. */
  private recovering = false

  override initWidget(): void {
    super.initWidget()
    this.addStateLister((deal) => this.deal(deal), 'MsgDesertRuinsInfoRsp')
    this.addStateLister((spot) => this.slide(spot), 'ancientRuins_desert_game_clickMove')
    this.addStateLister(() => this.report(), 'ancientRuins_desert_game_moveEnd')
    this.addStateLister((answer) => {
      this.recovering = false
      if (answer.result) this.finish(answer)
    }, 'MsgMoveGridRsp')
    this.showTime()
    this.askForBoard()
  }

  begin(): void {
    if (!this.starting.ask(Proto_MAP.AncientRuins.MsgBattleDesertReq, {})) return
    this.startTime = zqx.CodeBase.getServTime()
    this.shown('btnStart', false)
    this.schedule(this.showTime, TICK)
  }

  showGoal(): void {
    zqx.CodeBase.openDesignatedUI(GOAL_WAY)
  }

  private get seconds(): number {
    return this.startTime === undefined ? 0 : zqx.CodeBase.getServTime() - this.startTime
  }

  private readonly showTime = (): void =>
    this.write('txtTime', zqx.CodeBase.getTimeDownStrAtSecond(this.seconds))

  private deal(deal: AncientRuins.MsgDesertRuinsInfoRsp): void {
    this.board = boardOf(deal)
    this.movePos = 0
    this.tiles.show(this.board)
    this.write('txtBest', zqx.CodeBase.getTimeDownStrAtSecond(deal.bestRecord))
    this.shown('btnStart', this.startTime === undefined)
  }

  private stop(): void {
    this.startTime = undefined
    this.unschedule(this.showTime)
    this.showTime()
    this.shown('btnStart', true)
    // What slid before the refusal has not moved for the server.
    if (this.movePos) this.askForBoard()
  }

  private askForBoard(): void {
    this.board = []
    this.movePos = 0
    zqx.Net.request(Proto_MAP.AncientRuins.MsgDesertRuinsInfoReq, {})
  }

  /** The tiles lie otherwise for the server. If they still do on its own board, it knows of no game. */
  private recover(): void {
    if (this.startTime === undefined || this.over) return
    if (this.recovering) return this.giveUp()
    this.recovering = true
    this.askForBoard()
  }

  private slide(spot: Spot): void {
    const from = indexOf(spot)
    const next = slid(this.board, from)
    if (!next || this.startTime === undefined || this.over) return
    this.tiles.slide(from, this.board.indexOf(BLANK), next)
    this.board = next
    this.movePos = from + 1
  }

  private report(): void {
    if (!this.movePos) return
    this.slides.add(zqx.Net.request(Proto_MAP.AncientRuins.MsgMoveGridReq, { pos: this.movePos }))
  }

  private finish(data: AncientRuins.MsgMoveGridRsp): void {
    if (this.over) return
    this.over = true
    this.unschedule(this.showTime)
    this.showTime()
    zqx.CodeBase.openDesignatedUI(RESULT_WAY, { type: 0, data, times: this.seconds })
  }
}
