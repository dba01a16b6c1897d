import { getItemPath } from '../../core/component/picture_paths'
import { Btn, Buttons, type Caption, Gauge, Piece, Pop, Rewards, Txt } from '../../core/kit'
import { curLand } from '../../mgrs/code_base/secret_land'
import { view_base } from '../view_base'
import { leaveLand } from './land'

/** Trainer experience, coins, creature experience, diamonds. */
const CURRENCIES = [3, 2, 4, 1]

const Finds = ({ name, text }: { name: string; text: Caption }) => (
  <column name={`${name}Part`} gap={8}>
    <Txt text={text} as="label" role="note" />
    <Rewards name={name} named />
  </column>
)

export const layout = (
  <Pop gap={14} title={['探索结算', 'Your expedition', '탐험 결과']}>
    <Gauge name="progress" width={552} />
    <column gap={6}>
      {[CURRENCIES.slice(0, 2), CURRENCIES.slice(2)].map((ids) => (
        <row gap={8}>
          {ids.map((id) => (
            <Piece name={`slot${id}`} is="row" width={272} height={80}>
              <sprite name={`spItem${id}`} left={16} centerY={2} width={52} height={52} />
              <Txt name={`txtGetNum${id}`} as="number" right={22} centerY={2} />
            </Piece>
          ))}
        </row>
      ))}
    </column>
    <Finds name="earned" text={['任务奖励', 'For the task', '임무 보상']} />
    <Finds name="found" text={['探索所得', 'Found on the way', '탐험 중 발견']} />
    <Txt
      text={[
        '离开后无法再回到这片秘境。',
        'Once you leave, you can’t come back here.',
        '나가면 이 비경에 다시 올 수 없습니다.',
      ]}
      as="label"
    />
    <Buttons>
      <Btn text={['继续探索', 'Stay', '계속 탐험']} click="close" />
      <Btn text={['离开秘境', 'Head home', '비경 나가기']} kind="red" click="didClickLeave" />
    </Buttons>
  </Pop>
)

interface Done {
  finishNum: number
  allNum: number
}

/** Sums up what a land has given, before the trainer leaves it. */
export class secret_result_sys extends view_base {
  private done!: Done

  override initData(done: Done): void {
    this.done = done
  }

  override initWidget(): void {
    const { finishNum, allNum } = this.done
    const { passReward = [], exploreReward = [] } = curLand() ?? {}
    const sum = (list: typeof passReward, id: number) =>
      list.reduce((total, each) => total + (each.id === id ? each.count : 0), 0)
    this.part('progress', Gauge).show(finishNum, allNum || 1, `${finishNum}/${allNum}`)
    for (const id of CURRENCIES) {
      this.picture(`spItem${id}`, getItemPath(id))
      this.write(`txtGetNum${id}`, sum(passReward, id) + sum(exploreReward, id))
    }
    const found = [...new Set(exploreReward.map(({ id }) => id))]
    this.showItems('earned', passReward)
    this.showItems(
      'found',
      found.map((id) => ({ id, count: sum(exploreReward, id) })),
    )
  }

  didClickLeave(): void {
    leaveLand()
    this.close()
  }

  private showItems(name: string, rewards: { id: number; count: number }[]): void {
    const items = rewards.filter(({ id }) => !CURRENCIES.includes(id))
    this.shown(`${name}Part`, items.length > 0)
    this.part(name, Rewards).show(items, () => {})
  }
}
