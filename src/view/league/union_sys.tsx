import { instantiate } from '#engine'
import { Choice } from '../../core/component/choice'
import { ChipTabs } from '../../core/kit'
import { tell } from '../../mgrs/code_base/say'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import {
  DIVISIONS,
  finalistsOf,
  finalsRecordsOf,
  hasEntrants,
  hasFinalists,
  NO_BRACKET,
  ownDivision,
} from './contest'
import { DECIDED, isOver } from './finals'
import { LeaguePanel } from './panel'
import { Phase } from './schedule'
import { union_title_item_unit } from './union_title_item_unit'

const OVER = 1003789
const NO_BRACKET_IN_PHASE: Record<number, number> = { 1: NO_BRACKET, 2: 1003792 }

interface Tab {
  text: number
  panel: string
  /** The tip that says why it can't be entered now. */
  closed?(phase: number): number | undefined
}

const noBracket = (phase: number) =>
  DIVISIONS.some(hasEntrants) ? undefined : (NO_BRACKET_IN_PHASE[phase] ?? OVER)
const noFinalists = () => (DIVISIONS.some(hasFinalists) ? undefined : NO_BRACKET)
const isDecided = (division: number) =>
  hasFinalists(division) &&
  (finalistsOf(division).some(({ winStage }) => winStage === DECIDED) || isOver(finalsRecordsOf(division)))

const REWARDS: Tab = { text: 1003719, panel: 'union_hs_jlxq_unit' }
const MODES: Tab[][] = [
  [
    { text: 1003617, panel: 'union_hs_shxx_unit' },
    { text: 1003717, panel: 'union_hs_scxq_unit', closed: noBracket },
    { text: 1003718, panel: 'union_hs_sspm_unit' },
    REWARDS,
  ],
  [
    { text: 1003780, panel: 'union_jy_gjxx_unit' },
    { text: 1003781, panel: 'union_jy_sczl_unit', closed: noFinalists },
    {
      text: 1003782,
      panel: 'union_jy_zdxq_unit',
      closed: () => (DIVISIONS.some(isDecided) ? OVER : noFinalists()),
    },
    REWARDS,
  ],
]
const TABS = [0, 1, 2, 3]

export const layout = (
  <node cover needs={MODES.flat().map(({ panel }) => panel)}>
    <ChipTabs name="tab" cell="union_title_item_unit" count={TABS.length} left={0} right={0} top={-8} />
    <node name="ndMiddle" left={0} right={0} top={80} bottom={4} />
  </node>
)

/** The league's preliminaries or its finals: four tabs, each with a panel. */
export class union_sys extends view_base {
  private mode = 0
  private readonly additional = { jy_selectClass: 0 }
  private readonly phase = new Phase()
  private readonly panels = new Map<number, LeaguePanel>()
  private readonly tabs = new Choice(
    TABS.map((at) => this.part(`tab${at}`, union_title_item_unit)),
    {
      may: (_, index) => this.mayEnter(index),
      chosen: (_, index) => zqx.NewStore.triggerDesignListener('union_btnTitle', { index }),
    },
  )

  private get modeTabs(): Tab[] {
    return MODES[this.mode] ?? []
  }

  override initData({ openId = 0 }: { openId?: number } = {}): void {
    this.mode = openId
  }

  override initWidget(): void {
    this.additional.jy_selectClass = ownDivision()
    this.addStateLister(({ index }) => this.showPanel(index), 'union_btnTitle')
    this.addStateLister(() => this.tabs.show(this.modeTabs), 'union_competitionData')
    this.addStateLister(({ type }) => {
      this.additional.jy_selectClass = type
    }, 'union_jy_selectClass')
    this.tabs.show(this.modeTabs.slice(0, 1))
    this.tabs.choose(0)
  }

  private mayEnter(index: number): boolean {
    const why = this.modeTabs[index]?.closed?.(this.phase.read().id)
    if (why) tell(why)
    return !why
  }

  private showPanel(index: number): void {
    const tab = this.modeTabs[index]
    if (!tab) return
    this.tabs.mark(index)
    for (const [at, { node }] of this.panels) node.active = at === index
    const known = this.panels.get(index)
    if (known) return known.updateShow()
    const panel = instantiate(tab.panel).getComponent(LeaguePanel)!
    this.panels.set(index, panel)
    panel.initData(0, { openid: this.mode, additional: this.additional })
    this.part('ndMiddle').addChild(panel.node)
  }
}
