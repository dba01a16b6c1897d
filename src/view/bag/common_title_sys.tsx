import { ProgressBar, Sprite } from '#engine'
import { Button } from '../../core/component/button'
import { Choice } from '../../core/component/choice'
import { Bar, Btn, Figure, List, Piece, Stand, Txt } from '../../core/kit'
import { globals } from '../../global'
import { text } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { levelText } from './bag_cells'
import { inColumns, sumBonuses, titleLines, titleTotals } from './bonus_lines'
import { common_title_item_unit } from './common_title_item_unit'
import { type TitleEntry, titleRecord, titles } from './titles'

export const layout = (
  <node cover fields={{ closeUIBase: true }}>
    <Piece is="card" left={0} right={0} top={0} height={420}>
      <node left={12} top={20} bottom={24} width={270}>
        <sprite name="spWorn" top={0} centerX={0} scale={0.45} />
        <Piece is="glow" y={-10} scale={1.7} />
        <Stand name="ndRole" y={-86} scale={2} />
        <row bottom={4} centerX={0} gap={10}>
          <Txt name="txtName" as="label" />
          <Txt name="txtLv" as="note" role="note" />
        </row>
      </node>
      <node left={296} right={24} top={24} bottom={28}>
        <node left={0} right={0} top={0} height={64}>
          <sprite name="spTitle" scale={0.6} />
        </node>
        <Txt name="txtBonus" as="note" left={0} top={80} width={180} height={120} overflow="shrink" />
        <Txt name="txtBonus2" as="note" left={188} top={80} width={180} height={120} overflow="shrink" />
        <Txt name="txtWord" as="label" role="note" left={0} right={0} bottom={138} overflow="shrink" />
        <Bar name="barProgress" left={0} right={0} bottom={98}>
          <Txt name="txtProgress" as="barNumber" dark y={1} />
        </Bar>
        <Btn
          name="btnWear"
          label="txtWear"
          kind="gold"
          autoGrey
          centerX={0}
          bottom={0}
          click="clickShowTitle"
        />
      </node>
    </Piece>
    <List name="svTitles" cell="common_title_item_unit" left={0} width={388} top={436} bottom={0} gap={10} />
    <Piece is="card" left={404} right={0} top={436} bottom={0}>
      <Txt text={['总加成', 'Total bonus', '총 보너스']} as="rowTitle" top={22} centerX={0} />
      <scroll left={20} right={20} top={66} bottom={26}>
        <column>
          <Txt name="txtTotal" as="note" align="center" />
        </column>
      </scroll>
    </Piece>
  </node>
)

const WEAR = 1001166
const TAKE_OFF = 1001167
const NO_BONUS = 1001158

/** The titles that a trainer can win, and the one to wear. */
export class common_title_sys extends view_base {
  private readonly titles = new Choice(this.list('svTitles', common_title_item_unit), {
    chosen: (title) => this.lookAt(title),
    key: ({ data }) => data.id,
    repeats: true,
  })

  override initWidget(): void {
    const image = zqx.DataMgr.getDataInst('Role').getRolePlayerId()
    if (image) this.part('ndRole', Figure).showTrainer(image)
    this.follow(this.showAll, 'MsgTitleUpdate')
  }

  private showAll(): void {
    const all = titles()
    this.titles.show(all)
    if (!this.titles.entry) this.titles.mark(0)
    this.showChosen()
    const won = all.filter(({ isWon }) => isWon).flatMap(({ data }) => data.attr ?? [])
    this.write('txtTotal', titleTotals(sumBonuses(won)).join('\n') || text(NO_BONUS))
    this.showTrainer()
  }

  private lookAt({ data, red }: TitleEntry): void {
    this.showChosen()
    if (red) zqx.Net.request(Proto_MAP.Title.MsgRemoveRedReq, { id: data.id })
  }

  private showPicture(part: string, picture: string | undefined): void {
    this.shown(part, !!picture)
    if (picture)
      this.autoSetSprite(
        this.part(part, Sprite),
        `${globals.ResNetPath}title/${picture}`,
        undefined,
        true,
        true,
      )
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
    this.showPicture('spTitle', data.sourse)
    const [left, right] = inColumns(titleLines(attr))
    this.write('txtBonus', left)
    this.write('txtBonus2', right)
    this.write('txtWord', zqx.CodeBase.getConfigRealStr(data, 'word'))
    this.write('txtProgress', `${reached}/${needed}`)
    this.part('barProgress', ProgressBar).progress = needed ? reached / needed : 1
    this.part('btnWear', Button).interactable = isWon
    this.write('txtWear', text(id === this.worn ? TAKE_OFF : WEAR))
  }

  private showTrainer(): void {
    const { name = '', lv } = zqx.DataMgr.getDataInst('Role').getRoleData()
    this.write('txtName', name)
    this.write('txtLv', levelText(lv))
    this.showPicture('spWorn', Config('title')?.[this.worn ?? 0]?.sourse)
  }

  clickShowTitle(): void {
    const { entry } = this.titles
    if (entry?.isWon) zqx.Net.request(Proto_MAP.Title.MsgTitleDress, { id: entry.data.id })
  }
}
