import type { Vec2 } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { looks, SpriteList } from '../../core/component/sprite_list'
import { AnimHolder, amountsOf, Figure, factsOf, Piece, pressable, Rewards, Stand, Txt } from '../../core/kit'
import { refuse, text } from '../../mgrs/code_base/say'
import { zqx } from '../../zqx'
import { type Side, stretchOf } from './path'
import { boxesOf, type Floor, floorName, LAST_FLOOR, nextBox } from './trial'
import { zodiac_elves_line } from './zodiac_elves_line'

const LINE = { width: 180, height: 28, align: 'center', valign: 'center', overflow: 'shrink' } as const

export const layout = (
  <node>
    <prefab is="zodiac_elves_line" name="line" />
    <node name="btnFloor" width={200} height={250} use={pressable('didClickOpenBattle')}>
      <node name="ndCurrent" y={30}>
        <Piece is="rays" width={340} height={340} opacity={190} />
        <Piece is="glow" width={260} height={260} />
      </node>
      <Piece is="stage-plinth" scale={0.56} y={-30} />
      <Stand name="figure" size={176} y={-22} />
      <Piece is="tooltip" width={204} height={72} y={-96}>
        <Txt name="txtName" as="mapName" role="stressed" dark y={14} {...LINE} />
        <row y={-13} gap={6}>
          <Piece is="icon-battle" width={26} height={26} />
          <Txt name="txtPower" as="badge" dark />
        </row>
      </Piece>
      <Piece name="ndPassed" is="tick" x={72} y={-36} />
    </node>
    <Rewards name="prize" size={72} x={92} y={100} />
    <node name="btnBox" width={88} height={88} use={pressable('didBox')}>
      <AnimHolder name="glow" scale={0.6} />
      <sprite name="spBox" width={80} height={80} use={looks('skin/chest-shut', 'skin/chest-open')} />
      <Txt name="ndReady" text={['可领取', 'Open', '열기']} as="badge" role="enough" dark y={-40} />
    </node>
  </node>
)

const [FLOOR, FIRST_NUMBER] = [1002049, 1003633]
const [BOX_AHEAD, PASSED, AHEAD, EMPTIED] = [1003035, 1003036, 1003037, 1002590]
const GLOW = 10035
const EXITS: Record<Side, Vec2> = {
  up: { x: 0, y: 10 },
  down: { x: 0, y: -10 },
  left: { x: -60, y: -20 },
  right: { x: 60, y: -20 },
}

/** A floor on the map: who holds it, its box, and the path to the next. */
export class zodiac_elves_unit extends BaseComponent {
  private floor!: Floor

  override initWidget(): void {
    this.addStateLister(() => this.shown('prize', false), 'zodiac_game_win')
  }

  initData(_index: number, floor: Floor): void {
    const { pos, lastPos, cfg, zodiac } = floor
    const holder = zodiac.robot[cfg.id - 1]
    const image = factsOf(holder?.robot[0]?.id)?.card.image
    const [current, isPass] = [zodiac.floor === cfg.id, zodiac.floor > cfg.id]
    this.floor = floor
    this.node.position = pos
    this.write('txtName', `${text(FLOOR, text(FIRST_NUMBER + cfg.id - 1))} ${floorName(cfg)}`)
    this.write('txtPower', holder?.power ?? 0)
    this.shown('figure', !!image)
    if (image) this.part('figure', Figure).showCreature(image, current)
    this.shown('ndCurrent', current)
    this.shown('ndPassed', isPass)
    this.shown('prize', current)
    if (current) this.part('prize', Rewards).show(amountsOf(cfg.reward[0])[0])
    this.drawBox(isPass)
    this.shown('line', !!lastPos)
    if (!lastPos) return
    const { side, ...line } = stretchOf(cfg.id, pos, lastPos)
    this.part('line').position = EXITS[side]
    this.part('line', zodiac_elves_line).initData({ ...line, id: cfg.id, isPass })
  }

  didClickOpenBattle(): void {
    const { cfg, zodiac } = this.floor
    if (zodiac.floor === cfg.id) zqx.ViewMgr.showUI('zodiac_battle_sys', null, 0, this.floor)
    else refuse(zodiac.floor > cfg.id ? PASSED : AHEAD)
  }

  didBox(): void {
    const { cfg, zodiac } = this.floor
    if (zodiac.floor < LAST_FLOOR && zodiac.floor <= cfg.id) refuse(BOX_AHEAD, cfg.id)
    else if (nextBox(this.floor)) zqx.ViewMgr.showUI('zodiac_box_pop', null, 0, this.floor)
    else refuse(EMPTIED)
  }

  private drawBox(isPass: boolean): void {
    const shut = !!nextBox(this.floor)
    const glow = this.part('glow', AnimHolder)
    this.shown('btnBox', !!boxesOf(this.floor))
    this.part('btnBox').position = this.floor.pos.x < 0 ? { x: 145, y: -90 } : { x: -145, y: -20 }
    this.part('spBox', SpriteList).index = !shut
    this.shown('ndReady', shut && isPass)
    if (!shut || !isPass) glow.clear()
    else if (!glow.playing) glow.play(GLOW, -1)
  }
}
