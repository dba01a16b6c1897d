import type { Node } from '#engine'
import { BaseComponent } from '../../../core/component/base_component'
import { Figure, Piece, pressable, Stand, Txt } from '../../../core/kit'
import { askBattle } from '../../../entity/ask_battle'
import { Talk } from '../../../entity/talk'
import { usesLeft } from '../../../mgrs/code_base/counts'
import { text } from '../../../mgrs/code_base/say'
import { type AllianceSweep, Proto_MAP } from '../../../protocol'
import { Config } from '../../../tables'
import type { Cell } from '../../../tables/columns'
import { zqx } from '../../../zqx'
import { Fights, Tint, tellIn } from './guardian'

const [NAME, DARE, GLOAT] = [1003343, 1003913, 1003947]
const [FOUGHT_TODAY, NONE_LEFT, BUSY] = [1003344, 1003345, 1003460]
const [FOUGHT, GONE] = [1, 2]
/** It stands beside its cell, clear of the trainer who comes. */
const ASIDE = -84

export const layout = (
  <node scale={0.5}>
    <node
      name="ndMole"
      x={ASIDE}
      width={130}
      height={150}
      anchor={[0.5, 0.1]}
      use={pressable('didClickBattle')}
    >
      <Stand name="figure" size={140} />
      <Txt name="txtName" text={NAME} as="mapName" dark y={128} />
      <Piece name="ndFighting" is="icon-battle" y={172} width={60} height={60} hidden />
    </node>
    <Talk name="ndTalk" x={ASIDE} y={146} />
  </node>
)

/** A mole in the guild's camp. It dares the trainer who comes; a tap anywhere then begins the fight. */
export class guildGuardian_mouse_unit extends BaseComponent {
  private readonly talk = this.part('ndTalk', Talk)
  private mole!: AllianceSweep.MurnikData
  private cell!: Cell
  /** The fights that were left when the player's own began. */
  private fight: { left: number } | undefined

  setData(mole: AllianceSweep.MurnikData, cell: Cell): void {
    this.mole = mole
    this.cell = cell
  }

  override initWidget(): void {
    this.follow(this.draw)
    this.addStateLister((won) => this.afterFight(won === false), 'closeGameOver')
    this.addStateLister(() => {
      this.fight = undefined
    }, 'battleCalledOff')
  }

  get nameTag(): Node {
    return this.part('txtName')
  }

  private draw(): void {
    const { msg = [] } = zqx.NewStore.getData('AllianceSweepData')
    this.mole = msg.find(({ murnikPoint }) => murnikPoint === this.mole.murnikPoint) ?? this.mole
    const { murnikStatus, cardId } = this.mole
    const image = Config('card')?.[cardId]?.image
    if (image) this.part('figure', Figure).showCreature(image)
    else console.error('A mole of no species', cardId)
    this.shown('ndMole', murnikStatus !== GONE)
    this.shown('ndFighting', murnikStatus === FOUGHT)
    if (murnikStatus) this.talk.hush()
  }

  didClickBattle(): void {
    const [x, y] = this.cell
    const map = zqx.SceneMgr.getCurMap()
    map?.moveToByPos(map.transfromPosByZQXGrid({ x, y: y + 2 }), () => this.isValid && this.meet())
  }

  /** Beneath a view nobody would see the bubble. */
  private meet(): void {
    const { murnikStatus } = this.mole
    if (murnikStatus === GONE || zqx.ViewMgr.coversMap()) return
    if (usesLeft(Fights.moles) <= 0) tellIn(Tint.short, NONE_LEFT)
    else if (murnikStatus === FOUGHT) tellIn(Tint.short, BUSY)
    else this.talk.say(text(DARE), () => this.askFight())
  }

  private askFight(): void {
    const { murnikPoint } = this.mole
    if (askBattle(() => zqx.Net.request(Proto_MAP.AllianceSweep.MsgBattleMurnikReq, { murnikPoint })))
      this.fight = { left: usesLeft(Fights.moles) }
  }

  private afterFight(lost: boolean): void {
    const { fight } = this
    if (!fight) return
    this.fight = undefined
    const { today = 0, todayall = 0 } = zqx.CodeBase.getOneTypeCount(Fights.moles) ?? {}
    if (today !== fight.left) tellIn(today ? Tint.enough : Tint.short, FOUGHT_TODAY, todayall - today)
    if (lost && this.mole.murnikStatus !== GONE) this.talk.say(text(GLOAT))
  }
}
