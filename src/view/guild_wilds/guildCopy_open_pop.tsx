import { Pending } from '../../core/component/pending'
import { Btn, Pop, Rich, Showcase } from '../../core/kit'
import { leadsGuild, ownGuild } from '../../mgrs/code_base/guild'
import { roleData } from '../../mgrs/code_base/role'
import { tell, text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { configNumber } from '../../tables/config_value'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { AreaSign } from './area_sign'
import { areaName, stateOf, Way, wilds } from './wilds'

const QUESTION = 1003257
const [NO_RIGHT, TOO_IDLE, ONE_IS_OPEN, NOT_NOW] = [1003258, 1003259, 1003260, 1003394]
const [LEAST_ACTIVITY, OPENING_HOURS] = [10338, 12]

export const layout = (
  <Pop>
    <Showcase>
      <AreaSign name="sign" />
    </Showcase>
    <Rich name="txtQuestion" width={552} align="center" />
    <Btn text={['开启区域', 'Open area', '구역 개방']} as="wide" kind="gold" click="didClickOpen" />
  </Pop>
)

/** Asks who leads the guild whether an area is to be opened. */
export class guildCopy_open_pop extends view_base {
  private readonly opening = new Pending(this)
  private areaId = 0
  /** The guild's record in the store is of today. */
  private informed = false

  override initData({ id }: { id: number }): void {
    this.areaId = id
  }

  override initWidget(): void {
    const area = Config('alliancearea')?.[this.areaId]
    this.write('txtTitle', areaName(area))
    this.write('txtQuestion', text(QUESTION))
    if (area) this.part('sign', AreaSign).show(area)
    this.addStateLister(() => {
      this.informed = true
    }, 'MsgAllianceListRsp')
    // Data come when a deputy was quicker, perhaps with another area, or when the answer was lost.
    for (const name of ['MsgAlliAreaOpenRsp', 'MsgAlliAreaDataRsp'] as const)
      this.addStateLister(() => area && stateOf(area) === 'open' && this.enter(), name)
    zqx.Net.request(Proto_MAP.Alliance.MsgAllianceListReq, { roleId: roleData().roleId ?? 0 })
  }

  didClickOpen(): void {
    const guild = this.informed && ownGuild()
    if (!guild) return
    if (!leadsGuild()) tell(NO_RIGHT)
    else if (configNumber(LEAST_ACTIVITY) > guild.active) tell(TOO_IDLE)
    else if (wilds().list?.length) tell(ONE_IS_OPEN)
    else if (!zqx.CodeBase.getActOpenData(OPENING_HOURS)) tell(NOT_NOW)
    else this.opening.ask(Proto_MAP.AlliArea.MsgAlliAreaOpenReq, { areaId: this.areaId })
  }

  private enter(): void {
    this.close()
    zqx.CodeBase.openDesignatedUI(Way.area, { id: this.areaId })
  }
}
