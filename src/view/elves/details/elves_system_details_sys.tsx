import { Widget } from '#engine'
import {
  EmptyState,
  factsOf,
  Landscape,
  List,
  PieceBtn,
  painted,
  RoundBtn,
  Stage,
  StatGrid,
  Txt,
  viewGround,
} from '../../../core/kit'
import { teamsOf } from '../../../mgrs/code_base/creatures'
import { text } from '../../../mgrs/code_base/say'
import { baseColumns } from '../../../rules/stats'
import { Config } from '../../../tables'
import type { SpeciesRow } from '../../../tables/rows/card'
import { zqx } from '../../../zqx'
import { view_base } from '../../view_base'
import { DOOR } from '../doors'
import { aptitudeLine } from '../elves_face_unit'
import { elvesFlags, openOver } from '../events'
import { FIRST_HEADING, lessonsOf, NO_MORE, NOTHING_UNDER, traitAt } from '../skill/abilities'
import { ON_CARD, SubTabs } from '../sub_tabs'
import { STRIP_END } from '../team_strip'
import { elves_system_details_evolution_unit, STAGE_CELL } from './elves_system_details_evolution_unit'
import { elves_system_details_skill_unit } from './elves_system_details_skill_unit'

const GAP = 8
const LINE = 192
const CARD = 472
const BELOW_HEADER = 116

export const layout = (
  <node cover fields={{ winFull: true }}>
    <node name="ndGround" cover use={{ type: 'block' }}>
      {viewGround({ title: ['精灵详情', 'Creature details', '정령 정보'] })}
    </node>
    <PieceBtn name="btnLeave" is="back" click="close" left={8} top={0} />
    <node name="ndBody" left={16} right={16} top={BELOW_HEADER} bottom={16} use={{ type: 'block' }}>
      <Stage name="stage" land="glade" left={0} right={0} top={0} bottom={LINE + CARD + 2 * GAP}>
        <RoundBtn
          size={DOOR}
          icon="icon-battle"
          text={['克制', 'Types', '상성']}
          click="didClickKz"
          right={18}
          bottom={16}
        />
        <PieceBtn
          name="btnPrevious"
          is="arrow-left"
          click={['didClickNext', '-1']}
          centerX={-190}
          centerY={-20}
        />
        <PieceBtn name="btnNext" is="arrow-right" click={['didClickNext', '1']} centerX={190} centerY={-20} />
      </Stage>
      <SubTabs name="tabs" left={0} right={0} bottom={LINE + GAP} height={CARD}>
        <node name="ndBasics" {...ON_CARD}>
          <StatGrid name="stats" left={0} right={0} top={0} bars />
          <node left={0} right={0} top={276} bottom={0} use={painted('inset')}>
            <row left={18} top={8} gap={10}>
              <Txt text={['满星特性', 'Trait at full stars', '별 최대 특성']} as="note" />
              <Txt name="txtTrait" as="rowTitle" />
            </row>
            <Txt name="txtTraitDes" as="note" left={18} right={18} top={46} bottom={6} overflow="shrink" />
          </node>
        </node>
        <List name="skills" cell="elves_system_details_skill_unit" gap={6} ending={NO_MORE} {...ON_CARD} />
      </SubTabs>
      <Landscape land="dusk" left={0} right={0} bottom={0} height={LINE}>
        <List
          name="line"
          cell="elves_system_details_evolution_unit"
          direction="horizontal"
          {...STAGE_CELL}
          y={4}
          gap={0}
          maxLength={660}
          enterAnim={false}
        />
      </Landscape>
    </node>
  </node>
)

const TABS = [1001274, FIRST_HEADING, FIRST_HEADING + 1, FIRST_HEADING + 2].map((name) => ({ name }))
const BATTLE = 1
const TEAM_MODE = 1
const FROM_ROSTER = 2

export interface DetailsData {
  /** The species. */
  id?: number | undefined
  /** 0 by itself, 1 over the creature screen and following its strip, 2 in place of the roster. */
  type?: number
  uid?: number
  /** The roster's team, from 0. */
  teamNum?: number
}

