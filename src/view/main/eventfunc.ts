import { BaseComponent } from '../../core/component/base_component'
import { tell } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { nextProfile } from '../friend'

const POWER_UP = 1001109
const POWER_DOWN = 1001110
const CODE_ACCEPTED = 1001973
const GUILD_CHANNEL = 3
const PROFILE_WAY = 88

/** Guild positions that decide on requests to join. */
const LEADERS = [1, 2]

/** Hears the messages that concern the game as a whole, and tells the player. */
export class eventfunc extends BaseComponent {
  /** The power that the player was last told of. */
  private toldPower: number | undefined

  override initWidget(): void {
    const { CodeBase, ViewMgr } = zqx
    this.addStateLister(({ list }) => ViewMgr.showBuyMallSuccTips({ list: merged(list) }), 'MsgRewardUpdate')
    for (const pushed of ['MsgBattleDataUpdate', 'MsgMultiBattleDataUpdate'] as const)
      this.addStateLister((battleInfo) => ViewMgr.showUI('main_battle_sys', null, 2, { battleInfo }), pushed)
    this.addStateLister(CodeBase.setSaveBroadData, 'MsgWorldChatUpdate')
    this.addStateLister(CodeBase.setSaveBroadData, 'MsgWorldChatLog')
    this.addStateLister((msg) => {
      if (msg.broad) CodeBase.setSaveBroadData({ msgList: [{ channel: GUILD_CHANNEL, msg }] })
    }, 'MsgAMSystemUpdate')
    this.addStateLister(() => this._reqAliReqList(), 'MsgUpdateCheckListRsp')
    this.addStateLister(() => tell(CODE_ACCEPTED), 'MsgCDKRsp')
    this.addStateLister((other) => {
      if (!nextProfile.HideRoleUI) CodeBase.openDesignatedUI(PROFILE_WAY, { other, otherLevel: other.lv })
    }, 'MsgOtherPeopleDataRsp')
    this.addStateLister(({ data }) => {
      if (data.some(({ name, value }) => name === 'allipos' && LEADERS.includes(Number(value)))) {
        this._reqAliReqList()
      }
      this.toldPower ??= zqx.NewStore.getData('roleInfo').roleData?.oldPower
      this.delayFunction(() => this.tellPower(), 0.4)
    }, 'MsgRoleAttrUpdate')
  }

  /** Who leads a guild hears who wants to join. */
  _reqAliReqList(): void {
    const { aid, allipos } = zqx.NewStore.getData('roleInfo').roleData ?? {}
    if (aid && LEADERS.includes(Number(allipos)))
      zqx.Net.request(Proto_MAP.Alliance.MsgRequestListReq, { allianceId: aid })
  }

  private tellPower(): void {
    const { power } = zqx.NewStore.getData('roleInfo').roleData ?? {}
    const change = (power ?? 0) - (this.toldPower ?? power ?? 0)
    this.toldPower = power
    if (!change) return
    tell(change > 0 ? POWER_UP : POWER_DOWN, Math.abs(change))
  }
}

/** The same thing given twice is one entry. */
function merged<T extends { id: number; count: number }>(list: readonly T[]): T[] {
  const byId = new Map<number, T>()
  for (const entry of list) {
    const count = (byId.get(entry.id)?.count ?? 0) + entry.count
    byId.set(entry.id, { ...(byId.get(entry.id) ?? entry), count })
  }
  return [...byId.values()]
}
