import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../../core/component/base_component'
import { growth, Pending } from '../../../core/component/pending'
import {
  type Amount,
  type Caption,
  CostBtn,
  List,
  lacking,
  Piece,
  painted,
  Rewards,
  Txt,
} from '../../../core/kit'
import { refuse } from '../../../mgrs/code_base/say'
import { Proto_MAP } from '../../../protocol'
import { canBeReborn, rebirthMaterials, rebirthResources } from '../../../rules/refunds'
import { configNumbers } from '../../../tables/config_value'
import { zqx } from '../../../zqx'
import type { Creature } from '../creature_panel'
import { idleCreatures } from '../steps/spares'
import { TOO_FEW_ITEMS } from '../steps/step_cost'
import { elves_system_setFree_getMaterial_unit } from './elves_system_setFree_getMaterial_unit'
import { elves_system_setFree_unit } from './elves_system_setFree_unit'
import { Heading } from './heading'
import { ledger } from './ledger'

interface Kind {
  name: string
  title: Caption
  perfect: boolean
}

const KINDS: Kind[] = [
  { name: 'ordinary', title: ['普通重生', 'Ordinary rebirth', '일반 환생'], perfect: false },
  { name: 'perfect', title: ['完美重生', 'Perfect rebirth', '완벽 환생'], perfect: true },
]

const OFFER = 360
const NOBODY = 1001986

/** The settings that name the stone of each kind. */
const [ORDINARY_STONE, PERFECT_STONE] = [10239, 10240]

function stonesFor(perfect: boolean): Amount {
  const [id = 0, count = 0] = configNumbers(perfect ? PERFECT_STONE : ORDINARY_STONE)
  return { id, count }
}

const offer = ({ name, title }: Kind, at: number): NodeRecord => (
  <node left={0} right={0} bottom={(KINDS.length - 1 - at) * (OFFER + 4)} height={OFFER} use={painted('row')}>
    <Txt text={title} as="rowTitle" left={20} top={28} />
    <CostBtn name={name} as="small" text={['重生', 'Rebirth', '환생']} held width={290} right={16} top={14} />
    <List
      name={`${name}Resources`}
      cell="elves_system_setFree_getMaterial_unit"
      direction="horizontal"
      cellScale={0.87}
      enterAnim={false}
      left={20}
      right={20}
      top={88}
      height={94}
    />
    <Rewards name={`${name}Materials`} named left={20} right={20} top={190} />
  </node>
)

/** Takes a grown creature back to its start, for a share of what went into it. */
export class RebirthPage extends BaseComponent {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node {...props}>
        <Heading text={['可重生的精灵', 'Grown creatures', '환생 가능한 정령']} count="txtGrown" top={0} />
        <Piece is="inset" left={0} right={0} top={42} bottom={2 * OFFER + 12} />
        <List
          name="grown"
          cell="elves_system_setFree_unit"
          gap={2}
          enterAnim={false}
          columns={0}
          left={0}
          right={0}
          top={50}
          bottom={2 * OFFER + 18}
          empty={NOBODY}
        />
        {KINDS.map(offer)}
      </node>
    )
  }

  private readonly asking = new Pending(this).untilDiffers(growth)
  private chosen: Creature | undefined

  /** Who was chosen stays so while it can still be reborn. */
  show(): void {
    const grown = idleCreatures().filter(canBeReborn)
    this.choose(grown.find(({ uid }) => uid === this.chosen?.uid) ?? grown[0])
  }

  private choose(chosen: Creature | undefined): void {
    this.chosen = chosen
    const grown = idleCreatures().filter(canBeReborn)
    this.write('txtGrown', grown.length)
    this.list('grown', elves_system_setFree_unit).showItem(
      grown.map((creature) => ({
        creature,
        isSelect: creature === chosen,
        tap: () => this.choose(creature),
      })),
    )
    for (const { name, perfect } of KINDS) {
      const ask = () => this.ask(perfect)
      this.part(name, CostBtn).show(stonesFor(perfect), ask, ask)
      this.list(`${name}Resources`, elves_system_setFree_getMaterial_unit).showItem(
        rebirthResources(ledger, chosen, perfect),
      )
      // The creature itself comes first, without a count.
      const materials = chosen
        ? [{ id: chosen.id, count: 0 }, ...rebirthMaterials(ledger, chosen, perfect)]
        : []
      this.part(`${name}Materials`, Rewards).show(materials)
    }
  }

  ask(perfect: boolean): void {
    const stones = stonesFor(perfect)
    if (!this.chosen) return refuse(NOBODY)
    if (lacking(stones)) return refuse(TOO_FEW_ITEMS)
    const { uid } = this.chosen
    if (!this.asking.ask(Proto_MAP.Card.MsgCardRebornReq, { uid, perfect })) return
    zqx.ViewMgr.showConsumeItemTips([stones])
  }
}
