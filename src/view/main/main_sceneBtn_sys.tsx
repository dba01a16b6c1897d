import { component, type Node, type Rect, Widget } from '#engine'
import { getPortraitPath } from '../../core/component/picture_paths'
import { Badge, Piece, pressable, RoundBtn, Txt } from '../../core/kit'
import { SceneKind } from '../../global'
import { roleData } from '../../mgrs/code_base/role'
import { tell } from '../../mgrs/code_base/say'
import { sceneKind } from '../../mgrs/code_base/scenes'
import type { CountRecord } from '../../newReducers/Count'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'
import { CountPanel } from './count_panel'
import { IdlePanel } from './idle_panel'
import { main_btns_unit } from './main_btns_unit'
import { MainTask } from './main_task'
import { StageButton } from './stage_button'
import { StageRoad } from './stage_road'

/** The places of the function buttons. */
const Strip = { top: 1, city: 2, right: 3, field: 5 }
const Way = { friends: 24, mail: 25, quickBattle: 32, gear: 34, rewards: 40, maps: 136, secretLand: 200 }

const QUICK_BATTLE = 1019
const MAP_REWARD = 20001
const OPENS_AT = 1002228
const EXPLORATION = 7
const EXPLORATION_POINTS = 8808

/** Where the panels begin above the window's lower edge; a wide one stands clear of the buttons beside it. */
const PANELS = { narrow: 310, wide: 454 }

const LeftStrip = (fields: { posType: number; perColumn: number }) => (
  <prefab is="main_btns_unit" left={24} top={318} fields={fields} />
)

export const layout = (
  <node cover fields={{ winFull: true }} use={component(StageRoad)}>
    <node name="ndRightBtn" cover>
      <prefab
        is="main_btns_unit"
        right={12}
        top={164}
        fields={{ posType: Strip.right, perColumn: 5, atRight: true }}
      />
    </node>
    <node name="ndMainCityBtn" cover>
      <LeftStrip posType={Strip.city} perColumn={5} />
    </node>
    <node name="ndFieldBtn" cover>
      <LeftStrip posType={Strip.field} perColumn={3} />
      <node centerX={0} bottom={330} width={420} height={170}>
        <RoundBtn
          name="ndQuickBattle"
          icon="stat-speed"
          text={['快速战斗', 'Quick', '빠른 전투']}
          click="didClickQuickbattle"
          left={0}
          bottom={10}
        >
          <Piece name="btnKSZD_close" is="lock" x={26} y={-4} width={40} height={40} />
        </RoundBtn>
        <StageButton name="ndFightChapter" cover />
      </node>
      <RoundBtn
        name="btnMap"
        icon="icon-map"
        text={['地图', 'Map', '지도']}
        click="didClickMap"
        right={12}
        bottom={340}
      >
        <Badge name="mapPoint" rpKey={MAP_REWARD} right={-2} top={-2} />
      </RoundBtn>
      <column name="panels" left={0} bottom={PANELS.narrow} width={0} gap={6} align="free">
        <CountPanel name="counts" />
        <IdlePanel name="idle" />
      </column>
    </node>
    <MainTask name="mainTask" left={16} bottom={210} />
    <column right={124} top={372} gap={12}>
      <RoundBtn
        name="ndBattle"
        icon="icon-battle"
        text={['切磋', 'Spar', '대련']}
        click="didClickBattle"
        hidden
      >
        <Piece is="badge" right={-6} top={-4}>
          <Txt name="txtBattleNum" as="barNumber" dark y={1} />
        </Piece>
      </RoundBtn>
      <node name="ndHead" width={112} height={112} use={pressable('didClickHeadFunc')} hidden>
        <sprite name="spOtherRoleHead" width={86} height={86} />
        <Piece is="head-frame" width={112} height={112} />
      </node>
    </column>
    <node name="ndFoldBtn" right={112} top={166} width={88} height={88} use={pressable('didClickFoldBtn')}>
      <Piece name="spFold" is="arrow-right" width={56} height={56} rotation={180} />
    </node>
    <node name="ndTopAllBtn" cover>
      <prefab is="main_drawer_unit" left={8} right={8} top={150} fields={{ posType: Strip.top }} />
    </node>
  </node>
)

/** What the player uses on the map itself; the city and the fields each have their own. */
export class main_sceneBtn_sys extends view_base {
  private readonly strips = ['ndTopAllBtn', 'ndRightBtn', 'ndMainCityBtn', 'ndFieldBtn'].flatMap(
    (name) => this.part(name).children[0]?.getComponent(main_btns_unit) ?? [],
  )
  private group: number | undefined
  private unfolded = true
  /** As it was told last; each change of it is a new record. */
  private exploration: CountRecord | undefined
  /** Who was tapped on the map. */
  private roleId: number | undefined

  override initWidget(): void {
    this.getComponent(StageRoad)!.setButton(this.part('ndFightChapter', StageButton))
    this.part('idle', IdlePanel).explore = () => this.didClickSecret()
    this.part('idle', IdlePanel).turned = (wide) => {
      this.part('panels', Widget).bottom = wide ? PANELS.wide : PANELS.narrow
      // There is room for one of them.
      this.shown('counts', !wide)
    }
    this.part('counts', CountPanel).mail = () => this.didClickWildEmal()
    this.updateMapId(zqx.SceneMgr.getCurMapId())
    this.follow(this.showQuickLock)
    this.nowAndAt(this.showExplorationGain, 'MsgCountUpdate')
    this.addStateLister(() => this.showInvitations(), 'MsgGetInviteRsp')
    this.addStateLister(() => this.showInvitations(), 'MsgDuelListUpdate')
    this.addStateLister(() => this.shown('ndHead', false), 'AutoRunClose')
    this.addStateLister(({ data }) => {
      if (!data?.roleId) return
      this.roleId = data.roleId
      this.shown('ndHead', true)
      this.picture('spOtherRoleHead', getPortraitPath(data.head ?? 0))
    }, 'clickOtherRole')
  }

