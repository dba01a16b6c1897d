import { Sprite } from '#engine'
import { imageOfTrainer } from '../../core/component/picture_paths'
import { looks, SpriteList } from '../../core/component/sprite_list'
import { Figure, Piece, pressable, Stand, Txt } from '../../core/kit'
import { globals } from '../../global'
import type { RankList } from '../../protocol'
import { Config } from '../../tables'
import { nextProfile } from '../friend'
import { RankedCell } from './ranked_cell'

const WIDTH = 212
/** The block on which the trainer stands; the list hides its lower part. */
const BLOCK = 180
const TEXT = WIDTH - 28

const CREATURE = 1
const TRAINER = 1.8

export const layout = (
  <node width={WIDTH} height={420} use={pressable('clickFriendHeadBtn')}>
    <Piece is="card" width={WIDTH} height={BLOCK} bottom={0} />
    <column bottom={BLOCK - 74} gap={2}>
      <Txt name="txtName" as="rowTitle" width={TEXT} align="center" overflow="shrink" />
      <Txt name="txtValue" as="note" role="note" width={TEXT} align="center" overflow="shrink" />
    </column>
    <Stand name="ndModel" bottom={BLOCK} />
    <column bottom={BLOCK + 140} gap={2}>
      <sprite name="spCrown" use={looks('skin/crown-1', 'skin/crown-2', 'skin/crown-3')} />
      <sprite name="spTitle" scale={0.5} />
    </column>
  </node>
)

/** One of the first three of a ranking list. */
export class rank_list_role_unit extends RankedCell {
  protected showFace(
    { title = 0, wardrobeid, sex }: RankList.RankData,
    place: number,
    species?: number,
  ): void {
    const isTrainer = species === undefined
    const crown = this.part('spCrown', SpriteList)
    crown.index = place
    crown.node.active = isTrainer
    const picture = isTrainer && Config('title')?.[title]?.sourse
    const spTitle = this.part('spTitle', Sprite)
    spTitle.node.active = !!picture
    if (picture) this.autoSetSprite(spTitle, `${globals.ResNetPath}title/${picture}`)

    const figure = this.part('ndModel', Figure)
    figure.node.setScale(isTrainer ? TRAINER : CREATURE)
    const image = isTrainer ? imageOfTrainer(wardrobeid, sex) : Config('card')?.[species]?.image
    if (image && isTrainer) figure.showTrainer(image)
    else if (image) figure.showCreature(image)
  }

  override clickFriendHeadBtn(): void {
    if (!this.isOwn) nextProfile.duel = true
    super.clickFriendHeadBtn()
  }
}
