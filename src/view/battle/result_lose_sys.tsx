import { Heading, List, Piece, Txt } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { Config } from '../../tables'
import { isLadder } from './battle_types'
import { result_lose_unit } from './result_lose_unit'
import { ResultLayout, ResultScreen, SAME_RANK } from './result_screen'

export const layout = (
  <ResultLayout word={['失败', 'Defeat', '패배']} grey>
    <Txt
      name="txtLeft"
      text={['你退出了战斗', 'You left the battle', '전투에서 나왔습니다']}
      as="rowTitle"
      hidden
    />
    <column name="ndHints" gap={10}>
      <Heading text={['别灰心，试试这些', 'Don’t give up! Try these', '기운 내요! 이렇게 해 보세요']} />
      <Piece is="inset" width={612} height={220}>
        <List
          name="svHints"
          cell="result_lose_unit"
          columns={2}
          width={580}
          height={184}
          gap={8}
          empty={false}
        />
      </Piece>
    </column>
  </ResultLayout>
)

/** A defeat, with hints for the next time; on the ladder, with the rank. */
export class result_lose_sys extends ResultScreen {
  protected readonly won = false

  override initWidget(): void {
    super.initWidget()
    if (!isLadder(this.result.type)) {
      const hints = Object.values(Config('defeatedicon') ?? {}).map((cfg) => ({
        cfg,
        clickBack: () => this.close(),
      }))
      return this.list('svHints', result_lose_unit).showItem(hints)
    }
    this.shown('ndHints', false)
    this.shown('txtLeft', this.hasQuit)
    if (!this.hasQuit) this.showLadder(text(SAME_RANK))
  }
}
