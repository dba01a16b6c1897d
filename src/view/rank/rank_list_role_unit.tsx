import { Sprite } from '#engine'
import { imageOfTrainer } from '../../core/component/picture_paths'
import { looks, SpriteList } from '../../core/component/sprite_list'
import { Figure, Piece, pressable, Stand, Txt } from '../../core/kit'
import { globals } from '../../global'
import type { RankList } from '../../protocol'
import { Config } from '../../tables'
import { RankedCell } from './ranked_cell'

const WIDTH = 212
const TEXT = WIDTH - 32

const CREATURE = 1
const TRAINER = 1.8

export const layout = (
  <node width={WIDTH} height={380} use={pressable('clickFriendHeadBtn')}>
    <Piece is="card" width={WIDTH} height={180} bottom={0} />
    <Txt name="txtName" as="rowTitle" top={292} width={TEXT} align="center" overflow="shrink" />
    <Txt name="txtValue" as="note" role="note" top={328} width={TEXT} align="center" overflow="shrink" />
    <Stand name="ndModel" bottom={180} />
    <sprite name="spTitle" top={60} scale={0.5} />
    <sprite name="spCrown" top={0} use={looks('skin/crown-1', 'skin/crown-2', 'skin/crown-3')} />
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
    if (picture) this.autoSetSprite(spTitle, `${globals.ResNetPath}title/${picture}`)
    else this.releaseNetPath(spTitle)

    const figure = this.part('ndModel', Figure)
    figure.node.setScale(isTrainer ? TRAINER : CREATURE)
    const image = isTrainer ? imageOfTrainer(wardrobeid, sex) : Config('card')?.[species]?.image
    if (image && isTrainer) figure.showTrainer(image)
    else if (image) figure.showCreature(image)
  }

  override clickFriendHeadBtn(): void {
    if (!this.isOwn) globals.duel = true
    super.clickFriendHeadBtn()
  }
}
