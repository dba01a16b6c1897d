import type { NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { getItemPath } from '../../core/component/picture_paths'
import { Avatar, Figure, imageOfLook, Panel, Piece, pressable, Stand, Txt } from '../../core/kit'
import type { map_entity } from '../../map/map_entity'
import type { PlacedVein } from '../../map/mine_veins'
import { roleData } from '../../mgrs/code_base/role'
import type { Held } from '../../newReducer'
import { type OtherPeople, Proto_MAP, type ZuvoMine } from '../../protocol'
import { textColor } from '../../skin/look'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { clockText, heldFor, isOwn, isRare, protectionLeft } from './mining'

interface VeinFaceProps {
  scale: number
  /** Keeps the words readable where the map is small. */
  plateScale?: number
  /** Only the vein and who stands on it. */
  bare?: boolean
}

/** The layout of a `VeinPortal`; the rock stands a little behind its cell, clear of the trainer before it. */
export const VeinFace = ({ scale, plateScale = 1, bare }: VeinFaceProps): NodeRecord => (
  <node scale={scale}>
    <Piece name="ndRareGlow" is="glow" y={76} width={280} height={240} />
    <Piece name="ndPlain" is="shadow" y={34} width={190} height={60} />
    <Piece name="ndRare" is="battle-ring" y={36} width={230} height={70} />
    <sprite name="spIcon" y={88} width={160} height={160} />
    <node name="ndProtected" y={92} scale={1.3} />
    <Stand name="owner" x={104} y={30} size={140} />
    <node name="btnVein" y={100} width={190} height={170} use={pressable('didClick')} />
    <Avatar name="head" y={bare ? 150 : 70} size={bare ? 130 : 80} />
    <Panel
      name="ndPlate"
      is="tooltip"
      anchor={[0.5, 0]}
      y={176}
      scale={plateScale}
      gap={-2}
      padding={{ left: 16, right: 16, top: 8, bottom: 10 }}
      hidden={!!bare}
    >
      <Txt name="txtDesc" as="mapName" dark />
      <Txt name="txtFree" text={['无人占领', 'Unclaimed', '비어 있음']} as="badge" role="enough" dark />
      <row name="ndOwner" gap={8}>
        <Txt name="txtVip" as="badge" role="stressed" dark />
        <Txt name="txtName" as="badge" dark />
      </row>
      <Txt name="txtGuild" as="badge" role="link" dark />
      <Txt name="txtTime" as="badge" dark />
    </Panel>
  </node>
)

const VEIN_WAY = 150
const PROTECTION_ANIMATION = 10039
/** The trainer stops so many rows before a vein. */
const BEFORE = 2

/** A vein on a map of a mine. A tap walks the trainer there and opens it. */
export abstract class VeinPortal extends BaseComponent {
  _mapCp: map_entity | undefined
  private placed!: PlacedVein
  /** Whose looks were last asked for. */
  private ownerId: number | undefined

  /** On a small map it has a shorter label, and the player's own vein bears their head. */
  protected abstract readonly small: boolean

  setMonster(placed: PlacedVein): void {
    this.placed = placed
  }

  setShow(show: boolean): void {
    this.node.active = show
  }

  override initWidget(): void {
    this.part('ndProtected').addChild(zqx.ResMgr.createAnimById(PROTECTION_ANIMATION))
    this.addStateLister((state) => 'mineList' in state && this.takeVein(state), 'update_mine_data')
    this.addStateLister((look) => this.showOwner(look), 'MsgOtherPeopleSceneLookRsp')
    this.takeVein(zqx.NewStore.getData('MineInfo'))
    this.schedule(this.tick, 1)
  }

  private get kind() {
    return Config('mineReward')?.[this.placed.list.meid]
  }

  private get label(): string {
    const name = this.kind ? zqx.CodeBase.getConfigRealStr(this.kind, 'name') : ''
    return this.small ? name : `Lv.${this.placed.item.level} ${name}`
  }

  private takeVein({ id, mineList }: Held<Partial<ZuvoMine.MsgMineGetInfoRsp>>): void {
    const { item, list } = this.placed
    const vein = id === item.id ? mineList?.find(({ pos }) => pos === list.pos) : undefined
    if (vein) this.placed = { ...this.placed, list: vein }
    this.draw()
  }

  private draw(): void {
    const { kind, placed } = this
    const { owner } = placed.list
    const rare = isRare(kind)
    this.picture('spIcon', kind && getItemPath(kind.icon))
    this.shown('ndPlain', !rare)
    for (const part of ['ndRare', 'ndRareGlow']) this.shown(part, rare)
    this.write('txtDesc', this.label)
    this.part('txtDesc').color = textColor.onDark[rare ? 'stressed' : 'normal']
    this.shown('txtFree', !owner)
    for (const part of ['ndOwner', 'txtTime']) this.shown(part, !!owner)
    this.write('txtName', owner?.name)
    this.write('txtVip', `vip ${owner?.vip ?? 0}`)
    this.shown('txtVip', !!owner?.vip)
    this.write('txtGuild', `<${owner?.aname ?? ''}>`)
    this.shown('txtGuild', !!owner?.aname)
    this.part('txtTime').color = textColor.onDark[isOwn(placed.list) ? 'enough' : 'short']
    this.shown('head', this.small && isOwn(placed.list))
    if (this.small) this.part('head', Avatar).show({ head: roleData().head })
    this.tick()
    if (!owner || owner.roleId !== this.ownerId) this.shown('owner', false)
    this.ownerId = owner?.roleId
    if (owner && !this.part('owner').active)
      zqx.Net.request(Proto_MAP.OtherPeople.MsgOtherPeopleSceneLookReq, { roleId: owner.roleId })
  }

  private showOwner(look: OtherPeople.MsgOtherPeopleSceneLookRsp): void {
    const image = look.roleId === this.ownerId && imageOfLook({ sex: look.sex, wardrobe: look.wardrobe })
    if (!image) return
    this.shown('owner', true)
    this.part('owner', Figure).showTrainer(image)
  }

  private readonly tick = (): void => {
    const { list } = this.placed
    this.shown('ndProtected', !!list.owner && protectionLeft(list) >= 0)
    if (list.owner) this.write('txtTime', clockText(heldFor(list)))
  }

  /** A small map has no trainer of its own. */
  didClick(): void {
    const [x, y] = this.placed.pos
    zqx.SceneMgr.getCurMap()?.moveTo({ x, y: y + BEFORE }, () => {
      const { list, item } = this.placed
      const data = {
        desc: this.label,
        name: list.owner?.name ?? '',
        occupyBool: !!list.owner,
        list,
        item,
        mineRew: this.kind,
      }
      zqx.CodeBase.openDesignatedUI(VEIN_WAY, { data })
    })
  }
}
