import { Label } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { SpriteList } from '../../core/component/sprite_list'
import { CellFrame, CostBtn, Piece, Txt } from '../../core/kit'
import { DIAMONDS } from '../../global'
import { text } from '../../mgrs/code_base/say'
import type { Compensate } from '../../protocol'
import { configList, configRow } from '../../tables/config_value'
import { zqx } from '../../zqx'
import { offerMore } from '../common/afford'

export const layout = (
  <Piece is="row" width={688} height={156}>
    <CellFrame name="frame" left={24} centerY={3}>
      <Piece name="spExp" is="cur-exp" width={80} height={80} y={3} />
    </CellFrame>
    <Txt name="txtName" as="rowTitle" left={146} top={34} />
    <Txt name="txtExp" as="number" size={36} left={146} top={72} />
    <CostBtn name="btnGet" text={1001664} width={280} right={20} centerY={0} />
  </Piece>
)

export interface ExpOffer extends Compensate.ExpTier {
  take(pos: number): void
}

const [PRICES, NAMES] = [10267, 10268]
const [FREE_NAME, PAID_NAME] = [1002950, 1003457]
const FREE = 1

/** One tier of the experience that is owed. */
export class compensation_reward_unit extends BaseComponent {
  readonly wide = true

  initData(_index: number, { pos, exp, take }: ExpOffer): void {
    const { getConfigRealStr, formatNumToBig, getColorCfg } = zqx.CodeBase
    const name = getConfigRealStr(configRow(NAMES), 'content').split('|')[pos - 1] ?? ''
    const price = pos === FREE ? 0 : Number(configList(PRICES)[pos - 1])
    this.part('frame', SpriteList).index = pos + 1
    this.part('spExp').setScale(0.6 + pos / 10)
    this.write('txtName', pos === FREE ? text(FREE_NAME) : text(PAID_NAME, name))
    this.write('txtExp', `+${formatNumToBig(exp)}`)
    getColorCfg(this.part('txtExp', Label), pos)
    const button = this.part('btnGet', CostBtn)
    button.face.show(pos === FREE ? 'gold' : 'blue')
    button.show({ id: DIAMONDS, count: price }, () => take(pos), offerMore)
  }
}
