import { List, Piece, Pop, RoundBtn, Txt } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { type AlliFight, Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import {
  guild_hegemony_challenge_elves_unit,
  TeamRow,
  teamCells,
} from './guild_hegemony_challenge_elves_unit'
import { guild_hegemony_record_unit } from './guild_hegemony_record_unit'
import { askProfile, POWER } from './war'

export const layout = (
  <Pop title={['防守记录', 'Defence records', '방어 기록']} width={688} gap={14}>
    <Piece is="inset" width={608} height={208}>
      <RoundBtn name="btnDefender" icon="icon-friends" size={76} left={22} top={16} click="didClickHeadBtn" />
      <Txt name="txtPower" as="rowTitle" left={116} top={22} />
      <Txt name="txtFormation" as="label" left={116} top={60} />
      <TeamRow centerX={0} bottom={16} />
    </Piece>
    <List
      name="records"
      cell="guild_hegemony_record_unit"
      gap={8}
      width={608}
      height={600}
      ending={['守军严阵以待', 'The defenders await the next attack', '수비대가 다음 공격을 기다려요']}
      empty={['还没有人进攻过这里', 'Nobody has attacked here yet', '아직 아무도 공격하지 않았습니다']}
      emptyIcon="icon-battle"
    />
  </Pop>
)

interface Defence {
  pos: number
  /** 1 for a stronghold of the player's guild, 2 for the opponent's. */
  isOwn: number
  elvesList: AlliFight.CardData[]
  /** The name of the formation. */
  bz: string
  roleId: number
  isRobot: boolean
}

/** Who has attacked a stronghold, and how it went. */
export class guild_hegemony_record_sys extends view_base {
  private defence!: Defence

  override initData(defence: Defence): void {
    this.defence = defence
  }

  override initWidget(): void {
    const { pos, isOwn, elvesList, bz } = this.defence
    this.list('team', guild_hegemony_challenge_elves_unit).showItem(teamCells(elvesList))
    this.write('txtFormation', bz)
    this.addStateLister(({ power, defenseDetails }) => {
      this.write('txtPower', text(POWER, power))
      this.list('records', guild_hegemony_record_unit).showItem(defenseDetails.map((cfg) => ({ cfg })))
    }, 'MsgStrongHoldDefenseDataRsp')
    zqx.Net.request(Proto_MAP.AlliFight.MsgStrongHoldDefenseDataReq, { weOrEnemy: isOwn, pos })
  }

  didClickHeadBtn(): void {
    askProfile(this.defence)
  }
}
