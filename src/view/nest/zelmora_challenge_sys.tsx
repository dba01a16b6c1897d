import { instantiate } from '#engine'
import { type Ending, Pending } from '../../core/component/pending'
import { AnimHolder, FullView, Landscape, Piece, painted, Rewards, Strip, Txt } from '../../core/kit'
import { askBattle, battleAnswered } from '../../entity/ask_battle'
import { globals } from '../../global'
import { refuse, tell, text } from '../../mgrs/code_base/say'
import { type BaseType, type NestVenture, Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { BuffPanel } from '../common/buff_panel'
import { confirmLeaving } from '../common/leave_mode'
import { openRules } from '../common/open_rules'
import { view_base } from '../view_base'
import {
  areAdjacent,
  bestNeighbour,
  CellEvent,
  COLUMNS,
  centreOf,
  holdsDrop,
  placeOf,
  START,
  TILE,
} from './nest_grid'
import { membersWith, NestTeam } from './nest_team'
import { NestTrainer } from './nest_trainer'
import { gradeName, NEST_VENTURE, type NestOpening } from './nests'
import { zelmora_buff_unit } from './zelmora_buff_unit'
import { layout as CELL, zelmora_challenge_unit } from './zelmora_challenge_unit'

const WIDTH = COLUMNS * TILE.width
const NOTHING_YET = [
  '找到的奖励会显示在这里',
  'What you find in this nest will show up here',
  '찾은 보상이 여기에 표시됩니다',
] as const

export const layout = (
  <FullView help="didClickRules" back="didClickClose">
    <NestTeam name="team" top={0} centerX={0} />
    <node left={0} right={0} top={124} bottom={140}>
      <Landscape name="land" cover />
      <Strip is="pill" left={26} top={26} height={48} gap={8} padding={{ left: 2, right: 20 }}>
        <Piece is="cur-stamina" width={44} height={44} />
        <Txt name="txtPower" as="label" dark />
      </Strip>
      <BuffPanel name="buffs" cell="zelmora_buff_unit" most={3} right={24} top={22} hidden />
      <scroll name="window" direction="vertical" width={WIDTH} centerX={0} top={140} bottom={24}>
        <node name="track" width={WIDTH} anchor={[0.5, 1]}>
          <node name="board" x={-WIDTH / 2}>
            <node name="cells" />
            <NestTrainer name="trainer" />
          </node>
        </node>
      </scroll>
      <AnimHolder name="effect" scale={2} />
    </node>
    <node left={0} right={0} bottom={0} height={132} use={painted('card')}>
      <Txt name="txtNothing" text={NOTHING_YET} role="note" centerY={3} />
      <Rewards name="loot" size={92} left={20} right={20} centerY={3} />
    </node>
  </FullView>
)

type Cell = NestVenture.NestCell

const START_CELL: Cell = { pos: START, cardId: 0, isDead: true, dropStatus: 0, classLv: 1, eventList: [] }
const [POWER_LEFT, RULES, LEAVE] = [1002275, 1002280, 1002285]
const [NO_POWER, ALL_DOWN, OUT_OF_REACH, COSTS_MORE, AMBUSHED] = [1002332, 1002442, 1002283, 1003552, 1003551]
const [STARTLED, AMBUSH] = [10028, 509540]

function summed(found: readonly BaseType.RewardData[]) {
  const sums = new Map<number, number>()
  for (const { id, count } of found) sums.set(id, count + (sums.get(id) ?? 0))
  return [...sums].map(([id, count]) => ({ id, count })).sort((a, b) => a.id - b.id)
}

/** A nest as a grid: the trainer walks over cleared cells, fights what is next to them and picks up its drops. */
export class zelmora_challenge_sys extends view_base {
  private readonly entering = new Pending(this, (how) => how === 'refused' && this.close())
  private readonly fighting = new Pending(this, (how) => this.openGateIfLost(how))
  private readonly collecting = new Pending(this, (how) => this.openGateIfLost(how))
  private readonly trainer = this.part('trainer', NestTrainer)
  private readonly cells: zelmora_challenge_unit[] = []
  private passId = 0
  /** Until then the store may hold the pass that was left last. */
  private entered = false
  /** Taps on creatures and on open cells count. */
  private gateOpen = true
  private announcing = false
  private foughtPos: number | undefined
  private dropPos = 0

  override initData({ item }: NestOpening = {}): void {
    this.passId = item?.passId ?? 0
    this.entered = !!item?.velkariInfo
  }

  override initWidget(): void {
    this.part('land', Landscape).showLand(`${globals.ResNetPath}nest/hollow`)
    this.part('window').on('size', () => this.arrange())
    this.addStateLister(() => {
      this.entered = true
    }, 'MsgCurPassInfoRsp')
    this.nowAndAt(
      this.draw,
      'MsgCurPassInfoRsp',
      'MsgManuallyRefreshRsp',
      'MsgVelkariBattleRsp',
      'MsgGetEventRwdRsp',
      'zelmora_drop',
    )
    this.addStateLister(({ result }) => {
      if (result) return
      this.openGate()
      battleAnswered()
    }, 'MsgVelkariBattleRsp')
    this.addStateLister(() => this.fighting.end('refused'), 'battleCalledOff')
    this.addStateLister(() => this.celebrate(), 'closeGameOver')
    this.addStateLister(() => this.openGate(), 'zelmora_drop')
    this.addStateLister((collected) => this.stepIn(collected), 'zelmora_update')
    this.addStateLister(
      () => zqx.NewStore.triggerDesignListener('zelmora_showTips', { pos: this.dropPos }),
      'MsgGetEventRwdRsp',
    )
    if (!this.entered) this.entering.ask(Proto_MAP.NestVenture.MsgCurPassInfoReq, { passId: this.passId })
  }

  didClickRules(): void {
    openRules(NEST_VENTURE, RULES)
  }

  didClickClose(): void {
    confirmLeaving(LEAVE, () => {
      zqx.Net.request(Proto_MAP.NestVenture.MsgExitPassReq)
      this.close()
    })
  }

  private get run() {
    return this.entered ? zqx.NewStore.getData('nestInfo').curPassInfo : undefined
  }

  private get grid(): Cell[] {
    return [START_CELL, ...(this.run?.velkariInfo ?? [])]
  }

  // Drawing

  private draw(): void {
    const { run, grid } = this
    if (!run) return
    const name = zqx.CodeBase.getConfigRealStr(Config('nest')?.[run.passId], 'name')
    this.write('txtTitle', `${name} · ${gradeName(run.passDiff || run.diffLv)}`)
    this.write('txtPower', text(POWER_LEFT, run.pvNum))
    this.part('team', NestTeam).show(run.curHp)
    this.part('buffs', BuffPanel).show(zelmora_buff_unit, run.addCharacter)
    this.shown('txtNothing', !run.passRwdList.length)
    this.part('loot', Rewards).show(summed(run.passRwdList))
    if (!this.cells.length) this.trainer.enter(run.curPos || START)
    for (const cell of this.cells.splice(grid.length)) cell.node.destroy()
    for (const [at, cell] of grid.entries()) {
      this.cells[at] ??= this.addCell(at + 1)
      this.cells[at].setData(cell)
    }
    this.arrange()
  }

  private addCell(pos: number): zelmora_challenge_unit {
    const node = instantiate({ name: `cell${pos}`, layout: CELL, type: zelmora_challenge_unit })
    const { x, y } = centreOf(placeOf(pos))
    node.setPosition(x, y)
    this.part('cells').addChild(node)
    const unit = node.getComponent(zelmora_challenge_unit)!
    unit.bind(this.trainer, (cell) => this.tap(cell))
    return unit
  }

  /** The grid stands in the middle of its window; a higher one scrolls. */
  private arrange(): void {
    const height = Math.ceil(this.cells.length / COLUMNS) * TILE.height
    const track = this.part('track')
    track.height = Math.max(height, this.part('window').height)
    this.part('board').y = (height - track.height) / 2
  }

  // Taps and walks

  private tap(cell: Cell): void {
    if (this.announcing || this.fighting.waiting || this.collecting.waiting) return
    if (holdsDrop(cell)) return this.approach(cell, () => this.collect(cell))
    if (!this.gateOpen) return
    if (cell.isDead) return this.walk(cell.pos)
    const { pvNum = 0, curHp = [] } = this.run ?? {}
    if (pvNum < 1) return refuse(NO_POWER)
    if (curHp.length && membersWith(curHp).every((member) => member.curHp === 0)) return refuse(ALL_DOWN)
    this.approach(cell, () => this.announce(cell))
  }

  private approach({ pos }: Cell, act: () => void): void {
    const beside = bestNeighbour(this.grid, pos, this.trainer.pos)
    if (!beside) refuse(OUT_OF_REACH)
    else if (areAdjacent(pos, this.trainer.pos)) act()
    else this.walk(beside, act)
  }

  private walk(goal: number, arrived?: () => void): void {
    this.gateOpen = false
    this.trainer.walk(this.grid, goal, () => {
      this.openGate()
      arrived?.()
    })
  }

  private openGate(): void {
    this.gateOpen = true
  }

  private openGateIfLost(how: Ending): void {
    if (how !== 'answered') this.openGate()
  }

  // Fights and drops

  private announce({ pos, eventList }: Cell): void {
    this.gateOpen = false
    const event = eventList.at(-1)
    const fight = () => this.fight(pos)
    if (event?.type === CellEvent.costly) {
      tell(COSTS_MORE, event.count)
      this.delayFunction(fight, 1)
    } else if (event?.type === CellEvent.ambush) {
      tell(AMBUSHED)
      this.trainer.playEffect(STARTLED)
      this.part('effect', AnimHolder).play(AMBUSH, 1, fight)
    } else return fight()
    this.announcing = true
    zqx.NewStore.triggerDesignListener('zelmora_hideEvent', { pos })
  }

  private fight(pos: number): void {
    this.announcing = false
    const { run } = this
    if (!run) return this.openGate()
    const fought = { passId: run.passId, pos, plyPos: this.trainer.pos }
    const hasAsked = askBattle(() => this.fighting.send(Proto_MAP.NestVenture.MsgVelkariBattleReq, fought))
    if (hasAsked) this.foughtPos = pos
    else this.openGate()
  }

  private celebrate(): void {
    const pos = this.foughtPos
    this.foughtPos = undefined
    // The stored result may be that of an earlier fight, when this one was refused.
    if (pos && this.run?.result && this.grid[pos - 1]?.isDead)
      zqx.NewStore.triggerDesignListener('zelmora_playAni', { pos })
    else if (pos) this.openGate()
  }

  private collect({ pos }: Cell): void {
    if (!this.collecting.ask(Proto_MAP.NestVenture.MsgGetEventRwdReq, { pos })) return
    this.gateOpen = false
    this.dropPos = pos
  }

  private stepIn(collected: boolean | undefined): void {
    const { run } = this
    if (run && (collected || run.result)) this.walk(run.curPos)
  }
}
