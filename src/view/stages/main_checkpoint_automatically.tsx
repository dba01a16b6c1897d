import { Pending } from '../../core/component/pending'
import { Banner, Btn, type Caption, CostBtn, CountLine, costsOf, Panel, Pop, Txt } from '../../core/kit'
import { DIAMONDS } from '../../global'
import { usesLeft } from '../../mgrs/code_base/counts'
import { refuse } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { configList } from '../../tables/config_value'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'

const Explained = ({ text }: { text: Caption }) => (
  <Txt text={text} as="label" width={510} align="center" overflow="resizeHeight" />
)

export const layout = (
  <Pop title={['自动挑战', 'Auto battle', '자동 도전']} gap={16}>
    <Banner
      wash="leaf"
      hero="hare"
      things={['flag', 'boots']}
      title={['一路向前', 'Onward!', '앞으로!']}
      width={560}
      height={200}
    />
    <Panel is="inset" width={560} gap={12} padding={18}>
      <Explained
        text={[
          '队伍会一关接一关地战斗，直到战败为止。',
          'Fight stage after stage until you lose.',
          '패배할 때까지 스테이지에 연달아 도전합니다.',
        ]}
      />
      <Btn text={['开始自动', 'Start auto', '자동 시작']} kind="gold" width={300} click="didClickAuto" />
    </Panel>
    <Panel is="inset" width={560} gap={12} padding={18}>
      <Explained
        text={[
          '持有月卡和终身卡，\n可立即通过队伍能战胜的关卡。',
          'With the monthly card and the lifetime card, instantly clear every stage your team can beat.',
          '월간 카드와 평생 카드가 있으면\n이길 수 있는 스테이지를 즉시 클리어합니다.',
        ]}
      />
      <CountLine name="count" total />
      <CostBtn name="btnQuick" text={['快速通关', 'Quick clear', '빠른 클리어']} width={360} />
    </Panel>
  </Pop>
)

const QUICK_CLEARS = 6
const PRICE = 16
const CARDS_NEEDED = 10307
const FOR_EVER = -1

const NEEDS_CARDS = 1002525
const NEEDS_LIFELONG_CARD = 1002526
const TOO_DEAR = 1001469
const NONE_LEFT = 1002237

/** Switches the automatic challenge on, or clears stages without a fight. */
export class main_checkpoint_automatically extends view_base {
  private readonly button = this.part('btnQuick', CostBtn)
  private readonly count = this.part('count', CountLine)
  private readonly clearing = new Pending(this).untilDiffers(() => usesLeft(QUICK_CLEARS))

  override initWidget(): void {
    const cost = costsOf(PRICE)
    const clear = () => this.didClickQuick()
    this.button.show(
      cost.find(({ id }) => id === DIAMONDS),
      clear,
      clear,
    )
    this.count.show(QUICK_CLEARS)
    zqx.Net.request(Proto_MAP.Activity.MsgActWealCardDataReq, {})
  }

  didClickAuto(): void {
    zqx.NewStore.triggerDesignListener('openAutomatic', true)
    this.close()
  }

  private didClickQuick(): void {
    const products = configList(CARDS_NEEDED).map(Number)
    const needed = Object.values(Config('welfarecard') ?? {}).filter((row) =>
      products.includes(row.rechargeId),
    )
    const now = zqx.CodeBase.getServTime()
    const { list: cards = [] } = zqx.NewStore.getData('ActWealCardData')
    const held = cards.filter(
      ({ id, endTime }) => needed.some((row) => row.id === id) && (endTime === FOR_EVER || endTime > now),
    )
    if (held.length < needed.length)
      return refuse(held.some(({ endTime }) => endTime !== FOR_EVER) ? NEEDS_LIFELONG_CARD : NEEDS_CARDS)
    if (this.button.cost.check(TOO_DEAR) && this.count.check(NONE_LEFT))
      this.clearing.ask(Proto_MAP.MainPass.MsgQuickPassReq, {})
  }
}
