import { type Node, type Rect, Sprite } from '#engine'
import { Badge, Footer, Piece, RoundBtn, Slot, SlotName } from '../../core/kit'
import { FIRST_FIELD, HOME_SCENE, SceneKind } from '../../global'
import { canGrow } from '../../mgrs/code_base/formations'
import { guildId, hasGuild, leadsGuild } from '../../mgrs/code_base/guild'
import { roleData } from '../../mgrs/code_base/role'
import { tell } from '../../mgrs/code_base/say'
import { sceneKind } from '../../mgrs/code_base/scenes'
import { Proto_MAP } from '../../protocol'
import { skinAtlas } from '../../skin/atlas'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { view_base } from '../view_base'

/** From here the way leads out to the fields. */
const CITIES: readonly number[] = [SceneKind.city, SceneKind.guildCamp]
/** Here the guild is not to be had. */
const GUILDLESS_MAPS = [16001, 16002]

const OPENS_AT = 1002228
const NO_GUILD_HERE = 1003564

const ASSIST = 1049
const FORMATION = 1050
const GUILD = 1092
const PETS = 1096
const CAN_GROW = 20000

/** They belong to the scene that they were opened in. */
const SCENE_VIEWS = [
  'guild_map_sys',
  'home_map_sys',
  'homeegg_map_sys',
  'daoguan_map_sys',
  'daoguan_mapin_sys',
  'daoguan_battle_sys',
] as const

/** The buttons of the bar by the id of their function. */
const SLOTS = { 1069: 'scene', 1030: 'creatures', 1039: 'bag', 1029: 'pets', 1042: 'guild' } as const

/** Lies over the button while its function is locked. */
const Lock = ({ name }: { name: string }) => (
  <Piece name={name} is="lock" x={26} y={-4} width={40} height={40} hidden />
)
/** Something waits behind the button; it lies on the shoulder of the picture. */
const Dot = ({ name }: { name: string }) => <Piece name={name} is="dot" x={34} y={44} hidden />

export const layout = (
  <node cover fields={{ winFull: true }}>
    <prefab is="main_chat_unit" name="ndAddchat" left={16} right={16} bottom={148} />
    <row name="teams" right={16} bottom={222} gap={12}>
      <RoundBtn icon="icon-formation" text={['布阵', 'Formation', '진형']} click="didClickBuzheng">
        <Lock name="btnBZ" />
        <node name="ndBZ">
          <Dot name="spBZ_HD" />
        </node>
      </RoundBtn>
      <RoundBtn icon="icon-assist" text={['助战', 'Assist', '지원']} click="didClickZhuzheng">
        <Lock name="btnZZ" />
        <node name="ndZZ">
          <Dot name="spGH_ZZ" />
        </node>
      </RoundBtn>
    </row>
    <Footer />
    <row bottom={0} centerX={0} align="end">
      <Slot name="scene" iconName="sceneIcon" icon="icon-map" click="didClickSceneChange">
        <SlotName name="toField" text={['野外', 'Field', '필드']} />
        <SlotName name="toCity" text={['主城', 'City', '마을']} />
      </Slot>
      <Slot
        name="creatures"
        icon="icon-creature"
        text={['精灵', 'Creatures', '정령']}
        click="didClickMainCity"
      >
        <Badge name="creaturesPoint" rpKey={CAN_GROW} right={22} top={0} />
      </Slot>
      <Slot name="bag" icon="icon-bag" text={['背包', 'Bag', '가방']} click="didClickBag">
        <Dot name="spPoint" />
      </Slot>
      <Slot name="pets" icon="icon-pet" text={['宠物', 'Pets', '펫']} click="didClickPet">
        <Lock name="btnCw" />
      </Slot>
      <Slot name="guild" icon="icon-guild" text={['公会', 'Guild', '길드']} click="didClickLegion">
        <Lock name="btnGH" />
        <Dot name="spGH_HD" />
      </Slot>
    </row>
  </node>
)

/** The way to the player's creatures, things and people, and to the other side of the city's gate. */
export class main_bottom_sys extends view_base {
  /** The kind of scene that the first button leads away from. */
  private group = 0

  override initWidget(): void {
    this.hearStore()
    const { CardTeam, Alliance, OpenFunction } = Proto_MAP
    zqx.Net.request(CardTeam.MsgGetAllFormationInfoReq)
    if (leadsGuild()) zqx.Net.request(Alliance.MsgRequestListReq, { allianceId: guildId() })
    zqx.Net.request(OpenFunction.MsgOpenRedPointReq)
    this.showWay()
  }

