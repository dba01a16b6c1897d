import type { NodeProps, NodeRecord } from '#engine'
import { Btn, Piece, spoken, Txt } from '../../../core/kit'
import { Growth, growthOf } from '../../../mgrs/code_base/creatures'
import { heldOf, itemName } from '../../../mgrs/code_base/items'
import { refuse } from '../../../mgrs/code_base/say'
import { Proto_MAP } from '../../../protocol'
import { EFFORT_STONE, effortCap } from '../../../rules/growth'
import { Config } from '../../../tables'
import { zqx } from '../../../zqx'
import type { Creature } from '../creature_panel'
import { TOO_FEW_ITEMS } from '../steps/step_cost'
import { Block } from './block'
import { elves_system_cultivate_effort_unit } from './elves_system_cultivate_effort_unit'
import { remembered } from './remembered'
import { SIX, SixPlaces } from './six_places'

const AT_THE_CAP = 1001882
const NO_STONE_CHOSEN = 1001730

function effortOf(creature: Creature, stone: number) {
  const type = stone - EFFORT_STONE + 1
  const value = creature.effortAttr.find((entry) => entry.type === type)?.value ?? 0
  return { type, value, effortsMax: effortCap(Config, creature, type) }
}

function hintOn(stone: number): string {
  if (!stone) return spoken(['点击选择一种努力石', 'Tap a stone to choose it', '노력의 돌을 눌러 선택하세요'])
  const affect = zqx.CodeBase.getConfigRealStr(Config('item')?.[stone], 'affect')
  return `${itemName(stone)}: ${affect}\n${spoken(['再点一次使用1个', 'Tap it again to use one', '다시 누르면 1개 사용'])}`
}

/** Effort values: a tap chooses a stone, each further one uses it. */
export class EffortBlock extends Block {
  static layout(props: NodeProps): NodeRecord {
    return (
      <node {...props}>
        <SixPlaces cell="elves_system_cultivate_effort_unit" />
        <Txt
          name="txtStone"
          as="note"
          left={8}
          right={86}
          top={296}
          height={60}
          valign="center"
          overflow="shrink"
        />
        <row right={8} top={308} gap={4}>
          <Piece is="star-gold" width={36} height={36} />
          <Txt name="txtStar" as="label" />
        </row>
        <row left={0} right={0} bottom={0} height={84} gap={12} share>
          <Btn text={['使用10个', 'Use 10', '10개 사용']} click={['didClickEffortsFunc', '10']} />
          <Btn
            kind="gold"
            text={['全部使用', 'Use all', '모두 사용']}
            click={['didClickEffortsFunc', '100']}
          />
        </row>
      </node>
    )
  }

  /** Told once the bag holds fewer of them than `held`. */
  private used: { id: number; count: number; held: number } | undefined

  override initWidget(): void {
    this.addStateLister(() => {
      if (!this.used || heldOf(this.used.id) >= this.used.held) return
      const { id, count } = this.used
      this.used = undefined
      zqx.ViewMgr.showConsumeItemTips([{ id, count }])
    }, 'MsgMapBagItemDataUpdate')
  }

  protected draw(creature: Creature): void {
    const chosen = remembered.effortStoneId
    for (const at of SIX) {
      const id = EFFORT_STONE + at
      this.part(`stat${at}`, elves_system_cultivate_effort_unit).setData({
        ...effortOf(creature, id),
        id,
        count: heldOf(id),
        isSelect: id === chosen,
        tap: () => this.tapStone(id),
      })
    }
    this.write('txtStar', growthOf(creature, Growth.STAR).value)
    this.write('txtStone', hintOn(chosen))
  }

  private tapStone(id: number): void {
    if (id === remembered.effortStoneId) return this.use(id, 1)
    remembered.effortStoneId = id
    this.redraw()
  }

  /** "10" for ten, "100" for all. */
  didClickEffortsFunc(_event: unknown, amount: string): void {
    const id = remembered.effortStoneId
    if (id) this.use(id, amount === '10' ? 10 : heldOf(id))
    else refuse(NO_STONE_CHOSEN)
  }

  private use(id: number, count: number): void {
    const { creature } = this
    if (!creature) return
    const { value, effortsMax } = effortOf(creature, id)
    if (!count || heldOf(id) < count) refuse(TOO_FEW_ITEMS)
    else if (value >= effortsMax) refuse(AT_THE_CAP)
    else if (this.step.ask(Proto_MAP.Card.MsgEffortAttrReq, { uid: creature.uid, list: [{ id, count }] }))
      this.used = { id, count: Math.min(count, effortsMax - value), held: heldOf(id) }
  }
}
