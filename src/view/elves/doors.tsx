import type { Content, NodeRecord } from '#engine'
import { RoundBtn, Txt } from '../../core/kit'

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

/** The ways to what a creature wears and holds, in the lower right corner of its stage. */
export const GearDoors = (): NodeRecord => (
  <column right={18} bottom={16} gap={8} align="end">
    <node width={DOOR + 4} height={DOOR + 4}>
      <prefab is="elves_gear_unit" name="gear" y={4} scale={0.7} />
      <Txt text={['装备', 'Gear', '장비']} as="mapName" dark y={-36} />
    </node>
    <row gap={8}>
      <RoundBtn size={DOOR} icon="icon-bag" text={['携带', 'Held', '소지품']} click="didClickXDQ" />
      <RoundBtn
        name="btnStones"
        size={DOOR}
        icon="cur-diamond"
        text={['力量石', 'Stones', '힘의 돌']}
        click="didClickPLS"
      />
    </row>
  </column>
)
