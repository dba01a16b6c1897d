import { lasting } from '../../../core/component/grant'
import { getRewardPath } from '../../../core/component/picture_paths'
import { BtnFace, Rewards } from '../../../core/kit'
import { explorer } from '../../../mgrs/code_base/islands'
import { refuse, text } from '../../../mgrs/code_base/say'
import { textColor } from '../../../skin/look'
import { Config } from '../../../tables'
import type { VarrowenIslandRow } from '../../../tables/rows/varrowenisland'
import { zqx } from '../../../zqx'
import { askForHouse } from '../../breeding'
import { openRules } from '../../common/open_rules'
import { IslandView } from '../trim'
import { CHART, CHART_LAYOUT, PLACES, RULES, TITLE } from './chart_layout'
import { IslandTrips } from './island_trips'
import { varrowenIslands_island_unit } from './varrowenIslands_island_unit'
import { askForIslands, costOf, goHome, MOOD, mood, pictureOfIsland } from './voyage'

export const layout = CHART_LAYOUT

const [POWER, NOT_CLEARED, TOO_LITTLE_MOOD] = [1003097, 1003409, 1003411]
const [NOTICE, SWEEP, OK, CANCEL] = [1001017, 1003518, 1001019, 1001020]

const isCleared = ({ id }: VarrowenIslandRow) => !!explorer()?.passIslandIdList.includes(id)

/** The chart of the islands that the pets' mood pays for: one is explored, or swept once it is cleared. */
export class varrowenIslands_sys extends IslandView {
  private readonly trips = lasting(IslandTrips)
  private readonly islands = Object.values(Config('varrowenisland') ?? {}).slice(0, PLACES.length)
  private chosen = 0

  override initWidget(): void {
    askForIslands()
    askForHouse()
    for (const part of ['spMood', 'spCost']) this.picture(part, getRewardPath(MOOD))
    this.part('ndSea').on('size', () => this.fitChart())
    this.fitChart()
    this.follow(this.draw)
  }

  didClickBatttle(): void {
    const { island } = this
    if (island && !this.trips.resume(island) && this.maySail(island)) this.trips.explore(island)
  }

  didClickSweeping(): void {
    const { island } = this
    if (!island || this.trips.waiting) return
    if (!isCleared(island)) return refuse(NOT_CLEARED)
    zqx.ViewMgr.showAlert({
      title: text(NOTICE),
      describe: text(SWEEP, costOf(island)),
      sureText: text(OK),
      cancelText: text(CANCEL),
      showCloseBtn: false,
      sureCallback: () => this.isValid && this.maySail(island) && this.trips.sweep(island),
    })
  }

  didClickBu(): void {
    this.showFormation()
  }

  didClickDescribe(): void {
    openRules(TITLE, RULES)
  }

  didClickClose(): void {
    goHome()
    this.close()
  }

  private get island(): VarrowenIslandRow | undefined {
    return this.islands[this.chosen]
  }

  private maySail(island: VarrowenIslandRow): boolean {
    if (this.trips.waiting) return false
    if (mood() >= costOf(island)) return true
    refuse(TOO_LITTLE_MOOD)
    return false
  }

  private choose(index: number): void {
    this.chosen = index
    zqx.NewStore.triggerDesignListener('land_updateSelect', index)
    this.showChosen()
  }

  private fitChart(): void {
    const { width, height } = this.part('ndSea')
    this.part('ndChart').setScale(Math.min(width / CHART.width, height / CHART.height))
  }

  private draw(): void {
    this.showMood()
    const level = explorer()?.petHouseLv
    if (level === undefined) return
    const click = (index: number) => this.choose(index)
    for (const [index, item] of this.islands.entries()) {
      const island = { item, index, select: index === this.chosen, unlock: level >= item.rearing, click }
      this.shown(`island${index}`, true)
      if (index) this.shown(`way${index}`, true)
      this.part(`island${index}`, varrowenIslands_island_unit).setData(island)
    }
    this.showChosen()
  }

  private showMood(): void {
    const { house } = zqx.NewStore.getData('petHouseInfo')
    this.write('txtMood', house && `${mood()}/${Config('rearing')?.[house.lv]?.moodNum ?? 0}`)
  }

  private showChosen(): void {
    const { island } = this
    this.shown('ndInfo', !!island)
    if (!island) return
    const { getConfigRealStr, formatNumToBig } = zqx.CodeBase
    this.write('txtName', getConfigRealStr(island, 'name'))
    this.picture('spIsland', pictureOfIsland(island))
    this.write('txtPower', text(POWER) + formatNumToBig(explorer()?.islandBossPowers[this.chosen] ?? 0))
    this.write('txtCost', costOf(island))
    this.part('txtCost').color = textColor.onDark[mood() < costOf(island) ? 'short' : 'enough']
    this.part('rewards', Rewards).show((island.itemshow ?? []).map((id) => ({ id, count: 0 })))
    this.part('btnSweep', BtnFace).show(isCleared(island) ? 'blue' : 'grey')
  }
}
