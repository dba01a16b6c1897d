/*
 * Lays out and updates a bar of team numbers, member cells and a weather animation. A subclass
 * hands in the lists through `showNumbers` and `showMembers` and answers a tap on a number. The
 * bar itself keeps the fold state and the id of the weather it drew last.
 */
import type { NodeProps, NodeRecord } from '#engine'
import { BaseComponent } from '../../core/component/base_component'
import { CELL, Piece, PieceBtn } from '../../core/kit'
import { SLOTS, TEAMS } from '../../mgrs/code_base/teams'
import { Config } from '../../tables'
import { zqx } from '../../zqx'
import { type CreatureRow, common_spriteItem_unit } from '../item/common_spriteItem_unit'
import { cave_challengeTeam_unit } from './cave_challengeTeam_unit'

const MEMBER = 82
const [FOLDED, UNFOLDED] = [270, 90]

/**
 * The bar over a mode's map: the numbers of the battle teams, which fold, the members of one of them, and the weather.
 * Which teams can be chosen is up to its kinds.
 */
export abstract class TeamBar extends BaseComponent {
  /**
   * The bar starts folded, so the hidden numbers and the arrow's rotation here must agree with the
   * initial `isShowTeam`. Props come last and can replace the size and position.
   */
  static layout(props: NodeProps): NodeRecord {
    return (
      <node width={704} height={124} top={8} centerX={0} {...props}>
        <Piece is="tooltip" cover use={{ type: 'block' }} />
        <row left={100} centerY={0} gap={6}>
          {SLOTS.map((slot) => (
            <node width={MEMBER} height={MEMBER}>
              <prefab is="common_spriteItem_unit" name={`member${slot}`} scale={MEMBER / CELL} />
            </node>
          ))}
        </row>
        <node name="ndWeather" right={44} centerY={2} scale={0.42} />
        <column left={10} top={16} gap={0}>
          {TEAMS.map((at) => (
            <prefab is="cave_challengeTeam_unit" name={`number${at}`} hidden={at > 0} />
          ))}
          <node name="ndFold" width={88} height={88}>
            <PieceBtn
              name="btnFold"
              is="arrow-left"
              click="didClickIsShowItem"
              clickDelay={0}
              rotation={FOLDED}
            />
          </node>
        </column>
      </node>
    )
  }

  /** Folded: only the number of the current team is seen. */
  isShowTeam = true
  /** Hears each fold and unfold. */
  _clickBack: ((folded: boolean) => void) | undefined
  /** From 1. */
  _curTeamIndex: number | undefined
  /**
   * Id of the weather drawn last; undefined until there was one.
   */
  private weather: number | undefined

  abstract didClickSlectTeam(index: number): void

  override initWidget(): void {
    this.follow(this.showWeather)
  }

  didClickIsShowItem(): void {
    this.isShowTeam = !this.isShowTeam
    // Told after the state has changed but before the arrow and numbers follow; true means folded.
    this._clickBack?.(this.isShowTeam)
    this.part('btnFold').rotation = this.isShowTeam ? FOLDED : UNFOLDED
    // The first number is left out because it stays visible when folded, and `showNumbers` puts
    // the current team there.
    for (const at of TEAMS.slice(1)) this.shown(`number${at}`, !this.isShowTeam)
  }

  /** The current team comes first; cells beyond the list keep their numbers. */
  protected showNumbers(teams: readonly number[]): void {
    const first = (index: number) => Number(index === this._curTeamIndex)
    // With team 3 current, 1, 2, 3 become 3, 1, 2. The sort makes a new list, so the caller's
    // stays as it was; without a current team the given order is kept.
    const ordered = this._curTeamIndex ? teams.toSorted((a, b) => first(b) - first(a) || a - b) : teams
    const click = (index: number) => this.didClickSlectTeam(index)
    for (const [at, teamIndex] of ordered.slice(0, TEAMS.length).entries())
      this.part(`number${at}`, cave_challengeTeam_unit).setData({ teamIndex, click })
  }

  protected showMembers(members: readonly CreatureRow[]): void {
    // Members are placed by slot index. A slot without one gets an empty row, so a shorter list
    // still updates the cells at its end.
    for (const slot of SLOTS) this.part(`member${slot}`, common_spriteItem_unit).setData(members[slot] ?? {})
  }

  private showWeather(): void {
    const { id } = zqx.NewStore.getData('WeatherData')
    // The same id again leaves the running animation alone.
    if (id === this.weather) return
    this.weather = id
    const holder = this.part('ndWeather')
    // Loops over a copy, since destroying nodes may change the list of children.
    for (const old of [...holder.children]) old.destroy()
    const row = Config('weather')?.[id ?? 0]
    // An id without a row in the table leaves the holder empty.
    if (row) holder.addChild(zqx.ResMgr.createAnimById(row.res))
  }
}
