/*
 * Runs the throwing of balls at a beaten beast. A tap on a ball sends its request, the answer
 * starts the animation, and the end of the animation opens the reward if there is one. The noted
 * ball ties an answer to its throw, while the Pending and the scene's own state keep throws from
 * overlapping. The view closes when the time is up, or when island data shows that the beast is no
 * longer the player's.
 */
import { Pending } from '../../../core/component/pending'
import { Figure, Footer, FullView, List, Piece, Stand, Strip, TimeLeft, Txt } from '../../../core/kit'
import { afresh } from '../../../mgrs/code_base/islands'
import { heldOf } from '../../../mgrs/code_base/items'
import { tell, tellPrice } from '../../../mgrs/code_base/say'
import { type Island, Proto_MAP } from '../../../protocol'
import { Config } from '../../../tables'
import { configNumbers } from '../../../tables/config_value'
import { zqx } from '../../../zqx'
import { type BallTap, buyBall } from '../../common/ball_cell'
import { CatchScene } from '../../common/catch_scene'
import { Money } from '../trim'
import { BeastView } from './beast_view'
import { beastIsland_catch_item_unit } from './beastIsland_catch_item_unit'
import { type Encounter, isOwn } from './beasts'

const BALLS = 10337
const LAND = 1001
const REWARD_WAY = 167
const NO_BALL = 1002151

export const layout = (
  <FullView toFoot>
    <CatchScene name="scene" left={-16} right={-16} top={-18} bottom={116} />
    <Footer left={-16} right={-16} bottom={-16} height={142} />
    <Money top={0} right={0} />
    <TimeLeft name="clock" top={0} left={4} />
    <Strip is="pill" top={96} centerX={0} height={52} padding={{ left: 24, right: 24 }}>
      <Txt text={['选一个球投出去！', 'Pick a ball to throw!', '던질 볼을 고르세요!']} as="label" dark />
    </Strip>
    <Strip is="card" centerX={0} bottom={8} gap={12} padding={{ left: 24, right: 20, top: 22, bottom: 4 }}>
      <node width={132} height={160}>
        <Piece is="round" y={12} width={132} height={132} />
        <Stand name="portrait" size={112} y={-30} />
      </node>
      <List
        name="balls"
        cell="beastIsland_catch_item_unit"
        direction="horizontal"
        width={148}
        height={160}
        gap={8}
        maxLength={490}
        enterAnim={false}
      />
    </Strip>
  </FullView>
)

/** Whoever has beaten a beast throws balls at it here, until it is caught or the time is up. */
export class beastIsland_catch_sys extends BeastView {
  private readonly throwing = new Pending(this)
  private readonly scene = this.part('scene', CatchScene)
  private met!: Encounter
  /**
   * The ball of the request that still awaits its answer, or undefined when there is none.
   */
  private ball: number | undefined

  override initData(met: Encounter): void {
    this.met = met
  }

  override initWidget(): void {
    super.initWidget()
    const trainer = zqx.DataMgr.getDataInst('Role').getRolePlayerId()
    if (trainer) this.part('portrait', Figure).showTrainer(trainer)
    this.write('txtTitle', zqx.CodeBase.getConfigRealStr(this.card, 'name'))
    this.scene.showLand(LAND)
    if (this.card?.image) this.scene.appear(this.card.image)
    this.countDown(this.met.bossData.delay)
    this.follow(this.showBalls)
    this.addStateLister((answer) => this.thrown(answer), 'MsgIslandCatchRsp')
    // It was caught, though the answer was lost with the connection.
    this.addStateLister(() => this.hasPrey || this.scene.isThrowing || this.close(), 'MsgIslandDataRsp')
  }

  private get hasPrey(): boolean {
    // Looks at the renewed record rather than the one from opening, which would go on naming the
    // player as owner after the beast was gone.
    return isOwn(afresh(this.met.bossData, this.met.islandId))
  }

  private get card() {
    return Config('card')?.[this.met.cardId]
  }

  private countDown(end: number): void {
    // With an end of 0 or less no countdown starts and the view does not close by time.
    if (end <= 0) return
    const onEnd = () => this.close()
    this.part('clock', TimeLeft).until(end, { format: zqx.CodeBase.getStringBySecond, onEnd })
    // An end that has already passed also closes the view, but deferred, since this is called from
    // initWidget while the view is still being set up.
    if (!zqx.CodeBase.isTimeStampEffective(end)) this.scheduleOnce(onEnd)
  }

  private showBalls(): void {
    const click = (tap: BallTap) => this.throwBall(tap)
    // Zero entries are dropped, so a setting of 5, 0, 7 would give two cells.
    const balls = configNumbers(BALLS).filter(Boolean)
    this.list('balls', beastIsland_catch_item_unit).showItem(
      balls.map((id) => ({ id, count: heldOf(id), click })),
    )
  }

  private throwBall({ count, itemId }: BallTap): void {
    // Two stretches are covered: waiting for the answer, and the animation that follows it. With
    // the first test alone a tap could send another ball while the last one is still in the air.
    if (this.throwing.waiting || this.scene.isThrowing) return
    // With none of this ball left the player is told and led to buying it; no request goes out and
    // no ball is noted.
    if (count <= 0) {
      tell(NO_BALL)
      return buyBall(itemId)
    }
    const { bossData, islandId } = this.met
    this.ball = itemId
    this.throwing.ask(Proto_MAP.Island.MsgIslandCatchReq, { pos: bossData.pos, itemId, islandId })
  }

  private thrown({ result, rwdList }: Island.MsgIslandCatchRsp): void {
    const { ball } = this
    if (!ball) return
    // Cleared at once, so a second answer without a new throw is ignored by the test above.
    this.ball = undefined
    const rewarded = rwdList.length > 0
    this.scene.show(this.card?.image)
    // An empty rwdList plays as a miss whatever result says, and opens nothing. Rewards with a
    // false result also play as a miss, but the reward then opens with isLose true.
    this.scene.throwBall(result && rewarded, () => {
      if (rewarded) zqx.CodeBase.openDesignatedUI(REWARD_WAY, { isLose: !result })
    })
    tellPrice({ id: ball, count: 1 })
  }
}
