import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Piece } from '../../core/kit'
import { cellsIn } from '../common/turning_card'
import { bingo, bingoRows, LINE_ROW } from './bingo'
import { luckBingo_number_unit } from './luckBingo_number_unit'
import { luckBingo_reward_unit, REWARD_AT } from './luckBingo_reward_unit'

const SIDE = 5
const STEP = { x: 90, y: 73 }
/** From the card's middle to the rewards beside and below it. */
const [BESIDE, BELOW] = [282, -228]

const columnAt = (column: number) => (column - 2) * STEP.x
const rowAt = (row: number) => (2 - row) * STEP.y

/** A line grows leftwards from its place in the slot, and is then turned counter-clockwise. */
const LINES = {
  row: { x: -23, y: -42, length: 420, angle: 0 },
  falling: { x: -28, y: 18, length: 530, angle: -39 },
  column: { x: 49, y: 14, length: 345, angle: -90 },
  rising: { x: 123, y: 19, length: 535, angle: 218.7 },
}

/** Where each line's reward stands, in the server's order. */
const SLOTS = [
  ...Array.from({ length: SIDE }, (_, row) => ({ x: BESIDE, y: rowAt(row), line: LINES.row })),
  { x: BESIDE, y: BELOW, line: LINES.falling },
  ...Array.from({ length: SIDE }, (_, column) => ({ x: columnAt(column), y: BELOW, line: LINES.column })),
  { x: -BESIDE, y: BELOW, line: LINES.rising },
]

/** The numbers, the lines through them and the lines' rewards. Its place is that of the middle number. */
export class BingoCard extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node {...props} needs={['luckBingo_number_unit']}>
        <node name="numbers" />
        <node name="slots">
          {SLOTS.map(({ x, y, line }) => (
            <node x={x - REWARD_AT.x} y={y - REWARD_AT.y}>
              <Piece
                name="ndLine"
                is="bar-red"
                anchor={[1, 0.5]}
                x={line.x}
                y={line.y}
                width={line.length}
                scale={[1, 0.45]}
                rotation={-line.angle}
                opacity={150}
                hidden
              />
              <prefab is="luckBingo_reward_unit" hidden />
            </node>
          ))}
        </node>
      </node>
    )
  }

  private readonly slots = this.part('slots').children.map(({ children: [line, reward] }) => ({
    line: line!,
    reward: reward!.getComponent(luckBingo_reward_unit)!,
  }))
  private numbers: luckBingo_number_unit[] = []
  private revealed = false

  override initWidget(): void {
    this.addStateLister(
      (key) => this.strike(bingo().lineRwd?.findIndex(({ pos }) => pos === key)),
      'draw_bingoLine',
    )
    this.follow(this.draw)
    this.addStateLister(({ drawNums }) => {
      for (const position of drawNums) this.numbers[position - 1]?.flash()
    }, 'MsgGetActBingoDataRsp')
  }

  private draw(): void {
    const { bingoNum = [], lineRwd = [] } = bingo()
    const numbers = bingoNum.flatMap(({ num }) => num).slice(0, SIDE * SIDE)
    this.numbers = cellsIn(this.part('numbers'), luckBingo_number_unit, numbers.length)
    for (const [at, cell] of this.numbers.entries()) {
      cell.node.setPosition(columnAt(at % SIDE), rowAt(Math.floor(at / SIDE)))
      cell.initData(at, numbers[at]!)
    }
    const rows = bingoRows(LINE_ROW)
    for (const [at, { line, reward }] of this.slots.entries()) {
      const row = rows[at]
      reward.node.active = !!row
      if (row) reward.setData(row)
      if (!lineRwd[at]?.status) line.active = false
    }
    if (this.revealed || !lineRwd.length) return
    this.revealed = true
    let delay = 0.2
    for (const [at, { status }] of lineRwd.entries()) {
      this.delayFunction(() => this.strike(at), delay)
      delay += status ? 0.4 : 0.1
    }
  }

  private strike(slot = -1): void {
    const line = this.slots[slot]?.line
    if (line) line.active = !!bingo().lineRwd?.[slot]?.status
  }
}
