import { givenUp, Pending } from '../../../core/component/pending'
import { amountsOf, Btn, Buttons, Check, Pop } from '../../../core/kit'
import { refuse } from '../../../mgrs/code_base/say'
import { Proto_MAP } from '../../../protocol'
import { Config } from '../../../tables'
import { zqx } from '../../../zqx'
import { view_base } from '../../view_base'
import { type Owned, STONE_BAG } from '../bags'
import { GearGrid } from '../gear_grid'
import { Holding } from '../holding'
import { p_rikiishi_itemicon_decompose_unit } from './p_rikiishi_itemicon_decompose_unit'
import { levelOf, openStoneShop, spareStones } from './stones'

const DUST = 15

export const layout = (
  <Pop title={['力量石分解', 'Salvage stones', '힘의 돌 분해']} width={688} gap={14}>
    <Holding name="dust" item={DUST} />
    <GearGrid
      name="spares"
      cell="p_rikiishi_itemicon_decompose_unit"
      width={608}
      height={520}
      empty={['没有可分解的力量石', 'No stones to salvage', '분해할 돌이 없습니다']}
    />
    <row gap={56}>
      <Check name="low" text={['1至3级', 'Levels 1 to 3', '1~3레벨']} />
      <Check name="all" text={['全部', 'All stones', '전체']} />
    </row>
    <Buttons>
      <Btn text={['商店', 'Shop', '상점']} click="clickShop" />
      <Btn name="btnDecompose" kind="red" text={['分解', 'Salvage', '분해']} click="clickDecompose" />
    </Buttons>
  </Pop>
)

const NONE_CHOSEN = 1001894

const isLow = (stone: Owned) => levelOf(stone) <= 3
const dustOf = ({ id }: Owned) => amountsOf(Config('item')?.[id]?.sellreturn)[0]?.count ?? 0

/** Grinds the stones that the player ticks to dust. */
export class p_rikiishi_decompose_pop extends view_base {
  private readonly selling = new Pending(this).untilDiffers(givenUp)
  private uids = new Set<number>()

  override initWidget(): void {
    this.addStateLister(({ uid, show }) => {
      if (show) this.uids.add(uid)
      else this.uids.delete(uid)
      this.showChoice()
    }, 'q_rikiishi_decomposeChoice')
    this.follow(this.draw)
  }

  private draw(): void {
    const stones = spareStones()
    this.uids = new Set(stones.flatMap(({ uid }) => (this.uids.has(uid) ? uid : [])))
    this.list('spares', p_rikiishi_itemicon_decompose_unit).showItem(
      stones.map((gear) => ({ gear, isChosen: () => this.uids.has(gear.uid) })),
    )
    this.showChoice()
  }

  private choose(arr: readonly Owned[]): void {
    this.uids = new Set(arr.map(({ uid }) => uid))
    zqx.NewStore.triggerDesignListener('q_rikiishi_decomposeChoice_sx', { arr })
    this.showChoice()
  }

  private showChoice(): void {
    const stones = spareStones()
    const chosen = stones.filter(({ uid }) => this.uids.has(uid))
    const all = chosen.length > 0 && chosen.length === stones.length
    const low = chosen.length > 0 && !all && chosen.every(isLow)
    this.part('all', Check).show(all, () => this.choose(all ? [] : stones))
    this.part('low', Check).show(low, () => this.choose(low ? [] : stones.filter(isLow)))
    const dust = chosen.reduce((sum, stone) => sum + dustOf(stone), 0)
    this.part('dust', Holding).showGain(dust ? `(+${zqx.CodeBase.formatNumToBig(dust, 1)})` : '')
  }

  clickDecompose(): void {
    if (!this.uids.size) return refuse(NONE_CHOSEN)
    this.selling.ask(Proto_MAP.Bag.MsgSellReq, {
      type: STONE_BAG.bagType,
      uidList: [...this.uids],
    })
  }

  clickShop(): void {
    openStoneShop()
    this.close()
  }
}
