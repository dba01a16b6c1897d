/*
 * Runs the creature screen: a strip with one battle team above tabs about one creature. Choices of
 * team and slot travel as store events, even from its own buttons: a team sends 'changeTeamCount',
 * which refills the cells, and a tapped cell sends 'elvesBattle', which leads to tapSlot. The
 * creature on show is the guest if there is one, else the one in the chosen slot. showTab settles
 * this, then passes the uid to the panels and, through 'selectModel', back to the strip. The
 * opener is stored in initData but obeyed in start, before team 0 is chosen.
 */
import { component } from '#engine'
import { Choice } from '../../core/component/choice'
import { type Caption, EmptyState, Footer, FullView } from '../../core/kit'
import { creatureOf } from '../../mgrs/code_base/creatures'
import { refuse } from '../../mgrs/code_base/say'
import { canUseTeam, levelOfSlot, SLOTS, TEAMS } from '../../mgrs/code_base/teams'
import { zqx } from '../../zqx'
import type { PanelData } from '../common/common_uibase_sys'
import { view_base } from '../view_base'
import { elves_btn_unit } from './elves_btn_unit'
import { elves_system_backpack_team_unit } from './elves_system_backpack_team_unit'
import { elves_system_elvesBattle_unit } from './elves_system_elvesBattle_unit'
import {
  type ElvesOpener,
  elvesFlags,
  feedDetails,
  type LitCell,
  openOver,
  type SlotTap,
  type TeamChange,
} from './events'
import { roleLevel } from './gates'
import { isMember } from './gear_return'
import { TabPanels } from './tab_panels'
import { refusalOfChange, sendChange } from './team_change'
import { HeadStrip, STRIP_END } from './team_strip'

const TABS = [0, 1, 2, 3, 4]
const FOOTER = 138
/**
 * The lower half spans 146 to 694 from the bottom (138 + 8, then 548 more), and the upper half
 * begins at 702, one gap higher.
 */
const GAP = 8
/** Height of a tab's lower half; the upper one takes the rest. */
const LOWER = 548
const NOBODY: Caption = [
  '这支队伍还没有精灵，点上方的加号来选择',
  'No creature in this team yet: tap a plus above',
  '이 팀에는 아직 정령이 없어요. 위의 +를 누르세요',
]

/**
 * The class finds its cells by the names built here, `team0`, `slot0` and `tab0` onwards, so both
 * sides must change together; nickName counts from 1 instead.
 */
export const layout = (
  <FullView
    title={['精灵', 'Creatures', '정령']}
    back="clickClose"
    fields={{ closeUIBase: true }}
    beside={
      <node cover>
        <node name="ndStrip" cover>
          <HeadStrip
            team={(team) => (
              <prefab is="elves_system_backpack_team_unit" name={`team${team}`} nickName={team + 1} />
            )}
            slot={(slot) => (
              <prefab is="elves_system_elvesBattle_unit" name={`slot${slot}`} nickName={slot + 1} />
            )}
          />
        </node>
        <node name="ndTabs" cover>
          <node name="ndUpper" left={16} right={16} top={STRIP_END + GAP} bottom={FOOTER + LOWER + 2 * GAP} />
          <node name="ndLower" left={16} right={16} bottom={FOOTER + GAP} height={LOWER} />
          <node
            name="ndNobody"
            left={16}
            right={16}
            top={STRIP_END + GAP}
            bottom={FOOTER + GAP}
            use={component(EmptyState, { line: NOBODY })}
          />
          <Footer height={FOOTER}>
            <row centerX={0} bottom={0}>
              {TABS.map((tab) => (
                <prefab is="elves_btn_unit" name={`tab${tab}`} nickName={tab + 1} />
              ))}
            </row>
          </Footer>
        </node>
      </node>
    }
  />
)

const ATTRIBUTES = 0
const CULTIVATE = 1
/** With this opener each slot leads to the roster. */
const ROSTER_FIRST = 2

const BATTLE = 1
const ASSIST_WAY = 91

/** The player's creatures: a battle team above, and what can be known and done about one creature in tabs. */
export class elves_system_sys extends view_base {
  private readonly teams = new Choice(
    TEAMS.map((team) => this.part(`team${team}`, elves_system_backpack_team_unit)),
    {
      may: canUseTeam,
      // Sent as an event, which this screen hears too; type 0 is what chooseTeam takes as the
      // screen's own choice.
      chosen: (id) => zqx.NewStore.triggerDesignListener('changeTeamCount', { id, type: 0 }),
      repeats: true,
    },
  )
  private readonly cells = SLOTS.map((slot) => this.part(`slot${slot}`, elves_system_elvesBattle_unit))
  private readonly tabs = new Choice(
    TABS.map((tab) => this.part(`tab${tab}`, elves_btn_unit)),
    { chosen: () => this.showTab(), repeats: true },
  )
  private readonly panels = new TabPanels(this, [this.part('ndUpper'), this.part('ndLower')])

