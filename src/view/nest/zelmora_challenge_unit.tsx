import { BaseComponent } from '../../core/component/base_component'
import { looks, SpriteList } from '../../core/component/sprite_list'
import { AnimHolder, CellFrame, Figure, Piece, Stand, Txt } from '../../core/kit'
import { tappable } from '../../core/kit/tappable'
import { globals } from '../../global'
import { tell } from '../../mgrs/code_base/say'
import type { NestVenture } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { CellEvent, holdsDrop, TILE } from './nest_grid'
import type { NestTrainer } from './nest_trainer'
import { buffIcon } from './nests'

declare module '../../newStore' {
  interface DesignEvents {
    /** The creature of that cell was beaten, and the result has closed. */
    zelmora_playAni: { pos: number }
    /** A beaten creature has gone and left a drop. */
    zelmora_drop: undefined
    /** A beaten creature has gone and left nothing; with true, a drop has been picked up. */
    zelmora_update: true | undefined
    /** The drop of that cell was given. */
    zelmora_showTips: { pos: number }
    /** The event of that cell is being announced. */
    zelmora_hideEvent: { pos: number }
  }
}

export const layout = (
  <node {...TILE} use={tappable(0, 'didClick')}>
    <CellFrame name="ground" width={TILE.width - 6} height={TILE.height - 6} />
    <node name="ndCreature">
      <Stand name="figure" size={128} y={-42} />
      <sprite name="rank" x={-38} y={42} width={40} height={40} use={looks('skin/crown-2', 'skin/crown-1')} />
      <Piece name="ndEvent" is="round" x={38} y={40} width={46} height={46}>
        <sprite
          name="event"
          y={2}
          width={32}
          height={32}
          use={looks('skin/cur-stamina', 'skin/icon-battle')}
        />
      </Piece>
    </node>
    <node name="ndDrop">
      <Piece is="glow" width={140} height={140} />
      <sprite name="spDrop" y={14} width={72} height={72} />
      <Txt name="txtDrop" as="badge" dark y={-38} width={118} height={28} align="center" overflow="shrink" />
    </node>
    <AnimHolder name="effect" />
  </node>
)

const [CAPTURE, ITEM_TAKEN] = [10056, 10061]
const GOOD_NEWS = 1
/** The frames of the cells, by class. */
const FRAMES = [2, 2, 4, 5]
const TRODDEN = 140
const MARKED: readonly number[] = [CellEvent.costly, CellEvent.ambush]

function faceOf(drop: NestVenture.CellEvent | undefined) {
  const buff = drop?.type === CellEvent.buff && Config('cardcharacter')?.[drop.id]
  const item = drop?.type === CellEvent.item && Config('maprefresh')?.[drop.id]
  const row = buff || item
  if (!row) return undefined
  const icon = 'icon' in row ? buffIcon(row) : `itemicon/${row.image}`
  return { name: zqx.CodeBase.getConfigRealStr(row, 'name'), icon: globals.ResNetPath + icon }
}

/** One cell of a nest for as long as the view is open: a creature, its drop, or trodden ground. */
export class zelmora_challenge_unit extends BaseComponent {
  private cell!: NestVenture.NestCell
  private trainer!: NestTrainer
  private tapped!: (cell: NestVenture.NestCell) => void
  /** As it was tapped: the answer may come without it. */
  private drop: NestVenture.CellEvent | undefined
  private captured = false
  private collected = false

  bind(trainer: NestTrainer, tapped: (cell: NestVenture.NestCell) => void): void {
    this.trainer = trainer
    this.tapped = tapped
  }

  override initWidget(): void {
    const ifOwn =
      (act: () => void) =>
      ({ pos }: { pos: number }) =>
        pos === this.cell.pos && act()
    this.addStateLister(
      ifOwn(() => this.playCapture()),
      'zelmora_playAni',
    )
    this.addStateLister(
      ifOwn(() => this.playDrop()),
      'zelmora_showTips',
    )
    this.addStateLister(
      ifOwn(() => this.shown('ndEvent', false)),
      'zelmora_hideEvent',
    )
  }

  setData(cell: NestVenture.NestCell): void {
    this.cell = cell
    const { isDead, classLv, cardId, eventList } = cell
    this.part('ground', SpriteList).index = FRAMES[classLv] ?? FRAMES[0]
    this.part('ground').opacity = isDead && !holdsDrop(cell) ? TRODDEN : 255
    this.shown('ndCreature', !isDead)
    this.showDrop()
    if (isDead) return
    this.part('figure', Figure).showCreature(Config('card')?.[cardId]?.image ?? cardId)
    this.shown('rank', classLv === 2 || classLv === 3)
    this.part('rank', SpriteList).index = classLv === 3
    const event = eventList.findLast(({ type }) => MARKED.includes(type))
    this.shown('ndEvent', !!event)
    this.part('event', SpriteList).index = event?.type === CellEvent.ambush
  }

  didClick(): void {
    if (holdsDrop(this.cell)) this.drop = this.cell.eventList[0]
    this.tapped(this.cell)
  }

  private showDrop(): void {
    const face = holdsDrop(this.cell) ? faceOf(this.cell.eventList[0]) : undefined
    this.shown('ndDrop', !!face)
    this.write('txtDrop', face?.name)
    this.picture('spDrop', face?.icon)
  }

  private playCapture(): void {
    if (this.captured) return
    this.captured = true
    this.shown('ndCreature', false)
    this.shown('ndDrop', false)
    const gone = () => {
      this.showDrop()
      zqx.NewStore.triggerDesignListener(holdsDrop(this.cell) ? 'zelmora_drop' : 'zelmora_update')
    }
    this.part('effect', AnimHolder).play(CAPTURE, 1, gone, 2)
  }

  private playDrop(): void {
    this.shown('ndDrop', false)
    if (this.collected) return
    this.collected = true
    const taken = () => zqx.NewStore.triggerDesignListener('zelmora_update', true)
    if (this.drop?.type === CellEvent.item) return this.part('effect', AnimHolder).play(ITEM_TAKEN, 1, taken)
    const buff = this.drop?.type === CellEvent.buff ? Config('cardcharacter')?.[this.drop.id] : undefined
    const { setRtColor, getConfigRealStr } = zqx.CodeBase
    if (buff) tell(setRtColor(null, getConfigRealStr(buff, 'des'), GOOD_NEWS))
    if (buff?.effect) this.trainer.playEffect(buff.effect, taken)
    else taken()
  }
}
