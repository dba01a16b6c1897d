import { ProgressBar } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Pending } from '../../core/component/pending'
import { Bar, CostBtn, factsOf, Kinds, Landscape, Plinth, painted, Stars, Txt } from '../../core/kit'
import { creatureOf } from '../../mgrs/code_base/creatures'
import { text } from '../../mgrs/code_base/say'
import { Proto_MAP, type Training } from '../../protocol'
import { nameColor } from '../../skin/look'
import { zqx } from '../../zqx'
import { affords } from '../common/afford'
import { letGo, priceOfTreatment } from './boards'

export const layout = (
  <node width={608} height={196} use={painted('row')}>
    <Landscape width={172} left={8} top={8} bottom={10}>
      <Plinth name="plinth" size={140} y={-42} />
      <Txt name="txtBed" as="badge" dark left={16} top={10} />
    </Landscape>
    <row left={192} top={14} gap={8}>
      <Kinds name="kinds" size={36} />
      <Txt name="txtName" as="rowTitle" />
      <Txt name="txtLevel" as="note" role="note" />
    </row>
    <Stars name="stars" left={192} top={72} size={28} />
    <Bar name="bar" is="bar-red" left={192} right={18} bottom={22}>
      <Txt name="txtTime" as="barNumber" dark y={1} />
    </Bar>
    <CostBtn name="btnTreat" as="small" width={220} right={16} top={62} text={['治疗', 'Treat', '치료']} />
  </node>
)

const [BED, LEVEL, HEALS_IN] = [1002559, 1001493, 1002560]

/** An injured creature while it heals. When its time is up, it asks to be let go. */
export class training_treat_unit extends BaseComponent {
  private readonly treating = new Pending(this)
  private injury: Training.Injured | undefined

  override initWidget(): void {
    this.schedule(() => this.tick(), 0.5)
  }

  initData(index: number, injury: Training.Injured): void {
    this.injury = injury
    const creature = creatureOf(injury.uid)
    const facts = factsOf(creature)
    const treat = () => this.didClickTreat()
    this.write('txtBed', text(BED, index + 1))
    this.write('txtName', facts?.name)
    this.part('txtName').color = nameColor('onPage', facts?.card.quality)
    this.write('txtLevel', facts && text(LEVEL, facts.level))
    this.part('plinth', Plinth).show(creature)
    this.part('kinds', Kinds).show(facts?.card.attribute)
    this.part('stars', Stars).show(facts?.stars ?? 0)
    this.part('btnTreat', CostBtn).show(priceOfTreatment(), treat, treat)
    this.drawTime(injury)
  }

  private drawTime({ recover, delay }: Training.Injured): void {
    const left = zqx.CodeBase.getCountDownByTimeStamp(recover)
    this.part('bar', ProgressBar).progress = Math.min(1, left / delay || 0)
    this.write('txtTime', left ? text(HEALS_IN) + zqx.CodeBase.getStringBySecond(left) : '')
  }

  private tick(): void {
    if (!this.injury) return
    this.drawTime(this.injury)
    letGo(this.injury)
  }

  didClickTreat(): void {
    if (this.injury && affords(priceOfTreatment()))
      this.treating.ask(Proto_MAP.Training.MsgTrainingTreatReq, { uidList: [this.injury.uid] })
  }
}