  updateMapId(mapId: number): void {
    this.group = sceneKind(mapId)
    this.showGroups()
    // Who was tapped has stayed behind.
    this.shown('ndHead', false)
  }

  /** Where the task and the buttons of the strips and stages are seen in the window. */
  get buttonBoxes(): Rect[] {
    const single = ['ndFoldBtn', 'ndQuickBattle', 'btnMap'].map((name) => this.part(name))
    const parts = ['ndFightChapter', 'mainTask'].flatMap((name) => this.part(name).children)
    return [
      ...[...single, ...parts].flatMap(({ activeInHierarchy, worldBox }) =>
        activeInHierarchy ? worldBox : [],
      ),
      ...this.strips.flatMap(({ node, seenBoxes }) => (node.activeInHierarchy ? seenBoxes : [])),
    ]
  }

  /** These are for the guide. */
  isInField(): boolean {
    return this.group === SceneKind.field
  }
  isInGuild(): boolean {
    return this.group === SceneKind.guildCamp
  }
  isUnfolded(): boolean {
    return this.unfolded
  }
  isStageCharged(): boolean {
    return this.getComponent(StageRoad)!.isCharged
  }
  /** Its window is open, or the player has gone where there is none. */
  isStageLeft(): boolean {
    return !this.part('ndFightChapter').activeInHierarchy || !!zqx.ViewMgr.isUIExit('main_checkpoint_sys')
  }

  walkToCreature(): void {
    zqx.SceneMgr.getCurMap()?.walkToCreature?.()
  }
  /** Leads whoever would stroll about instead. */
  isLedToCreature(): boolean {
    if (zqx.SceneMgr.getCurMap()?.mainRole?._autoRun) this.walkToCreature()
    return true
  }
  creatureBeside(): Node | undefined {
    return zqx.SceneMgr.getCurMap()?.creatureBeside?.()
  }

  private showGroups(): void {
    const inGuild = this.group === SceneKind.guildCamp
    this.shown('ndMainCityBtn', inGuild || this.group === SceneKind.city)
    this.shown('ndFieldBtn', this.group === SceneKind.field)
    this.shown('ndTopAllBtn', !inGuild && this.unfolded)
    this.shown('ndFoldBtn', !inGuild)
    this.shown('ndRightBtn', !inGuild)
    zqx.ViewMgr.notices.renewSoon()
  }

  /** The level at which quick battles open, 0 once it is reached. */
  private get quickLevel(): number {
    const level = Number(Config('buttonsort')?.[QUICK_BATTLE]?.key?.[0])
    return (roleData().lv ?? 0) < level ? level : 0
  }

  private showQuickLock(): void {
    this.shown('btnKSZD_close', this.quickLevel > 0)
  }

  private showExplorationGain(): void {
    const count = zqx.NewStore.getData('countInfo').data?.[EXPLORATION]
    // The news may be of any other count.
    if (!count || count === this.exploration) return
    this.exploration = count
    const gain = count.today - (count.oldtoday ?? count.today)
    if (gain > 0 && this.group === SceneKind.field)
      zqx.ViewMgr.showGetItemTips([{ id: EXPLORATION_POINTS, count: gain }])
  }

  private showInvitations(): void {
    const count = zqx.NewStore.getData('Duel').duelList?.length
    this.shown('ndBattle', !!count)
    this.write('txtBattleNum', count || '')
  }

  // Taps

  didClickFoldBtn(): void {
    this.unfolded = !this.unfolded
    this.part('spFold').scaleX = this.unfolded ? 1 : -1
    this.showGroups()
  }

  didClickQuickbattle(): void {
    if (this.quickLevel) tell(OPENS_AT, this.quickLevel)
    else zqx.CodeBase.openDesignatedUI(Way.quickBattle)
  }

  didClickBattle(): void {
    zqx.ViewMgr.showUI('main_play_battle_pop')
  }

  /** The profile opens with the answer. */
  didClickHeadFunc(): void {
    if (this.roleId) zqx.CodeBase.reqRoleInfo(this.roleId)
    this.shown('ndHead', false)
  }

  didClickMap(): void {
    zqx.CodeBase.openDesignatedUI(Way.maps)
  }
  didClickWildEmal(): void {
    zqx.CodeBase.openDesignatedUI(Way.mail)
  }
  didClickSecret(): void {
    zqx.CodeBase.openDesignatedUI(Way.secretLand)
  }
  didClickFriend(): void {
    zqx.CodeBase.openDesignatedUI(Way.friends)
  }
  didClickEmal(): void {
    zqx.CodeBase.openDesignatedUI(Way.rewards)
  }
  didClickFit(): void {
    zqx.CodeBase.openDesignatedUI(Way.gear)
  }
  didClickQiuBox(): void {
    this.part('idle', IdlePanel).didClickQiuBox()
  }
}
