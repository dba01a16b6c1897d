import { getCellHeadPath, getPortraitPath } from '../../core/component/picture_paths'
import { looks, SpriteList } from '../../core/component/sprite_list'
import { CellFrame, Piece, pressable, Txt } from '../../core/kit'
import type { RankList } from '../../protocol'
import { Config } from '../../tables'
import { RankedCell } from './ranked_cell'

const FACE = 80

export const layout = (
  <sprite width={648} height={112} use={[looks('skin/row', 'skin/row-on'), pressable('clickFriendHeadBtn')]}>
    <Txt name="txtPlace" as="number" left={12} centerY={3} width={64} align="center" overflow="shrink" />
    <node left={84} centerY={3} width={FACE} height={FACE}>
      <CellFrame name="ndCreature" width={FACE} height={FACE} />
      <sprite name="spHead" width={62} height={62} />
      <Piece name="ndTrainer" is="head-frame" width={FACE} height={FACE} />
    </node>
    <Txt name="txtName" as="rowTitle" left={180} centerY={3} width={220} overflow="shrink" />
    <Txt name="txtValue" as="label" right={24} centerY={3} width={210} align="right" overflow="shrink" />
  </sprite>
)

/** A trainer below the podium of a ranking list. */
export class rank_list_unit extends RankedCell {
  protected showFace(cfg: RankList.RankData, place: number, species: number | undefined): void {
    this.getComponent(SpriteList)!.index = this.isOwn
    this.write('txtPlace', place + 1)
    const isCreature = species !== undefined
    this.shown('ndCreature', isCreature)
    this.shown('ndTrainer', !isCreature)
    this.part('ndCreature', SpriteList).index = Config('card')?.[species ?? 0]?.quality
    const head = isCreature ? getCellHeadPath(species) : getPortraitPath(cfg.head)
    this.picture('spHead', head)
  }
}
