import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { getRewardPath } from '../../core/component/picture_paths'
import { type Caption, Panel, Rewards, Txt, type Wash, type Words, worded } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { Config } from '../../tables'
import { CardArt } from './card_art'
import { CardBtn } from './card_btn'
import { CardColumn } from './card_column'
import { DAILY, figuresOf, productOf, rowsOfCard, type WelfareCard } from './cards'

const [GAIN, DAYS] = [1003042, 1003045]
const IN_ALL: Words = ['共得 ${str0}', '${str0} diamonds in all', '총 ${str0}']

/** What the week card or the month card brings, and its button. */
export class TimedCard extends BaseComponent {
  static layout(props: NodeProps & { wash: Wash; title: Caption }): NodeRecord {
    return (
      <CardColumn {...props}>
        <row top={6} centerX={0} gap={6}>
          <sprite name="spGain" width={40} height={40} />
          <Txt name="txtGain" as="rowTitle" role="stressed" />
        </row>
        <Txt name="txtTotal" as="label" role="note" top={50} />
        <Panel is="inset" width={306} top={88} centerX={0} gap={6} padding={{ top: 10, bottom: 14 }}>
          <Txt name="txtDays" as="label" />
          <Rewards name="daily" size={88} most={284} />
        </Panel>
        <CardBtn name="button" bottom={20} />
      </CardColumn>
    )
  }

  readonly button = this.part('button', CardBtn)

  show(card: WelfareCard, gold = true): void {
    const product = productOf(card)
    const [item, count] = Config('recharge')?.[product]?.diamonds?.split('|')[0]?.split(':') ?? []
    const { total } = figuresOf(card) ?? {}
    const [daily] = rowsOfCard(card, DAILY)
    this.part('art', CardArt).show(product)
    this.picture('spGain', item && getRewardPath(item))
    this.write('txtGain', count && text(GAIN, count))
    this.write('txtTotal', total ? worded(IN_ALL, total) : '')
    this.write('txtDays', daily && text(DAYS, daily.cond[4]))
    this.part('daily', Rewards).show(daily?.reward)
    this.button.show(card, { gold })
  }
}
