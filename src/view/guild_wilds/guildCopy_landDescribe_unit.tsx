import { Label, ProgressBar } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import {
  AnimHolder,
  Bar,
  Btn,
  BtnFace,
  inlaid,
  Landscape,
  List,
  Piece,
  Plinth,
  RoundBtn,
  Stamp,
  Txt,
} from '../../core/kit'
import { askBattle } from '../../entity/ask_battle'
import { tell, text } from '../../mgrs/code_base/say'
import { type AlliArea, Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { colorName } from '../item/item_face'
import { guildCopy_landItem_icon_unit } from './guildCopy_landItem_icon_unit'
import { Fight, forgetNewBosses, Way, wilds } from './wilds'

const COLUMN = { left: 232, width: 358 }

export const layout = (
  <Piece is="row" width={608} height={300}>
    <Landscape land="dusk" left={12} top={12} width={208} height={272}>
      <Plinth name="boss" size={190} y={-78} />
      <Piece name="ndLock" is="lock" y={-10} scale={1.6} />
      <AnimHolder name="arrival" y={-10} />
      <Txt name="txtNumber" as="label" dark top={16} centerX={0} />
      <Stamp name="ndFallen" text={['已击败', 'Defeated', '처치 완료']} y={-80} />
    </Landscape>
    <Txt name="txtName" as="rowTitle" {...COLUMN} width={270} top={14} height={36} overflow="shrink" />
    <Txt
      name="txtHint"
      text={['先击败前面的首领', 'Yet to appear', '아직 나타나지 않음']}
      as="rowTitle"
      role="note"
      left={COLUMN.left}
      top={14}
    />
    <row left={COLUMN.left} top={52} gap={8}>
      <Txt text={['推荐战力', 'Recommended power', '권장 전투력']} as="note" role="note" />
      <Txt name="txtPower" as="label" />
    </row>
    <Bar name="health" is="bar-red" {...COLUMN} top={88}>
      <Txt name="txtHealth" as="barNumber" dark y={1} />
    </Bar>
    <List
      name="rewards"
      cell="guildCopy_landItem_icon_unit"
      direction="horizontal"
      gap={8}
      cellScale={0.75}
      enterAnim={false}
      left={COLUMN.left}
      width={270}
      top={128}
      height={78}
      use={inlaid}
    />
    <RoundBtn name="btnRanking" icon="icon-rank" size={76} right={16} top={128} click="didOpenRank" />
    <Btn
      name="btnWarmUp"
      text={['热身', 'Warm up', '연습']}
      as="small"
      width={172}
      left={COLUMN.left}
      bottom={16}
      click="didClickWarmUp"
    />
    <Btn
      name="btnFight"
      text={['挑战', 'Fight', '도전']}
      as="small"
      width={172}
      right={18}
      bottom={16}
      click="didClickiBattle"
    />
  </Piece>
)

const [NUMBER, FALLEN, NO_FIGHTS, NO_WARM_UPS] = [1003261, 1003528, 1003265, 1003266]
const ARRIVAL = 10058
const UNKNOWN = [{ quality: 1 }, { quality: 1 }, { quality: 1 }]

export interface BossEntry {
  areaId: number
  bossId: number
  bossList: AlliArea.AlliAreaBoss[]
  /** Its place in the area's chain, from 1. */
  idx: number
}

/** Nothing for a boss that has not appeared yet. */
export const recordOf = ({ bossId, bossList }: BossEntry) => bossList.find(({ id }) => id === bossId)

/** A boss of an area. Any that lives can be tried in a warm-up; only the foremost can be hurt. */
export class guildCopy_landDescribe_unit extends BaseComponent {
  private entry!: BossEntry

  initData(_index: number, entry: BossEntry): void {
    this.entry = entry
    const boss = recordOf(entry)
    const row = Config('allianceareaboss')?.[entry.bossId]
    const { hp: full = 0, power = 0 } = row ?? {}
    const card = boss && row && Config('card')?.[row.card]
    this.write('txtNumber', text(NUMBER, entry.idx))
    this.shown('ndLock', !boss)
    this.shown('txtHint', !boss)
    this.shown('ndFallen', boss && boss.hp <= 0)
    this.part('boss', Plinth).showImage(card?.image)
    this.write('txtName', card && zqx.CodeBase.getConfigRealStr(card, 'name'))
    if (card) colorName(this.part('txtName', Label), card.quality)
    this.part('health', ProgressBar).progress = boss && full ? boss.hp / full : 0
    this.write('txtHealth', boss ? `${boss.hp}/${full}` : '? ? ? ? ? ? ? ?')
    this.write('txtPower', boss ? zqx.CodeBase.formatNumToBig(power) : '????')
    this.list('rewards', guildCopy_landItem_icon_unit).showItem(boss?.rwdList ?? UNKNOWN)
    const { battle = 0, simulate = 0 } = wilds()
    this.part('btnWarmUp', BtnFace).show(this.allows(Fight.warmUp) && simulate > 0 ? 'blue' : 'grey')
    this.part('btnFight', BtnFace).show(this.allows(Fight.real) && battle > 0 ? 'gold' : 'grey')
    if (!wilds().newOpenBoss?.includes(entry.idx)) return
    forgetNewBosses()
    this.part('arrival', AnimHolder).play(ARRIVAL, 1)
  }

  private allows(type: number): boolean {
    const boss = recordOf(this.entry)
    if (!boss || boss.hp <= 0) return false
    return (
      type === Fight.warmUp || wilds().openBoss?.find(({ bossId }) => bossId === boss.id)?.idx === boss.idx
    )
  }

  private fight(type: number, left: number | undefined, noneLeft: number): void {
    const boss = recordOf(this.entry)
    if (boss && boss.hp <= 0) return tell(FALLEN)
    if (!boss || !this.allows(type)) return
    if ((left ?? 0) <= 0) return tell(noneLeft)
    askBattle(() =>
      zqx.Net.request(Proto_MAP.AlliArea.MsgAlliAreaBattleReq, {
        idx: boss.idx,
        type,
        areaId: this.entry.areaId,
      }),
    )
  }

  didClickiBattle(): void {
    this.fight(Fight.real, wilds().battle, NO_FIGHTS)
  }

  didClickWarmUp(): void {
    this.fight(Fight.warmUp, wilds().simulate, NO_WARM_UPS)
  }

  didOpenRank(): void {
    const { idx, areaId } = this.entry
    zqx.CodeBase.openDesignatedUI(Way.ranking, { idx, areaId })
  }
}
