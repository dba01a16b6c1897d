/*
 * Draws one pairing as a row with a column for each guild and a battle icon between them.
 */
import { BaseComponent } from '../../core/component/base_component'
import { Piece, Txt } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import type { AlliFight } from '../../protocol'

/**
 * These words are both the keys of a FightList and the prefixes of the text names, so layout and
 * initData must keep using the same ones: 'left' fills leftName, leftServer and leftRank from
 * pair.left.
 */
const SIDES = ['left', 'right'] as const
const [SERVER, RANK] = [1003867, 1003708]
/**
 * Long names shrink to stay within their column.
 */
const line = { width: 236, align: 'center', overflow: 'shrink' } as const

export const layout = (
  <Piece is="row" width={608} height={128}>
    {SIDES.map((side, at) => (
      <column x={at ? 168 : -168} y={3}>
        <Txt name={`${side}Name`} as="rowTitle" height={36} {...line} />
        <Txt name={`${side}Server`} as="note" role="note" height={28} {...line} />
        <Txt name={`${side}Rank`} as="note" role="stressed" height={28} {...line} />
      </column>
    ))}
    <Piece is="icon-battle" y={3} width={72} height={72} />
  </Piece>
)

/** Two guilds at war with each other. */
export class guild_hegemony_against_unit extends BaseComponent {
  initData(_index: number, pair: AlliFight.FightList): void {
    for (const side of SIDES) {
      const { alliName, servName, servid, servRank } = pair[side]
      this.write(`${side}Name`, alliName)
      this.write(`${side}Server`, text(SERVER, servName, servid))
      this.write(`${side}Rank`, text(RANK, servRank))
    }
  }
}
