import { growth, Pending } from '../../core/component/pending'
import { Btn, CostBtn, Gauge, painted, QUICK, StatGrid, Txt } from '../../core/kit'
import { roleData } from '../../mgrs/code_base/role'
import { spoken, tell, text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { EXPERIENCE } from '../../rules/refunds'
import { zqx } from '../../zqx'
import { type Creature, expBetween, getAllPropValue, getSpiritAllInfo } from './spirit_model'
import { SpiritPanel } from './spirit_panel'

export const layout = (
  <node cover>
    <node left={0} right={0} top={0} height={124} use={painted('inset')}>
      <Txt name="txtLevel" as="number" left={22} top={16} />
      <Txt name="txtPool" as="label" right={22} top={20} />
      <Gauge name="exp" left={22} right={22} top={68} />
    </node>
    <StatGrid name="stats" left={0} right={0} top={136} />
    <row centerX={0} bottom={4} gap={28}>
      <CostBtn
        name="btnLeap"
        pays={false}
        clickDelay={QUICK}
        text={['升10级', '+10 levels', '+10 레벨']}
        width={324}
      />
      <Btn kind="gold" text={['升1级', '+1 level', '+1 레벨']} click={['upgrade', '1']} clickDelay={QUICK} />
    </row>
  </node>
)

const LEAP = 10
const LEVEL = 1001233
const POOL_TOO_LOW = 1001457
const ABOVE_TRAINER = 1001458

/** Raises a creature's level from the trainer's pool of experience. */
export class spirit_upgrade_sys extends SpiritPanel {
  private readonly raising = new Pending(this).untilDiffers(growth)

  protected draw(creature: Creature): void {
    const { level, stats } = getSpiritAllInfo(creature)
    const next = level.value + 1
    const pool = roleData().cardexp ?? 0
    this.write('txtLevel', text(LEVEL) + level.value)
    this.write(
      'txtPool',
      `${spoken(['经验池', 'EXP pool', '경험치 풀'])} ${zqx.CodeBase.formatNumToBig(pool, 1)}`,
    )
    this.part('exp', Gauge).show(pool, expBetween(level.value, next))
    const leap = () => this.upgrade(undefined, `${LEAP}`)
    const price = { id: EXPERIENCE, count: expBetween(level.value, level.value + LEAP) }
    this.part('btnLeap', CostBtn).show(price, leap, leap)
    this.part('stats', StatGrid).show(stats, ({ type, value }) => ({
      gain: getAllPropValue(creature, next, type) - value,
    }))
  }

  upgrade(_event: unknown, levels: string): void {
    const { creature } = this
    if (!creature) return
    const { value, exp } = getSpiritAllInfo(creature).level
    const { lv: roleLevel = 0, cardexp = 0 } = roleData()
    const lv = Number(levels)
    if (value + lv > roleLevel) tell(ABOVE_TRAINER)
    else if (expBetween(value, value + lv) > cardexp + exp) tell(POOL_TOO_LOW)
    else this.raising.ask(Proto_MAP.Card.MsgCardUpLvReq, { uid: creature.uid, lv })
  }
}
