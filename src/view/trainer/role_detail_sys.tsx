/*
 * Shows the player's record, three setting switches and a grid of account buttons in one popup.
 * `initWidget` fits the buttons to what the host offers and hands `showRecord` and `showSwitches`
 * to `follow`; both read their data afresh on each run. Click handlers do not draw the record or
 * the switches themselves: they send a request, open another view, copy the id, or call the SDK or
 * the host.
 */
import type { NodeRecord } from '#engine'
import { host, settings } from '../../config'
import { looks, SpriteList } from '../../core/component/sprite_list'
import {
  Avatar,
  Badge,
  Banner,
  Btn,
  type Caption,
  Gauge,
  Piece,
  Pop,
  pressable,
  StatGrid,
  type StatValue,
  spoken,
  Txt,
} from '../../core/kit'
import { globals, lang, Setting } from '../../global'
import { tell, text } from '../../mgrs/code_base/say'
import { isNative } from '../../mgrs/sdk_mgr/native'
import { Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { copyText } from './copy_text'

const WIDTH = 608
const NEW_PORTRAIT = 10000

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
    <Banner wash="water" focus="left" width={WIDTH} height={200}>
      <Avatar name="avatar" size={148} level left={24} centerY={4}>
        <Piece is="refresh" right={-8} top={-4} width={52} height={52} />
        <Badge name="portraitPoint" rpKey={NEW_PORTRAIT} right={-16} top={-14} />
      </Avatar>
      <Txt name="txtName" as="popupTitle" dark left={192} top={28} width={228} overflow="shrink" />
      <Txt name="txtVip" as="label" role="stressed" dark left={192} top={88} />
      <Txt name="txtId" as="label" dark left={192} top={126} />
      <Btn as="small" right={24} top={26} text={['改名', 'Rename', '이름 변경']} click="didClickChangeName" />
      <Btn as="small" right={24} bottom={26} text={['复制ID', 'Copy ID', 'ID 복사']} click="didClickCopy" />
    </Banner>
    <Gauge name="barExp" width={WIDTH} />
    <StatGrid name="record" width={WIDTH} columns={1} />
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
    // These three depend on `host` alone and are set once, so a later change of `host` would not
    // show in an open popup. `!!` turns an absent value or a function into the boolean that is
    // passed on.
    this.shown('ndDelete', !!host.ShowDeleteBtn)
    this.shown('ndSupport', !!host.support)
    this.shown('ndExBtn', !host.HideExchange)
    this.follow(this.showRecord)
    // A switch is redrawn on this message and not by the tap, so it shows what `Setting` holds
    // rather than what was asked for.
    this.follow(this.showSwitches, 'MsgSettingUpdate')
  }

  private showRecord(): void {
    const role = zqx.DataMgr.getDataInst('Role').getRoleData()
    this.write('txtName', role.name)
    this.write('txtVip', `VIP ${role.vip ?? 0}`)
    this.write('txtId', `ID ${role.roleId ?? ''}`)
    const avatar = this.part('avatar', Avatar)
    avatar.show(role)
    // The arrow function keeps `this` bound to the view when the avatar calls back.
    avatar.onTap(() => this.didClickChangeHead())

    // `||` puts the no-guild text in place of an empty guild name as well as an absent one; `??`
    // would let the empty name through.
    const record: StatValue[] = [
      { icon: 'icon-guild', name: spoken(['公会', 'Guild', '길드']), value: role.aname || text(NO_GUILD) },
      { icon: 'icon-creature', name: spoken(['拥有精灵', 'Creatures', '보유 정령']), value: role.cardTotal },
      {
        icon: 'icon-battle',
        name: spoken(['战力', 'Power', '전투력']),
        value: zqx.CodeBase.formatNumToBig(role.power ?? 0),
      },
    ]
    // The row for the linked account exists only with a name, so the grid gets three or four
    // entries.
    if (role.bindname)
      record.push({
        icon: 'icon-mail',
        name: spoken(['绑定账号', 'Linked account', '연동 계정']),
        value: role.bindname,
      })
    this.part('record', StatGrid).show(record)

    // The experience needed comes from the row of the current level. A missing row or a missing
    // `exp` both give 0, which is taken as the top level: with 50 of 200 the gauge reads "50/200",
    // with 0 needed it reads "MAX".
    const needed = Config('protagonist')?.[role.lv ?? 0]?.exp ?? 0
    const exp = Number(role.exp ?? 0)
    this.part('barExp', Gauge).show(exp, needed, needed ? `${exp}/${needed}` : 'MAX')
  }

  // Settings: what is shown follows the server

  private showSwitches(): void {
    // The look for "on" is listed first in `Switch`, so a setting that is on takes index 0. The
    // radio marks of the language popup list "off" first and count the other way round.
    for (const [part, id] of Object.entries(SWITCHES)) this.part(part, SpriteList).index = Setting[id] ? 0 : 1
  }

  private switchSetting(id: number): void {
    // Sends the opposite of the current value and leaves `Setting` untouched. With `Setting[11]`
    // at 1, a tap on the music switch sends id 11 with value 0, and the picture stays until the
    // update message comes.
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
    // The id is read at the tap rather than kept from the last drawing. `String` is needed because
    // the id may not be text, and a missing one becomes an empty string.
    const copied = await copyText(String(zqx.DataMgr.getDataInst('Role').getRoleData().roleId ?? ''))
    // The player hears only of a success; a refusal goes to the console.
    if (copied) tell(COPIED)
    else console.warn('role_detail_sys: the device refused to copy the role id')
  }

  // The account

  didClickSwitch(): void {
    // On native the SDK is called at once. Elsewhere the player has to confirm in an alert first,
    // and closing it otherwise changes nothing here.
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
    // The fallback gives the popup an empty list when no notices are held, so it does not have to
    // deal with an absent one.
    zqx.ViewMgr.showUI('login_GongG_pop', null, 0, zqx.LoginMgr.noticeList || [])
  }
  didClickSend(): void {
    zqx.ViewMgr.showUI('redeem_gift_pop')
  }
  didClickSupport(): void {
    // The same property decides in `initWidget` whether the button is shown; the optional call
    // covers a host without it.
    host.support?.()
  }
  didClickDelete(): void {
    zqx.ViewMgr.showUI('common_delete_pop')
  }

  didClickBind(): void {
    // The global and settings names are renamed here because the shorthand in `JSON.stringify`
    // makes them the keys that the host receives: `platform`, `roleId`, `serverId` and `uid`.
    // Renaming a variable would change that message.
    const { Account: uid, ServId: serverId } = globals
    const { PLANTFORM: platform } = settings
    const { roleId } = zqx.DataMgr.getDataInst('Role').getRoleData()
    host.bindAccount?.(JSON.stringify({ platform, roleId, serverId, uid }), () => {
      // The host calls back in its own time, perhaps after the popup has been closed, so the view
      // must still be valid before its button is touched. Until then the button stays as it was.
      if (this.isValid) this.shown('ndBind', false)
    })
  }
}