  private team = 0
  /** The chosen slot, -1 for none. */
  private slot = 0
  /** Chosen elsewhere than in the strip, a creature stays on show until a slot is tapped. */
  private guest: number | undefined
  /**
   * Kept so that the next tap can put its light out; it may be a cell of another view.
   */
  private litCell: LitCell | undefined
  /** The choice of the team came from the screen's own buttons. */
  private ownChoice = false

  private opener: ElvesOpener | undefined
  private rosterFirst = false
  /** Where closing the screen leads. */
  private back: Pick<ElvesOpener, 'close' | 'cfg'> = {}

  override initData(data?: PanelData): void {
    this.opener = (data?.initData ?? {}) as ElvesOpener
    this.rosterFirst = this.opener.open === ROSTER_FIRST
    // While this is set, showTeam taps no slot, so the first choice of a team leaves the opener's
    // creature on show.
    if (this.opener.type === 'peiyang' || this.opener.type === 'fit') elvesFlags.isBackBagElves = true
  }

  override initWidget(): void {
    this.addStateLister(() => this.showTeam(), 'MsgUpdateOneCardDataRsp')
    this.addStateLister(() => this.showTeam(), 'MsgUpdateCardDataRsp')
    this.addStateLister(({ id, type }) => this.chooseTeam(id, type), 'changeTeamCount')
    this.addStateLister(({ data, sprite }) => this.tapSlot(data, sprite), 'elvesBattle')
    this.addStateLister((change) => this.changeTeam(change), 'pushTeam')
    this.addStateLister(({ openState, teamShow }) => this.cover(openState, teamShow), 'openWashs')
    this.addStateLister(({ data }) => this.showGuest(data.uid), 'openCultivate')
    this.addStateLister(({ data }) => this.showSpecies(data), 'selectSprite')
    this.addStateLister(() => this.keepSlot(-1), 'clickTeamElvesJudge')
    this.addStateLister(({ pos }) => this.keepSlot(pos), 'selectElvesPos')
    this.addStateLister((opener) => this.obey(opener), 'su_openView')
    this.addStateLister(() => this.dropGuest(), 'setFreeElves')
    this.teams.show(TEAMS)
    this.tabs.show(TABS.map(() => ({ uid: undefined })))
    // Marked rather than chosen, since choosing runs showTab, and no team has been picked before
    // start.
    this.tabs.mark(CULTIVATE)
  }

  override cleanUp(): void {
    super.cleanUp()
    this.panels.release()
  }

  /** By now the cells listen too. */
  override start(): void {
    this.obey(this.opener)
    this.teams.choose(0)
  }

  /**
   * Also serves 'su_openView' while the screen is open, so `back` is reset first and an earlier
   * opener's way back doesn't linger.
   */
  private obey(opener: ElvesOpener | undefined): void {
    if (!opener) return
    const { type, cfg, close, choice } = opener
    this.back = {}
    if (type === 'su_view') {
      // The view that asks for the roster closes first.
      this.scheduleOnce(() => this.tapSlot({ close, choice }), 0)
    } else if (cfg && type === 'fit') {
      this.back = { close: type }
      this.showGuest(cfg.uid)
    } else if (cfg && type === 'peiyang' && close) {
      // 'no' becomes an empty string, which matches neither branch of clickClose, so closing leads
      // nowhere further.
      this.back = { close: close === 'no' ? '' : close, cfg }
      this.showGuest(cfg.uid)
    }
  }

  clickClose(): void {
    const { close, cfg } = this.back
    this.close()
    if (close === 'assist') zqx.CodeBase.openDesignatedUI(ASSIST_WAY, { opentype: 1, cfg })
    else if (close === 'fit') zqx.NewStore.triggerDesignListener('fit_openPY', undefined)
  }

  // The team

  private get slots() {
    // Read anew at each use, so server updates count at once; a team without data reads as an
    // empty list.
    return zqx.CodeBase.getTeamFunc(BATTLE, this.team) ?? []
  }
  private get slotUid(): number | undefined {
    return this.slots[this.slot]?.uid
  }
  /**
   * Slots can be holes, so the list's length doesn't tell whether anybody is in it.
   */
  private get isTeamEmpty(): boolean {
    return !this.slots.some((creature) => creature)
  }
  private keepSlot(slot: number): void {
    this.slot = slot
  }

  private chooseTeam(team: number, type: number): void {
    this.ownChoice = type === 0
    if (!canUseTeam(team)) return
    if (team !== this.team) {
      this.team = team
      this.slot = 0
      // Nothing may be done there to a creature of another team, unless the player chooses it anew.
      if (this.isTeamEmpty && isMember(this.guest)) this.guest = undefined
    }
    // Choosing here instead would send 'changeTeamCount' again and lead straight back into this
    // method.
    this.teams.mark(team)
    zqx.NewStore.triggerDesignListener('clickTeam', { id: team })
    this.showTeam()
  }

