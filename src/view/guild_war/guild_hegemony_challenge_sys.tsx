/*
 * Shows one stronghold with its defenders, rewards and remaining attempts, and offers the attacks
 * that fit its state. While stars are left to win, three difficulties are listed; once all are
 * lost, the ruins can be raided instead, which needs the guild's buff from the server first. draw
 * picks the section, and showRuins fills the second one when the answer comes. Both work on the
 * stronghold that initData stored, so that must be set before initWidget runs.
 */
import { Btn, CountLine, Gauge, List, Pop, Rewards, RoundBtn, Stage, Txt, worded } from '../../core/kit'
import { opponentName } from '../../mgrs/code_base/opponents'
import { text } from '../../mgrs/code_base/say'
import { type AlliFight, Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { configNumbers } from '../../tables/config_value'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import {
  guild_hegemony_challenge_elves_unit,
  TeamRow,
  teamCells,
} from './guild_hegemony_challenge_elves_unit'
import { guild_hegemony_challenge_node1_unit } from './guild_hegemony_challenge_node1_unit'
import { guild_hegemony_challenge_node2_unit } from './guild_hegemony_challenge_node2_unit'
import {
  askProfile,
  challenge,
  challengesLeft,
  difficultyOf,
  formationName,
  POWER,
  RUINS,
  STARS,
  type Stronghold,
  shownStrongholds,
  warMap,
} from './war'

const WIDTH = 608

export const layout = (
  <Pop width={688} gap={10}>
    <Stage name="stage" land="dusk" width={WIDTH} height={250}>
      <RoundBtn
        icon="icon-friends"
        text={['资料', 'Profile', '프로필']}
        size={76}
        left={28}
        bottom={18}
        click="didClickHeadBtn"
      />
      <RoundBtn
        icon="icon-quest"
        text={['防守记录', 'Records', '방어 기록']}
        size={76}
        right={28}
        bottom={18}
        click="didClickLook"
      />
    </Stage>
    <node width={WIDTH} height={32}>
      <Txt name="txtPower" as="label" left={4} />
      <Txt name="txtFormation" as="label" role="stressed" />
      <Txt name="txtDefences" as="label" role="note" right={4} />
    </node>
    <TeamRow width={WIDTH} />
    <List
      name="difficulties"
      cell="guild_hegemony_challenge_node1_unit"
      direction="horizontal"
      gap={10}
      width={WIDTH}
      height={208}
      hidden
    />
    <column name="ndRuins" gap={8} hidden>
      <node width={WIDTH} height={36}>
        <Txt name="txtBuffLevel" as="rowTitle" left={4} />
        <Gauge name="exp" width={320} right={0} />
      </node>
      <List
        name="buffs"
        cell="guild_hegemony_challenge_node2_unit"
        gap={4}
        width={WIDTH}
        height={58}
        maxLength={182}
      />
      <node width={WIDTH} height={84}>
        <Txt name="txtRuins" as="label" left={4} width={340} overflow="shrink" />
        <Btn text={['挑战废墟', 'Raid ruins', '폐허 도전']} kind="gold" right={0} click="didClickChallenge" />
      </node>
    </column>
    <node width={WIDTH} height={112}>
      <Txt text={['胜利奖励', 'For a win', '승리 보상']} as="note" role="note" left={4} top={0} />
      <Rewards name="rewards" size={80} left={0} bottom={0} width={300} />
      <CountLine name="challenges" right={0} top={2} />
      <CountLine name="raids" text={['废墟次数', 'Ruins raids', '폐허 도전']} right={0} bottom={0} />
    </node>
  </Pop>
)

const TOTALS = 10424
const [DEFENCES, BUFF_LEVEL, BUFF_EXP, RUINS_DIFFICULTY] = [1003672, 1003682, 1003683, 1003684]
/**
 * Plain quotes on purpose of the format: ${str0} is a placeholder that stays in the string, not a
 * template expression.
 */
const TITLE = ['${str0}号据点', 'Stronghold ${str0}', '${str0}번 거점'] as const
const [OURS, THEIRS] = [1, 2]

/** A stronghold's defenders, and the ways to attack it. */
export class guild_hegemony_challenge_sys extends view_base {
  private stronghold!: Stronghold
  /**
   * What draw last put on screen, so that it can tell whether there is anything new.
   */
  private drawn: Stronghold | undefined

  override initData({ alli }: { id: number; alli: Stronghold }): void {
    this.stronghold = alli
  }

  override initWidget(): void {
    // Set up before the first draw, which may already send the request that this answers.
    this.addStateLister((buff) => this.showRuins(buff), 'MsgGetAlliFightBuffDataRsp')
    this.follow(this.draw)
    this.follow(this.showCounts)
  }

  /**
   * Read from the current stronghold each time, so it turns true as soon as draw has picked up the
   * last star.
   */
  private get isRuined(): boolean {
    return this.stronghold.stars >= STARS
  }

  /** Guildmates attack it too, while it is looked at. */
  private draw(): void {
    const { pos } = this.stronghold
    // Finds the newest state of the same stronghold by its position. If the map no longer lists
    // it, the one in hand stays.
    this.stronghold = shownStrongholds().find((each) => each.pos === pos) ?? this.stronghold
    const { stronghold, isRuined } = this
    // Compares objects, not their contents: the view is redrawn only when the map holds a new
    // object for this stronghold.
    if (stronghold === this.drawn) return
    this.drawn = stronghold
    const { stars, power, formInfo, defenseCount, cardData } = stronghold
    this.write('txtTitle', worded(TITLE, pos))
    const plate = { name: opponentName(stronghold), power: undefined, stars, mostStars: STARS }
    this.part('stage', Stage).showTrainer(stronghold, plate)
    this.write('txtPower', text(POWER, power))
    this.write('txtFormation', formationName(formInfo))
    this.write('txtDefences', text(DEFENCES, defenseCount))
    this.list('team', guild_hegemony_challenge_elves_unit).showItem(teamCells(cardData))
    // The reward row is that of the ruins or of the highest star count, whichever state the
    // stronghold is in.
    this.part('rewards', Rewards).show(
      Config('guildcontestdifficulty')?.[isRuined ? RUINS : STARS]?.winreward,
    )
    // The raids left come from the stronghold just replaced, so the counts must be written again
    // after it.
    this.showCounts()
    this.shown('difficulties', !isRuined)
    // The ruins stay hidden until showRuins has the buff to fill them with. In the other state
    // they are hidden here, and no request is needed.
    if (isRuined) {
      zqx.Net.request(Proto_MAP.AlliFight.MsgGetAlliFightBuffDataReq)
      return
    }
    this.shown('ndRuins', false)
    this.showDifficulties()
  }

  /**
   * Separate from draw because the challenges left can change while the stronghold stays the same
   * object, in which case draw returns early.
   */
  private showCounts(): void {
    // The config value holds two totals in this order: challenges, then raids on ruins.
    const [challenges, raids] = configNumbers(TOTALS)
    this.part('challenges', CountLine).showLeft(challengesLeft(), challenges)
    this.part('raids', CountLine).showLeft(this.stronghold.ruinsCount, raids)
  }

  private showDifficulties(): void {
    const { pos } = this.stronghold
    // Indexes 0, 1 and 2 become difficulties 1, 2 and 3.
    this.list('difficulties', guild_hegemony_challenge_node1_unit).showItem(
      [0, 1, 2].map((index) => ({ difficulty: difficultyOf(index + 1), pos, index })),
    )
  }

  private showRuins({ buffLv, exp }: AlliFight.MsgGetAlliFightBuffDataRsp): void {
    // An answer is of no use while the stronghold still stands, and would show both sections at
    // once.
    if (!this.isRuined) return
    // At buff level 4 this reads rows 4 and 5. At the top level there is no next row, and at a
    // level without a row `level` is undefined.
    const [level, next] = [buffLv, buffLv + 1].map((lv) => Config('guildcontestbuff')?.[lv])
    // The goal is the next level's exp. At the top it falls back to the current row's, and with
    // neither row to 0.
    const goal = (next ?? level)?.exp ?? 0
    this.shown('ndRuins', true)
    this.write('txtBuffLevel', text(BUFF_LEVEL, buffLv))
    this.part('exp', Gauge).show(exp, goal, text(BUFF_EXP, exp, goal))
    this.write('txtRuins', text(RUINS_DIFFICULTY, difficultyOf(RUINS)))
    // Bonuses are matched by their place in the list, so two neighbouring levels must list their
    // attributes in the same order. Without a next level, `upgra` is undefined and the cell shows
    // no next value.
    this.list('buffs', guild_hegemony_challenge_node2_unit).showItem(
      level?.buff.map((attr, at) => ({ attr, upgra: next?.buff[at] })),
    )
  }

  didClickChallenge(): void {
    // Raids have their own count, which is passed along here; the three difficulties call
    // challenge without one.
    challenge(this.stronghold.pos, RUINS, this.stronghold.ruinsCount)
  }

  didClickLook(): void {
    const { pos, cardData, formInfo, roleId, isRobot } = this.stronghold
    // The record view gets the defenders and the formation's name from here, as they stand in the
    // stronghold now. A missing roleId is passed as 0.
    zqx.ViewMgr.showUI('guild_hegemony_record_sys', null, 0, {
      pos,
      isOwn: warMap.isOwnAlli ? THEIRS : OURS,
      elvesList: cardData,
      bz: formationName(formInfo),
      roleId: roleId ?? 0,
      isRobot,
    })
  }

  didClickHeadBtn(): void {
    askProfile(this.stronghold)
  }
}
