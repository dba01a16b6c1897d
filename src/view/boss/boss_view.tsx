import { type Content, type NodeRecord, ProgressBar } from '#engine'
import {
  Bar,
  Btn,
  type Caption,
  FullView,
  type OwnPlace,
  RankList,
  RoundBtn,
  Strip,
  TimeLeft,
  Txt,
} from '../../core/kit'
import { usesLeft } from '../../mgrs/code_base/counts'
import { remaining } from '../../mgrs/code_base/limits'
import { text } from '../../mgrs/code_base/say'
import type { RankList as Ranks } from '../../protocol'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'

export const RANKED = 10
export const [NOBODY, NO_ATTEMPTS] = [1002788, 1002333]
export const REWARDS_WAY = 122
const TEAM_WAY = 92
const [ATTEMPTS, TIME_LEFT, PLACE, UNRANKED] = [1002479, 1002523, 1002257, 1002048]
const DAMAGE = ['伤害', 'DMG', '피해'] as const
const GAP = 8

interface BossScreenProps {
  title: Caption
  /** The boss in its land, and what lies on that picture. */
  scene: Content
  sceneHeight: number
  /** Between the boss and the ranking. */
  children: Content
  height: number
}

/** The layout of a `BossView`. */
export function BossScreen({ title, scene, sceneHeight, children, height }: BossScreenProps): NodeRecord {
  return (
    <FullView title={title} help="clickRules">
      <node left={0} right={0} top={0} height={sceneHeight}>
        {scene}
        <TimeLeft name="time" right={22} top={20} />
        <RoundBtn
          name="btnPrizes"
          icon="icon-rank"
          text={['排名奖励', 'Prizes', '순위 보상']}
          size={80}
          click="clickPrizes"
          right={28}
          bottom={70}
        />
        <Bar name="health" is="bar-red" value={1} left={28} right={28} bottom={26}>
          <Txt name="txtHealth" as="barNumber" dark y={1} />
        </Bar>
      </node>
      <node left={0} right={0} top={sceneHeight + GAP} height={height}>
        {children}
      </node>
      <RankList
        name="ranks"
        row="bossBattle_item_unit"
        own
        left={0}
        right={0}
        top={sceneHeight + height + 2 * GAP}
        bottom={96}
      />
      <Btn text={['队伍', 'Team', '팀']} width={168} left={0} bottom={0} click="clickTeam" />
      <Strip
        name="ndAttempts"
        is="pill"
        centerX={-36}
        bottom={22}
        height={44}
        padding={{ left: 18, right: 18 }}
      >
        <Txt name="txtAttempts" as="label" dark />
      </Strip>
      <Btn name="btnAttack" label="txtAttack" kind="gold" right={0} bottom={0} click="clickAttackFunc" />
    </FullView>
  )
}

export const damageOf = ({ rankValue }: Ranks.RankData) => Math.floor(rankValue[0] ?? 0)

/** A boss that many fight together at set hours: its health, the time left, and who has hurt it most. */
export abstract class BossView extends view_base {
  /** The count group of its fights. */
  protected abstract readonly fights: number
  protected readonly time = this.part('time', TimeLeft)

  abstract clickAttackFunc(): void
  abstract clickPrizes(): void
  abstract clickRules(): void

  override initWidget(): void {
    this.follow(this.showAttempts)
  }

  clickTeam(): void {
    zqx.CodeBase.openDesignatedUI(TEAM_WAY, { type: 'su_view' })
    this.close()
  }

  protected get fightsLeft(): number {
    return remaining(usesLeft(this.fights))
  }

  /** Until that second of the day; `over` is the id of the text that stands there afterwards. */
  protected countDown(end: number, over: number): void {
    const { curSecondToTimestamp, getTimeDownStrAtSecond } = zqx.CodeBase
    this.time.until(curSecondToTimestamp(end), { text: TIME_LEFT, format: getTimeDownStrAtSecond, over })
  }

  protected showHealth(hp: number, most: number, note = ''): void {
    this.part('health', ProgressBar).progress = most ? hp / most : 0
    this.write('txtHealth', `${hp} / ${most}${note}`)
  }

  protected showRanks(list: readonly Ranks.RankData[], own: OwnPlace): void {
    this.part('ranks', RankList).show(list.slice(0, RANKED), {
      places: RANKED,
      label: DAMAGE,
      value: damageOf,
      vacant: { name: NOBODY, value: 0 },
      own: { ...own, text: PLACE, unranked: UNRANKED },
    })
  }

  private showAttempts(): void {
    const { fightsLeft } = this
    this.shown('ndAttempts', fightsLeft < Infinity)
    this.write('txtAttempts', text(ATTEMPTS, fightsLeft))
  }
}
