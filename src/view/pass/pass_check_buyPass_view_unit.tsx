import { BaseComponent } from '../../core/component/base_component'
import { Pending } from '../../core/component/pending'
import { amountsOf, Banner, Btn, BtnFace, Gauge, Txt, type Words } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { rechargeFor } from '../common/open_ways'
import { Gains, type Purchase } from './purchase'
import { Kind, PASS, passRows } from './season'
import { premiumAhead } from './track'

export const layout = (
  <column width={552} gap={14}>
    <Banner wash="light" hero="crown-6" title={['高级', 'Premium', '프리미엄']} width={552} height={168} />
    <Txt
      text={['高级奖励精选', 'Highlights of the premium track', '프리미엄 대표 보상']}
      as="label"
      role="note"
    />
    <Gains name="showcase" />
    <Txt
      name="txtAhead"
      text={['后续等级还可获得', 'Waiting in the levels ahead', '앞으로 받을 보상']}
      as="label"
      role="note"
    />
    <Gains name="ahead" />
    <Txt name="txtPaid" as="label" />
    <Gauge name="paid" width={400} />
    <Btn name="btnActivate" label="txtActivate" kind="gold" width={300} click="didClickActivate" />
  </column>
)

const TOP_UP = 1001663
const ACTIVATE: Words = ['激活', 'Activate', '활성화']

/** Activates the premium pass, once enough was topped up. */
export class pass_check_buyPass_view_unit extends BaseComponent {
  private readonly activating = new Pending(this)
  private earned: boolean | undefined

  initData(_index: number, { pay, rwdList }: Purchase): void {
    const [price] = passRows(Kind.price)
    if (!price) return
    const need = Number(price.cond[1])
    const ahead = premiumAhead(rwdList)
    this.earned = pay >= need
    this.part('showcase', Gains).show(amountsOf(price.reward))
    this.part('ahead', Gains).show(ahead)
    for (const part of ['txtAhead', 'ahead']) this.shown(part, ahead.length > 0)
    this.write('txtPaid', text(1002860, `${pay} / ${need}`))
    this.part('paid', Gauge).show(pay, need, '')
    this.part('btnActivate', BtnFace).show('gold', this.earned ? ACTIVATE : TOP_UP)
  }

  didClickActivate(): void {
    if (this.earned) this.activating.ask(Proto_MAP.Activity.MsgActPassCardActCardReq)
    else if (this.earned === false) rechargeFor(PASS)
  }
}
