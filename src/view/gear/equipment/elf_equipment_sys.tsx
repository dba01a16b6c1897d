import { Label } from '#engine'
import { its, Pending } from '../../../core/component/pending'
import { Btn, List, Piece, painted, Stars, Txt } from '../../../core/kit'
import { type BaseType, Proto_MAP } from '../../../protocol'
import { zqx } from '../../../zqx'
import { ITEM_BAG, type Owned } from '../bags'
import { GearCell, starsOf } from '../gear_cell'
import { writeName } from '../gear_head'
import { TeamGearFrame, TeamGearLayout } from '../team_frame'
import { showUsed } from '../used'
import { elf_equipment_item_unit } from './elf_equipment_item_unit'
import { allPieces, type DetailsData, MOST_STARS, rowOf, SOCKET, TAKE_OFF, wornBy } from './pieces'

const WORN = 140

export const layout = (
  <TeamGearLayout
    title={['精灵装备', 'Creature gear', '정령 장비']}
    buttons={[
      <Btn kind="red" width={300} text={['分解', 'Salvage', '분해']} click="clickDecompose" />,
      <Btn width={300} text={['图鉴', 'Codex', '도감']} click="clickCatalogue" />,
    ]}
  >
    <Piece name="ndWornPanel" is="card" left={0} right={0} top={0} height={WORN}>
      <GearCell name="worn" left={18} centerY={3} />
      <column left={136} centerY={3} align="start" gap={4}>
        <Txt name="txtWorn" as="rowTitle" width={216} height={36} overflow="shrink" />
        <Txt
          name="txtBare"
          as="note"
          role="note"
          text={['从下方选择一件装备', 'Pick a piece below to wear', '아래에서 장비를 고르세요']}
        />
        <Stars name="wornStars" size={34} plain />
      </column>
      <row name="ndWornButtons" right={18} centerY={0} gap={8}>
        <Btn as="small" text={['详情', 'Details', '상세']} click="clickWorn" />
        <Btn name="btnTakeOff" as="small" text={TAKE_OFF} click="clickTakeOff" />
      </row>
    </Piece>
    <node left={0} right={0} top={WORN + 6} bottom={0} use={painted('card')}>
      <List
        name="pieces"
        cell="elf_equipment_item_unit"
        columns={0}
        gap={6}
        grow
        left={16}
        right={16}
        top={16}
        bottom={20}
        enterAnim={false}
        empty={['还没有精灵装备', 'No creature gear yet', '정령 장비가 없습니다']}
      />
    </node>
  </TeamGearLayout>
)

const DETAILS_WAY = 50
const DECOMPOSE_WAY = 56
const CATALOGUE_WAY = 95
const REMOVED = 3

/** The piece that a creature wears, and all equipment in the bag. */
export class elf_equipment_sys extends TeamGearFrame {
  protected readonly closeKey = 'elf'
  protected readonly push = ITEM_BAG.update
  private readonly takingOff = new Pending(this).untilDiffers(its('enter'))

  override initWidget(): void {
    super.initWidget()
    this.addStateLister(({ list }) => tellOfLosses(list), this.push)
  }

  protected showGear(): void {
    const worn = wornBy(this.chosen.uid)
    this.part('worn', GearCell).setData({ gear: worn, plus: true, tap: () => this.clickWorn() })
    if (worn) writeName(this.part('txtWorn', Label), worn.id, 'onPage')
    this.shown('txtWorn', !!worn)
    this.shown('txtBare', !worn)
    this.shown('ndWornButtons', !!worn)
    this.part('wornStars', Stars).show(starsOf(worn), MOST_STARS)
    this.list('pieces', elf_equipment_item_unit).showItem(
      allPieces().map((cfg) => ({ cfg, tap: () => this.openDetails(cfg) })),
    )
  }

  private openDetails(cfg: Owned): void {
    zqx.CodeBase.openDesignatedUI(DETAILS_WAY, { data: { cfg, parent: this } } satisfies DetailsData)
  }

  clickWorn(): void {
    const worn = wornBy(this.chosen.uid)
    if (worn) this.openDetails(worn)
  }

  clickTakeOff(): void {
    const worn = wornBy(this.chosen.uid)
    if (worn)
      this.takingOff.ask(Proto_MAP.Card.MsgCardEquipReq, { ...this.place, euid: worn.uid, key: SOCKET })
  }

  clickDecompose(): void {
    zqx.CodeBase.openDesignatedUI(DECOMPOSE_WAY)
  }
  clickCatalogue(): void {
    zqx.CodeBase.openDesignatedUI(CATALOGUE_WAY)
  }
}

/** Only of pieces: a stack of material that runs out is one entry, however many it held. */
function tellOfLosses(changes: readonly { opt: number; item: BaseType.BagData }[]): void {
  if (changes[0]?.opt !== REMOVED) return
  showUsed(changes.filter(({ opt, item }) => opt === REMOVED && rowOf(item)).map(({ item }) => item))
}
