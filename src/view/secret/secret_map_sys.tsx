import { moveTo, Sprite } from '#engine'
import { Pending } from '../../core/component/pending'
import {
  amountsOf,
  Gauge,
  List,
  Panel,
  Piece,
  PieceBtn,
  Purse,
  pressable,
  Rich,
  RoundBtn,
} from '../../core/kit'
import { battleAnswered } from '../../entity/ask_battle'
import { DIAMONDS } from '../../global'
import { listedPrice } from '../../mgrs/code_base/counts'
import { remaining } from '../../mgrs/code_base/limits'
import { tell, text } from '../../mgrs/code_base/say'
import { curLand } from '../../mgrs/code_base/secret_land'
import { type Adventureland, Proto_MAP } from '../../protocol'
import { onDark } from '../../skin/on_dark'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { BuffPanel } from '../common/buff_panel'
import { common_maptop_unit } from '../common/common_maptop_unit'
import { common_itemicon_unit } from '../item/common_itemicon_unit'
import { view_base } from '../view_base'
import { BOUGHT_ACTIONS, DEFEAT, ENOUGH, LandItem, landMap, SHORT, taskOf, tellUsed, visit } from './land'
import { progressOf } from './plots'
import { secret_buff_unit } from './secret_buff_unit'

declare module '../../layouts/names' {
  interface Called {
    secret_map_sys: secret_map_sys
  }
}

const COUNTERS = [
  ['action', LandItem.action],
  ['keyNum', LandItem.key],
  ['seckillCard', LandItem.killCard],
] as const
const BAR = 424

export const layout = (
  <node cover fields={{ winFull: true }}>
    <row name="ndCounters" centerX={0} top={142} gap={22}>
      {COUNTERS.map(([field]) => (
        <Purse name={`${field}Purse`} label={field} width={140} />
      ))}
    </row>
    <column name="ndSide" left={8} top={204} gap={4} align="start">
      <Panel
        name="ndTask"
        is="tooltip"
        width={290}
        gap={4}
        padding={{ top: 14, bottom: 18 }}
        use={pressable('didClickPro')}
      >
        <Rich name="rtChallenge" as="note" role="stressed" dark width={254} />
        <Rich name="rtDefeat" as="note" dark width={254} />
        <Gauge name="progress" width={254} />
      </Panel>
      <BuffPanel name="buffs" cell="secret_buff_unit" />
    </column>
    <RoundBtn icon="icon-map" text={['离开', 'Leave', '나가기']} right={14} top={140} click="didClickBack" />
    <node right={0} bottom={138}>
      <node name="ndItems">
        <Piece is="tooltip" anchor={[1, 0.5]} x={-6} width={BAR - 6} height={124} use={{ type: 'block' }}>
          <List
            name="items"
            cell="common_itemicon_unit"
            direction="horizontal"
            cellScale={0.86}
            gap={8}
            enterAnim={false}
            left={18}
            right={12}
            top={15}
            height={90}
          />
        </Piece>
        <PieceBtn name="btnArrow" is="arrow-right" x={-BAR - 42} click="didClickArrow" clickDelay={0} />
      </node>
    </node>
    <prefab is="common_maptop_unit" name="topBar" />
    <prefab is="common_mapchat_unit" bottom={12} centerX={0} />
  </node>
)

const [CHALLENGE, TELEPORT, BUY_ACTIONS, NECTAR_USED] = [1003112, 1003119, 1003132, 1003951]
const ACTION_PRICES = 10340
const HEALING = 10028
const SLIDE = 0.4

/** Lies over a secret land: its counters, its task, its items and the way out. */
export class secret_map_sys extends view_base {
  /** One thing at a time for the whole land: the next action points may cost more. */
  private readonly asking = new Pending(this)
  private readonly topBar = this.part('topBar', common_maptop_unit)
  private wasFinished = false
  private killCards = 0
  /** Its answer doesn't say what was bought. */
  private purchase: { id: number; count: number } | undefined

  override initData(): void {
    this.topBar._isLand = true
    this.topBar._clickBack = (folded) => this.shown('ndSide', folded)
  }

  override initWidget(): void {
    visit.made = true
    const [LAND, BATTLE, EVENT, USE] = [
      'MsgCurLandInfoRsp',
      'MsgLandZuvoBattleRsp',
      'MsgGridEventRsp',
      'MsgUseLandItemRsp',
    ] as const
    for (const [field, item] of COUNTERS)
      this.autoSetItemSprite(this.part(`${field}Purse`).children[0]!.getComponent(Sprite)!, item)
    this.addStateLister(({ pos }) => this.showKill(pos), BATTLE)
    this.follow(this.showCounters)
    this.follow(this.showItems)
    this.addStateLister((answer) => this.showUse(answer), USE)
    this.addStateLister(
      (use) => this.asking.ask(Proto_MAP.Adventureland.MsgUseLandItemReq, use),
      'useLandItem',
    )
    this.addStateLister(() => this.offerActions(), 'landActionsNeeded')
    this.addStateLister(battleAnswered, BATTLE)
    this.addStateLister(() => this.checkTask(), BATTLE)
    this.follow(this.showTask)
    this.follow(this.showBuffs)
    this.addStateLister(() => this.topBar._setLandHp(true), EVENT)
    for (const name of [LAND, BATTLE, USE]) this.addStateLister(() => this.topBar._setLandHp(), name)
    this.addStateLister(({ result }) => {
      if (result) zqx.ViewMgr.showGetItemTips([{ id: LandItem.action, count: BOUGHT_ACTIONS }])
    }, 'MsgBuyActionRsp')
    this.addStateLister(({ result }) => {
      if (result && this.purchase) zqx.ViewMgr.showGetItemTips([this.purchase])
      this.purchase = undefined
    }, 'MsgBuyLandItemRsp')
  }

