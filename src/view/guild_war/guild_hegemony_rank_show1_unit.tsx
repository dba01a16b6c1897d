import { BaseComponent } from '../../core/component/base_component'
import { looks, SpriteList } from '../../core/component/sprite_list'
import { MEDALS, Txt, worded } from '../../core/kit'
import { text } from '../../mgrs/code_base/say'
import type { RankList } from '../../protocol'

/** The columns, each with its place in `rankValue`. */
export const FIGURES = [
  { text: ['星数', 'Stars', '별'], value: 2, x: 62 },
  { text: ['胜负分', 'Win pts', '승점'], value: 1, x: 152 },
  { text: ['总分', 'Score', '총점'], value: 0, x: 244 },
] as const

export const serverText = (servid: number) => worded(['${str0}服', 'Server ${str0}', '${str0} 서버'], servid)

const centred = { y: 3, height: 36, align: 'center', valign: 'center', overflow: 'shrink' } as const

export const layout = (
  <sprite width={608} height={88} use={looks('skin/row', 'skin/row-on')}>
    <sprite name="medal" x={-252} y={3} width={58} height={64} use={looks(...MEDALS)} />
    <Txt name="txtPlace" as="number" role="note" x={-252} width={88} {...centred} />
    <Txt
      name="txtName"
      as="rowTitle"
      size={26}
      left={100}
      top={10}
      width={224}
      height={34}
      overflow="shrink"
    />
    <Txt name="txtServer" as="note" role="note" left={100} top={44} />
    {FIGURES.map(({ x, value }) => (
      <Txt
        name={`txtValue${value}`}
        as="label"
        role={value ? 'normal' : 'stressed'}
        x={x}
        width={84}
        {...centred}
      />
    ))}
  </sprite>
)

const UNRANKED = 1002656

interface Standing {
  cfg: Pick<RankList.AllianceRankData, 'name' | 'servid' | 'rankValue'>
  /** From 0; below that the guild has no place. */
  index: number
  own?: boolean
}

/** A guild in the season's ranking. */
export class guild_hegemony_rank_show1_unit extends BaseComponent {
  initData(_index: number, { cfg, index, own }: Standing): void {
    const medal = !!MEDALS[index]
    this.getComponent(SpriteList)!.index = own
    this.shown('medal', medal)
    this.part('medal', SpriteList).index = index
    this.write('txtPlace', medal ? '' : index < 0 ? '–' : index + 1)
    this.write('txtName', cfg.name)
    this.write('txtServer', serverText(cfg.servid) + (index < 0 ? ` · ${text(UNRANKED)}` : ''))
    for (const { value } of FIGURES) this.write(`txtValue${value}`, cfg.rankValue[value] ?? 0)
  }
}
