/*
 * Draws a die face by showing and hiding parts that are made once. The layout builds seven pips
 * from `PIPS`, and `show` picks the backing and the pips for a number. Both walk the table in the
 * same order, so a pip's index ties its name to its numbers.
 */
import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Piece } from '../../core/kit'

/** The places of the pips, and the numbers that have them. */
// biome-ignore format: a table
const PIPS: [x: number, y: number, numbers: number[]][] = [
  [0, 0, [1, 3, 5]],
  [-1, 1, [2, 3, 4, 5, 6]], [1, -1, [2, 3, 4, 5, 6]],
  [1, 1, [4, 5, 6]], [-1, -1, [4, 5, 6]],
  [-1, 0, [6]], [1, 0, [6]],
]

/** One face of a die. */
export class Die extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node width={128} height={132} {...props}>
        <Piece name="plain" is="row" cover />
        <Piece name="golden" is="row-on" cover />
        {PIPS.map(([x, y], at) => (
          <Piece name={`pip${at}`} is="dot" x={30 * x} y={4 + 30 * y} width={28} height={28} />
        ))}
      </node>
    )
  }

  show(number: number, golden: boolean): void {
    this.shown('plain', !golden)
    this.shown('golden', golden)
    // A 3 shows `pip0` to `pip2`, the centre and one diagonal; a number outside 1 to 6 shows none.
    for (const [at, [, , numbers]] of PIPS.entries()) this.shown(`pip${at}`, numbers.includes(number))
  }
}
