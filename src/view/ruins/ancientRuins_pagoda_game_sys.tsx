import { instantiate } from '#engine'
import { Piece } from '../../core/kit'
import { type AncientRuins, Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { ancientRuins_pagoda_game_item_unit, CARD } from './ancientRuins_pagoda_game_item_unit'
import { PAGODA } from './games'
import { Moves } from './moves'
import { GameView, Reading, RuinsGameView } from './ruins_game_view'

const CELL = 'ancientRuins_pagoda_game_item_unit'
/** The table has room for so many cards each way; more are made smaller. */
const LINES = 4
const [ACROSS, DOWN] = [CARD.width + 6, CARD.height + 6]

export const layout = {
  ...(
    <GameView game={PAGODA}>
      <Reading name="txtSteps" text={['步数', 'Flips', '횟수']} />
      <Piece is="tooltip" width={LINES * ACROSS + 24} height={LINES * DOWN + 24}>
        <node name="table" />
      </Piece>
    </GameView>
  ),
  needs: [CELL],
}

const RESULT_WAY = 240

/** The pair game. The cards are paired here; the server counts the steps, and says when it is over. */
export class ancientRuins_pagoda_game_sys extends RuinsGameView {
  protected readonly game = PAGODA
  private readonly flips = new Moves(this, () => this.giveUp())
  private cards: ancientRuins_pagoda_game_item_unit[] = []
  /** The card that lies face up and waits for a second. */
  private picked: AncientRuins.GridData | undefined
  private turns = 0

  override initWidget(): void {
    super.initWidget()
    this.addStateLister(({ result, gridInfo }) => result && this.deal(gridInfo), 'MsgTowerBattleRsp')
    this.addStateLister((card) => this.pair(card), 'ancientRuins_pagoda_game_btn')
    // Before the first card it is the end of a game that was left.
    this.addStateLister(
      ({ isFinish, steps }) => isFinish && this.turns && this.finish(steps),
      'MsgFlopGridRsp',
    )
    this.write('txtSteps', 0)
    zqx.Net.request(Proto_MAP.AncientRuins.MsgTowerBattleReq, {})
  }

  private deal(dealt: readonly AncientRuins.GridData[]): void {
    if (this.cards.length) return
    const table = this.part('table')
    const columns = Math.max(LINES, Math.ceil(Math.sqrt(dealt.length)))
    const rows = Math.ceil(dealt.length / columns)
    table.setScale(LINES / columns)
    this.cards = dealt
      .toSorted((a, b) => a.pos - b.pos)
      .map((entry, at) => {
        const node = instantiate(CELL)
        node.name = `card${entry.pos}`
        node.setPosition(
          ((at % columns) - (columns - 1) / 2) * ACROSS,
          ((rows - 1) / 2 - Math.floor(at / columns)) * DOWN,
        )
        table.addChild(node)
        const card = node.getComponent(ancientRuins_pagoda_game_item_unit)!
        card.initData(at, entry)
        return card
      })
  }

  private pair(turned: AncientRuins.GridData): void {
    this.write('txtSteps', ++this.turns)
    this.flips.add(zqx.Net.request(Proto_MAP.AncientRuins.MsgFlopGridReq, { pos: turned.pos }))
    const first = this.picked
    this.picked = first ? undefined : turned
    if (!first) return
    for (const { pos } of [first, turned]) {
      if (first.gridId === turned.gridId) this.cards[pos - 1]?.remove()
      else this.cards[pos - 1]?.turnDown()
    }
  }

  private finish(steps: number): void {
    if (this.over) return
    this.over = true
    zqx.CodeBase.openDesignatedUI(RESULT_WAY, { type: 1, steps })
  }
}
