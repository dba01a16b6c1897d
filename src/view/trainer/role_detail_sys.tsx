import { type NodeRecord, ProgressBar } from '#engine'
import { host, settings } from '../../config'
import { getPortraitPath } from '../../core/component/picture_paths'
import { looks, SpriteList } from '../../core/component/sprite_list'
import { Bar, Btn, type Caption, Panel, Piece, Pop, pressable, Txt } from '../../core/kit'
import { globals, lang, Setting } from '../../global'
import { tell, text } from '../../mgrs/code_base/say'
import { isNative } from '../../mgrs/sdk_mgr/native'
import { Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { copyText } from './copy_text'

declare module '../../config' {
  interface HostPage {
    /** Opens the customer support. */
    support?(): void
    /** Binds the account to one of the host's; calls back when that is done. */
    bindAccount?(player: string, bound: () => void): void
  }
}

const WIDTH = 608

/** A line of the record: what it is, and the value. */
const Line = ({ name, text }: { name: string; text: Caption }) => (
  <node width={WIDTH - 48} height={40}>
    <Txt text={text} as="label" left={0} centerY={0} />
    <Txt name={name} as="label" right={0} centerY={0} width={340} align="right" overflow="shrink" />
  </node>
)

/** A setting that is on or off. */
const Switch = ({ name, text, click }: { name: string; text: Caption; click: string }) => (
  <node width={192} height={104} use={pressable(click)}>
    <sprite name={name} top={0} centerX={0} use={looks('skin/check-on', 'skin/check-off')} />
    <Txt text={text} as="label" bottom={0} centerX={0} width={188} align="center" overflow="shrink" />
  </node>
)

type SmallBtn = { name?: string; text: Caption; click: string; kind?: 'red'; hidden?: boolean }
const Small = (props: SmallBtn): NodeRecord => <Btn as="small" width={296} {...props} />

export const layout = (
  <Pop title={['训练师', 'Trainer', '트레이너']} width={688} gap={18}>
    <node width={WIDTH} height={136}>
      <node left={0} centerY={0} width={132} height={132} use={pressable('didClickChangeHead')}>
        <sprite name="spHead" width={96} height={96} />
        <Piece is="head-frame" width={128} height={128} />
        <Piece is="refresh" right={-8} bottom={-8} width={52} height={52} />
      </node>
      <Txt name="txtName" as="popupTitle" left={156} top={8} width={280} overflow="shrink" />
      <row left={156} bottom={10} gap={12}>
        <Txt name="txtVip" as="label" role="stressed" />
        <Txt name="txtId" as="label" role="note" />
      </row>
      <Btn as="small" right={0} top={0} text={['改名', 'Rename', '이름 변경']} click="didClickChangeName" />
      <Btn as="small" right={0} bottom={0} text={['复制ID', 'Copy ID', 'ID 복사']} click="didClickCopy" />
    </node>
    <Bar name="barExp" width={WIDTH}>
      <Txt name="txtExp" as="barNumber" dark y={1} />
    </Bar>
    <Panel is="inset" width={WIDTH} padding={12} gap={2}>
      <Line name="txtGuild" text={['公会', 'Guild', '길드']} />
      <Line name="txtCards" text={['拥有精灵', 'Creatures', '보유 정령']} />
      <Line name="txtPower" text={['战力', 'Power', '전투력']} />
      <node name="ndBindName" width={WIDTH - 48} height={40} hidden>
        <Txt text={['绑定账号', 'Linked account', '연동 계정']} as="label" left={0} centerY={0} />
        <Txt name="txtBind" as="label" right={0} centerY={0} width={340} align="right" overflow="shrink" />
      </node>
    </Panel>
    <row gap={16}>
      <Switch name="spMusic" text={['音乐', 'Music', '음악']} click="didClickMusic" />
      <Switch name="spEffect" text={['音效', 'Sounds', '효과음']} click="didClickEffect" />
      <Switch name="spDirection" text={['方向盘', 'D-pad', '방향 패드']} click="didClickdirection" />
    </row>
    <grid width={WIDTH} columns={2} gap={16}>
      <Small text={['语言', 'Language', '언어']} click="didClickLanguage" />
      <Small text={['公告', 'News', '공지']} click="didClickGongG" />
      <Small name="ndSupport" text={['客服', 'Support', '고객센터']} click="didClickSupport" />
      <Small name="ndExBtn" text={['兑换码', 'Gift code', '쿠폰']} click="didClickSend" />
      <Small name="ndBind" text={['绑定账号', 'Link account', '계정 연동']} click="didClickBind" hidden />
      <Small text={['切换账号', 'Switch account', '계정 전환']} click="didClickSwitch" />
      <Small
        name="ndDelete"
        text={['注销账号', 'Delete account', '계정 삭제']}
        kind="red"
        click="didClickDelete"
      />
    </grid>
  </Pop>
)

const RENAME = 3
const PORTRAITS = 22
const NO_GUILD = 1001049
const COPIED = 1001022
const SWITCH_ACCOUNT = 1001028

/** The settings with a switch here, by the parts that show them. */
const SWITCHES = { spMusic: 11, spEffect: 13, spDirection: 16 }

/** The player's own record, the settings of the game and those of the account. */
export class role_detail_sys extends view_base {
  override initWidget(): void {
    this.addStateLister(() => this.showRecord(), 'MsgRoleAttrUpdate')
    this.addStateLister(() => this.showSwitches(), 'MsgSettingUpdate')
    this.shown('ndDelete', !!host.ShowDeleteBtn)
    this.shown('ndSupport', !!host.support)
    this.shown('ndExBtn', !host.HideExchange)
    this.showRecord()
    this.showSwitches()
  }

  private showRecord(): void {
    const role = zqx.DataMgr.getDataInst('Role').getRoleData()
    const write = (part: string, text: string | number) => {
      this.write(part, text)
    }
    write('txtName', role.name ?? '')
    write('txtVip', `VIP ${role.vip ?? 0}`)
    write('txtId', `ID ${role.roleId ?? ''}`)
    write('txtGuild', role.aname || text(NO_GUILD))
    write('txtCards', role.cardTotal ?? 0)
    write('txtPower', zqx.CodeBase.formatNumToBig(role.power ?? 0))
    write('txtBind', role.bindname ?? '')
    this.shown('ndBindName', !!role.bindname)
    if (role.head) this.picture('spHead', getPortraitPath(role.head))

    const needed = Config('protagonist')?.[role.lv ?? 0]?.exp
    const exp = Number(role.exp ?? 0)
    write('txtExp', needed ? `${exp}/${needed}` : 'MAX')
    this.part('barExp', ProgressBar).progress = needed ? Math.min(1, exp / needed) : 1
  }

  // Settings: what is shown follows the server

  private showSwitches(): void {
    for (const [part, id] of Object.entries(SWITCHES)) this.part(part, SpriteList).index = Setting[id] ? 0 : 1
  }

  private switchSetting(id: number): void {
    zqx.Net.request(Proto_MAP.Setting.MsgChangeSettingReq, { list: [{ id, value: Setting[id] ? 0 : 1 }] })
  }

  didClickMusic(): void {
    this.switchSetting(SWITCHES.spMusic)
  }
  didClickEffect(): void {
    this.switchSetting(SWITCHES.spEffect)
  }
  didClickdirection(): void {
    this.switchSetting(SWITCHES.spDirection)
  }

  // The trainer

  didClickChangeName(): void {
    zqx.CodeBase.openDesignatedUI(RENAME)
  }
  didClickChangeHead(): void {
    zqx.CodeBase.openDesignatedUI(PORTRAITS)
  }

  async didClickCopy(): Promise<void> {
    const copied = await copyText(String(zqx.DataMgr.getDataInst('Role').getRoleData().roleId ?? ''))
    if (copied) tell(COPIED)
    else console.warn('role_detail_sys: the device refused to copy the role id')
  }

  // The account

  didClickSwitch(): void {
    if (isNative()) return zqx.SdkMgr.switchAccount()
    zqx.ViewMgr.showAlert({
      title: lang.TipsTitle,
      describe: text(SWITCH_ACCOUNT),
      sureCallback: () => zqx.SdkMgr.switchAccount(),
    })
  }

  didClickLanguage(): void {
    zqx.ViewMgr.showUI('language_change_pop')
  }
  didClickGongG(): void {
    zqx.ViewMgr.showUI('login_GongG_pop', null, 0, zqx.LoginMgr.noticeList || [])
  }
  didClickSend(): void {
    zqx.ViewMgr.showUI('redeem_gift_pop')
  }
  didClickSupport(): void {
    host.support?.()
  }
  didClickDelete(): void {
    zqx.ViewMgr.showUI('common_delete_pop')
  }

  didClickBind(): void {
    const { Account: uid, ServId: serverId } = globals
    const { PLANTFORM: platform } = settings
    const { roleId } = zqx.DataMgr.getDataInst('Role').getRoleData()
    host.bindAccount?.(JSON.stringify({ platform, roleId, serverId, uid }), () => {
      if (this.isValid) this.shown('ndBind', false)
    })
  }
}
