import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Button } from '../../core/component/button'
import { Piece } from '../../core/kit'
import { ancientRuins_desert_game_item_unit, TILE } from './ancientRuins_desert_game_item_unit'
import { BLANK, type Board, GOAL, SIDE, spotOf } from './sliding'

const EDGE = SIDE * TILE + 32
const fromMiddle = (line: number) => (line - (SIDE - 1) / 2) * TILE

/** The sixteen places of the sliding puzzle in their tray. */
export class TileBoard extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <Piece is="tooltip" width={EDGE} height={EDGE} {...props}>
        {GOAL.map((_, at) => (
          <prefab
            is="ancientRuins_desert_game_item_unit"
            name={`place${at + 1}`}
            x={fromMiddle(spotOf(at).x)}
            y={-fromMiddle(spotOf(at).y)}
          />
        ))}
      </Piece>
    )
  }

  private readonly places = GOAL.map((_, at) =>
    this.part(`place${at + 1}`, ancientRuins_desert_game_item_unit),
  )

  show(board: Board): void {
    for (const [at, place] of this.places.entries()) place.initData(at, board[at] ?? BLANK)
  }

  /** Moves the tile at one index to another, where `board` has it. */
  slide(from: number, to: number, board: Board): void {
    this.places[from]?.slideTo(spotOf(to), () => this.show(board))
  }

  takeNoTaps(): void {
    for (const place of this.places) place.getComponent(Button)!.enabled = false
  }
}
