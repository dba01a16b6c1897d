import type { Node } from '#engine'
import { Choice } from '../../core/component/choice'
import {
  CELL,
  CORNERS,
  type Drop,
  Footer,
  FullView,
  Ghost,
  Piece,
  painted,
  TeamPlaces,
  Txt,
} from '../../core/kit'
import { qualityOf } from '../../mgrs/code_base/assist'
import { roleData } from '../../mgrs/code_base/role'
import { tell } from '../../mgrs/code_base/say'
import { SLOTS, TEAMS } from '../../mgrs/code_base/teams'
import type { Sent } from '../../mgrs/requests'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { sendChange } from '../elves'
import { view_base } from '../view_base'
import { spiri_item } from './spiri_item'
import { FROM_BAG, FROM_TEAM, SpiritGrip } from './spirit_grip'
import { type Creature, ownedCreatures } from './spirit_model'
import { type SpiritTab, spirit_sys_unit } from './spirit_sys_unit'
import { placeFor, slotsOf } from './spirit_team'
import { spirit_team_button } from './spirit_team_button'

const TABS: readonly SpiritTab[] = [
  { name: 1001205, icon: 'icon-creature', view: 'spirit_prop_pop' },
  { name: 1001206, icon: 'arrow-up', view: 'spirit_nourish_sys' },
  { name: 1001207, icon: 'icon-battle' },
  { name: 1001208, icon: 'star-gold' },
  { name: 1001209, icon: 'stat-magic' },
]

const BELOW_STRIP = { left: 16, right: 16, top: 284 }
const LOWER = { left: 0, right: 0, bottom: 0, height: 540 }

export const layout = (
  <FullView
    title={['精灵', 'Creatures', '정령']}
    back="goBack"
    beside={
      <node cover>
        <TeamPlaces
          name="ndTeam"
          centerX={0}
          top={102}
          team={(team) => <prefab is="spirit_team_button" name={`team${team}`} />}
          slot={(slot) => <prefab is="spiri_item" name={`slot${slot}`} />}
        />
        <node name="ndPanels" cover>
          <node {...BELOW_STRIP} bottom={146}>
            <node name="ndUpper" left={0} right={0} top={0} bottom={LOWER.height + 6} />
            <node name="ndNothing" {...LOWER} use={painted('card')}>
              <Piece is="icon-creature" y={50} scale={1.6} />
              <Txt
                text={[
                  '请在精灵界面进行',
                  'You’ll find this on the creature screen',
                  '정령 화면에서 할 수 있습니다',
                ]}
                y={-60}
              />
            </node>
            <node name="ndLower" {...LOWER} />
          </node>
          <Footer>
            <row left={0} right={0} bottom={0} height={128} share>
              {TABS.map((_, at) => (
                <prefab is="spirit_sys_unit" name={`tab${at}`} />
              ))}
            </row>
          </Footer>
        </node>
        <node name="layer0" {...BELOW_STRIP} bottom={16 + CORNERS} />
        <node name="layer1" {...BELOW_STRIP} top={112} bottom={16 + CORNERS} />
        <SpiritGrip name="drag" from={FROM_TEAM} />
        <Ghost name="ghost" />
      </node>
    }
  />
)

const LAST_MEMBER = [
  '队伍中至少要有一只精灵',
  'A team needs at least one creature',
  '팀에는 정령이 하나 이상 필요합니다',
] as const
/** A drop counts for a slot this near to its middle. */
const REACH = CELL * 0.6

/** An older front end for the player's creatures, which nothing in the game opens. */
export class spirit_uibase_sys extends view_base {
  private readonly drag = this.part('drag', SpiritGrip)
  private readonly ghost = this.part('ghost', Ghost)
  private readonly cells = SLOTS.map((slot) => this.part(`slot${slot}`, spiri_item))
  private readonly teams = new Choice(
    TEAMS.map((team) => this.part(`team${team}`, spirit_team_button)),
    { may: isOpen, chosen: () => this.showTeam() },
  )
  private readonly tabs = new Choice(
    TABS.map((_, at) => this.part(`tab${at}`, spirit_sys_unit)),
    { chosen: (tab) => this.showTab(tab) },
  )
  private current: Creature | undefined
  private inBag = false
  /** Once a member has left, the first team is shown again. */
  private leaving: Sent | undefined
  /** By layer; null while one is on its way. */
  private readonly overlays: (Node | null | undefined)[] = []

