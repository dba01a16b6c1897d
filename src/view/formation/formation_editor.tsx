import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { Choice } from '../../core/component/choice'
import { Pending } from '../../core/component/pending'
import { type Drop, Landscape, TeamDrag, Txt } from '../../core/kit'
import { FIRST_FIELD } from '../../global'
import { creatureOf, getTeamFollowFunc } from '../../mgrs/code_base/creatures'
import { canGrow, FORMATIONS, formationRow } from '../../mgrs/code_base/formations'
import { SLOTS } from '../../mgrs/code_base/teams'
import { type BaseType, type CardTeam, Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { groundPath } from '../common/battle_ground'
import { gainFirst } from './effects'
import { FACTS_HEIGHT, FormationFacts } from './formation_facts'
import { ARRIVAL, FormationSpot } from './formation_spot'
import { FormationTab, TAB_HEIGHT } from './formation_tab'

/** A team that the server keeps, by its number from 1 and its type (a battle team without one). */
interface SavedTeam {
  teamType?: number
  index: number
}

/** What is edited: a saved team, whose changes are requests, or a draft that is changed in place. */
export type Lineup = SavedTeam | { draft: BaseType.FormationTeamData }

interface EditorRules {
  /** Marks the formations that could be raised. */
  dots?: boolean
  /** Hears of each drawing of the team or change of its formation. */
  selected?(formId: number): void
}

const BATTLE = 1
/** Spots stand more than twice as far apart. */
const REACH = 70

/** A team's formation: which of the seven it is, and who stands where. Its children lie on it. */
export class FormationEditor extends BaseComponent {
  static layout({ children, ...props }: NodeProps): NodeRecord {
    return (
      <node {...props}>
        <row centerX={0} top={0} gap={2}>
          {FORMATIONS.map((formId) => (
            <FormationTab name={`tab${formId}`} />
          ))}
        </row>
        <node name="field" left={0} right={0} top={TAB_HEIGHT + 4} bottom={FACTS_HEIGHT + 4}>
          <Landscape name="ground" land="arena" cover />
          {SLOTS.map((at) => (
            <FormationSpot name={`spot${at + 1}`} pos={at + 1} />
          ))}
          <Txt
            name="txtNobody"
            text={['这支队伍还没有精灵', 'No creatures on this team yet', '이 팀에는 아직 정령이 없습니다']}
            as="label"
            dark
            centerX={0}
            top={24}
            hidden
          />
        </node>
        <FormationFacts name="facts" left={0} right={0} bottom={0} />
        {children}
        <TeamDrag name="drag" />
      </node>
    )
  }

  /** The formation on show. */
  formId = 1
  private lineup: Lineup | undefined
  private rules: EditorRules = {}
  private readonly levels = new Map<number, CardTeam.FormationLevel>()
  private readonly spots = SLOTS.map((at) => this.part(`spot${at + 1}`, FormationSpot))
  private readonly tabs = new Choice(
    FORMATIONS.map((formId) => this.part(`tab${formId}`, FormationTab)),
    {
      may: ({ formId }) => this.clickBtnTopBgFun(formId),
      chosen: ({ formId }) => this.select(formId),
      // A team without a formation shows the first one, which is yet to be chosen.
      repeats: true,
    },
  )
  private readonly choosing = new Pending(this)
  private readonly moving = new Pending(this, (how) => how === 'answered' || this.drawTeam())
  /** The two spots of a move that is not drawn yet. */
  private moved: FormationSpot[] = []
  /** From a drop until both creatures stand again. */
  private locked = false

  override initWidget(): void {
    const drag = this.part('drag', TeamDrag)
    for (const spot of this.spots) drag.grip(spot.node, () => this.clickBtnSprite_start(spot))
    this.part('field').on('size', () => this.arrange())
    this.arrange()
    const ground = Config('map')?.[FIRST_FIELD]?.ground
    if (ground) this.part('ground', Landscape).showLand(groundPath(ground))
    this.addStateLister(({ list }) => this.takeLevels(list), 'MsgGetAllFormationInfoRsp')
    this.addStateLister((record) => this.takeLevels([record]), 'MsgGetFormationInfoRsp')
    this.addStateLister((record) => this.takeLevels([record]), 'MsgUpgradeFormRsp')
    this.addStateLister(() => this.select(this.form?.formId), 'MsgChangeFormationRsp')
    this.addStateLister(({ team }) => this.heardOf(team), 'MsgUpdateOneCardDataRsp')
    this.addStateLister(() => this.moving.waiting || this.drawTeam(), 'MsgUpdateCardDataRsp')
    zqx.Net.request(Proto_MAP.CardTeam.MsgGetAllFormationInfoReq)
  }

  edit(lineup: Lineup, rules: EditorRules = {}): void {
    this.lineup = lineup
    this.rules = rules
    this.redraw()
  }

  /** Nothing for a team that has never been set up. */
  get form(): BaseType.FormationTeamData | undefined {
    const { lineup } = this
    if (!lineup || 'draft' in lineup) return lineup?.draft
    return getTeamFollowFunc(lineup.teamType ?? BATTLE, lineup.index - 1)
  }

  /** Level and table row of the formation on show, once the server has told the level. */
  get level() {
    const record = this.levels.get(this.formId)
    const row = record && formationRow(record.formId, record.info[0] ?? 1)
    return row && { record, row }
  }

  // Drawing

  private heardOf(team: BaseType.CardGroupData | undefined): void {
    const { lineup } = this
    if (!team || !lineup || 'draft' in lineup) return
    if (team.index === lineup.index && (team.teamType ?? BATTLE) === (lineup.teamType ?? BATTLE))
      this.redraw()
  }

  private redraw(): void {
    this.moving.end()
    this.drawTeam()
  }

  private drawTeam(): void {
    const { stand = [], formId } = this.form ?? {}
    for (const [at, spot] of this.spots.entries()) spot.show(creatureOf(stand[at]))
    this.shown('txtNobody', !this.spots.some(({ creature }) => creature))
    if (this.moved.length > 0) this.scheduleOnce(this.unlock, ARRIVAL)
    for (const spot of this.moved.splice(0)) spot.arrive()
    this.select(formId)
  }

  private readonly unlock = (): void => {
    this.locked = false
  }

  private select(formId = 0): void {
    this.formId = formId || 1
    this.drawFormation()
    this.rules.selected?.(this.formId)
  }

  private takeLevels(records: readonly CardTeam.FormationLevel[]): void {
    for (const record of records) this.levels.set(record.formId, record)
    this.drawFormation()
  }

  private drawFormation(): void {
    const hasDot = (record?: CardTeam.FormationLevel) => !!this.rules.dots && !!record && canGrow(record)
    this.tabs.show(FORMATIONS.map((formId) => ({ formId, dot: hasDot(this.levels.get(formId)) })))
    this.tabs.mark(this.formId - 1)
    const row = this.level?.row
    this.part('facts', FormationFacts).show(row)
    for (const [at, spot] of this.spots.entries()) spot.showEffects(gainFirst(row?.attribute?.[at]))
  }

  /** The front row stands above; both grow with the field. */
  private arrange(): void {
    const { width, height } = this.part('field')
    const scale = Math.min(1.25, height / 430, width / 660)
    for (const [at, { node }] of this.spots.entries()) {
      node.setScale(scale)
      node.setPosition(
        ((at % 3) - 1) * width * 0.31,
        (at < 3 ? 118 : -78) * scale + (430 * scale - height) / 4,
      )
    }
  }

  // Changes

  /** A saved team keeps its formation until the answer. */
  clickBtnTopBgFun(formId: number): boolean {
    const { lineup } = this
    if (!lineup || (formId === this.form?.formId && !this.choosing.waiting)) return false
    if ('draft' in lineup) lineup.draft.formId = formId
    else this.choose({ ...lineup, formId })
    return 'draft' in lineup
  }

  /** The last choice counts. The answer doesn't name the team, so another one has to wait. */
  private choose(choice: SavedTeam & { formId: number }): void {
    const { MsgChangeFormationReq } = Proto_MAP.CardTeam
    const last = zqx.Net.lastAsked(MsgChangeFormationReq)
    if (last?.index === choice.index && last.formId !== choice.formId) this.choosing.end('refused')
    this.choosing.ask(MsgChangeFormationReq, choice)
  }

  clickBtnSprite_start(spot: FormationSpot) {
    const { creature } = spot
    if (!creature || this.locked) return undefined
    return {
      creature,
      lifted: (away: boolean) => this.clickBtnSprite_move(spot, away),
      dropped: (drop: Drop) => this.clickBtnSprite_end(creature.uid, spot, drop),
    }
  }

  /** The finger has carried the creature off its spot, or has brought it back. */
  clickBtnSprite_move(spot: FormationSpot, away: boolean): void {
    spot.lift(away)
  }

  clickBtnSprite_end(uid: number, from: FormationSpot, drop: Drop): void {
    const { lineup, spots } = this
    const to = drop.near(
      spots.map((spot) => (spot === from ? undefined : spot.node)),
      REACH,
    )
    if (!lineup || to < 0) return
    from.lift(true)
    this.locked = true
    this.moved = [from, spots[to]!]
    if (!('draft' in lineup)) {
      this.moving.ask(Proto_MAP.CardTeam.MsgChangeFormPosReq, { ...lineup, pos: to + 1, uid })
      return
    }
    const stand = SLOTS.map((at) => lineup.draft.stand[at] ?? 0)
    lineup.draft.stand = stand.with(spots.indexOf(from), stand[to]!).with(to, uid)
    this.drawTeam()
  }
}
