import { component, Label, type Node, ProgressBar } from '#engine'
import { ToPageEdges } from '../../core/component/page_edges'
import { Badge, Bar, Piece, Purse, pressable, Txt } from '../../core/kit'
import { globals } from '../../global'
import { roleData } from '../../mgrs/code_base/role'
import { text } from '../../mgrs/code_base/say'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { openRecharge, openShop } from '../common/open_ways'
import { view_base } from '../view_base'

const POWER = 1001001
const EXPLORATION = 7
const NEW_PORTRAIT = 10000
const DETAILS_WAY = 2
const WEATHER_WAY = 20
const SECRET_LAND_WAY = 200

export const layout = (
  <node cover fields={{ winFull: true }}>
    <node left={0} right={0} top={0} height={192}>
      <Piece is="sky-shade" cover use={component(ToPageEdges, { only: 'above' })} />
    </node>
    <node left={0} right={0} top={0} height={150}>
      <node width={120} height={120} left={12} top={10} use={pressable('didClickDetail')}>
        <sprite name="spRoleHead" width={92} height={92} />
        <Piece is="head-frame" />
        <Piece is="badge" y={-52} width={52}>
          <Txt name="txtRoleLv" as="label" dark y={1} />
        </Piece>
        <Txt name="txtVipNum" as="barNumber" role="stressed" dark x={-40} y={46} />
        <Badge name="portraitPoint" rpKey={NEW_PORTRAIT} right={2} top={2} />
      </node>
      <Txt name="txtRoleName" as="rowTitle" dark left={142} top={16} width={180} overflow="shrink" />
      <Bar name="ndExp" left={140} top={56} width={186}>
        <Txt name="txtExp" as="barNumber" dark y={1} />
      </Bar>
      <Piece is="icon-battle" left={138} top={94} width={40} height={40} />
      <Txt
        name="txtPower"
        as="label"
        role="stressed"
        dark
        left={180}
        top={101}
        width={146}
        overflow="shrink"
      />
      <grid columns={2} gap={[20, 14]} right={14} top={18}>
        <Purse is="cur-diamond" label="txtDiamond" click="didClickRecharge" />
        <Purse is="cur-coin" label="txtCoin" click="clickAddGold" />
        <node width={172} height={44} use={pressable('clickTxz')}>
          <Bar name="ndExpTl" is="bar-green" left={16} right={8} y={1}>
            <Txt name="txtTl" as="barNumber" dark x={-6} y={1} width={92} align="center" overflow="shrink" />
          </Bar>
          <Piece is="cur-stamina" left={-8} y={2} width={44} height={44} />
          <Piece is="plus" right={0} y={1} width={42} height={42} />
        </node>
        <Piece is="pill" width={172} height={44} use={pressable('didClickWeather')}>
          <node name="ndWeatherAnim" left={24} y={2} width={0} height={0} scale={0.32} />
          <Txt name="txtTime" as="count" dark right={16} y={2} />
        </Piece>
      </grid>
    </node>
  </node>
)

/** The trainer's numbers above the map. */
export class main_top_sys extends view_base {
  private readonly ndWeatherAnim = this.part('ndWeatherAnim')
  private readonly txtTime = this.part('txtTime', Label)
  private weatherId: number | undefined
  private weather: Node | undefined

  override initWidget(): void {
    this.follow(this.showWeather)
    this.follow(this.showExploration)
    this.follow(this.showRole)
    this.showTime()
    this.schedule(() => this.showTime(), 1)
  }

  private showRole(): void {
    const { formatNumToBig } = zqx.CodeBase
    const { coin = 0, gold = 0, power = 0, name = '', lv = 0, vip = 0, head, exp = 0 } = roleData()
    this.write('txtCoin', formatNumToBig(coin))
    this.write('txtDiamond', formatNumToBig(gold, 1))
    this.write('txtPower', text(POWER, formatNumToBig(power)))
    this.write('txtRoleName', name)
    this.write('txtRoleLv', lv)
    this.write('txtVipNum', `V${vip}`)
    const icon = head && Config('head')?.[head]?.icon
    if (icon) this.picture('spRoleHead', `${globals.ResNetPath}head/${icon}`)

    const needed = Config('protagonist')?.[lv]?.exp
    const share = needed ? exp / needed : 1
    this.part('ndExp', ProgressBar).progress = share
    this.write('txtExp', needed ? `${Math.floor(share * 100)}%` : 'MAX')
  }

  private showExploration(): void {
    const { today = 0, todayall = 0 } = zqx.CodeBase.getOneTypeCount(EXPLORATION) ?? {}
    this.write('txtTl', `${today}/${todayall}`)
    this.part('ndExpTl', ProgressBar).progress = todayall ? Math.min(1, today / todayall) : 0
  }

  private showWeather(): void {
    const { id } = zqx.NewStore.getData('WeatherData')
    if (id === this.weatherId) return
    this.weatherId = id
    this.weather?.destroy()
    const animation = id !== undefined && Config('weather')?.[id]?.res
    this.weather = animation ? zqx.ResMgr.createAnimById(animation) : undefined
    if (this.weather) this.ndWeatherAnim.addChild(this.weather)
  }

  /** The server's time of day. */
  private showTime(): void {
    const { getDateByTimeString, getServTime } = zqx.CodeBase
    this.txtTime.string = getDateByTimeString(getServTime(), true, false, false, false, false, true)
  }

  // Taps

  didClickDetail(): void {
    zqx.CodeBase.openDesignatedUI(DETAILS_WAY)
  }
  didClickRecharge(): void {
    openRecharge()
  }
  clickAddGold(): void {
    openShop()
  }
  didClickWeather(): void {
    zqx.CodeBase.openDesignatedUI(WEATHER_WAY, { weatherId: this.weatherId })
  }
  clickTxz(): void {
    zqx.CodeBase.openDesignatedUI(SECRET_LAND_WAY)
  }
}
