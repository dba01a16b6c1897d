import { CostBtn, List, Pop, Txt } from '../../core/kit'
import { tell, text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { affords } from '../common/afford'
import { view_base } from '../view_base'
import { injuries, priceOfTreatment } from './boards'
import { training_treat_unit } from './training_treat_unit'

export const layout = (
  <Pop title={['治疗室', 'Sick bay', '치료실']} width={688} gap={16}>
    <Txt name="txtCount" as="label" role="note" />
    <List
      name="patients"
      cell="training_treat_unit"
      width={608}
      height={600}
      gap={8}
      empty={['大家都很健康', 'Everybody is fit and well', '모두 건강합니다']}
      ending={['休息一会儿就会好的', 'A little rest works wonders', '조금 쉬면 나아요']}
      emptyIcon="stat-health"
    />
    <CostBtn name="btnAll" as="wide" kind="gold" text={['全部治疗', 'Treat all', '모두 치료']} />
  </Pop>
)

const [INJURED_COUNT, NOBODY_INJURED] = [1002562, 1002564]

/** The injured creatures, and their treatment. */
export class training_treat_pop extends view_base {
  override initWidget(): void {
    this.follow(this.draw)
  }

  private draw(): void {
    const { length } = injuries()
    const treat = () => this.didClickTreat()
    this.write('txtCount', text(INJURED_COUNT, length))
    this.list('patients', training_treat_unit).showItem(injuries())
    const button = this.part('btnAll', CostBtn)
    button.show(priceOfTreatment(length), treat, treat)
    button.showPrice(length > 0)
    button.face.show(length ? 'gold' : 'grey')
  }

  didClickTreat(): void {
    const uidList = injuries().map(({ uid }) => uid)
    if (!uidList.length) return tell(NOBODY_INJURED)
    if (!affords(priceOfTreatment(uidList.length))) return
    zqx.Net.request(Proto_MAP.Training.MsgTrainingTreatReq, { uidList })
    this.close()
  }
}
