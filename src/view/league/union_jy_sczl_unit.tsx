import { Button } from '../../core/component/button'
import { Pending } from '../../core/component/pending'
import { Avatar, Btn, BtnFace, Landscape, Piece, Rewards, Txt } from '../../core/kit'
import { tell, text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { type Entry, matchOf } from './bracket'
import {
  askContest,
  DIVISIONS,
  divisionAt,
  divisionName,
  FINALS,
  finalistsOf,
  finalsRecordsOf,
  hasFinalists,
  isOwn,
  NO_BRACKET,
  NO_CHAMPION,
  NO_SYNC_NOW,
  nearestDivision,
  nextSync,
  ownDivision,
  prizesOf,
  SYNC,
  SYNCED,
  watch,
} from './contest'
import { DropDown, DropDownPanel } from './drop_down'
import {
  DECIDED,
  FINAL,
  finalsLevel,
  isInTheRunning,
  isOver,
  levelWon,
  MATCH_ORDER,
  MATCH_TITLES,
  QUARTERFINAL,
  SEMIFINAL,
  UNPLAYED,
} from './finals'
import { calmHeads } from './head_guard'
import { Line, lightLine, ReplayBtn } from './lines'
import { Clock, RulesBtn } from './panel'
import { countdownsRun, isStageOn, stageWindow } from './schedule'
import { union_group_item_unit } from './union_group_item_unit'
import { cellHeight, JOINT, LEFT_HALF, RIGHT_HALF } from './union_group_role_item_unit'
import { union_group_role_llist_item_unit } from './union_group_role_llist_item_unit'

const FIRST_TITLE = 1003772
const [UNDER_WAY, NOT_RUNNING] = [1003948, 1003866]
/** By the level. */
const PRIZE_CAPTIONS: Record<number, number> = { 4: 1003752, 3: 1003753, 2: 1003775, 1: 1003775 }
const COUNTDOWNS: Record<number, number> = { 4: 1003747, 3: 1003748, 2: 1003749 }
/** Seconds that the server is given to settle a stage. */
const SETTLING = 3

/** The seeds of the four quarterfinals: top left, top right, bottom left, bottom right. */
const QUARTERS = [0, 1, 2, 3].map((at) => MATCH_ORDER.slice(2 * at, 2 * at + 2))
const HALVES = [
  { name: 'Top', up: 1, left: QUARTERS[0]!, right: QUARTERS[1]! },
  { name: 'Bottom', up: -1, left: QUARTERS[2]!, right: QUARTERS[3]! },
] as const
type Half = (typeof HALVES)[number]

const ROW = cellHeight(LEFT_HALF, 0)
/** From the middle to the columns of finalists, and to where their lines end. */
const SIDE = 262
const REACH = SIDE - JOINT
/** Where the names of the coming matches stand, by the level. */
const LABELS: Record<number, [x: number, y: number][]> = {
  4: HALVES.flatMap(({ up }) => [-1, 1].map((side): [number, number] => [side * 66, up * (ROW + 34)])),
  3: HALVES.map(({ up }) => [0, up * (ROW + 34)]),
}
const LABEL_CELLS = [0, 1, 2, 3]

export const layout = (
  <node cover>
    <Piece is="tooltip" left={0} right={0} top={76} bottom={196}>
      <Landscape land="arena" bare left={10} right={10} top={10} bottom={14} opacity={40} />
      <node centerX={0} centerY={2}>
        {HALVES.map(({ name, up }) => [
          <Line name={`left${name}`} anchor={[1, 0.5]} y={up * ROW} width={REACH} />,
          <Line name={`right${name}`} anchor={[0, 0.5]} y={up * ROW} width={REACH} />,
          <Line name={`down${name}`} y={up * (ROW - 28)} height={56} />,
          <ReplayBtn name={`semifinal${name}`} y={up * ROW} click={`clickVideo${name}_4_2`} />,
          <ReplayBtn name={`final${name}`} x={88} click={`clickVideo${name}_2_1`} />,
        ])}
        <prefab is="union_group_role_llist_item_unit" name="ndLeft" x={-SIDE} y={2 * ROW} />
        <prefab is="union_group_role_llist_item_unit" name="ndRight" x={SIDE} y={2 * ROW} />
        {LABEL_CELLS.map((at) => (
          <prefab is="union_group_item_unit" name={`label${at}`} />
        ))}
        <Piece is="glow" width={240} height={240} />
        <Avatar name="champion" size={104} />
        <Piece is="crown" width={60} height={52} y={62} />
        <Txt
          name="txtChampion"
          as="label"
          role="stressed"
          dark
          y={-66}
          width={230}
          height={30}
          align="center"
          valign="center"
          overflow="shrink"
        />
      </node>
    </Piece>
    <Piece is="card" left={0} right={0} bottom={0} height={188}>
      <Txt
        name="txtPrize"
        as="label"
        role="note"
        left={24}
        top={24}
        width={270}
        height={32}
        valign="center"
        overflow="shrink"
      />
      <Rewards name="prize" size={92} left={24} top={68} width={300} />
      <Clock right={20} top={20} width={360} />
      <Btn name="btnSync" label="txtSync" width={300} right={20} bottom={22} click="clickZLTB" />
    </Piece>
    <RulesBtn right={0} top={-10} />
    <DropDown left={0} top={0} />
  </node>
)

/** A division's finals of eight around their champion, with the coming stage's time and prize. */
export class union_jy_sczl_unit extends DropDownPanel {
  private readonly syncing = new Pending(this)
  private division = 0
  /** A stage's end is being counted down to. */
  private counting = false

  private get records() {
    return finalsRecordsOf(this.division)
  }

  private get level(): number {
    return finalsLevel(this.records)
  }

  private get syncRests(): boolean {
    return nextSync(FINALS) > zqx.CodeBase.getServTime()
  }

  override initWidget(): void {
    this.division = nearestDivision(hasFinalists)
    this.addStateLister(() => this.node.active && this.updateShow(), 'MsgContestDataRsp')
    this.addStateLister(({ result }) => {
      this.showSync()
      if (result) tell(SYNCED)
    }, 'MsgContestSyncPowerRsp')
    this.schedule(() => this.tick(), 1)
    this.updateShow()
  }

  override updateShow(): void {
    const { division, level } = this
    const champion = isOver(this.records) ? divisionAt(division)?.elite?.first : undefined
    const prize = prizesOf(FINALS, division).find(({ rank }) => rank === Math.max(DECIDED, level - 1))
    this.showOptions(DIVISIONS.map(divisionName), division, text(FIRST_TITLE + division))
    this.write('txtPrize', text(PRIZE_CAPTIONS[level] ?? PRIZE_CAPTIONS[DECIDED]!))
    this.part('prize', Rewards).show(prize?.reward)
    this.part('champion', Avatar).show({ head: champion?.headId })
    this.write('txtChampion', champion?.roleName ?? text(NO_CHAMPION))
    this.showColumn(
      'ndLeft',
      LEFT_HALF,
      HALVES.flatMap(({ left }) => left),
    )
    this.showColumn(
      'ndRight',
      RIGHT_HALF,
      HALVES.flatMap(({ right }) => right),
    )
    for (const half of HALVES) this.showHalf(half)
    this.showLabels()
    this.tick()
    calmHeads()
    zqx.NewStore.triggerDesignListener('union_jy_selectClass', { type: division })
  }

  clickSelectType(division: number): void {
    if (!hasFinalists(division)) return tell(NO_BRACKET)
    this.division = division
    this.updateShow()
  }

  clickZLTB(): void {
    const finalists = finalistsOf(this.division)
    if (!finalists.length || this.level === DECIDED) return
    if (isStageOn()) tell(NO_SYNC_NOW)
    else if (!isInTheRunning(finalists.find(isOwn), this.level)) tell(NOT_RUNNING)
    else if (this.syncRests) tell(SYNCED)
    else this.syncing.ask(Proto_MAP.Contest.MsgContestSyncPowerReq, { type: FINALS })
  }

  clickVideoTop_4_2(): void {
    this.watchSemifinal(HALVES[0])
  }

  clickVideoBottom_4_2(): void {
    this.watchSemifinal(HALVES[1])
  }

  clickVideoTop_2_1(): void {
    const { hisId } = this.records.find(({ stage }) => stage === FINAL) ?? {}
    if (hisId) watch(hisId)
  }

  clickVideoBottom_2_1(): void {
    this.clickVideoTop_2_1()
  }

  private watchSemifinal({ left, right }: Half): void {
    const matches = [...left, ...right].map((seed) =>
      matchOf(this.records, SEMIFINAL, this.finalistAt(seed)?.roleId),
    )
    const { hisId } = matches.find(Boolean) ?? {}
    if (hisId) watch(hisId)
  }

  private finalistAt(seed: number) {
    return finalistsOf(this.division)[seed]
  }

  private showColumn(part: string, mode: number, seeds: number[]): void {
    const entries = seeds.map((seed): Entry => {
      const finalist = this.finalistAt(seed)
      if (!finalist) return undefined
      const { hisId } = matchOf(this.records, QUARTERFINAL, finalist.roleId) ?? {}
      return { ...finalist, winStage: levelWon(this.records, finalist.roleId), hisId }
    })
    this.part(part, union_group_role_llist_item_unit).initData(mode, UNPLAYED - this.level, entries, UNPLAYED)
  }

  private showHalf(half: Half): void {
    const { name } = half
    const best = (seeds: number[]) =>
      Math.min(...seeds.map((seed) => levelWon(this.records, this.finalistAt(seed)?.roleId)))
    const won = best([...half.left, ...half.right])
    for (const side of ['left', 'right'] as const)
      lightLine(this.part(`${side}${name}`), best(half[side]) <= SEMIFINAL)
    lightLine(this.part(`down${name}`), won === FINAL)
    this.shown(`semifinal${name}`, won <= SEMIFINAL)
    this.shown(`final${name}`, won === FINAL)
    this.part(`semifinal${name}`, Button).interactable = this.level === SEMIFINAL
  }

  private showLabels(): void {
    for (const at of LABEL_CELLS) {
      const label = this.part(`label${at}`, union_group_item_unit)
      const [place, title] = [LABELS[this.level]?.[at], MATCH_TITLES[this.level]?.[at]]
      label.node.active = !!place
      if (!place || !title) continue
      label.node.setPosition(...place)
      label.node.width = this.level === UNPLAYED ? 112 : 160
      label.setLabel(text(title))
    }
  }

  private showSync(): void {
    const running = isInTheRunning(finalistsOf(ownDivision()).find(isOwn), this.level)
    const rests = running && this.syncRests
    this.part('btnSync', BtnFace).show(running && !rests ? 'gold' : 'grey', rests ? SYNCED : SYNC)
  }

  private tick(): void {
    this.showSync()
    if (!countdownsRun()) return this.showClock(text(NO_BRACKET))
    const window = stageWindow(this.level)
    if (this.counting && window && window.end <= 1) this.delayFunction(askContest, SETTLING)
    this.counting = !!window && window.end > 1
    if (!window || window.end <= 0) return this.showClock('')
    const words = window.start <= 0 ? UNDER_WAY : COUNTDOWNS[this.level]!
    this.showClock(text(words, zqx.CodeBase.getTimeDownStrAtSecond(window.end)))
  }
}