/** What a species is: its stats, trait, skills and line of evolution. */
export class elves_system_details_sys extends view_base {
  private readonly tabs = this.part('tabs', SubTabs)
  private data: DetailsData = {}
  private species = 0
  /** In team mode: the members of the creature's team. */
  private team: number[] = []

  /** In team mode it comes again for each creature that the strip chooses. */
  override initData(data: DetailsData = {}): void {
    this.data = data.id ? data : {}
    if (this.node.parent) this.begin()
  }

  override initWidget(): void {
    this.addStateLister(({ data }) => this.showSpecies(data), 'clickEvolution')
    this.tabs.show(TABS, () => this.showTab())
    this.begin()
  }

  override onDestroy(): void {
    super.onDestroy()
    if (this.data.type === TEAM_MODE) elvesFlags.openDetails = false
  }

  private begin(): void {
    const { id = 0, type, uid = 0 } = this.data
    const teamMode = type === TEAM_MODE
    if (teamMode) elvesFlags.openDetails = true
    this.shown('ndGround', !teamMode)
    this.shown('btnLeave', teamMode)
    this.part('ndBody', Widget).top = teamMode ? STRIP_END + GAP : BELOW_HEADER
    const teams = teamsOf(BATTLE).map(({ info }) => info.flatMap((member) => member?.uid ?? []))
    this.team = (teamMode && teams.find((members) => members.includes(uid))) || []
    this.shown('btnPrevious', !!this.neighbour(-1))
    this.shown('btnNext', !!this.neighbour(1))
    this.tabs.index = 0
    this.showSpecies(id)
  }

  private neighbour = (step: number) => this.team[this.team.indexOf(this.data.uid ?? 0) + step]

  private get card(): SpeciesRow | undefined {
    return factsOf(this.species)?.card
  }

  private showSpecies(species: number): void {
    this.species = species
    const { card } = this
    this.part('stage', Stage).show(species, card && { line: aptitudeLine(card), grade: card.assess })
    const stages = (card?.changeway ?? []).map((stage) => [stage].flat())
    this.list('line', elves_system_details_evolution_unit).showItem(
      stages.map((options, index) => ({
        options,
        at: Math.max(0, options.indexOf(species)),
        last: index === stages.length - 1,
        current: species,
      })),
    )
    this.showTab()
  }

  private showTab(): void {
    const { card } = this
    const heading = this.tabs.index - 1
    this.shown('ndBasics', heading < 0 && !!card)
    this.shown('skills', heading >= 0)
    if (heading < 0) return card && this.showBasics(card)
    this.part('skills', EmptyState).line = text(NOTHING_UNDER) + text(FIRST_HEADING + heading)
    const lessons = lessonsOf(card, heading).map((ability) => ({ ability }))
    this.list('skills', elves_system_details_skill_unit).showItem(lessons, 0)
  }

  /** A bar is full at the best value that any species has, whichever it is of. */
  private showBasics(card: SpeciesRow): void {
    const { getConfigRealStr } = zqx.CodeBase
    const all = Object.values(Config('card') ?? {}).flatMap((row) =>
      baseColumns.map((column) => row[column] || 0),
    )
    const best = Math.max(1, ...all)
    this.part('stats', StatGrid).show(
      baseColumns.map((column, at) => ({
        type: at + 1,
        value: card[column],
        share: card[column] / best,
      })),
    )
    this.write('txtTrait', getConfigRealStr(card, 'charactername'))
    this.write('txtTraitDes', getConfigRealStr(traitAt(card, -1), 'des'))
  }

  didClickKz(): void {
    zqx.ViewMgr.showUI('elves_system_restraint_sys')
  }

  /** The strip chooses that creature, and the creature screen brings it here. */
  didClickNext(_event: unknown, step: string): void {
    const uid = this.neighbour(Number(step))
    if (uid) zqx.NewStore.triggerDesignListener('detailsClickEvles', uid)
  }

  override close(): void {
    const { type, uid, teamNum } = this.data
    if (type === FROM_ROSTER)
      return openOver('elves_system_backpack_sys', { teamNum, data: uid }, { opened: () => super.close() })
    super.close()
    if (type !== TEAM_MODE) return
    elvesFlags.openDetails = false
    zqx.NewStore.triggerDesignListener('openWashs', { openState: false })
  }
}
