import { Sprite } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { AT_TOP, Piece, painted, Txt, worded } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import { skinAtlas } from '../../skin/atlas'
import type { PetHouseRow } from '../../tables/rows/rearing'

export const layout = (
  <node width={648} height={76} use={painted('row')}>
    <sprite name="spIcon" left={16} centerY={3} width={52} height={52} />
    <Txt
      name="txtNow"
      as="rowTitle"
      left={84}
      right={190}
      centerY={3}
      height={40}
      valign="center"
      overflow="shrink"
    />
    <Piece is="stat-arrow" right={140} centerY={3} width={32} height={32} />
    <Txt name="txtNext" as="rowTitle" role="enough" right={20} centerY={3} width={104} />
  </node>
)

export const GAINS = [
  { column: 'id', words: 1002572, icon: 'icon-city' },
  { column: 'mineNum', words: 1003355, icon: 'icon-hammer' },
  { column: 'statueNum', words: 1003356, icon: 'icon-podium' },
  { column: 'islandNum', words: 1003357, icon: 'icon-compass' },
  { column: 'moodNum', words: 1003358, icon: 'icon-balloon' },
] as const

/** One thing that grows with the house: what it is now, and at the next level. */
export class breedingRoom_kernel_unit extends BaseComponent {
  initData(
    _index: number,
    { type, now, next }: { type: number; now: PetHouseRow; next: PetHouseRow | undefined },
  ): void {
    const { column, words, icon } = GAINS[type]!
    this.part('spIcon', Sprite).spriteFrame = skinAtlas.getSpriteFrame(icon)
    this.write('txtNow', text(words, now[column] ?? 0))
    this.write('txtNext', next ? (next[column] ?? 0) : worded(AT_TOP))
  }
}
