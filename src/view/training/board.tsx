import { call, fadeIn, moveBy, moveTo, type NodeProps, type NodeRecord, sequence, wait } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Figure, LAND_RIM, Piece, painted, Stand } from '../../core/kit'
import { globals } from '../../global'
import type { Training } from '../../protocol'
import { zqx } from '../../zqx'
import { boardOf, NORMAL, routeOf } from './boards'
import { Die } from './die'
import { _boolArrow, DOWN, RIGHT, type Step, stepsOf, UP } from './route'
import { training_grid_unit } from './training_grid_unit'

const [COLUMNS, ROWS] = [7, 3]
const [ACROSS, UPWARDS] = [100, 116]
const SLOTS = Array.from({ length: COLUMNS * ROWS }, (_, slot) => slot)
const GROUND = { width: 1440, height: 840 }
/** The cells, and the sky that the buttons over them need. */
const ROOM = { width: COLUMNS * ACROSS + 28, height: ROWS * UPWARDS + 118 }
const STEP = 0.7
const FEET = -34
const [DIE, GOLDEN_DIE, BURST, DIE_SPEED] = [10027, 10026, 10033, 1.8]

const xOf = (column: number) => (column - (COLUMNS + 1) / 2) * ACROSS
const yOf = (row: number) => 18 + (row - 0.5) * UPWARDS

/** The route with the trainer on it. It throws the die and walks; a step to the right scrolls the land. */
export class Board extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node {...props} use={painted('card')}>
        <mask {...LAND_RIM}>
          <node name="land" centerX={0} bottom={0}>
            {[0, 1].map((at) => (
              <sprite name={`ground${at}`} {...GROUND} anchor={[0.5, 0]} x={at * GROUND.width} />
            ))}
            <mask width={COLUMNS * ACROSS + 8} height={2 * ROOM.height}>
              {SLOTS.map((slot) => (
                <prefab is="training_grid_unit" name={`grid${slot}`} />
              ))}
            </mask>
            <Stand name="trainer" size={128} />
          </node>
        </mask>
        <Piece is="mode-frame" {...LAND_RIM} />
        <node name="throw" />
        <Die name="die" hidden />
      </node>
    )
  }

  /** Counts the drawings of a route, so that a landing can name its own. */
  createNum = 0
  readonly trainer = this.part('trainer', Figure)
  private readonly cells = SLOTS.map((slot) => this.part(`grid${slot}`, training_grid_unit))
  private readonly grounds = [this.part('ground0'), this.part('ground1')]
  private type = NORMAL
  /** As it was drawn; during a walk the store has the next one already. */
  private route: readonly Training.GridData[] = []

  override initWidget(): void {
    const look = zqx.DataMgr.getDataInst('Role').getRolePlayerId()
    if (look) this.trainer.showTrainer(look, RIGHT)
    this.node.on('size', () => this.fit())
    this.fit()
  }

  _updateRoute(type: number): void {
    this.type = type
    this.route = routeOf(type)
    this.createNum += 1
    for (const at of [0, 1]) this.picture(`ground${at}`, globals.ResNetPath + boardOf(type).ground)
    for (const [slot, cell] of this.cells.entries()) {
      cell.row = Math.floor(slot / COLUMNS) + 1
      this.put(cell, (slot % COLUMNS) + 1)
      const index = this.route.findLastIndex(({ pos }) => pos[0] === cell.column && pos[1] === cell.row)
      const entry = this.route[index]
      cell.setData(entry && { entry, arrow: _boolArrow(this.route, index), index, createNum: this.createNum })
      // Arrows reach over the next cell.
      cell.node.zIndex = -index
    }
    const [column = 1, row = 1] = this.route[0]?.pos ?? []
    this.trainer.node.setPosition(xOf(column), yOf(row) + FEET)
    this.trainer.turn(RIGHT)
  }

  /** A faulty route may have entries that lie on no cell. */
  hasCell(index: number): boolean {
    return this.cells.some((cell) => cell.index === index)
  }

  /** `landed` hears the place in the route where the trainer has come to stand. */
  play(diceNum: number, golden: boolean, landed: (index: number) => void): void {
    const steps = stepsOf(this.route, diceNum)
    const walk = () => this._roleMove(steps, () => landed(steps.length))
    this.animate(golden ? GOLDEN_DIE : DIE, () => {
      if (!golden) return this.showDie(diceNum, false, walk)
      this.animate(BURST, walk)
      this.delayFunction(() => this.showDie(diceNum, true), 0.1)
    })
  }

  private animate(id: number, then: () => void): void {
    const ended = () => this.isValid && then()
    this.part('throw').addChild(zqx.ResMgr.createAnimById(id, 1, ended, false, DIE_SPEED))
  }

  private showDie(diceNum: number, golden: boolean, then?: () => void): void {
    const die = this.part('die', Die)
    die.node.active = true
    die.node.opacity = 0
    die.show(diceNum, golden)
    const gone = () => {
      die.node.active = false
      then?.()
    }
    die.node.runAction(sequence(fadeIn(0.1), wait(golden ? 0.7 : 0.4), call(gone)))
  }

  private _roleMove([step, ...rest]: readonly Step[], arrived: () => void): void {
    if (!step) return arrived()
    const onward = () => this._roleMove(rest, arrived)
    if (step.right) return this.scroll(rest.filter(({ right }) => right).length, onward)
    const { node } = this.trainer
    const y = yOf(step.row) + FEET
    this.trainer.turn(y > node.y ? UP : DOWN)
    node.runAction(sequence(moveTo(STEP, node.x, y), call(onward)))
  }

  /** By one column; so many more are to come. */
  private scroll(toCome: number, then: () => void): void {
    this.trainer.turn(RIGHT)
    const moving = [...this.grounds, ...this.cells.map(({ node }) => node)]
    let left = moving.length
    const stopped = () => {
      if (--left) return
      for (const ground of this.grounds) if (ground.x <= -GROUND.width) ground.x += 2 * GROUND.width
      for (const cell of this.cells) this.shift(cell, toCome)
      then()
    }
    for (const node of moving) node.runAction(sequence(moveBy(STEP, -ACROSS, 0), call(stopped)))
  }

  /** A cell that has left comes in on the right, where the next route may have a use for it. */
  private shift(cell: training_grid_unit, toCome: number): void {
    if (cell.column > 1) return this.put(cell, cell.column - 1)
    this.put(cell, COLUMNS)
    const used = routeOf(this.type).some(({ pos }) => pos[0] === COLUMNS - toCome && pos[1] === cell.row)
    if (used) cell.showUnrevealed()
    else cell.setData(undefined)
  }

  private put(cell: training_grid_unit, column: number): void {
    cell.column = column
    cell.node.setPosition(xOf(column), yOf(cell.row))
  }

  private fit(): void {
    const { width, height } = this.node
    this.part('land').setScale(Math.min(width / ROOM.width, height / ROOM.height))
  }
}
