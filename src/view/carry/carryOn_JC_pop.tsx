import { ofCreature, Pending } from '../../core/component/pending'
import { Btn, CreatureCard, factsOf, Piece, Pop, Rich } from '../../core/kit'
import { inColorRow, qualityColorId } from '../../mgrs/code_base/colors'
import { text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import type { Creature } from './carried'

declare module '../../newStore' {
  interface DesignEvents {
    /** An inherit is being asked for. */
    carray_jc: boolean
  }
}

export const layout = (
  <Pop title={['继承', 'Swap items', '소지품 교환']}>
    <row gap={32}>
      <CreatureCard name="donor" />
      <column gap={8}>
        <Piece is="stat-arrow" width={48} height={48} />
        <Piece is="stat-arrow" width={48} height={48} rotation={180} />
      </column>
      <CreatureCard name="heir" />
    </row>
    <Rich name="txtDesc" maxWidth={536} align="center" />
    <Btn name="btnJC_1" kind="gold" text={['确定', 'Confirm', '확인']} pays click="clickJCStartFunc" />
  </Pop>
)

const QUESTION = 1001800

function colouredName({ id }: Creature): string {
  const facts = factsOf(id)
  return inColorRow(qualityColorId(facts?.card.quality ?? 1), facts?.name ?? '')
}

/** Asks before carried items pass between two creatures. */
export class carryOn_JC_pop extends view_base {
  /** A second confirmation would swap the items back, and cost again. */
  private readonly inheriting = new Pending(this, (how) => how !== 'refused' && this.close()).untilDiffers(
    ofCreature('carryitem', 'supercarry'),
  )
  private pair!: { heir: Creature; donor: Creature }

  override initData(pair: { heir: Creature; donor: Creature }): void {
    this.pair = pair
  }

  override initWidget(): void {
    const { heir, donor } = this.pair
    this.part('heir', CreatureCard).show(heir)
    this.part('donor', CreatureCard).show(donor)
    this.write(
      'txtDesc',
      text(QUESTION).replaceAll(/\$\{str([01])\}/g, (_, which) => colouredName(which === '0' ? heir : donor)),
    )
    this.addStateLister(({ list }) => list.length !== 1 && this.close(), 'MsgUpdateCardBagRsp')
  }

  clickJCStartFunc(): void {
    const { heir, donor } = this.pair
    zqx.NewStore.triggerDesignListener('carray_jc', true)
    this.inheriting.ask(Proto_MAP.Card.MsgInheritCarryItemReq, { uid: heir.uid, taruid: donor.uid })
  }
}