  enterSceneFinish(): void {
    this.topBar.announceTeam()
  }

  didClickPro(): void {
    zqx.ViewMgr.showUI('secret_pro_pop', null, 0, progressOf(curLand()))
  }

  didClickBack(): void {
    zqx.ViewMgr.showUI('secret_result_sys', null, 0, progressOf(curLand()))
  }

  didClickArrow(): void {
    const [bar, arrow] = [this.part('ndItems'), this.part('btnArrow')]
    arrow.rotation = 180 - arrow.rotation
    bar.stopAllActions()
    bar.runAction(moveTo(SLIDE, arrow.rotation ? BAR : 0, 0))
  }

  // What it shows

  private showCounters(): void {
    const land = curLand()
    const { pro } = progressOf(land)
    this.killCards = land?.seckillCard ?? 0
    for (const [field] of COUNTERS) this.write(field, land?.[field] ?? 0)
    this.part('progress', Gauge).show(pro, 100, `${pro}%`)
  }

  /** Whoever fell without a card was fought. */
  private showKill(pos: number): void {
    if ((curLand()?.seckillCard ?? 0) >= this.killCards) return
    tellUsed(LandItem.killCard)
    landMap()?._gridAddAnim(pos)
  }

  private showTask(): void {
    const { pos = 0, isFinished = false } = curLand() ?? {}
    const listed = zqx.NewStore.getData('AdventurelandList').landList?.[pos - 1]
    const task = listed && taskOf(listed)
    const score = zqx.CodeBase.setRtColor(null, isFinished ? '1/1' : '0/1', isFinished ? ENOUGH : SHORT)
    this.wasFinished = isFinished
    this.write('rtChallenge', task && text(CHALLENGE, task.title))
    this.write('rtDefeat', task && onDark(text(DEFEAT, task.boss) + score))
  }

  private checkTask(): void {
    const land = curLand()
    if (land?.isFinished && !this.wasFinished)
      zqx.ViewMgr.showUI('secret_challenge_sys', null, 0, { topRwd: land.passReward })
  }

  private showBuffs(): void {
    this.part('buffs', BuffPanel).show(secret_buff_unit, curLand()?.buffList ?? [])
  }

  // The items

  private showItems(): void {
    this.list('items', common_itemicon_unit).showItem(
      curLand()?.itemBag.map((item) => ({
        id: item.id,
        count: `x${item.leftCount}`,
        isBig: true,
        click: () => (item.leftCount ? this.use(item.id) : this.offer(item)),
      })),
    )
  }

  private offer({ id, buyLimit, buyCount }: Adventureland.ItemBagData): void {
    const canBuy = remaining(buyLimit, buyCount)
    const [price] = amountsOf(Config('adventurelandItem')?.[id]?.price)
    if (!price) return console.error('The secret land has no price for the item', id)
    const sureClick = (count: number) => {
      if (this.asking.ask(Proto_MAP.Adventureland.MsgBuyLandItemReq, { id, count }))
        this.purchase = { id, count }
    }
    zqx.ViewMgr.showUI('secret_buy_pop', null, 0, {
      buyData: {
        sureClick,
        id,
        costId: DIAMONDS,
        baseCostNum: price.count,
        limitMax: canBuy,
        min: Math.min(1, canBuy),
      },
    })
  }

  private get actionPrice(): number {
    return listedPrice(ACTION_PRICES, curLand()?.actionBuyCount ?? 0)
  }

  private offerActions(): void {
    const price = this.actionPrice
    if (this.asking.waiting) return
    zqx.ViewMgr.showAlert({
      describe: text(BUY_ACTIONS, price, BOUGHT_ACTIONS),
      sureCallback: () => {
        // An earlier purchase may have been answered meanwhile.
        if (this.actionPrice !== price) this.offerActions()
        else if (zqx.CodeBase.itemEnough({ id: DIAMONDS, count: price, showpop: true }))
          this.asking.ask(Proto_MAP.Adventureland.MsgBuyActionReq)
      },
    })
  }

  private use(id: number): void {
    if (this.asking.waiting) return
    if (id === LandItem.revive) zqx.ViewMgr.showUI('secret_relive_sys')
    else if (id === LandItem.heal) zqx.ViewMgr.showUI('secret_recover_sys')
    else if (id === LandItem.teleport)
      zqx.ViewMgr.showAlert({
        describe: text(TELEPORT),
        sureCallback: () => this.asking.ask(Proto_MAP.Adventureland.MsgUseLandItemReq, { id }),
      })
  }

  private showUse({ result, pos, id }: Adventureland.MsgUseLandItemRsp): void {
    if (!result) return
    id ??= zqx.Net.lastAsked(Proto_MAP.Adventureland.MsgUseLandItemReq)?.id
    if (pos) landMap()?.teleport(pos)
    if (id === LandItem.heal || id === LandItem.revive) tellUsed(id)
    if (id !== LandItem.heal) return
    tell(NECTAR_USED)
    landMap()?.playOverRole(HEALING)
  }
}
