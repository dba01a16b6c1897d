import { BaseComponent } from '../../core/component/base_component'
import { MEDALS, Piece, Txt } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import type { AlliFight } from '../../protocol'

export const layout = (
  <Piece is="row" width={608} height={112}>
    <Txt name="txtSeason" as="rowTitle" left={20} top={12} />
    {MEDALS.map((medal, at) => (
      <row left={16 + 194 * at} bottom={18} gap={4}>
        <sprite frame={medal} width={34} height={37} />
        <Txt name={`txtGuild${at}`} as="mapName" width={152} overflow="shrink" />
      </row>
    ))}
  </Piece>
)

const SEASON = 1003701

/** The best three of an older season. */
export class guild_hegemony_rank_show2_unit extends BaseComponent {
  initData(_index: number, { boundCount, historyData }: AlliFight.HistoryBound): void {
    this.write('txtSeason', text(SEASON, boundCount))
    for (const at of MEDALS.keys()) this.write(`txtGuild${at}`, historyData[at]?.alliName)
  }
}
