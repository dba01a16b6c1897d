import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../../core/component/base_component'
import { PieceBtn, painted, Rich } from '../../../core/kit'
import { text } from '../../../mgrs/code_base/say'
import type { RankRow } from '../../../tables/rows/cardrank'
import { rankPages } from './breakthrough_rules'

const LINES: readonly ((page: RankRow) => string)[] = [
  ({ ranklv }) => text(1001294, ranklv),
  ({ ranklv, qmd = 0 }) => text(1001296, ranklv, qmd),
  ({ ranklv, shdj = 0 }) => text(1001295, ranklv, shdj),
  ({ ranklv, nlz = 0 }) => text(1001297, ranklv, nlz),
  ({ qxjnms = '' }) => text(1001298, qxjnms),
  ({ js = 0 }) => text(1001299, js),
]

/** What the breakthroughs bring, one rank on a page. */
export class RankPages extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    const arrow = { clickDelay: 0, scale: 0.75, centerY: 0 }
    return (
      <node {...props} use={painted('inset')}>
        <node centerX={0} centerY={0} width={500} height={78}>
          {LINES.map((_, at) => (
            <Rich
              name={`line${at}`}
              as={at ? 'note' : 'label'}
              size={at ? 20 : 22}
              left={at % 2 ? 256 : 0}
              centerY={26 - 26 * Math.floor(at / 2)}
            />
          ))}
        </node>
        <PieceBtn name="btnLeft" is="arrow-left" click={['turn', '-1']} left={2} {...arrow} />
        <PieceBtn name="btnRight" is="arrow-right" click={['turn', '1']} right={2} {...arrow} />
      </node>
    )
  }

  page: number | undefined
  private count = 0

  /** Opens at the first page, and then stays where the player has turned it, until the `page` is taken away. */
  show(first: number, count: number): void {
    const page = this.page ?? first
    this.page = page
    this.count = count
    const row = rankPages()[page]
    for (const [at, line] of LINES.entries()) this.write(`line${at}`, row && line(row))
    this.shown('btnLeft', page > 0)
    this.shown('btnRight', page < count - 1)
  }

  turn(_event: unknown, by: string): void {
    this.page = (this.page ?? 0) + Number(by)
    this.show(this.page, this.count)
  }
}
