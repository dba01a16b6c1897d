import { Banner, Cost, Pop, pressable, Txt } from '../../core/kit'
import { usesLeft } from '../../mgrs/code_base/counts'
import { refuse } from '../../mgrs/code_base/say'
import type { Sent } from '../../mgrs/requests'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { affords } from '../common/afford'
import { turnLight } from '../item/turning_light'
import { view_base } from '../view_base'
import { boardOf, NORMAL, priceOfChoice } from './boards'
import { Die } from './die'

const BUTTONS = ['didClickOne', 'didClickTwo', 'didClickThree', 'didClickFour', 'didClickFive', 'didClickSix']
const NO_ROLLS = 1002566

export const layout = (
  <Pop title={['黄金骰子', 'Golden die', '황금 주사위']} gap={16}>
    <Banner wash="night" width={552} height={360} rays={false}>
      <node name="ndLight" />
      <grid columns={3} gap={24} width={432} centerX={0} centerY={0}>
        {BUTTONS.map((click, at) => (
          <node name={`btn${at + 1}`} width={128} height={132} use={pressable(click)}>
            <Die name={`die${at + 1}`} />
          </node>
        ))}
      </grid>
    </Banner>
    <row gap={16}>
      <Txt text={['选择要走的步数', 'Choose how far to walk', '이동할 칸 수를 고르세요']} />
      <Cost name="price" />
    </row>
  </Pop>
)

/** A roll with the number that the player likes. */
export class training_goldDice_sys extends view_base {
  private roll = { type: NORMAL, uid: 0 }
  private sent: Sent | undefined

  override initData({ type, uid }: { type: number; uid: number }): void {
    this.roll = { type, uid }
  }

  override initWidget(): void {
    turnLight(this.part('ndLight'))
    for (const at of BUTTONS.keys()) this.part(`die${at + 1}`, Die).show(at + 1, true)
    this.part('price', Cost).show(priceOfChoice(this.roll.type))
  }

  private choose(diceNum: number): void {
    const { type } = this.roll
    const hasRolls = usesLeft(boardOf(type).rolls) > 0
    if (type === NORMAL && !hasRolls) return refuse(NO_ROLLS)
    if (this.sent || (hasRolls && !affords(priceOfChoice(type)))) return
    this.sent = zqx.Net.request(Proto_MAP.Training.MsgTrainingDiceReq, { ...this.roll, diceNum })
    this.close()
  }

  override close(): void {
    zqx.NewStore.triggerDesignListener('training_update', { sent: this.sent })
    super.close()
  }

  didClickOne(): void {
    this.choose(1)
  }
  didClickTwo(): void {
    this.choose(2)
  }
  didClickThree(): void {
    this.choose(3)
  }
  didClickFour(): void {
    this.choose(4)
  }
  didClickFive(): void {
    this.choose(5)
  }
  didClickSix(): void {
    this.choose(6)
  }
}
