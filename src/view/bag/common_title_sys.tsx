import { Choice } from '../../core/component/choice'
import { Pending } from '../../core/component/pending'
import { getTitlePath } from '../../core/component/picture_paths'
import { Btn, BtnFace, Gauge, List, levelText, Piece, Stage, Strip, Txt } from '../../core/kit'
import { Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { Bonuses, sumBonuses, titleStats, titleTotals } from './bonuses'
import { common_title_item_unit } from './common_title_item_unit'
import { type TitleEntry, titleRecord, titles } from './titles'

/** Widths of the cards of the chosen title and of the totals, and the height of the lowest part. */
const SIDE = 290
const TOTALS = 338
const LOWER = 364

export const layout = (
  <node cover fields={{ closeUIBase: true }}>
    <node left={0} right={0} top={0} bottom={LOWER + 260}>
      <Stage name="stage" land="arena" left={0} right={SIDE + 12} top={0} bottom={0}>
        <Strip
          name="ndWorn"
          is="pill"
          height={42}
          gap={6}
          padding={{ left: 8, right: 18 }}
          centerX={0}
          bottom={14}
        >
          <Piece is="tick" width={32} height={32} />
          <Txt name="txtWorn" as="label" role="stressed" dark />
        </Strip>
      </Stage>
      <Piece is="card" width={SIDE} right={0} top={0} bottom={0}>
        <column centerX={0} centerY={2} gap={16}>
          <sprite name="spTitle" width={180} height={72} />
          <Txt
            name="txtWord"
            as="label"
            role="note"
            width={250}
            height={60}
            align="center"
            valign="center"
            overflow="shrink"
          />
          <Gauge name="progress" width={250} />
          <Btn name="btnWear" label="txtWear" click="clickShowTitle" />
        </column>
      </Piece>
    </node>
    <Bonuses name="bonuses" dark left={0} right={0} bottom={LOWER + 8} height={244} />
    <List
      name="svTitles"
      cell="common_title_item_unit"
      left={0}
      right={TOTALS + 12}
      height={LOWER}
      bottom={0}
      gap={4}
      empty={['还没有称号', 'No titles yet', '아직 칭호가 없습니다']}
    />
    <Piece is="card" width={TOTALS} right={0} height={LOWER} bottom={0}>
      <Txt text={['总加成', 'Total bonus', '총 보너스']} as="rowTitle" top={16} centerX={0} />
      <Bonuses name="totals" columns={1} left={16} right={16} top={58} bottom={20} />
    </Piece>
  </node>
)

const WEAR = 1001166
const TAKE_OFF = 1001167

/** The titles that a trainer can win, and the one to wear. */
export class common_title_sys extends view_base {
  private readonly titles = new Choice(this.list('svTitles', common_title_item_unit), {
    chosen: (title) => this.lookAt(title),
    key: ({ data }) => data.id,
    repeats: true,
  })
  /** The same request wears a title and takes it off. */
  private readonly dressing = new Pending(this)

  override initWidget(): void {
    this.follow(this.showAll)
  }

  private showAll(): void {
    const all = titles()
    this.titles.show(all)
    if (!this.titles.entry) this.titles.mark(0)
    this.showChosen()
    const won = all.filter(({ isWon }) => isWon).flatMap(({ data }) => data.attr ?? [])
    this.part('totals', Bonuses).show(titleTotals(sumBonuses(won)))
    this.showTrainer()
  }

  private lookAt({ data, red }: TitleEntry): void {
    this.showChosen()
    if (red) zqx.Net.request(Proto_MAP.Title.MsgRemoveRedReq, { id: data.id })
  }

  private get worn(): number | undefined {
    return zqx.NewStore.getData('titleInfo').currentDress
  }

  private showChosen(): void {
    const { entry } = this.titles
    if (!entry) return
    const { data, isWon } = entry
    const { get_data: needed, attr = [], id } = data
    const reached = Math.min(Math.max(titleRecord(id)?.condition ?? 0, 0), needed)
    this.picture('spTitle', getTitlePath(id))
    this.part('bonuses', Bonuses).show(titleStats(attr))
    this.write('txtWord', zqx.CodeBase.getConfigRealStr(data, 'word'))
    this.part('progress', Gauge).show(reached, needed, `${reached}/${needed}`)
    const button = this.part('btnWear', BtnFace)
    if (id === this.worn) button.show('blue', TAKE_OFF)
    else button.show(isWon ? 'gold' : 'grey', WEAR)
  }

  private showTrainer(): void {
    const role = zqx.DataMgr.getDataInst('Role')
    const { name, lv } = role.getRoleData()
    const plate = { name, line: levelText(lv), title: this.worn }
    this.part('stage', Stage).showImage(role.getRolePlayerId(), plate, 'trainer')
    const worn = Config('title')?.[this.worn ?? 0]
    this.shown('ndWorn', !!worn)
    this.write('txtWorn', worn && zqx.CodeBase.getConfigRealStr(worn, 'name'))
  }

  clickShowTitle(): void {
    const { entry } = this.titles
    if (entry?.isWon) this.dressing.ask(Proto_MAP.Title.MsgTitleDress, { id: entry.data.id })
  }
}
