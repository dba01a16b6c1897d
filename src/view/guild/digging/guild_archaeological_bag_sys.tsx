import { Banner, CellGrid, PieceBtn, Pop } from '../../../core/kit'
import { zqx } from '../../../zqx'
import { openRules } from '../../common/open_rules'
import { view_base } from '../../view_base'
import { guild_archaeological_bag_unit } from './guild_archaeological_bag_unit'

export const layout = (
  <Pop title={['公会背包', 'Guild bag', '길드 가방']} width={688} gap={16}>
    <Banner
      wash="stone"
      hero="chest-3"
      things={['map', 'compass-5']}
      width={608}
      height={200}
      title={['寻宝', 'Dig it up', '보물 발굴']}
      line={['使用藏宝图开始', 'Start with a map', '보물 지도로 시작하세요']}
    >
      <PieceBtn name="btnHelp" is="help" right={0} top={0} scale={0.8} click="didClickRule" />
    </Banner>
    <CellGrid
      name="things"
      cell="guild_archaeological_bag_unit"
      height={320}
      empty={['公会商店出售藏宝图', 'The guild shop sells maps', '지도는 길드 상점에서 살 수 있습니다']}
      emptyIcon="icon-bag"
    />
  </Pop>
)

const [NOTICE, DIGGING, RULES] = [1001017, 1003558, 1003560]

/** The player's maps, detectors, fossils and other things of the guild. */
export class guild_archaeological_bag_sys extends view_base {
  override initWidget(): void {
    this.follow(this.draw)
  }

  private draw(): void {
    const { alliBag = [] } = zqx.NewStore.getData('bagInfo')
    this.list('things', guild_archaeological_bag_unit).showItem(alliBag.toSorted((a, b) => a.id - b.id))
  }

  didClickRule(): void {
    openRules(DIGGING, RULES, { title: NOTICE })
  }
}
