import { List, levelText, Pop, profileOf, type RankPlace, Txt } from '../../core/kit'
import { roleData } from '../../mgrs/code_base/role'
import { text } from '../../mgrs/code_base/say'
import { type AlliArea, Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { guildCopy_hurtRank_unit } from './guildCopy_hurtRank_unit'
import { wilds } from './wilds'

export const layout = (
  <Pop title={['伤害排行', 'Damage ranking', '피해 순위']} width={688} gap={10}>
    <List
      name="places"
      cell="guildCopy_hurtRank_unit"
      gap={8}
      width={608}
      height={600}
      empty={['还没有人出手', 'Nobody has landed a blow yet', '아직 아무도 공격하지 않았습니다']}
      emptyIcon="icon-rank"
    />
    <row gap={12}>
      <Txt text={['我的排名', 'Your rank', '내 순위']} as="label" role="note" />
      <Txt name="txtOwnRank" as="rowTitle" role="stressed" />
    </row>
    <prefab is="guildCopy_hurtRank_unit" name="own" />
  </Pop>
)

const [UNRANKED, POWER, DAMAGE] = [1002048, 1001496, 1003268]

function placeOf(who: Partial<AlliArea.AlliAreaRank>): RankPlace {
  const { rank, lv = 0, name = '', power = 0, damage = 0 } = who
  const { formatNumToBig } = zqx.CodeBase
  return {
    place: rank,
    who,
    name: `${levelText(lv)} ${name}`,
    note: text(POWER, formatNumToBig(power)),
    label: text(DAMAGE),
    value: formatNumToBig(damage, 1),
    tap: profileOf(who),
  }
}

/** Who has hurt a boss most. */
export class guildCopy_hurtRank_pop extends view_base {
  private boss!: AlliArea.MsgAlliAreaRankReq

  override initData({ idx, areaId }: AlliArea.MsgAlliAreaRankReq): void {
    this.boss = { idx, areaId }
  }

  override initWidget(): void {
    this.follow(this.draw)
    this.nowAndAt(() => zqx.Net.request(Proto_MAP.AlliArea.MsgAlliAreaRankReq, this.boss), 'newDay')
  }

  private draw(): void {
    const { rank = [], my } = wilds()
    this.list('places', guildCopy_hurtRank_unit).showItem(rank.map(placeOf))
    this.write('txtOwnRank', my && my.rank > 0 ? my.rank : text(UNRANKED))
    this.part('own', guildCopy_hurtRank_unit).initData(0, { ...placeOf(my ?? roleData()), own: true })
  }
}
