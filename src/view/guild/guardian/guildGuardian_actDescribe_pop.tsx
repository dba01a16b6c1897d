import { Banner, Btn, LongText, Pop } from '../../../core/kit'
import { GUILD_CAMP, hasGuild } from '../../../mgrs/code_base/guild'
import { tell, text } from '../../../mgrs/code_base/say'
import { Proto_MAP } from '../../../protocol'
import { Config } from '../../../tables'
import { zqx } from '../../../zqx'
import { view_base } from '../../view_base'
import { tinted } from '../guild_words'
import { guardianRow, Tint } from './guardian'

export const layout = (
  <Pop title={['公会守护者', 'Guild guardian', '길드 수호자']}>
    <Banner wash="stone" hero="stag" things={['pick', 'flag-0']} width={552} height={220} />
    <LongText name="txtRules" width={552} most={480} />
    <Btn text={['前往营地', 'To the camp', '야영지로']} as="wide" kind="gold" click="didClickEnter" />
  </Pop>
)

const [RULES, MOLES, WAKES, MEMBERS_ONLY] = [1003341, 1003350, 1002092, 1003342]

/** How many moles the guild has driven off, and whom that wakes. */
export class guildGuardian_actDescribe_pop extends view_base {
  override initWidget(): void {
    this.follow(this.draw)
    this.nowAndAt(() => zqx.Net.request(Proto_MAP.AllianceSweep.MsgGetSweepCountReq), 'newDay')
  }

  private draw(): void {
    const { getConfigRealStr, qualityColorId } = zqx.CodeBase
    const { sweepCount = 0 } = zqx.NewStore.getData('AllianceSweepData')
    const { cardid = [], condition = [] } = guardianRow() ?? {}
    const lines = [cardid].flat().map((id, at) => {
      const card = Config('card')?.[id]
      const name = tinted(qualityColorId(card?.quality ?? 1), getConfigRealStr(card, 'name'))
      return `${tinted(Tint.note, text(MOLES))}${sweepCount}/${condition[at] ?? 0}   ${text(WAKES)}${name}`
    })
    this.write('txtRules', text(RULES, lines.join('\n')))
  }

  didClickEnter(): void {
    if (!hasGuild()) return tell(MEMBERS_ONLY)
    this.close()
    zqx.ViewMgr.closeUI('adventure_entrance_sys')
    zqx.SceneMgr.enterScene(GUILD_CAMP)
  }
}
