import { BaseComponent } from '../../core/component/base_component'
import { Button } from '../../core/component/button'
import { Avatar, Btn, BtnFace, type BtnKind, Piece, painted, pressable, Txt } from '../../core/kit'
import { lang } from '../../global'
import { usesLeft } from '../../mgrs/code_base/counts'
import { oneLine } from '../../mgrs/code_base/players_words'
import { refuse, spoken, tellInRed, text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { Kind, type Person, refusalToApply } from './people'

const TEXT_LEFT = 124

export const layout = (
  <node width={648} height={132} use={[painted('row'), pressable('talk')]}>
    <Avatar name="avatar" size={96} left={14} centerY={3}>
      <Piece name="ndRed" is="dot" right={4} top={4} hidden />
    </Avatar>
    <row left={TEXT_LEFT} top={14} gap={12}>
      <Txt name="txtName" as="rowTitle" />
      <Txt name="txtVip" as="badge" role="stressed" />
    </row>
    <row left={TEXT_LEFT} top={54} gap={14}>
      <Txt name="txtLevel" as="note" role="note" />
      <Txt name="txtLogout" as="note" role="note" />
    </row>
    <Txt name="txtPower" as="note" role="note" left={TEXT_LEFT} bottom={20} />
    <node name="ndFriend" cover hidden>
      <Btn name="btnPoint" label="txtPoint" as="small" right={16} centerY={3} click="tapPoint">
        <Piece name="ndGift" is="dot" right={-6} top={-6} />
      </Btn>
    </node>
    <row name="ndApplication" right={12} centerY={3} gap={8} hidden>
      <Btn text={['拒绝', 'Decline', '거절']} as="small" kind="red" width={136} click="refuse" />
      <Btn text={['同意', 'Accept', '수락']} as="small" width={136} click="accept" />
    </row>
    <Btn name="btnApply" label="txtApply" as="small" right={16} centerY={3} click="apply" hidden />
  </node>
)

const LEVEL = 1001493
const VIP = 1001495
const POWER = 1001496
const APPLY = 1001482
const APPLIED = 1001483
const ONLINE = 1001497
const AWAY = 1001477
const NO_GIFTS = 1001500
const HAS_APPLIED = 1001957
const REFUSED = 1002782

const GIVE: Face = ['blue', 1001475]
/** The point button by `friendPoint`; without one a point can be given. */
const POINTS: Record<number, Face> = { 2: ['blue', 1001491], 3: ['grey', 1001492] }
type Face = [kind: BtnKind, text: number]

const GIFTS = 5
const HOUR = 3600
const DAY = 24 * HOUR
const MONTH = 30 * DAY

/** Gifts that the trainer can still make today. */
export const giftsLeft = () => usesLeft(GIFTS)

/** A player in one of the friends' lists. */
export class friend_list_unit extends BaseComponent {
  readonly wide = true
  private person: Person | undefined

  initData(_index: number, person: Person): void {
    this.person = person
    const { type = Kind.friend, applyRes } = person
    const avatar = this.part('avatar', Avatar)
    avatar.show(person)
    avatar.onTap(() => this.showProfile())
    this.write('txtName', oneLine(person.name))
    this.write('txtLevel', text(LEVEL, person.lv))
    this.write('txtVip', text(VIP, person.vip || 0))
    this.write('txtPower', text(POWER, person.power || 0))
    this.shown('ndRed', !!person.red)
    this.write('txtLogout', person.note)
    this.shown('ndFriend', type === Kind.friend)
    this.shown('ndApplication', type === Kind.application)
    this.shown('btnApply', type === Kind.recommendation)
    this.getComponent(Button)!.interactable = type === Kind.friend

    this.part('btnApply', BtnFace).show(applyRes ? 'grey' : 'blue', applyRes ? APPLIED : APPLY)
    if (type === Kind.friend) this.showFriend(person)
  }

  private showFriend({ lastlogout, friendPoint }: Person): void {
    this.write('txtLogout', lastlogout ? awaySince(lastlogout) : text(ONLINE))
    this.part('btnPoint', BtnFace).show(...(POINTS[friendPoint ?? 0] ?? GIVE))
    this.shown('ndGift', friendPoint === 2)
  }

  // Friends

  tapPoint(): void {
    const { roleId, friendPoint } = this.person!
    const { MsgGiveFriendPointReq, MsgGetFriendPointReq } = Proto_MAP.Friend
    if (!giftsLeft()) refuse(NO_GIFTS)
    else if (friendPoint === 1) zqx.Net.request(MsgGiveFriendPointReq, { roleId })
    else if (friendPoint === 2) zqx.Net.request(MsgGetFriendPointReq, { roleId })
  }

  talk(): void {
    const { person } = this
    if (!person || person.type) return
    const { roleId } = person
    zqx.DataMgr.getDataInst('Chat').readPrivateChat(roleId)
    person.red = false
    this.shown('ndRed', false)
    zqx.ViewMgr.showUI('friend_talk_sys', null, 0, { roleId })
  }

  showProfile(): void {
    if (this.person) zqx.CodeBase.reqRoleInfo(this.person.roleId)
  }

  // Those who want to be friends, and those who could be

  accept(): void {
    zqx.Net.request(Proto_MAP.Friend.MsgAddFriendReq, { roleId: this.person!.roleId, onekey: 0 })
  }

  refuse(): void {
    tellInRed(REFUSED)
    zqx.Net.request(Proto_MAP.Friend.MsgRemoveApplyReq, { roleId: this.person!.roleId, onekey: 0 })
  }

  apply(): void {
    const { roleId, applyRes } = this.person!
    const refusal = refusalToApply(roleId, HAS_APPLIED)
    if (applyRes && (!refusal || refusal === HAS_APPLIED)) return
    if (refusal) refuse(refusal)
    else zqx.Net.request(Proto_MAP.Friend.MsgAddApplyReq, { roleId: [roleId] })
  }
}

/** In a date the word for a month may be a mere stroke. */
const MONTHS = ['个月', 'mo', '개월'] as const

function awaySince(logout: number): string {
  const seconds = Math.max(1, zqx.CodeBase.getServTime() - logout)
  const [unit, word] =
    seconds < HOUR
      ? [60, lang.Minute]
      : seconds < DAY
        ? [HOUR, lang.HOUR]
        : seconds < MONTH
          ? [DAY, lang.Day]
          : [MONTH, spoken(MONTHS)]
  return text(AWAY, Math.floor(seconds / unit), word.trim())
}
