import { Pending } from '../../core/component/pending'
import { type Goods, type RewardLine, RewardRow, RewardRowCell } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'

export const layout = <RewardRow />

const [GOAL, NOT_YET, CLAIM] = [1003791, 1002099, 1002100]

interface Box {
  challenge: number
  reward: Goods
  pos: number
  status: number
}

/** A box for so many challenges. */
export class guild_hegemony_treasureBox_unit extends RewardRowCell<Box> {
  private readonly claiming = new Pending(this)

  protected lineOf({ challenge, reward, pos, status }: Box): RewardLine {
    const claim = () => this.didClickBtn(pos)
    return { title: text(GOAL, challenge), rewards: reward, status, texts: [NOT_YET, CLAIM], claim }
  }

  didClickBtn(pos: number): void {
    this.claiming.ask(Proto_MAP.AlliFight.MsgGetAlliFightCountRwdReq, { pos })
  }
}
