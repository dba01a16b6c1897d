import { Button } from '../../../core/component/button'
import { Pending } from '../../../core/component/pending'
import { Banner, BoxBar, ClaimStatus, Piece, RankList, TimeLeft, Txt } from '../../../core/kit'
import { DIAMONDS } from '../../../global'
import { rowsOfKind } from '../../../mgrs/code_base/activity_rows'
import { heldOf } from '../../../mgrs/code_base/items'
import { changes, isMe, roleData } from '../../../mgrs/code_base/role'
import { refuse, text } from '../../../mgrs/code_base/say'
import { Proto_MAP } from '../../../protocol'
import { Config } from '../../../tables'
import { zqx } from '../../../zqx'
import { askRanking, PrizeCreature, rowsOf, windowOf } from '../../activity'
import { view_base } from '../../view_base'
import { DrawButtons } from '../draw_buttons'
import { DrawLock } from '../draw_lock'
import { DrawDoor } from '../draw_page'
import { showContest } from '../draw_ranking'
import { priceCount } from '../treasure'

export const layout = (
  <node left={0} right={0} top={0} bottom={0}>
    <Banner name="banner" wash="light" title={['神兽祈愿', 'Beast draw', '신수 소원']} top={0}>
      <PrizeCreature name="beast" />
      <TimeLeft name="time" left={30} bottom={26} />
    </Banner>
    <Piece is="card" left={0} right={0} top={272} height={188}>
      <Txt name="txtPoints" as="label" role="stressed" anchor={[0, 0.5]} left={24} top={14} />
      <BoxBar
        name="boxes"
        small
        cell="limitActivities_limitTimeGodBeast_up_unit"
        left={20}
        right={108}
        bottom={18}
      />
      <node right={60} centerY={0}>
        <DrawDoor to="prizes" click="didLookReward" />
      </node>
    </Piece>
    <RankList
      name="ranking"
      row="limitActivities_limitTimeGodBeast_unit"
      own
      left={0}
      right={0}
      top={468}
      bottom={104}
    />
    <DrawButtons name="draws" centerX={0} bottom={0} />
  </node>
)

const GOD_BEAST = 10368
const RANKING = 141
const [RANK_ROW, BOX_ROW, DRAWS_ROW] = [1, 3, 4]
const [ONE, TEN] = [1, 2]
/** Seconds from a tap to the next on the same button, and from new points to a new ranking. */
const [REST, RANKING_DELAY] = [1, 5]

const [MY_POINTS, TO_BE_RANKED, MY_RANK] = [1003935, 1003936, 1003937]
const [POINTS, NOBODY] = [1002613, 1002788]
const [OVER, CLAIMED, TOO_FEW_DIAMONDS] = [1002067, 1003204, 1001469]

const points = () => roleData().drawcardbeast ?? 0

/** The row of `treasure` for one draw or for ten. */
const drawOf = (type: number) => Config('treasure')?.[Number(rowsOfKind(GOD_BEAST, DRAWS_ROW)[0]?.cond[type])]

/** A draw for a rare creature, whose points open boxes and are ranked. */
export class limitActivities_limitTimeGodBeast extends view_base {
  private readonly lock = new DrawLock(this)
  private readonly claiming = new Pending(this)
  private rankingDue = false

  override initWidget(): void {
    if (!rowsOf(GOD_BEAST)) return
    this.build()
    this.follow(this.showBoxes)
    this.addStateLister(({ type }) => type === RANKING && this.showRanking(), 'MsgGetRankListRsp')
    this.addStateLister(({ rwdList }) => {
      this.lock.free()
      zqx.ViewMgr.showGetItemTips(rwdList)
    }, 'MegDrawCardBeastRsp')
    this.lock.tellLate('MegDrawCardBeastRsp', ({ rwdList }) => rwdList)
    this.addStateLister(
      (update) => changes('drawcardbeast')(update) && this.pointsChanged(),
      'MsgRoleAttrUpdate',
    )
    this.showRanking()
    askRanking(RANKING)
  }

  private build(): void {
    const least = rowsOfKind(GOD_BEAST, RANK_ROW).at(-1)?.cond[3] ?? 0
    const [, end] = windowOf(GOD_BEAST, 'Open')
    const price = (type: number) => ({ id: DIAMONDS, count: priceCount(drawOf(type)) })
    this.part('banner', Banner).show({ line: text(TO_BE_RANKED, least) })
    this.part('beast', PrizeCreature).show(drawOf(ONE)?.legendaryshow ?? 0)
    this.part('time', TimeLeft).until(end, { format: zqx.CodeBase.getSecondToByTimeString, over: OVER })
    const draws = this.part('draws', DrawButtons)
    for (const { node } of [draws.one, draws.ten])
      Object.assign(node.getComponent(Button)!, { clickDelay: REST, delayTips: true })
    if (drawOf(ONE) && drawOf(TEN))
      draws.show([price(ONE), () => this.didOneBtn()], [price(TEN), () => this.didTenBtn()])
  }

  private pointsChanged(): void {
    this.showBoxes()
    this.showRanking()
    if (this.rankingDue) return
    this.rankingDue = true
    this.scheduleOnce(() => {
      this.rankingDue = false
      askRanking(RANKING)
    }, RANKING_DELAY)
  }

  private showBoxes(): void {
    const { rwdStatus = [] } = zqx.NewStore.getData('DrawCardBeastRwdInfo')
    const rows = rowsOfKind(GOD_BEAST, BOX_ROW)
    this.write('txtPoints', text(MY_POINTS, points()))
    this.part('boxes', BoxBar).show({
      value: points(),
      boxes: rwdStatus.map(({ pos, value = 0, status }) => ({
        pos,
        status,
        goal: value,
        rewards: rows.find(({ key }) => key === pos)?.reward,
      })),
      claim: ({ pos }) => this.claiming.ask(Proto_MAP.Activity.MsgGetDrawCardBeastRwdReq, { pos }),
      look({ status, rewards }) {
        if (status === ClaimStatus.claimed) refuse(CLAIMED)
        else zqx.ViewMgr.showUI('limitActivities_limitTimeGodBeast_box_pop', null, 0, rewards)
      },
    })
  }

  private showRanking(): void {
    const rows = rowsOfKind(GOD_BEAST, RANK_ROW)
    showContest(this.part('ranking', RankList), {
      type: RANKING,
      value: ({ roleId, rankValue: [listed = 0] }) => text(POINTS, isMe(roleId) ? points() : listed),
      rewards: (place) => rows.find(({ cond }) => Number(cond[1]) === place)?.reward,
      vacant: { name: NOBODY, value: text(POINTS, text(NOBODY)) },
      own: { name: '', text: MY_RANK, unranked: text(MY_RANK, 0) },
      profiles: true,
    })
  }

  didOneBtn(): void {
    this.draw(ONE)
  }

  didTenBtn(): void {
    this.draw(TEN)
  }

  private draw(type: number): void {
    if (heldOf(DIAMONDS) < priceCount(drawOf(type))) refuse(TOO_FEW_DIAMONDS)
    else this.lock.ask(Proto_MAP.Activity.MegDrawCardBeastReq, { type })
  }

  didLookReward(): void {
    zqx.ViewMgr.showUI('limitActivities_limitTimeGodBeast_look_pop', null, 0, drawOf(ONE)?.rewardshow ?? 0)
  }
}
