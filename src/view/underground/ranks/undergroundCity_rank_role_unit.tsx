import { PodiumStep, type RankPlace } from '../../../core/kit'
import { text } from '../../../mgrs/code_base/say'
import { zqx } from '../../../zqx'

const POWER = 1002608

export const layout = PodiumStep.layout({ foot: true })

/** One of the three who are deepest down, with server, VIP level and power. */
export class undergroundCity_rank_role_unit extends PodiumStep {
  override initData(step: number, entry: RankPlace | undefined): void {
    super.initData(step, entry && { ...entry, label: entry.note })
    this.write('foot', entry && text(POWER, zqx.CodeBase.formatNumToBig(entry.who?.power ?? 0)))
  }
}
