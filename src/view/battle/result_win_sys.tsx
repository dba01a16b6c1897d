import { FestiveLight, Heading, Panel, Piece, Rewards, type Translated, Txt } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import type { PieceName } from '../../skin/piece'
import { zqx } from '../../zqx'
import { isLadder } from './battle_types'
import { ResultLayout, ResultScreen, SAME_RANK } from './result_screen'

/** The currencies that have a place of their own. */
const SLOTS: { id: number; icon: PieceName; name: Translated }[] = [
  { id: 3, icon: 'cur-exp', name: ['训练师经验', 'Trainer EXP', '트레이너 경험치'] },
  { id: 2, icon: 'cur-coin', name: ['金币', 'Coins', '골드'] },
  { id: 4, icon: 'icon-creature', name: ['精灵经验', 'Creature EXP', '정령 경험치'] },
  { id: 1, icon: 'cur-diamond', name: ['钻石', 'Diamonds', '다이아'] },
]
const LINE = { left: 100, width: 184, overflow: 'shrink' } as const

export const layout = (
  <ResultLayout word={['胜利！', 'Victory!', '승리!']} behind={<FestiveLight y={14} />}>
    <grid name="ndFixed" columns={2} gap={[12, 10]}>
      {SLOTS.map(({ id, icon, name }) => (
        <Piece name={`ndReward${id}`} is="row" width={298} height={104}>
          <Piece is="glow" x={-96} y={2} width={110} height={110} />
          <Piece is={icon} x={-96} y={2} width={64} height={64} />
          <Txt text={name} as="mapName" role="note" {...LINE} top={14} />
          <Txt name={`txtReward${id}`} as="viewTitle" {...LINE} top={40} />
        </Piece>
      ))}
    </grid>
    <column name="ndItems" gap={10}>
      <Heading text={['获得奖励', 'Rewards', '보상']} />
      <Panel is="inset" width={608} padding={{ top: 16, bottom: 12 }}>
        <Rewards name="svRewards" columns={4} named most={344} />
      </Panel>
    </column>
  </ResultLayout>
)

const RISEN = 1002663
/** What was not won stands back. */
const NOTHING = 110

/** A victory with its rewards; on the ladder, with the new rank. */
export class result_win_sys extends ResultScreen {
  protected readonly won = true

  override initWidget(): void {
    super.initWidget()
    const { type, reward, args } = this.result
    const [rank, before = 0] = args
    const items = reward.filter((entry) => !SLOTS.some(({ id }) => id === entry.id))
    if (isLadder(type) && rank) this.showLadder(rank < before ? text(RISEN, rank) : text(SAME_RANK))
    this.shown('ndFixed', !isLadder(type))
    for (const { id } of SLOTS) {
      const count = reward.findLast((entry) => entry.id === id)?.count ?? 0
      this.write(`txtReward${id}`, zqx.CodeBase.formatNumToBig(count))
      this.part(`ndReward${id}`).opacity = count > 0 ? 255 : NOTHING
    }
    this.shown('ndItems', items.length > 0)
    this.part('svRewards', Rewards).show(items)
  }
}