  private hearStore(): void {
    this.follow(this.showBag)
    this.follow(this.showLocks)
    this.follow(this.showGrowth)
    this.addStateLister(({ sceneId }) => {
      this.showWay(sceneId)
      if (sceneId === zqx.SceneMgr.getCurMapId()) return
      for (const view of SCENE_VIEWS) zqx.ViewMgr.closeUI(view)
    }, 'MsgEnterSceneRsp')
    this.addStateLister(({ list }) => {
      this.shown('spGH_HD', list.length > 0 && leadsGuild())
    }, 'MsgRequestListRsp')
    this.addStateLister(({ result }) => result && this.shown('spGH_HD', false), 'MsgReqListOneClickRsp')
    this.addStateLister(() => leadsGuild() || this.shown('spGH_HD', false), 'MsgRoleAttrUpdate')
    this.addStateLister(() => {
      this.shown('spGH_ZZ', false)
      if (!this.assistSeen) zqx.Net.request(Proto_MAP.Budokan.MsgGetPassCountReq)
    }, 'MsgOpenRedPointRsp')
    this.addStateLister(({ count }) => {
      this.shown('spGH_ZZ', count === 1 && !this.assistSeen)
    }, 'MsgGetPassCountRsp')
  }

  private get assistSeen(): boolean {
    return zqx.NewStore.getData('getOpenRed').list?.includes(ASSIST) ?? false
  }

  /** Where the chat and the buttons over it are in the window. */
  get buttonBoxes(): Rect[] {
    return [this.part('ndAddchat').worldBox, this.part('teams').worldBox]
  }

  // What the buttons show

  /** The first button leads out of the city, or back to it. A tap does what it says. */
  showWay(sceneId = zqx.SceneMgr.getCurMapId()): void {
    const group = sceneKind(sceneId)
    this.group = group
    const inCity = CITIES.includes(group)
    const icon = inCity ? 'icon-map' : 'icon-city'
    this.part('sceneIcon', Sprite).spriteFrame = skinAtlas.getSpriteFrame(icon)
    this.shown('toField', inCity)
    this.shown('toCity', !inCity)
  }

  private showBag(): void {
    this.shown('spPoint', zqx.DataMgr.getDataInst('Bag').getBagRedPoint())
  }

  private showGrowth(): void {
    this.shown('spBZ_HD', zqx.NewStore.getData('formationInfo').list?.some(canGrow))
  }

  private showLocks(): void {
    this.shown('btnCw', !zqx.CodeBase.isBtnOpen(PETS))
    for (const [button, id] of [
      ['ZZ', ASSIST],
      ['BZ', FORMATION],
    ] as const) {
      const locked = this.levelFor(id) > 0
      this.shown(`btn${button}`, locked)
      this.shown(`nd${button}`, !locked)
    }
    this.shown('btnGH', this.levelFor(GUILD) > 0)
  }

  /** The level at which the function opens, 0 once it is reached. */
  private levelFor(btnId: number): number {
    const level = Number([Config('buttonsort')?.[btnId]?.key ?? 0].flat()[0])
    return (roleData().lv ?? 0) < level ? level : 0
  }

  /** Opens the way once the level is reached; otherwise the player hears when. */
  private openAt(btnId: number, way: number, data?: { opentype: number }): void {
    const level = this.levelFor(btnId)
    if (level) tell(OPENS_AT, level)
    else zqx.CodeBase.openDesignatedUI(way, data)
  }

  // Taps

  didClickMainCity(): void {
    zqx.CodeBase.openDesignatedUI(21)
  }
  didClickBag(): void {
    zqx.CodeBase.openDesignatedUI(4)
  }
  didClickPet(): void {
    zqx.CodeBase.openDesignatedUI(119)
  }
  didClickZhuzheng(): void {
    this.openAt(ASSIST, 91, { opentype: 0 })
  }
  didClickBuzheng(): void {
    this.openAt(FORMATION, 92)
  }
  didClickLegion(): void {
    if (GUILDLESS_MAPS.includes(zqx.SceneMgr.getCurMapId())) {
      return tell(NO_GUILD_HERE)
    }
    this.openAt(GUILD, hasGuild() ? 125 : 123)
  }

  /** For layouts and guides that name it. */
  didClickChat(): void {
    zqx.CodeBase.openDesignatedUI(43)
  }

  didClickSceneChange(): void {
    const { group } = this
    const leaveMine = () => zqx.ViewMgr.closeUI('mine_sceneMap_sys')
    if (CITIES.includes(group)) {
      zqx.SceneMgr.enterScene(roleData().lastfield || FIRST_FIELD)
      leaveMine()
    } else if (group === SceneKind.mine) {
      const entered = () => {
        leaveMine()
        zqx.CodeBase.openDesignatedUI(85)
        zqx.CodeBase.openDesignatedUI(149)
      }
      zqx.SceneMgr.enterScene(HOME_SCENE, { entered })
    } else {
      zqx.SceneMgr.enterScene(HOME_SCENE)
      leaveMine()
    }
  }

  /** For the guide, which knows the buttons by their functions. */
  getBtnById(id: number): Node | undefined {
    const name = SLOTS[id as keyof typeof SLOTS]
    return name && this.part(name)
  }
}
