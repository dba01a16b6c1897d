import { List, Piece, Purse, RoundBtn, Txt } from '../../core/kit'
import { GUILD_CAMP } from '../../mgrs/code_base/guild'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { openRules } from '../common/open_rules'
import { openRecharge, openShop } from '../common/open_ways'
import { view_base } from '../view_base'
import { guildCopy_land_unit } from './guildCopy_land_unit'
import { allAreas, Way } from './wilds'

const [DIAMONDS, COINS] = [1, 2]
const [TITLE, RULES] = [1003252, 1003253]
const GATE = 19

export const layout = (
  <node cover fields={{ winFull: true }}>
    <Piece is="ribbon" top={12} left={8} width={310}>
      <Txt text={TITLE} as="number" dark y={8} />
    </Piece>
    <Purse is="cur-coin" currency={COINS} right={206} top={28} click="clickAddGold" />
    <Purse is="cur-diamond" currency={DIAMONDS} right={14} top={28} click="clickAddDiamond" />
    <column right={14} top={110} gap={10}>
      <RoundBtn icon="icon-guild" text={['离开', 'Leave', '나가기']} click="didClickClose" />
      <RoundBtn icon="icon-gift" text={['奖励', 'Rewards', '보상']} click="didClickReward" />
      <RoundBtn icon="icon-quest" text={['规则', 'Rules', '규칙']} click="didClickDescribe" />
    </column>
    <Piece is="card" width={688} height={252} bottom={76} centerX={0} use={{ type: 'block' }}>
      <List
        name="areas"
        cell="guildCopy_land_unit"
        direction="horizontal"
        gap={6}
        left={18}
        right={18}
        height={216}
        top={16}
      />
    </Piece>
    <prefab is="common_mapchat_unit" bottom={12} centerX={0} />
  </node>
)

/** Lies over the guild's wilds: their areas, and the way back to the camp. */
export class guildCopy_sys extends view_base {
  override initWidget(): void {
    this.follow(() => this.list('areas', guildCopy_land_unit).showItem(allAreas()))
  }

  clickAddDiamond(): void {
    openRecharge()
  }

  clickAddGold(): void {
    openShop()
  }

  didClickReward(): void {
    zqx.CodeBase.openDesignatedUI(Way.rewards)
  }

  didClickDescribe(): void {
    openRules(TITLE, RULES)
  }

  /** The view goes with the scene. */
  didClickClose(): void {
    const [x, y] = Config('npc')?.[GATE]?.location ?? [0, 0]
    zqx.SceneMgr.enterScene(GUILD_CAMP, { born: { x, y: y + 2 } })
  }
}
