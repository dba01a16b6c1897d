import type { NodeProps, NodeRecord } from '#engine'
import { Button } from '../../../core/component/button'
import { CostBtn, Gauge, List, Piece, StatGrid, Txt } from '../../../core/kit'
import { DIAMONDS } from '../../../global'
import { Growth, growthOf } from '../../../mgrs/code_base/creatures'
import { heldOf } from '../../../mgrs/code_base/items'
import { refuse, text } from '../../../mgrs/code_base/say'
import { Proto_MAP } from '../../../protocol'
import { Config } from '../../../tables'
import { configNumbers } from '../../../tables/config_value'
import { zqx } from '../../../zqx'
import type { Creature } from '../creature_panel'
import { statOf } from '../elves_system_attribute_unit'
import { MakeUp } from '../steps/make_up'
import { COINS, TOO_FEW_DIAMONDS, TOO_FEW_ITEMS } from '../steps/step_cost'
import { TopNote } from '../steps/top_note'
import { Block } from './block'
import { elves_system_cultivate_prop_unit, PROP_CELL } from './elves_system_cultivate_prop_unit'
import { intimacyPlan, shownLoveItems } from './intimacy_plan'

/** The places in `attrList` of what intimacy raises. */
const RAISED = [6, 7, 8, 11]
const GAINS = 10191
const TOP_LEVELS = 10167
const NEEDS_RANK = 1001897
const PAYING = 336
const BEST_FRIENDS = ['已经是最好的朋友了', 'Best friends already', '이미 최고의 친구예요'] as const

/** The rank that a creature lacks for more intimacy, else 0. */
function lackingRank(creature: Creature): number {
  const needed = Config('cardlevel')?.[growthOf(creature, Growth.INTIMACY).value]?.qmneedrank ?? 0
  return growthOf(creature, Growth.RANK).value < needed ? needed : 0
}

/** Intimacy, which rises by the items that a creature loves: one by one, or a whole level at once. */
export class IntimacyBlock extends Block {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node {...props}>
        <StatGrid name="stats" left={0} right={0} top={0} />
        <node name="ndIntimacy" left={0} right={0} top={132} bottom={0}>
          <Piece is="cur-friend" left={6} top={8} width={48} height={48} />
          <Txt name="txtLevel" as="number" left={62} top={12} />
          <Gauge name="exp" left={160} right={6} top={16} />
          <List
            name="items"
            cell="elves_system_cultivate_prop_unit"
            direction="horizontal"
            left={0}
            right={PAYING + 10}
            bottom={4}
            height={PROP_CELL.height}
            gap={6}
            enterAnim={false}
          />
          <Txt
            name="txtRank"
            as="note"
            role="short"
            right={0}
            bottom={178}
            width={PAYING}
            height={56}
            align="center"
            valign="center"
            overflow="shrink"
          />
          <MakeUp name="togMakeUp" right={0} bottom={108} width={PAYING} />
          <CostBtn
            name="btnIntimacy"
            kind="gold"
            text={['升一级', 'Fill up', '채우기']}
            right={0}
            bottom={4}
            width={PAYING}
          />
        </node>
        <TopNote name="maxNode" height={310} left={0} right={0} bottom={0} />
      </node>
    )
  }

  readonly makeUp = this.part('togMakeUp', MakeUp)

  protected draw(creature: Creature): void {
    const { value: level, exp } = growthOf(creature, Growth.INTIMACY)
    const quality = Config('card')?.[creature.id]?.quality ?? 1
    const maxed = level >= (configNumbers(TOP_LEVELS)[quality - 1] ?? 0)
    const rows = RAISED.map((place, at) => ({
      cfg: creature.attrList[place] ?? { type: place + 1 },
      intimacy: true,
      isClose: maxed,
      cardData: configNumbers(GAINS)[at],
      qmdLv: level,
    }))
    this.part('stats', StatGrid).show(rows.map(statOf))
    this.shown('ndIntimacy', !maxed)
    this.part('maxNode', TopNote).show(maxed && BEST_FRIENDS)
    if (maxed) return

    const needed = Config('cardlevel')?.[level]?.qmexp ?? 0
    const { coins, diamonds } = intimacyPlan(creature)
    const fill = () => this.didClickIntimacyFunc()
    const use = (id: number) => this.give([{ id, count: 1 }], false)
    const rank = lackingRank(creature)
    this.write('txtLevel', `Lv.${level}`)
    this.part('exp', Gauge).show(exp, needed, `${exp}/${needed}`)
    this.list('items', elves_system_cultivate_prop_unit).showItem(
      shownLoveItems(creature).map((item) => ({ ...item, use })),
    )
    this.part('btnIntimacy', CostBtn).show({ id: COINS, count: coins }, fill, fill)
    this.part('btnIntimacy', Button).pays = diamonds > 0
    this.makeUp.show(diamonds)
    this.write('txtRank', rank ? text(NEEDS_RANK, rank) : '')
  }

  didClickIntimacyFunc(): void {
    if (!this.creature) return
    const { list, coins, suffice, diamonds } = intimacyPlan(this.creature)
    if (this.makeUp.ticked && heldOf(DIAMONDS) < diamonds) refuse(TOO_FEW_DIAMONDS)
    else if (!this.makeUp.ticked && (!suffice || heldOf(COINS) < coins)) refuse(TOO_FEW_ITEMS)
    else this.give(list, this.makeUp.ticked)
  }

  private give(list: { id: number; count: number }[], costgold: boolean): void {
    const { creature } = this
    if (!creature) return
    const rank = lackingRank(creature)
    if (rank) return refuse(NEEDS_RANK, rank)
    const sent = this.step.ask(Proto_MAP.Card.MsgRelationReq, { uid: creature.uid, list, costgold })
    if (sent && list.length) zqx.ViewMgr.showConsumeItemTips(list)
  }
}
