import { Pending } from '../../core/component/pending'
import { Banner, Btn, Buttons, CellGrid, Check, Pop, Txt } from '../../core/kit'
import { tell, text } from '../../mgrs/code_base/say'
import { type BaseType, type Equip, Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { pieceLevel } from '../bag'
import { common_item_unit } from '../item/common_item_unit'
import { view_base } from '../view_base'
import { Gains } from './gains'
import { isWorn, smeltPoints } from './piece'

export const layout = (
  <Pop width={688} title={['装备熔炼', 'Melt gear', '장비 녹이기']} gap={12}>
    <Banner wash="fire" hero="hammer-5" focus="right" width={608} height={168}>
      <Txt text={['熔炼值', 'Forge points', '제작 포인트']} as="label" dark left={32} top={32} />
      <Txt name="txtPoints" as="result" dark left={32} top={64} />
    </Banner>
    <Txt
      text={['点击装备可将其保留', 'Tap a piece to keep it out of the fire', '남길 장비를 누르세요']}
      as="note"
      role="note"
    />
    <CellGrid
      name="pieces"
      cell="common_item_unit"
      height={376}
      empty={['没有可熔炼的装备', 'No spare gear to melt', '녹일 장비가 없습니다']}
    />
    <Check name="onlyPlain" text={['仅蓝色及以下品质', 'Only blue quality or lower', '파란색 이하만']} />
    <Buttons>
      <Btn text={['打造', 'Forge', '제작']} click="didClickBuild" />
      <Btn text={['熔炼', 'Melt', '녹이기']} kind="red" pays click="didClickSmelt" />
    </Buttons>
  </Pop>
)

const BUILD_WAY = 17
const BLUE = 3
/** Seconds that the pieces burn before the request goes out. */
const BURNING = 1.2
const NOTHING_TO_SMELT = 1001100
const POINTS_GAINED = 1002004

/** Melts spare pieces down for points. What it shows is what will be smelted. */
export class item_smelt_pop extends view_base {
  private readonly smelting = new Pending(this, (how) => {
    if (how === 'answered') this.kept.clear()
  })
  private readonly gains = new Gains()
  private readonly pointsAtFirst = smeltPoints()
  /** As of the last answer; a login tells them again. */
  private points = smeltPoints()
  private pieces: BaseType.BagData[] = []
  /** The uids of those that the player keeps out of the next fire. */
  private readonly kept = new Set<number | undefined>()
  private onlyPlain = true
  private burning = false
  /** The last thing done was to open the forge, whose answers are no gain. */
  private building = false

  override initWidget(): void {
    this.follow(this.draw)
    this.addStateLister((answer) => this.answered(answer), 'MsgMakeEquipRsp')
  }

  private get busy(): boolean {
    return this.burning || this.smelting.waiting
  }

  private draw(): void {
    this.write('txtPoints', smeltPoints())
    if (this.burning) return
    this.part('onlyPlain', Check).show(this.onlyPlain, () => this.switchFilter())
    const { mapBag = [] } = zqx.NewStore.getData('bagInfo')
    this.pieces = mapBag.filter((item) => {
      const row = Config('item')?.[item.id]
      return (
        row?.type === 'EQUIPMENT' &&
        !isWorn(item) &&
        !this.kept.has(item.uid) &&
        (!this.onlyPlain || row.quality <= BLUE)
      )
    })
    this.showPieces()
  }

  private showPieces(ani = false): void {
    this.list('pieces', common_item_unit).showItem(
      this.pieces.map((item) => ({ item, count: pieceLevel(item), ani, click: () => this.keep(item) })),
    )
  }

  private keep(kept: BaseType.BagData): void {
    if (this.busy) return
    this.kept.add(kept.uid)
    this.draw()
  }

  private switchFilter(): void {
    if (this.busy) return
    this.onlyPlain = !this.onlyPlain
    this.kept.clear()
    this.draw()
  }

  didClickSmelt(): void {
    if (this.busy) return
    const list = this.pieces.flatMap(({ uid }) => uid ?? [])
    if (!list.length) return tell(NOTHING_TO_SMELT)
    this.showPieces(true)
    this.burning = true
    this.building = false
    this.delayFunction(() => {
      this.burning = false
      this.smelting.ask(Proto_MAP.Equip.MsgEquipSmeltReq, { list })
    }, BURNING)
  }

  didClickBuild(): void {
    this.building = true
    zqx.CodeBase.openDesignatedUI(BUILD_WAY)
  }

  private answered({ smeltNum, makelist }: Equip.MsgMakeEquipRsp): void {
    const gained = smeltNum - this.pointsAtFirst
    if (!this.building && gained > 0 && smeltNum !== this.points) tell(text(POINTS_GAINED) + gained)
    this.points = smeltNum
    this.gains.present(makelist)
  }
}
