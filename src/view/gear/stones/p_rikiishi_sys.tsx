import { Choice } from '../../../core/component/choice'
import { Btn, ChipTabs, painted, Txt } from '../../../core/kit'
import { refuse } from '../../../mgrs/code_base/say'
import { zqx } from '../../../zqx'
import { type Owned, STONE_BAG } from '../bags'
import { GearGrid } from '../gear_grid'
import { TeamGearFrame, TeamGearLayout } from '../team_frame'
import type { StoneData } from './p_rikiishi_details_pop'
import { p_rikiishi_itemicon_bag_unit } from './p_rikiishi_itemicon_bag_unit'
import { p_rikiishi_itemicon_unit } from './p_rikiishi_itemicon_unit'
import { p_rikiishi_typeItemBtn_unit } from './p_rikiishi_typeItemBtn_unit'
import { freeSocket, SOCKETS, type Socket, socketsOf } from './sockets'
import { capacity, freeStones, openStoneShop, rowOf } from './stones'

const ALL = 0
/** Names of the filters, by the `type` of a stone. */
const KINDS = [1001676, 1001677, 1001678, 1001679, 1001680]

const socket = (key: number) => <prefab is="p_rikiishi_itemicon_unit" name={`socket${key}`} />

export const layout = (
  <TeamGearLayout
    title={['力量石', 'Power stones', '힘의 돌']}
    onStage={[
      <row left={18} bottom={20} gap={6} scale={0.92}>
        {SOCKETS.slice(0, 2).map(socket)}
      </row>,
      <row right={18} bottom={20} gap={6} scale={0.92}>
        {SOCKETS.slice(2).map(socket)}
      </row>,
    ]}
    buttons={[
      <Btn kind="red" width={230} text={['分解', 'Salvage', '분해']} click="clickDecompose" />,
      <Btn width={170} text={['商店', 'Shop', '상점']} click="clickShop" />,
      <Btn kind="gold" width={250} text={['合成', 'Combine', '합성']} click="clickSynthesis" />,
    ]}
  >
    <ChipTabs
      name="kinds"
      cell="p_rikiishi_typeItemBtn_unit"
      count={KINDS.length}
      left={0}
      right={0}
      top={-8}
    />
    <node left={0} right={0} top={78} bottom={0} use={painted('card')}>
      <GearGrid
        name="stones"
        cell="p_rikiishi_itemicon_bag_unit"
        left={16}
        right={16}
        top={16}
        bottom={56}
        empty={['没有这类力量石', 'No stones here', '힘의 돌이 없습니다']}
      />
      <Txt name="txtCounter" as="label" role="note" right={28} bottom={20} />
    </node>
  </TeamGearLayout>
)

const SYNTHESIS_WAY = 46
const DETAILS_WAY = 48
const DECOMPOSE_WAY = 52
const FIRST_SOCKET_CLOSED = 1001900
const SOCKET_FRAME = 4

/** The sockets of a creature, and the free stones in the bag. */
export class p_rikiishi_sys extends TeamGearFrame {
  protected readonly closeKey = 'pstone'
  protected readonly push = STONE_BAG.update
  private readonly kinds = new Choice(
    KINDS.map((_, kind) => this.part(`kinds${kind}`, p_rikiishi_typeItemBtn_unit)),
    { chosen: (_, kind) => this.showBag(kind, 0) },
  )

  override initWidget(): void {
    this.kinds.show(KINDS.map((text) => ({ text })))
    super.initWidget()
    this.addStateLister(({ id }) => this.kinds.choose(id), 'q_rikiishi_clickOpenType')
    this.addStateLister(() => this.showBag(ALL), 'q_rikiishi_UpdataBagItem')
  }

  protected showGear(): void {
    for (const socket of socketsOf(this.creature)) {
      const { key, open, goal, stone } = socket
      this.part(`socket${key}`, p_rikiishi_itemicon_unit).setData({
        gear: stone,
        quality: stone ? SOCKET_FRAME : 0,
        closed: !open && !stone && (goal || true),
        plus: true,
        tap: () => this.tapSocket(socket),
      })
    }
    this.showBag(ALL)
  }

  private showBag(kind: number, line?: number): void {
    const stones = freeStones().filter((stone) => kind === ALL || rowOf(stone)?.type === kind)
    const arrow = !!freeSocket(this.creature)
    this.kinds.mark(kind)
    this.list('stones', p_rikiishi_itemicon_bag_unit).showItem(
      stones.map((gear) => ({ gear, arrow, tap: () => this.openDetails(gear) })),
      line,
    )
    this.write('txtCounter', `${stones.length} / ${capacity()}`)
  }

  private tapSocket({ key, open, stone }: Socket): void {
    if (stone) this.openDetails(stone)
    else if (!open) refuse(FIRST_SOCKET_CLOSED + key - 1)
  }

  private openDetails({ id, uid }: Owned): void {
    zqx.CodeBase.openDesignatedUI(DETAILS_WAY, { id, uid, parent: this } satisfies StoneData)
  }

  clickShop(): void {
    openStoneShop()
  }
  clickSynthesis(): void {
    zqx.CodeBase.openDesignatedUI(SYNTHESIS_WAY)
  }
  clickDecompose(): void {
    zqx.CodeBase.openDesignatedUI(DECOMPOSE_WAY)
  }
}
