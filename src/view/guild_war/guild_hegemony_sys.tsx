import { instantiate, ScrollView } from '#engine'
import { looks, SpriteList } from '../../core/component/sprite_list'
import { ClaimStatus, Footer, FullView, List, Panel, Piece, pressable, RoundBtn, Txt } from '../../core/kit'
import { globals } from '../../global'
import { text } from '../../mgrs/code_base/say'
import { type AlliFight, Proto_MAP } from '../../protocol'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { openRules } from '../common/open_rules'
import { view_base } from '../view_base'
import { guild_hegemony_buff_unit } from './guild_hegemony_buff_unit'
import { guild_hegemony_building_unit } from './guild_hegemony_building_unit'
import { guild_hegemony_left_unit, MENU } from './guild_hegemony_left_unit'
import { isOn, Phase, shownStrongholds, warMap } from './war'

/** Where the strongholds stand, in the server's order. */
// biome-ignore format: a table
const SLOTS = [
  [184, -200], [-40, -387], [167, -579], [-120, -681], [119, -904],
  [-184, -932], [-8, -1123], [-200, -1300], [184, -1507], [-40, -1692],
  [168, -1891], [-120, -1987], [120, -2202], [-184, -2244], [-8, -2419],
  [-201, -2596], [183, -2803], [-40, -2988], [168, -3187], [-120, -3283],
] as const

const BUILDING = 'guild_hegemony_building_unit'
const [RULES, RULES_TITLE, RULES_TEXT, TO_OURS, TO_THEIRS, BUFF_LEVEL] = [
  1001422, 1003666, 1003855, 1003669, 1003670, 1003682,
]
/** Often enough that no second is left out. */
const TICK = 0.2

const side = (name: string, x: number, role: 'link' | 'short') => (
  <column x={x} y={2} gap={2}>
    <Txt
      name={`txt${name}Name`}
      as="rowTitle"
      role={role}
      dark
      width={232}
      height={36}
      align="center"
      overflow="shrink"
    />
    <row gap={8}>
      <Piece is="star-gold" width={40} height={40} />
      <Txt name={`txt${name}Stars`} as="popupTitle" dark />
    </row>
  </column>
)

export const layout = (
  <FullView
    title={['公会争霸', 'Guild war', '길드전']}
    help="didClickGuideBtn"
    fields={{ hideMain: true }}
    beside={[
      <Footer>
        <List
          name="menu"
          cell="guild_hegemony_left_unit"
          direction="horizontal"
          gap={0}
          width={720}
          height={138}
          centerX={0}
          bottom={0}
        />
      </Footer>,
      <node name="ndBuffs" cover use={pressable('didLookBuff', { clickDelay: 0 })} hidden>
        <Panel is="tooltip" left={16} bottom={276} gap={10} padding={20}>
          <Txt name="txtBuffLevel" as="rowTitle" role="stressed" dark />
          <List
            name="buffs"
            cell="guild_hegemony_buff_unit"
            gap={4}
            width={324}
            height={58}
            maxLength={500}
          />
        </Panel>
      </node>,
    ]}
  >
    <scroll name="map" left={-12} right={-12} top={-18} bottom={116} rigid>
      <node width={960} height={3620}>
        <sprite name="spLand" cover />
        <node name="ndStrongholds" centerX={0} top={84} needs={[BUILDING]} />
      </node>
    </scroll>
    <Piece is="tooltip" width={688} height={116} top={-6} centerX={0} use={{ type: 'block' }}>
      {side('Our', -208, 'link')}
      <Piece is="icon-battle" width={56} height={56} y={20} />
      <Txt name="txtTime" as="rowTitle" role="stressed" dark y={-26} />
      {side('Their', 208, 'short')}
    </Piece>
    <RoundBtn
      icon="stat-attack"
      text={['加成', 'Buff', '버프']}
      size={76}
      left={-12}
      bottom={140}
      click="didClickBuffBtn"
    />
    <node name="btnLook" width={120} height={86} right={-12} bottom={140} use={pressable('didClickLookBtn')}>
      <Piece is="round" top={0} width={76} height={76}>
        <sprite
          name="spLook"
          y={3}
          width={48}
          height={48}
          use={looks('skin/icon-battle', 'skin/stat-defence')}
        />
      </Piece>
      <Txt name="txtLook" as="mapName" dark bottom={0} centerX={0} />
    </node>
  </FullView>
)

/** The guild war: the strongholds of one side on their map, both guilds' stars, and the menu. */
export class guild_hegemony_sys extends view_base {
  private readonly buildings: guild_hegemony_building_unit[] = []
  /** A challenge of ruins asks for the buff too; only the answer to the own question moves the panel. */
  private askedBuff = false
  private rewardWaits = false

