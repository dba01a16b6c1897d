import { Button } from '../../core/component/button'
import { growth, Pending } from '../../core/component/pending'
import { Btn, Check, Cost, Gauge, ItemCell, levelText, painted, StatGrid, Txt } from '../../core/kit'
import { heldOf, itemName } from '../../mgrs/code_base/items'
import { getMallDiamond } from '../../mgrs/code_base/rewards'
import { spoken, tell } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { Growth } from '../../rules/growth'
import { Config } from '../../tables'
import { configList, configNumber } from '../../tables/config_value'
import { common_itemicon_unit } from '../item/common_itemicon_unit'
import { type Creature, getCultureByType, getPropArr } from './spirit_model'
import { SpiritPanel } from './spirit_panel'

const DAMAGE = 12
const ATTRIBUTES = [7, 8, 9, DAMAGE]

export const layout = (
  <node cover>
    <node left={0} right={0} top={0} height={72} use={painted('inset')}>
      <Txt name="txtLevel" as="number" left={22} centerY={0} />
      <Gauge name="exp" left={130} right={22} centerY={0} />
    </node>
    <StatGrid name="bonuses" left={0} right={0} top={82}>
      {ATTRIBUTES.map(() => (
        <prefab is="spirit_intimacy_unit" />
      ))}
    </StatGrid>
    <ItemCell name="apple" left={4} top={218} />
    <Txt name="txtApple" as="label" left={122} top={232} />
    <Txt name="txtEffect" as="note" role="note" left={122} top={270} />
    <Cost name="coins" right={8} top={246} />
    <Check name="fillUp" left={4} bottom={16} text={['钻石补足', 'Buy what’s short', '다이아로 채우기']} />
    <Cost name="diamonds" bare="page" left={280} bottom={26} />
    <Btn
      name="btnUpgrade"
      kind="gold"
      width={220}
      text={['提升', 'Level up', '올리기']}
      right={4}
      bottom={4}
      click="upgrade"
    />
  </node>
)

const [DIAMONDS, COINS, APPLE] = [1, 2, 7019]
const BONUSES = 10191
const DIAMONDS_PER_APPLE = 10197

const SHORT = ['材料不足', 'You don’t have enough for that', '재료가 부족합니다'] as const

/** What the next level of intimacy takes, and the diamonds for what is missing of it. */
function planOf(creature: Creature) {
  const { value: level, exp } = getCultureByType(creature, Growth.INTIMACY)
  const { qmexp: goal = 0, qmcoin } = Config('cardlevel')?.[level] ?? {}
  const perApple = Config('item')?.[APPLE]?.effectvalue?.[0] || 1
  const coins = qmcoin?.Coin ?? 0
  const missingApples = Math.max(0, Math.ceil((goal - exp) / perApple) - heldOf(APPLE))
  const missingCoins = Math.max(0, coins - heldOf(COINS))
  const pack = getMallDiamond(COINS)
  const forCoins = pack ? Math.ceil(missingCoins / pack.count) * (pack.cost ?? 0) : 0
  const diamonds = forCoins + missingApples * configNumber(DIAMONDS_PER_APPLE)
  return { level, exp, goal, perApple, coins, diamonds, suffice: !missingApples && !missingCoins }
}

/** Buys a creature one level of intimacy at a time. */
export class spirit_intimacy_sys extends SpiritPanel {
  private readonly raising = new Pending(this).untilDiffers(growth)
  private fillUp = false

  protected draw(creature: Creature): void {
    const { level, exp, goal, perApple, coins, diamonds } = planOf(creature)
    this.write('txtLevel', levelText(level))
    this.part('exp', Gauge).show(exp, goal)
    this.part('bonuses', StatGrid).show(
      ATTRIBUTES.map((type, at) => {
        const { value } = getPropArr(type, creature)
        const gain = Number(configList(BONUSES)[at]) || 0
        return type === DAMAGE
          ? { type, value: `${value / 100}%`, gain: `+${gain / 100}%` }
          : { type, value, gain }
      }),
    )
    this.part('apple', common_itemicon_unit).setData({ id: APPLE, count: heldOf(APPLE) })
    this.write('txtApple', itemName(APPLE))
    this.write('txtEffect', `${spoken(['亲密度', 'Friendship', '친밀도'])} +${perApple}`)
    this.part('coins', Cost).show({ id: COINS, count: coins })
    this.part('diamonds', Cost).show({ id: DIAMONDS, count: diamonds })
    this.shown('diamonds', diamonds > 0)
    this.part('btnUpgrade', Button).pays = this.fillUp && diamonds > 0
    this.part('fillUp', Check).show(this.fillUp, () => {
      this.fillUp = !this.fillUp
      this.redraw()
    })
  }

  upgrade(): void {
    const { creature } = this
    if (!creature) return
    const { suffice, diamonds } = planOf(creature)
    if (this.fillUp ? diamonds > heldOf(DIAMONDS) : !suffice) tell(SHORT)
    else this.raising.ask(Proto_MAP.Card.MsgRelationReq, { uid: creature.uid, lv: 1 })
  }
}
