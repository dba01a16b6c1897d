import { givenUp, Pending } from '../../../core/component/pending'
import { Banner, CostBtn, Piece, Pop, Txt } from '../../../core/kit'
import { text } from '../../../mgrs/code_base/say'
import { Proto_MAP } from '../../../protocol'
import { zqx } from '../../../zqx'
import { view_base } from '../../view_base'
import { pieceIn, STONE_BAG } from '../bags'
import { type Gear, GearCell } from '../gear_cell'
import { GROUP, LEVEL, levelOf, rowOf, synthesisPrice } from './stones'

const side = (name: string, x: number) => (
  <column x={x} gap={6}>
    <GearCell name={name} />
    <Txt name={`${name}Count`} as="label" dark />
  </column>
)

export const layout = (
  <Pop title={['一键合成', 'Combine all', '일괄 합성']}>
    <Banner wash="night" width={552} height={208}>
      {side('inputs', -140)}
      <Piece is="stat-arrow" y={16} width={56} height={56} />
      {side('results', 140)}
    </Banner>
    <Txt name="txtQuestion" width={552} align="center" overflow="resizeHeight" />
    <CostBtn name="btnMake" as="wide" kind="gold" width={440} text={['合成', 'Combine', '합성']} />
  </Pop>
)

const QUESTION = 1001706
const PIECES = 1001711

/** Asks before every four of one kind of stone become one. */
export class p_rikiishi_synthesisAll_pop extends view_base {
  private readonly making = new Pending(this).untilDiffers(givenUp)
  private uids: readonly number[] = []

  /** The uids of equal stones. */
  override initData({ data }: { data: readonly number[] }): void {
    this.uids = data
  }

  override initWidget(): void {
    const stone = pieceIn(STONE_BAG, this.uids[0])
    if (!stone) return this.close()
    for (const message of [STONE_BAG.update, 'MsgBagDataRsp'] as const)
      this.addStateLister(() => this.close(), message)
    const count = Math.floor(this.uids.length / GROUP)
    const uidList = this.uids.slice(0, GROUP * count)
    const inputs = this.showSide('inputs', { id: stone.id }, uidList.length)
    const results = this.showSide('results', { id: stone.id + 1 }, count)
    this.write('txtQuestion', text(QUESTION, inputs, results))
    this.part('btnMake', CostBtn).showRest(synthesisPrice(stone, count), () =>
      this.making.ask(Proto_MAP.Bag.MsgComposeReq, { type: STONE_BAG.bagType, uidList, count }),
    )
  }

  /** Gives the words for so many of these stones. */
  private showSide(part: string, gear: Gear, count: number): string {
    const row = rowOf(gear)
    this.part(part, GearCell).setData({ gear })
    this.write(`${part}Count`, `${count}${text(PIECES)}${text(LEVEL)}${levelOf(gear)}`)
    return `${count}${text(PIECES)}${row ? zqx.CodeBase.getConfigRealStr(row, 'name') : ''}`
  }
}
