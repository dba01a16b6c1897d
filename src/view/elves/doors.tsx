import { type Content, component, type NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Piece, RoundBtn, Txt } from '../../core/kit'
import { type GearKind, levelFor } from './gear_ways'

/** Of the round buttons on a stage. */
export const DOOR = 76

/** The way to a creature's details, and more beside it, in the lower left corner of its stage. */
export const DetailDoors = ({ children }: { children: Content }): NodeRecord => (
  <row left={18} bottom={16} gap={14}>
    <RoundBtn
      name="btnDetails"
      size={DOOR}
      icon="search"
      text={['详情', 'Details', '상세']}
      click="didClickXQ"
    />
    {children}
  </row>
)

/** Is seen until the trainer's level opens the way that it hangs on. */
class GearLock extends BaseComponent {
  kind: GearKind = 'equipment'

  override initWidget(): void {
    this.follow(this.draw)
  }

  private draw(): void {
    this.node.opacity = levelFor(this.kind) ? 255 : 0
  }
}

const Lock = ({ kind }: { kind: GearKind }) => (
  <Piece is="lock" width={36} height={36} right={-4} top={-4} use={component(GearLock, { kind })} />
)

/** The ways to what a creature wears and holds, in the lower right corner of its stage. */
export const GearDoors = (): NodeRecord => (
  <column right={18} bottom={16} gap={8} align="end">
    <node width={DOOR + 4} height={DOOR + 4}>
      <prefab is="elves_gear_unit" name="gear" y={4} scale={0.7} />
      <Txt text={['装备', 'Gear', '장비']} as="mapName" dark y={-36} />
      <Lock kind="equipment" />
    </node>
    <row gap={8}>
      <RoundBtn size={DOOR} icon="icon-bag" text={['携带', 'Held', '소지품']} click="didClickXDQ">
        <Lock kind="carried" />
      </RoundBtn>
      <RoundBtn
        name="btnStones"
        size={DOOR}
        icon="cur-diamond"
        text={['力量石', 'Stones', '힘의 돌']}
        click="didClickPLS"
      >
        <Lock kind="stones" />
      </RoundBtn>
    </row>
  </column>
)