  override initWidget(): void {
    this.addStateLister(({ viewName, level }) => this.openOverlay(viewName, level), 'TopPopShow')
    this.addStateLister(() => this.goBack(), 'HideView')
    this.addStateLister((inBag) => (this.inBag = inBag), 'InSpiritBag')
    this.addStateLister(() => this.teamChanged(), 'MsgUpdateOneCardDataRsp')
    this.addStateLister(() => this.showSlots(), 'MsgUpdateCardBagRsp')
    this.addStateLister(({ data, type }) => this.ghost.become(data, type === FROM_TEAM), 'SpiritTouchStarts')
    this.addStateLister((point) => this.ghost.moveTo(point), 'SpiritTouchMove')
    this.addStateLister(({ data, type, drop }) => {
      this.ghost.vanish()
      if (drop && type === FROM_BAG) this.putIn(data, drop)
    }, 'SpiritTouchEnd')
    this.addStateLister((member) => this.takeOut(member), 'IconTouchEnd')
    for (const slot of SLOTS) this.drag.grip(this.cells[slot]!.node, () => this.touchSlot(slot))

    this.current = ownedCreatures().toSorted((a, b) => qualityOf(b) - qualityOf(a))[0]
    this.teams.show(TEAMS)
    this.teams.mark(0)
    this.showTeam()
    this.addUI(
      'spirit_Info_sys',
      () => this.select(this.current),
      0,
      this.part('ndUpper'),
      undefined,
      this.current,
    )
    this.tabs.show(TABS)
    this.tabs.choose(0)
  }

  // The team

  private get slots() {
    return slotsOf(this.teams.index)
  }

  private showTeam(): void {
    this.select(this.slots.find(({ data }) => data)?.data ?? this.current)
  }

  private teamChanged(): void {
    if (this.leaving?.fate === 'answered') {
      this.teams.mark(0)
      this.leaving = undefined
    }
    // Growing pushes the team too, and must not turn the next paid tap to another creature.
    if (this.inBag || !this.slots.some(({ data }) => data?.uid === this.current?.uid)) this.showTeam()
    else this.showSlots()
  }

  private select(creature: Creature | undefined): void {
    this.current = creature
    this.showSlots()
    if (creature) zqx.NewStore.triggerDesignListener('UpdateCurShowSpirit', creature)
  }

  private showSlots(): void {
    for (const [at, slot] of this.slots.entries())
      this.cells[at]!.setData(slot, !!slot.data && slot.data.uid === this.current?.uid)
  }

  private touchSlot(slot: number) {
    const creature = this.slots[slot]?.data
    const cell = this.cells[slot]!
    if (creature) this.select(creature)
    if (!creature || !this.inBag) return undefined
    return {
      creature,
      index: slot,
      lifted: (away: boolean) => cell.showHead(!away),
      dropped: ({ near }: Drop) =>
        near([cell.node], REACH + 14) < 0 && zqx.NewStore.triggerDesignListener('IconTouchEnd', creature),
    }
  }

  private takeOut({ uid }: Creature): void {
    if (!this.slots[1]?.data) tell(LAST_MEMBER)
    else this.leaving = sendChange({ uid, index: this.teams.index + 1, replace: false }) ?? this.leaving
  }

  private putIn(creature: Creature, drop: Drop): void {
    const dropped = drop.near(
      this.cells.map(({ node }) => node),
      REACH,
    )
    if (dropped < 0) return zqx.NewStore.triggerDesignListener('SpiritToBattle', { data: creature, drop })
    const { slots } = this
    const place = placeFor(creature, slots, dropped)
    if ('slot' in place) {
      const taruid = slots[place.slot]?.data?.uid
      const change = { uid: creature.uid, index: this.teams.index + 1, replace: true }
      sendChange({ ...change, ...(taruid ? { taruid } : {}) })
    } else if (place.why) tell(place.why)
  }

  // Panels and overlays

  private showTab({ view }: SpiritTab): void {
    const lower = this.part('ndLower')
    lower.clear()
    this.shown('ndNothing', !view)
    if (!view) return
    const arrived = (_: unknown, node: Node) => {
      if (this.tabs.entry?.view !== view || lower.children.length > 1) node.destroy()
      else this.select(this.current)
    }
    this.addUI(view, arrived, 0, lower, undefined, this.current)
  }

  private openOverlay(name: 'spirit_bag_sys' | 'spirit_character_sys', level: number): void {
    if (this.overlays[level] !== undefined) return
    this.overlays[level] = null
    const arrived = (_: unknown, node: Node) => {
      this.overlays[level] = node
      this.showLayers()
    }
    this.addUI(name, arrived, 0, this.part(`layer${level}`), undefined, this.current)
  }

  override uiFailed(): void {
    for (const [level, overlay] of this.overlays.entries()) this.overlays[level] = overlay ?? undefined
  }

  private showLayers(): void {
    const [lower, upper] = this.overlays
    this.shown('ndPanels', !lower && !upper)
    this.shown('layer0', !upper)
    this.shown('ndTeam', !upper)
  }

  goBack(): void {
    const top = this.overlays.findLastIndex((overlay) => overlay)
    if (top < 0) return this.close()
    this.overlays[top]?.destroy()
    this.overlays[top] = undefined
    this.showLayers()
    this.select(this.current)
  }
}

function isOpen(team: number): boolean {
  const { team: degree = 0, teamerr } = Config('trainer')?.[team + 1] ?? {}
  if ((roleData().trainerlv ?? 0) >= degree) return true
  tell(teamerr)
  return false
}