  override initWidget(): void {
    if (!isOn(Phase.war)) this.scheduleOnce(() => this.close())
    warMap.isOwnAlli = 1
    this.showLook()
    this.picture('spLand', `${globals.ResNetPath}zhengba/changjing/ghzb_cj`)
    this.follow(this.draw)
    this.addStateLister((buff) => this.toggleBuffs(buff), 'MsgGetAlliFightBuffDataRsp')
    this.nowAndAt(this.ask, 'NetReconnected')
    this.addStateLister(({ rwdStatus }) => {
      this.rewardWaits = rwdStatus.some(({ status }) => status === ClaimStatus.ready)
      this.showMenu()
    }, 'MsgGetAlliFightCountRwdStatusRsp')
    this.nowAndAt(this.askRewards, 'NetReconnected', 'newDay', 'MsgBattleResultRsp')
    this.showTime()
    this.schedule(() => this.showTime(), TICK)
  }

  private ask(): void {
    zqx.Net.request(Proto_MAP.AlliFight.MsgGetAlliFightMainDataReq)
    zqx.Net.request(Proto_MAP.AlliFight.MsgGetAlliInTimeReq)
  }

  private askRewards(): void {
    zqx.Net.request(Proto_MAP.AlliFight.MsgGetAlliFightCountRwdStatusReq)
  }

  private showMenu(): void {
    const { weAlli: alli } = zqx.NewStore.getData('AlliFightData')
    if (!alli) return
    const menu = MENU.map(({ label, view }, index) => {
      const waits = view === 'guild_hegemony_treasureBox_sys' && this.rewardWaits
      return { name: text(label), index, alli, waits }
    })
    this.list('menu', guild_hegemony_left_unit).showItem(menu)
  }

  private draw(): void {
    const { weAlli: alli, otherAlli } = zqx.NewStore.getData('AlliFightData')
    if (!alli || !otherAlli) return
    this.showMenu()
    this.write('txtOurName', alli.alliName)
    this.write('txtOurStars', alli.stars)
    this.write('txtTheirName', otherAlli.alliName)
    this.write('txtTheirStars', otherAlli.stars)
    this.showStrongholds()
  }

  /** Those beyond the map's places are in the list of strongholds only. */
  private showStrongholds(): void {
    const strongholds = shownStrongholds().slice(0, SLOTS.length)
    for (const { node } of this.buildings.splice(strongholds.length)) node.destroy()
    for (const [at, cfg] of strongholds.entries()) {
      const [x, y] = SLOTS[at]!
      this.buildings[at] ??= this.newBuilding()
      this.buildings[at].setData({ cfg, pos: { x, y }, id: cfg.pos })
    }
  }

  private newBuilding(): guild_hegemony_building_unit {
    const node = instantiate(BUILDING)
    this.part('ndStrongholds').addChild(node)
    return node.getComponent(guild_hegemony_building_unit)!
  }

  private showLook(): void {
    this.write('txtLook', text(warMap.isOwnAlli ? TO_OURS : TO_THEIRS))
    this.part('spLook', SpriteList).index = warMap.isOwnAlli
  }

  private showTime(): void {
    const { getPreSeconds, getOne3LimiTime } = zqx.CodeBase
    const end = isOn(Phase.fight) ? (Config('limitedtimeactive')?.[Phase.fight]?.startTime[0]?.endl ?? 0) : 0
    this.write('txtTime', getOne3LimiTime(Math.max(0, end - getPreSeconds())))
  }

  private toggleBuffs({ buffLv }: AlliFight.MsgGetAlliFightBuffDataRsp): void {
    if (!this.askedBuff) return
    this.askedBuff = false
    this.shown('ndBuffs', !this.part('ndBuffs').active)
    this.write('txtBuffLevel', text(BUFF_LEVEL, buffLv))
    const buffs = Config('guildcontestbuff')?.[buffLv]?.buff ?? []
    this.list('buffs', guild_hegemony_buff_unit).showItem(buffs.map((attr, index) => ({ attr, index })))
  }

  didClickBuffBtn(): void {
    this.askedBuff = true
    zqx.Net.request(Proto_MAP.AlliFight.MsgGetAlliFightBuffDataReq)
  }

  didLookBuff(): void {
    this.askedBuff = false
    this.shown('ndBuffs', false)
  }

  didClickLookBtn(): void {
    warMap.isOwnAlli = 1 - warMap.isOwnAlli
    this.showLook()
    this.showStrongholds()
    this.part('map', ScrollView).scrollTo({ y: 0 })
  }

  didClickGuideBtn(): void {
    openRules(RULES_TITLE, RULES_TEXT, { title: RULES })
  }
}
