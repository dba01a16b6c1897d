import { BaseComponent } from '../../core/component/base_component'
import { Pending } from '../../core/component/pending'
import { Btn, BtnFace, List, Piece, TimeLeft, Txt } from '../../core/kit'
import { tell } from '../../mgrs/code_base/say'
import { Proto_MAP } from '../../protocol'
import { zqx } from '../../zqx'
import { rowsOf } from '../activity'
import {
  FREE_LEFT,
  LEVEL_HEIGHT,
  PREMIUM_LEFT,
  pass_check_reward_view_item_unit,
} from './pass_check_reward_view_item_unit'
import { countDown, PASS, type PassPanel } from './season'
import { type Level, levelsOf, pinnedIndex, readyPrizes } from './track'
import { claimed, type Pass } from './waiting'

const GAP = 6
const FOOT = 92
const heading = { as: 'label', dark: true, centerY: 1 } as const

export const layout = (
  <node cover>
    <Piece is="pill" left={0} right={0} top={0} height={44}>
      <Txt text={['等级', 'Level', '레벨']} role="note" left={28} {...heading} />
      <Txt text={['免费', 'Free', '무료']} left={FREE_LEFT + 4} {...heading} />
      <Txt text={['高级', 'Premium', '프리미엄']} role="stressed" left={PREMIUM_LEFT + 4} {...heading} />
    </Piece>
    <List
      name="levels"
      cell="pass_check_reward_view_item_unit"
      empty={false}
      gap={GAP}
      left={0}
      right={0}
      top={50}
      bottom={FOOT + LEVEL_HEIGHT + 22}
    />
    <node name="ndPinned" left={0} right={0} bottom={FOOT} height={LEVEL_HEIGHT} hidden>
      <prefab name="pinned" is="pass_check_reward_view_item_unit" cover />
      <Piece is="crown" width={56} height={56} left={4} top={-16} rotation={-18} />
    </node>
    <TimeLeft name="time" left={8} bottom={20} />
    <Btn
      name="btnAll"
      text={['一键领取', 'Claim all', '모두 받기']}
      right={0}
      bottom={0}
      click="didClickAll"
    />
  </node>
)

const NOTHING_TO_CLAIM = 1002968

/** The levels of the pass, with the next milestone pinned under them. */
export class pass_check_reward_view_unit extends BaseComponent implements PassPanel {
  private readonly claiming = new Pending(this).untilDiffers(claimed)
  private readonly rows = this.list('levels', pass_check_reward_view_item_unit)
  private levels: Level[] = []
  private reached = 0
  private pinned: Level | undefined

  override initWidget(): void {
    this.rows.node.on('scrolling', () => this.pin())
  }

  updateView(pass: Pass): void {
    this.levels = levelsOf(pass, rowsOf(PASS) ?? [])
    this.reached = pass.data.lv ?? 0
    this.rows.showItem(this.levels)
    this.pin()
    this.part('btnAll', BtnFace).show(this.ready.length ? 'gold' : 'grey')
    countDown(this.part('time', TimeLeft), zqx.CodeBase.getSecondToByTimeString)
  }

  private get ready(): number[] {
    return this.levels
      .slice(0, this.reached)
      .flatMap(readyPrizes)
      .map(({ pos }) => pos)
  }

  private pin(): void {
    const level = this.levels[pinnedIndex(this.rows.offset.y / (LEVEL_HEIGHT + GAP), this.levels.length)]
    if (level === this.pinned) return
    this.pinned = level
    this.shown('ndPinned', !!level)
    if (level) this.part('pinned', pass_check_reward_view_item_unit).show(level, true)
  }

  didClickAll(): void {
    const posList = this.ready
    if (posList.length) this.claiming.ask(Proto_MAP.Activity.MsgActPassCardGetRwdReq, { posList })
    else tell(NOTHING_TO_CLAIM)
  }
}
