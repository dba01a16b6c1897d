import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Piece, Txt } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import type { Casino } from '../../protocol'
import { textColor } from '../../skin/look'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { cellsIn } from '../common/turning_card'
import { casino_item_unit } from './casino_item_unit'

const GOALS = ['txtPlayed', 'txtWon', 'txtBlackjacks']
const DONE = 1003135

/** Today's three goals and lucky cards. */
export class DailyBoard extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <Piece is="card" height={168} {...props} needs={['casino_item_unit']}>
        <Txt text={['今日目标', 'Today’s goals', '오늘의 목표']} as="label" role="note" left={24} top={16} />
        {GOALS.map((name, at) => (
          <Txt name={name} as="note" left={24} top={50 + 31 * at} width={300} height={30} overflow="shrink" />
        ))}
        <Txt text={['幸运牌', 'Lucky cards', '행운 카드']} as="label" role="note" right={24} top={16} />
        <Piece is="inset" right={16} top={50} width={336} height={98}>
          <row name="lucky" gap={8} scale={0.53} />
        </Piece>
      </Piece>
    )
  }

  override initWidget(): void {
    this.addStateLister(({ tasksData }) => this.showGoals(tasksData), 'UpDataTasksData')
    this.addStateLister(({ luckyCardData }) => this.showLuckyCards(luckyCardData), 'MsgLuckyCardRsp')
    this.addStateLister(({ tasksData, luckyCardData }) => {
      this.showGoals(tasksData)
      this.showLuckyCards(luckyCardData)
    }, 'MsgEnterCasinoRsp')
  }

  private showGoals(goals: readonly Casino.GoalData[]): void {
    for (const [at, label] of GOALS.entries()) {
      const { taskId = 0, count, status } = goals[at] ?? {}
      const row = Config('casinoTask')?.[taskId]
      const standing = status ? text(DONE) : `${count} / ${row?.num}`
      this.write(label, row && `${zqx.CodeBase.getConfigRealStr(row, 'name')} (${standing})`)
      this.part(label).color = textColor.onPage[status ? 'enough' : 'normal']
    }
  }

  private showLuckyCards(records: readonly Casino.LuckyCardData[]): void {
    for (const [at, card] of cellsIn(this.part('lucky'), casino_item_unit, records.length).entries()) {
      const record = records[at]!
      card.initData(at, record)
      if (!record.status) card.initShow(false)
      else if (!card.faceUp) card.makersGetCardFunc()
    }
  }
}
