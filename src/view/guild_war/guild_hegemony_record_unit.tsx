import { BaseComponent } from '../../core/component/base_component'
import { Btn, Piece, RoundBtn, Txt } from '../../core/kit'
import { askBattle } from '../../entity/ask_battle'
import { membersIn } from '../../mgrs/code_base/creatures'
import { text } from '../../mgrs/code_base/say'
import { type AlliFight, Proto_MAP } from '../../protocol'
import { textColor } from '../../skin/look'
import { zqx } from '../../zqx'
import { guild_hegemony_challenge_elves_unit, TeamRow } from './guild_hegemony_challenge_elves_unit'
import { askProfile, formationName, momentOf, POWER } from './war'

export const layout = (
  <Piece is="row" width={608} height={256}>
    <RoundBtn name="btnAttacker" icon="icon-friends" size={76} left={22} top={16} click="didClickHeadBtn" />
    <Txt name="txtName" as="rowTitle" left={116} top={14} width={316} height={36} overflow="shrink" />
    <Txt name="txtResult" as="label" left={116} top={50} width={316} height={30} overflow="shrink" />
    <Txt name="txtTime" as="note" role="note" left={116} top={80} />
    <Btn text={['回放', 'Replay', '다시 보기']} as="small" right={16} top={22} click="didClickBtn" />
    <Txt name="txtPower" as="label" left={26} top={114} />
    <Txt name="txtFormation" as="label" role="stressed" right={26} top={114} />
    <TeamRow centerX={0} bottom={20} />
  </Piece>
)

const [ATTACKER, WON, LOST, FIRST_CHALLENGE] = [1003687, 1003799, 1003800, 1003801]

/** An attack on a stronghold. */
export class guild_hegemony_record_unit extends BaseComponent {
  private attack!: AlliFight.StrongHoldDefenseData

  initData(_index: number, { cfg }: { cfg: AlliFight.StrongHoldDefenseData }): void {
    this.attack = cfg
    const { power = 0, form, formInfo } = cfg.battleData
    this.write('txtName', text(ATTACKER, cfg.challengerName))
    this.write('txtTime', momentOf(cfg.time))
    this.write('txtResult', text(cfg.success ? WON : LOST, text(FIRST_CHALLENGE + cfg.type - 1)))
    this.part('txtResult').color = textColor.onPage[cfg.success ? 'enough' : 'short']
    this.write('txtPower', text(POWER, power))
    this.write('txtFormation', `${formationName(form?.formId)} Lv.${formInfo[0] ?? 0}`)
    this.list('team', guild_hegemony_challenge_elves_unit).showItem(
      membersIn(cfg.battleData).map(({ id, cultureAttr }) => ({ id, lv: cultureAttr[0]?.value ?? 0 })),
    )
  }

  didClickBtn(): void {
    askBattle(() => zqx.Net.request(Proto_MAP.Battle.MsgWatchHistoryReq, { hisId: this.attack.hisId }))
  }

  didClickHeadBtn(): void {
    askProfile({ roleId: this.attack.roleId, isRobot: true })
  }
}
