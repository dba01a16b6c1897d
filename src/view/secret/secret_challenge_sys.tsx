import { Btn, Buttons, Celebration, type Goods, Moment, Rewards, Txt } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { view_base } from '../view_base'
import { leaveLand } from './land'

export const layout = (
  <Celebration
    title={['任务完成！', 'Task complete!', '임무 완료!']}
    foot={
      <Buttons>
        <Btn text={['继续探索', 'Keep exploring', '계속 탐험']} as="wide" width={310} click="close" />
        <Btn
          text={['离开秘境', 'Head home', '비경 나가기']}
          as="wide"
          width={310}
          kind="gold"
          click="didClickLeave"
        />
      </Buttons>
    }
  >
    <column gap={18} padding={{ top: 24 }}>
      <Rewards name="prize" most={620} />
      <Txt name="txtTime" as="label" role="note" />
    </column>
  </Celebration>
)

const COUNTDOWN = 1003148

/** Tells that a land's task is done, and offers the way out for a few seconds. */
export class secret_challenge_sys extends view_base {
  private prize: Goods
  private secondsLeft = 7

  override initData({ topRwd }: { topRwd?: Goods }): void {
    this.prize = topRwd
  }

  override initWidget(): void {
    this.part('moment', Moment).showBest(this.prize)
    this.part('prize', Rewards).show(this.prize)
    this.write('txtTime', text(COUNTDOWN, this.secondsLeft))
    this.schedule(() => this.count(), 1)
  }

  didClickLeave(): void {
    leaveLand()
    this.close()
  }

  private count(): void {
    // It opens beneath the battle that has won it.
    if (this.isCovered) return
    this.secondsLeft -= 1
    if (this.secondsLeft > 0) this.write('txtTime', text(COUNTDOWN, this.secondsLeft))
    else this.close()
  }
}
