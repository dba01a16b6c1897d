import { givenUp, Pending } from '../../../core/component/pending'
import { Banner, Btn, CostBtn, Piece, Pop, Txt } from '../../../core/kit'
import { refuse } from '../../../mgrs/code_base/say'
import { Proto_MAP } from '../../../protocol'
import { zqx } from '../../../zqx'
import { view_base } from '../../view_base'
import { type Owned, STONE_BAG } from '../bags'
import { GearCell } from '../gear_cell'
import { GearGrid } from '../gear_grid'
import { p_rikiishi_itemicon_synthesis_unit } from './p_rikiishi_itemicon_synthesis_unit'
import { equalsOf, GROUP, groupWith, rawStones, synthesisPrice } from './stones'

declare module '../../../newStore' {
  interface DesignEvents {
    /** The bag of stones shows all kinds again. */
    q_rikiishi_UpdataBagItem: undefined
  }
}

const INPUTS = Array.from({ length: GROUP }, (_, at) => at)

export const layout = (
  <Pop title={['力量石合成', 'Combine stones', '힘의 돌 합성']} width={688} gap={14}>
    <Banner wash="night" focus="right" width={608} height={264}>
      <grid left={44} centerY={0} columns={2} gap={8} width={216}>
        {INPUTS.map((at) => (
          <GearCell name={`input${at}`} />
        ))}
      </grid>
      <Piece is="stat-arrow" x={20} width={56} height={56} />
      <GearCell name="result" x={152} scale={1.25} />
    </Banner>
    <Txt
      as="note"
      role="note"
      text={[
        '四颗相同的力量石合成一颗更高级的',
        'Four equal stones make one of the next level',
        '같은 돌 4개로 한 단계 높은 돌을 만듭니다',
      ]}
    />
    <GearGrid
      name="offered"
      cell="p_rikiishi_itemicon_synthesis_unit"
      width={608}
      height={420}
      empty={['没有更多可用的力量石', 'No more stones to use', '더 쓸 수 있는 돌이 없습니다']}
    />
    <row gap={12}>
      <Btn width={236} text={['一键合成', 'Combine all', '일괄 합성']} click="clickAll" />
      <CostBtn name="btnMake" width={360} kind="gold" text={['合成', 'Combine', '합성']} />
    </row>
  </Pop>
)

const ALL_WAY = 53
const TOO_FEW_CHOSEN = 1001895
const NO_GROUP = 1001896

/** Makes one stone of four equal ones. */
export class p_rikiishi_synthesis_pop extends view_base {
  private readonly making = new Pending(this).untilDiffers(givenUp)
  private readonly button = this.part('btnMake', CostBtn)
  private chosen: readonly Owned[] = []

  override initWidget(): void {
    this.addStateLister((stone) => this.choose(groupWith(stone)), 'q_rikiishi_clickSynthesisItem')
    this.nowAndAt(this.refresh, STONE_BAG.update, 'MsgBagDataRsp')
  }

  private choose(chosen: readonly Owned[]): void {
    this.chosen = chosen
    const [first] = chosen
    const whole = first && chosen.length === GROUP
    const offered = first ? equalsOf(first).filter((stone) => !chosen.includes(stone)) : rawStones()
    this.list('offered', p_rikiishi_itemicon_synthesis_unit).showItem(
      offered.map((gear) => ({ gear })),
      0,
    )
    for (const at of INPUTS)
      this.part(`input${at}`, GearCell).setData({ gear: chosen[at], plus: true, tap: () => this.choose([]) })
    this.part('result', GearCell).setData({ gear: whole ? { id: first.id + 1 } : undefined })
    const make = () => this.make()
    this.button.showRest(first && synthesisPrice(first), make, make)
    this.button.face.show(whole ? 'gold' : 'grey')
  }

  /** What was chosen stays, if all of it is still there. */
  private refresh(): void {
    const left = rawStones().filter(({ uid }) => this.chosen.some((stone) => stone.uid === uid))
    this.choose(left.length === this.chosen.length ? left : [])
    zqx.NewStore.triggerDesignListener('q_rikiishi_UpdataBagItem', undefined)
  }

  private make(): void {
    if (this.chosen.length < GROUP) return refuse(TOO_FEW_CHOSEN)
    if (this.making.waiting || !this.button.cost.check()) return
    this.making.ask(Proto_MAP.Bag.MsgComposeReq, {
      type: STONE_BAG.bagType,
      uidList: this.chosen.map(({ uid }) => uid),
    })
  }

  clickAll(): void {
    const first = rawStones().find((stone) => equalsOf(stone).length >= GROUP)
    if (!first) return refuse(NO_GROUP)
    this.chosen = []
    this.refresh()
    zqx.CodeBase.openDesignatedUI(ALL_WAY, { data: equalsOf(first).map(({ uid }) => uid) })
  }
}