  private showTeam(): void {
    const { slots } = this
    // After the screen's own choice the kept slot is tapped, as if by the player; after a choice
    // from elsewhere nothing is tapped and showTabs alone brings the creature up.
    const tapped = this.ownChoice && !elvesFlags.isBackBagElves ? this.slot : undefined
    for (const [slot, cell] of this.cells.entries())
      cell.initData(slot, { creature: slots[slot], tap: slot === tapped })
    this.showTabs()
  }

  private tapSlot({ cfg, id, close, choice }: SlotTap, cell?: LitCell): void {
    // The strip of a gear view must not bring the roster over that view.
    const own = !cell || this.cells.some((each) => each === cell)
    if (!cfg || (this.rosterFirst && own)) {
      // A request without a slot skips the level check. For a slot that needs level 30, level 30
      // opens the roster and 29 does nothing.
      if (id === undefined || roleLevel() >= levelOfSlot(id)) this.openRoster(close, choice)
      return
    }
    // Comes before the return below, so the details get the creature even when the tabs stay as
    // they are.
    feedDetails(cfg)
    if (elvesFlags.isBackBagElves) return
    // Must be cleared before showTab sends 'selectModel', or the matching cell would tap itself
    // again.
    elvesFlags.isClickBackpack = false
    // The cell's view may have been destroyed since, hence the check.
    if (this.litCell?.isValid) this.litCell.light(false)
    this.litCell = cell
    cell?.light(true)
    // A repeated tap on what is already shown ends here, after the light has moved but before the
    // panels are rebuilt.
    if (id === this.slot && cfg.uid === this.panels.uid) return
    this.guest = undefined
    this.slot = id ?? 0
    zqx.NewStore.triggerDesignListener('clickBackElves', { uid: cfg.uid })
    this.showTab()
  }

  private openRoster(close?: string, choice?: SlotTap['choice']): void {
    // With the details open, hiding the tabs replaces opening the roster.
    if (elvesFlags.openDetails) return this.cover(true)
    openOver('elves_system_backpack_sys', {
      data: this.slotUid,
      teamNum: this.team,
      close,
      choice,
      first: true,
    })
  }

  private changeTeam(change: TeamChange): void {
    const { uid, index, replace } = change
    const refusal = refusalOfChange(change, this.slots)
    if (refusal) return refuse(refusal)
    const taruid = this.slots[index]?.uid
    // `index` in the change is a slot, but here it is the team counted from 1, so team 0 goes out
    // as 1. `taruid` is the slot's present creature, undefined if empty.
    sendChange({ uid, index: this.team + 1, replace, taruid })
  }

  // The tabs

  private cover(covered: boolean, withStrip = false): void {
    this.shown('ndTabs', !covered)
    this.shown('ndStrip', !withStrip)
    // A guest that is on show again stands in no slot.
    const uid = covered ? this.slotUid : this.panels.uid
    if (uid) zqx.NewStore.triggerDesignListener('selectModel', { uid, bol: true })
  }

  private showGuest(uid: number): void {
    this.guest = uid
    this.showTabs()
  }

  /** The player gives it away. */
  private dropGuest(): void {
    this.guest = undefined
    this.showTab()
  }

  /** The guide speaks of a species. */
  private showSpecies({ id, uid }: { id: number; uid: number }): void {
    // If the species stands in this team its slot is chosen too, so that slot is what remains once
    // the guest goes; otherwise the slot stays.
    const slot = this.slots.findIndex((creature) => creature?.id === id)
    if (slot >= 0) this.slot = slot
    this.showGuest(uid)
  }

  private showTabs(): void {
    const uid = this.guest ?? this.slotUid
    this.tabs.show(TABS.map(() => ({ uid })))
    this.showTab()
  }

  /** Shows the guest, or else the creature of the chosen slot, or the team's first. */
  private showTab(): void {
    // A guest that no longer exists gives way to the strip.
    if (this.guest !== undefined && !creatureOf(this.guest)) this.guest = undefined
    let uid = this.guest ?? this.slotUid
    if (uid === undefined) {
      this.slot = 0
      uid = this.slotUid
    }
    // A guest keeps the tabs visible even when the team is empty.
    const nobody = uid === undefined && this.isTeamEmpty
    this.shown('ndUpper', !nobody)
    this.shown('ndLower', !nobody)
    this.part('ndNobody').emit('entries', nobody ? 0 : 1)
    if (uid === undefined) return
    zqx.NewStore.triggerDesignListener('elvesBtn', { list: [1, 3, 4], uid })
    this.panels.show(this.tabs.index, uid)
    // Cells compare this uid with their own, so a guest outside the team leaves the strip unlit.
    zqx.NewStore.triggerDesignListener('selectModel', { uid, bol: true })
  }

  /** A tab that can't be shown gives way to the attributes. */
  override uiFailed(name: string): void {
    this.panels.settle(name)
    // Choosing runs showTab again; the test keeps a failure of the attributes themselves from
    // repeating endlessly.
    if (this.tabs.index !== ATTRIBUTES) this.tabs.choose(ATTRIBUTES)
  }
}
