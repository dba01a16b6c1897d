import type { NodeRecord } from '#engine'
import { Banner, Btn, type Caption, Piece, Pop, Strip, Txt } from '../../core/kit'
import type { PieceName } from '../../skin/piece'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { Haul } from './haul'

const Tile = ({ name, icon, label }: { name: string; icon: PieceName; label: Caption }): NodeRecord => (
  <Piece is="row" width={178} height={92}>
    <Txt text={label} as="note" role="note" y={24} width={160} align="center" overflow="shrink" />
    <row y={-12} gap={6}>
      <Piece is={icon} width={36} height={36} />
      <Txt name={name} as="rowTitle" />
    </row>
  </Piece>
)

export const layout = (
  <Pop title={['离线收益', 'While you were away', '오프라인 보고']} gap={12}>
    <Banner
      wash="night"
      hero="bear"
      things={['moon-2', 'lantern-1']}
      title={['欢迎回来', 'Hello Again', '어서 와요']}
      width={568}
      height={184}
    >
      <Strip is="pill" height={48} gap={8} padding={{ left: -4, right: 22 }} left={30} bottom={26}>
        <Piece is="icon-clock" width={48} height={48} />
        <Txt name="txtAway" as="label" dark />
      </Strip>
    </Banner>
    <grid width={552} columns={3} gap={9}>
      <Tile name="txtMinutes" icon="icon-clock" label={['离线分钟', 'Minutes', '오프라인(분)']} />
      <Tile name="txtWins" icon="icon-battle" label={['战斗胜利', 'Battles won', '전투 승리']} />
      <Tile name="txtStage" icon="icon-map" label={['当前关卡', 'Stage', '스테이지']} />
      <Tile name="txtCoins" icon="cur-coin" label={['金币', 'Coins', '골드']} />
      <Tile name="txtExp" icon="cur-exp" label={['训练师经验', 'Trainer EXP', '트레이너 경험치']} />
      <Tile name="txtPool" icon="icon-creature" label={['精灵经验', 'Creature EXP', '정령 경험치']} />
    </grid>
    <Haul name="gains" title={['带回来的', 'Brought home', '가져온 것']} />
    <Haul name="losses" title={['装不下的', 'No room for', '자리가 없던 것']} />
    <Btn text={1002425} kind="gold" click="close" />
  </Pop>
)

const DAY = 86_400
/** The labels of the currencies, by their ids. */
const CURRENCIES: Record<number, string> = { 2: 'txtCoins', 3: 'txtExp', 4: 'txtPool' }
const FIRST_ITEM = 5
/** Seconds until the currencies are announced. */
const TIPS_AFTER = 2

/** Tells after a login what the team has won meanwhile. */
export class offline_sys extends view_base {
  override initWidget(): void {
    const report = zqx.NewStore.getData('offLineInfo')
    const { lastlogout = 0, pass = 0, passlv = 0, rwdList = [], discardRwd = [] } = report
    this.write('txtAway', lastlogout >= DAY ? '24:00:00' : zqx.CodeBase.getTimeDownStrAtSecond(lastlogout))
    this.write('txtMinutes', Math.floor(lastlogout / 60))
    this.write('txtWins', pass)
    this.write('txtStage', passlv + 1)
    for (const label of Object.values(CURRENCIES)) this.write(label, 0)
    for (const { id, count } of rwdList) {
      const label = CURRENCIES[id]
      if (!label) continue
      this.write(label, zqx.CodeBase.formatNumToBig(count))
      this.scheduleOnce(() => zqx.ViewMgr.showGetItemTips([{ id, count }]), TIPS_AFTER)
    }
    this.part('gains', Haul).show(rwdList.filter(({ id }) => id >= FIRST_ITEM))
    this.part('losses', Haul).show(discardRwd)
    this.shown('losses', discardRwd.length > 0)
  }
}
