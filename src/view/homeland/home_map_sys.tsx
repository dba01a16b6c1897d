import { Pending } from '../../core/component/pending'
import { Btn } from '../../core/kit'
import { buildings, storedIn } from '../../mgrs/code_base/homeland'
import { tell } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { Collect } from '../../rules/homeland'
import { zqx } from '../../zqx'
import { askForHouse, COINS, DIAMONDS } from '../breeding'
import { common_universal_currency_unit } from '../item/common_universal_currency_unit'
import { HeadUp, HeadUpLayout } from './head_up'

export const layout = (
  <HeadUpLayout title={['家园', 'Homeland', '마이홈']}>
    <Btn
      text={['一键收取', 'Collect all', '모두 수령']}
      kind="gold"
      left={16}
      bottom={232}
      click="didClickOneGet"
    />
  </HeadUpLayout>
)

const PURSES = [COINS, DIAMONDS, { id: 7028, itemOpen: true }, { id: 7029, itemOpen: true }]
const NOTHING_STORED = 1003521

/** Lies over the map of the homeland. */
export class home_map_sys extends HeadUp {
  private readonly collecting = new Pending(this).untilDiffers(buildings)

  override initWidget(): void {
    this.list('svPurses', common_universal_currency_unit).showItem(PURSES)
    askForHouse()
    // The update doesn't say what has changed.
    this.addStateLister(() => zqx.Net.request(Proto_MAP.HomeBuild.MsgHomelandInfoReq), 'MsgHomeBuildUpdate')
  }

  didClickOneGet(): void {
    if (!buildings().some(storedIn)) return tell(NOTHING_STORED)
    this.collecting.ask(Proto_MAP.HomeBuild.MsgGetResourceReq, { type: Collect.all, index: 1 })
  }
}
