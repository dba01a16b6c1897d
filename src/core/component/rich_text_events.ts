import { Component, type FingerEvent } from '#engine'
import { TAB_HOST } from '../../global'
import { hasGuild } from '../../mgrs/code_base/guild'
import { roleData } from '../../mgrs/code_base/role'
import { refuse, tell } from '../../mgrs/code_base/say'
import { type Alliance, Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'

type Guild = Alliance.AllianceData & { rule?: { value: number } }

const BATTLE = 'battle_scene_sys'
const ITEM_TIPS = 'common_itemTips_pop'

const GIFT_WAY = 43
const BANQUET_WAY = 110
const GUILDS = 1039

function leaveFor(accessId: number): void {
  zqx.ViewMgr.closeAllUI()
  zqx.CodeBase.goToTheWay(accessId)
}

function showItemTips(itemData: object): void {
  zqx.ViewMgr.closeUI(ITEM_TIPS)
  zqx.ViewMgr.showUI(ITEM_TIPS, null, 0, { itemData })
}

/**
 * What the links in texts can do: a link calls one of these by its name, with a text of its own. It stands beside a
 * `RichText`; who writes the text says first whom or what it is about.
 */
export class RichTextEvents extends Component {
  private roleId = 0
  private isOwn = false
  private speId = 0
  private items: readonly object[] = []
  private hisId = 0
  private aliId = 0
  private cityId = 0

  setTxtRoleId(roleId: number, isOwn = false): void {
    this.roleId = roleId
    this.isOwn = isOwn
  }
  setTxtSpeId(id: number): void {
    this.speId = id
  }
  getTxtEvent(items: readonly object[]): void {
    this.items = items
  }
  setHisTxtEvent(hisId: number): void {
    this.hisId = hisId
  }
  setAliId(guildId: number): void {
    this.aliId = guildId
  }
  setCityId(cityId: number): void {
    this.cityId = cityId
  }

  // Ways

  handler28(): void {
    leaveFor(28)
  }
  handler88(): void {
    leaveFor(29)
  }
  handler10(): void {
    leaveFor(10)
  }
  handler81(): void {
    leaveFor(81)
  }
  handler17(): void {
    leaveFor(17)
  }
  access(_event: FingerEvent, accessId: string): void {
    zqx.CodeBase.goToTheWay(Number(accessId))
  }

  /** The gift for the first recharge. */
  UI_OPEN_28(): void {
    if (roleData().isrecharge) return tell(1011043)
    zqx.ViewMgr.closeAllUI()
    zqx.CodeBase.openDesignatedUI(GIFT_WAY)
  }

  shareBanquet(): void {
    if (!zqx.ViewMgr.isUIShow(BATTLE)) zqx.ViewMgr.closeAllUI()
    zqx.CodeBase.openDesignatedUI(BANQUET_WAY, { uid: this.speId })
  }

  clickCity(): void {
    if (!this.cityId) return
    zqx.ViewMgr.closeUI(TAB_HOST)
    zqx.SceneMgr.enterScene(this.cityId)
  }

  openUrl(_event: FingerEvent, url: string): void {
    zqx.SdkMgr.openUrl({ url, isText: false })
  }
  didReturnGame(): void {
    zqx.SdkMgr.switchAccount()
  }
  openUi(): void {}

  // Items and battles

  ITEM_TIP_102308(): void {
    showItemTips({ id: 102308 })
  }
  handlerTest(_event: FingerEvent, index: string): void {
    const item = this.items[Number(index)]
    if (item) showItemTips(item)
  }
  handlerHisTest(): void {
    if (this.hisId) zqx.Net.request(Proto_MAP.History.MsgCheckHistoryReq, { hisId: this.hisId })
  }

  // Players

  didClickName(): void {
    if (this.roleId) zqx.CodeBase.reqRoleInfo(this.roleId)
  }
  clickShare(): void {
    this.didClickName()
  }
  handlerName(): void {
    if (this.isOwn) refuse(['这是你自己', 'That’s you', '본인입니다'])
    else this.didClickName()
  }

  // Guilds

  /** Asks to join the guild, or says why that is not possible. */
  enterAliClick(): void {
    const { aliId: allianceId } = this
    if (!allianceId) return
    const role = zqx.DataMgr.getDataInst('Role')
    if (!role.getButtonOpenOrClose(GUILDS)) return tell(1006131)
    if (hasGuild()) return tell(1006124)
    const guild: Guild | false = role.getAliData(allianceId)
    if (!guild) return tell(1006126)
    const room = Config('alliancelevelup')?.[guild.lv]?.limit
    if (room && guild.num >= room) return tell(1006130)
    if (guild.rule && guild.rule.value > role.getParMaxLevel()) return tell(1006126)
    if (!guild.auto) {
      if (guild.isreq) return tell(1006127)
      tell(1006125)
    }
    zqx.Net.request(Proto_MAP.Alliance.MsgJoinAllianceReq, { allianceId })
  }
}
