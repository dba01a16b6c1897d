import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../../core/component/base_component'
import { givenUp, Pending } from '../../../core/component/pending'
import { amountsOf, Btn, List, painted, Txt } from '../../../core/kit'
import { qualityOf } from '../../../mgrs/code_base/assist'
import { CREATURE_BAG } from '../../../mgrs/code_base/creatures'
import { refuse } from '../../../mgrs/code_base/say'
import { Proto_MAP } from '../../../protocol'
import { EXPERIENCE, releaseRefund, summed } from '../../../rules/refunds'
import { Config } from '../../../tables'
import { zqx } from '../../../zqx'
import type { Creature } from '../creature_panel'
import { counted, idleCreatures } from '../steps/spares'
import { elves_system_setFree_getMaterial_unit } from './elves_system_setFree_getMaterial_unit'
import { elves_system_setFree_unit, FREE_CELL } from './elves_system_setFree_unit'
import { Heading } from './heading'
import { ledger } from './ledger'

/** This item's `sellreturn` names the kinds of refund that are shown in any case. */
const TEMPLATE = 11001
const NOBODY_CHOSEN = 1001733

/** By id, with experience last. */
const refundKinds = () =>
  amountsOf(Config('item')?.[TEMPLATE]?.sellreturn)
    .map(({ id }) => id)
    .sort((a, b) => Number(a === EXPERIENCE) - Number(b === EXPERIENCE) || a - b)

/** Turns spare creatures back into materials. */
export class ReleasePage extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    const cells = { cell: 'elves_system_setFree_unit', gap: 2, enterAnim: false } as const
    return (
      <node {...props}>
        <Heading text={['空闲的精灵', 'Spare creatures', '대기 중인 정령']} count="txtSpare" top={0} />
        <List
          name="spare"
          {...cells}
          columns={0}
          left={0}
          right={0}
          top={42}
          bottom={466}
          empty={['没有空闲的精灵', 'No spare creatures', '대기 중인 정령이 없습니다']}
        />
        <Heading text={['将要放生', 'To release', '놓아줄 정령']} count="txtChosen" bottom={420} />
        <node left={0} right={0} bottom={252} height={FREE_CELL.height + 16} use={painted('inset')}>
          <List name="chosen" {...cells} direction="horizontal" left={10} right={10} top={8} bottom={8} />
          <Txt
            name="txtHint"
            text={[
              '点击上方的精灵进行选择',
              'Tap creatures above to pick them',
              '위에서 정령을 눌러 선택하세요',
            ]}
          />
        </node>
        <Heading text={['可获得', 'You get', '획득']} bottom={204} />
        <List
          name="refund"
          cell="elves_system_setFree_getMaterial_unit"
          direction="horizontal"
          cellScale={0.92}
          enterAnim={false}
          left={8}
          right={8}
          bottom={102}
          height={96}
        />
        <row left={0} right={0} bottom={0} height={84} gap={12} share>
          <Btn text={['一键选择', 'Pick the weakest', '낮은 등급 선택']} click="didAddSetFreeElvesBtn" />
          <Btn
            name="btnRelease"
            kind="red"
            text={['放生', 'Release', '놓아주기']}
            click="didClickSetFreeBtn"
          />
        </row>
      </node>
    )
  }

  private readonly releasing = new Pending(this).untilDiffers(givenUp)
  readonly picked = new Set<number>()

  /** The lowest quality first. */
  private creatures(picked: boolean): Creature[] {
    return idleCreatures()
      .filter(({ uid, lock }) => (!lock && this.picked.has(uid)) === picked)
      .sort((a, b) => qualityOf(a) - qualityOf(b) || a.id - b.id)
  }

  /** Who was picked stays so while it can still be released. */
  show(): void {
    const [spare, chosen] = [this.creatures(false), this.creatures(true)]
    const entryOf = (creature: Creature) => ({
      creature,
      isLock: !!creature.lock,
      tap: () => this.tap(creature),
    })
    this.list('spare', elves_system_setFree_unit).showItem(spare.map(entryOf))
    this.list('chosen', elves_system_setFree_unit).showItem(chosen.map(entryOf))
    this.write('txtSpare', spare.length)
    this.write('txtChosen', chosen.length)
    this.shown('txtHint', !chosen.length)
    const refund = summed(chosen.flatMap((creature) => releaseRefund(ledger, creature)))
    const kinds = new Set([...refundKinds(), ...refund.map(({ id }) => id)])
    this.list('refund', elves_system_setFree_getMaterial_unit).showItem(
      [...kinds].map((id) => refund.find((each) => each.id === id) ?? { id, count: 0 }),
    )
  }

  private tap(creature: Creature): void {
    if (creature.lock) return zqx.ViewMgr.showUI('elves_system_setFree_lock_pop', null, 0, { creature })
    const isPicked = !this.picked.delete(creature.uid)
    if (isPicked) this.picked.add(creature.uid)
    this.show()
    if (isPicked) this.showBest()
  }

  /** They stand last, and are to stay in sight whoever else is picked. */
  private showBest(): void {
    this.list('chosen', elves_system_setFree_unit).setIndex(this.creatures(true).length - 1)
  }

  didAddSetFreeElvesBtn(): void {
    // Who stands in a gym’s team or the like is given up only by hand.
    const free = this.creatures(false).filter(({ lock, team }) => !lock && !team?.index.some(Boolean))
    const before = this.creatures(true).length
    for (const creature of free)
      if (qualityOf(creature) === qualityOf(free[0]!)) this.picked.add(creature.uid)
    this.show()
    if (before) this.showBest()
  }

  didClickSetFreeBtn(): void {
    const chosen = this.creatures(true)
    if (!chosen.length) return refuse(NOBODY_CHOSEN)
    const uidList = chosen.map(({ uid }) => uid)
    if (!this.releasing.ask(Proto_MAP.Bag.MsgSellReq, { type: CREATURE_BAG, list: [], uidList })) return
    zqx.ViewMgr.showConsumeItemTips(counted(chosen.map(({ id }) => id)).sort((a, b) => a.id - b.id))
    zqx.NewStore.triggerDesignListener('setFreeElves', undefined)
  }
}
