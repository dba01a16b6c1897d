import { roleData } from '../../mgrs/code_base/role'
import { tell } from '../../mgrs/code_base/say'
import { TEAMS } from '../../mgrs/code_base/teams'
import { zqx } from '../../zqx'
import { TeamBar } from './team_bar'

declare module '../../newStore' {
  interface DesignEvents {
    /** The bar over a mode's map has drawn its members anew. */
    map_teamHp_update: undefined
  }
}

const GYM_TEAM = 3
const NOT_SET_UP = 1001891

export const layout = TeamBar.layout({})

const landHealth = (index: number) =>
  zqx.NewStore.getData('Adventureland').curLandInfo?.team?.[index - 1]?.curHp ?? []

const hasFallen = (health: readonly number[]) => health.length > 0 && health.every((hp) => hp <= 0)

/** The team that the trainer walks a mode's map with, and its health in parts of ten thousand. */
export class common_maptop_unit extends TeamBar {
  /** Health is that of the secret land. The host sets it before the bar loads: in its `initData`. */
  _isLand = false
  private teams: ReturnType<typeof zqx.CodeBase.getEvelsTeam> = []
  /** By position; once it is known, the player can't switch teams. */
  private gymHealth: readonly number[] | undefined

  override initWidget(): void {
    super.initWidget()
    this.readTeams()
    // After a login they may come later than the map.
    this.addStateLister(() => this.teams.length || this.readTeams(), 'MsgUpdateCardDataRsp')
  }

  private readTeams(): void {
    this.teams = zqx.CodeBase.getEvelsTeam()
    this.showNumbers(TEAMS.map((at) => this.teams[at]?.index ?? at + 1))
    this.showMembers([])
    this.didClickSlectTeam(roleData().defaultteam || 1, true)
  }

  get firstTeam() {
    return this.teams.find(({ index }) => index === this._curTeamIndex)
  }

  didClickSlectTeam(index: number, forced = false): void {
    if (!forced && this.gymHealth) return
    if (!forced) this.didClickIsShowItem()
    if (!this.teams.some((team) => team.index === index)) {
      if (this.gymHealth) this.draw()
      return tell(NOT_SET_UP)
    }
    this._curTeamIndex = index
    this.announceTeam()
    this.showNumbers(this.teams.map((team) => team.index))
    this.draw()
  }

  /** A new map knows no team until it is told. */
  announceTeam(): void {
    if (this._curTeamIndex) zqx.NewStore.triggerDesignListener('map_team_update', this._curTeamIndex)
  }

  /** For the gyms. */
  setHp(health: readonly number[] = []): void {
    this.gymHealth = health
    if (!this.isShowTeam) this.didClickIsShowItem()
    this.shown('ndFold', false)
    this.draw()
  }

  /** For the islands, which call it at each "map_teamHp_update": so it must not fire that. */
  setTeamHp(blood: readonly { uid: number; blood: number }[] = []): void {
    const members = (this.firstTeam?.teamList ?? []).map((item) => ({
      item,
      curHp: blood.find(({ uid }) => uid === item?.uid)?.blood ?? null,
      isLand: true,
    }))
    this.showMembers(members)
    const present = members.filter(({ item }) => item)
    const allDown = present.length > 0 && present.every(({ curHp }) => curHp === 0)
    zqx.NewStore.triggerDesignListener('map_team_isAllDie', allDown)
  }

  /** For the secret land; after a `changed` plot the next team takes the place of one that has fallen. */
  _setLandHp(changed?: boolean): void {
    const current = this._curTeamIndex ?? 0
    const next = this.teams.find(({ index }) => index === current + 1)
    if (changed && next && hasFallen(landHealth(current)) && !hasFallen(landHealth(next.index)))
      this.didClickSlectTeam(next.index, true)
    else this.draw()
  }

  private draw(): void {
    const { firstTeam: team, _isLand: isLand, gymHealth } = this
    const gymTeam = gymHealth && zqx.CodeBase.getTeamFunc(GYM_TEAM, 0)
    const members = gymTeam?.some(Boolean) ? gymTeam : (team?.teamList ?? [])
    const healthOf = (uid: number | undefined, at: number) =>
      isLand && team ? landHealth(team.index)[team.stand?.indexOf(uid ?? -1) ?? -1] : gymHealth?.[at]
    this.showMembers(members.map((item, at) => ({ item, curHp: healthOf(item?.uid, at) ?? null, isLand })))
    zqx.NewStore.triggerDesignListener('map_teamHp_update')
  }
}
