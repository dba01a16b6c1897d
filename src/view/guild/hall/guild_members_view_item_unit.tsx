import { ChoiceCell } from '../../../core/component/choice'
import { Avatar, Piece, pressable, Txt } from '../../../core/kit'
import { Position } from '../../../mgrs/code_base/guild'
import { text } from '../../../mgrs/code_base/say'
import { textColor } from '../../../skin/look'
import { zqx } from '../../../zqx'
import { type Member, positionName, powerText } from '../guild_facts'
import { PAGE } from './hall_page'

declare module '../../../newStore' {
  interface DesignEvents {
    /** A member was chosen in the guild's hall. */
    guild_menbers_btn_item: { index: number; cfg: Member }
  }
}

const LINE = { height: 32, valign: 'center', overflow: 'shrink' } as const
const LEFT = { ...LINE, left: 114, width: 280 } as const
const RIGHT = { ...LINE, right: 22, width: 190, align: 'right' } as const

export const layout = (
  <node width={PAGE.width} height={128} use={pressable('clickBtn')}>
    <Piece name="ndNormal" is="row" cover />
    <Piece name="ndSelect" is="row-on" cover hidden />
    <Avatar name="avatar" left={14} centerY={3} />
    <Txt name="txtName" as="rowTitle" {...LEFT} top={14} height={36} />
    <Txt name="txtLevel" as="note" role="note" {...LEFT} top={50} />
    <Txt name="txtPower" as="note" role="note" {...LEFT} top={78} />
    <Txt name="txtPosition" as="label" {...RIGHT} top={16} />
    <Txt name="txtMerit" as="note" role="note" {...RIGHT} top={50} />
    <Txt name="txtSeen" as="note" {...RIGHT} top={78} />
  </node>
)

const [MERIT, ONLINE, HOURS_AWAY, DAYS_AWAY, MINUTES] = [1002746, 1001497, 1002747, 1002748, 1002083]
const [MINUTE, HOUR, DAY] = [60, 3600, 86400]

function lastSeen(logout: number): string {
  if (!logout) return text(ONLINE)
  const away = Math.max(0, zqx.CodeBase.getServTime() - logout)
  if (away >= DAY) return text(DAYS_AWAY, Math.floor(away / DAY))
  if (away >= HOUR) return text(HOURS_AWAY, Math.floor(away / HOUR))
  return `${text(HOURS_AWAY).split('${str0}')[0]}${Math.floor(away / MINUTE)}${text(MINUTES)}`
}

/** A member of the guild. */
export class guild_members_view_item_unit extends ChoiceCell<Member> {
  protected draw({ name, head, lv, power, pos, totalpay, lastlogout }: Member): void {
    this.part('avatar', Avatar).show({ head })
    this.write('txtName', name)
    this.write('txtLevel', `Lv.${lv}`)
    this.write('txtPower', powerText(power))
    this.write('txtPosition', positionName(pos))
    this.part('txtPosition').color = textColor.onPage[pos < Position.member ? 'stressed' : 'normal']
    this.write('txtMerit', text(MERIT) + totalpay)
    this.write('txtSeen', lastSeen(lastlogout))
    this.part('txtSeen').color = textColor.onPage[lastlogout ? 'note' : 'enough']
  }

  clickBtn(): void {
    this.didClick()
  }
}
